import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import type { M_OPENING_YUNYING_ACTIVITY } from '#protocol';
import { OperationActivityVo } from './OperationActivityVo';

/** The operating activities that the server has switched on. */
export class OperationActivityBaseManager {
  private gActivityList: readonly OperationActivityVo[] = [];
  private gActivityDic = new Map<number, OperationActivityVo>();
  private gCloseIdList: readonly number[] = [];

  static getInstance(): OperationActivityBaseManager {
    return singleton(OperationActivityBaseManager);
  }

  updateActivityList({ yunyingActivityList }: M_OPENING_YUNYING_ACTIVITY): void {
    const earlierIds = this.getActivityOpenList();
    this.gActivityList = yunyingActivityList.map((info) => new OperationActivityVo().setData(info));
    this.gActivityDic = new Map(this.gActivityList.map((activity) => [activity.activityId, activity]));
    this.gCloseIdList = earlierIds.filter((id) => !this.gActivityDic.has(id));
  }

  /** In the server's order. */
  getActivityList(): readonly OperationActivityVo[] {
    return this.gActivityList;
  }

  getActivityDic(): ReadonlyMap<number, OperationActivityVo> {
    return this.gActivityDic;
  }

  getActivityById(id: number): OperationActivityVo | undefined {
    return this.gActivityDic.get(id);
  }

  /** The ids of the last list, whether or not they have ended. */
  getActivityOpenList(): readonly number[] {
    return this.gActivityList.map(({ activityId }) => activityId);
  }

  /** The ids that the last list has dropped. */
  getActivityCloseList(): readonly number[] {
    return this.gCloseIdList;
  }

  /** The seconds that it has left while it is open, else 0. */
  getRemainTime(id: number): number {
    const activity = this.getActivityById(id);
    return activity?.isOpen() ? activity.endTime - GameManager.getInstance().clientTime : 0;
  }

  /** Whether it is listed, has not ended and the player's level sees it. */
  isOpen(id: number): boolean {
    return this.getActivityById(id)?.isOpen() ?? false;
  }
}
