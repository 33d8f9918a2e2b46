import type { Requirement } from '#equipment/sacrifice/SacrificeCostVo';
import { SubMasterManager } from '../roster/SubMasterManager';

/** Sub-generals that an awakening consumes. */
export class SubMasterAwakenConsumeVo implements Requirement {
  /** 0: any template. */
  readonly tid: number;
  /** A `MasterType`; 0: any kind. */
  readonly type: number;
  readonly awakenLv: number;
  readonly count: number;

  /** @param subTid the template that awakens */
  constructor(
    readonly subTid: number,
    readonly index: number,
    [tid = 0, type = 0, awakenLv = 0, count = 0]: readonly number[],
  ) {
    this.tid = tid;
    this.type = type;
    this.awakenLv = awakenLv;
    this.count = count;
  }

  /** That of the template asked for, else of the one that awakens. */
  get color(): number {
    return SubMasterManager.getInstance().getSubMasterConfigVo(this.tid || this.subTid)?.color ?? 0;
  }
}
