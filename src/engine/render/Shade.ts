/** What the batch shader does to a part's pixels. It costs no draw call, and is handed down the tree. */
export interface Shade {
  /** Factor on opacity, from 1; clamped per pixel. */
  readonly gain: number;
  /** Factor on red, green and blue. */
  readonly light: number;
  readonly grey: boolean;
  readonly additive: boolean;
}

export const PLAIN: Shade = { gain: 1, light: 1, grey: false, additive: false };

/** Weights of red, green and blue in grey. */
export const GREY_WEIGHTS = [0.3086, 0.6094, 0.082] as const;
export const GAIN_STEP = 0.1;
export const LIGHT_STEP = 0.02;
export const MAX_LIGHT = 127 * LIGHT_STEP;

export function sameShade(a: Shade, b: Shade): boolean {
  return a === b || (a.gain === b.gain && a.light === b.light && a.grey === b.grey && a.additive === b.additive);
}

export function combineShades(outer: Shade, own: Shade): Shade {
  if (own === PLAIN) return outer;
  if (outer === PLAIN) return own;
  return {
    gain: outer.gain * own.gain,
    light: outer.light * own.light,
    grey: outer.grey || own.grey,
    additive: outer.additive || own.additive,
  };
}

/** Sixteen bits for a vertex, from the lowest: pixi's rounding flag, grey, additive, 6 of gain, 7 of light. */
export function packShade({ gain, light, grey, additive }: Shade): number {
  const gainSteps = Math.min(Math.round((gain - 1) / GAIN_STEP), 63);
  const lightSteps = Math.round(Math.min(light, MAX_LIGHT) / LIGHT_STEP);
  return (grey ? 2 : 0) | (additive ? 4 : 0) | (gainSteps << 3) | (lightSteps << 9);
}
