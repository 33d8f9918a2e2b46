import type { Point } from '#engine';
import type { Livething } from '../field/Livething';

/** Five quick strikes on the spot, `gap` ms apart, under one picture. */
export const COMBO = { effectId: 40040, count: 5, gap: 200 };

/** The picture begins this far behind the caster. */
const BEHIND = 200;

export const comboPoint = ({ x, y }: Livething, side: number): Point => ({ x: x - side * BEHIND, y: y + 1 });

export function comboPose(caster: Livething, target: Livething, withShadow = true): void {
  caster.doAttack(target.pixelPos, undefined, undefined, undefined, COMBO.gap, withShadow);
}
