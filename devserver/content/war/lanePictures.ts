/*
 * Paints the battlefield of the lanes and the small pictures laid over it: bars, tools, flags and
 * labels. `laneField` joins sky, hills, ground, lanes and standing things from back to front and
 * lays a wash of light over the whole. The constants for size, horizon and lanes are shared by its
 * parts, so that camp, gate and lanes stay in line when one of them is moved.
 */
import {
  at,
  banner,
  cloud,
  each,
  fill,
  glow,
  line,
  MAT,
  range,
  rect,
  ridge,
  seeded,
  sky,
  stakes,
  tower,
  tree,
  UI,
  wash,
} from '../art';
import * as paint from '../art/painters';
import { backToFront, fir, type Standing, stencils } from '../city/scenes/land';
import type { Painter, PictureRow } from '../types';

const [WIDTH, HEIGHT] = [2048, 720];
const HORIZON = 130;
/** The middle of each lane, and its ends. */
const LANES = [250, 410, 570];
/**
 * Left and right end in pixels; the slanted outline reaches 20 pixels beyond the left one and 60
 * beyond the right one.
 */
const ENDS = [330, 1740];

const lane = (y: number) => {
  // Nine faint slanted strokes, 170 pixels apart, from x = 400 to x = 1760.
  const cells = each(range(9), (i) =>
    line(`M${ENDS[0] + 70 + i * 170},${y - 34}l-14,92`, '#e8c894', 2, 'stroke-opacity=".18"'),
  );
  // From 40 above the middle to 62 below it. The lane at 250 thus covers 210 to 312, and the next
  // one begins at 370.
  const path = `M${ENDS[0]},${y - 40}H${ENDS[1] + 60}L${ENDS[1] + 40},${y + 62}H${ENDS[0] - 20}Z`;
  return fill(path, '#8a6f4c', 'fill-opacity=".55"') + line(path, '#241a14', 3, 'stroke-opacity=".4"') + cells;
};

/** Three lanes between the attackers' camp and the gate that is defended. */
const laneField: Painter = () => {
  // A fixed seed gives the same field at each drawing. All scattered things draw from this one
  // sequence, so an added or moved call of `random` changes everything after it.
  const random = seeded(9001);
  const props = stencils('tree', [tree(22, 'leaf'), fir(52), fir(64), tree(17, 'leaf')]);
  const strew = (count: number, top: number, depth: number): Standing[] =>
    range(count).map((i) => {
      // The upper row stands between 136 and 158 and the lower between 668 and 718, so no foot is
      // set on a lane, as these cover 210 to 632.
      const y = top + random() * depth;
      // Each thing gets a slice of the width for itself, about 60 pixels with 34 of them, and
      // chance moves it only within that slice. This avoids heaps and bare stretches.
      return [y, at(((i + random()) * WIDTH) / count, y, props.pick(random()))];
    });
  // Each row stands 20 pixels further left than the one above; the gate's towers step to the right
  // instead.
  const camp: Standing[] = perLane((row) => [
    LANES[row] + 40,
    at(120 - row * 20, LANES[row] + 40, stakes(90) + at(100, 0, banner('攻', 70, 'vermilion'))),
  ]);
  const gate: Standing[] = perLane((row) => [LANES[row] + 40, at(1930 + row * 20, LANES[row] + 50, tower(0, 0, 130))]);
  return (
    sky(WIDTH, HORIZON) +
    glow(WIDTH * 0.45, HORIZON - 10, 420, UI.lamp, 0.5, 90) +
    each(range(6), (i) => cloud(60 + i * 350, 14 + ((i * 17) % 40), 170, '#a8566a')) +
    ridge(WIDTH, HORIZON - 12, 70, 4243, '#6a4666', '#f2a862', 40) +
    ridge(WIDTH, HORIZON + 4, 40, 1777, '#3a2a48', undefined, 20) +
    fill(rect(0, HORIZON, WIDTH, HEIGHT - HORIZON), '#5e5640') +
    each(LANES, lane) +
    props.definitions +
    backToFront([...strew(34, HORIZON + 6, 22), ...strew(20, HEIGHT - 52, 50), ...camp, ...gate]) +
    wash(rect(0, HORIZON, WIDTH, HEIGHT - HORIZON), [
      [0, '#f2a862', 0.24],
      [0.4, '#f2a862', 0],
      [0.7, UI.night, 0],
      [1, UI.night, 0.5],
    ])
  );
};

/**
 * Calls `place` with 0, 1 and 2, the indexes of `LANES`; with a fourth lane this count would have
 * to grow as well.
 */
function perLane(place: (row: number) => Standing): Standing[] {
  return range(3).map(place);
}

const plain =
  (color: string): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h), color);

const flag: Painter = () => at(10, 46, banner('盟', 40, 'vermilion'));

const guildIcon = (word: string, color: string): Painter =>
  paint.layered(
    (w, h) => fill(rect(1, 1, w - 2, h - 2, 4), color, `stroke="${MAT.gold.light}" stroke-width="1.5"`),
    paint.caption(word, { size: 18, color: UI.cream }),
  );

/**
 * The ground `hp_bg` measures 100 by 10 and the two bars 98 by 8, which leaves a rim of one pixel
 * around a centred bar.
 */
export const lanePictures: PictureRow[] = [
  ['map/fightScene/9001.jpg', WIDTH, HEIGHT, laneField],
  ['royalBattleSkin_json.royalBattle_16_png', 673, 42, paint.ribbon(160, UI.well, 0.8)],
  ...paint.sheet('countryWarFight', [
    ['fightMap_1', 760, 108, paint.veil(220, 0.75)],
    ['fightMap_2', 760, 141, paint.ribbon(160, UI.well, 0.7)],
    ['fightMap_3', 130, 120, paint.tool('sword', '參與進攻')],
    ['fightMap_4', 130, 120, paint.tool('shield', '參與防守')],
    ['fightMap_5', 130, 120, paint.tool('boots', '撤退')],
    ['fightMap_7', 130, 120, paint.tool('slips', '部隊情報')],
    ['fightMap_9', 52, 34, paint.plate('wood')],
    ['fightMap_11', 428, 34, paint.ribbon(80, UI.well, 0.8)],
    ['flag', 48, 50, flag],
    ['flag_bg', 120, 40, paint.ribbon(24, UI.well, 0.75)],
    ['meng_bg', 85, 28, paint.flat('#1c2434', 0.8)],
    ['att_meng', 30, 28, guildIcon('攻', '#a82a12')],
    ['def_meng', 30, 28, guildIcon('守', '#3a62a8')],
    ['name_bg', 98, 28, paint.flat('#170b06', 0.7)],
    ['relive', 160, 61, paint.button('primary', '復活')],
    ['relive_all', 160, 61, paint.button('second', '全部復活')],
    ['js_1', 739, 33, paint.flat(UI.field, 0.7)],
    ['js_2', 130, 40, paint.stamp('身在他城')],
  ]),
  ['countryWarFight_json.hp_bg_jpg', 100, 10, plain('#120e18')],
  ['countryWarFight_json.att_hp_jpg', 98, 8, plain('#d8452c')],
  ['countryWarFight_json.def_hp_jpg', 98, 8, plain('#3f7fd0')],
];
