import type { GeneralTrainInfoSocketVo } from '#protocol';
import { XiuLianBaseVo } from './XiuLianBaseVo';

/** An attribute that is trained for gold or for items. */
export class MasterXiuLianVo extends XiuLianBaseVo {
  readonly gold: number;
  readonly itemTid: number;
  readonly itemNum: number;

  constructor(info: GeneralTrainInfoSocketVo) {
    super(info);
    this.gold = info.gold;
    this.itemTid = info.itemTid;
    this.itemNum = info.itemNum.value;
  }
}
