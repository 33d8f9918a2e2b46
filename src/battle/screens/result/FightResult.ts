/*
 * Puts up one shared banner that announces a win or a defeat. The static entry sets the outcome,
 * the picture and the place before it attaches the banner, because the entry animation started on
 * activation reads them. It then emits an event, and the banner stays up until it is closed.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Ease, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';

const VICTORY_EFFECT = 10039;
const ABOVE_MIDDLE = 40;
/** A defeat sinks this far into its place. */
const DEFEAT_FALL = 20;

/** The word over the field at the moment when a fight is decided. */
export class FightResult extends BaseContainer {
  private picture: Image;
  private isWin: boolean;

  static getInstance(): FightResult {
    return singleton(FightResult);
  }

  static show(isWin: boolean): void {
    const banner = FightResult.getInstance();
    banner.isWin = isWin;
    banner.picture.source = isWin ? 'fightUI_json.win_png' : 'fightUI_json.lose_png';
    // A defeat starts 20 higher, and its tween adds them back: on a stage 720 high it goes from
    // 300 to 320, where a win stands at once.
    banner.move(Math.floor(stage.width / 2), Math.floor(stage.height / 2) - ABOVE_MIDDLE - (isWin ? 0 : DEFEAT_FALL));
    if (!banner.parent) LayerManager.popLayer.addChild(banner);
    GameDispatcher.getInstance().emit(EventName.SHOW_FIGHT_RESULT);
  }

  static close(): void {
    FightResult.getInstance().removeFromParent();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.picture = this.add(new Image(), { centered: true });
  }

  protected override active(): void {
    // The same banner serves every fight, so alpha, scale and the picture's visibility are put
    // back before the next entry changes them again.
    this.set({ alpha: 1, scale: 1 });
    this.picture.visible = true;
    if (this.isWin) this.playVictory();
    else
      this.startTween(this)
        .set({ alpha: 0 })
        .to({ alpha: 1, y: this.y + DEFEAT_FALL }, 1200);
  }

  private playVictory(): void {
    // An effect that is not loaded yet ends at once, and loads for the next victory.
    if (this.startEffect(Effect.createEffect(VICTORY_EFFECT), 0, -10).live) {
      this.picture.visible = false;
      return;
    }
    this.startTween(this)
      .set({ alpha: 0, scaleX: 5, scaleY: 5 })
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, 300, Ease.backOut);
  }
}
