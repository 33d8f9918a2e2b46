import { GameManager } from '#core/app/GameManager';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { SysParamManager } from '#core/role/SysParamManager';
import { eventType } from '#engine';
import { RankedShowVo } from './award/RankedShowVo';
import type { RankedRow } from './RankedRow';

/** The state of one ranked activity: until when it runs, which pages have a red dot, and what its showcase holds. */
export class RankedActBaseManager extends FlagManagerBase {
  /** It may have opened or closed. Nothing is raised when its end time passes. */
  static readonly ACTIVITY_UPDATE = eventType('ACTIVITY_UPDATE');

  declare readonly copy: RankedRow;
  /** In server seconds; 0 before the first message. */
  endTime = 0;
  private showcase: readonly RankedShowVo[] = [];

  get isOpen(): boolean {
    return this.remainTime > 0;
  }

  /** In seconds; NaN until the server's time is known. */
  get remainTime(): number {
    return this.endTime - GameManager.getInstance().clientTime;
  }

  /** Empty for an activity without a showcase, and while the tables name no package. */
  get showAwardList(): readonly RankedShowVo[] {
    const { showcase } = this.copy;
    if (this.showcase.length > 0 || !showcase) return this.showcase;
    const marked = new Set(packageOf(showcase.marked).map(({ tid }) => tid));
    this.showcase = packageOf(showcase.items).map((entry) => new RankedShowVo(entry, marked.has(entry.tid)));
    return this.showcase;
  }
}

function packageOf(parameter: number | undefined) {
  const id = parameter === undefined ? 0 : SysParamManager.getInstance().getSysCount(parameter);
  return AwardPackageManager.getInstance().getAwardList(id ?? 0);
}
