/*
 * Draws the fixed parts of the city screen: the shade and plates at the top, the world button, the
 * fold switch, the button bar and the level-up panel. Each painter returns SVG markup in which
 * later shapes cover earlier ones, so shadows and dark outlines come first. Several painters
 * measure from the right edge or the middle, but their heights and radii are fixed, so check them
 * when a size in the list changes.
 */
import * as kit from '../../art';
import { at, type EmblemName, fill, form, glow, line, MAT, oval, rect, wash } from '../../art';
import { button, glyph, icon, ribbon, sheet, tablet } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

const topShade: Painter = (w, h) =>
  wash(rect(0, 0, w, h), [
    [0, '#0d0706', 0.94],
    [0.7, '#120a08', 0.72],
    [1, '#120a08', 0],
  ]);

/** The plate behind the fighting power, whose bronze edge runs on below the currencies. */
const powerPlate: Painter = (w, h) => {
  // `kit.fade` gives the gradient's definition and the paint that refers to it. Both must end up
  // in the markup, or the line would point to a gradient that is not there.
  const [definition, trim] = kit.fade(
    [
      [0, '#d4a55c', 1],
      [0.5, '#96703a', 0.7],
      [1, '#96703a', 0],
    ],
    1,
    0,
  );
  // Shared by the fill and the line so that they cannot drift apart. At height 42 it runs along y
  // 40 to x 322, then climbs to (336, 1).
  const edge = `M0,${h - 2}H322L336,1`;
  // The fill closes back to the left, while the line runs on to the full width and fades out
  // there.
  return fill(`${edge}H0Z`, '#150c0a', 'opacity=".9"') + definition + line(`${edge}H${w}`, trim, 1.6);
};

/** Lies behind the head, so that a frame which the player wears covers it. */
const headRim: Painter = (w, h) =>
  form(rect(3, 3, w - 7, h - 7), 'bronze', { shade: 2, rim: 1.2 }) +
  [5, w - 6]
    .flatMap((x) => [5, h - 6].map((y) => form(kit.diamond(x, y, 4.5), 'gold', { shade: 1.5, edge: 1 })))
    .join('');

/** It ends above y 96, where the function preview of the campaign map begins, and lies to the right, under its dot. */
const world: Painter = (w) => {
  // At width 124 this is 74, which lets the 100 px wide caption end exactly at the right edge.
  const x = w - 50;
  return (
    fill(oval(x, 48, 41), '#000', 'opacity=".4"') +
    form(oval(x, 45, 39), 'bronze', { shade: 5, rim: 1.6 }) +
    at(x - 39, 6, kit.emblem('world'), 0.78) +
    at(x - 50, 64, kit.plate(100, 32, '天下', { material: 'vermilion', size: 22 }))
  );
};

const foldSwitch =
  (way: 1 | -1): Painter =>
  (w, h) => {
    // Multiplying each x by `way` mirrors both chevrons. With 1 they span -13 to -1 and 1 to 13
    // and point right; with -1 they point left.
    const chevrons = [-13, 1].map((x) => `M${way * x},-12l${way * 12},12l${-way * 12},12`).join('');
    // The same path is drawn 9 px wide in dark and 4.5 px in light, which leaves an outline of
    // 2.25 px on either side.
    const drawing =
      fill(oval(0, 3, 40), '#000', 'opacity=".4"') +
      form(oval(0, 0, 38), 'bronze', { shade: 5, rim: 1.6 }) +
      form(oval(0, 0, 31), 'vermilion', { shade: 6, edge: 1.4, rim: 1 }) +
      line(chevrons, MAT.vermilion.line, 9) +
      line(chevrons, '#ffe9c4', 4.5);
    // Raised by 2 px because the shadow hangs lower than the disc: in the 90 px picture the disc
    // starts at y 5 and the shadow ends at y 86.
    return at(w / 2, h / 2 - 2, drawing);
  };

/** The levels stand at y 190 to 214, the awards at 292 to 426, the button at 465. */
const levelUpGround: Painter = (w, h) =>
  glow(w / 2, 120, 300, '#ff9a4a', 0.5, 118) +
  at(w / 2, 122, kit.rays(0, 120, 'gold')) +
  at(38, 122, kit.frame(w - 76, h - 124, 'dialog')) +
  at(w / 2 - 200, 80, kit.plate(400, 80, '', { material: 'vermilion' })) +
  kit.digits(w / 2, 120, '主公升級', { size: 50, look: 'gold', align: 'middle', spacing: 8 }) +
  kit.rule(80, 254, 160) +
  kit.rule(w - 240, 254, 160) +
  kit.text(w / 2, 254, '升級獎勵', { size: 24, carved: true, align: 'middle', color: kit.UI.gold }) +
  at(62, 280, kit.frame(w - 124, 160, 'well'));

/** From an old value to a new one. */
const riseArrow: Painter = (w, h) =>
  form(`M3,${h / 2 - 3}H${w - 18}V2L${w - 3},${h / 2}L${w - 18},${h - 2}V${h / 2 + 3}H3Z`, 'jade', {
    shade: 2,
    edge: 1,
  });

/**
 * A new bar button needs only a row here, as the list below maps each one to a 94 by 91 icon.
 */
const BAR_BUTTONS: readonly [name: string, emblem: EmblemName, caption: string][] = [
  ['btnBag', 'pouch', '背包'],
  ['btnRole', 'helmet', '武將'],
  ['btnSmelt', 'cauldron', '熔煉'],
  ['btnMall', 'coin', '商城'],
  ['btnEquipMall', 'armour', '軍備'],
  ['btnAutoFight', 'flag', '自動'],
  ['btnTreasure', 'rings', '將星'],
  ['btnCityMain', 'sword', '征戰'],
  ['btnCityBack', 'gate', '回城'],
  ['btnFriend', 'people', '好友'],
  ['btnActive', 'drum', '日常'],
  ['btnInterior', 'slips', '內政'],
];

export const hudPictures: PictureRow[] = [
  ...sheet('mainUISkin', [
    ['main_top_bg_1', 16, 78, topShade],
    ['main_top_bg_2', 1000, 42, powerPlate],
    ['main_head_rim', 102, 102, headRim],
    ['main_word', 124, 126, world],
    ['main_vip', 115, 54, (w, h) => kit.plate(w, h, '', { material: 'plum' })],
    ['main_recharge', 98, 52, button('primary', '儲值')],
    ['privilege_1', 84, 30, tablet('特權', 'jade')],
    ['fight', 58, 34, tablet('戰力')],
    ['fightBg', 261, 65, ribbon(50, '#3a120c', 0.92)],
    ['btnSwith_1', 90, 90, foldSwitch(-1)],
    ['btnSwith_2', 90, 90, foldSwitch(1)],
    ...BAR_BUTTONS.map(([name, emblem, caption]): PictureRow => [name, 94, 91, icon(emblem, caption)]),
  ]),
  ...sheet('master', [
    ['Lv', 26, 22, glyph('Lv', 'gold', 19)],
    ['arrow_1', 46, 18, riseArrow],
  ]),
  ...sheet('roleSkin', [
    ['bg', 636, 570, levelUpGround],
    ['btn_1', 154, 67, button('primary', '領取')],
  ]),
];
