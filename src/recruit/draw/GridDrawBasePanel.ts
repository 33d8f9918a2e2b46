/*
 * Lays the drawn cards out in a grid and reveals them on a frame timer, which stops for a scroll
 * between rows and while a rare card is presented. Setting a card's visible flag turns it; an
 * UPDATE_DRAW_ANIMATE event from the family's manager hands a card of this result to the special
 * view, whose DONE starts the timer again. These steps share the index, the timer and the card
 * list, so the old timer must be cancelled before another starts.
 */
import { SoundUtil } from '#core/lib/SoundUtil';
import { clock } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import type { PropsVo } from '#items/PropsVo';
import type { Cancellable } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { PubManagerBase } from '../data/PubManagerBase';
import { DrawHeadItem } from './DrawHeadItem';
import { GENERAL_DRAWS, recruitOf } from './DrawKind';
import { PubDrawBasePanel } from './PubDrawBasePanel';
import { PubDrawVo } from './PubDrawVo';
import { SpecialCardView } from './SpecialCardView';
import { SubDrawHeadItem } from './SubDrawHeadItem';

const PER_ROW = 5;
const GRID = { y: 200, width: 700, height: 290, padding: 15, leftOfOne: 560, leastLeft: 290 };
const ROW_CHANGE_MS = 200;
/** Cards a second: the first ten take their time, the rest hurry. */
const PACE = { calm: 4, fast: 12, fastFrom: 10 };

/** A result of several cards, turned one by one in a grid; a rare one holds the reveal up until the player taps. */
export abstract class GridDrawBasePanel extends PubDrawBasePanel {
  /** What was drawn, where that is items. */
  protected gPropsList: readonly PropsVo[];
  private gScroll: ZorScroller<DrawHeadItem>;
  private special: SpecialCardView;
  private gDataList: readonly PubDrawVo[];
  /** The next card to turn. */
  private index: number;
  /** Frames from card to card. */
  private gFrameCount: number;
  private stepper: Cancellable | undefined;

  get specialFrame(): number {
    return 19;
  }

  /** In the server's order. */
  protected get drawn(): readonly (MasterConfigVo | PropsVo)[] {
    return this.gPropsList;
  }

  /** How many the roster must have room for. */
  protected get recruitCount(): number {
    return this.gPropsList.filter(({ type }) => type === this.kind.cardType).length;
  }

  protected override configUI(): void {
    super.configUI();
    this.gPropsList = [];
    this.gDataList = [];
    const cellClass = this.kind === GENERAL_DRAWS ? DrawHeadItem : SubDrawHeadItem;
    this.gScroll = new ZorScroller(cellClass, GRID.width, GRID.height, 0, 0, 'rows', GRID.padding);
    this.gScroll.setOrientation('rows', PER_ROW);
    this.result.add(this.gScroll);
    this.special = new SpecialCardView(this.kind);
    this.special.addEventListener(SpecialCardView.DONE, this.onCompleteSpecialHandler, this);
  }

  protected override active(): void {
    super.active();
    this.listen(this.kind.family.manager, PubManagerBase.UPDATE_DRAW_ANIMATE, ({ data }) => {
      this.playSpecialAnimate(data.pubDrawVo);
    });
  }

  /**
   * Taking the special view off raises no DONE, so the steps stay stopped, and the emptied list
   * makes playSpecialAnimate ignore a late event.
   */
  protected override deActive(): void {
    super.deActive();
    this.special.removeFromParent();
    this.gScroll.dataProvider = this.gDataList = [];
  }

  protected onStartHandler(): void {
    // A presentation may wait for its tap for any time.
    this.dropFallback();
    this.gDataList = this.drawn.map((card, pos) => new PubDrawVo(card, this.gPubId, pos));
    // One card puts the grid at 560; each further one moves it left by half a card's width, but
    // never beyond 290.
    const x = Math.max(GRID.leftOfOne - (DrawHeadItem.WIDTH / 2) * (this.gDataList.length - 1), GRID.leastLeft);
    const y = this.gDataList.length > PER_ROW ? GRID.y : GRID.y + DrawHeadItem.HEIGHT / 2;
    this.gScroll.set({ x, y, touchable: false, dataProvider: this.gDataList });
    this.result.visible = true;
    this.result.buttons.visible = false;
    this.result.setNotice(this.kind.overflowsBy(this.recruitCount), this.kind.family.sheet);
    this.updateBtn();
    this.index = 0;
    this.gFrameCount = clock.frameRate / PACE.calm;
    this.startSteps();
  }

  /**
   * The cards still turn one by one; just the buttons no longer wait for the last of them.
   */
  protected forceResult(): void {
    this.onStartHandler();
    this.result.buttons.visible = true;
  }

  private startSteps(): void {
    this.stepper = this.startFrameTimer(this.gFrameCount, this.updateStepAnimate);
  }

  /**
   * The index equals the number of cards already turned. At 5 the scroll target is 0, at 10 it is
   * one card height, so the row just finished stays above the new one. From 10 on, at 60 frames a
   * second, a step takes 5 frames instead of 15.
   */
  private updateStepAnimate(): void {
    if (this.index === 0 || this.index % PER_ROW !== 0) {
      this.revealNext();
      return;
    }
    if (this.index >= PACE.fastFrom) this.gFrameCount = Math.ceil(clock.frameRate / PACE.fast);
    this.stepper?.cancel();
    this.startTween(this.gScroll)
      .to({ scrollV: DrawHeadItem.HEIGHT * (this.index / PER_ROW - 1) }, ROW_CHANGE_MS)
      .call(() => {
        // The timer starts before the reveal, because revealNext may have to cancel it: with 6
        // cards, the sixth is turned here and ends the run.
        this.startSteps();
        this.revealNext();
      });
  }

  private revealNext(): void {
    const card = this.gDataList[this.index++];
    if (card) {
      SoundUtil.playEffectSound('high_general_get');
      card.visible = true;
    }
    // An empty result also gets here on its first step, so it still shows the buttons and reports
    // its end.
    if (this.index < this.gDataList.length) return;
    this.stepper?.cancel();
    this.gScroll.touchable = this.result.buttons.visible = true;
    this.reportEnd();
  }

  private playSpecialAnimate(card: PubDrawVo): void {
    const tid = recruitOf(card, this.kind);
    // The manager's event is not addressed to one panel, so cards from another result are dropped
    // here.
    if (tid === undefined || !this.gDataList.includes(card)) return;
    this.stepper?.cancel();
    this.special.present(tid, this);
  }

  private onCompleteSpecialHandler(): void {
    if (this.index < this.gDataList.length) this.startSteps();
  }
}
