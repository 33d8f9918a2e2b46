import type { M_DICE_ROLL } from '#protocol';
import { DiceBoxStepVo } from './DiceBoxStepVo';

/** One roll, as the server has decided it. */
export class DiceRollVo {
  /** The die's face. */
  readonly value: number;
  /** In the order of the walk; the board uses them up. */
  readonly stepVoList: DiceBoxStepVo[];

  constructor({ value, stepList }: M_DICE_ROLL) {
    this.value = value.value;
    this.stepVoList = stepList.map((step) => new DiceBoxStepVo().parseMsgData(step)).sort((a, b) => a.index - b.index);
  }
}
