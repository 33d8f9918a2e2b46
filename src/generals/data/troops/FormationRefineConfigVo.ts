import { PropsVo } from '#items/PropsVo';
import type { LevelRow } from '../tables';

/** One refine step of a formation: its effect, and the price of leaving it. */
export class FormationRefineConfigVo {
  readonly attrAddValue: number;
  readonly effectValue: number;
  readonly effectDes: string;
  /** The buff of the side whose formation counters the other. */
  readonly exRestraintBuffId: number;
  /** The level that the general needs. */
  readonly limitLvl: number;
  readonly propsList: PropsVo[] = [];

  constructor(
    readonly id: number,
    readonly step: number,
    row: LevelRow<'formation_refine'>,
  ) {
    this.attrAddValue = row.formation_attr;
    this.effectValue = row.ex_attr;
    this.effectDes = row.dex;
    this.exRestraintBuffId = row.ex_attr_buff;
    this.limitLvl = row.limit_lv;
    for (let i = 0; i < row.lvl_item.length; i += 2) {
      const [tid, count] = row.lvl_item.slice(i);
      if (count > 0) this.propsList.push(new PropsVo(tid, count));
    }
  }
}
