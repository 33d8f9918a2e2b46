/*
 * Shows a general's god armour over a background picture and keeps it current while the tab is
 * active. Changes of amounts or of the shown general's attributes call `draw` directly, while
 * equipment events go through the inherited `redraw`, which looks the general up again and may
 * start a due tutorial step.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import type { MasterVo } from '../../data/MasterVo';
import { GrowthTabBase, TAB_AREA } from '../GrowthTabBase';
import { GodClothSlots } from './GodClothSlots';

/** The god-armour tab: the portrait, and the five slots that break-throughs open. */
export class GodClothTabView extends GrowthTabBase {
  slots: GodClothSlots;

  protected override configUI(): void {
    super.configUI();
    // Added before the slots, so that they lie on top of it.
    this.add(new Image('master_2_json.godClothBg_png'), TAB_AREA);
    this.slots = this.add(new GodClothSlots());
  }

  protected override active(): void {
    super.active();
    this.followAmounts(this.draw);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.ifShown(this.draw));
    this.listen(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_LIST_INIT, this.redraw);
    this.listen(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_UPDATE, this.redraw);
  }

  protected draw(general: MasterVo): void {
    this.showBody(general);
    this.slots.showOwn(general);
  }
}
