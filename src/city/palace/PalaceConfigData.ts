import { type RowOf, raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';

export const PALACE_ROW = {
  need_lv: raw.number,
  cost: raw.number,
  search_time: raw.number,
  award: readAwards,
};

/** One level of the palace. */
export class PalaceConfigData {
  /** The player's level and the silver that it takes to reach this level. */
  readonly needRoleLv: number;
  readonly cost: number;
  /** How long one search takes, and what it finds. */
  readonly searchSeconds: number;
  readonly award: readonly { tid: number; num: number }[];

  constructor(
    readonly level: number,
    row: RowOf<typeof PALACE_ROW>,
  ) {
    this.needRoleLv = row.need_lv;
    this.cost = row.cost;
    this.searchSeconds = row.search_time;
    this.award = row.award;
  }
}
