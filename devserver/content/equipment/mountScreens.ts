/*
 * Describes the mount window as data: pictures, one clip for each entry of `STEEDS`, and the
 * words. A picture row is a name, a width, a height and a painter, and the small helpers fix size
 * and backing for a family of rows, so that most of the `horseSkin` sheet needs only names and
 * words. Of the refusal ids, 245, 251 and 613 stand as plain numbers among the words, while the
 * other two are computed keys; changing one of those three means changing its text's key as well.
 */
import { at, clip, cloud, glow, type Material, ridge, sky, steed, transformed, translucent, tray, UI } from '../art';
import { button, caption, card, emblem, layered, panelTitle, ribbon, sheet, title, veil } from '../art/painters';
import { ACTIONS } from '../battle/figures/actions';
import type { ClipRow, FeatureContent, Painter, PictureRow } from '../types';

/** The language ids with which the server refuses to grow a mount. */
export const MOUNT_REFUSAL = {
  noMount: 245,
  topLevel: 251,
  playerLevel: 613,
  noFlyUp: 105451,
  pillCap: 105452,
} as const;

/** The title of a growth page. */
export const heading = (name: string, words: string): PictureRow => [
  name,
  360,
  42,
  layered(ribbon(110, '#5a1f18', 0.9), (w, h) => at(0, 7, title(words)(w, h - 14))),
];

/**
 * Also serves `flyUpActive`, which heads an effect and not a cost.
 */
const costCaption = (name: string, words: string): PictureRow => [
  name,
  300,
  28,
  layered(veil(100, 0.7, '#3a2018'), caption(words, { color: UI.cream })),
];

/**
 * Larger, carved words for a state in which growth is not on offer. `flyUpNo` asks for five stars
 * first, while `flyUpNo_2` says that this mount cannot fly up at all.
 */
const state = (name: string, words: string): PictureRow => [
  name,
  380,
  70,
  layered(ribbon(110, '#120a08', 0.85), caption(words, { size: 26, carved: true, color: UI.cream })),
];

/**
 * One size for the buttons that share it; `danBtn` is smaller and therefore has its own row in the
 * sheet.
 */
const action = (name: string, words: string): PictureRow => [name, 164, 67, button('primary', words)];

/** The card of one state of a mount, with a light behind its cell. */
const side = (material: Material, light: string): Painter =>
  layered(card(material), (w) => glow(w / 2, 118, 110, light, 0.4) + at(10, 14, veil(60, 0.6)(w - 20, 38)));

/**
 * The clip with the rounded tray is needed because the scenery ignores the panel's edges: the
 * first cloud, for one, is placed at x = -30. The sky and the ridge are given 340, not the full
 * height of 567.
 */
const aboveClouds: Painter = (w, h) =>
  clip(
    tray(0, 0, w, h, 8),
    translucent(
      0.4,
      sky(w, 340) +
        cloud(-30, 150, 190, '#a8566a') +
        cloud(330, 50, 150, '#d98460') +
        cloud(660, 200, 180, '#a8566a') +
        ridge(w, 340, 90, 5, '#271b33'),
    ),
  );

/** The hide and the saddle cloth of the mount models, from 1. */
const STEEDS: [Material, Material][] = [
  ['tawny', 'jade'],
  ['slate', 'vermilion'],
  ['vermilion', 'gold'],
];

/** The large view of a model, which only stands and breathes. */
const standingSteed = ([hide, cloth]: [Material, Material], index: number): ClipRow => ({
  path: `model/horse/${index + 1}/b`,
  width: 300,
  height: 260,
  origin: [140, 236],
  frames: ACTIONS.stand.frames,
  // The sine has the same value at time 0 and 1, so a loop over that span closes without a jump.
  // `breath` runs from -1 to 1: at time 0.25 it is 1, which gives a vertical scale of 1.01 and a
  // steed argument of 0.105. The stretch is applied inside `at`, hence around (140, 236), the
  // clip's own origin, and that point stays still while the body rises and sinks.
  draw(time) {
    const breath = Math.sin(2 * Math.PI * time);
    return at(140, 236, transformed(`scale(1 ${1 + breath / 100})`, steed(hide, cloth, 0.1 + breath / 200)), 1.9);
  },
});

/** The pictures and words of the mount window. */
export const mountScreens: FeatureContent = {
  pictures: [
    panelTitle('horse', '坐騎'),
    ['image/horse/flyUpBg.png', 810, 567, aboveClouds],
    ...sheet('horseSkin', [
      heading('strengTitle', '坐騎強化'),
      heading('stepTitle', '坐騎進階'),
      heading('danTitle', '坐騎內丹'),
      costCaption('strengCost', '強化消耗'),
      costCaption('stepCost', '進階消耗'),
      costCaption('flyUpCost', '飛昇消耗'),
      costCaption('flyUpActive', '飛昇效果'),
      state('strengMax', '已強化至最高等級'),
      state('stepMax', '已進階至最高星級'),
      state('stepNo', '此坐騎無法進階'),
      state('flyUpMax', '已飛昇至最高境界'),
      state('flyUpNo', '進階至五星方可飛昇'),
      state('flyUpNo_2', '此坐騎無法飛昇'),
      state('activeFont', '請先為武將配備坐騎'),
      action('strengBtn', '強化'),
      action('stepBtn', '進階'),
      action('flyUpBtn', '飛昇'),
      action('okBtn', '確定'),
      ['danBtn', 130, 61, button('primary', '餵食')],
      ['danBg', 446, 116, card()],
      ['levelBg', 206, 36, ribbon(20, '#3a2018')],
      ['nameBg', 319, 46, ribbon(80, '#120a08', 0.8)],
      ['cusBg', 290, 310, side('lacquer', UI.lamp)],
      ['nextBg', 290, 310, side('lacquer', '#ff4a2a')],
      ['flyUpMaterial', 90, 90, emblem('horse', 'plum')],
    ]),
  ],
  clips: STEEDS.map(standingSteed),
  tables: {
    language: {
      244: '坐騎進階成功',
      245: '該武將尚未配備坐騎',
      246: '坐騎已達最高星級',
      247: '請先選擇進階材料',
      249: '所選材料中有已進階的坐騎，確定要消耗嗎？',
      250: '所選材料中有已強化的坐騎，確定要消耗嗎？',
      251: '坐騎已達最高等級',
      253: '良駒',
      254: '駿馬',
      255: '名駒',
      256: '神駒',
      263: '消耗同名坐騎，提升坐騎的星級與屬性，並獲得星級效果。',
      264: '沒有這一類的武將',
      265: '坐騎品質越高，可服用的內丹越多',
      266: '內丹可永久提升坐騎的一項屬性。每種內丹各有服用上限。',
      273: '經驗',
      276: '餵食草料可提升坐騎的等級與屬性，低品質的草料會先被使用。坐騎等級不能超過主公等級。',
      613: '坐騎等級不能超過主公等級',
      1673: '五星的神駒可以飛昇。飛昇後坐騎脫胎換骨，獲得新的效果，等級、星級與內丹全部保留。',
      101038: '是否讓{0}飛昇至{1}重？',
      101039: '是否讓{0}飛昇至最高境界{1}？',
      101040: '（飛昇',
      101041: '\n作為材料的坐騎將會消失。',
      101044: '坐騎可以強化了，去看看武將吧',
      101048: '（飛昇',
      101050: '餵食草料，強化坐騎',
      101051: '這匹坐騎正由{0}騎乘，請先卸下',
      101052: '最多只能選擇{0}匹坐騎',
      101053: '星坐騎',
      [MOUNT_REFUSAL.noFlyUp]: '這匹坐騎目前無法飛昇',
      [MOUNT_REFUSAL.pillCap]: '這種內丹已達服用上限',
    },
  },
};
