import { PropsManager } from '#items/PropsManager';
import { PropsEquipSubType } from '#protocol';

/** The mounts that one requirement of a fly-up takes. */
export class HorseFlyUpConsumeVo {
  readonly type = PropsEquipSubType.HORSE;
  /** 0: any template of the quality. */
  readonly tid: number;
  readonly step: number;
  readonly count: number;

  constructor(
    readonly index: number,
    /** The template whose fly-up it belongs to. */
    readonly subTid: number,
    [tid = 0, , step = 0, count = 0]: readonly number[],
  ) {
    this.tid = tid;
    this.step = step;
    this.count = count;
  }

  /** That of the template named, else of the owner. */
  get color(): number {
    return PropsManager.getInstance().getPropConfigData(this.tid || this.subTid)?.color ?? 1;
  }
}
