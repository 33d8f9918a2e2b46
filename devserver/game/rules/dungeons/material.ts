/*
 * Enters one dungeon for each material row, fought and swept on its listed weekdays, each stage
 * won once between resets.
 */
import { PrepFightBattleConst } from '#protocol';
import { MATERIALS } from '../../../content/dungeons/hubs/materials';
import type { Player } from '../../Player';
import { enterDungeon } from './fights';
import { passedOf } from './records';

const SUNDAY = 7;

/**
 * `getDay` counts Sunday as 0, which becomes 7 here; Monday to Saturday stay 1 to 6.
 */
const weekdayOf = (player: Player) => new Date(player.clock.ms).getDay() || SUNDAY;

for (const { type, gate, days, stages } of MATERIALS) {
  const dungeon = enterDungeon({
    type,
    battleType: PrepFightBattleConst.BATTLE_TYPE_DUP,
    gate,
    stages,
    activity: 'hall',
    // The page offers every stage that the player's level allows, in any order.
    offers: (player, { id }): boolean => days.includes(weekdayOf(player)) && !passedOf(player, dungeon).has(id),
    offersSweep: (player) => days.includes(weekdayOf(player)),
  });
}
