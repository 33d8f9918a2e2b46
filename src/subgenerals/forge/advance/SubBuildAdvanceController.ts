/*
 * Connects the advance page and the chooser of copies with the server. Two events lead to the
 * inherited `requestAdvance` and `openChooser`, and the reply goes to the inherited `onAdvanced`.
 * What is left to do here is to wrap the prepared fields in the message for sub-generals'
 * equipment.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { type AdvanceRequest, EquipAdvanceControllerBase } from '#equipment/shared/forge/EquipAdvanceControllerBase';
import { C_UPGRADE_SUB_EQUIP, M_UPGRADE_SUB_EQUIP } from '#protocol';
import { SubBuildAdvanceManager } from './SubBuildAdvanceManager';
import { SubBuildAdvanceMaterialPanel } from './SubBuildAdvanceMaterialPanel';

/** Advances the equipment of sub-generals. */
export class SubBuildAdvanceController extends EquipAdvanceControllerBase {
  protected readonly manager = SubBuildAdvanceManager.getInstance();

  static getInstance(): SubBuildAdvanceController {
    return singleton(SubBuildAdvanceController);
  }

  protected override get chooser(): SubBuildAdvanceMaterialPanel {
    // Looked up at each access, whereas the manager is held from construction on.
    return singleton(SubBuildAdvanceMaterialPanel);
  }

  protected override listNotification(): void {
    this.on(EventName.SUB_BUILD_ADVANCE, this.requestAdvance);
    this.on(EventName.OPEN_SUB_BUILD_ADVANCE_MATERIAL, this.openChooser);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_UPGRADE_SUB_EQUIP, this.onAdvanced);
  }

  protected override createRequest(fields: AdvanceRequest): C_UPGRADE_SUB_EQUIP {
    return C_UPGRADE_SUB_EQUIP.of(fields);
  }
}
