import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { type Tween, TweenClock, type TweenOptions } from '#engine';
import { FightRenderTimer } from '../control/FightRenderTimer';
import { SceneManager } from '../SceneManager';

/** Tweens in battle time, or at normal speed outside a battle. `stopTweens` does not reach them. */
export class FightTween {
  private readonly clock = new TweenClock();

  /** The tweens that have not ended. */
  static get running(): Tween[] {
    return singleton(FightTween).clock.running;
  }

  /** Begins a chain: `FightTween.get(effect).to({ alpha: 0 }, 600).call(done)`. */
  static get<T extends object>(target: T, options?: TweenOptions): Tween<T> {
    FightTween.start();
    return singleton(FightTween).clock.tween(target, options);
  }

  static removeTweens(target: object): void {
    singleton(FightTween).clock.stopAll(target);
  }

  /** The scene calls it first, so that the tweens' turn within a frame does not depend on who needs one first. */
  static start(): void {
    const tweens = singleton(FightTween);
    if (!FightRenderTimer.getInstance().has(tweens, tweens.step)) FightRenderTimer.add(1, 0, tweens, tweens.step);
  }

  /** Stops all where they stand. */
  static reset(): void {
    const tweens = singleton(FightTween);
    tweens.clock.stopAll();
    FightRenderTimer.remove(tweens, tweens.step);
  }

  private step(): void {
    const { hasBattle, rate } = SceneManager.getInstance();
    this.clock.speed = hasBattle ? rate : 1;
    this.clock.update(LayerManager.frameTime);
    if (!hasBattle && this.clock.running.length === 0) FightRenderTimer.remove(this, this.step);
  }
}
