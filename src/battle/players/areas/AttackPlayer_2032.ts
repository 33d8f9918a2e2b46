/*
 * Gives `WanderPlayerBase` its number of waves and a cloud for each centre, drawn in two steps:
 * three puffs at once and two more after `GAP_MS`. The second step is a time-out of the player, so
 * it is not started once the cast has ended.
 */
import type { Point } from '#engine';
import { WanderPlayerBase } from './WanderPlayerBase';

const PUFF = 30009;
const FIRST_PUFFS = [
  { x: -115, y: -79 },
  { x: 70, y: -112 },
  { x: 22, y: 91 },
];
const LATER_PUFFS = [
  { x: 0, y: -139 },
  { x: -96, y: 27 },
];

/** Ten wandering clouds of five puffs each. */
export class AttackPlayer_2032 extends WanderPlayerBase {
  static override readonly effectIdList = [PUFF];

  protected readonly waveCount = 10;

  protected showEffect(centre: Point): void {
    const puff = (offsets: readonly Point[]) => {
      for (const { x, y } of offsets) this.effects.show(PUFF, 'depth', { x: centre.x + x, y: centre.y + y });
    };
    puff(FIRST_PUFFS);
    this.setTimeout(() => puff(LATER_PUFFS), WanderPlayerBase.GAP_MS);
  }
}
