/*
 * Reveals obtained generals and, when they come from a pub, offers another draw. `setPubData`
 * chooses the path: a single general goes through `callFun`, where light effects play, to
 * `showCard`, with a spinning ring before them for pub ids above 0; any other number goes straight
 * to the grid. Whatever runs during the reveal is collected in `reveal`, so that new data or
 * closing can cancel it. Closing also starts the delayed callback and raises the guide events.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundUtil } from '#core/lib/SoundUtil';
import { clock, Stage } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import type { Cancellable } from '#ui/base/BaseContainer';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { knownGenerals } from '../data/generalRow';
import { PubManager } from '../data/PubManager';
import { oneDrawOffer, tenDrawOffer } from '../draw/againOffers';
import { centredCard } from '../draw/centredCard';
import { type DrawCard, GENERAL_DRAWS } from '../draw/DrawKind';
import { DrawResultView } from '../draw/DrawResultView';
import { CARD_CENTRE, DrawEffect } from '../draw/drawConst';
import { ObtainedGrid } from '../draw/ObtainedGrid';
import { PubAnimateSubView } from '../draw/PubAnimateSubView';
import { DrawSize } from '../PubConst';

const CALLBACK_DELAY_MS = 300;
/** The tap that claimed the general, made twice, must not close the panel. */
const CLOSE_BLOCK_MS = 500;

/** Shows generals that the player has just obtained: one as a large card, several as a grid of heads. */
export class PubGetDebrisPanel extends PopPanel {
  /**
   * Any negative id makes `isFromPub` false, which hides the draw buttons and shows the closing
   * hint instead.
   */
  static readonly NO_PUB = -1;

  private pubId: number;
  private tids: readonly number[];
  private onClosed: (() => void) | undefined;
  private openedAt: number;
  private result: DrawResultView;
  private card: DrawCard;
  private grid: ObtainedGrid;
  private ring: PubAnimateSubView;
  /**
   * Listeners, effects and tweens of the running reveal, in the order in which they must be
   * cancelled.
   */
  private reveal: Cancellable[];

  constructor() {
    super('', true, -1, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.gBgMask.alpha = 1.8;
    this.gImgCloseTxt.y = 630;
    this.gTitle.visible = false;
  }

  private get isFromPub(): boolean {
    return this.pubId >= 0;
  }

  private get isSingle(): boolean {
    return this.tids.length === 1;
  }

  /** Call it right after `open`. The ids are templates. `callback` runs a moment after the panel has closed. */
  setPubData(
    pubId: number,
    generalTids: readonly number[],
    _isFirst = false,
    callback?: () => void,
    owner?: unknown,
  ): void {
    this.pubId = pubId;
    // The choice between card and grid counts the ids that `knownGenerals` returns, not those
    // passed in.
    this.tids = knownGenerals(generalTids);
    this.onClosed = callback?.bind(owner);
    // Ends a reveal that still runs for earlier data, before anything of the new data is shown.
    this.resetDrawEffect();
    this.result.buttons.visible = this.isFromPub;
    this.gImgCloseTxt.visible = !this.isFromPub;
    this.updateTip();
    this.updateCost();
    this.grid.visible = !this.isSingle;
    // A single general empties the grid, so no heads of an earlier draw stay in it.
    this.grid.show(this.isSingle ? [] : this.tids);
    // Id 0 counts as a pub for the buttons, yet its card forms without the ring.
    const spins = this.isSingle && pubId > 0;
    // Hiding the result also blocks closing by tap, since `onClickCloseHandler` checks its
    // visibility. `callFun` shows it again after the spin.
    this.result.visible = !spins;
    if (spins) this.ring.play(this, this.callFun);
    else if (this.isSingle) this.callFun();
  }

  /** Not while the ring spins. */
  override onClickCloseHandler(): void {
    // A tap 300 ms after opening is ignored, one at 500 ms closes. The confirm button calls
    // `close` directly and does not wait.
    if (this.result.visible && clock.now - this.openedAt >= CLOSE_BLOCK_MS) super.onClickCloseHandler();
  }

  protected override configUI(): void {
    // Starting values for events that come before `setPubData`: `updateCost` reads the id, and the
    // reset on closing needs `reveal` to be a list.
    this.pubId = PubGetDebrisPanel.NO_PUB;
    this.tids = [];
    this.reveal = [];
    this.result = this.add(new DrawResultView());
    this.grid = this.add(new ObtainedGrid(), { x: 285, y: 200 });
    this.ring = this.add(new PubAnimateSubView(), { horizontalCenter: 0, y: CARD_CENTRE.y - 120 });
    this.card = this.add(centredCard(GENERAL_DRAWS.makeCard()), { visible: false });
    for (const part of [this.result.band, this.grid]) this.onTap(part, this.onClickCloseHandler);
    this.onTap(this.result.gBtnConfirm, this.close);
    this.onTap(this.result.gBtnAgain, () => {
      // Repeats the size of the draw on show: one general asks for a single draw, any other number
      // for ten.
      PubManager.getInstance().checkIsCanDraw(this.pubId, this.isSingle ? DrawSize.ONE : DrawSize.TEN);
      this.close();
    });
    // The panel fills the design, and would else take the taps that are meant for the backdrop.
    this.touchEnabled = false;
  }

  protected override active(): void {
    this.openedAt = clock.now;
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateCost);
    this.listenBus(EventName.UPDATE_PUB_DATA, this.updateCost);
    if (GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_6)) {
      GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
    }
  }

  protected override deActive(): void {
    const bus = GameDispatcher.getInstance();
    this.resetDrawEffect();
    if (this.onClosed) clock.setTimeout(this.onClosed, CALLBACK_DELAY_MS);
    const { specialGuideId } = GuideManager.getInstance();
    if (specialGuideId === GuideConst.GUIDE_ZHAOYUN_UP) bus.emit(EventName.GUIDE_FIRST_GET_ZHAOYUN);
    else if (specialGuideId === GuideConst.GUIDE_MACHAO_UP) bus.emit(EventName.GUIDE_FIRST_GET_MACHAO);
  }

  private updateTip(): void {
    const isOwned = this.tids.some(GENERAL_DRAWS.isOwned);
    // Only a lone general from a pub that is not yet owned gets the chapter hint. Otherwise the
    // notice is on when a pub gave at least one owned general, and off outside the pubs.
    if (this.isFromPub && this.isSingle && !isOwned) this.result.tellOfChapters(GENERAL_DRAWS, this.tids[0]);
    else this.result.setNotice(this.isFromPub && isOwned);
  }

  private updateCost(): void {
    const pubs = PubManager.getInstance();
    const pub = pubs.getPubConfigById(this.pubId);
    // An id without a config leaves the last offer as it is.
    if (pub) this.result.offer(this.isSingle ? oneDrawOffer(pub, pubs) : tenDrawOffer(pub));
  }

  /** The card forms out of light. */
  private callFun(): void {
    const { x, y } = CARD_CENTRE;
    const once = (id: number) => Effect.createEffect(id).set({ needPlay: true });
    const [forming, ground] = [once(DrawEffect.CARD_FORMING), once(DrawEffect.GROUND_RING)];
    this.result.visible = true;
    // The listener comes first, and so is ended first: a reset raises the end too.
    this.reveal.push(this.listen(forming, Effect.EFFECT_PLAY_END, this.showCard), forming, ground);
    this.startEffect(ground, x, y + 195);
    this.startEffect(forming, x, y);
  }

  private showCard(): void {
    SoundUtil.playEffectSound('general_get');
    // The card starts transparent and fades in over 200 ms; if its `show` returns false, it stays
    // hidden.
    this.card.set({ visible: this.card.show(this.tids[0]), alpha: 0 });
    const glow = Effect.createEffect(DrawEffect.CARD_GLOW);
    this.startEffect(glow, CARD_CENTRE.x, CARD_CENTRE.y, this, this.getChildIndex(this.card));
    this.reveal.push(glow, this.startTween(this.card).to({ alpha: 1 }, 200));
  }

  private resetDrawEffect(): void {
    // The list is emptied before the first cancel, so a reset that is raised from within one finds
    // nothing to cancel twice.
    for (const running of this.reveal.splice(0)) running.cancel();
    this.ring.reset();
    this.card.visible = false;
  }
}
