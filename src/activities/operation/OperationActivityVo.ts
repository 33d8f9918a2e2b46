import { GameManager } from '#core/app/GameManager';
import { RoleManager } from '#core/role/RoleManager';
import type { YunyingActivityInfoSocketVo } from '#protocol';

/** One operating activity that the server lists. Times are server seconds. */
export class OperationActivityVo {
  /** One of `OperationActivityBaseConst`. */
  activityId = 0;
  startTime = 0;
  endTime = 0;
  /** The lowest player level that sees it. */
  openLvl = 0;

  setData(info: YunyingActivityInfoSocketVo): this {
    this.activityId = info.activityId.value;
    this.startTime = info.startTime;
    this.endTime = info.endTime;
    this.openLvl = info.openLevel.value;
    return this;
  }

  /** The start time plays no part: the server lists only what has begun. */
  isOpen(): boolean {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    return this.endTime > GameManager.getInstance().clientTime && playerLvl >= this.openLvl;
  }
}
