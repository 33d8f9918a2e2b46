/*
 * Gathers the pictures and texts for the item, gear and sub-general cards into one
 * `FeatureContent`. A painter takes a width and a height and returns its drawing as a string; a
 * picture row joins a file name and a size to such a painter. `landscape` makes the backdrop of
 * both 319 by 567 cards. Its foreground is a finished string, laid last inside the clip, so
 * `nameBand` and `sockets` are drawn once on load, at fixed positions.
 */
import { at, clip, cloud, each, fill, form, glow, line, MAT, oval, rect, ridge, sky, tray, UI, wash } from '../art';
import { button, cellSocket, divider, hollow, sheet, veil } from '../art/painters';
import type { FeatureContent, Painter, Table } from '../types';

const texts: Table = {
  16: '洗煉屬性',
  17: '鑲嵌寶石',
  19: '·{0}星',
  20: '部位：',
  23: '未鑲嵌',
  242: '基礎屬性',
  279: '屬性加成',
  280: '星級效果',
  281: '內丹',
  282: '專屬武將',
  285: '效果：',
  352: '兩件套：',
  353: '四件套：',
  397: '專屬：',
  398: '（已激活）',
  408: '使用等級：',
  409: '獲取途徑',
  674: '消耗：{0}',
  1381: '武將詳情',
  100069: '飛昇效果',
  100070: '特殊效果',
  100071: '神兵覺醒',
  100072: '神裝覺醒',
  100257: '副將技能',
  101411: '未學習',
  101599: '好馬還須好生調養，點這裡培養坐騎吧！',
  101600: '副將詳情',
  101601: '坐騎詳情',
  101602: '禮包預覽',
  101603: '軍師已經就位，我們回去繼續征戰吧！',
  101604: '前置技能達到{0}級後開啟',
};

/** The left side of a wide card: a dusk over hills, whose ground begins at `horizon`. */
export const landscape =
  (horizon: number, foreground = ''): Painter =>
  (w, h) =>
    clip(
      tray(0, 0, w, h, 8),
      sky(w, horizon) +
        glow(w / 2, horizon - 110, 170, UI.lamp, 0.4) +
        cloud(-24, horizon - 190, 130, '#a8566a') +
        cloud(220, horizon - 130, 120, '#d98460') +
        ridge(w, horizon - 30, 80, 5, '#4a3152') +
        ridge(w, horizon, 44, 8, '#271b33') +
        wash(rect(0, horizon - 1, w, h - horizon + 1), [
          [0, '#271b33', 1],
          [0.35, '#33211c', 1],
          [1, UI.well, 1],
        ]) +
        foreground,
    ) + line(tray(1, 1, w - 2, h - 2, 8), MAT.bronze.shade, 2);

/** Under the four equipment slots of the sub-general's card. */
const sockets = each([0, 1, 2, 3], (slot) => at(52 + (slot % 2) * 133, 327 + 116 * (slot >> 1), cellSocket()(84, 84)));
/**
 * Ends at 313 across and 239 down, inside the 319-wide card and above its horizon at 255. Another
 * card size or horizon needs new numbers here.
 */
const nameBand = at(8, 199, veil(70, 0.8)(305, 40));

/**
 * Ignores the size it is called with, so the path has to suit the size in the picture's row: a
 * 7-wide stroke centred on x = 4 covers 0.5 to 7.5, which just fits the 8 of `line`.
 */
const connector = (path: string) => () => line(path, UI.ink, 7) + line(path, UI.gold, 3);

/**
 * Only the dark square follows the size; the padlock is centred on x = 48 for a 97-wide picture.
 * The shackle comes first so that the body, which starts at y = 44, hides its ends at 46.
 */
const lock: Painter = (w, h) =>
  fill(rect(9, 9, w - 18, h - 18, 3), UI.ink, 'opacity=".62"') +
  line('M38,46V38a10,10 0 0 1 20,0V46', UI.ink, 8) +
  line('M38,46V38a10,10 0 0 1 20,0V46', MAT.steel.light, 4) +
  form(rect(32, 44, 32, 25, 4), 'gold', { shade: 3, edge: 1.5 }) +
  fill(oval(48, 56, 3.5), UI.ink);

/** The cards of items, gear and sub-generals, and the bag's pane for gear. */
export const tips: FeatureContent = {
  pictures: [
    ['btnTxtSkin_json.btn_build_png', 130, 61, button('primary', '培養')],
    ...sheet('tipsSkin', [
      ['change', 137, 66, button('second', '更換')],
      ['unload2', 137, 66, button('second', '卸下')],
      ['build', 137, 66, button('primary', '培養')],
    ]),
    ...sheet('subMaster', [
      ['skillGridBg', 93, 93, (w, h) => hollow()(w, h) + line(tray(3, 3, w - 6, h - 6, 6), MAT.bronze.body, 3)],
      ['skillLock', 97, 97, lock],
      ['skillNameBg', 140, 28, veil(30, 0.92)],
      ['line', 8, 110, connector('M4,0V110')],
      ['line2', 108, 68, connector('M4,68V34H104V0')],
    ]),
    ['image/horse/bg.png', 319, 567, landscape(300)],
    [
      'image/horse/wenBg.png',
      319,
      190,
      (w, h) => fill(rect(2, 0, w - 4, h - 4), UI.ink, 'opacity=".5"') + divider(60)(w, 3),
    ],
    ['image/subMaster/tipsBg.png', 319, 567, landscape(255, nameBand + sockets)],
  ],
  tables: { language: texts },
};
