/*
 * Draws the artwork of the task list, the activity panel and the seven-day login gift. A painter
 * takes a width and a height and returns markup as text, so pieces are joined with + and a later
 * piece lies over the earlier ones. `pictures` ties names and sizes to painters, and the day cards
 * come from the rows of `DAYS`. A card and its veil share one fixed outline, so both must be drawn
 * at the size in `DAY_CARD`.
 */
import * as kit from '../../art';
import { at, carved, type EmblemName, fill, form, glow, line, MAT, type Material, oval, tray, UI } from '../../art';
import * as paint from '../../art/painters';
import type { ClipRow, Painter, PictureRow } from '../../types';
import { scene, tableTop } from '../offers/poster';

/**
 * The glow sits behind the middle of the emblem: at scale 0.54 its point (50, 50) lands on 9 + 27
 * = 36 and 5 + 27 = 32.
 */
const tracker: Painter = (w, h) =>
  kit.translucent(0.94, paint.card()(w, h)) + glow(36, 32, 34, UI.lamp, 0.35) + at(9, 5, kit.emblem('scroll'), 0.54);

/** A medal with the points in its middle, on the ground of the bar. */
const activeHead: Painter = (w, h) =>
  paint.card('umber')(w, h) +
  glow(74, 50, 64, UI.lamp, 0.4) +
  form(oval(74, 49, 42), 'gold', { shade: 5 }) +
  form(oval(74, 49, 35), 'vermilion', { shade: 7, edge: 1.4 });

/**
 * In day order: the first row becomes `item_1`. The gift names are typed by hand to fit the awards
 * in `LOGIN_DAYS` of tables.ts, position by position, so a change there needs one here too.
 */
const DAYS: readonly [numeral: string, gift: string, emblem: EmblemName, ground: Material][] = [
  ['一', '錢糧', 'grain', 'jade'],
  ['二', '招賢令', 'token', 'silk'],
  ['三', '虎符', 'tally', 'jade'],
  ['四', '御酒', 'jar', 'silk'],
  ['五', '屬性丹', 'gourd', 'plum'],
  ['六', '橙將碎片', 'shard', 'plum'],
  ['七', '求賢金榜', 'notice', 'vermilion'],
];

/** The card of a login day. */
export const DAY_CARD = { width: 130, height: 257 };
/**
 * 2 px in from each edge, so 126 by 253, which leaves room for the outer half of the 4 px bronze
 * line.
 */
const cardOutline = tray(2, 2, DAY_CARD.width - 4, DAY_CARD.height - 4, 9);

/** Marks the selected one. */
export const dayFrame: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, UI.lamp, 0.9, h / 2) + paint.inset(8, paint.selection)(w, h);

/** Covers a claimed one. */
export const dayVeil: Painter = () => fill(cardOutline, UI.ink, 'opacity=".6"');

export const dayCard =
  ([numeral, gift, emblem, ground]: (typeof DAYS)[number]): Painter =>
  (w, h) => {
    // `line` is renamed because the function of that name is called below and would be hidden by
    // it.
    const { line: night, shade, body } = MAT[ground];
    const cloth = kit.wash(kit.rect(0, 0, w, h), [
      [0, shade],
      [0.5, body],
      [1, night],
    ]);
    // The bronze lines come after the clip, which would cut off their outer half. The light one is
    // 2 px narrower, so the dark one shows as a rim of 1 px on both sides.
    return (
      kit.clip(cardOutline, cloth + at(w / 2, 128, kit.rays(0.2, 110)) + glow(w / 2, 128, 64, UI.lamp, 0.5)) +
      line(cardOutline, MAT.bronze.line, 4) +
      line(cardOutline, MAT.bronze.light, 2) +
      at(9, 16, paint.plate()(w - 18, 42)) +
      carved(w / 2, 36, `第${numeral}天`, 21) +
      at(w / 2 - 50, 78, kit.emblem(emblem)) +
      at(6, h - 56, paint.ribbon(18, UI.ink, 0.8)(w - 12, 36)) +
      carved(w / 2, h - 38, gift, 22, UI.gold)
    );
  };

/** Drawn in the panel's coordinates; the picture lies at (72, -20). */
const sevenDayGround: Painter = () =>
  at(
    -72,
    20,
    at(120, 44, scene(1040, 610, { tint: 'plum', sun: [520, 300], seed: 7 })) +
      kit.clip(tray(128, 52, 1024, 594, 16), kit.hanging(190, 66, 0.9)) +
      at(450, 18, kit.plate(380, 78, '', { material: 'vermilion' })) +
      kit.digits(640, 56, '七日登入禮', { size: 50, align: 'middle', spacing: 5 }) +
      at(330, 114, paint.ribbon(120, UI.ink, 0.75)(620, 62)) +
      carved(494, 145, '今日是第', 30) +
      carved(728, 145, '天，天天有禮', 30) +
      tableTop(150, 506, 980, 128) +
      carved(275, 570, '當日獎勵', 30, UI.gold),
  );

/**
 * The selection frame is 156 by 283, 26 more than a card each way, so it stands out by 13 px on
 * each side when centred.
 */
export const pictures: PictureRow[] = [
  paint.panelTitle('task', '任務'),
  paint.panelTitle('active', '每日活躍'),
  ...paint.sheet('taskSkin', [
    ['tracker', 316, 65, tracker],
    ['kind', 104, 38, paint.plate()],
    ['task_1', 136, 100, paint.stamp('已完成', 'jade')],
    ['task_type_1', 86, 91, paint.icon('flag', '主線')],
    ['task_type_2', 86, 91, paint.icon('slips', '支線')],
    ['task_type_3', 86, 91, paint.icon('drum', '每日')],
  ]),
  ['arenaSkin_json.arena_5_png', 300, 32, paint.veil(14, 0.4)],
  ...paint.sheet('activeSkin', [
    ['head', 880, 126, activeHead],
    ['active_3', 79, 79, paint.emblem('chest')],
    ['active_4', 108, 80, paint.stamp('已領取')],
  ]),
  ['image/activity/sevenDayBg.png', 1136, 690, sevenDayGround],
  ...paint.sheet('sevenDay', [
    ['item_select', 156, 283, dayFrame],
    ['item_mask', DAY_CARD.width, DAY_CARD.height, dayVeil],
    ...DAYS.map((day, index): PictureRow => [`item_${index + 1}`, DAY_CARD.width, DAY_CARD.height, dayCard(day)]),
    // The eighth shows in a panel that is open when the days run out.
    ...kit.range(8).map((index): PictureRow => [`num_${index + 1}`, 64, 54, paint.glyph(String(index + 1), 'gold')]),
  ]),
];

/** Behind a box that can be opened. It is played 5 px left of the box's middle. */
export const boxGlow: ClipRow = {
  path: 'effect/welfare/10019',
  width: 132,
  height: 132,
  frames: 12,
  origin: [61, 66],
  // Time moves the rays alone; the glow is the same in each frame.
  draw: (time) => at(66, 66, kit.rays(time, 64)) + glow(66, 66, 54, UI.lamp, 0.6),
};
