/*
 * Makes the icon pictures for the activities and for the battle modes from two tables that pair an
 * id with an emblem and a caption. `rowsOf` turns a table into picture rows, and the exported list
 * puts each table into its own sheet. The light round an activity icon is a separate clip, so that
 * the icon itself need not be animated.
 */
import { at, borderRun, type EmblemName } from '../../art';
import { icon, sheet } from '../../art/painters';
import type { ClipRow, PictureRow } from '../../types';

/**
 * Without the third value the icon gets undefined for `hot`, not false.
 */
type IconRow = readonly [emblem: EmblemName, caption: string, isRed?: boolean];

/** By picture id, which for most is the sort id of the activity's first copy. */
const ACTIVITIES: Record<number, IconRow> = {
  10: ['chest', '首儲', true],
  12: ['sword', '續儲', true],
  13: ['horse', '豪禮', true],
  20: ['ingot', '每日首儲'],
  30: ['coin', '每日累儲'],
  40: ['moon', '月卡'],
  45: ['tally', '特權'],
  50: ['slips', '福利'],
  55: ['lantern', '七日禮', true],
  60: ['vase', '基金'],
  70: ['pouch', '特惠', true],
  80: ['jar', '週禮包'],
  90: ['chest', '月禮包'],
  100: ['gourd', '在線'],
  110: ['rings', '置換'],
  120: ['amulet', '圖騰'],
  130: ['seal', '皇城戰', true],
  135: ['horn', '軍情'],
  140: ['shield', '守城'],
  145: ['volley', '亂戰', true],
  150: ['letter', '郵件'],
  160: ['people', '粉絲團'],
  1020: ['lantern', '活動', true],
  1040: ['notice', '七日'],
  1060: ['drum', '慶典', true],
  1080: ['ingot', '天天儲'],
  1100: ['helmet', '名將'],
  1120: ['flag', '犒賞'],
  1140: ['gem', '限購'],
  1160: ['boots', '遊歷'],
  1180: ['cleave', '挑戰'],
  1200: ['token', '骰子'],
  1220: ['fan', '名將殿'],
  1240: ['book', '閉關'],
  1260: ['gate', '地宮'],
  1280: ['horse', '遠征'],
  1300: ['horn', '國慶', true],
  1320: ['bi', '雙十二', true],
  1340: ['egg', '砸金蛋', true],
  1360: ['slips', '目標'],
};

/** By icon id: the country war, the melee and the city defense. */
const GROUPS: Record<number, IconRow> = {
  5001: ['notice', '積分榜'],
  5002: ['cleave', '殺敵榜'],
  5003: ['seal', '官職'],
  5004: ['world', '領地'],
  5005: ['people', '援軍'],
  5006: ['book', '規則'],
  5007: ['flag', '軍團'],
  5008: ['grain', '特產'],
  5009: ['scroll', '戰報'],
  5010: ['sword', '皇城戰'],
  5011: ['gate', '王宮'],
  6001: ['tally', '佈陣'],
  6002: ['scroll', '戰報'],
  6003: ['world', '地圖'],
  6004: ['slips', '任務'],
  6005: ['coin', '商店'],
  6006: ['flag', '軍團'],
  6007: ['book', '幫助'],
  6008: ['chest', '寶箱'],
  7001: ['world', '地圖'],
  7002: ['book', '幫助'],
  7003: ['drum', '加成'],
  7004: ['chest', '城池獎'],
};

/**
 * The id becomes part of the picture name, so 10 gives `icon_10`. Object.entries returns
 * whole-number keys in rising order, whatever order the table is written in.
 */
const rowsOf = (icons: Record<number, IconRow>, width: number, height: number, kind: 'tag' | 'mirror') =>
  Object.entries(icons).map(
    ([id, [emblem, caption, hot]]): PictureRow => [`icon_${id}`, width, height, icon(emblem, caption, { kind, hot })],
  );

/**
 * The size and the kind belong to the sheet, not to the single icon.
 */
export const iconPictures: PictureRow[] = [
  ...sheet('activityIcon', rowsOf(ACTIVITIES, 78, 84, 'tag')),
  ...sheet('warIcon', rowsOf(GROUPS, 90, 90, 'mirror')),
];

/** The light that runs round a glowing activity icon. */
export const iconGlow: ClipRow = {
  path: 'effect/city/5201',
  width: 92,
  height: 92,
  frames: 16,
  // The light is drawn around the origin, so it is moved to the middle of the 92 px square.
  // Centred on a 78 by 84 icon, the clip reaches 7 px beyond its sides and 4 px beyond its top and
  // bottom.
  draw: (time) => at(46, 46, borderRun(time, 61, 'gold')),
};
