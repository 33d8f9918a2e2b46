/*
 * Fixes the struck tiles at the start and requests whoever stands on them at 0, 1000 and 2000 ms.
 * The kept picture goes with the reset, right after the last request.
 */
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileAt } from '../tiles';
import { AREA_SIZE } from './centres';

const STORM = 40021;
const CHECKS = { count: 3, period: 1000 };

/** A storm that stays where the target stood, and strikes three times. */
export class AttackPlayer_2102 extends BaseAttackPlayer {
  static override readonly effectIdList = [STORM];

  protected override execute(): void {
    this.focusToPoint(this.gTarget.pixelPos);
    this.effects.keep(STORM, 'up', this.gTarget);
    const area = squareAround(tileAt(this.gTarget.pixelPos), AREA_SIZE);
    const check = (index: number) => this.requestCalc(this.targetSideOn(area), this.castsBuffsAt(index));
    this.checkEvery(CHECKS, check, () => this.reset());
  }

  /**
   * Subclasses override this to choose, by the index of the check from 0, which requests carry
   * buffs.
   */
  protected castsBuffsAt(_checkIndex: number): boolean {
    return true;
  }
}
