import type { Table } from '../types';

/** Rows of `language` for the game masters' battle launcher. */
export const gmTexts: Table = {
  447: '暫未開放',
  100743: '開始戰鬥',
};
