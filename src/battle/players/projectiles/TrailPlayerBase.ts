import type { LivethingVo } from '../../field/LivethingVo';
import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const BLADE = { effectId: 40001, speed: 20 };
const TRAIL_ALPHAS = [0.85, 0.7, 0.55, 0.4];
const TRAIL_GAP_MS = 60;

/** A blade that strikes all in its row once, with four fading copies behind it. */
export class TrailPlayerBase extends ProjectilePlayerBase {
  static override readonly effectIdList = [BLADE.effectId];

  protected override execute(): void {
    this.shoot({ ...BLADE, focus: true, onTouch: (unit) => this.effTouch(unit) });
    for (const [index, alpha] of TRAIL_ALPHAS.entries()) {
      const onEnd = index === TRAIL_ALPHAS.length - 1 ? () => this.effEnd() : undefined;
      this.setTimeout(() => this.shoot({ ...BLADE, look: { alpha }, onEnd }), TRAIL_GAP_MS * (index + 1));
    }
  }

  protected effTouch(unit: LivethingVo): void {
    if (this.notYetStruck([unit.id]).length > 0) this.strike(unit);
  }

  /** The last copy has left the field. */
  protected effEnd(): void {}
}
