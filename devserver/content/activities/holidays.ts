/*
 * Builds the pictures and tables for two holidays, the national day and the double twelve.
 * `holidaySkin` lays down the rows that both sheets need in the holiday's own material, and each
 * holiday adds its day pictures from `DAYS`. The first paints one card for all days and a separate
 * number for each, the second a whole card for each day. Both link tables point to the same
 * `shortcuts` object, so an edit there reaches both holidays.
 */
import { FunctionId } from '#protocol';
import * as kit from '../art';
import { at, type EmblemName, glow, type Material, UI } from '../art';
import { button, caption, card, inset, panelTitle, plate, selection, sheet } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { DAY_CARD, dayCard, dayFrame, dayVeil } from '../welfare/tasks/pictures';

/**
 * The position is the day: the first entry becomes `num_1` in one sheet and `item_1` in the other.
 * `LOGIN_DAYS` has seven days as well, but no type ties the two lists, so a day added to one must
 * be added to the other.
 */
const DAYS: readonly [numeral: string, gift: string, emblem: EmblemName][] = [
  ['一', '錢糧', 'grain'],
  ['二', '招賢令', 'token'],
  ['三', '錦鼓', 'drum'],
  ['四', '虎符', 'tally'],
  ['五', '寶石漆匣', 'chest'],
  ['六', '金角', 'horn'],
  ['七', '名將碎片', 'shard'],
];

/** A row with a well for what is taken, an arrow, and the award behind it. */
const exchange =
  (material: Material): Painter =>
  (w, h) =>
    card(material)(w, h) +
    kit.fill(kit.tray(14, 26, 470, 122, 8), UI.well, 'opacity=".55"') +
    kit.form('M492,78H508V66L530,87L508,108V96H492Z', 'gold', { shade: 5 });

/** Behind the icon of a shortcut. */
const linkGround =
  (material: Material): Painter =>
  (w, h) =>
    card(material)(w, h) + glow(w / 2, h / 2, 60, UI.lamp, 0.5);

/**
 * Shows no day, since it serves all seven. The rays come before the lantern to stay behind it, and
 * the shift of 46 is half of an emblem 100 wide at 0.92, which centres it. The plate keeps 10 free
 * at each side and 20 below.
 */
const festiveCard: Painter = (w, h) =>
  card('vermilion')(w, h) +
  at(w / 2, 76, kit.rays(0.2, 60)) +
  at(w / 2 - 46, 16, kit.emblem('lantern'), 0.92) +
  at(10, h - 64, plate('lacquer', '登入禮')(w - 20, 44));

/**
 * Kept apart from the card so that one card can do for each day of the national holiday.
 */
const dayNumber = (numeral: string): Painter => caption(`第${numeral}天`, { size: 34, carved: true, color: UI.gold });

/**
 * The three common rows have the same names in both sheets and differ at most in material. The
 * veil takes its size from `DAY_CARD`, as the day cards do, so that it covers them exactly. Rows
 * passed in should not reuse these names, as nothing here removes duplicates.
 */
const holidaySkin = (name: string, material: Material, rows: PictureRow[]): PictureRow[] =>
  sheet(name, [
    ['exchange_item', 875, 170, exchange(material)],
    ['preLinkBg', 144, 125, linkGround(material)],
    ['item_mask', DAY_CARD.width, DAY_CARD.height, dayVeil],
    ...rows,
  ]);

/** Functions that yield the player's experience, which the holidays double. */
const shortcuts = {
  1: {
    funId: FunctionId.FUNOPEN_DUP_EXP,
    title: '經驗副本',
    des: '操練兵馬，慶典期間所得主公經驗加倍。',
    uiCode: 808,
  },
  2: {
    funId: FunctionId.FUNOPEN_CITY_MAP,
    title: '征戰天下',
    des: '攻城掠地，慶典期間所得主公經驗加倍。',
    uiCode: 1101,
  },
  3: {
    funId: FunctionId.FUNOPEN_TASK,
    title: '每日任務',
    des: '完成每日任務，慶典期間所得主公經驗加倍。',
    uiCode: 903,
  },
};

/** The login days and exchanges of the holidays. */
export const holidays: FeatureContent = {
  pictures: [
    panelTitle('preLink', '慶典玩法'),
    ...holidaySkin('nationalDaySkin', 'lacquer', [
      ['item_select', 156, 283, inset(8, selection)],
      ['item_bg', DAY_CARD.width, DAY_CARD.height, festiveCard],
      ...DAYS.map(([numeral], index): PictureRow => [`num_${index + 1}`, 120, 44, dayNumber(numeral)]),
    ]),
    ...holidaySkin('doubleTwelveSkin', 'umber', [
      ['item_select', 156, 283, dayFrame],
      ...DAYS.map(
        (day, index): PictureRow => [`item_${index + 1}`, DAY_CARD.width, DAY_CARD.height, dayCard([...day, 'plum'])],
      ),
    ]),
    ...sheet('btnTxtSkin', [['btn_exchange', 130, 61, button('primary', '兌換')]]),
    ...sheet('activeSkin', [['active_5', 130, 61, button('second', '前往')]]),
  ],
  tables: {
    national_link: shortcuts,
    double_twelve_link: shortcuts,
    language: {
      100549: '慶典玩法',
      100550: '今日剩餘：{0}/{1}',
      100551: '活動剩餘：{0}/{1}',
      100552: '兌換次數已用完',
    },
  },
};
