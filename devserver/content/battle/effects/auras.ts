// Fire, seals and the lights that stay on a place or a unit.
import {
  at,
  bump,
  each,
  easeOut,
  fill,
  form,
  glint,
  glow,
  levelUp,
  line,
  type Material,
  oval,
  range,
  round1,
  round2,
  text,
  transformed,
  translucent,
} from '../../art';
import {
  alpha,
  clamp,
  fading,
  groundGlow,
  groundRing,
  layers,
  looping,
  motes,
  once,
  onGround,
  type Play,
  SLANT,
  scatter,
  streak,
  TAU,
  TINT,
  type Tint,
} from './kit';

/** One flame that stands on the origin; it sways once as the phase goes from 0 to 1. */
function tongue(tint: Tint, halfWidth: number, height: number, phase: number, opacity = 1): string {
  // The tip moves up to half of `halfWidth` to either side, and the height swings between 0.86 and
  // 1.14 of `height`. Both repeat with each whole phase, so a fixed offset to the phase doesn't
  // break a loop.
  const sway = Math.sin(phase * TAU) * 0.5;
  const tall = height * (1 + 0.14 * Math.cos(phase * TAU));
  const outline = (share: number) => {
    const p = (x: number, y: number) => `${round1(x * halfWidth * share)},${round1(-y * tall * share)}`;
    return `M${p(0, -0.06)}C${p(-1.3, -0.04)} ${p(-1.1, 0.3)} ${p(-0.7 - sway * 0.4, 0.62)}Q${p(-0.5, 0.45)} ${p(-0.3, 0.46)}Q${p(-0.4, 0.75)} ${p(sway, 1)}C${p(0.3, 0.6)} ${p(1, 0.5)} ${p(1, 0.22)}Q${p(1, -0.05)} ${p(0, -0.06)}Z`;
  };
  // The outline is scaled about the foot of the flame, so the paler inner layers stay rooted at
  // the same point.
  return layers(tint, outline, opacity);
}

/**
 * The 80 above the ground's edge leaves room for the tallest flame: (40 + 30) * 1.14 = 79.8.
 */
export const burningGround = (tint: Tint, radius: number): Play =>
  looping([radius + 20, radius * SLANT + 80, radius + 20, radius * SLANT + 14], 8, 640, (time) => {
    // `scatter` returns the places from back to front, so nearer flames are painted over farther
    // ones. The chance varies width, height and phase.
    const flames = each(scatter(18, radius * 0.92), ({ x, y, chance }) =>
      at(x, y, tongue(tint, 12 + 7 * chance, 40 + 30 * chance, time + chance * 3)),
    );
    return (
      fill(oval(0, 0, radius, radius * SLANT), '#170b06', alpha(0.35)) +
      groundGlow(tint, radius + 18, 0.9) +
      flames +
      motes(time, tint, radius, 130, 14)
    );
  });

export const firePillar = (tint: Tint): Play =>
  once([62, 150, 62, 38], 9, 720, (time) => {
    // The exponent hurries the start: the middle of the curve, 0.5, is reached at a time of about
    // 0.31, which leaves more time for the second half.
    const height = 120 * bump(time ** 0.6);
    // The side flames stand 28 * 0.2 = 5.6 lower on the picture, a little nearer to the viewer,
    // and are painted after the middle one.
    const flame = (x: number, share: number) =>
      at(x, Math.abs(x) * 0.2, tongue(tint, 26 * share, height * share, time * 2 + x, fading(time, 0.7)));
    return (
      groundGlow(tint, 60, 0.9 * fading(time)) +
      flame(0, 1) +
      flame(-28, 0.55) +
      flame(28, 0.62) +
      motes(time, tint, 44, 135, 6)
    );
  });

/** The eight trigrams in two rings, upright. */
function trigrams(tint: Tint, radius: number, degrees: number): string {
  // Each bit of `sign` is one bar, the lowest bit nearest the centre: a set bit gives a whole bar,
  // a clear one a bar with a gap. Sign 5 (binary 101) has whole bars inside and outside and a
  // broken one between. The bars lie at 0.64, 0.75 and 0.86 of the radius.
  const bars = (sign: number) =>
    each([0, 1, 2], (bar) => {
      const [y, half] = [round1(-radius * (0.64 + 0.11 * bar)), round1(radius * 0.17)];
      return (sign >> bar) & 1
        ? `M${-half},${y}H${half}`
        : `M${-half},${y}H${-half * 0.35}M${half * 0.35},${y}H${half}`;
    });
  // All signs are drawn at the top and then turned into place; eight steps of 45 degrees close the
  // circle.
  const signs = each(range(8), (sign) =>
    transformed(`rotate(${round1(degrees + sign * 45)})`, streak(tint, bars(sign), radius * 0.04)),
  );
  return streak(tint, oval(0, 0, radius) + oval(0, 0, radius * 0.5), radius * 0.035) + signs;
}

/**
 * Lays an upright drawing on the ground by squeezing its height about the origin, so it must be
 * applied before the drawing is moved.
 */
const flat = (body: string) => transformed(`scale(1 ${SLANT})`, body);

/** A seal opens on the ground and throws up its light. */
export const sealBurst = (tint: Tint, radius: number): Play =>
  once([radius + 8, 160, radius + 8, radius * SLANT + 8], 10, 800, (time) => {
    // A beam is at most 100 long. With a radius of 125 the rearmost starts less than 125 * 0.8 *
    // 0.6 = 60 above the origin, which stays within the upward reach of 160.
    const beams = each(scatter(9, radius * 0.8), ({ x, y, chance }) =>
      streak(tint, `M${round1(x)},${round1(y)}v${round1(-(40 + 60 * chance) * bump(time))}`, 3, 0.8),
    );
    // The growth is over at time 0.4, where `time * 2.5` reaches 1; the turn of 50 degrees goes on
    // to the end.
    const seal = flat(trigrams(tint, radius * (0.4 + 0.6 * easeOut(clamp(time * 2.5))), time * 50));
    return translucent(fading(time), groundGlow(tint, radius, 0.8) + seal + beams);
  });

/** Turns on the ground, or upright in the air. */
export function turningSeal(tint: Tint, radius: number, isUpright = false): Play {
  const up = (isUpright ? radius : radius * SLANT) + 8;
  return looping([radius + 8, up, radius + 8, up], 16, 1600, (time) => {
    // A full turn in each pass brings the last frame round to the first. When the seal lies flat,
    // the glow is squeezed along with it.
    const seal = glow(0, 0, radius + 6, tint[1], 0.6) + trigrams(tint, radius, time * 360);
    return isUpright ? seal : flat(seal);
  });
}

/** Where the arrows will fall. */
export const targetMark = (tint: Tint, radius: number): Play =>
  once([radius + 6, radius * SLANT + 6, radius + 6, radius * SLANT + 6], 6, 900, (time) =>
    translucent(
      fading(time),
      groundGlow(tint, radius, 0.5) + groundRing(tint, radius, 2.4) + groundRing(tint, radius * (1 - time), 1.6, 0.7),
    ),
  );

/**
 * The reach is scaled with the drawing; a new scale needs no other change.
 */
export const uplight = (material: Material, ms: number, scale = 1): Play =>
  once([68 * scale, 165 * scale, 68 * scale, 42 * scale], 10, ms, (time) => at(0, 0, levelUp(time, material), scale));

export const risingMotes = (tint: Tint): Play =>
  once([44, 90, 44, 12], 8, 720, (time) => translucent(fading(time), motes(time, tint, 36, 80, 12)));

/** Around a general; the client scales it down for a soldier. */
export const bubble = (tint: Tint): Play =>
  looping([72, 150, 72, 16], 10, 1000, (time) => {
    // Raised by 66, the shell runs from 142 above the ground point to 10 below it, inside the
    // reach of 150 and 16.
    const shell = oval(0, 0, 64, 76);
    const angle = time * TAU;
    return at(
      0,
      -66,
      fill(shell, tint[1], alpha(0.14 + 0.05 * Math.sin(angle))) +
        streak(tint, shell, 2.2, 0.7) +
        line('M-50,-24Q-42,-56 -14,-64', tint[0], 4, alpha(0.7)) +
        glint(62 * Math.cos(angle), 72 * Math.sin(angle), 8, tint[0]),
    );
  });

const STAR = 'M0,-9L2.8,-3L9,-2.6L4.2,1.8L5.6,8L0,4.6L-5.6,8L-4.2,1.8L-9,-2.6L-2.8,-3Z';

/** They circle the head of a general, and scaled down that of a soldier. */
export const dizzyStars = (): Play =>
  looping([44, 164, 44, -116], 8, 480, (time) => {
    // One pass carries each star a third of the circle, to where the next one began, so the loop
    // closes without a full turn. The factor 0.55 flattens the path further: 30 * 0.6 * 0.55 =
    // 9.9, which matches the oval of 10 drawn under the stars.
    const star = (i: number) => {
      const [x, y] = onGround(((i + time) * TAU) / 3, 30);
      return at(x, y * 0.55, form(STAR, 'gold', { shade: 2, edge: 1.2 }));
    };
    // The ring hangs 140 above the feet. That is why the downward reach is -116: the empty space
    // below is left out of the picture.
    return at(0, -140, streak(TINT.gold, oval(0, 0, 30, 10), 1.4, 0.6) + each(range(3), star));
  });

/** A disc with one word, bobbing over a head. */
export const wordSeal = (word: string, tint: Tint): Play =>
  looping([30, 62, 30, 0], 6, 900, (time) => {
    // The glow of 27 sets the reach: bobbing by 3 around a height of 31, it spans from 61 down to
    // 1 above the ground.
    const disc = glow(0, 0, 27, tint[1], 0.8) + fill(oval(0, 0, 17), tint[2]) + streak(tint, oval(0, 0, 17), 2);
    return at(
      0,
      -31 + 3 * Math.sin(time * TAU),
      disc + text(0, 0, word, { size: 21, carved: true, align: 'middle', color: tint[0] }),
    );
  });

export const pulse = (tint: Tint): Play =>
  looping(
    [56, 36, 56, 36],
    8,
    800,
    (time) =>
      groundGlow(tint, 54, 0.6) +
      each([time, (time + 0.5) % 1], (life) => groundRing(tint, 22 + 28 * life, 3, bump(life))),
  );

/** Small signs that drift up a body, or down. */
export const drift = (tint: Tint, sign: string, isSinking = false): Play =>
  looping([56, 130, 56, 0], 10, 1100, (time) =>
    each([-40, 30, -12, 42, 8], (x, i) => {
      // The five signs are a fifth of a pass apart, and the remainder sends each back to its
      // start. Sinking runs the same path backwards, from 114 above the ground to 14.
      const life = (time + i / 5) % 1;
      return at(x, -14 - 100 * (isSinking ? 1 - life : life), streak(tint, sign, 3.4, bump(life)));
    }),
  );

/** The edge of the field, where a retreat ends. It is the same from both sides. */
export const exitMark = (tint: Tint): Play =>
  looping([66, 110, 66, 42], 10, 1200, (time) => {
    // The beat swings between 0.5 and 1 and is back at 1 when the pass ends. Meanwhile the inner
    // ring widens from 12 to 44, where it meets the standing ring.
    const beat = 0.75 + 0.25 * Math.cos(time * TAU);
    return (
      groundGlow(tint, 64, 0.7 * beat) +
      groundRing(tint, 44, 2.4, 0.9) +
      groundRing(tint, 12 + 32 * time, 2, bump(time)) +
      glow(0, -44, 40, tint[1], round2(0.45 * beat), 62) +
      motes(time, tint, 38, 100)
    );
  });
