import { singleton } from '#core/lib/singleton';
import type { M_OPENING_YUNYING_ACTIVITY } from '#protocol';
import { OperationActivityVo } from './OperationActivityVo';

/** The operating activities that the server has switched on. */
export class OperationActivityBaseManager {
  private gActivityDic = new Map<number, OperationActivityVo>();

  static getInstance(): OperationActivityBaseManager {
    return singleton(OperationActivityBaseManager);
  }

  updateActivityList({ yunyingActivityList }: M_OPENING_YUNYING_ACTIVITY): void {
    this.gActivityDic = new Map(
      yunyingActivityList.map((info) => [info.activityId.value, new OperationActivityVo().setData(info)]),
    );
  }

  getActivityById(id: number): OperationActivityVo | undefined {
    return this.gActivityDic.get(id);
  }

  /** Whether it is listed, has not ended and the player's level sees it. */
  isOpen(id: number): boolean {
    return this.getActivityById(id)?.isOpen() ?? false;
  }
}
