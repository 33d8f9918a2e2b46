/*
 * Draws the buildings and bandit camps that stand on the map. Each drawing is a string laid out
 * around the origin, which `site` moves to the middle of the picture. `spot` takes positions on
 * the ground plan, and later parts cover earlier ones, so far things come before near ones.
 * `SITES` ties the drawings to the model names that the rows use.
 */
import * as kit from '../art';
import { at, block, each, emblem, fill, hall, iso, line, MAT, type Material, oval, range, spot } from '../art';
import { sheet } from '../art/painters';
import type { Painter, PictureRow } from '../types';

/**
 * As wide as a tile but 240 high against 128, which leaves 56 above the tile for roofs and
 * banners.
 */
const SIZE = { width: 256, height: 240 };

/** The middle of the ground lies in the middle of the picture, which the client puts on the middle of the tile. */
const site =
  (draw: () => string): Painter =>
  (w, h) =>
    at(w / 2, h / 2, draw());

/**
 * The slab is 4 high, and so what stands on it passes 4 as the last argument of `spot`. The two
 * have to change together.
 */
const yard = (material: Material, cap: string) => block(60, 60, 0, 4, material, cap);

const cottage = (halfWidth: number, material: Material) =>
  hall({
    storeys: [[halfWidth, 16, 26]],
    base: 0,
    material,
    wall: 'wood',
    trim: 'wood',
    rise: 22,
    eave: 8,
    bays: 3,
    ribs: 9,
  });

/** A hill with a timbered gallery, and what it yields beside it. */
const mine = (metal: 'gold' | 'steel') => () =>
  yard('stone', '#5d544c') +
  spot(
    -10,
    -12,
    fill('M-74,6L-52,-44L-18,-72L16,-58L52,-30L72,10Q0,40 -74,6Z', MAT.stone.shade) +
      fill('M-74,6L-52,-44L-18,-72L-6,-24L-26,26Q-54,22 -74,6Z', MAT.stone.body) +
      line('M-74,6L-52,-44L-18,-72', MAT.stone.rim, 1.8) +
      fill('M-10,20V-14Q8,-34 26,-14V20Z', '#0c0708') +
      line('M-12,22V-16M28,22V-16M-18,-17H34', MAT.wood.line, 9) +
      line('M-12,22V-16M28,22V-16M-18,-17H34', MAT.wood.light, 5) +
      at(8, -28, kit.lamp(11)),
    4,
  ) +
  each(
    [
      [34, 34],
      [18, 50],
      [46, 46],
    ],
    ([x, y]) => spot(x, y, at(-17, -24, emblem('ingot', metal), 0.34), 4),
  );

const rail = (from: kit.Point, to: kit.Point) => {
  // Only the ends are projected; the posts are then spaced along the straight line between them in
  // the picture.
  const [[x0, y0], [x1, y1]] = [iso(...from), iso(...to)];
  // Five posts divide the rail into four equal parts, with i / 4 running from 0 to 1 so that both
  // ends get one.
  const posts = each(range(5), (i) => {
    const [x, y] = [x0 + ((x1 - x0) * i) / 4, y0 + ((y1 - y0) * i) / 4];
    return `M${x},${y}V${y - 17}`;
  });
  // Posts and both rails form a single path, so the dark stroke below outlines the fence as a
  // whole and draws no edges across the joints.
  const path = `${posts}M${x0},${y0 - 13}L${x1},${y1 - 13}M${x0},${y0 - 6}L${x1},${y1 - 6}`;
  return line(path, MAT.wood.line, 4.4) + line(path, MAT.wood.light, 2.2);
};

/**
 * The foot lies at the origin, so `spot` sets the stack down on its ground point.
 */
const haystack = () => kit.form('M-16,0Q-15,-23 0,-31Q15,-23 16,0Q0,9 -16,0Z', 'gold', { shade: 6, edge: 1.3 });

/**
 * The two rails that meet at the far corner come first and the two near ones last; otherwise the
 * animals and the cottage would cover the fence in front of them.
 */
const pasture = () =>
  yard('wood', '#56703f') +
  rail([-56, -56], [56, -56]) +
  rail([-56, -56], [-56, 56]) +
  spot(-24, -28, cottage(26, 'russet'), 4) +
  spot(36, -30, haystack(), 4) +
  spot(-34, 40, at(-24, -44, emblem('horse'), 0.48), 4) +
  spot(28, 26, at(-24, -44, emblem('horse'), 0.48), 4) +
  rail([56, -56], [56, 56]) +
  rail([-56, 56], [56, 56]);

/**
 * Listed from the far corner to the near one, so that the grain covers the silos where they
 * overlap.
 */
const storehouse = () =>
  yard('stone', '#7b685c') +
  spot(-24, -26, kit.silo(24, 38), 4) +
  spot(30, -24, kit.silo(22, 32), 4) +
  spot(-26, 32, kit.silo(22, 32), 4) +
  spot(34, 36, at(-20, -34, emblem('grain'), 0.42), 4);

/**
 * The terrace is 20 high on a yard of 4: the hall is lifted by 20 within a spot already at 4, and
 * the banner stands at 24. The big city has two storeys where the small one has a single, larger
 * one.
 */
const town = (isBig: boolean) => () =>
  yard('stone', '#6a5a50') +
  spot(
    0,
    0,
    block(56, 56, 0, 20, 'stone', '#7a675a') +
      at(
        0,
        -20,
        hall({
          storeys: isBig
            ? [
                [38, 30, 28],
                [25, 18, 22],
              ]
            : [[32, 26, 30]],
          base: 3,
          material: isBig ? 'jade' : 'silk',
          rise: 28,
          eave: 11,
          bays: 5,
          ribs: 11,
          trim: isBig ? 'gold' : 'bronze',
          steps: 8,
        }),
      ),
    4,
  ) +
  spot(-52, 54, kit.banner(isBig ? '都' : '城', 50), 24);

/**
 * All outlines scale with `size`: at 30 the top lies 37.5 above the foot and the sides reach 30
 * either way. The dark opening goes on last, over the cloth.
 */
const tent = (size: number, material: Material) =>
  fill(oval(3, 2, size * 1.1, size * 0.4), '#120f18', 'opacity=".4"') +
  kit.form(`M0,${-size * 1.25}L${size},0Q0,${size * 0.55} ${-size},0Z`, material, { shade: size * 0.4, edge: 1.6 }) +
  fill(`M-2,${-size * 0.6}L${size * 0.26},${size * 0.26}H${-size * 0.36}Z`, '#0c0708');

/**
 * Takes the first `tents` of three places, so two tents leave the near left one free, and a number
 * above three adds nothing. There is no yard here, hence no lift in `spot`.
 */
const camp = (tents: number, material: Material) => () =>
  fill(oval(0, 4, 88, 44), '#4a3a2a') +
  each(
    [
      [-26, -28],
      [30, -22],
      [-32, 30],
    ].slice(0, tents),
    ([x, y]) => spot(x, y, tent(30, material)),
  ) +
  spot(26, 30, kit.glow(0, -8, 46, '#ff9a45', 0.8) + at(-13, -26, emblem('flame'), 0.27)) +
  spot(0, 6, kit.banner('寇', 74, material === 'russet' ? 'vermilion' : 'plum'));

/**
 * The keys are the `model` values of the building and bandit rows, and they name the pictures. A
 * renamed key must be renamed there too.
 */
const SITES: Record<string, () => string> = {
  silverMine: mine('steel'),
  goldMine: mine('gold'),
  pasture,
  storehouse,
  bigCity: town(true),
  city: town(false),
  outlaws: camp(2, 'russet'),
  stronghold: camp(3, 'umber'),
};

export const sitePictures: PictureRow[] = sheet(
  'sandtable_item',
  Object.entries(SITES).map(([name, draw]) => [name, SIZE.width, SIZE.height, site(draw)]),
);
