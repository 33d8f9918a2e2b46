/*
 * Lets the player pick a login day, see its awards and claim them. The selected day is the panel's
 * own state; everything else is read from the manager at each redraw. A claim is only emitted as
 * an event on the manager, and the view changes when the manager reports the new flag. A whole new
 * state redraws everything, or closes the panel if nothing is open any more.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Scroller, Stage } from '#engine';
import { GuideConst, INDEX_13 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '../shared/AwardGrid';
import { SevenDayItem } from './SevenDayItem';
import { SevenDayManager } from './SevenDayManager';

/**
 * The first three label the button; the last two answer a tap that cannot claim.
 */
const word = languageTexts({ claimed: 100536, claim: 100557, notDue: 100558, wasClaimed: 100007, notEarned: 100555 });

const ITEM_STEP = 137;
const AWARD_STEP = 115;
/** Fewer awards than `fullFrom` are centred; more start at `left`. */
const AWARD_ROW = { centre: 645, left: 415, fullFrom: 4 };

/** The seven login days in a strip, with the awards of the selected one and its claim button. */
export class SevenDayPanel extends PopPanel {
  awardBtn: SimpleButton;
  private strip: Scroller;
  private items: Map<number, SevenDayItem>;
  private dayNumber: Image;
  private awardRow: Scroller;
  private awards: AwardGrid;
  /** 0 until one is selected. */
  private selectedDay: number;

  constructor() {
    super('', true, -1, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
  }

  private get manager(): SevenDayManager {
    return SevenDayManager.getInstance();
  }

  setPage(day: number): void {
    this.selectedDay = day;
    // While the panel is closed the day is only stored, and `active` draws it later.
    if (this.isPop) this.updateView();
  }

  protected override configUI(): void {
    this.items = new Map();
    this.selectedDay = 0;
    // Taps beside the picture fall through to the backdrop.
    this.touchEnabled = false;
    this.add(new Image(UrlManager.getSevenDayBg()), { x: 72, y: -20, pixelHitTest: true });
    const closeButton = this.add(new SimpleButton('btnSkin_json.btn_23_png'), { x: 1080, y: 60 });
    this.onTap(closeButton, () => this.onClickCloseHandler());
    this.strip = this.add(new Scroller(), { x: 147, y: 190, width: 985, height: 300, scrollPolicyV: 'off' });
    this.dayNumber = this.add(new Image(), { x: 564, y: 118 });
    // It gets no `x` or `width` here, because both depend on the number of awards and are set in
    // `updatePropsView`.
    this.awardRow = this.add(new Scroller(), { y: 520, height: 100, scrollPolicyV: 'off' });
    const awards = new AwardGrid({ pitch: AWARD_STEP, isSmall: true, hasNames: true, hasLight: true });
    this.awards = this.awardRow.content.add(awards, { x: 6 });
    this.awardBtn = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 946, y: 545, width: 130, height: 61 });
    this.onTap(this.awardBtn, this.onClickAwardBtnHandler);
  }

  protected override active(): void {
    // At midnight the days may be over, and there is no eighth.
    this.listen(this.manager, SevenDayManager.UPDATE_DATA, () => {
      if (this.manager.isOpen) this.updateView();
      else this.close();
    });
    // A claim changes only a flag, so the cards and the button are enough; the award row stays as
    // it is and keeps its scroll position.
    this.listen(this.manager, SevenDayManager.FLAG_VALUE_CHANGE, () => {
      this.updateItemList();
      this.updateBtnState();
    });
    this.updateView();
    this.showGuide();
  }

  protected override deActive(): void {
    if (!GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_14)) return;
    // Reached only when step 14 is the one that is needed, so closing the panel in the middle of
    // step 13 leaves its guide alone.
    GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_13);
  }

  private updateView(): void {
    // A day that the manager does not list, such as the initial 0, leaves the view untouched.
    if (!this.manager.getSevenDayVoByDay(this.selectedDay)) return;
    this.updateItemList();
    this.updatePropsView();
    this.updateBtnState();
  }

  private updateItemList(): void {
    for (const [index, vo] of this.manager.getSevenDayList().entries()) {
      // Each day gets its card once and keeps it; later updates only refill it, so the position is
      // set a single time.
      const item = this.items.get(vo.day) ?? this.addItem(vo.day, index);
      item.setData(vo);
      item.setSelect(vo.day === this.selectedDay);
    }
  }

  private addItem(day: number, index: number): SevenDayItem {
    const item = this.strip.content.add(SevenDayItem.getItem(), { x: ITEM_STEP * index });
    // Holds on to the day and not to its `SevenDayVo`, since each panel message replaces those
    // objects.
    this.onTap(item, () => this.setPage(day));
    this.items.set(day, item);
    return item;
  }

  private updatePropsView(): void {
    // This is the login day that the player has reached, not the selected one.
    this.dayNumber.source = `sevenDay_json.num_${this.manager.curDay}_png`;
    const awards = this.manager.getSevenDayVoByDay(this.selectedDay)?.awardList ?? [];
    this.awards.show(awards);
    const width = AWARD_STEP * awards.length + 6;
    // Three awards are 115 * 3 + 6 = 351 wide and start at 645 - 175.5 = 469.5. Four are 466 wide
    // and start at 415.
    const x = awards.length < AWARD_ROW.fullFrom ? AWARD_ROW.centre - width / 2 : AWARD_ROW.left;
    this.awardRow.set({ x, width, scrollH: 0 });
  }

  private updateBtnState(): void {
    const isClaimed = this.manager.getHasGetByDay(this.selectedDay);
    const isDue = !isClaimed && this.manager.getFlagValue(this.selectedDay) === 1;
    // A grey button still takes taps; the handler then answers with the reason.
    this.awardBtn.set({ gray: !isDue, label: isClaimed ? word('claimed') : word(isDue ? 'claim' : 'notDue') });
    this.awardBtn.setBubble(isDue);
  }

  private onClickAwardBtnHandler(): void {
    const { manager, selectedDay: day } = this;
    // Comes before the checks, so a tap finishes the step even if the day cannot be claimed.
    if (GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_13)) {
      GameDispatcher.getInstance().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_13);
    }
    if (!manager.getSevenDayVoByDay(day)) return;
    // A claimed day has its flag at 0 too, so it must be tested first, or it would be reported as
    // not earned.
    if (manager.getHasGetByDay(day)) Message.show(word('wasClaimed'));
    else if (manager.getFlagValue(day) !== 1) Message.show(word('notEarned'));
    else manager.emit(SevenDayManager.AWARD_REQ, day);
  }

  private showGuide(): void {
    const guide = GuideManager.getInstance();
    if (!guide.checkNeedGuide(GuideConst.GUIDE_INDEX_13) || guide.guideIndex !== INDEX_13.index_1) return;
    GuideUtil.pointAt(this.awardBtn, { arrowDir: ArrowDir.RIGHT, touchCB: () => this.onClickAwardBtnHandler() });
    // Moves past `index_1`, so the panel points at the button again only after the controller has
    // set the index back.
    guide.guideIndex++;
  }
}
