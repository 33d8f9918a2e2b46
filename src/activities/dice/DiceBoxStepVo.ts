import { PropsVo } from '#items/PropsVo';
import type { DiceBoxSocketVo } from '#protocol';

/** A square that the figure enters during a roll, and what is won there. */
export class DiceBoxStepVo {
  /** The square's number. */
  index = 0;
  awardList: PropsVo[] = [];

  parseMsgData({ index, awardList }: DiceBoxSocketVo): this {
    this.index = index.value;
    this.awardList = PropsVo.fromAwards(awardList);
    return this;
  }
}
