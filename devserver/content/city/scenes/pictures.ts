/*
 * Gathers the still pictures of the home city, the campaign map and the loading clouds into one
 * list, whose rows give a path, a size and a painter. Painters get the size and return the drawing
 * as text, though several here use fixed coordinates and fit only the size in their row. Buildings
 * and region maps come from the same tables that feed the game data, so pictures and data stay in
 * step. Small parts are grouped into two sheets.
 */
import { at, each, fill, form, glow, line, oval, range, rect, seeded, transformed, translucent, wash } from '../../art';
import { arrow, card, inset, layered, plate, sheet } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { REGION_SIZE, regionRows } from './campaign';
import { homeCity } from './homeCity';
import { buildPictures, gatehouse, HOME } from './homePlan';
import { flag } from './life';
import { CITY_PICTURES, regionMap } from './regionMap';

/**
 * Both figures are opacities of one dark colour: `shade(0, 0.8)` is clear at the top and darkens
 * downwards.
 */
const shade =
  (top: number, bottom: number): Painter =>
  (w, h) =>
    wash(rect(0, 0, w, h), [
      [0, '#120b16', top],
      [1, '#120b16', bottom],
    ]);

/** The first moonlight, from beyond the upper right corner. */
const moonlight: Painter = (w, h) => glow(w, 0, w, '#b9b4f0', 0.2, h);

/**
 * Middle and radius of each lobe, as shares of the cloud's half width. The outermost reach 0.68 +
 * 0.32 = 1 to the right and -1 to the left, which is what makes `r` the half width.
 */
const LOBES = [
  [-0.66, 0.14, 0.34],
  [0.68, 0.16, 0.32],
  [-0.3, -0.14, 0.42],
  [0.2, -0.16, 0.46],
  [-0.2, 0.24, 0.36],
  [0.3, 0.24, 0.36],
];

/** A cloud of round lobes with a lit top and a scroll in it; `r` is half its width. */
function billow(x: number, y: number, r: number, body: string, rim: string): string {
  // The lobes are laid down twice, first in the rim colour and then in the body colour 2 px right
  // and 3 px down, which leaves a lit edge at the upper left.
  const lobes = (color: string) => each(LOBES, ([u, v, size]) => fill(oval(u * r, v * r, size * r), color));
  // Drawn in units of `r` and scaled with it, line width included: 0.022 becomes 2.2 px for a
  // radius of 100.
  const scroll = 'M-.3,.2C-.6,.2 -.56,-.2 -.3,-.16C-.14,-.12 -.2,.06 -.32,0M-.3,.2C0,.22 .1,.06 .4,.14';
  return at(x, y, lobes(rim) + at(2, 3, lobes(body)) + at(0, 0, line(scroll, rim, 0.022), r));
}

/** Stands over the stage's height; two of them, pushed together, hide nearly all of it. */
const cloudBank: Painter = (w, h) => {
  const random = seeded(5);
  const tones = ['#cdb2ae', '#e2cbbd', '#bfa3a8'];
  return each(range(10 * 6), (i) => {
    const r = 84 + random() * 26;
    // At a width of 800 the middles lie between 112 and 686. With a radius below 110 no cloud is
    // cut off at the sides, while the first and last rows spill over the top and bottom.
    const x = 112 + ((i % 6) * (w - 270)) / 5 + random() * 44;
    return billow(x, (Math.floor(i / 6) * h) / 9 + random() * 30 - 15, r, tones[Math.floor(random() * 3)], '#fff0d8');
  });
};

const driftingCloud: Painter = () =>
  translucent(
    0.3,
    each(
      [
        [210, 76, 92],
        [320, 92, 84],
        [110, 118, 88],
        [400, 126, 80],
        [250, 132, 100],
      ],
      ([x, y, r]) => billow(x, y, r, '#e2cbbd', '#fff0d8'),
    ),
  );

/**
 * Opacity falls from 1 to 2/13 round the circle; dividing by 13 instead of 12 keeps the last bar
 * visible.
 */
const spinner: Painter = () =>
  fill(oval(60, 60, 58), '#140b09', 'fill-opacity=".8"') +
  each(range(12), (i) =>
    transformed(`rotate(${i * 30} 60 60)`, fill(rect(57, 5, 6, 13, 3), '#f0c765', `fill-opacity="${1 - i / 13}"`)),
  );

const pageKey = (towards: 'left' | 'right'): Painter =>
  layered(
    () => form(oval(28, 28, 25), 'bronze', { shade: 3 }) + form(oval(28, 28, 20), 'lacquer', { shade: 3, edge: 1 }),
    inset(16, arrow(towards)),
  );

/**
 * `cityMap` gives both the file name and the region to paint. Skins 102 and 103 reuse the second
 * and first city pictures, and the flag is its animation held at time 0.2.
 */
export const scenePictures: PictureRow[] = [
  ['map/city/mainCity/mainCity.jpg', HOME.width, HOME.height, homeCity],
  ['map/city/mainCity/fog.png', 16, 139, shade(0, 0.8)],
  ['map/city/mainCity/sky.png', 16, 130, shade(0.8, 0)],
  ['map/city/mainCity/light.png', 707, 400, moonlight],
  ...buildPictures,
  ...Object.values(regionRows).map(
    ({ cityMap }): PictureRow => [
      `map/city/map/${cityMap}.jpg`,
      REGION_SIZE.width,
      REGION_SIZE.height,
      regionMap(cityMap),
    ],
  ),
  ...sheet('citySkin', [
    ...CITY_PICTURES.map((paint, index): PictureRow => [`${index + 1}`, 220, 200, paint]),
    ['102', 220, 200, CITY_PICTURES[1]],
    ['103', 220, 200, CITY_PICTURES[0]],
    ['flag', 54, 80, () => at(5, 76, flag('vermilion')(0.2))],
  ]),
  ['cityInfoPanel_json.card_png', 280, 384, layered(card(), () => glow(140, 124, 130, '#ff9a45', 0.45, 96))],
  ['image/loadingCloud/1.png', 800, 480, cloudBank],
  ['cloud_loading_png', 120, 120, spinner],
  ...sheet('mainCity', [
    ['plate_plain', 64, 44, plate('lacquer')],
    ['plate_jade', 64, 44, plate('jade')],
    ['plate_vermilion', 64, 44, plate('vermilion')],
    ['plate_closed', 64, 44, plate('ash')],
    ['page_left', 56, 56, pageKey('left')],
    ['page_right', 56, 56, pageKey('right')],
    ['cloud', 500, 200, driftingCloud],
    [
      'cloud_shadow',
      200,
      80,
      () => fill(oval(80, 34, 76, 26) + oval(124, 48, 72, 26), '#05080b', 'fill-opacity=".18"'),
    ],
    ['build_10', 300, 320, gatehouse],
  ]),
];
