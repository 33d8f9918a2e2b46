import { SoundUtil } from '#core/lib/SoundUtil';
import { Stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { PubType } from '#protocol';
import type { Cancellable } from '#ui/base/BaseContainer';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import type { PubConfigVo } from '../data/PubConfigVo';
import { DrawSize } from '../PubConst';
import { type AgainOffer, recruitAllOffer } from './againOffers';
import type { DrawKind } from './DrawKind';
import { DrawResultView } from './DrawResultView';
import { DrawEffect } from './drawConst';
import { TavernScene } from './TavernScene';

/** Half seconds. The panel has no close button, so an effect that does not load must not hold it for longer. */
const FALLBACK_TICKS = 20;

/** The ceremony that every draw begins with, in both families of pubs, up to the moment of a subclass's reveal. */
export abstract class PubDrawBasePanel extends PopPanel {
  /** While false the framework's close request is ignored; the buttons still close. */
  isCanClose: boolean;

  protected gPubId: number;
  /** A `DrawSize`. */
  protected gTimes: number;
  protected gMasterList: readonly number[];
  /** The single one drawn is new to the player. */
  protected gIsFirst: boolean;
  protected result: DrawResultView;
  private scene: TavernScene;
  /** What still leads up to the reveal, in the order of its starting. */
  private pending: Cancellable[];

  constructor() {
    super('', false, -1, -1, false, true, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    // Opaque, while the pictures load.
    this.gBgMask.alpha = 2;
  }

  /** The frame of the bowls' effect at which the reveal starts; 0 or less for its end. */
  abstract get specialFrame(): number;

  protected abstract get kind(): DrawKind;

  /** Before `open`. The ids are templates. */
  setData(pubId: number, times: number, tids: readonly number[], isFirst = false): void {
    this.gPubId = pubId;
    this.gTimes = times;
    this.gMasterList = tids;
    this.gIsFirst ||= isFirst;
  }

  override onClickCloseHandler(): void {
    if (this.isCanClose) super.onClickCloseHandler();
  }

  /** The reveal begins. */
  protected abstract onStartHandler(): void;

  /** Shows the result at once, with its buttons: the ceremony has got stuck. */
  protected abstract forceResult(): void;

  /** Of drawing again with any size but `DrawSize.ALL`. */
  protected offerOf(_pub: PubConfigVo): AgainOffer | undefined {
    return undefined;
  }

  protected override configUI(): void {
    this.isCanClose = true;
    this.gPubId = -1;
    this.gTimes = DrawSize.ONE;
    this.gMasterList = [];
    this.gIsFirst = false;
    this.pending = [];
    this.scene = this.add(new TavernScene());
    this.result = this.add(new DrawResultView());
    this.onTap(this.result.gBtnConfirm, this.close);
    this.onTap(this.result.gBtnAgain, () => {
      this.drawAgain();
      this.close();
    });
  }

  protected override active(): void {
    const { dispatcher, events } = this.kind.family;
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateBtn);
    this.listen(dispatcher, events.UPDATE_PUB_DATA, this.updateBtn);
    this.startTimer(FALLBACK_TICKS, this.checkForceUpdate);
    this.result.visible = false;
    this.scene.play(() => this.lightBowls());
    this.startEffect(Effect.createEffect(DrawEffect.LAMP_LIGHT).set({ scale: 2 }), 640, 240, this.scene.lights);
  }

  protected override deActive(): void {
    this.pending = [];
    this.gIsFirst = false;
  }

  /** The result no longer depends on any effect. */
  protected dropFallback(): void {
    this.stopTimer(this.checkForceUpdate);
  }

  protected updateBtn(): void {
    const pub = this.kind.family.manager.getPubConfigById(this.gPubId);
    if (pub) this.result.offer(this.gTimes === DrawSize.ALL ? recruitAllOffer(pub) : this.offerOf(pub));
  }

  protected drawAgain(): void {
    this.kind.family.manager.checkIsCanDraw(this.gPubId, this.gTimes);
  }

  /** Tells the server that all has been shown. */
  protected reportEnd(): void {
    const { dispatcher, events } = this.kind.family;
    dispatcher.emit(events.REQ_PUB_DRAW_EFFECT);
  }

  /** An effect on the way to the result, yet to be started. It waits for its files, and the fallback ends it. */
  protected leadIn(id: number, onEnd?: () => void): Effect {
    const effect = Effect.createEffect(id).set({ needPlay: true });
    // The listener comes first, and so is ended first: a reset raises the end too.
    if (onEnd) this.pending.push(this.listen(effect, Effect.EFFECT_PLAY_END, onEnd));
    this.pending.push(effect);
    return effect;
  }

  /** Calls back once, as soon as the effect shows that frame or a later one. */
  protected atFrameOf(effect: Effect, frame: number, callback: () => void): void {
    const ticker = this.startFrameTimer(1, () => {
      if (effect.currentFrame < frame) return;
      ticker.cancel();
      callback();
    });
    this.pending.push(ticker);
  }

  private lightBowls(): void {
    const isNormal = this.kind.family.manager.getPubTypeById(this.gPubId) === PubType.Normal;
    SoundUtil.playEffectSound(isNormal ? 'normal_recruit' : 'high_recruit');
    const reveal = () => {
      this.scene.maskHide();
      this.onStartHandler();
    };
    const waitsForEnd = this.specialFrame <= 0;
    const effect = this.leadIn(DrawEffect.BOWLS, waitsForEnd ? reveal : undefined);
    this.startEffect(effect.set({ scaleX: 2.5, scaleY: 2 }), 640, 360, this.scene.lights);
    if (!waitsForEnd) this.atFrameOf(effect, this.specialFrame, reveal);
  }

  private checkForceUpdate(): void {
    this.dropFallback();
    // Or an effect that comes late would show the result a second time.
    for (const step of this.pending.splice(0)) step.cancel();
    this.scene.maskHide();
    this.forceResult();
  }
}
