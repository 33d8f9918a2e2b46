/*
 * Picks the units first, then plays the pictures, and sends the one request after the last of
 * them. The cast ends right after that request.
 */
import { FightUtil } from '../../FightUtil';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const BLAST = 30004;
const SMALL_BLASTS = [
  [-60, 80],
  [-60, -80],
  [60, 80],
  [60, -80],
  [130, 0],
  [-130, 0],
];
const GAP_MS = 60;
const STRIKE_MS = 420;

/** A blast with six small ones around it. It strikes those who stood there when it began. */
export class AttackPlayer_1060 extends BaseAttackPlayer {
  static override readonly effectIdList = [BLAST];

  protected override execute(): void {
    const { x, y } = this.gTarget.targetPos;
    const blast = (dx: number, dy: number, scale: number) =>
      this.effects.show(BLAST, 'depth', { x: x + dx, y: y + dy + 1 }, { scale, facing: this.side });
    // Taken now and not in the time-out, so a unit that walks away in the next 420 ms is still
    // requested, and one that walks in is not.
    const ids = this.targetSideOn(squareAround(tileOf(this.gTarget), AREA_SIZE));
    this.focusToPoint(this.gTarget.pixelPos);
    blast(0, 0, 1);
    // The shuffle works on a copy, because `SMALL_BLASTS` is shared by all casts. The small blasts
    // follow at 60 to 360 ms, before the strike at 420.
    const offsets = [...SMALL_BLASTS];
    FightUtil.randomArray(offsets);
    for (const [index, [dx, dy]] of offsets.entries()) this.setTimeout(() => blast(dx, dy, 0.5), GAP_MS * (index + 1));
    this.setTimeout(() => {
      this.requestCalc(ids);
      this.reset();
    }, STRIKE_MS);
  }
}
