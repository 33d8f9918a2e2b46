// What a line impact carries along a row. All of it loops, for the flight may last any time.
import { at, each, fill, glow, line, MOTION, oval, range, rider, round1, transformed, translucent } from '../../art';
import { alpha, layers, looping, type Play, streak, TAU, TINT, type Tint } from './kit';

/** At the height of a soldier's chest. */
const CHEST = 48;

/** Lines of speed behind something. */
const wake = (time: number, tint: Tint, length: number, spread: number) =>
  each(range(5), (i) => {
    // Steps of 0.37 start the lines at 0, 0.37, 0.74, 0.11 and 0.48 of their lives, so no two are
    // at the same stage, and the remainder lets each begin anew within the loop.
    const life = (time + i * 0.37) % 1;
    const y = round1((i / 2 - 1) * spread);
    // A line slides back while it fades. Its far end gets no farther than 0.15 + 0.5 + 0.3 = 0.95
    // of `length`, so a caller whose reach to the left is at least `length` has room for the wake.
    return streak(tint, `M${round1(-length * (0.15 + 0.5 * life))},${y}h${round1(-length * 0.3)}`, 2, 1 - life);
  });

/**
 * Points to the right, from -28 at the feathers to 24 at the tip. The dark shaft goes under the
 * lighter one and leaves a rim around it.
 */
export const ARROW =
  line('M-22,0H14', '#170b06', 4) +
  line('M-22,0H14', '#e8ba7e', 2) +
  fill('M11,-4.5L24,0L11,4.5Z', '#fbf0d4', 'stroke="#0d0f13"') +
  fill('M-16,0L-22,-5H-28L-24,0L-28,5H-22Z', '#dc5b38', 'stroke="#240706"');

/**
 * The reach leaves a strip 16 high around the chest: 56 up and -40 down.
 */
export const arrow = (): Play => looping([32, CHEST + 8, 28, 8 - CHEST], 1, 100, () => at(0, -CHEST, ARROW));

export const greatArrow = (tint: Tint): Play =>
  looping([150, 110, 70, -10], 4, 200, (time) =>
    at(
      0,
      -60,
      glow(0, 0, 66, tint[1], 0.8, 40) +
        wake(time, tint, 150, 16) +
        streak(tint, 'M-70,0H30', 7) +
        at(0, 0, ARROW, 2.2),
    ),
  );

/** The edge of a blade, cut loose; `half` is half its height, `middle` how high it flies. */
export function crescent(tint: Tint, half: number, middle = Math.max(half * 0.8, CHEST)): Play {
  // The cap matters for tall blades: a half height of 56 gives a depth of 42, while 210 would give
  // 157.5 and is held at 90. By default the blade flies at 0.8 of its half height, but no lower
  // than the chest: 56 gives 48, and 90 gives 72.
  const depth = Math.min(half * 0.75, 90);
  // `share` moves only the rear curve, from 0.15 of the depth for the full shape to about 0.82 for
  // the smallest. The bright layers therefore become thinner and cling to the leading edge instead
  // of shrinking towards the middle.
  const blade = (share: number) =>
    `M${-depth * 0.5},${-half}Q${depth * 1.3},0 ${-depth * 0.5},${half}Q${round1(depth * (1.3 - 1.15 * share))},0 ${-depth * 0.5},${-half}Z`;
  // A paler copy of the blade falls back from 0.4 to 0.7 of the depth while it fades out, and is
  // painted beneath the blade itself.
  return looping([depth * 2.2, middle + half + 6, depth, half + 6 - middle], 4, 240, (time) =>
    at(
      0,
      -middle,
      glow(0, 0, depth, tint[1], 0.7, half) +
        wake(time, tint, depth * 2.2, half * 0.6) +
        at(-depth * (0.4 + 0.3 * time), 0, layers(tint, blade, 0.45 * (1 - time)), 0.85) +
        layers(tint, blade),
    ),
  );
}

export const fireball = (tint: Tint, radius: number): Play =>
  looping([radius * 5, CHEST + radius * 2, radius * 2, radius * 2 - CHEST], 6, 300, (time) => {
    // Only points of the tail take the flicker, so the round front keeps still. A whole sine wave
    // in each pass closes the loop.
    const flicker = Math.sin(time * TAU) * radius * 0.35;
    const drop = (share: number) => {
      const r = round1(radius * share);
      return `M0,${-r}A${r},${r} 0 0 1 0,${r}Q${-r * 1.8},${r} ${-r * 3},${round1(r * 0.6 + flicker)}L${-r * 2.2},${r * 0.2}L${-r * 4.4},${round1(-flicker)}L${-r * 2},${-r * 0.4}L${-r * 2.6},${-r * 0.9}Q${-r * 1.2},${-r * 1.1} 0,${-r}Z`;
    };
    return at(0, -CHEST, glow(0, 0, radius * 2, tint[1], 0.8) + layers(tint, drop));
  });

/** A ball that its player moves in a circle. */
export const orb = (tint: Tint, radius: number): Play =>
  looping([radius * 2.2, 60 + radius * 2.2, radius * 2.2, radius * 2.2 - 60], 6, 420, (time) => {
    // The two bands stand at right angles, so after a quarter turn each lies where the other
    // began, and 90 degrees are enough for a loop.
    const band = (turn: number) =>
      transformed(
        `rotate(${round1(turn + time * 90)})`,
        streak(tint, oval(0, 0, radius * 1.5, radius * 0.5), 1.6, 0.9),
      );
    // Smaller layers are shifted up and to the left, which puts the bright heart off centre like a
    // highlight.
    const ball = layers(tint, (share) => oval((share - 1) * radius * 0.3, (share - 1) * radius * 0.3, radius * share));
    return at(0, -60, glow(0, 0, radius * 2.2, tint[1], 0.9) + ball + band(0) + band(90));
  });

export const whirlwind = (tint: Tint, radius: number, height: number): Play =>
  looping([radius * 1.3, height + radius * 0.4, radius * 1.3, 24], 8, 480, (time) => {
    // Nine hoops, from the ground to the full height, widen from 0.22 of the radius to all of it.
    // The sway is delayed with height, so it runs through the column as a wave.
    const coil = (i: number) => {
      const share = i / 8;
      const r = round1(radius * (0.22 + 0.78 * share ** 1.4));
      const sway = round1(Math.sin((time + share) * TAU) * radius * 0.14);
      const hoop = oval(sway, round1(-height * share), r, round1(r * 0.28));
      // One dash and its gap measure 1.5r + 0.65r = 2.15r. The offset moves by two such periods in
      // a pass, so the dashes meet their starting places again, save for rounding.
      const dashes = `stroke-dasharray="${round1(r * 1.5)} ${round1(r * 0.65)}" stroke-dashoffset="${round1(r * 2.15 * (time * 2 + i * 0.3))}"`;
      return (
        fill(hoop, tint[1], alpha(0.2)) +
        line(hoop, tint[2], 8, `${dashes} ${alpha(0.55)}`) +
        line(hoop, i % 2 ? tint[0] : tint[1], 4, dashes)
      );
    };
    return glow(0, -height / 2, radius, tint[1], 0.5, height * 0.6) + each(range(9), coil);
  });

/** A horseman of light, at a gallop. */
export const phantomRider = (): Play =>
  looping([130, 130, 125, 14], 6, 420, (time) => {
    // The pose stays fixed at one moment of the attack; only the gait follows the time.
    const pose = MOTION.attack(0.6, false);
    const horseman = rider({ pose, gait: time, coat: 'gold', plate: 'gold', horse: 'gold' });
    return (
      glow(0, -55, 100, TINT.gold[1], 0.7, 66) +
      at(0, -55, wake(time, TINT.gold, 130, 34)) +
      translucent(0.85, at(0, 0, horseman, 0.75))
    );
  });

/** The air that a charging general splits before him. */
export const bowWave = (tint: Tint): Play =>
  looping([190, 150, 90, 14], 6, 300, (time) => {
    // As it ages, a wave falls back, flattens, thins from 7 to 1 and fades. A second one half a
    // pass behind keeps the air from emptying when the first ends.
    const wave = (life: number) =>
      streak(
        tint,
        `M${round1(-50 * life)},-66Q${round1(150 - 90 * life)},0 ${round1(-50 * life)},66`,
        6 * (1 - life) + 1,
        1 - life,
      );
    return at(0, -68, wake(time, tint, 190, 48) + wave(time) + wave((time + 0.5) % 1));
  });
