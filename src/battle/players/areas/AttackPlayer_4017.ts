/*
 * Schedules one sweep per band, 100 ms apart. Each sweep scatters bursts down its band and, 100 ms
 * later, requests the units found there. The camera follows the sweeps until the first hit, and
 * the check whose middle reaches the far edge ends the cast.
 */
import type { Point } from '#engine';
import { MapConst } from '../../MapConst';
import { pictureRandom } from '../../pictureRandom';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { pointOf, range } from '../tiles';

const BURST = 40009;
/** In columns. */
const BAND = 5;
const HALF_BAND = Math.floor(BAND / 2);
const GAP_MS = 100;

/** Bursts sweep the whole field from the caster's edge, band by band. */
export class AttackPlayer_4017 extends BaseAttackPlayer {
  static override readonly effectIdList = [BURST];

  /** The camera runs with the sweep until that finds somebody. */
  private isFollowed = true;

  protected override execute(): void {
    // The extra band makes sure that a middle reaches `COL_COUNT`, which ends the cast. With 10
    // columns the middles are 2, 7 and 12; without the extra band they would stop at 7 and no
    // check would reset.
    for (const index of range(Math.ceil(MapConst.COL_COUNT / BAND) + 1)) {
      this.setTimeout(() => this.sweep(HALF_BAND + BAND * index), GAP_MS * index);
    }
  }

  private columnAt(distance: number): number {
    // Distances count from the caster's own edge, so a defender's sweep runs through falling
    // columns.
    return this.caster.isAttacker ? distance : MapConst.COL_COUNT - distance;
  }

  private sweep(middle: number): void {
    let last: Point | undefined;
    for (let row = Math.ceil(5 * pictureRandom()); row <= MapConst.ROW_COUNT; ) {
      const point = pointOf({ x: this.columnAt(middle), y: row });
      const look = { scale: 1 - 0.4 * pictureRandom(), facing: this.direction };
      this.setTimeout(() => this.effects.show(BURST, 'depth', point, look), Math.floor(GAP_MS * pictureRandom()));
      // Smaller bursts stand closer together: at scale 1 the next is 8 rows on, at 0.7 it is 6.
      row += Math.ceil(7 * look.scale) + 1;
      last = point;
    }
    this.setTimeout(() => this.check(middle), GAP_MS);
    if (this.isFollowed && last) this.focusToPoint(last);
  }

  private check(middle: number): void {
    const columns = range(BAND).map((offset) => this.columnAt(middle - HALF_BAND + offset));
    const ids = this.targetSideOn(range(MapConst.ROW_COUNT).flatMap((y) => columns.map((x) => ({ x, y }))));
    // An empty band sends no request and leaves the camera with the sweep.
    if (ids.length > 0) {
      this.isFollowed = false;
      this.releaseCamera();
      this.requestCalc(ids);
    }
    if (middle >= MapConst.COL_COUNT) this.reset();
  }
}
