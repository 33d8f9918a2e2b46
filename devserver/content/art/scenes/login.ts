/*
 * Composes the login picture in stage coordinates, where (0, 0) is the stage's corner and the
 * margins have negative or larger values. `loginBackdrop` moves the whole by the margins once, so
 * the parts must not add them again. It paints from far to near: heavens, town, terrace, the
 * general, the pavilion that frames the left side, and a last darkening at the bottom. `logo` is
 * drawn separately around its own origin.
 */
import { form } from '../form';
import { text } from '../lettering';
import { oval, rect, tray } from '../paths';
import { cloud, DUSK, hanging, ridge, sky, tower } from '../scenery';
import { at, each, fill, glow, line, range, seeded, wash } from '../svg';
import { warrior } from './warrior';

// Drawn for a stage of 1280 x 720, with a margin all round for stages that are wider or taller.
const MARGIN_X = 140;

const MARGIN_Y = 120;

/**
 * 1560, the stage with both side margins.
 */
const WIDTH = 1280 + 2 * MARGIN_X;

/**
 * A band over the full width, margins included; with a plain 0 to 1280 the sides would stay empty
 * on wide stages.
 */
const across = (y: number, h: number) => rect(-MARGIN_X, y, WIDTH, h);

const FAR = { color: '#4d3050', shade: '#3d2646', rimColor: '#f2a862' };

const NEAR = { color: '#2c2038', shade: '#1e162c', rimColor: '#e08a5a' };

// x, width and tiers
const FAR_TOWERS = [
  [-70, 100, 1],
  [70, 92, 2],
  [176, 74, 1],
  [262, 110, 3],
  [372, 84, 2],
  [470, 96, 1],
  [560, 76, 2],
  [660, 120, 2],
  [770, 80, 1],
  [858, 104, 3],
  [960, 84, 1],
  [1060, 100, 2],
  [1180, 92, 1],
  [1350, 104, 3],
];

const NEAR_TOWERS = [
  [-100, 140, 2],
  [20, 130, 1],
  [130, 150, 2],
  [250, 116, 1],
  [346, 170, 3],
  [480, 130, 1],
  [590, 150, 1],
  [706, 140, 1],
  [820, 160, 2],
  [930, 130, 1],
  [1050, 170, 3],
  [1190, 150, 2],
  [1330, 150, 1],
];

/**
 * The top margin has the sky's first colour and overlaps it by 1, so no seam shows. `sky` starts
 * at x 0 and needs the shift to the left. Clouds follow the sun, so that they can cross it.
 */
const heavens = () =>
  fill(across(-MARGIN_Y, MARGIN_Y + 1), DUSK[0]) +
  at(-MARGIN_X, 0, sky(WIDTH, 470)) +
  glow(640, 300, 420, '#ffb469', 0.5) +
  wash(oval(640, 246, 206), [
    [0, '#ffe3ad'],
    [1, '#f3a35c'],
  ]) +
  line(oval(640, 246, 206), '#fff0cc', 1.6, 'opacity=".7"') +
  cloud(214, 176, 260, '#a65a56', '#8a4a58') +
  cloud(760, 316, 270, '#e08a5a', '#c97254') +
  cloud(352, 348, 250, '#e89a62', '#d98258') +
  cloud(930, 128, 210, '#7f4560', '#6b3a5a') +
  cloud(40, 330, 240, '#c97254');

/**
 * The towers' feet sink into a band that starts a little higher: far ones stand at 478 with the
 * band from 470, near ones at 540 with it from 536. The lamps are made first but added last, or
 * the near band would cover them.
 */
function town(): string {
  const random = seeded(5);
  const lamps = each(range(56), () => {
    const [x, y] = [random() * WIDTH - MARGIN_X, 548 + random() * 60];
    return glow(x, y, 16, '#ff9c46', 0.7) + fill(rect(x - 2, y - 2.4, 4, 4.8, 1), '#ffd27a');
  });
  return (
    at(-MARGIN_X, 0, ridge(WIDTH, 430, 96, 21, '#a2585a', '#ffcf8f') + ridge(WIDTH, 452, 70, 8, '#6f4058', '#f2a862')) +
    wash(across(380, 90), [
      [0, '#ffd493', 0],
      [1, '#ffd493', 0.55],
    ]) +
    each(FAR_TOWERS, ([x, w, tiers]) => tower(x, 478, w, tiers, FAR)) +
    fill(across(470, 70), FAR.color) +
    each(NEAR_TOWERS, ([x, w, tiers]) => tower(x, 540, w, tiers, NEAR)) +
    fill(across(536, 184), NEAR.shade) +
    lamps
  );
}

/**
 * The cap is 3 wider than the post on both sides and comes to a point over its middle, 18 above
 * it.
 */
const post = (x: number) =>
  form(rect(x, 588, 18, 60, 2), 'umber', { shade: 6, edge: 1.5 }) +
  form(`M${x - 3},588H${x + 21}L${x + 9},570Z`, 'umber', { shade: 5, edge: 1.5 });

/**
 * The darkness grows to `opacity` at y 720 and stays there through the bottom margin, so the
 * stage's edge leaves no step.
 */
const nightfall = (top: number, opacity: number) =>
  wash(across(top, 720 - top), [
    [0, '#0d0709', 0],
    [1, '#0d0709', opacity],
  ]) + fill(across(720, MARGIN_Y), '#0d0709', `opacity="${opacity}"`);

/**
 * Thirteen posts at intervals of 124 span x -102 to 1404, inside the margins. The rails come after
 * them and pass in front. This darkening lies under the general and the pavilion; the final one
 * covers them too, and together they leave 0.12 * 0.15, about 2 percent, of the floor's light at
 * the bottom.
 */
const terrace = () =>
  fill(across(640, 80 + MARGIN_Y), '#1a100f') +
  fill(across(640, 5), '#6b4a33') +
  fill(across(640, 1.4), '#e8b071') +
  each(range(13), (i) => post(i * 124 - 102)) +
  form(across(598, 10), 'umber', { shade: 3, edge: 1.5 }) +
  form(across(626, 7), 'umber', { shade: 3, edge: 1.5 }) +
  nightfall(560, 0.88);

function eaves(): string {
  const tile = (x: number) => {
    // Tiles lie level up to x 330 and then climb with the square of the distance, like the curved
    // corner of the roof: the last, at x 428, has y 38 - 98² / 560, about 20.9.
    const y = 38 - Math.max(0, x - 330) ** 2 / 560;
    // The rows of tiles end 10 above the top margin, so their upper ends are never seen.
    const [topX, topY] = [x - 44, -MARGIN_Y - 10];
    return (
      line(`M${x - 3},${y - 10}L${topX},${topY}`, '#4a2b20', 12) +
      line(`M${x - 8},${y - 10}L${topX - 5},${topY}`, '#8a5a3a', 1.6) +
      form(oval(x, y, 10), 'bronze', { shade: 3, edge: 1.8 }) +
      fill(oval(x - 0.6, y - 0.6, 3.8), '#573a1a')
    );
  };
  return (
    form('M-160,-130V36H330Q420,34 490,-12Q430,-30 404,-130Z', 'lacquer', { shade: 8, rim: 0 }) +
    each(range(20), (i) => tile(i * 30 - 142))
  );
}

/**
 * The brackets come every 70 and skip x 26, where the pillar stands. They rest on the beam at y
 * 56, and the eaves are painted over their tops. The lanterns hang from y 76, the beam's lower
 * edge.
 */
const pavilion = () =>
  glow(190, 150, 330, '#ff9a45', 0.5) +
  form(rect(26, -10, 44, 700), 'vermilion', { shade: 18, rim: 2.4 }) +
  each([86, 640], (y) => form(rect(22, y, 52, 12, 2), 'gold', { shade: 4, edge: 2 })) +
  form(rect(14, 664, 68, 60, 4), 'stone', { shade: 14, rim: 2 }) +
  form(rect(-160, 56, 544, 20), 'vermilion', { shade: 8, rim: 2 }) +
  line('M-160,66H384', '#f0c765', 1.6, 'stroke-dasharray="18 10" opacity=".7"') +
  each([-114, -44, 96, 166, 236, 306, 376], (x) =>
    form(`M${x - 8},56V48H${x + 8}V56ZM${x - 20},48V40H${x + 20}V48Z`, 'jade', { shade: 3, edge: 1.8 }),
  ) +
  eaves() +
  at(0, 76, hanging(176, 34, 1.2) + hanging(312, 14, 0.76));

/** Dusk over the city from a terrace, 1560 x 960; the sun behind the logo lies 114 above the middle. */
export const loginBackdrop = () =>
  at(
    MARGIN_X,
    MARGIN_Y,
    heavens() +
      town() +
      terrace() +
      glow(1070, 420, 260, '#ffb469', 0.3) +
      at(946, 178, warrior(), 0.96) +
      pavilion() +
      nightfall(630, 0.85),
  );

function logoCharacter(character: string, x: number): string {
  // Outline and face share one colour, so each layer is a solid silhouette, thicker by its
  // outline.
  const layer = (dx: number, dy: number, color: string, outline: number, attributes = '') =>
    text(x + dx, dy, character, {
      size: 136,
      carved: true,
      align: 'middle',
      color,
      outline,
      outlineColor: color,
      attributes,
    });
  // From back to front: a pale, half clear halo, a red copy moved by (2, 3) as a shadow, and the
  // dark character itself.
  return layer(0, 0, '#ffe9bd', 9, 'opacity=".5"') + layer(2, 3, '#8c3420', 3) + layer(0, 0, '#2b0c0b', 3);
}

/** The game's name around its origin: x -210 to 210, y -75 to 115. */
export const logo = () =>
  each([...'烽燈錄'], (character, i) => logoCharacter(character, (i - 1) * 134)) +
  line('M-120,94H-48M48,94H120', '#6d2a1c', 2) +
  at(
    -36,
    77,
    form(tray(0, 0, 72, 34, 5), 'vermilion', { shade: 5, edge: 1.6 }) +
      text(36, 17, '山河', { size: 22, carved: true, align: 'middle', color: '#ffe2b4', outline: 0, spacing: 3 }),
  );
