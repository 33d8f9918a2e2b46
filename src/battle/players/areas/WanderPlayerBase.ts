import type { Point } from '#engine';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { bodyOf, shuffledLiving } from '../soldiers';
import { pointOf, squareAround, tileAt } from '../tiles';
import { AREA_SIZE, neighbourOf } from './centres';

/** Waves whose centre wanders at random from a soldier of the target's side. They strike each unit once. */
export abstract class WanderPlayerBase extends BaseAttackPlayer {
  protected static readonly GAP_MS = 100;

  protected abstract readonly waveCount: number;

  protected override execute(): void {
    const body = bodyOf(shuffledLiving(this.target.isAttacker)[0]) ?? this.gTarget;
    this.focusToPoint(body.targetPos);
    // The second wave measures from where that body is heading by then.
    this.wave(() => body.targetPos, 1);
  }

  protected abstract showEffect(centre: Point): void;

  private wave(centre: () => Point, number: number): void {
    this.showEffect({ ...centre() });
    this.requestCalc(this.notYetStruck(this.targetSideOn(squareAround(tileAt(centre()), AREA_SIZE))));
    const goOn = () => {
      const next = pointOf(neighbourOf(tileAt(centre())));
      this.wave(() => next, number + 1);
    };
    if (number < this.waveCount) this.setTimeout(goOn, WanderPlayerBase.GAP_MS);
    else this.reset();
  }
}
