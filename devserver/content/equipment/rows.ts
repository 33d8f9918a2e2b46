import { AttConst } from '#protocol';

/** The last three are in hundredths of a per cent. */
const KEYS = {
  hp: AttConst.ATTR_HP_MAX,
  force: AttConst.ATTR_FORCE,
  intellect: AttConst.ATTR_INTELLECT,
  command: AttConst.ATTR_COMMANDER,
  hit: AttConst.ATTR_HIT,
  evade: AttConst.ATTR_EVADE,
  crit: AttConst.ATTR_CRIT,
};

export interface Attribute {
  key: number;
  value: number;
}

/** `attributes({ force: 30 })` as the list that tables and messages hold. */
export const attributes = (values: Partial<Record<keyof typeof KEYS, number>>): Attribute[] =>
  Object.entries(KEYS).flatMap(([name, key]) => {
    const value = values[name as keyof typeof KEYS];
    return value ? { key, value } : [];
  });

/** A row of `equip`; a template that has nothing of this needs none. */
export interface EquipRow {
  suit_id?: number;
  /** A template of generals, or of sub-generals for their equipment. */
  exclusive_id?: number;
  exclusive_attr?: Attribute[];
  skill?: number;
}

/** A row of `equip_suit`. */
export interface SuitRow {
  suit_name: string;
  equip_list: number[];
  suit2_attr: Attribute[];
  suit4_attr: Attribute[];
  suit4_skill: number[];
}

/** A row of `ride`. */
export interface RideRow {
  name: string;
  num_limit: number;
  ride_model: number;
  exclusive_id: number[];
  exclusive_attr: Attribute[];
}
