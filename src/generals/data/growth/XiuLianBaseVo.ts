import type { GeneralTrainInfoSocketVo, GeneralTrainPointSocketVo } from '#protocol';

/** How far a general has trained one attribute. */
export class XiuLianBaseVo {
  readonly attrType: number;
  readonly attrValue: number;
  readonly attrlvl: number;
  /** The range of the level; a `maxValue` of 0 marks the top level. */
  readonly minValue: number;
  readonly maxValue: number;
  readonly showValue: number;

  constructor(info: GeneralTrainInfoSocketVo | GeneralTrainPointSocketVo) {
    this.attrType = info.key.value;
    this.attrValue = info.value;
    this.attrlvl = info.lv.value;
    this.minValue = info.minValue;
    this.maxValue = info.maxValue;
    this.showValue = info.showValue;
  }
}
