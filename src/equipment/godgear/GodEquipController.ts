/*
 * Opens the window of god equipment when an event asks for it, on the awakening page unless the
 * event names another. The window takes its piece from `GodEquipManager`, so the slot is selected
 * before `showPanel`. Starting this controller also starts the one for awakening.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { GearTarget } from '#core/app/events/equipment';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GodEquipAwakenController } from './awaken/GodEquipAwakenController';
import { GodEquipConst } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipPanel } from './window/GodEquipPanel';

/** Opens the window of god equipment on a worn piece. */
export class GodEquipController extends Controller {
  static getInstance(): GodEquipController {
    return singleton(GodEquipController);
  }

  override init(): void {
    super.init();
    GodEquipAwakenController.getInstance().init();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_GOD_EQUIP_PANEL, ({ data }) => this.openPanel(data));
  }

  private openPanel({ equip, page = GodEquipConst.VIEW_INDEX_AWAKEN }: GearTarget): void {
    // Checked before anything is selected, so a function that is still closed changes neither the
    // selection nor the window.
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_GOD_AWAKEN, true)) return;
    GodEquipManager.getInstance().selectSlot(equip);
    singleton(GodEquipPanel).showPanel(page);
  }
}
