/*
 * Lists the ranks open to a general, sets the present attribute values beside those after the next
 * promotion, and asks for that promotion by event. `setData` picks the general, and `updateView`
 * then redraws list, names, attributes and bar from the roster's record. News of merit alone
 * refreshes just the bar. A tap on the button changes nothing in the record here: `promote` emits
 * a request, and the panel redraws once the roster reports the new rank.
 */
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { AttVo } from '#core/role/AttVo';
import { Box } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';
import type { MasterOfficerConfigVo } from '../data/growth/MasterOfficerConfigVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { attrLine, gainText } from '../shared/attrLines';
import { hearRecord } from '../shared/hearRecord';
import { LabelColumn } from '../shared/LabelColumn';
import { HeadMode, MasterHeadGrid } from '../shared/MasterHeadGrid';
import { MasterOfficerItem } from './MasterOfficerItem';

const word = languageTexts({
  none: 446,
  howToEarnFeats: 676,
  tooFewFeats: 677,
  featsCaption: 678,
});

/**
 * Left edge of the current block while a next rank stands beside it.
 */
const CURRENT_X = 374;
/** At the top rank the current block moves this far, to the middle. */
const TO_MIDDLE = 136;
const NAME = { y: 228, width: 230, size: 26, textAlign: 'center' } as const;
const ROWS_Y = 276;
const ROW_STEP = 36;
const SCROLL_MS = 300;

/** A general's ladder of officer ranks, the present rank beside the next, and the promotion. */
export class MasterOfficerPanel extends PopPanel {
  private masterId: number;
  private list: ZorScroller<MasterOfficerItem>;
  private head: MasterHeadGrid;
  private currentBlock: Box;
  private currentName: Label;
  private currentColumn: LabelColumn;
  private nextBlock: Box;
  private nextName: Label;
  private nextColumn: LabelColumn;
  private gainColumn: LabelColumn;
  /** By row, made on first use. */
  private arrows: Map<number, Image>;
  private bar: UIProgressBar;
  private upButton: SimpleButton;
  private topBlock: Image;

  constructor() {
    super('', true, 2, 1);
    this.setSize(936, 613);
    this.setImgTitle('officer');
    this.setInnerBg(890, 513);
  }

  /** A general that the roster lacks changes nothing. */
  setData(masterId: number): void {
    const roster = MasterManager.getInstance();
    if (!roster.getMasterVoById(masterId)) return;
    // The roster gets the id before the redraw, because the rows of the list read `officerId` to
    // tell reached ranks from later ones.
    this.masterId = roster.officerId = masterId;
    this.updateView(false);
  }

  protected override configUI(): void {
    this.masterId = 0;
    this.arrows = new Map();
    this.add(new Image('officerSkin_json.officerTitle_png'), { x: 34, y: 85 });
    this.list = this.add(new ZorScroller(MasterOfficerItem, 300, 460), { x: 34, y: 123, scrollPolicyH: 'off' });
    this.add(stretched('well'), { x: 344, y: 85, width: 561, height: 498 });
    this.add(new Image('officerSkin_json.wenBg_png'), { x: 355, y: 94 });
    this.head = this.add(new MasterHeadGrid(), { x: 570, y: 99 });
    this.currentBlock = this.add(new Box());
    this.currentName = this.currentBlock.add(new Label(), NAME);
    this.currentColumn = this.currentBlock.add(new LabelColumn(ROW_STEP, { textColor: 0x8799b4 }), {
      x: 40,
      y: ROWS_Y,
    });
    this.buildNextBlock();
    this.topBlock = this.add(new Image('officerSkin_json.maxFont_png'), { x: 495, y: 330 });
    const note = this.add(new Label(), { x: 355, y: 550, width: 540, size: 18, textAlign: 'center' });
    note.set({ textColor: 0xa58d70, htmlText: word('howToEarnFeats') });
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    // Only a promotion redraws everything and lets the bar move; plain news of merit sets the bar
    // at once.
    this.listen(roster, MasterManager.UPDATE_OFFICER, () => this.updateView(true));
    this.listen(roster, MasterManager.UPDATE_OFFICER_EXP, () => this.updateProgressBar(false));
    this.onReturn(this.reread);
    // The id goes in as a function, since a later `setData` can change the general while the panel
    // stays open.
    this.whileActive(hearRecord(() => this.masterId, this.reread, this));
  }

  protected override openComp(): void {
    // Without a next rank the button is hidden along with its block, so the guide would have
    // nothing to point at.
    if (!GuideManager.getInstance().needToGuideJueWei || !this.nextRank) return;
    GuideUtil.pointAt(this.upButton, { touchCB: () => this.promote() });
  }

  protected override deActive(): void {
    // The animation stops first, so that it can't move the list again after the reset to the top.
    this.list.stopAnimation();
    this.list.scrollV = 0;
  }

  private get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  /**
   * Looks one level above the present rank in the table of the general's template. Undefined means
   * that there is no general or no higher rank, and the callers take the second case as the top of
   * the ladder.
   */
  private get nextRank(): MasterOfficerConfigVo | undefined {
    const { general } = this;
    return general && MasterManager.getInstance().getMasterOfficerConfigVo(general.tid, general.officerLv + 1);
  }

  /**
   * Whatever makes sense only with a next rank goes into one box, so `updateInfoData` can hide the
   * arrows, the gains, the bar and the button with a single flag.
   */
  private buildNextBlock(): void {
    const block = this.add(new Box());
    this.nextBlock = block;
    block.add(new Image('master_json.arrow_2_png'), { x: 601, y: 222 });
    this.nextName = block.add(new Label(), { ...NAME, x: 646 });
    this.nextColumn = block.add(new LabelColumn(ROW_STEP), { x: 696, y: ROWS_Y });
    // This column has no x yet; `updateAtt` places it once the texts of the next column are known.
    this.gainColumn = block.add(new LabelColumn(ROW_STEP), { y: ROWS_Y });
    block.add(new Label(word('featsCaption')), { x: 394, y: 433, size: 22, textColor: 0x8799b4 });
    const track = stretched('barTrack').set({ x: 464, y: 432, width: 390 });
    const fill = stretched('barFill').set({ x: 466, y: 434 });
    this.bar = block.add(new UIProgressBar(fill, track, ProgressLabelType.REQUESTED));
    this.upButton = block.add(new SimpleButton('officerSkin_json.upBtn_png'), { x: 556, y: 470 });
    this.upButton.set({ width: 137, height: 67 });
    this.onTap(this.upButton, this.promote);
  }

  /** The news of a promotion may have been lost with the connection. A summary does not tell the rank. */
  private reread(): void {
    // A missing general passes this test too, but `updateView` returns at once for it.
    if (!this.general?.isPreData) this.updateView(false);
  }

  private updateView(isPromoted: boolean): void {
    const { general } = this;
    if (!general) return;
    this.list.replaceAllDataProvider(MasterManager.getInstance().getMasterOfficerConfigVoList(general.tid));
    this.updateInfoData(general);
    this.updateAtt(general);
    this.updateProgressBar(isPromoted);
    // Rows count from 0 and ranks from 1, so rank 4 scrolls to index 3. Ranks 0 and 1 both give
    // index 0, which is reached without animation. The zero timeout lets the present call finish
    // before the list scrolls.
    const index = Math.max(general.officerLv - 1, 0);
    this.startTimeout(0, () => this.list.scrollToIndex(index, index > 0 ? SCROLL_MS : 0));
  }

  private updateInfoData({ tid, officerLv }: MasterVo): void {
    const [current, next] = [MasterManager.getInstance().getMasterOfficerConfigVo(tid, officerLv), this.nextRank];
    this.head.show(tid, HeadMode.PLAIN, false);
    // With no next rank the block moves from 374 to 374 + 136 = 510. It stays visible for a
    // general without a rank as long as there is one to reach, and then shows the word for none.
    this.currentBlock.set({ visible: Boolean(current ?? next), x: CURRENT_X + (next ? 0 : TO_MIDDLE) });
    this.currentName.htmlText = current?.colorName ?? word('none');
    this.nextBlock.visible = next !== undefined;
    this.nextName.htmlText = next?.colorName ?? '';
    // A current rank is required as well, so a template that has no ranks doesn't count as having
    // reached the top.
    this.topBlock.visible = current !== undefined && !next;
  }

  private updateAtt(general: MasterVo): void {
    // The rows come from the gains of the next promotion. Each key is switched to the type under
    // which the general's value is read, and the three columns below are filled from the same
    // rows, so one index means one attribute in all of them.
    const rows = general.nextOfficerAttAddList.map(({ key, value: gain }) => {
      const type = AttConst.getSwitchAttrType(key);
      return { type, gain, value: general.getAttValue(type) };
    });
    this.currentColumn.show(rows.map(({ type, value }) => attrLine(type, value)));
    // A row without a gain keeps its place as an empty text, so later rows keep their index. A
    // value of 500 with a gain of 20 is written as 520.
    this.nextColumn.show(rows.map(({ type, value, gain }) => (gain > 0 ? new AttVo(type, value + gain).valueStr : '')));
    this.gainColumn.show(rows.map(({ type, gain }) => gainText(type, gain)));
    // The width depends on the texts just shown, so this must follow the filling of the next
    // column.
    this.gainColumn.x = this.nextColumn.x + this.nextColumn.width;
    // All arrows come off before the needed ones go back, since another general may gain in other
    // rows. The map keeps the images for the next redraw.
    for (const arrow of this.arrows.values()) arrow.removeFromParent();
    for (const [row, { gain }] of rows.entries()) {
      if (gain <= 0) continue;
      const arrow = this.arrows.get(row) ?? new Image('master_json.arrow_1_png');
      // Arrows follow the step of the columns: row 0 lies at 276 + 3 = 279 and row 2 at 279 + 72 =
      // 351.
      this.arrows.set(row, this.nextBlock.add(arrow, { x: 602, y: ROWS_Y + 3 + row * ROW_STEP }));
    }
  }

  private updateProgressBar(isAnimated: boolean): void {
    const [merit, next] = [this.general?.officerExp ?? 0, this.nextRank];
    if (!next) return;
    // A promotion spends merit, so the bar mostly falls.
    this.bar.setValue(merit, next.feats, isAnimated, isAnimated);
    // The bubble marks a promotion that can be paid: with a price of 2500 it is off at 400 and on
    // from 2500. A rank that costs nothing gets no bubble, though `promote` would still ask for
    // it.
    this.upButton.setBubble(next.feats > 0 && merit >= next.feats);
  }

  /**
   * Serves both the button and the guide. General and price are read at the moment of the tap, and
   * too little merit ends in a message without any request.
   */
  private promote(): void {
    const { general, nextRank } = this;
    if (!general || !nextRank) return;
    if (general.officerExp < nextRank.feats) Message.show(word('tooFewFeats'));
    else GameDispatcher.getInstance().emit(EventName.REQ_MASTER_OFFICER, general.id);
  }
}
