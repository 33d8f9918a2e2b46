import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import type { GeneralTrainPointListSocketVo } from '#protocol';
import { XiuLianPointVo } from './XiuLianPointVo';

/** Knows how far each general has trained its attributes with training points. */
export class XiuLianPointManager {
  private trainings: Map<number, XiuLianPointVo[]> | undefined;

  static getInstance(): XiuLianPointManager {
    return singleton(XiuLianPointManager);
  }

  /** Nothing until the server has told; `REQ_XIULIAN_POINT_DATA` asks. */
  getXiuLianList(masterId: number): readonly XiuLianPointVo[] | undefined {
    return this.trainings?.get(masterId);
  }

  /** The points are the player's, the same for every general. */
  getXiuLianPoint(): number {
    return RoleManager.getInstance().roleInfo.ashram;
  }

  /** The whole list at login is announced once; every other message once for each general. */
  updateMasterXiuLianDataMsg(entries: readonly GeneralTrainPointListSocketVo[]): void {
    const bus = GameDispatcher.getInstance();
    const isFirstList = !this.trainings && entries.length !== 1;
    this.trainings ??= new Map();
    for (const { id, generalTrainPoint } of entries) {
      const isUpdate = this.trainings.has(id);
      const list = generalTrainPoint.map((info) => new XiuLianPointVo(info));
      this.trainings.set(id, list);
      if (!isFirstList) bus.emit(EventName.UPDATE_XIULIAN_POINT_DATA, { masterId: id, isUpdate });
    }
    if (isFirstList) bus.emit(EventName.UPDATE_XIULIAN_POINT_DATA);
  }
}
