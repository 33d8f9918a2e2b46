/*
 * Builds six wheel rows, one for each travel copy from 1 to 6, by spreading the copy's `wheel`
 * entry and adding three system parameters and two text keys. The added fields stand after the
 * spread, so they win over fields of the same name in it. The index into `copies` and the suffix
 * of the parameters must agree within a row; the first row takes the parameters without a suffix.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { RANKED_COPIES } from '#protocol/activityCopies';
import type { WheelRow } from './WheelRow';

const copies = RANKED_COPIES.travel;

export const TRAVEL_WHEEL: WheelRow = {
  ...copies[1].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP,
  texts: ['freeRefreshes', 'refresh'],
};

export const TRAVEL_WHEEL_2: WheelRow = {
  ...copies[2].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_2,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_2,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_2,
  texts: ['freeRefreshes', 'refresh'],
};

export const TRAVEL_WHEEL_3: WheelRow = {
  ...copies[3].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_3,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_3,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_3,
  texts: ['freeRefreshes', 'refresh'],
};

/**
 * Differs in its first text: `freeRefreshes_2` is text 101316, where the other rows use 101094.
 */
export const TRAVEL_WHEEL_4: WheelRow = {
  ...copies[4].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_4,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_4,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_4,
  texts: ['freeRefreshes_2', 'refresh'],
};

/**
 * This row and the next put `refresh_2` (100689) on the button instead of `refresh` (100514).
 */
export const TRAVEL_WHEEL_5: WheelRow = {
  ...copies[5].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_5,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_5,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_5,
  texts: ['freeRefreshes', 'refresh_2'],
};

export const TRAVEL_WHEEL_6: WheelRow = {
  ...copies[6].wheel,
  refreshCost: SysParamConst.TRAVEL_ROLL_CONSUME_GOLD_6,
  material: SysParamConst.TRAVEL_ROLL_ONE_CONSUME_PROP_6,
  materialForTen: SysParamConst.TRAVEL_ROLL_TEN_CONSUME_PROP_6,
  texts: ['freeRefreshes', 'refresh_2'],
};
