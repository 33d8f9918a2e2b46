/*
 * Works out what equipment gives its wearer, as lists of key and value. `detailOf` builds up a
 * single item: a base from kind, colour and quality step, shares of that base for strength and
 * upgrade, then gems and pills. `outfitAttributes` joins these over a whole outfit with washing,
 * exclusive and suit bonuses. Items are only read, and `sum` merges equal keys at the end.
 */
import { PropsEquipSubType as Kind } from '#protocol';
import { stoneRows } from '../../../content/equipment/forge/tables';
import { rideRows } from '../../../content/equipment/mounts';
import { type Attribute, attributes } from '../../../content/equipment/rows';
import { equipRows, suitRows } from '../../../content/equipment/suits';
import { itemRows } from '../../../content/items';
import type { Item } from '../../inventory';

type Growth = Pick<Item, 'tid' | 'strength' | 'upgrade' | 'upQualityStep' | 'stoneInfo' | 'danAttr'>;
type ByKind = Partial<Record<number | string, Attribute[]>>;

/**
 * For kinds that `BASE` doesn't name.
 */
const ALL_ROUND = attributes({ force: 10, intellect: 10, command: 10, hp: 120 });

/** For each point of quality, by the kind of equipment. */
const BASE: ByKind = {
  [Kind.WEAPON]: attributes({ force: 20, hit: 50 }),
  [Kind.CLOTH]: attributes({ hp: 240, command: 6 }),
  [Kind.JADE]: attributes({ command: 16, evade: 40 }),
  [Kind.BOOK]: attributes({ intellect: 20 }),
  [Kind.SUB_WEAPON]: attributes({ force: 10 }),
  [Kind.SUB_CLOTH]: attributes({ hp: 120 }),
  [Kind.SUB_JADE]: attributes({ command: 10 }),
  [Kind.SUB_BOOK]: attributes({ intellect: 10 }),
};

/**
 * A factor of 0 gives an empty list, not entries of value 0. Each value is rounded by itself.
 */
export const times = (list: readonly Attribute[], factor: number): Attribute[] =>
  factor > 0 ? list.map(({ key, value }) => ({ key, value: Math.round(value * factor) })) : [];

export function sum(...lists: (readonly Attribute[])[]): Attribute[] {
  const sums = new Map<number, number>();
  for (const { key, value } of lists.flat()) sums.set(key, (sums.get(key) ?? 0) + value);
  return Array.from(sums, ([key, value]) => ({ key, value }));
}

/**
 * An unknown template, such as that of an empty hole, gives no attributes.
 */
export const gemAttributes = (stoneTid: number): Attribute[] =>
  stoneRows[stoneTid]?.attr.map(({ type, val }) => ({ key: type, value: val })) ?? [];

/** The attribute lists of an `M_EQUIP_DETAIL`. */
export function detailOf({ tid, strength, upgrade, upQualityStep, stoneInfo, danAttr }: Growth) {
  const { subType, color } = itemRows[tid];
  // A weapon of colour 4 at quality step 5 has the factor 4 * 1.5 = 6, so force 120 and hit 300.
  // Strength 7 then adds 42 force and upgrade 1 adds 24, both reckoned from this base and not from
  // each other.
  const baseAttr = times(BASE[subType] ?? ALL_ROUND, color * (1 + upQualityStep / 10));
  const strengthAttr = times(baseAttr, strength / 20);
  const upgradeAttr = times(baseAttr, upgrade / 5);
  const stoneAttr = stoneInfo.map((hole) => ({ ...hole, stoneAttr: gemAttributes(hole.stoneTid) }));
  const allAttr = sum(baseAttr, strengthAttr, upgradeAttr, danAttr, ...stoneAttr.map((hole) => hole.stoneAttr));
  return { baseAttr, strengthAttr, upgradeAttr, stoneAttr, danAttr, allAttr };
}

/** Equipment knows its owner by his present template, a mount by that before quality-up. */
function exclusiveBonus({ tid }: Item, wearerTid: number, baseTid: number): Attribute[] {
  if (rideRows[tid]?.exclusive_id.includes(baseTid)) return rideRows[tid].exclusive_attr;
  return equipRows[tid]?.exclusive_id === wearerTid ? (equipRows[tid].exclusive_attr ?? []) : [];
}

function suitBonuses(items: readonly Item[]): Attribute[] {
  return Object.values(suitRows).flatMap(({ equip_list, suit2_attr, suit4_attr }) => {
    // Four pieces earn both bonuses, two or three only the first.
    const pieces = items.filter(({ tid }) => equip_list.includes(tid)).length;
    return [...(pieces >= 2 ? suit2_attr : []), ...(pieces >= 4 ? suit4_attr : [])];
  });
}

/** All that these items give to one wearer. */
export function outfitAttributes(items: readonly Item[], wearerTid: number, baseTid = wearerTid): Attribute[] {
  const own = items.flatMap((item) => [
    detailOf(item).allAttr,
    item.washingAttr,
    exclusiveBonus(item, wearerTid, baseTid),
  ]);
  return sum(...own, suitBonuses(items));
}
