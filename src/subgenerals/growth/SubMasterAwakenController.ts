/*
 * Takes an awakening from the request to the success panel. The manager raises REQ_AWAKEN, the
 * inherited handler deals with it, and `sendRequest` sends the id of the sub-general together with
 * the list of those to be consumed. A successful reply opens the panel with the record of the one
 * that awakened.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { SacrificeControllerBase } from '#equipment/sacrifice/SacrificeControllerBase';
import { C_SUB_GENERAL_AWAKE, M_SUB_GENERAL_AWAKE } from '#protocol';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterAwakenMaterialPanel } from './awaken/SubMasterAwakenMaterialPanel';
import { SubMasterAwakenSucPanel } from './awaken/SubMasterAwakenSucPanel';
import type { SubMasterAwakenConsumeVo } from './SubMasterAwakenConsumeVo';
import { SubMasterAwakenManager } from './SubMasterAwakenManager';

const AWAKENED = 1;

/** Awakens the selected sub-general, at the cost of others. */
export class SubMasterAwakenController extends SacrificeControllerBase<SubMasterVo, SubMasterAwakenConsumeVo> {
  protected readonly manager = SubMasterAwakenManager.getInstance();

  static getInstance(): SubMasterAwakenController {
    return singleton(SubMasterAwakenController);
  }

  protected override get materialPanel(): SubMasterAwakenMaterialPanel {
    return singleton(SubMasterAwakenMaterialPanel);
  }

  /** The record is the state before. */
  onOpenAwakenSucPanel(subGeneral: SubMasterVo | undefined): void {
    if (!subGeneral) return;
    singleton(SubMasterAwakenSucPanel).open();
    singleton(SubMasterAwakenSucPanel).setData(subGeneral);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_SUB_MASTER_AWAKEN_MATERIAL, this.onOpenMaterialHandler);
    // This event is raised on the manager itself and not under an `EventName`, so it is registered
    // there, with the controller as receiver.
    this.manager.addEventListener(SubMasterAwakenManager.REQ_AWAKEN, this.onReqGrowHandler, this);
  }

  protected override registerMsgHandler(): void {
    // The changed record follows this reply.
    this.onMsg(M_SUB_GENERAL_AWAKE, ({ id, result }) => {
      // The record is found by the id in the reply, not by the selection, which may have moved on
      // since the request. Any other result opens no panel.
      if (result.value === AWAKENED) this.onOpenAwakenSucPanel(SubMasterManager.getInstance().getSubMasterVo(id));
    });
  }

  protected override sendRequest({ id }: SubMasterVo, costGeneralList: number[]): void {
    this.socket.send(C_SUB_GENERAL_AWAKE.of({ id, costGeneralList }));
  }
}
