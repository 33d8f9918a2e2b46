import type { ComposeDebrisType, GiftSubType, PropsType, UseEffectType } from '#protocol';
import type { Quality } from '../art';
import type { Painter } from '../types';

/** A row of the table `item`. */
export interface ItemRow {
  name: string;
  color: Quality;
  icon: number;
  type: PropsType;
  subType: number | GiftSubType;
  sort: number;
  des: string;
  useLvl: number;
  /** The screen that using it opens; 0: none. */
  uiCode: number;
  effectType: UseEffectType | 0;
  effectList: number[];
  isCanUseMore: 0 | 1;
  stoneLv: number;
}

/** A row of `item_compose`, under the id of the debris. */
export interface ComposeRow {
  compose_type: ComposeDebrisType;
  /** 0: drawn by the server. */
  compose_id: number;
  compose_num: number;
  pic: number;
}

/** A row of `gift_pre`: all of `fix_award`, and one entry of each `rand_award`. */
export interface GiftRow {
  fix_award: { tid: number; num: number }[];
  rand_list: { rand_award: { item_id: number; num: number }[] }[];
}

/** A row of `item_get`. */
export interface WaysRow {
  link: { jump_id: number; jump_name: string }[];
}

/** An item with its icon. The icon's number is the item's id; a currency has its picture already. */
export interface SampleItem {
  tid: number;
  row: ItemRow;
  paint: Painter | null;
}

export type Entry = [tid: number, name: string, Quality, paint: Painter | null, des: string, more?: Partial<ItemRow>];

/** Items of one kind. They are shown by type, and within it by id. */
export function kind(type: PropsType, subType: ItemRow['subType'], ...entries: Entry[]): SampleItem[] {
  return entries.map(([tid, name, color, paint, des, more]) => {
    const unused = { useLvl: 1, uiCode: 0, effectType: 0, isCanUseMore: 0, stoneLv: 0 } as const;
    const sort = type * 1_000_000 + tid;
    return {
      tid,
      paint,
      row: { name, color, icon: tid, type, subType, sort, des, ...unused, effectList: [], ...more },
    };
  });
}

/** What using an item does; several of it can be used at once. */
export const effect = (effectType: UseEffectType, ...effectList: number[]): Partial<ItemRow> => ({
  effectType,
  effectList,
  isCanUseMore: 1,
});
