/*
 * Joins the tables of equipment, suits, mounts and gear skills under the table names that
 * `FeatureContent` expects, and adds the words for dressing. The refusal texts take their keys
 * from `DRESS_REFUSAL`, so an id and its text change together.
 */
import type { FeatureContent } from '../types';
import { rideEvolutionRows, rideRows, rideStrengthRows, rideUpgradeRows } from './mounts';
import { gearSkills } from './skills';
import { equipRows, suitRows } from './suits';

/** The language ids with which the server refuses to dress a general. */
export const DRESS_REFUSAL = { noItem: 105401, wrongSlot: 105402, lockedSlot: 105403 } as const;

export const equipment: FeatureContent = {
  tables: {
    equip: equipRows,
    equip_suit: suitRows,
    ride: rideRows,
    ride_strength: rideStrengthRows,
    ride_upgrade: rideUpgradeRows,
    ride_evolution: rideEvolutionRows,
    skill: gearSkills,
    language: {
      35: '穿戴成功',
      36: '已卸下',
      262: '星',
      1395: '階',
      [DRESS_REFUSAL.noItem]: '找不到這件裝備',
      [DRESS_REFUSAL.wrongSlot]: '這件裝備不能放在這個欄位',
      [DRESS_REFUSAL.lockedSlot]: '這個欄位尚未開啟',
    },
  },
};
