// The animations of the home city, and the mark of the next city on the campaign map.
import {
  at,
  bump,
  each,
  emblem,
  fighter,
  fill,
  form,
  glow,
  lamp,
  line,
  MAT,
  type Material,
  mirrored,
  oval,
  range,
  rect,
  ring,
  sparks,
  transformed,
  translucent,
  troop,
  wash,
} from '../../art';
import type { ClipRow, EffectRow } from '../../types';

/**
 * Time counts loops. The waves and the `% 1` shares below are back where they began once it has
 * grown by 1, so a clip can repeat without a break in its timing.
 */
type Draw = (time: number) => string;

/**
 * Swings once per loop between -1 and 1, reaching 1 at a quarter. Inside it, `t` may only be
 * multiplied by whole numbers, as in `wave(2 * t)`, or the movement jumps where the loop starts
 * again.
 */
const wave = (t: number) => Math.sin(2 * Math.PI * t);
/** People are drawn at this share of their size in battle. */
const PERSON = 0.34;
const person = (x: number, body: string) => at(x, 0, body, PERSON);

const waterfall =
  (w: number, h: number): Draw =>
  (t) => {
    // Neighbouring streaks are 0.37 of a loop apart. In a fall of 250 a streak's top goes from
    // -250 to -30, and its 26 px end just above the foot. `(i * 7) % 11` scatters the streaks over
    // eleven columns, which spread from 0.4 to 0.85 of the width on the way down.
    const streak = (i: number) => {
      const share = (t + i * 0.37) % 1;
      const x = (((i * 7) % 11) / 10 - 0.5) * w * (0.4 + 0.45 * share);
      return line(`M${x},${-h + share * (h - 30)}v26`, '#f4f4ee', 2.4, `stroke-opacity="${0.85 * bump(share)}"`);
    };
    const foam = (i: number) =>
      fill(oval((i - 2) * w * 0.28, -2, w * (0.26 + 0.05 * wave(t + i * 0.3)), 8 + 2 * wave(t + i * 0.4)), '#dce9ea');
    const sheet = wash(
      `M${-w * 0.2},${-h}h${w * 0.4}Q${w * 0.46},${-h * 0.7} ${w / 2},0h${-w}Q${-w * 0.46},${-h * 0.7} ${-w * 0.2},${-h}Z`,
      [
        [0, '#6f9ab0', 0.2],
        [0.12, '#6f9ab0', 0.95],
        [1, '#b9d6dc', 0.95],
      ],
    );
    return sheet + each(range(16), streak) + translucent(0.8, each(range(5), foam));
  };

const bird: Draw = (t) => {
  const tip = 15 * wave(t);
  const wing = (y: number, color: string) => fill(`M6,0Q2,${y * 0.7} -8,${y}L-5,0Z`, color);
  // The far wing lies behind the body and the near one over it, so the order matters. Both beat
  // together, the far one with 0.7 of the stroke.
  return wing(-tip * 0.7 - 3, '#b9a89c') + fill('M16,-1L8,-3Q-4,-4 -16,1Q-2,5 8,1Z', '#f3e9d8') + wing(-tip, '#fff8e8');
};

const butterflies: Draw = (t) =>
  each(['#ffd27a', '#efcfe4'], (color, i) => {
    // The absolute value turns four waves into eight wing beats per loop, which is four frames a
    // beat in a clip of 32.
    const span = 1.5 + 3.5 * Math.abs(wave(t * 4));
    const wings = fill(oval(-span, 0, span, 4) + oval(span, 0, span, 4), color);
    // One swing across to two up and down traces a figure of eight; the offsets by `i` keep the
    // two apart.
    return at(28 * wave(t + i * 0.4), 12 * wave(2 * t + i * 0.3) - 24, wings);
  });

const falling =
  (color: string): Draw =>
  (t) =>
    each(range(9), (i) => {
      const share = (t + i / 9) % 1;
      const petal = transformed(
        `rotate(${share * 400 + i * 50})`,
        fill(oval(0, 0, 4, 2), color, `fill-opacity="${bump(share)}"`),
      );
      // A petal sinks from -64 to 6 while it drifts 26 px to the right. With nine petals a ninth
      // of a loop apart, one starts again at the top at regular intervals.
      return at(((i * 29) % 60) - 40 + share * 26 + 5 * wave(share * 2), share * 70 - 64, petal);
    });

const fish: Draw = (t) =>
  each(['#dc5b38', '#f0c765'], (color, i) => {
    const body = fill('M9,0Q2,-5 -6,0L-12,-4V4L-6,0Q2,5 9,0Z', color, 'fill-opacity=".85"');
    // The steps apply from right to left: out to a radius of 26 or 34, round the pond, then
    // flattened to half the height. Flattening has to come last, or the path would be a circle
    // instead of an ellipse.
    return transformed(`scale(1 .5) rotate(${360 * t + 180 * i}) translate(0 ${-26 - 8 * i})`, body);
  });

const ripples: Draw = (t) =>
  each(range(3), (i) => {
    const share = (t + i / 3) % 1;
    // The line fades to nothing as the ring reaches its full 50 by 19, so its return to the small
    // size does not show at the outer edge.
    return line(oval(0, 0, 6 + 44 * share, 2 + 17 * share), '#b9d6dc', 1.6, `stroke-opacity="${0.6 * (1 - share)}"`);
  });

const pole = (h: number) =>
  line(`M0,0V${-h}`, '#170b06', 5) + line(`M0,0V${-h}`, '#99673b', 2.4) + fill(oval(0, -h, 3), '#f0c765');

/** A flag on a pole of 70 px that stands on the origin. */
export const flag =
  (material: Material): Draw =>
  (t) => {
    // The free end follows the middle of the cloth by 0.3 of a loop, so the wave seems to run
    // outwards. The edge at the pole uses neither value and stays fixed.
    const [a, b] = [5 * wave(t), 4 * wave(t - 0.3)];
    const cloth = `M2,-66Q14,${-66 + a} 24,-64T44,${-60 + b}L36,${-51 + b}L44,${-41 + b}Q34,${-42 - a} 24,-41T2,-40Z`;
    return pole(70) + form(cloth, material, { shade: 4, edge: 1.3 }) + fill(oval(18, -53 + a * 0.3, 5), MAT.gold.light);
  };

const lanterns =
  (count: number): Draw =>
  (t) => {
    const chain = each(range(count), (i) => at(0, i * 14, lamp(14)));
    // The chain is turned about its own top and only then moved to the bracket's end, so it swings
    // from there by up to 7 degrees.
    return pole(62) + line('M0,-58H14', '#170b06', 3) + at(13, -58, transformed(`rotate(${7 * wave(t)})`, chain));
  };

/**
 * The flame's tip sways once per loop and leaps twice, while the inner tongue leans the other way.
 */
const brazier: Draw = (t) =>
  glow(0, -24, 34 + 3 * wave(2 * t), '#ff9c46', 0.7) +
  form('M-10,-18H10L5,-9L8,0H-8L-5,-9Z', 'bronze', { shade: 3, edge: 1.2 }) +
  fill(`M-8,-18Q-9,-28 ${3 * wave(t)},${-40 + 3 * wave(2 * t)}Q9,-28 8,-18Z`, '#ff8a3a') +
  fill(`M-4,-18Q-4,-24 ${-2 * wave(t)},-30Q4,-24 4,-18Z`, '#ffe3a0');

const portal: Draw = (t) =>
  glow(0, -14, 46, '#c58cf0', 0.6 + 0.15 * wave(t)) +
  ring(t, 'plum', 34) +
  at(-30, 0, sparks(t, { w: 46, h: 70, count: 9, color: '#e8bdf8' }));

/** Sways on the spot. */
const idle = (t: number, body: string) => transformed(`skewX(${2.5 * wave(t)})`, body);
const citizen = (coat: Material) => fighter({ coat, plate: coat, weapon: 'none', helm: 'wrap' });

/**
 * The second speaker sways 0.4 of a loop ahead, so the two never move as one. The bubble shows one
 * dot, then two, then three, a third of the loop each; a time of 1 would add a fourth, so it must
 * stay below that.
 */
const chat =
  (left: Material, right: Material): Draw =>
  (t) =>
    person(-14, idle(t, citizen(left))) +
    person(
      14,
      idle(
        t + 0.4,
        mirrored(() => citizen(right)),
      ),
    ) +
    fill(rect(-12, -60, 24, 12, 6), '#efdcb2') +
    each(range(1 + Math.floor(t * 3)), (i) => fill(oval(i * 6 - 6, -54, 1.7), '#472815'));

/**
 * The hem lies on y 0, which the skew in `idle` leaves in place. Only what stands above it sways,
 * by about 2.5 px at the top of the parasol.
 */
const lady: Draw = (t) =>
  idle(
    t,
    form('M-3,-30H3L6,-20L10,0H-10L-6,-20Z', 'plum', { shade: 3, edge: 1 }) +
      line('M-5,-20H5M7,-20L9,-44', '#f0c765', 1.6) +
      form(oval(0, -34, 4.4), 'fair', { shade: 1, edge: 1 }) +
      fill(oval(-2, -38, 4.6, 3), '#251a1c') +
      form('M-8,-42Q8,-58 26,-44Z', 'vermilion', { shade: 2, edge: 1 }),
  );

const post = (x: number) => form(rect(x, -34, 7, 34, 2), 'wood', { shade: 2, edge: 1.2 });
/**
 * Here `x` is the middle of the target, but `post` takes its left edge, hence the shift by 3.
 */
const target = (x: number) =>
  post(x - 3) + form(oval(x, -28, 7, 10), 'paper', { shade: 2, edge: 1.2 }) + fill(oval(x, -28, 3, 4), '#b5301d');
/**
 * The second fighter is half a loop away from the first, so their blows alternate. `% 1` keeps his
 * time within the loop.
 */
const duel: Draw = (t) =>
  person(-20, troop('spear', 'attack', t, { weapon: 'sword' })) +
  person(20, troop('spear', 'attack', (t + 0.5) % 1, { weapon: 'glaive', coat: 'silk', left: true }));
/**
 * The troop's own time is held at 0, so the guard keeps one pose and just the sway moves him.
 */
const sentry =
  (kind: 'spear' | 'archer'): Draw =>
  (t) =>
    person(0, idle(t, troop(kind, 'attack', 0, { left: true })));

const crossedSwords: Draw = (t) => {
  const sword = () => at(-38, -38, emblem('sword'), 0.76);
  // The shift of -38 at scale 0.76 puts the emblem's point (50, 50) on the origin, about which the
  // sword turns. Mirroring happens outside the turn, so the other sword swings the opposite way
  // and the two open and close.
  const clash = (body: string) => transformed(`rotate(${8 * wave(t)})`, body);
  return at(0, -44 + 4 * wave(t), glow(0, 0, 50, '#ff7a2e', 0.8) + clash(sword()) + mirrored(() => clash(sword())));
};

/** The origin of a clip lies in the middle of its width, `below` px over its lower edge. */
const CLIPS: Record<number, [width: number, height: number, below: number, frames: number, delay: number, draw: Draw]> =
  {
    60000: [100, 270, 16, 8, 90, waterfall(54, 250)],
    60001: [50, 130, 16, 8, 90, waterfall(22, 110)],
    60004: [40, 40, 20, 6, 80, bird],
    60005: [90, 50, 2, 32, 100, butterflies],
    60006: [110, 84, 12, 24, 130, falling('#efcfe4')],
    60007: [110, 84, 12, 24, 130, falling('#dc5b38')],
    60008: [90, 50, 25, 36, 130, fish],
    60009: [100, 82, 4, 8, 110, flag('vermilion')],
    60010: [110, 46, 23, 14, 130, ripples],
    60011: [110, 110, 32, 12, 110, portal],
    60012: [100, 92, 8, 8, 200, lanterns(3)],
    60013: [100, 82, 4, 8, 120, flag('silk')],
    60014: [80, 80, 16, 8, 100, brazier],
    60015: [100, 92, 8, 8, 220, lanterns(1)],
    60016: [80, 80, 16, 8, 110, brazier],
    60017: [100, 92, 8, 8, 210, lanterns(2)],
    60018: [130, 80, 8, 10, 110, duel],
    60019: [120, 80, 8, 10, 120, (t) => post(18) + person(-14, troop('spear', 'attack', t))],
    60020: [80, 72, 8, 6, 330, chat('jade', 'paper')],
    60021: [80, 72, 8, 6, 380, chat('silk', 'plum')],
    60022: [60, 76, 8, 4, 420, sentry('spear')],
    60023: [60, 76, 8, 4, 460, sentry('archer')],
    60024: [64, 64, 4, 6, 360, lady],
    60025: [70, 76, 8, 8, 110, (t) => person(0, troop('spear', 'walk', t, { weapon: 'sword' }))],
    60026: [70, 76, 8, 8, 110, (t) => person(0, troop('archer', 'walk', t, { weapon: 'sword', coat: 'jade' }))],
    60027: [130, 76, 8, 10, 150, (t) => target(44) + person(-30, troop('archer', 'attack', t))],
    60028: [100, 96, 8, 8, 80, (t) => person(0, troop('rider', 'walk', t))],
    60029: [100, 96, 8, 8, 80, (t) => person(0, troop('rider', 'walk', t, { coat: 'silk', general: true }))],
    60030: [116, 116, 14, 10, 90, crossedSwords],
  };

/**
 * Moves a drawing's origin to its place in the frame. Clip 60000 is 100 by 270 with 16 below, so
 * its origin is (50, 254) and a fall of 250 begins 4 px under the upper edge.
 */
export const lifeClips = Object.entries(CLIPS).map(([id, [width, height, below, frames, , draw]]): ClipRow => {
  const origin = [width / 2, height - below] as const;
  return { path: `effect/mainCity/${id}`, width, height, frames, origin, draw: (time) => at(...origin, draw(time)) };
});

/**
 * `src` is the clip's path without `effect/`, so the two must change together. The delay goes here
 * and not into the clip.
 */
export const lifeEffects = Object.fromEntries(
  Object.entries(CLIPS).map(([id, [, , , , delay]]): [string, EffectRow] => [
    id,
    { src: `mainCity/${id}`, delay, loop: true },
  ]),
);
