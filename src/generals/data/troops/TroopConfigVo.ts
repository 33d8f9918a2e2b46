import { mapRows, type TableRow } from '../tables';

/** The price of one level of a troop. */
export interface TroopLvlUpConfigVo {
  /** An item, or a currency by its item id. */
  propsTid: number;
  count: number;
}

/** A kind of troop. */
export class TroopConfigVo {
  readonly name: string;
  /** The troops that it counters. */
  readonly restraint: readonly number[];
  readonly maxLvl: number;
  /** The soldier's figure. */
  readonly model: number;
  /** The id of the soldiers' default attack. */
  readonly skill: number;
  /** By the level that is left. */
  readonly lvlUpDic: ReadonlyMap<number, TroopLvlUpConfigVo>;

  constructor(
    readonly id: number,
    row: TableRow<'troop'>,
  ) {
    this.name = row.name;
    this.restraint = row.restraint;
    this.maxLvl = row.max_lvl;
    this.model = row.model;
    this.skill = row.skill;
    this.lvlUpDic = mapRows(row.troop_cost, (_, cost) => ({ propsTid: cost.lvl_item, count: cost.item_num }));
  }
}
