/*
 * Sends the rows of `FanPlayerBase` from the middle outward: row 6's place in the wedge is the
 * tip, and the pairs follow after 100 and 200 ms.
 */
import { MapConst } from '../../MapConst';
import { FanPlayerBase } from './FanPlayerBase';

const RIDER = { effectId: 40017, speed: 20 };
const GAP_MS = 100;

/** A wedge of five that crosses the field from its edge. */
export class AttackPlayer_1082 extends FanPlayerBase {
  static override readonly effectIdList = [RIDER.effectId];

  protected override execute(): void {
    const column = this.direction > 0 ? 0 : MapConst.COL_COUNT;
    for (const [index, rows] of FanPlayerBase.ROWS.entries()) {
      if (index === 0) this.shootRows(rows, column, RIDER);
      else this.setTimeout(() => this.shootRows(rows, column, RIDER), GAP_MS * index);
    }
  }
}
