import { MAT, type Material, type Ramp } from './colour';
import { diamond, oval, type Point, poly } from './paths';
import { each, fill, glow, line, range, round1, round2, seeded } from './svg';

// Frame clips: each is a function of a time from 0 to 1 and draws around its origin, about 100 px wide.
// Two or three flat steps (pale heart, warm body, dark edge) and one soft glow; they start large and end thin.

const TAU = Math.PI * 2;

/** A quick start and a soft end. */
export const easeOut = (t: number) => 1 - (1 - t) ** 3;

/** From 0 up to 1 and down again. */
export const bump = (t: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));

/** The silhouette of a jagged star with `n` points around the origin. */
export const burst = (r: number, inner: number, n: number, phase: number, seed: number) => {
  const random = seeded(seed);
  return poly(
    range(n * 2).map((i) => {
      const a = phase + (i * Math.PI) / n;
      const k = i % 2 ? inner : r * (0.72 + 0.28 * random());
      return [k * Math.cos(a), k * Math.sin(a)];
    }),
  );
};

/** A jagged flash that breaks into splinters. */
export function hit(t: number, seed = 3) {
  const r = 14 + 36 * easeOut(Math.min(1, t * 2.2));
  const core = Math.max(0, 1 - t * 1.35);
  const random = seeded(seed + 11);
  const shards =
    t < 0.12
      ? ''
      : each(range(9), (i) => {
          const a = (i * TAU) / 9 + random() * 0.5;
          const d = 12 + (34 + random() * 12) * easeOut(t);
          const l = 13 * (1 - t) + 4;
          const w = 3.6 * (1 - t) + 0.9;
          const c = Math.cos(a);
          const s = Math.sin(a);
          const p = (u: number, v: number): Point => [u * c - v * s, u * s + v * c];
          return fill(
            poly([p(d - l, 0), p(d, w), p(d + l * 0.8, 0), p(d, -w)]),
            i % 3 ? '#ffc46a' : '#fff3d0',
            `opacity="${round2(Math.min(1, 2.6 - 2.6 * t))}"`,
          );
        });
  return (
    glow(0, 0, round1(52 * (1 - t * 0.5)), '#ff8a3a', round2(0.8 * (1 - t))) +
    (core
      ? fill(burst(r, r * 0.42 * core + 2, 8, 0.2, seed), '#8a1f10', `opacity="${round2(Math.min(1, core * 1.6))}"`) +
        fill(burst(r * 0.86, r * 0.36 * core + 1, 8, 0.2, seed), '#ff8f35') +
        fill(burst(r * 0.62 * core, r * 0.3 * core, 8, 0.2, seed), '#fff3d0')
      : '') +
    shards
  );
}

/** A turning ring on the ground (a loop), for the chosen figure or the reach of a skill. */
export function ring(t: number, material: Material = 'jade', r = 44) {
  const ramp = MAT[material];
  const flatten = 0.42;
  const beat = 0.75 + 0.25 * Math.cos(t * TAU);
  const onRing = (a: number, k = 1): Point => [round1(r * k * Math.cos(a)), round1(r * k * flatten * Math.sin(a))];
  const arc = (a: number, b: number, k: number) =>
    `M${onRing(a, k)}A${round1(r * k)},${round1(r * k * flatten)} 0 0 1 ${onRing(b, k)}`;
  return (
    glow(0, 0, r * 1.25, ramp.light, round2(0.62 * beat), r * 1.25 * flatten) +
    line(oval(0, 0, r, r * flatten), ramp.shade, 6, 'opacity=".75"') +
    line(oval(0, 0, r, r * flatten), ramp.light, 2.6) +
    each(range(4), (i) => {
      const a = (t * TAU) / 4 + (i * TAU) / 4;
      return (
        line(arc(a, a + 0.7, 1), ramp.rim, 3.4) +
        line(arc(a + 0.85, a + 1.25, 0.76), ramp.light, 1.8) +
        fill(diamond(...onRing(a + 0.78, 1.12), 4.6, 3), ramp.rim)
      );
    })
  );
}

const chevron = (t: number, i: number, ramp: Ramp) => {
  const s = Math.max(0, Math.min(1, t * 1.5 - i * 0.17));
  const y = -16 - 108 * s;
  const k = 20 - i * 3.6;
  return s && s < 1
    ? line(
        `M${-k},${round1(y + k * 0.7)}L0,${round1(y)}L${k},${round1(y + k * 0.7)}`,
        ramp.shade,
        7,
        `opacity="${round2(bump(s))}"`,
      ) +
        line(
          `M${-k},${round1(y + k * 0.7)}L0,${round1(y)}L${k},${round1(y + k * 0.7)}`,
          i ? ramp.light : ramp.rim,
          4,
          `opacity="${round2(bump(s))}"`,
        )
    : '';
};

/** Light rises from the ground around a figure; 100 wide, 150 high, the origin is at the feet. */
export function levelUp(t: number, material: Material = 'gold') {
  const ramp = MAT[material];
  const up = easeOut(Math.min(1, t * 1.8));
  const gone = t < 0.6 ? 1 : 1 - (t - 0.6) / 0.4;
  const h = 140 * up;
  const w = 34 * (1 - 0.55 * Math.max(0, t - 0.3));
  const random = seeded(5);
  const beam = (k: number, c: string, a: number) =>
    fill(
      `M${round1(-w * k)},0Q${round1(-w * k * 0.8)},${round1(-h * 0.5)} ${round1(-w * k * 0.5)},${round1(-h)}H${round1(w * k * 0.5)}Q${round1(w * k * 0.8)},${round1(-h * 0.5)} ${round1(w * k)},0A${round1(w * k)},${round1(w * k * 0.3)} 0 0 1 ${round1(-w * k)},0Z`,
      c,
      `opacity="${round2(a * gone)}"`,
    );
  return (
    glow(0, -40, 66, ramp.light, round2(0.6 * gone), 80) +
    beam(1, ramp.body, 0.34) +
    beam(0.62, ramp.light, 0.42) +
    beam(0.26, ramp.rim, 0.6) +
    line(
      oval(0, 0, round1(20 + 28 * up), round1(8 + 10 * up)),
      ramp.light,
      round1(5 * gone + 0.6),
      `opacity="${round2(gone)}"`,
    ) +
    each(range(10), () => {
      const x = (random() - 0.5) * 84;
      const s = (t * 1.3 + random()) % 1;
      const r = (2 + random() * 2.4) * bump(s) * gone;
      return fill(diamond(round1(x), round1(-(h + 14) * s), r, r * 1.7), ramp.rim);
    }) +
    each([0, 1, 2], (i) => chevron(t, i, ramp))
  );
}

/** Embers drifting up and to the right (a loop); w x h is the area, the origin is its lower left corner. */
export const sparks = (t: number, { w = 100, h = 100, count = 14, seed = 9, color = '#ff9c46' } = {}) => {
  const random = seeded(seed);
  return each(range(count), () => {
    const x = random() * w * 0.8;
    const sway = 3 + random() * 6;
    const ph = random();
    const s = (t + ph) % 1;
    const r = (1.3 + random() * 1.9) * (0.4 + bump(s));
    const X = x + s * w * 0.22 + Math.sin((s * 2 + ph) * TAU) * sway;
    const Y = -s * h;
    return (
      glow(round1(X), round1(Y), round1(r * 5), color, round2(0.1 + Math.round(bump(s) * 4) * 0.15)) +
      fill(diamond(X, Y, r, r * 1.25), s < 0.5 ? '#ffe9b0' : '#ffb35c', `opacity="${round2(bump(s))}"`)
    );
  });
};

/** The crescent of a blade, swung from the upper left to the lower right. */
export function slash(t: number, material: Material = 'steel') {
  const ramp = MAT[material];
  const a0 = -2.5 + 2.6 * easeOut(t);
  const a1 = a0 + 2.3 * bump(t * 0.7 + 0.2);
  const gone = round2(Math.min(1, 2.2 - 2.2 * t));
  const p = (a: number, r: number) => `${round1(r * Math.cos(a))},${round1(r * Math.sin(a))}`;
  const d = (k: number) =>
    `M${p(a0, 44)}A44,44 0 0 1 ${p(a1, 44)}A${round1(44 + k)},${round1(44 + k)} 0 0 0 ${p(a0, 44)}Z`;
  return `<g opacity="${gone}">${fill(d(70), ramp.light, 'opacity=".3"')}${fill(d(30), ramp.rim, 'opacity=".55"')}${fill(d(11), '#fffaf0')}</g>`;
}
