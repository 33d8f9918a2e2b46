/** Turns the share of time that has passed, 0 to 1, into the share of the way. */
export type Easing = (time: number) => number;

const BACK_PULL = 1.7;

const power = (exponent: number) => (t: number) => t ** exponent;
const circIn: Easing = (t) => 1 - Math.sqrt(1 - t * t);
const backIn: Easing = (t) => t * t * ((BACK_PULL + 1) * t - BACK_PULL);

/** A fall and three ever lower hops, all arcs of one parabola. */
function bounceOut(time: number): number {
  const t = time * 2.75;
  if (t < 1) return t * t;
  if (t < 2) return (t - 1.5) ** 2 + 0.75;
  if (t < 2.5) return (t - 2.25) ** 2 + 0.9375;
  return (t - 2.625) ** 2 + 0.984375;
}

function reversed(ease: Easing): Easing {
  return (t) => 1 - ease(1 - t);
}

function inOut(easeIn: Easing): Easing {
  return (t) => (t < 0.5 ? easeIn(2 * t) / 2 : 1 - easeIn(2 - 2 * t) / 2);
}

/** The easings. `In` starts slowly, `Out` ends slowly; `back` overshoots. */
export const Ease = {
  linear: (t) => t,
  quadIn: power(2),
  quadOut: reversed(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: power(3),
  cubicOut: reversed(power(3)),
  cubicInOut: inOut(power(3)),
  quartIn: power(4),
  quartOut: reversed(power(4)),
  quartInOut: inOut(power(4)),
  circIn,
  circOut: reversed(circIn),
  circInOut: inOut(circIn),
  backIn,
  backOut: reversed(backIn),
  backInOut: inOut(backIn),
  bounceIn: reversed(bounceOut),
  bounceOut,
  bounceInOut: inOut(reversed(bounceOut)),
} as const satisfies Record<string, Easing>;
