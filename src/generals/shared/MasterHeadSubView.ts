/*
 * Draws a large portrait of one general and keeps its attributes current. setData fills the
 * pictures and labels, then showAttributes notes in isWaiting whether the attribute list is still
 * empty. While it is, askIfWaiting takes the list from the template or asks the roster to fetch
 * it, and the listeners set up in active receive the answer. Those listeners also redraw stars,
 * attributes and pill count when the player's own general changes. They find the general by its
 * id, whereas template answers are matched by tid.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { AttVo } from '#core/role/AttVo';
import { Box, type GameTouch } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { MasterConfigVo } from '../data/MasterConfigVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterAttrGroup } from './MasterAttrGroup';
import { MasterPillButton } from './MasterPillButton';
import { QualityBadge } from './QualityBadge';
import { StarCount } from './StarCount';

/**
 * Shared by the portrait and the quality picture, so that both cover the same rectangle.
 */
const BODY = { x: 6, y: 6, width: 308, height: 480 };

/** The large portrait of one general, with its name, stars and main attributes. It follows the general by itself. */
export class MasterHeadSubView extends BaseContainer {
  pillButton: MasterPillButton;
  /** All that belongs to the attributes. */
  protected attrBlock: Box;
  /**
   * Not just what setData was given: reread and the monster answer put another record here, so
   * don't count on it being the caller's object.
   */
  private general: MasterVo | undefined;
  private body: Image;
  private qualityBg: Image;
  private border: Image;
  private typeIcon: Image;
  private campIcon: Image;
  private nameGroup: Box;
  private namePlate: Image;
  private nameLabel: Label;
  private stars: StarCount;
  private badge: QualityBadge;
  private exclusiveButton: SimpleButton;
  private attrGroup: MasterAttrGroup;
  /** The record came without attributes, and the server has not told them yet. */
  private isWaiting: boolean;

  /**
   * Without a general it returns at once, and whatever was drawn before stays.
   */
  setData(general: MasterVo | undefined): void {
    if (!general) return;
    const { pic, color } = general;
    this.general = general;
    this.body.loadByURL(UrlManager.getMasterBodyUrl(pic));
    this.qualityBg.loadByURL(UrlManager.getMasterPreBgUrl(color));
    this.border.loadByURL(UrlManager.getMasterQualityBorderUrl(color));
    this.namePlate.loadByURL(UrlManager.getMasterBorderBottomUrl(color));
    this.typeIcon.source = `master_json.masterType_${general.masterType}_png`;
    this.campIcon.source = `master_json.camp_${general.camp}_png`;
    this.nameLabel.text = this.nameOf(general);
    this.badge.show(general);
    this.showStars(general);
    this.hideExclusive();
    this.showAttributes(general);
    // Must come after showAttributes, which sets isWaiting. If the template already has its
    // attributes, they are filled in during this same call.
    this.askIfWaiting();
  }

  setName(html: string): void {
    this.nameLabel.htmlText = html;
  }

  hideExclusive(): void {
    this.exclusiveButton.visible = false;
  }

  /**
   * The button starts hidden in configUI and setData leaves that alone, so an owner that wants it
   * passes false.
   */
  hideAttDan(hide = true): void {
    this.pillButton.visible = !hide;
  }

  /** Leaves only the picture, its icons and the name. */
  hideStar(): void {
    // setData decides the stars' visibility anew from starLvl, so call this after it, or the stars
    // come back.
    for (const part of [this.stars, this.pillButton, this.exclusiveButton, this.attrBlock, this.qualityBg]) {
      part.visible = false;
    }
  }

  hideName(): void {
    this.nameGroup.visible = false;
  }

  showName(): void {
    this.nameGroup.visible = true;
  }

  /**
   * Later children lie over earlier ones: the portrait, its quality picture and border first, then
   * name, icons and buttons, with the attribute block on top.
   */
  protected override configUI(): void {
    this.set({ width: 320, height: 550 });
    this.body = this.add(new Image(), BODY);
    this.qualityBg = this.add(new Image(), BODY);
    this.border = this.add(new Image());
    this.nameGroup = this.add(new Box(), { x: 8, y: 10, width: 305, height: 46 });
    this.namePlate = this.nameGroup.add(new Image());
    this.nameLabel = this.nameGroup.add(new Label(), { horizontalCenter: 0, verticalCenter: 0, size: 26, bold: true });
    this.typeIcon = this.add(new Image(), { x: 14, y: 12 });
    this.campIcon = this.add(new Image(), { x: 268, y: 12 });
    this.stars = this.add(new StarCount('iconSkin_json.icon_star_2_png', 48), { x: 14, y: 62, visible: false });
    this.badge = this.add(new QualityBadge('Big'), { x: 260, y: 62, visible: false });
    this.pillButton = this.add(new MasterPillButton(), { x: 236, y: 310, visible: false });
    this.exclusiveButton = this.add(new SimpleButton('master_json.btn_zhuangshu_png'), { x: 236, y: 230 });
    this.hideExclusive();
    this.onTap(this.exclusiveButton, this.openExclusive);
    this.buildAttrBlock();
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    this.listen(roster, MasterManager.UPDATE_AWAKEN, ({ data }) => this.reread(data.masterId));
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => this.reread(data.masterId));
    this.listenBus(EventName.UPDATE_ATTR_DAN_DATA, ({ data }) => this.onPillGain(data));
    this.listen(roster, MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE, ({ data }) => this.onTemplate(data));
    this.listen(roster, MasterManager.GET_MONSTER_CONFIG_ATTR_DATA_COPLETE, ({ data }) => {
      // The answer is itself a general's record, so it replaces the one held here, whereas a
      // template answer just lends its list. Without both tests, an answer meant for another
      // monster would take over this view.
      if (this.isWaiting && data.tid === this.general?.tid) this.showAttributes(data);
    });
    // The answer may have come between `setData` and now.
    this.askIfWaiting();
  }

  /**
   * A general with stepLvl 2 gets "+2" after the name; at 0 the name stands alone.
   */
  protected nameOf({ name, stepLvl }: MasterVo): string {
    return stepLvl > 0 ? `${name}+${stepLvl}` : name;
  }

  protected drawAttributes({ attList }: MasterVo): void {
    this.attrGroup.show(attList);
  }

  /** Another player's general may have the id of one of ours. */
  protected isShown(masterId: number): boolean {
    return this.general?.id === masterId && this.general.isMySelf;
  }

  protected openAttributes(touch: GameTouch): void {
    // Keeps the tap from also reaching handlers on the containers around this view.
    touch.stopPropagation();
    if (this.general) GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_ATTR_PANEL, { masterVo: this.general });
  }

  /**
   * Everything sits in one box, so hideStar can hide the background, the values and the detail
   * button together. The tap is heard on the area around that button, which therefore needs no
   * handler of its own.
   */
  private buildAttrBlock(): void {
    this.attrBlock = this.add(new Box());
    this.attrBlock.add(stretched('card'), { y: 470, width: 320, height: 104 });
    this.attrGroup = this.attrBlock.add(new MasterAttrGroup(), { x: 12, y: 479 });
    const area = this.attrBlock.add(new Box(), { x: 229, y: 405, width: 85, height: 65 });
    area.add(new SimpleButton('master_json.btn_detail_png'), { x: 20, y: 14 });
    this.onTap(area, this.openAttributes);
  }

  private showStars({ starLvl }: MasterVo): void {
    this.stars.visible = starLvl > 0;
    this.stars.count = starLvl;
  }

  /**
   * The one place where isWaiting is set. An empty attList raises it and is drawn as it is; once
   * onTemplate has put a filled list on the record and called this again, the flag falls.
   */
  private showAttributes(general: MasterVo): void {
    this.general = general;
    this.isWaiting = general.attList.length === 0;
    this.drawAttributes(general);
    this.pillButton.setData(general);
  }

  private askIfWaiting(): void {
    if (this.isWaiting && this.general) this.takeTemplateAttributes(this.general);
  }

  /**
   * Three cases: a template with attributes is used at once, one without them is requested by an
   * event and answered through onTemplate, and an unknown tid asks for nothing, so the view goes
   * on waiting.
   */
  private takeTemplateAttributes({ tid }: MasterVo): void {
    const roster = MasterManager.getInstance();
    const config = roster.getMasterConfigVo(tid);
    if (config?.hasInitAttr) this.onTemplate(config);
    else if (config) roster.emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA, tid);
  }

  private onTemplate(config: MasterConfigVo): void {
    // The event reports whichever template was loaded, so the tid must match. The flag also keeps
    // a late or repeated answer from replacing attributes that the general already has.
    if (!this.isWaiting || config.tid !== this.general?.tid) return;
    // This changes the record itself, so whoever else holds the same general sees the template's
    // attributes too.
    this.general.setAttVoList(config.getConfigAtttList());
    this.showAttributes(this.general);
  }

  /**
   * Fetches the record from the roster again instead of trusting the held one, which may be a
   * different object. The name, the pictures and the quality badge are left as they are.
   */
  private reread(masterId: number): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    if (!general || !this.isShown(masterId)) return;
    this.showStars(general);
    this.showAttributes(general);
  }

  private onPillGain({ masterId, message, attVo }: { masterId: number; message: string; attVo: AttVo }): void {
    if (!this.general || !this.isShown(masterId)) return;
    // The count is refreshed before the effect is looked for, so it is right even when the gained
    // attribute has nothing to flash.
    this.pillButton.setData(this.general);
    const effect = this.attrGroup.flash(attVo.key);
    if (!effect) return;
    this.whileActive(effect);
    // The message follows half a second after the flash begins. With no effect the method has
    // already returned, and no message appears.
    this.startTimeout(500, () => Message.show(message));
  }

  private openExclusive(): void {
    if (this.general) GameDispatcher.getInstance().emit(EventName.OPEN_EXCLUSIVE_PANEL, { generalId: this.general.id });
  }
}
