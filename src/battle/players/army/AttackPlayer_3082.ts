/*
 * Masks the fight scene for the length of the cast, while the calculation is requested at once and
 * does not wait for the dark to end.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { idsOf } from '../soldiers';
import { ArmyPlayerBase } from './ArmyPlayerBase';

const CAMERA_MS = 1000;
const DARK_MS = 5000;

/** Darkens the field for five seconds, and reaches the target and all enemy soldiers. */
export class AttackPlayer_3082 extends ArmyPlayerBase {
  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_SHOW_MASK, this);
    this.setTimeout(() => this.releaseCamera(), CAMERA_MS);
    this.resetAfter(DARK_MS);
    this.requestCalc(idsOf([this.target, ...this.enemySoldiers]));
  }

  /**
   * The mask goes with the end of the cast, not with the camera, which is let go four seconds
   * earlier.
   */
  protected override release(): void {
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_HIDE_MASK, this);
  }
}
