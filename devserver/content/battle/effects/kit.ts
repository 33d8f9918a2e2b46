// What the families of battle effects share. Each draws around a point on the ground, and flies to the right.
import { bump, diamond, each, fill, glow, line, oval, type Point, range, round1, round2, seeded } from '../../art';

export const TAU = 2 * Math.PI;
/** The ground is seen from above at a slant: a circle on it is this much as high as wide, like a tile. */
export const SLANT = 0.6;
/** Half the width of five tiles, the area of most skills. */
export const AREA = 125;

export type Tint = readonly [heart: string, body: string, edge: string];

export const TINT = {
  fire: ['#fff3d0', '#ff8f35', '#a82a12'],
  gold: ['#fffaf0', '#f0c765', '#a8651a'],
  frost: ['#ffffff', '#9fd4f5', '#3a62a8'],
  jade: ['#eafff2', '#6fd6ae', '#1c6b58'],
  plum: ['#fdeaff', '#c585e0', '#5a2a78'],
  blood: ['#ffe2c8', '#ec5a3c', '#74190f'],
  dust: ['#efdcb2', '#b79566', '#5c4329'],
} as const satisfies Record<string, Tint>;

/** How far the drawing reaches from the effect's position; a negative reach stops short of it. */
export type Reach = readonly [left: number, up: number, right: number, down: number];

export interface Play {
  reach: Reach;
  frames: number;
  /** Of one pass. */
  ms: number;
  loop: boolean;
  draw(time: number): string;
}

export const once = (reach: Reach, frames: number, ms: number, draw: Play['draw']): Play => {
  // Half a frame in, so that the first one is not empty.
  return { reach, frames, ms, loop: false, draw: (time) => draw(time + 0.5 / frames) };
};

export const looping = (reach: Reach, frames: number, ms: number, draw: Play['draw']): Play => {
  return { reach, frames, ms, loop: true, draw };
};

export const clamp = (value: number) => Math.min(1, Math.max(0, value));
/** Whole until `from`, then down to nothing at the end. */
export const fading = (time: number, from = 0.6) => clamp((1 - time) / (1 - from));
export const alpha = (opacity: number) => `fill-opacity="${round2(opacity)}" stroke-opacity="${round2(opacity)}"`;

export const onGround = (angle: number, radius: number): Point => [
  radius * Math.cos(angle),
  radius * SLANT * Math.sin(angle),
];

/** Places spread evenly over a disc on the ground, from the back to the front, each with a chance of its own. */
export function scatter(count: number, radius: number, seed = 1): { x: number; y: number; chance: number }[] {
  const random = seeded(seed * 7919);
  const goldenAngle = 2.4;
  return range(count)
    .map((i) => {
      const [x, y] = onGround(i * goldenAngle + seed, radius * Math.sqrt((i + 0.3) / count));
      return { x, y, chance: random() };
    })
    .sort((a, b) => a.y - b.y);
}

/** One shape three times over, each smaller and paler; `shape` takes the share of the full size. */
export const layers = ([heart, body, edge]: Tint, shape: (share: number) => string, opacity = 1) =>
  fill(shape(1), edge, alpha(opacity * 0.85)) +
  fill(shape(0.76), body, alpha(opacity)) +
  fill(shape(0.42), heart, alpha(opacity));

/** A line of light. */
export const streak = ([heart, body, edge]: Tint, path: string, width: number, opacity = 1) =>
  line(path, edge, round1(width * 1.9), alpha(opacity * 0.5)) +
  line(path, body, round1(width), alpha(opacity)) +
  line(path, heart, round1(width * 0.4), alpha(opacity));

export const groundRing = (tint: Tint, radius: number, width: number, opacity = 1) =>
  streak(tint, oval(0, 0, round1(radius), round1(radius * SLANT)), width, opacity);

export const groundGlow = (tint: Tint, radius: number, opacity: number) =>
  glow(0, 0, radius, tint[1], round2(opacity), radius * SLANT);

/** Sparks that rise from a strip of ground (a loop); with a negative height they sink. */
export function motes(time: number, [heart, body]: Tint, halfWidth: number, height: number, count = 9): string {
  return each(scatter(count, halfWidth, 3), ({ x, chance }, i) => {
    const life = (time + chance) % 1;
    const size = (2.4 + 2.4 * chance) * bump(life);
    return fill(diamond(x, -life * height, size, size * 1.8), i % 2 ? heart : body);
  });
}
