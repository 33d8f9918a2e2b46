import type { LevelRow } from '../tables';

/** One level of a formation: its effect, and the price of leaving it. */
export class FormationLvlUpConfigVo {
  readonly propsTid: number;
  readonly count: number;
  readonly effectValue: number;
  readonly effectDes: string;
  /** The buff of the side whose formation counters the other. */
  readonly exRestraintBuffId: number;

  constructor(
    readonly id: number,
    readonly lvl: number,
    row: LevelRow<'formation_lvlup'>,
  ) {
    this.propsTid = row.lvl_item;
    this.count = row.item_num;
    this.effectValue = row.ex_attr;
    this.effectDes = row.dex;
    this.exRestraintBuffId = row.ex_attr_buff;
  }
}
