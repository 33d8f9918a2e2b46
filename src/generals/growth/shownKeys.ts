import { AttConst } from '#battle/AttConst';

/** The attributes that growth raises, under the keys of their shown values. */
export const SHOWN_KEYS: readonly number[] = [
  AttConst.ATTR_SHOW_FORCE,
  AttConst.ATTR_SHOW_INTELLECT,
  AttConst.ATTR_SHOW_COMMANDER,
  AttConst.ATTR_SHOW_HP_MAX,
];
