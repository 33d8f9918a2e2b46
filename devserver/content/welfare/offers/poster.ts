import * as kit from '../../art';
import { at, clip, each, fill, form, glow, line, MAT, type Material, oval, rect, tray, UI, wash } from '../../art';

// The parts that the sales pages share: a dusk scene in a bronze frame, a herald, treasure, and a headline.

export interface Scene {
  /** The colour of the night above the dusk. */
  tint: Material;
  /** The middle of the sun, behind whoever stands at the left. Without a reach it grows with the picture. */
  sun: readonly [x: number, y: number, reach?: number];
  seed: number;
}

/** Dusk over the city under a wheel of rays, framed. */
export function scene(w: number, h: number, { tint, sun: [x, y, reach = h], seed }: Scene): string {
  const { line: night, shade, body } = MAT[tint];
  const whole = tray(4, 4, w - 8, h - 8, 16);
  const random = kit.seeded(seed * 7919);
  const dark = { color: '#1c1016', shade: '#120a0e', rimColor: '#c46d52', lit: '#3d2118' };
  const towers = each(kit.range(8), (i) =>
    kit.tower(((i + random() * 0.7) * w) / 7.6, h + 12, Math.min(h * 0.42, 96 + random() * 60), 1 + (i % 3), dark),
  );
  const picture =
    wash(rect(0, 0, w, h), [
      [0, night],
      [0.4, shade],
      [0.7, body],
      [0.92, '#f2a862'],
    ]) +
    at(x, y, kit.rays(0.3, reach * 0.95)) +
    fill(oval(x, y, reach * 0.27), '#ffdb9b', 'opacity=".8"') +
    line(oval(x, y, reach * 0.3), '#ffdb9b', 2, 'opacity=".5"') +
    kit.translucent(0.22, kit.cloud(w * 0.42, h * 0.07, 170, '#ffdb9b') + kit.cloud(w * 0.8, h * 0.2, 200, '#ffdb9b')) +
    kit.ridge(w, h * 0.86, h * 0.26, seed * 13, shade, '#f2a862', h * 0.2) +
    kit.ridge(w, h * 0.95, h * 0.17, seed * 29, night, '#c46d52', h * 0.1) +
    towers;
  return clip(whole, picture) + border(w, h);
}

function border(w: number, h: number): string {
  const { bronze } = MAT;
  const edge = tray(4, 4, w - 8, h - 8, 16);
  return (
    line(edge, bronze.line, 8) +
    line(edge, bronze.body, 4.5) +
    line(kit.trayLit(3, 3, w - 6, h - 6, 16), bronze.rim, 1.4) +
    line(tray(12, 12, w - 24, h - 24, 14), bronze.light, 1, 'opacity=".45"')
  );
}

/** One of the sample generals, 200 x `scale` high from the top of his head, cut off at `bottom`. */
export function herald(name: string, x: number, y: number, scale: number, bottom: number): string {
  const look = kit.GENERALS.find((general) => general.name === name);
  if (!look) throw new Error(`No general is called ${name}`);
  return clip(rect(0, 0, 2 * x + 60, bottom), at(x - 50 * scale, y, kit.half(look), scale));
}

const object = (name: kit.EmblemName, x: number, y: number, scale: number, degrees = 0) =>
  at(x - 50 * scale, y - 50 * scale, kit.transformed(kit.turn(degrees), kit.emblem(name)), scale);

/** A heap of gold around a centrepiece, 400 x 170; the origin is the middle of its foot. */
export const treasure = (centrepiece: kit.EmblemName = 'chest') =>
  glow(0, -70, 200, UI.lamp, 0.55, 110) +
  kit.thin(0.8, () =>
    [
      form('M-196,0C-180,-62 -110,-84 0,-88C110,-84 180,-62 196,0Z', 'gold', { shade: 16 }),
      each([-150, -108, -62, 66, 112, 152], (x, i) => object('coin', x, Math.abs(x) * 0.24 - 92, 0.46, i * 37)),
      object('jar', -122, -58, 0.95, -8),
      object('bi', 124, -54, 0.86, 10),
      object(centrepiece, 0, -76, 1.6),
      object('ingot', -164, -22, 0.68, -10),
      object('ingot', 164, -22, 0.68, 9),
      object('ingot', -84, -24, 0.82, 6),
      object('gem', 92, -22, 0.54, 14),
      object('coin', 48, -14, 0.38),
    ].join(''),
  ) +
  each(
    [
      [-70, -128, 13],
      [86, -112, 10],
      [-158, -84, 9],
      [160, -70, 12],
    ],
    ([x, y, radius]) => kit.glint(x, y, radius),
  );

/** Large carved words, centred on the origin, over a vermilion board with the promise. */
export function headline(words: string, promise: string, size = 68): string {
  const width = kit.textWidth(promise, 22, 'carved') + 96;
  return (
    glow(0, 0, size * 3.4, '#ff9a45', 0.5, size) +
    kit.digits(0, 0, words, { size, align: 'middle', spacing: size * 0.1 }) +
    at(-width / 2, size * 0.62, kit.plate(width, 38, '', { material: 'vermilion' })) +
    kit.text(0, size * 0.62 + 19, promise, { size: 22, carved: true, align: 'middle', color: '#fff0cf' })
  );
}

/** Calms the scene where cells and words will lie. */
export const tableTop = (x: number, y: number, w: number, h: number) =>
  fill(tray(x, y, w, h, 10), UI.well, 'opacity=".8"') + line(tray(x, y, w, h, 10), MAT.bronze.body, 1.6);

/** Three carved beasts under spread wings, 300 x 370; the origin is the middle of its foot. */
export function totemPole(): string {
  const feather = 'M0,0C26,-24 78,-34 128,-30C104,2 48,16 0,0Z';
  const wing = () =>
    each(
      [
        [24, 0.72],
        [4, 0.88],
        [-16, 1],
      ],
      ([degrees, scale], i) =>
        form(feather, i === 1 ? 'vermilion' : 'gold', {
          shade: 7,
          transform: `translate(34 -262) rotate(${degrees}) scale(${scale})`,
        }),
    ) + form('M20,-300C44,-312 50,-338 40,-362C72,-338 68,-300 44,-280Z', 'paper', { shade: 6 });
  const side = () =>
    form('M8,-8L42,-22L38,-2L12,2Z', 'paper', { shade: 2 }) +
    fill(oval(24, -7, 5), UI.ink) +
    form('M4,-16L46,-36L44,-24L8,-10Z', 'gold', { shade: 3, edge: 1.4 }) +
    form('M16,17H28L23,36Z', 'paper', { shade: 2, edge: 1.2 });
  const beast = (y: number, material: Material) =>
    at(
      0,
      y,
      form(rect(-54, -44, 108, 88, 16), material, { shade: 14 }) +
        fill(rect(-34, 16, 68, 16, 7), UI.ink) +
        side() +
        kit.mirrored(side) +
        form('M0,-14L11,10H-11Z', 'gold', { shade: 3, edge: 1.4 }) +
        form(rect(-60, 40, 120, 11, 4), 'gold', { shade: 4 }),
    );
  return (
    wing() +
    kit.mirrored(wing) +
    form('M-104,0L-90,-22H90L104,0Z', 'stone', { shade: 7 }) +
    form('M-80,-22L-70,-40H70L80,-22Z', 'stone', { shade: 6 }) +
    beast(-88, 'bronze') +
    beast(-178, 'jade') +
    beast(-268, 'vermilion') +
    form(kit.diamond(0, -322, 15, 24), 'jade', { shade: 6 })
  );
}
