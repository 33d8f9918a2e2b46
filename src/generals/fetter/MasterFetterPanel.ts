/*
 * Shows one fetter of one general and sends the request to activate or raise it. `setData`
 * remembers both ids and draws; later events make `reread` look both up again and redraw from the
 * current data. `updateView` picks one of four endings: a notice that generals are missing, the
 * activate button, a notice that the level is full, or the raise button with the next level. A tap
 * changes nothing locally, so the new level appears only when an update arrives.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, Scroller } from '#engine';
import { ColorType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { ImageFront } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { MasterFetterManager } from '../data/growth/MasterFetterManager';
import type { MasterFetterVo } from '../data/MasterFetterVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { DescriptionList } from '../shared/DescriptionList';
import { hearRecord } from '../shared/hearRecord';
import { HeadMode, MasterHeadGrid } from '../shared/MasterHeadGrid';
import { SectionHeading } from '../shared/SectionHeading';
import { FetterHeadRow } from './FetterHeadRow';
import { closeFetterGuide, guideToButton } from './fetterGuide';
import { fetterWord } from './fetterTexts';

const word = languageTexts({ conditionsUnmet: 1026 });

const BUTTON = { x: 238, y: 437, width: 164, height: 67, labelSize: 26 };

/** One fetter of one general: who belongs to it, what each level brings, and the way to the next. */
export class MasterFetterPanel extends PopPanel {
  /**
   * The ids that later updates are matched against, and at the same time the payload of the
   * request.
   */
  private shown: { masterId: number; fetterId: number } | undefined;
  private gIsCanUp: boolean;
  private ownHead: MasterHeadGrid;
  private strip: Scroller;
  private heads: FetterHeadRow;
  private heading: SectionHeading | undefined;
  private effects: DescriptionList;
  private notice: Image;
  private nextTip: Box;
  private nextLevel: ImageFront;
  private activateButton: SimpleButton;
  private raiseButton: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(640, 530);
    this.setImgTitle('master_fetter');
    this.setInnerBg(595, 431, 22, 76);
  }

  /** Call it before `open`: the tutorial points at the button that is shown by then. */
  setData(general: MasterVo, fetter: MasterFetterVo): void {
    // The strip returns to its start only for another fetter, so a redraw of the same one keeps
    // the player's scroll position. The comparison needs the old `shown`, hence it comes before
    // the assignment.
    if (fetter.id !== this.shown?.fetterId) this.strip.scrollH = 0;
    this.shown = { masterId: general.id, fetterId: fetter.id };
    this.updateView(general, fetter);
  }

  protected override configUI(): void {
    this.gIsCanUp = false;
    this.ownHead = this.add(new MasterHeadGrid(), { x: 32, y: 85 });
    this.add(new Image('lineSkin_json.line_3_png'), { x: 146, y: 92, height: 130 });
    this.strip = this.add(new Scroller(), { x: 151, y: 85, width: 450, height: 145, scrollPolicyV: 'off' });
    this.heads = this.strip.content.add(new FetterHeadRow());
    this.add(stretched('well'), { x: 34, y: 266, width: 571, height: 130 });
    this.effects = this.add(new DescriptionList(545, 106), { x: 48, y: 278 });
    this.notice = this.add(new Image(), { horizontalCenter: 0, y: 426 });
    this.nextTip = this.add(new Box(), { y: 400, touchable: false });
    this.nextTip.add(new Image('master_json.fetter_4_png'), { x: 190 });
    this.nextLevel = this.nextTip.add(new ImageFront());
    this.activateButton = this.add(new SimpleButton('btnSkin_json.btn_21_png', fetterWord('activate')), BUTTON);
    this.raiseButton = this.add(new SimpleButton('btnSkin_json.btn_21_png', fetterWord('raise')), BUTTON);
    // Activating and raising share one handler and one request. Both buttons also share one spot,
    // which works because at most one of them is visible.
    for (const button of this.buttons) this.onTap(button, this.raise);
  }

  protected override active(): void {
    this.listen(MasterManager.getInstance(), MasterManager.UPDATE_FETTER, ({ data }) => {
      if (data.masterId === this.shown?.masterId) this.reread();
    });
    this.onReturn(this.reread);
    // The id is given as a function, so it can be read from `shown` when needed and follows a
    // later `setData`.
    this.whileActive(hearRecord(() => this.shown?.masterId, this.reread, this));
  }

  protected override openComp(): void {
    // Finds no button when a notice stands in its place, and the guide is then given undefined.
    guideToButton(this.buttons.find(({ visible }) => visible));
  }

  private get buttons(): SimpleButton[] {
    return [this.activateButton, this.raiseButton];
  }

  /**
   * Does nothing if the general or the fetter can no longer be found; the last drawn state stays.
   */
  private reread(): void {
    const general = MasterManager.getInstance().getMasterVoById(this.shown?.masterId ?? 0);
    const fetter = general?.fetterList.find(({ id }) => id === this.shown?.fetterId);
    if (general && fetter) this.updateView(general, fetter);
  }

  private updateView(general: MasterVo, { id, level }: MasterFetterVo): void {
    const fetters = MasterFetterManager.getInstance();
    const row = fetters.getFetterConfigVo(id);
    this.ownHead.show(general.id, HeadMode.OWN_STAR);
    // The panel's own general has a separate head on the left, so he is left out of the strip,
    // whether the row lists him by his present template or by his base one.
    this.heads.show(row?.masterList.filter((tid) => tid !== general.tid && tid !== general.baseMasterTid) ?? []);
    // The heading takes its text on construction, so the old one is removed and a new one made at
    // each redraw. Without a row the field becomes undefined.
    this.heading?.removeFromParent();
    this.heading = row && this.add(new SectionHeading(row.name, 564), { x: 38, y: 238 });
    // The last argument counts the effects already reached. With effects at levels 0 to 5, level 3
    // gives four, and an inactive fetter at -1 gives none.
    this.effects.show(row?.getFetterDesLines(level) ?? [], row?.effectList.filter(({ lvl }) => lvl <= level).length);
    // Everything in the lower part is hidden first, so each branch below only has to show its own
    // pieces.
    for (const part of [this.notice, this.nextTip, ...this.buttons]) part.visible = false;
    if (!row) return;
    // Missing generals are checked before the level, so a fetter already at level 3 shows this
    // notice instead of a button while one of its generals is lacking.
    if (!fetters.hasAllGenerals(id)) this.notice.set({ source: 'master_json.fetter_5_png', visible: true });
    else if (level < 0) this.activateButton.visible = true;
    else if (row.getIsFullLvl(level)) this.notice.set({ source: 'master_json.fetter_3_png', visible: true });
    else this.offerLevel(level + 1);
    this.gIsCanUp = fetters.getIsCanUp(id, level);
    this.updateBubble(general);
  }

  private offerLevel(level: number): void {
    this.nextTip.visible = this.raiseButton.visible = true;
    this.nextLevel.setText(level, 'front_active', -5);
    // Two digits need more room and start 10 pixels further left: level 9 is drawn at 287, level
    // 10 at 277.
    this.nextLevel.x = level > 9 ? 277 : 287;
  }

  private updateBubble({ color }: MasterVo): void {
    this.raiseButton.gray = !this.gIsCanUp;
    for (const button of this.buttons) {
      // The bubble needs a general above violet as well; a violet one can have a usable button
      // without it.
      button.setBubble(this.gIsCanUp && color > ColorType.VIOLET);
    }
  }

  /**
   * The tutorial step is closed in either case, also when the conditions are unmet and only a
   * message appears.
   */
  private raise(): void {
    if (this.gIsCanUp && this.shown) GameDispatcher.getInstance().emit(EventName.REQ_MASTER_FETTER_UP, this.shown);
    else Message.show(word('conditionsUnmet'));
    closeFetterGuide();
  }
}
