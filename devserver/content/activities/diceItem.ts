import { die } from '../art/die';
import { fitted } from '../art/painters';
import type { Entry } from '../items/rows';

/** Pays for a roll on the dice board. */
export const DICE_ITEM = 136030;
export const RICH_DICE_ITEMS = 2;

export const diceItem: Entry = [DICE_ITEM, '骰子', 4, fitted(100, 100, () => die(5)), '在幸運骰子的棋盤上擲一次骰子。'];
