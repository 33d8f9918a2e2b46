/*
 * Gives `WanderPlayerBase` its number of waves and the picture for a centre; the picture is not
 * kept, so it isn't faded or reset with the cast.
 */
import type { Point } from '#engine';
import { WanderPlayerBase } from './WanderPlayerBase';

const STROKE = 40012;

/** Five wandering strokes. */
export class AttackPlayer_2002 extends WanderPlayerBase {
  static override readonly effectIdList = [STROKE];

  protected readonly waveCount = 5;

  protected showEffect(centre: Point): void {
    this.effects.show(STROKE, 'up', centre);
  }
}
