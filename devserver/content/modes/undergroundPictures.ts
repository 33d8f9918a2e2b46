/*
 * Paints the dungeon's map pictures and the pieces of its interface. The floor plans supply tile
 * positions, `cornerOf` turns them into pixels, and `floorPicture` prepares each map's rocks and
 * slabs as the module loads, so its painter only has to join finished strings. The exported rows
 * pair each key and size with such a painter.
 */
import * as kit from '../art';
import { at, clip, each, fill, glow, line, MAT, rect, round1, UI } from '../art';
import * as paint from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { COLUMNS, FLOORS, type SampleFloor } from './undergroundFloors';

/**
 * Twenty tiles of 72 and a margin of 396 on both sides: 1440 + 792 = 2232. Change one and the grid
 * no longer fills the square evenly.
 */
const MAP = 2232;
const TILE = 72;
const MARGIN = 396;
const SLABS = ['#4f4540', '#564b45', '#4a413d'];

/**
 * Position 149 is column 9 of row 7, so its corner lies at 1044, 900.
 */
const cornerOf = (pos: number) => [MARGIN + (pos % COLUMNS) * TILE, MARGIN + Math.floor(pos / COLUMNS) * TILE];

/** Paved chambers in the rock, where the plan has its tiles. */
const floorPicture = ({ tiles }: SampleFloor, seed: number): Painter => {
  // Boulders and slabs take their numbers from this one sequence, in that order, so one more or
  // one fewer call shifts all that follows. Drawing them here, outside the painter, keeps repeated
  // calls of the painter identical.
  const random = kit.seeded(seed * 7919);
  const boulders = each(kit.range(170), () => at(random() * MAP, random() * MAP, kit.rock(14 + random() * 34), 1));
  // Tiles lie 72 apart and these squares are wider by twice `grow`, so neighbours overlap and run
  // together into one chamber.
  const pits = (grow: number, color: string) =>
    fill(
      each(tiles, ({ pos }) => {
        const [x, y] = cornerOf(pos);
        return rect(x - grow, y - grow, TILE + 2 * grow, TILE + 2 * grow, 10);
      }),
      color,
    );
  const slabs = each(tiles, ({ pos }) => {
    const [x, y] = cornerOf(pos);
    // Worked out even for a slab that then shows no crack, so each tile uses up seven random
    // numbers.
    const crack = `M${x + 14 + random() * 30},${y + 4}l${round1(8 - random() * 16)},${round1(14 + random() * 18)}l${round1(6 - random() * 20)},${round1(12 + random() * 12)}`;
    return (
      fill(rect(x + 1, y + 1, TILE - 2, TILE - 2, 4), SLABS[Math.floor(random() * SLABS.length)]) +
      line(`M${x + 3},${y + TILE - 6}V${y + 3}H${x + TILE - 6}`, MAT.stone.light, 1.4, 'opacity=".45"') +
      (random() < 0.4 ? line(crack, MAT.stone.line, 1.6, 'opacity=".5"') : '')
    );
  });
  // From back to front. The second pit is 6 pixels smaller on each side than the first, which
  // leaves a dark rim around the chambers.
  return () =>
    fill(rect(0, 0, MAP, MAP), '#1c1514') +
    clip(rect(0, 0, MAP, MAP), kit.translucent(0.55, boulders)) +
    pits(16, MAT.stone.line) +
    pits(10, '#2b2320') +
    slabs;
};

const fog: Painter = (w, h) => fill(rect(0, 0, w, h), '#141016') + glow(w / 2, h / 2, w * 0.62, '#5b4b6b', 0.28);

/** On the upper edge only. */
const lightEdge: Painter = (w) =>
  line(`M3,2H${w - 3}`, UI.lamp, 7, 'opacity=".25"') + line(`M2,2H${w - 2}`, UI.gold, 2.6);

/** The tail lies in the left part, which does not stretch. */
const bubble: Painter = (w, h) => {
  // The lowest 14 pixels are left to the tail: at a height of 62 the body ends at 48 and the tip
  // is at 60.
  const [bottom, corner] = [h - 14, 8];
  const path = `M${corner},2H${w - corner}Q${w - 2},2 ${w - 2},${corner}V${bottom - corner}Q${w - 2},${bottom} ${w - corner},${bottom}H32L12,${h - 2}L18,${bottom}H${corner}Q2,${bottom} 2,${bottom - corner}V${corner}Q2,2 ${corner},2Z`;
  return line(path, MAT.bronze.line, 3) + fill(path, MAT.lacquer.body) + line(path, MAT.bronze.body, 1.6);
};

const magic: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, UI.jade, 0.7) + paint.inset(8, paint.emblem('flame', 'jade'))(w, h);

/**
 * The number in a map's name is also its seed, so moving a floor within `FLOORS` changes its rocks
 * too.
 */
export const undergroundPictures: PictureRow[] = [
  paint.panelTitle('dnf', '地宮'),
  paint.panelTitle('autoDnf', '掃蕩地宮'),
  paint.panelTitle('dnfAward', '掃蕩獎勵'),
  paint.panelTitle('dnfFight', '遭遇戰'),
  ...FLOORS.map(
    (floor, index): PictureRow => [`map/dnf/map_${index + 1}.jpg`, MAP, MAP, floorPicture(floor, index + 1)],
  ),
  ...paint.sheet('dnfSkin', [
    ['mask', 74, 74, fog],
    ['light', 74, 74, lightEdge],
    ['pao', 76, 62, bubble],
    ['box', 60, 60, paint.emblem('chest')],
    ['door', 66, 66, paint.emblem('gate')],
    ['buff', 64, 64, magic],
    ['start', 60, 60, paint.emblem('flag', 'jade')],
    ['shop', 60, 60, paint.emblem('pouch')],
    ['floorFont', 132, 36, paint.title('所在層數')],
    ['infoBg', 42, 38, paint.flat(UI.ink, 0.65, 8)],
    ['resBox', 40, 40, paint.emblem('chest')],
    ['teamBtn', 91, 112, paint.tool('helmet', '隊伍')],
    ['sweepBtn', 91, 112, paint.tool('scroll', '掃蕩')],
    ['shopBtn', 91, 112, paint.tool('pouch', '商店')],
    ['stripBg', 112, 25, paint.flat(UI.ink, 0.85, 4)],
    ['dnfActTip', 330, 44, paint.plate('vermilion', '地宮探寶活動進行中')],
    ['cancelBtn', 134, 61, paint.button('plain', '取消')],
    ['okBtn', 134, 61, paint.button('primary', '開始掃蕩')],
    ['passFont', 460, 56, paint.title('地宮已盡在掌握')],
    ['failFont', 460, 56, paint.title('探索失敗', 'white')],
    ['backBtn', 167, 61, paint.button('primary', '返回起點')],
    ['againBtn', 167, 61, paint.button('primary', '重新探索')],
    ['versus', 96, 56, paint.title('對陣')],
  ]),
];
