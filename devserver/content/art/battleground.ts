/*
 * Draws the battle ground and two kinds of obstacle as strings of SVG markup. `field` turns its
 * count of tiles into pixels, then stacks ground, patches, road and marks inside one clip and lays
 * the grid over them. The helpers for patches and marks draw from the same seeded generator as
 * `field`, so the order of these calls decides what a seed looks like.
 */
import { form } from './form';
import { oval, poly, rect } from './paths';
import { clip, fill, line, range, round1, seeded } from './svg';

/**
 * Gives one patch for about 18 tiles: the default 24 x 13 field has 312 tiles and gets 17, a field
 * under 9 tiles gets none.
 */
const groundPatches = (tiles: number, width: number, height: number, patch: string, random: () => number) =>
  range(Math.round(tiles / 18))
    .map(() => {
      const x = random() * width;
      const y = random() * height;
      const r = 40 + random() * 60;
      const c = random() < 0.7 ? patch : '#3c2a1930';
      const lobe = (i: number) =>
        oval(
          round1(x + (i - 1) * r * 0.9),
          round1(y + (random() - 0.5) * r * 0.5),
          round1(r * (i === 1 ? 1 : 0.7)),
          round1(r * (i === 1 ? 0.42 : 0.3)),
        );
      // One path holds all three lobes, so a translucent colour does not darken where they
      // overlap.
      return fill(lobe(0) + lobe(1) + lobe(2), c);
    })
    .join('');

const groundMarks = (cols: number, rows: number, w: number, h: number, random: () => number) =>
  range(cols * rows)
    .map((i) => {
      const x = round1(((i % cols) + 0.15 + random() * 0.6) * w);
      const y = round1((Math.floor(i / cols) + 0.3 + random() * 0.5) * h);
      // Drawn even for a tile that stays empty, so each tile uses three random numbers and
      // changing the thresholds moves no mark.
      const v = random();
      return v < 0.55
        ? ''
        : v < 0.78
          ? line(`M${x},${y}l-2,-5M${x + 2},${y}l.6,-7M${x + 4},${y}l3,-5`, v < 0.66 ? '#8c8a5c' : '#3f4234', 1.5)
          : fill(`M${x},${y}l3,-2.6h${round1(2 + v * 3)}l3,2.6Z`, '#4a3b30');
    })
    .join('');

/**
 * The battle ground under a faint grid of tiles, quiet so that the figures stand out.
 * `grid` is the lines' opacity, `way` how far down the road runs.
 */
export function field(
  cols = 24,
  rows = 13,
  { w = 50, h = 40, seed = 7, base = '#66533f', patch = '#5a5640', road = '#78624c', grid = 0.3, way = 0.5 } = {},
) {
  const random = seeded(seed);
  const width = cols * w;
  const height = rows * h;
  // Two numbers are dropped here; without these calls the later draws would shift and a given seed
  // would show another field.
  random();
  random();
  const patches = groundPatches(cols * rows, width, height, patch, random);
  const y0 = height * way;
  // Starts and ends 20 px outside the field, so the clip hides the ends of the road. The 16 px
  // stroke over the dashed 22 px one leaves a 3 px rut on either side.
  const track = `M-20,${y0}C${width * 0.2},${y0 - h * 1.2} ${width * 0.3},${y0 + h * 1.3} ${width * 0.5},${y0 + h * 0.3}S${width * 0.8},${y0 - h} ${width + 20},${y0 + h * 0.4}`;
  const marks = groundMarks(cols, rows, w, h, random);
  const lines =
    range(cols + 1)
      .map((c) => `M${c * w},0V${height}`)
      .join('') +
    range(rows + 1)
      .map((r) => `M0,${r * h}H${width}`)
      .join('');
  return (
    clip(
      rect(0, 0, width, height),
      fill(rect(0, 0, width, height), base) +
        patches +
        line(track, '#22150a38', 62) +
        line(track, road, 56) +
        line(track, '#22150a22', 22, 'stroke-dasharray="46 14"') +
        line(track, road, 16) +
        marks,
    ) + line(lines, '#140d0c', 1, `stroke-opacity="${grid}"`)
  );
}

export const rock = (r = 16) =>
  fill(oval(5, 1, r * 1.3, r * 0.4), '#04050c', 'opacity=".4"') +
  form(
    poly([
      [-r, 2],
      [-r * 0.8, -r * 0.7],
      [-r * 0.1, -r * 1.15],
      [r * 0.6, -r * 0.8],
      [r * 1.1, 1],
      [r * 0.3, 5],
      [-r * 0.5, 5],
    ]),
    'stone',
    { shade: r * 0.4, light: r * 1.1, edge: 1.5 },
  );

/** Sharpened stakes. */
export const stakes = (w = 100) =>
  fill(rect(0, -2, w + 8, 8, 4), '#04050c', 'opacity=".4"') +
  line(`M0,-14H${w}`, '#170b06', 7) +
  line(`M0,-15H${w}`, '#714525', 4) +
  Array.from({ length: Math.round(w / 12) }, (_, i) =>
    form(`M${i * 12},4L${i * 12 + 3},-30L${i * 12 + 7},-38L${i * 12 + 11},-29L${i * 12 + 9},4Z`, 'wood', {
      shade: 4,
      edge: 1.3,
      rim: 1,
    }),
  ).join('');
