import type { GeneralTrainPointSocketVo } from '#protocol';
import { XiuLianBaseVo } from './XiuLianBaseVo';

/** An attribute that is trained for training points. */
export class XiuLianPointVo extends XiuLianBaseVo {
  /** The price of one training. */
  readonly needPointNum: number;

  constructor(info: GeneralTrainPointSocketVo) {
    super(info);
    this.needPointNum = info.pointNum;
  }
}
