import * as kit from '../art';
import {
  at,
  bump,
  each,
  easeOut,
  fill,
  glint,
  glow,
  line,
  oval,
  range,
  rect,
  round1,
  round2,
  seeded,
  translucent,
} from '../art';
import type { ClipRow, EffectRow } from '../types';
import { JUG_BODY } from './ceremonyScene';

// The lights of the ceremony, in the order in which they play. Each draws around its origin, in pixels of the stage.

const [PALE, GOLD, AMBER] = ['#fff3d0', '#ffc871', '#ff8f35'];
const TAU = 2 * Math.PI;
/** A result's card, at its usual 0.8. */
const CARD = { w: 256, h: 400 };
const cardShape = (grow = 0) => rect(-CARD.w / 2 - grow, -CARD.h / 2 - grow, CARD.w + 2 * grow, CARD.h + 2 * grow, 6);

/** How far `t` has come between two times, from 0 to 1. */
const phase = (t: number, from: number, to: number) => Math.min(1, Math.max(0, (t - from) / (to - from)));

/** A pale heart in a warm body. */
const shining = (path: string, width: number) =>
  line(path, AMBER, round1(width * 2.6), 'opacity=".25"') +
  line(path, GOLD, round1(width * 1.3), 'opacity=".7"') +
  line(path, PALE, round1(width * 0.5));

/** Dust that sinks through the light from the rafters; the origin is at the top. */
function lampLight(t: number): string {
  const random = seeded(31);
  const motes = each(range(22), () => {
    const [x, y, life] = [(random() - 0.5) * 330, 20 + random() * 190, (t + random()) % 1];
    return fill(oval(round1(x + 6 * life), round1(y + 14 * life), 1.1), PALE, `opacity="${round2(bump(life) * 0.8)}"`);
  });
  return glow(0, 110, 170, GOLD, round2(0.15 + 0.02 * Math.sin(t * TAU)), 110) + motes;
}

/** The stream from the jug's mouth to the right bowl, and what becomes of it there. */
function pourRight(t: number): string {
  const [x, y] = [270, 142];
  const along = (s: number): kit.Point => [x * s, -100 - 400 * s + 642 * s * s];
  const [tail, head] = [phase(t, 0.3, 0.62), phase(t, 0, 0.26)];
  const stream = kit.polyline(range(21).map((i) => along(tail + ((head - tail) * i) / 20)));
  const [filled, rising, fading] = [phase(t, 0.22, 0.45), easeOut(phase(t, 0.45, 0.75)), 1 - phase(t, 0.75, 1.02)];
  const random = seeded(7);
  const drops = each(range(12), () => {
    const [spread, life] = [random() * 2 - 1, phase(t, 0.24 + random() * 0.2, 0.62 + random() * 0.15)];
    const radius = round1(8 * bump(life));
    return radius ? fill(oval(round1(x + spread * 110 * life), round1(y - 100 * bump(life * 0.85)), radius), GOLD) : '';
  });
  const beam = (half: number, colour: string) =>
    kit.wash(rect(x - half, round1(y - 400 * rising), 2 * half, round1(400 * rising) + 1), [
      [0, colour, 0],
      [1, colour, 0.5],
    ]);
  const inBowl = glow(x, y, 170, AMBER, 0.8, 90) + fill(oval(x, y, 76, 15), GOLD) + fill(oval(x, y, 48, 8), PALE);
  return (
    (head > tail ? shining(stream, 16) : '') +
    drops +
    translucent(filled * fading, inBowl + beam(74, AMBER) + beam(46, GOLD) + beam(16, PALE))
  );
}

/** The jug turns into light, which arches into both bowls and rises from them. */
function pouring(t: number): string {
  const ghost = at(0, 165, fill(JUG_BODY, AMBER, 'opacity=".5"') + shining(JUG_BODY, 5));
  const mouth = glow(0, -96, 130, GOLD, 0.9) + glint(0, -96, 70 + 30 * Math.sin(t * 20));
  const side = pourRight(t);
  return (
    translucent(1 - phase(t, 0.3, 0.62), ghost + mouth) +
    side +
    kit.transformed('scale(-1 1)', side) +
    translucent(bump(phase(t, 0.55, 1.02)), glow(0, -20, 270, GOLD, 0.7))
  );
}

/** Sparks whirl in towards the middle. */
function gathering(t: number): string {
  const random = seeded(13);
  const comets = each(range(16), (i) => {
    const [reach, life] = [170 + random() * 50, phase(t, random() * 0.25, 0.75 + random() * 0.25)];
    const point = (s: number): kit.Point => {
      const angle = (i * TAU) / 16 + s * 1.7;
      return [reach * (1 - s) * Math.cos(angle), reach * (1 - s) * Math.sin(angle)];
    };
    const trail = kit.polyline(range(6).map((k) => point(Math.max(0, life - k * 0.045))));
    return translucent(bump(life), shining(trail, 3) + glint(...point(life), 12));
  });
  return (
    comets + translucent(bump(0.12 + t * 0.8), glow(0, 0, round1(60 + 120 * t), GOLD, 0.9) + glint(0, 0, 30 + 90 * t))
  );
}

/** A card of light turns about its long axis and comes to face the player. */
function forming(t: number): string {
  const grown = easeOut(0.12 + 0.88 * t);
  const turned = Math.max(0.05, Math.abs(Math.cos((1 - grown) * 2.2 * Math.PI)));
  const card =
    fill(cardShape(), t > 0.7 ? PALE : GOLD, `opacity="${round2(0.35 + 0.6 * t)}"`) + shining(cardShape(), 7);
  return kit.rays(t, 80 + 155 * grown) + kit.transformed(`scale(${round2(grown * turned)} ${round2(grown)})`, card);
}

/** The light bursts off the card. */
function flash(t: number): string {
  const out = easeOut(t);
  const random = seeded(19);
  const shards = each(range(20), (i) => {
    const [angle, reach] = [((i + random()) * TAU) / 20, 130 + (60 + random() * 50) * out];
    return glint(reach * Math.cos(angle), reach * Math.sin(angle), 6 + 14 * (1 - t) * random(), i % 2 ? PALE : GOLD);
  });
  return translucent(
    1 - t,
    fill(cardShape(), PALE, `opacity="${round2(1 - out)}"`) +
      shining(oval(0, 0, round1(140 + 100 * out)), 8 - 6 * t) +
      shards,
  );
}

/** Rays and glints around a card, which itself stays clear: the light may lie behind it or over it. */
function aura(t: number): string {
  const outside = `${rect(-290, -290, 580, 580)}${cardShape()}`;
  const edge = each([26, 14, 6], (width) =>
    line(cardShape(), AMBER, width, `opacity="${round2(0.2 + 0.05 * Math.sin(t * TAU))}"`),
  );
  return (
    `<clipPath id="aroundCard"><path d="${outside}" clip-rule="evenodd"/></clipPath>` +
    `<g clip-path="url(#aroundCard)">${kit.rays(t, 285) + edge + kit.twinkle(t, 470, 520, 22)}</g>`
  );
}

interface Light {
  id: number;
  size: readonly [width: number, height: number];
  frames: number;
  delay: number;
  loop?: boolean;
  draw: (t: number) => string;
}

const LIGHTS: Light[] = [
  { id: 10049, size: [360, 240], frames: 16, delay: 136, loop: true, draw: (t) => at(0, -120, lampLight(t)) },
  // The client stretches it by 2.5 and 2.
  { id: 10050, size: [380, 280], frames: 24, delay: 50, draw: (t) => kit.transformed('scale(.4 .5)', pouring(t)) },
  { id: 10054, size: [460, 460], frames: 10, delay: 60, draw: gathering },
  { id: 10040, size: [480, 480], frames: 10, delay: 60, draw: forming },
  { id: 10041, size: [520, 520], frames: 8, delay: 50, draw: flash },
  { id: 10042, size: [580, 580], frames: 12, delay: 90, loop: true, draw: aura },
  // The client enlarges it 7.5 times.
  {
    id: 10053,
    size: [180, 180],
    frames: 16,
    delay: 68,
    loop: true,
    draw: (t) => translucent(0.7, kit.rays(1 - t, 90, 'vermilion')),
  },
  { id: 10022, size: [380, 180], frames: 8, delay: 68, draw: (t) => kit.ring(t, 'gold', 60 + 90 * t) },
];

export const ceremonyClips = LIGHTS.map(
  ({ id, size: [width, height], frames, draw }): ClipRow => ({
    path: `effect/pub/${id}`,
    width,
    height,
    frames,
    draw: (t) => at(width / 2, height / 2, draw(t)),
  }),
);

export const ceremonyEffects = Object.fromEntries(
  LIGHTS.map(({ id, delay, loop = false }): [number, EffectRow] => [
    id,
    { src: `pub/${id}`, delay, loop, blend: 'add' },
  ]),
);
