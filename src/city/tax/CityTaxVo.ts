import { PropsVo } from '#items/PropsVo';
import type { TaxInfoSocketVo } from '#protocol';

/** What is left to collect of one kind of tax. */
export class CityTaxVo {
  readonly type: number;
  /** 0 when a collection can be made now, else the server second of the next free one. */
  readonly state: number;
  /** The paid and the free collections left. */
  readonly costTime: number;
  readonly freeTime: number;
  /** The price of a paid collection. */
  readonly gold: number;
  /** What one collection gives. */
  readonly awardList: readonly PropsVo[];

  constructor(info: TaxInfoSocketVo) {
    this.type = info.taxType.value;
    this.state = info.nextGainTime;
    this.costTime = info.leftCostTime.value;
    this.freeTime = info.leftFreeTime.value;
    this.gold = info.costGold.value;
    this.awardList = PropsVo.fromAwards(info.award);
  }

  get isFreeNow(): boolean {
    return this.freeTime > 0 && this.state === 0;
  }
}
