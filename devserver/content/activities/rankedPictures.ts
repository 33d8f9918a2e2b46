import { at, type EmblemName, each, emblem, fill, line, MAT, type Material, rect, text, thin, UI } from '../art';
import { button, panelTitle, plate, sheet, strip } from '../art/painters';
import type { Painter, PictureRow } from '../types';
import { headline, herald, scene, tableTop, treasure } from '../welfare/offers/poster';

/** How the pictures of one family look. */
interface Posters {
  name: string;
  tint: Material;
  promise: string;
  /** How its score is earned, in lines. */
  how: readonly string[];
  things: readonly EmblemName[];
  /** The name of the general beside the ranking. */
  general: string;
  /** Below the time left, its exchange names what the bag holds. */
  hasStock?: boolean;
  /** Where the items of its showcase lie, and the room above them. */
  showcase?: { x: number; y: number; width: number; head: number };
}

const [WIDTH, HEIGHT] = [890, 603];
const BANNER = 110;
const [EXCHANGE, GIFT, MAZE] = [2, 3, 5];
/** The frame steps back at the upper right, where the time left stands, and what the bag holds below it. */
export function clockNotch(height = 26): string {
  const [left, right, round, bite] = [600, WIDTH - 4, 12, 16];
  const edge = `V${height - round}A${round},${round} 0 0 0 ${left + round},${height}H${right - bite}A${bite},${bite} 0 0 0 ${right},${height + bite}`;
  // It runs on into the frame's own lines, whose dark edge the joints keep whole.
  const frame = `M${left - 8},4H${left}${edge}v8`;
  const { bronze } = MAT;
  return (
    fill(`M${left},0${edge}H${WIDTH}V0Z`, UI.well) +
    line(`M${left},4${edge}`, bronze.line, 8) +
    line(frame, bronze.body, 4.5) +
    at(-1, -1, line(frame, bronze.rim, 1.4))
  );
}

/** What it is about, and how to earn the score. */
const award =
  ({ name, tint, promise, how, showcase: items }: Posters): Painter =>
  (w, h) =>
    scene(w, h, { tint, sun: [w / 2, 330], seed: name.length + tint.length }) +
    clockNotch() +
    at(w / 2, 112, headline(name, promise, 64)) +
    tableTop(w / 2 - 300, 206, 600, 34 * how.length + 26) +
    each([...how], (line, i) => text(w / 2, 236 + 34 * i, line, { size: 23, align: 'middle' })) +
    (items ? tableTop(items.x - 12, items.y - items.head, items.width + 24, 154 + items.head) : '') +
    at(w / 2, h - 18, treasure(), items ? 0.6 : 1);

/** A banner, and calm ground for the rows below it, which are as wide. */
const rows =
  (title: string, { tint, things }: Posters, hasStock = false): Painter =>
  (w, h) =>
    fill(rect(0, 0, w, h), UI.well) +
    scene(w, BANNER, { tint, sun: [w / 2 - 40, 60, 220], seed: title.length + things.length }) +
    clockNotch(hasStock ? 56 : undefined) +
    thin(0.8, () => each([...things], (thing, i) => at(26 + 72 * i, 24, emblem(thing), 0.62))) +
    at(w / 2 - 40, 38, headline(title, '領取後即可獲得獎勵', 34));

/** A general on the left, and calm ground for the ranking. */
const ranking =
  ({ tint, general }: Posters): Painter =>
  (w, h) =>
    scene(w, h, { tint, sun: [230, 260], seed: general.length }) +
    clockNotch() +
    herald(general, 230, 170, 1.9, h - 12) +
    at(230, 84, headline('風雲榜', '名列前茅者另有厚賞', 54)) +
    tableTop(460, 36, w - 472, h - 46);

const posters = (file: string, family: Posters, titles: readonly [page: number, title: string][]): PictureRow[] => [
  [`image/activity/${file}_1.jpg`, WIDTH, HEIGHT, award(family)],
  ...titles.map(([page, title]): PictureRow => {
    const painter = rows(title, family, family.hasStock && page === EXCHANGE);
    return [`image/activity/${file}_${page}.jpg`, WIDTH, HEIGHT, painter];
  }),
  [`image/activity/${file}_4.jpg`, WIDTH, HEIGHT, ranking(family)],
];

/** Stands upright before a row of awards. */
const awardMark: Painter = (w, h) =>
  plate('vermilion')(w, h) +
  each(['獎', '勵'], (word, i) => text(w / 2, h / 2 - 16 + 32 * i, word, { size: 22, carved: true, align: 'middle' }));

const ASHRAM: Posters = {
  name: '閉關修行',
  tint: 'jade',
  promise: '潛心苦修 厚禮相隨',
  how: ['派遣武將閉關，修滿即計入閉關總時長', '總時長達標可領取獎勵，並參與排名'],
  things: ['moon', 'book', 'gourd'],
  general: '昭儀',
};

const HALL: Posters = {
  name: '名將殿',
  tint: 'russet',
  promise: '入殿尋寶 層層驚喜',
  how: ['挑戰材料副本可累計次數，並參與排名', '活動期間各材料副本可多購買幾次挑戰'],
  things: ['lantern', 'helmet', 'chest'],
  general: '顧長纓',
  showcase: { x: 124, y: 328, width: 656, head: 14 },
};

/** A dark vault for the tiles on the left, and calm ground for the log beside it. */
const vault: Painter = (w, h) => {
  const [sideW, sideH] = [w - 600, h - 32];
  const side = scene(sideW, sideH, { tint: HALL.tint, sun: [sideW / 2, 90], seed: 5 });
  return fill(rect(0, 0, w, h), '#140c09') + at(600, 32, side + tableTop(8, 8, sideW - 16, sideH - 16));
};

export const rankedPictures: PictureRow[] = [
  panelTitle('dnfAct', '地宮探寶'),
  panelTitle('ashramAct', '閉關修行'),
  panelTitle('expeditionAct', '遠征爭霸'),
  ...posters(
    'dnfBg',
    {
      name: '地宮探寶',
      tint: 'plum',
      promise: '深入地宮 奪寶揚名',
      how: ['在地宮中每擊敗一支守軍，可獲得100積分', '積分達標可領取獎勵，並參與排名'],
      things: ['gate', 'chest', 'gem'],
      general: '顧長纓',
    },
    [
      [EXCHANGE, '積分兌換'],
      [GIFT, '特惠禮包'],
    ],
  ),
  ...posters('ashramBg', ASHRAM, [[EXCHANGE, '時長獎勵']]),
  [`image/activity/ashram2Bg_${EXCHANGE}.jpg`, WIDTH, HEIGHT, rows('時長獎勵', { ...ASHRAM, tint: 'silk' })],
  ...posters(
    'expeditionBg',
    {
      name: '遠征爭霸',
      tint: 'vermilion',
      promise: '揮師遠征 威震四方',
      how: ['攻克遠征關卡可獲得積分，越遠的關卡積分越多', '活動期間遠征獎勵翻倍，積分參與排名'],
      things: ['boots', 'flag', 'horse'],
      general: '靖安王',
    },
    [[GIFT, '特惠禮包']],
  ),
  panelTitle('diceAct', '幸運骰子'),
  panelTitle('travelAct', '遊歷天下'),
  panelTitle('dupGeneralAct', '名將挑戰'),
  panelTitle('hallAct', '名將殿'),
  ...posters(
    'diceBg',
    {
      name: '幸運骰子',
      tint: 'plum',
      promise: '擲骰前行 步步有喜',
      how: ['在棋盤上擲出的點數即為活動積分', '積分達標可領取獎勵，並參與排名'],
      things: ['token', 'chest', 'coin'],
      general: '昭儀',
    },
    [
      [EXCHANGE, '積分兌換'],
      [GIFT, '特惠禮包'],
    ],
  ),
  ...posters(
    'travelBg',
    {
      name: '遊歷天下',
      tint: 'jade',
      promise: '行萬里路 得萬般寶',
      how: ['活動期間的遊歷時長累計後可領取獎勵，並參與排名'],
      things: ['world', 'boots', 'pouch'],
      general: '顧長纓',
      showcase: { x: 124, y: 357, width: 656, head: 56 },
    },
    [[EXCHANGE, '遊歷獎勵']],
  ),
  ...posters(
    'dupGeneralBg',
    {
      name: '名將挑戰',
      tint: 'vermilion',
      promise: '力克名將 廣納賢才',
      how: ['通關名將副本的次數參與排名', '活動期間可多購買10次挑戰'],
      things: ['helmet', 'sword', 'flag'],
      general: '靖安王',
      hasStock: true,
      showcase: { x: 342, y: 328, width: 520, head: 14 },
    },
    [
      [EXCHANGE, '道具兌換'],
      [GIFT, '特惠禮包'],
    ],
  ),
  ...posters('hallBg', HALL, [[EXCHANGE, '挑戰獎勵']]),
  [`image/activity/hallBg_${MAZE}.jpg`, WIDTH, HEIGHT, vault],
  [`image/activity/hall2Bg_${EXCHANGE}.jpg`, WIDTH, HEIGHT, rows('挑戰獎勵', { ...HALL, tint: 'silk' })],
  ...sheet('HallActivity', [['bg_1', 400, 42, strip('#3f241b')]]),
  ...sheet('activeSkin', [
    ['active_7', 164, 61, button('primary', '領取')],
    ['active_8', 32, 96, awardMark],
  ]),
  ...sheet('travelActivity', [['bg_1', 400, 42, strip('#3f241b')]]),
];
