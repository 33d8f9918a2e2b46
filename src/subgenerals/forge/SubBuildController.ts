/*
 * Opens the forge panel for one piece of equipment when OPEN_SUB_BUILD is emitted. Its init also
 * starts the controllers of the two pages, so they run before the panel is first shown.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { GearTarget } from '#core/app/events/equipment';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { SubBuildAdvanceController } from './advance/SubBuildAdvanceController';
import { SubBuildConst } from './SubBuildConst';
import { SubBuildManager } from './SubBuildManager';
import { SubBuildPanel } from './SubBuildPanel';
import { SubBuildStrengthController } from './strength/SubBuildStrengthController';

/** Opens the forge of the sub-generals' equipment, and starts the controllers of its pages. */
export class SubBuildController extends Controller {
  static getInstance(): SubBuildController {
    return singleton(SubBuildController);
  }

  override init(): void {
    super.init();
    SubBuildStrengthController.getInstance().init();
    SubBuildAdvanceController.getInstance().init();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_SUB_BUILD, ({ data }) => this.open(data));
  }

  /**
   * A caller that leaves the page out gets the strength page.
   */
  private open({ equip, page = SubBuildConst.VIEW_INDEX_STRENGTH }: GearTarget): void {
    const forge = SubBuildManager.getInstance();
    if (!FunctionOpenManager.getInstance().isOpen(forge.strength.gate, true)) return;
    // The strength gate above holds for both pages. The advance page has a further condition,
    // which depends on the item's wearer.
    if (page === SubBuildConst.VIEW_INDEX_ADVANCE && !forge.advance.isOpenFor(equip.generalId, true)) return;
    // Selected before the panel is shown, so that the panel finds this item on the anvil.
    forge.select(equip);
    singleton(SubBuildPanel).showPanel(page);
  }
}
