/*
 * Sends the three training requests and feeds the point replies to their manager. Listeners hear
 * of changes through one dispatcher event, which comes either from the manager's side after a
 * reply or from here when the role's `ashram` changes.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { C_GENERAL_TRAIN_POINT, C_REQ_GENERAL_TRAIN, C_USE_GENERAL_CARD, M_GENERAL_TRAIN_POINT } from '#protocol';
import { XiuLianPointManager } from '../data/growth/XiuLianPointManager';

/** Trains generals with points and cards, and tells when the training or the points have changed. */
export class XiuLianPointController extends Controller {
  static getInstance(): XiuLianPointController {
    return singleton(XiuLianPointController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.REQ_XIULIAN_POINT_DATA, ({ data }) =>
      socket.send(C_GENERAL_TRAIN_POINT.of({ id: data.masterId })),
    );
    this.on(EventName.REQ_XIULIAN_POINT, ({ data }) =>
      socket.send(C_REQ_GENERAL_TRAIN.of({ id: data.masterId, key: data.xiuLianType })),
    );
    this.on(EventName.REQ_USE_XIULIAN_CARD, ({ data }) =>
      socket.send(C_USE_GENERAL_CARD.of({ generalCardList: data.list })),
    );
    // Emitted without a payload, which concerns no single general: listeners must cope with
    // undefined data here.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_ASHRAM, () =>
      this.dispatcher.emit(EventName.UPDATE_XIULIAN_POINT_DATA),
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_GENERAL_TRAIN_POINT, ({ generalTrainPoint }) =>
      XiuLianPointManager.getInstance().updateMasterXiuLianDataMsg(generalTrainPoint),
    );
  }
}
