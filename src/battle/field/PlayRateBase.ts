import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Emitter, eventType } from '#engine';
import { SettingType } from '#protocol';
import { FightManager } from '../FightManager';
import { RATE } from '../RATE';

/** The share of the rate that is left while a general falls. */
const SLOW_MOTION = 0.5;

/** The part of `SceneManager` that sets the battle's pace: the player's rate, pauses and the slow motion of the end. */
export class PlayRateBase extends Emitter {
  /** Another rate was chosen, or the battle was paused or goes on. */
  static readonly PLAY_RATE_CHANGE = eventType('PLAY_RATE_CHANGE');

  private chosenRate: number = RATE.X1;
  private isSlowed = false;
  private readonly pausedBy = new Set<unknown>();

  /** Multiplies the frame time of everything on the field; 0 in a pause. */
  get rate(): number {
    if (this.pausedBy.size > 0) return 0;
    return this.isSlowed && !FightManager.getInstance().isPassFight
      ? this.originalRate * SLOW_MOTION
      : this.originalRate;
  }

  /** Saved as the player's setting, unless the battle is being skipped. A review takes no other rate. */
  set rate(value: number) {
    const { isReview, isPassFight } = FightManager.getInstance();
    if (isReview || value === this.chosenRate) return;
    this.takeSavedRate(value);
    if (isPassFight) return;
    GameDispatcher.getInstance().emit(EventName.SAVE_SYSTEM_SETTING_INFO, { type: SettingType.fight_play_rate, value });
  }

  /** The rate as it was chosen, pause or not. The rate changes the course of a fight, so all see a review at `X1`. */
  get originalRate(): number {
    return FightManager.getInstance().isReview ? RATE.X1 : this.chosenRate;
  }

  /** Sets the rate without saving it. */
  takeSavedRate(value: number): void {
    if (value === this.chosenRate) return;
    this.chosenRate = value;
    this.emit(PlayRateBase.PLAY_RATE_CHANGE);
  }

  /** Slow motion for the fall of a general, until `resetRate`. */
  setDeadRate(): void {
    this.isSlowed = true;
  }

  resetRate(): void {
    this.isSlowed = false;
  }

  /** Pauses the battle until every owner of a pause has called `restore`. */
  suspend(owner: unknown): void {
    const wasRunning = this.pausedBy.size === 0;
    this.pausedBy.add(owner);
    if (wasRunning) this.emit(PlayRateBase.PLAY_RATE_CHANGE);
  }

  restore(owner: unknown): void {
    if (this.pausedBy.delete(owner) && this.pausedBy.size === 0) this.emit(PlayRateBase.PLAY_RATE_CHANGE);
  }

  reset(): void {
    this.pausedBy.clear();
  }
}
