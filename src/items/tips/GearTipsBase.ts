import { BagType } from '#protocol';
import { BaseTips } from '#ui/base/BaseTips';
import { EquipManager } from '../EquipManager';
import type { PropsVo } from '../PropsVo';
import { CardGround } from './CardGround';
import { PropsMuneBtnList, PropsMuneBtnType } from './menu/PropsMuneBtnList';
import type { GearSections } from './sections/gearSections';
import { SectionScroller } from './sections/SectionScroller';
import type { SectionStyle } from './sections/SectionStyle';

const { CHANGE, UNLOAD, BUILD } = PropsMuneBtnType;
/** Only the copies that a slot or a forge hands out have a menu. */
const MENUS: Partial<Record<BagType, PropsMuneBtnType[]>> = {
  [BagType.MASTER_VIEW]: [CHANGE, UNLOAD, BUILD],
  [BagType.BUILD_VIEW]: [CHANGE, UNLOAD],
};

/** What the cards of all gear share: sections that follow the server's details, and the menu of a worn item. */
export abstract class GearTipsBase extends BaseTips<PropsVo | undefined> {
  protected ground: CardGround;
  protected scroller: SectionScroller<PropsVo>;
  protected menu: PropsMuneBtnList;
  private sections: GearSections;
  private item: PropsVo | undefined;

  override setTip(item: PropsVo | undefined): void {
    super.setTip(item);
    this.item = item;
    if (!item) return;
    this.updateHead(item);
    this.menu.touchable = true;
    this.menu.setTypeList(MENUS[item.bagType] ?? [], item);
    this.scroller.toTop();
    this.updateSections();
    this.showGuide(item);
  }

  protected abstract get style(): SectionStyle;

  protected abstract makeSections(style: SectionStyle): GearSections;

  protected abstract updateHead(item: PropsVo): void;

  /** The sections have changed. */
  protected layout(): void {
    this.ground.placeMenu(this.menu);
  }

  protected showGuide(_item: PropsVo): void {}

  protected override configUI(): void {
    this.ground = this.add(new CardGround());
    this.scroller = this.add(new SectionScroller<PropsVo>(this.style));
    this.sections = this.makeSections(this.style);
    this.menu = this.add(new PropsMuneBtnList());
    this.menu.addEventListener(PropsMuneBtnList.CLICK_TYPE, this.onBtnMuneClickTypeHandler, this);
  }

  protected override active(): void {
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateSections);
  }

  protected override deActive(): void {
    this.scroller.toTop();
  }

  private updateSections(): void {
    if (!this.item) return;
    this.scroller.show(this.sections, this.item);
    this.layout();
  }

  private onBtnMuneClickTypeHandler(): void {
    // A second tap during the fade must not take the item off twice.
    this.menu.touchable = false;
    this.tweenClose();
  }
}
