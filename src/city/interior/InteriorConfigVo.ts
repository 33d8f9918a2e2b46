import { type RowOf, raw } from '#core/config/raw';

const CONSTRUCTION = {
  /** The first entry is the silver that reaching the level costs. */
  cost: raw.list(raw.record({ count: raw.number })),
  /** The seconds that reaching the level takes. */
  time: raw.number,
};

const BUILDING_LEVEL = {
  ...CONSTRUCTION,
  /** Produce an hour, or capacity. */
  output: raw.number,
  /** The name of its picture in the interior's sheet. */
  model: raw.text,
};

export const TILE_ROW = { positionx: raw.number, positiony: raw.number, unlock_lv: raw.number, cost: raw.number };

export const BUILDING_ROW = { name: raw.text, des: raw.text, upgradeData: raw.byId(raw.record(BUILDING_LEVEL)) };

export const PRAETORIUM_ROW = {
  ...CONSTRUCTION,
  needRoleLv: raw.number,
  /** By building kind: how many more of it the level allows. */
  effect: raw.byId(raw.number),
};

/** What the levels of buildings and of the headquarters have in common. */
export type ConstructionVo = RowOf<typeof CONSTRUCTION>;
export type BuildingLevelVo = RowOf<typeof BUILDING_LEVEL>;
export type BuildingConfigVo = RowOf<typeof BUILDING_ROW>;
export type PraetoriumConfigVo = RowOf<typeof PRAETORIUM_ROW>;

/** The silver that a level costs. */
export const priceOf = (level: ConstructionVo | undefined): number => level?.cost[0]?.count ?? 0;
