/*
 * Fills the panel of one general and keeps his card list, the two arrows and the chapter tabs in
 * step. `setData` has to come before opening, because `active` may start the guide, which needs
 * the general and the filled list. A chosen tab or a new record arrives as an event of the manager
 * and refills the list from its first card. Scrolling started by the panel goes through `moveTo`,
 * and `glide` tells it apart from the player's own.
 */
import { Image } from '#core/lib/Image';
import { Rect, type Tween } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { DUP_GENERAL_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { PubHeadSubView } from '#recruit/shared/PubHeadSubView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { dupGuides } from '../guides/dupGuides';
import { PooledRow } from '../stageParts/PooledRow';
import { DupGeneralChapterItem } from './DupGeneralChapterItem';
import { DupGeneralManager } from './DupGeneralManager';
import { DupGeneralPanelBase } from './DupGeneralPanelBase';
import { DupGeneralPartItem } from './DupGeneralPartItem';
import { word } from './generalTexts';

const CARD_GAP = 22;
/**
 * The distance from one card's left edge to the next, and so the unit for turning `scrollH` into
 * columns.
 */
const CARD_STEP = DupGeneralPartItem.WIDTH + CARD_GAP;
const IN_VIEW = 2;
const FILL_WAIT_MS = 100;
const SCROLL_MS = 200;
const NAME_Y = 470;
const HOLE = { width: 120, height: 50 };

/** One general's dungeon: his card, the tabs of his chapters and the stages of the chosen one. */
export class DupGeneralChapterPanel extends DupGeneralPanelBase {
  list: ZorScroller<DupGeneralPartItem>;
  leftArrow: SimpleButton;
  rightArrow: SimpleButton;
  private tid: number;
  private card: PubHeadSubView;
  private description: Label;
  private tabs: PooledRow<DupGeneralChapterItem>;
  /** While the panel itself moves the list. */
  private glide: Tween<ZorScroller<DupGeneralPartItem>> | undefined;

  /** The first card in view when the list is at its end. */
  private get lastColumn(): number {
    // Ten cards give 8. A single card gives -1, which `moveTo` raises to 0 and which keeps the
    // right arrow hidden.
    return this.list.items.length - IN_VIEW;
  }

  /** The first card in view on opening: the current stage, as far as the list can scroll. */
  private get openingColumn(): number {
    // Needs a filled list. With ten cards, a current stage at place 5 gives column 4. With no
    // stage left, the length stands in: 10 - 1 = 9, cut to 8, so the list opens at its end.
    const place = this.manager.getCurrentStage(this.tid)?.sort ?? this.list.items.length;
    return Math.max(Math.min(place - 1, this.lastColumn), 0);
  }

  /** Before each opening. */
  setData(tid: number): void {
    const { manager } = this;
    this.tid = tid;
    const general = MasterManager.getInstance().getMasterConfigVo(tid);
    if (general) {
      this.card.setData(general);
      this.card.setName(HtmlUtil.white(general.name + word('nameSuffix')), NAME_Y);
    }
    this.description.htmlText = manager.getDesById(tid);
    // The setter emits an event that makes an active panel refill its list at once, so `tid` must
    // already be the new one. A general without a current stage starts at chapter 1.
    manager.selectedChapter = manager.getCurrentStage(tid)?.chapter ?? 1;
    const chapters = Array.from({ length: manager.getChapterNumByGeneralTid(tid) }, (_, index) => index + 1);
    this.tabs.fill(chapters, (tab, chapter) => tab.setData(chapter));
    this.fillList();
    // Comes last, because it needs the new cards and replaces any move to column 0 that the event
    // above has started.
    this.moveTo(this.openingColumn, FILL_WAIT_MS);
  }

  protected override configUI(): void {
    this.addFrame('chapter_bg', 'fights');
    this.add(new Image('dupSkin_json.nameBg_png'), { x: 10, y: 542 });
    this.card = this.add(new PubHeadSubView(), { x: 36, y: 36 });
    this.description = this.add(new Label(), { x: 61, y: 604, width: 270, height: 130, size: 22, lineSpacing: 10 });
    const list = new ZorScroller(DupGeneralPartItem, 653, DupGeneralPartItem.HEIGHT, CARD_GAP, 0, 'columns');
    this.list = this.add(list, { x: 431, y: 45, scrollPolicyV: 'off' });
    list.setOrientation('columns', 1);
    list.setChangeCall(this, () => {
      // During the panel's own move the arrows already show its target; redrawing them at each
      // step would make them follow the columns in between.
      if (!this.glide) this.drawArrows(Math.ceil(list.scrollH / CARD_STEP) - 1);
    });
    // Rounding up and taking one off also works between two cards: from 2.5 steps it goes to 2,
    // from exactly 2 to 1. The right arrow rounds down and adds one, so both 2.5 and 2 lead to 3.
    this.leftArrow = this.addArrow(366, 1, () => Math.ceil(list.scrollH / CARD_STEP) - 1);
    this.rightArrow = this.addArrow(1146, -1, () => Math.floor(list.scrollH / CARD_STEP) + 1);
    this.tabs = this.add(new PooledRow(() => new DupGeneralChapterItem(), { y: 65 }), { x: 1150, y: 70 });
  }

  protected override active(): void {
    const { manager, list } = this;
    // Opens with a list that can scroll, whatever state the last touch left behind.
    list.scrollPolicyH = 'auto';
    this.listen(manager, DupGeneralManager.CHAPTER_ITEM_CHANGE, this.updatePart);
    this.listen(manager, DupGeneralManager.DUP_GENERAL_UPDATE_DATE, this.updatePart);
    // While a finger is on a card's items the list is held still, so that a drag there does not
    // scroll the cards.
    this.listen(manager, DupGeneralManager.PROP_BEGIN_TOUCH, () => list.set({ scrollPolicyH: 'off' }));
    this.listen(manager, DupGeneralManager.PROP_BEGIN_END, () => list.set({ scrollPolicyH: 'auto' }));
    if (dupGuides.general.runs(DUP_GENERAL_OPEN.index_4)) this.guideToFight();
  }

  private addArrow(x: number, scaleX: number, targetOf: () => number): SimpleButton {
    const arrow = this.add(new SimpleButton('dupSkin_json.arrow_1_png'), { x, y: 280, scaleX });
    this.onFastTap(arrow, () => this.moveTo(targetOf()));
    return arrow;
  }

  private fillList(): void {
    const { manager } = this;
    this.list.replaceAllDataProvider(manager.getPartListByGeneralAndChapter(this.tid, manager.selectedChapter));
  }

  private updatePart(): void {
    this.fillList();
    this.moveTo(0, FILL_WAIT_MS);
  }

  private moveTo(wanted: number, waitMs = 0): void {
    // The lower bound is applied last, so a list shorter than the view ends at 0 and not at a
    // negative column.
    const column = Math.max(Math.min(wanted, this.lastColumn), 0);
    // Both an earlier glide and the list's own animation have to stop, or they would go on
    // changing `scrollH` against the new one.
    this.glide?.cancel();
    this.list.stopAnimation();
    this.glide = this.startTween(this.list)
      .wait(waitMs)
      .to({ scrollH: CARD_STEP * column }, SCROLL_MS)
      .call(() => {
        // From here on the change callback draws the arrows again.
        this.glide = undefined;
      });
    this.drawArrows(column);
  }

  private drawArrows(column: number): void {
    this.leftArrow.visible = column > 0;
    this.rightArrow.visible = column < this.lastColumn;
  }

  /** The card may still be scrolling in, so the hole lies where its button will stand. */
  private guideToFight(): void {
    // Without a stage to fight there is no button to point at, so the guide ends instead of
    // waiting.
    const stage = this.manager.getCurrentStage(this.tid);
    if (!stage) {
      dupGuides.general.end();
      return;
    }
    const { x, y, width, height } = DupGeneralPartItem.BUTTON;
    // Counts in columns from where the list will come to rest. With five cards and the last one
    // current, the list opens at column 3 and the card has index 4, so the hole lies one step to
    // the right.
    const area = new Rect(x + CARD_STEP * (this.list.items.indexOf(stage) - this.openingColumn), y, width, height);
    dupGuides.general.pointAt(this.list, { area, size: HOLE, arrowDir: ArrowDir.RIGHT });
  }
}
