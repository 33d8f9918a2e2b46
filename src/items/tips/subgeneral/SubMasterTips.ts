/*
 * Shows one sub-general on a shared card with his name, portrait, equipment slots, scrolling
 * sections and menu. `setTip` opens the card and either draws the record at once or, if it holds
 * only preliminary data, hides the details and asks for the full record. The answer comes back as
 * an event and passes through `setTip` again. While the card is active, changes to the player's
 * own bag, equipment or roster redraw it in place. `record` and `menuKind` are the state that
 * drawing, listeners and slots share.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, stopTweens } from '#engine';
import { OtherPlayerManager } from '#generals/data/OtherPlayerManager';
import { BagType } from '#protocol';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { PopPanel } from '#ui/base/PopPanel';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { BagManager } from '../../BagManager';
import { CardGround, WIDE_CARD, WIDE_SCROLL_AREA } from '../CardGround';
import { SubMasterMuneBtnList, SubMasterMuneBtnType } from '../menu/SubMasterMuneBtnList';
import { SectionScroller } from '../sections/SectionScroller';
import { WIDE_STYLE } from '../sections/SectionStyle';
import type { TipSection } from '../sections/TipSection';
import { SubMasterTipsEquipGrid } from './SubMasterTipsEquipGrid';
import { subGeneralSections } from './subGeneralSections';

const { CHANGE, UNLOAD, BUILD, BUILD2 } = SubMasterMuneBtnType;
/** The buttons of each menu kind. */
const MENUS = [[], [BUILD2], [CHANGE, UNLOAD], [CHANGE, UNLOAD, BUILD]];
/**
 * Used for fading in and for fading out.
 */
const FADE_MS = 300;

/** The card of a sub-general: the player's own, another player's, or a bare template. */
export class SubMasterTips extends PopPanel {
  private record: SubMasterConfigVo | undefined;
  private menuKind: number;
  private ground: CardGround;
  /** All that shows the record; hidden while the full one is awaited. */
  private details: Box;
  private nameLabel: Label;
  private head: SubMasterGrid;
  private slots: SubMasterTipsEquipGrid[];
  private scroller: SectionScroller<SubMasterConfigVo>;
  /**
   * Built once with the card and filled again for each record, so the scroller keeps the same
   * column.
   */
  private sections: TipSection<SubMasterConfigVo>[];
  private menu: SubMasterMuneBtnList;

  constructor() {
    super('', true, -1, -1, true, false);
    this.setSize(WIDE_CARD.width, WIDE_CARD.height);
  }

  static getInstance(): SubMasterTips {
    return singleton(SubMasterTips);
  }

  /** Menu kind 0 has no buttons, 1 grows him, 2 changes or dismisses him, 3 does all three. */
  static showTip(record: SubMasterConfigVo | undefined, menuKind = 0): void {
    SubMasterTips.getInstance().setTip(record, menuKind);
  }

  /** Whether the equipment slots can be worked on. */
  get isEquipShowBtn(): boolean {
    return this.menuKind === 1 || this.menuKind === 3;
  }

  /** The record, unless it is only a template. */
  private get subGeneral(): SubMasterVo | undefined {
    // A record with an id of 0 or less counts as a template too, and so gets no menu, no equipment
    // and no request for details.
    return this.record instanceof SubMasterVo && this.record.id > 0 ? this.record : undefined;
  }

  /**
   * Without a record the call changes nothing, and a card already open stays as it is. The details
   * are hidden before the card opens, so an earlier sub-general is not seen while the new one is
   * awaited. `configUI` must have run by then, as its children are used here.
   */
  setTip(record: SubMasterConfigVo | undefined, menuKind = 0): void {
    if (!record) return;
    this.record = record;
    this.menuKind = menuKind;
    this.details.visible = false;
    // A fade-out still running would end by closing the card that is being opened, so it is
    // stopped and the opacity restored.
    stopTweens(this);
    this.alpha = 1;
    this.open();
    this.scroller.toTop();
    if (this.subGeneral?.isPreData) askForDetail(this.subGeneral);
    else this.draw(record);
  }

  tweenOpen(): void {
    stopTweens(this);
    this.startTween(this).to({ alpha: 1 }, FADE_MS);
  }

  tweenClose(): void {
    stopTweens(this);
    // Closing waits for the end of the fade, so `record` is still there while the card fades.
    this.startTween(this).to({ alpha: 0 }, FADE_MS).call(this.close, this);
  }

  protected override configUI(): void {
    this.ground = this.add(new CardGround(), WIDE_CARD);
    this.add(new Image(UrlManager.getSubMasterBgUrl('tipsBg')), { x: 17, y: 17 });
    const details = this.add(new Box());
    this.details = details;
    this.nameLabel = details.add(new Label(), { x: 25, y: 223, width: 305, size: 26, textAlign: 'center', stroke: 2 });
    this.head = details.add(new SubMasterGrid(), { x: 121, y: 100, touchable: false });
    // Two columns, 133 apart, with rows 116 apart: index 3 lands at x 69 + 133 = 202 and y 344 +
    // 116 = 460.
    this.slots = SubMasterConst.EQUIP_SUB_TYPE_LIST.map((type, index) =>
      details.add(new SubMasterTipsEquipGrid(type), {
        x: 69 + (index % 2) * 133,
        y: 344 + 116 * Math.floor(index / 2),
      }),
    );
    this.scroller = details.add(new SectionScroller<SubMasterConfigVo>(WIDE_STYLE), WIDE_SCROLL_AREA);
    this.sections = subGeneralSections(WIDE_STYLE);
    this.menu = details.add(new SubMasterMuneBtnList());
    // Choosing a menu entry closes the card.
    this.menu.addEventListener(SubMasterMuneBtnList.CLICK_TYPE, this.close, this);
  }

  protected override active(): void {
    const roster = SubMasterManager.getInstance();
    const others = OtherPlayerManager.getInstance();
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.refreshOwn);
    this.listen(SubRoleEquipManager.getInstance(), SubRoleEquipManager.EQUIP_UPDATE, this.refreshOwn);
    this.listen(roster, SubMasterManager.UPDATE_DATA, this.refreshOwn);
    // Ids are unique only within one player's roster.
    const shows = (id: number, isOwn: boolean) => this.subGeneral?.id === id && this.subGeneral.isMySelf === isOwn;
    // The full record replaces the preliminary one through `setTip`, with the menu kind handed on
    // so that the buttons survive the wait.
    this.listen(roster, SubMasterManager.UPDATE_DETAIL, ({ data: { id } }) => {
      if (shows(id, true)) this.setTip(roster.getSubMasterVo(id), this.menuKind);
    });
    this.listen(others, OtherPlayerManager.UPDATE_OTHER_PALYER_SUB_MASTER, ({ data: { id } }) => {
      // No menu kind is passed, so another player's sub-general ends up without buttons.
      if (shows(id, false)) this.setTip(others.getSubMasterVoById(id));
    });
  }

  protected override deActive(): void {
    // With the record gone, a late answer matches no id and cannot bring the card back.
    this.record = undefined;
  }

  /**
   * Takes the newest record from the roster after a change. Another player's sub-general, a
   * template or one no longer in the roster is left as drawn. It goes to `draw` and not to
   * `setTip`, so the scroll position is kept.
   */
  private refreshOwn(): void {
    const fresh = this.subGeneral?.isMySelf && SubMasterManager.getInstance().getSubMasterVo(this.subGeneral.id);
    if (!fresh) return;
    this.record = fresh;
    // While the details are still awaited, a preliminary record is stored but not drawn. A card
    // already drawn is refreshed either way.
    if (this.details.visible || !fresh.isPreData) this.draw(fresh);
  }

  private draw(record: SubMasterConfigVo): void {
    this.details.visible = true;
    const name = record instanceof SubMasterVo ? record.fullName : record.colorName;
    this.nameLabel.htmlText = StringUtil.getMaterName(name, 26);
    this.head.show(record.tid, 2, false);
    this.head.showStar(record);
    // A template has no wearer, which empties the slots.
    this.drawSlots(this.subGeneral);
    this.scroller.show(this.sections, record);
    // A menu kind outside the table gives an empty list of buttons.
    if (this.subGeneral) this.menu.setTypeList(MENUS[this.menuKind] ?? [], this.subGeneral);
    else this.menu.reset();
    // Comes last, when the menu has its buttons for this record.
    this.ground.placeMenu(this.menu);
  }

  private drawSlots(wearer: SubMasterVo | undefined): void {
    // The player's own equipment comes from the manager, another player's from the record itself.
    const worn = wearer?.isMySelf ? SubRoleEquipManager.getInstance().getEquipByRoleId(wearer.id) : wearer?.equipList;
    for (const slot of this.slots) {
      const item = worn?.find(({ subType }) => subType === slot.equipType);
      if (this.isEquipShowBtn)
        slot.setData(item && Object.assign(item.clone(), { bagType: BagType.MASTER_VIEW }), wearer);
      else slot.setData(item);
    }
  }
}

/**
 * Sends the request and returns nothing; the listeners set in `active` receive the answer.
 */
function askForDetail({ id, isMySelf }: SubMasterVo): void {
  if (isMySelf) SubMasterManager.getInstance().emit(SubMasterManager.REQ_DETAIL, { id });
  else GameDispatcher.getInstance().emit(EventName.REQ_OTHER_SUB_MASTER_DETAIL, { id });
}
