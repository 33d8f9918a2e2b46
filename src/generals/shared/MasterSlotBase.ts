import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { Point } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PropsType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { AddSign } from './AddSign';

/** One place where a general wears an item. It only shows: its owner hears the taps that the item's cell leaves. */
export abstract class MasterSlotBase extends BaseContainer {
  protected slotBg: Image;
  protected cell: PropsNameGrid;
  protected addSign: AddSign;
  protected dotAt: Point;
  private subType: number;
  private generalId: number;

  /** @param pos the server's number of the slot */
  constructor(readonly pos: number) {
    super();
  }

  /** The sub type of the items that fit. */
  get equipType(): number {
    return this.subType;
  }

  set equipType(subType: number) {
    this.subType = subType;
    this.slotBg.loadByURL(UrlManager.getPropsBgUrl(PropsType.EQUIP, this.pictureOf(subType)));
  }

  get propVo(): PropsVo | null {
    return this.cell.propVo;
  }

  get isLock(): boolean {
    return false;
  }

  /** Whether the "+" is shown. */
  get isAdd(): boolean {
    return this.addSign.visible;
  }

  setDataByPropVo(item: PropsVo | undefined, generalId = 0): void {
    this.generalId = generalId;
    this.cell.setDataByPropVo(item);
    this.cell.visible = item !== undefined;
    this.slotBg.visible = !item;
  }

  /** Shows the "+" when the slot is empty and open, and the player has something to put into it. */
  onUpdateState(): void {
    const isFree = !this.propVo && !this.isLock;
    this.addSign.show(isFree && MasterFlagManager.getInstance().canWearEquipByType(this.subType, this.generalId));
  }

  addBubble(): void {
    ThingTipManager.setTipIcon(this, true, this.dotAt.x, this.dotAt.y);
  }

  removeBubble(): void {
    ThingTipManager.setTipIcon(this, false);
  }

  reset(): void {
    this.setDataByPropVo(undefined, this.generalId);
    this.addSign.show(false);
    this.removeBubble();
  }

  protected override configUI(): void {
    this.subType = this.generalId = 0;
    this.slotBg = this.add(new Image(), { percentWidth: 100, percentHeight: 100 });
    this.cell = this.add(new PropsNameGrid(), { visible: false });
    this.addSign = this.add(new AddSign());
  }

  /** The sub type whose picture stands in the empty slot. */
  protected pictureOf(subType: number): number {
    return subType;
  }
}
