/*
 * Binds the shared advance flow to the equipment of generals. The events for choosing material and
 * for advancing, and the server's answer, all go to handlers of the base class; this class
 * supplies the message types, the manager and the material panel they work with.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_UPGRADE_EQUIP, M_UPGRADE_EQUIP } from '#protocol';
import { type AdvanceRequest, EquipAdvanceControllerBase } from '../../shared/forge/EquipAdvanceControllerBase';
import { BuildAdvanceManager } from './BuildAdvanceManager';
import { BuildAdvanceMaterialPanel } from './BuildAdvanceMaterialPanel';

/** Advances the equipment of generals. */
export class BuildAdvanceController extends EquipAdvanceControllerBase {
  protected readonly manager = BuildAdvanceManager.getInstance();

  static getInstance(): BuildAdvanceController {
    return singleton(BuildAdvanceController);
  }

  /**
   * A getter and not a field, so the panel is asked for on use and not when the controller is
   * built.
   */
  protected override get chooser(): BuildAdvanceMaterialPanel {
    return singleton(BuildAdvanceMaterialPanel);
  }

  protected override listNotification(): void {
    this.on(EventName.BUILD_ADVANCE, this.requestAdvance);
    this.on(EventName.OPEN_BUILD_ADVANCE_MATERIAL, this.openChooser);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_UPGRADE_EQUIP, this.onAdvanced);
  }

  protected override createRequest(fields: AdvanceRequest): C_UPGRADE_EQUIP {
    return C_UPGRADE_EQUIP.of(fields);
  }
}
