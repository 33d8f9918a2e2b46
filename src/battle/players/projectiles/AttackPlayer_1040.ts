/*
 * Fires three bolts in the same call, each along its own row and through whatever it strikes.
 */
import { MapConst } from '../../MapConst';
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const BOLT = 30006;
const ROW_OFFSETS = [-2, 0, 2];

/** Three fast bolts side by side, the outer ones a tile behind. */
export class AttackPlayer_1040 extends ProjectilePlayerBase {
  static override readonly effectIdList = [BOLT];

  protected override execute(): void {
    const { x, y } = this.gLivething.pixelPos;
    // One counter for all three. A reset at the first end would also reset the bolts still flying,
    // because `release` resets every impact.
    const onEnd = this.endAfter(ROW_OFFSETS.length);
    for (const rows of ROW_OFFSETS) {
      const isMiddle = rows === 0;
      const from = { x: isMiddle ? x : x - this.side * MapConst.TILE_WIDTH, y: y + rows * MapConst.TILE_HEIGHT };
      this.shoot({ effectId: BOLT, speed: 60, from, focus: isMiddle, onTouch: (unit) => this.strike(unit), onEnd });
    }
  }
}
