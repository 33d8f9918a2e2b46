/*
 * Draws the still pictures of the battle screen and of the loading view's shield. Small helpers
 * for keys, rings and bands are combined into painters, and those with two states are made by
 * functions that take the state and return a painter. `hudPictures` gives each painter its name
 * and size. Many painters use fixed coordinates and ignore the size passed in, so changing a size
 * in the list means changing the drawing too. `verdict` and `VS_SHIELD` are also used by the
 * animated clips.
 */
import { AttConst } from '#protocol';
import * as kit from '../../art';
import {
  at,
  carved,
  digits,
  type EmblemName,
  each,
  fill,
  form,
  line,
  MAT,
  type Material,
  oval,
  rect,
  tray,
  UI,
} from '../../art';
import { barFill, barTrack, card, emblem, fitted, layered, plate, sheet, title, veil } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

const { bronze, gold } = MAT;

/** A round key: lit in a colour while it is switched on. */
const roundKey = (x: number, y: number, radius: number, lit?: Material) =>
  form(oval(x, y, radius), lit ? 'gold' : 'bronze', { shade: 5, rim: 1.6 }) +
  form(oval(x, y, radius - 6), lit ?? 'lacquer', { shade: 5, edge: 1.4 });

const chevrons = (count: number, y: number) =>
  each(kit.range(count), (index) => {
    // Each chevron is 13 wide and touches the next. Three start at x 22, 35 and 48 and end at 61,
    // so the row is centred on 41.5, one to the right of the key's centre.
    const x = 40.5 + (index - count / 2) * 13 + 1;
    return form(`M${x},${y - 9}l13,9l-13,9Z`, 'gold', { shade: 2, edge: 1.3 });
  });

const speed =
  (rate: number): Painter =>
  () =>
    roundKey(40.5, 40.5, 37) + chevrons(rate, 28) + digits(40.5, 52, `x${rate}`, { size: 24, align: 'middle' });

/**
 * The dashes form four arcs: the circle is about 166.5 round, and four times 30 + 11.6 is 166.4,
 * so no odd piece is left where it closes.
 */
const auto =
  (isOn: boolean): Painter =>
  () =>
    roundKey(40.5, 40.5, 37, isOn ? 'jade' : undefined) +
    line(oval(40.5, 40.5, 26.5), isOn ? MAT.jade.rim : bronze.shade, 2, 'stroke-dasharray="30 11.6"') +
    carved(40.5, 40, '自動', 22);

const skip: Painter = () => roundKey(40.5, 40.5, 37) + chevrons(2, 28) + carved(40.5, 51, '跳過', 20);

/**
 * Centre and radius of the order keys, in the middle of a width of 103. `lock_bg` uses the same
 * values, so its veil covers the key exactly.
 */
const ORDER_KEY = [51.5, 48, 44] as const;

const order =
  (name: EmblemName, caption: string, isInForce: boolean): Painter =>
  () =>
    roundKey(...ORDER_KEY, isInForce ? 'vermilion' : undefined) +
    at(20, 12, kit.emblem(name), 0.63) +
    at(2, 82, kit.plate(99, 28, caption, { size: 19, material: isInForce ? 'vermilion' : 'lacquer' }));

/**
 * The first caption goes on the `_1` picture and the second on the lit `_2` picture. The place in
 * the list gives the number: the drum is `btn3_1` and `btn3_2`.
 */
const ORDERS: [EmblemName, caption: string, inForce: string][] = [
  ['helmet', '武將出擊', '武將待命'],
  ['people', '士兵出擊', '士兵待命'],
  ['drum', '全軍出擊', '全軍待命'],
  ['flag', '全軍撤退', '停止撤退'],
];

/**
 * The body is painted after the shackle and starts at y 20, so it hides the shackle's ends at 22.
 */
const padlock: Painter = () =>
  line('M10,22V14A8,8 0 0 1 26,14V22', gold.line, 8) +
  line('M10,22V14A8,8 0 0 1 26,14V22', MAT.steel.light, 4) +
  form(rect(3, 20, 30, 21, 4), 'gold', { shade: 4, edge: 1.5 }) +
  fill(`${oval(18, 28, 3.4)}M16.5,29h3v7h-3Z`, gold.line);

/**
 * Both ovals are one shape, and the even-odd rule leaves the inner one open; without it the hole
 * could be filled.
 */
const ring = (outer: number, inner: number, material: Material) =>
  form(oval(47, 47, outer) + oval(47, 47, inner), material, { shade: 2, edge: 1.3, rule: 'evenodd' });

/** Broad enough to hide the corners of a square icon of 66. */
const skillRing: Painter = () =>
  line(oval(47, 47, 40), MAT.lacquer.body, 14) + ring(45.6, 40, 'gold') + line(oval(47, 47, 33.4), bronze.light, 1.6);

/**
 * Has the same gold-ring measures as `skillRing`, 45.6 and 40, so an empty slot lines up with a
 * filled one. The well, with a radius of 44, ends beneath the ring and leaves no gap.
 */
const emptySlot: Painter = () => fill(oval(47, 47, 44), UI.well) + ring(45.6, 40, 'ash');

/** Stretches in width. */
const bottomBand: Painter = (w, h) =>
  kit.wash(rect(0, 0, w, h), [
    [0, '#2a1712', 0.94],
    [1, UI.well, 0.98],
  ]) +
  fill(rect(0, 0, w, 6), bronze.line) +
  fill(rect(0, 1, w, 3), bronze.body) +
  fill(rect(0, 1, w, 1), bronze.rim);

const miniMap: Painter = (w, h) =>
  fill(rect(0, 0, w, h, 4), '#33281e') +
  line(`M${w / 2},4V${h - 4}`, bronze.shade, 1, 'stroke-dasharray="3 4"') +
  kit.band(w, h, 2, 4, 1.8);

/** A dialog frame with a stripe in the side's colour below the name. */
const talkGround =
  (material: Material, textLeft: number): Painter =>
  (w, h) =>
    at(14, 14, kit.frame(w - 28, h - 28, 'dialog')) + at(textLeft - 20, 78, veil(30, 1, MAT[material].light)(370, 3));

/**
 * The square of 72 starts at x 16, which centres it only at the listed width of 104.
 */
const adviserBanner: Painter = (w, h) =>
  card('lacquer')(w, h) +
  fill(tray(4, 4, w - 8, 25, 4), MAT.vermilion.shade) +
  line(rect(16, 30, 72, 72), bronze.body, 2);

/** Solid at the right, where it meets the edge of the stage. */
const nameBanner: Painter = (w, h) => {
  // The colour runs in from nothing over the first 22 percent, about 64 of a width of 292. The
  // last two arguments turn the wash from vertical to horizontal.
  const fading = (y: number, height: number, color: string) =>
    kit.wash(
      rect(0, y, w, height),
      [
        [0, color, 0],
        [0.22, color, 0.92],
        [1, color, 0.92],
      ],
      1,
      0,
    );
  // The gold lines come second and cover the upper and lower edges of the red band.
  return fading(3, h - 6, MAT.vermilion.shade) + fading(2, 2, gold.light) + fading(h - 4, 2, gold.body);
};

/** A great word on a board with pointed ends. */
export const verdict =
  (words: string, isWin: boolean): Painter =>
  (w, h) =>
    at(6, h * 0.14, kit.plate(w - 12, h * 0.7, '', { material: isWin ? 'vermilion' : 'slate' })) +
    digits(w / 2, h * 0.48, words, { size: h * 0.52, look: isWin ? 'gold' : 'white', align: 'middle', spacing: 14 });

/**
 * Fits a canvas of 256 by 310. It serves as an outline here and as the mask of the fire clip, so a
 * change moves both.
 */
export const VS_SHIELD = 'M128,8L244,44V160C244,230 190,276 128,302C66,276 12,230 12,160V44Z';

/**
 * Draws only strokes and letters, so the inside of the shield stays open; `vs2` is the filled
 * shape. The thin bright line follows just the left side and the upper left edge.
 */
const versus: Painter = () =>
  line(VS_SHIELD, gold.line, 14) +
  line(VS_SHIELD, gold.body, 9) +
  line('M12,160V44L128,8', gold.rim, 2) +
  digits(128, 146, 'VS', { size: 128, align: 'middle' });

/**
 * The bars are 4 smaller than their track each way, 290 by 18 against 294 by 22, which leaves a
 * rim of 2 when centred. The numbered `att_` names take their endings from the protocol's
 * constants, so they follow any change there.
 */
export const hudPictures: PictureRow[] = [
  ...sheet('fightUI', [
    ...[1, 2, 3].map((rate): PictureRow => [`x${rate}`, 81, 81, speed(rate)]),
    ['btn_auto_1', 81, 81, auto(false)],
    ['btn_auto_2', 81, 81, auto(true)],
    ['tiaoguo', 81, 81, skip],
    ['auto_fight', 300, 48, layered(veil(70, 0.6), (w, h) => at(0, 5, title('自動戰鬥中')(w, h - 10)))],
    ...ORDERS.flatMap(([name, caption, inForce], index): PictureRow[] => [
      [`btn${index + 1}_1`, 103, 114, order(name, caption, false)],
      [`btn${index + 1}_2`, 103, 114, order(name, inForce, true)],
    ]),
    ['lock_bg', 103, 114, () => kit.translucent(0.65, fill(oval(...ORDER_KEY) + tray(5, 83, 93, 27, 6), UI.ink))],
    ['lock', 36, 44, padlock],
    ['skill_ring', 94, 94, skillRing],
    ['none', 94, 94, emptySlot],
    ['no_skill', 60, 60, fitted(100, 100, () => kit.translucent(0.35, kit.emblem('sword', 'ash')))],
    ['skill_name_bg2', 292, 69, nameBanner],
    ['skill_name_bg', 276, 54, veil(60, 0.85, MAT.vermilion.shade)],
    ['time_bg', 140, 42, plate()],
    ['bg', 64, 160, bottomBand],
    ['bar_bg', 294, 22, barTrack],
    ['hp', 290, 18, barFill('vermilion')],
    ['mp', 290, 18, barFill('jade')],
    [`att_${AttConst.ATTR_FORCE}`, 28, 28, emblem('sword')],
    [`att_${AttConst.ATTR_INTELLECT}`, 28, 28, emblem('fan')],
    [`att_${AttConst.ATTR_COMMANDER}`, 28, 28, emblem('flag')],
    ['att_soldier', 28, 28, emblem('people')],
    ['mini_map', 392, 86, miniMap],
    ['talk_b', 554, 200, talkGround('vermilion', 160)],
    ['talk_r', 554, 200, talkGround('silk', 60)],
    ['jsj_bg', 104, 132, adviserBanner],
    ['win', 420, 190, verdict('勝利', true)],
    ['lose', 420, 190, verdict('戰敗', false)],
  ]),
  ...sheet('fightLoading', [
    ['vs2', 256, 310, () => form(VS_SHIELD, 'lacquer', { shade: 14 })],
    ['vs', 256, 310, versus],
  ]),
];
