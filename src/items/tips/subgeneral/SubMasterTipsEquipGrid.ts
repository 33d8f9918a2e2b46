/*
 * Draws one slot from the last `setData` call and lets a tap on an active, empty slot ask for the
 * panel where a piece is chosen. `setData` is the single way in: it stores the item and the
 * wearer, redraws the cell, then sets the plus sign and the tip icon from what the managers
 * report. `choose` reads the same two stored fields at the time of the tap, so picture and tap
 * follow the same state.
 */
import { EventName } from '#core/app/EventName';
import { Box, GameTouch } from '#engine';
import { AddSign } from '#generals/shared/AddSign';
import { ColorType } from '#protocol';
import { SubMasterFlagManager } from '#subgenerals/equipment/SubMasterFlagManager';
import { SubBuildManager } from '#subgenerals/forge/SubBuildManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { PropsVo } from '../../PropsVo';

/** One equipment slot on a sub-general's card; its socket is part of the card's picture. */
export class SubMasterTipsEquipGrid extends Box {
  private readonly cell = this.add(new PropsNameGrid());
  private readonly addSign = this.add(new AddSign(), { x: 23, y: 23, scaleX: 0.7, scaleY: 0.7 });
  private item: PropsVo | undefined;
  private wearer: SubMasterVo | undefined;

  constructor(readonly equipType: number) {
    super();
    this.width = this.height = 84;
    this.addEventListener(GameTouch.TAP, this.choose, this);
  }

  get data(): PropsVo | undefined {
    return this.item;
  }

  /** With a `wearer` the slot is active: it shows what could be done, and leads to the choice while it is empty. */
  setData(item: PropsVo | undefined, wearer?: SubMasterVo): void {
    this.item = item;
    this.wearer = wearer;
    this.cell.setDataByPropVo(item);
    this.cell.set({ visible: item !== undefined, bgVisible: false }).showNameLabel();
    const flags = SubMasterFlagManager.getInstance();
    // Without a wearer both flags end as false before a manager is asked, so a passive slot shows
    // neither sign nor icon.
    const canFill = !!wearer && !item && flags.canWearEquipByType(this.equipType, wearer.id);
    const canImprove = !!wearer && (flags.isHasGoodEquip(item) || SubBuildManager.getInstance().checkEquipFlag(item));
    this.addSign.show(canFill);
    // The plus sign needs `canFill` alone, but for an empty slot the icon also needs a wearer of
    // VIOLET or above.
    ThingTipManager.setTipIcon(this, canImprove || (canFill && wearer.color >= ColorType.VIOLET), 66, -9);
  }

  private choose(): void {
    if (!this.wearer || this.item) return;
    OpenLinkUtil.openByEvent(EventName.OPEN_MASTER_EQUIP_PANEL, {
      masterId: this.wearer.id,
      equipType: this.equipType,
    });
  }
}
