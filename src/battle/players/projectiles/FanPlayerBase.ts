import { MIDDLE_ROW } from '../../ai/tiles';
import { pointOf } from '../tiles';
import { ProjectilePlayerBase, type Shot } from './ProjectilePlayerBase';

/** Five projectiles on fixed rows of the field. The middle one sets off the sub-skills at the target's column. */
export class FanPlayerBase extends ProjectilePlayerBase {
  /** From the middle outward. */
  protected static readonly ROWS = [[MIDDLE_ROW], [3, 9], [0, 12]];

  private readonly onEnd = this.endAfter(FanPlayerBase.ROWS.flat().length);

  protected shootRows(rows: readonly number[], column: number, picture: Pick<Shot, 'effectId' | 'speed'>): void {
    for (const row of rows) {
      this.shoot({
        ...picture,
        ...(row === MIDDLE_ROW && { focus: true, rows: 1, onReachTarget: () => this.castSubSkills() }),
        from: pointOf({ x: column, y: row }),
        onTouch: (unit) => this.strike(unit),
        onEnd: this.onEnd,
      });
    }
  }
}
