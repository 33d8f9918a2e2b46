import { FunctionId } from '#protocol';
import {
  at,
  banner,
  block,
  building,
  emblem,
  fill,
  glow,
  groundShadow,
  hall,
  iso,
  isoPoly,
  lamp,
  type Point,
  spot,
} from '../../art';
import type { PictureRow } from '../../types';

export const HOME = { width: 2324, height: 1559, horizon: 372 };
/** Picture pixels for one of the kit's: at the camera's usual 0.8 the kit shows at its own size. */
export const ZOOM = 1.25;
export const ORIGIN: Point = [980, 631];

/** From the ground plan to the picture. */
export function onPicture(x: number, y: number): Point {
  const [u, v] = iso(x, y);
  return [Math.round(ORIGIN[0] + ZOOM * u), Math.round(ORIGIN[1] + ZOOM * v)];
}

const shrine = () =>
  hall({
    storeys: [
      [48, 38, 40],
      [30, 24, 28],
    ],
    material: 'plum',
  });

const guildHall = () =>
  hall({
    storeys: [
      [56, 36, 42],
      [42, 24, 28],
    ],
    material: 'vermilion',
    wall: 'wood',
    bays: 7,
  }) + spot(62, 56, banner('盟', 66, 'silk'));

const honourTower = () =>
  groundShadow(42, 42) +
  block(42, 42, 0, 30, 'stone') +
  at(0, -28, hall({ storeys: [[26, 26, 36]], base: 0, material: 'gold', trim: 'vermilion', bays: 3, spire: true })) +
  spot(-30, 43, lamp(12), 28) +
  spot(30, 43, lamp(12), 28);

/** A beacon on a high terrace, which calls all armies against one foe. */
const beaconTerrace = () =>
  groundShadow(38, 38) +
  block(38, 38, 0, 14, 'stone') +
  spot(-30, -30, banner('討', 60, 'vermilion'), 14) +
  at(0, -13, block(22, 22, 0, 26, 'steel')) +
  at(0, -37, block(13, 13, 0, 10, 'umber')) +
  glow(0, -70, 46, '#ff9c46', 0.55) +
  at(-22, -90, emblem('flame'), 0.44) +
  spot(30, -30, banner('逆', 60, 'vermilion'), 14) +
  spot(-30, 38, lamp(11), 14) +
  spot(30, 38, lamp(11), 14);

interface Plot {
  name: string;
  systemId: number;
  uiCode: number;
  draw(): string;
  /** On the ground plan: its middle, and half its width and depth. */
  ground: readonly [x: number, y: number, halfWidth: number, halfDepth: number];
  /** How far it rises over its middle, in the kit's pixels. */
  top: number;
  /** How far its name stands from the front corner, in picture pixels. */
  nameShift: Point;
}

const plot = (
  name: string,
  systemId: number,
  uiCode: number,
  draw: Plot['draw'],
  ground: Plot['ground'],
  top: number,
  nameShift: Point = [16, 0],
) => ({
  name,
  systemId,
  uiCode,
  draw,
  ground,
  top,
  nameShift,
});
const kit = (name: Parameters<typeof building>[0]) => () => building(name);

/** By building id, from 1. */
export const PLOTS: readonly Plot[] = [
  plot('王宮', FunctionId.FUNOPEN_PALACE, 6001, kit('palace'), [0, 0, 128, 98], 205),
  plot('秘境', FunctionId.FUNOPEN_DUP_EXP, 800, shrine, [-300, -10, 64, 54], 150),
  plot('試煉塔', FunctionId.FUNOPEN_DUP_CHALLENGE, 700, kit('pagoda'), [-262, 206, 54, 54], 215, [-40, -30]),
  plot('糧倉', FunctionId.FUNOPEN_CITY_TAX, 3101, kit('granary'), [-110, 290, 64, 54], 100),
  plot('酒館', FunctionId.FUNOPEN_PUB, 500, kit('tavern'), [104, 280, 68, 56], 150),
  plot('出城', FunctionId.FUNOPEN_GO_CITY, 4001, kit('gate'), [0, 470, 98, 36], 140, [40, -24]),
  plot('演武場', FunctionId.FUNOPEN_ARENA, 600, kit('barracks'), [250, -240, 78, 64], 110, [-64, 0]),
  plot('軍團', FunctionId.FUNOPEN_GUILD, 1901, guildHall, [470, -150, 72, 54], 150, [16, -120]),
  plot('鐵匠鋪', FunctionId.FUNOPEN_BUILD_STRENG, 1301, kit('forge'), [310, -10, 66, 58], 175, [-40, 0]),
  plot('群英榜', FunctionId.FUNOPEN_RANK, 2001, honourTower, [30, -250, 46, 46], 140),
  plot('市集', FunctionId.FUNOPEN_WORLD, 1701, kit('market'), [262, 206, 68, 52], 80, [0, -44]),
  plot('討逆台', FunctionId.FUNOPEN_BI_WU, 2501, beaconTerrace, [96, 388, 40, 40], 120, [0, -8]),
];

/** A building's picture: its size, and how far down in it the middle of the ground plan lies. */
function frameOf({ ground: [, , halfWidth, halfDepth], top }: Plot) {
  const reach = halfWidth + halfDepth + 26;
  const groundY = Math.round(top * ZOOM);
  return { width: 2 * Math.ceil(reach * 0.88 * ZOOM), height: groundY + Math.ceil(reach * 0.44 * ZOOM), groundY };
}

export const buildRows = Object.fromEntries(
  PLOTS.map((it, index) => {
    const [x, y, halfWidth, halfDepth] = it.ground;
    const [posX, groundY] = onPicture(x, y);
    const frame = frameOf(it);
    const posY = Math.round(groundY - frame.groundY + frame.height / 2);
    const namePosY = Math.round(groundY + (halfWidth + halfDepth) * 0.44) + it.nameShift[1];
    const { name, systemId, uiCode } = it;
    return [index + 1, { systemId, name, posX, posY, ui_code: uiCode, namePosX: posX + it.nameShift[0], namePosY }];
  }),
);

export const buildPictures = PLOTS.map((it, index): PictureRow => {
  const { width, height, groundY } = frameOf(it);
  return [`map/city/build/${index + 1}.png`, width, height, () => at(width / 2, groundY, it.draw(), ZOOM)];
});

/** Where the high street runs through the gatehouse. */
export const GATEHOUSE_GROUND = [722, 119, 76, 40] as const;

const ARCH = [-18, 0, 18, 0, 18, 30, 11, 40, 0, 43, -11, 40, -18, 30];

/** The picture's corner lies at (1510, 855) of the city. */
export function gatehouse(): string {
  const [x, y] = onPicture(GATEHOUSE_GROUND[0], GATEHOUSE_GROUND[1]);
  const arch = ARCH.flatMap((across, i) => (i % 2 ? [] : [[84, across, ARCH[i + 1]] as const]));
  const tower = hall({ storeys: [[56, 22, 34]], base: 0, material: 'silk', bays: 7, ribs: 17, eave: 11 });
  const lamps = [-44, 0, 44].map((along) => spot(along, 36, lamp(13), 40)).join('');
  const body = groundShadow(84, 34) + block(84, 34, 0, 54, 'stone', '#6a5a50') + fill(isoPoly(arch), '#0c0708');
  return at(x - 1510, y - 855, body + glow(74, 22, 22, '#ff9c46', 0.5) + at(0, -50, tower) + lamps, ZOOM);
}
