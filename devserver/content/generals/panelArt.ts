/*
 * Paints the general panel: its titles, slots, badges, buttons and locks, and the two clips for a
 * gained level. Painters for one fixed drawing go through `fitted` with their design size, while
 * `medal` works from the width and height it is given. `panelPictures` ties them to paths, taking
 * numbered names from the order of `KINDS`, `CAMPS` and `SLOTS`. `panelEffects` then refers to the
 * clips by path.
 */
import {
  at,
  carved,
  type EmblemName,
  emblem,
  fill,
  form,
  line,
  MAT,
  type Material,
  oval,
  QUALITIES,
  rect,
  cellSocket as socket,
  sweep,
  text,
  translucent,
  twinkle,
  UI,
} from '../art';
import {
  arrow,
  button,
  card,
  cellSocket,
  cornerRibbon,
  fitted,
  flat,
  panelTitle,
  plate,
  qualityDisc,
  sheet,
  tablet,
  veil,
} from '../art/painters';
import type { ClipRow, Painter, PictureRow } from '../types';

/** The half of a square outside its circle, which rounds off the icon below it. */
const corners = (middle: number, radius: number) =>
  `<path d="${rect(middle - 35, middle - 35, 70, 70)}${oval(middle, middle, radius)}" fill="${UI.well}" fill-rule="evenodd"/>`;

/**
 * Three strokes on nearly the same circle: the dark one, 10 wide, shows 1.75 on either side of the
 * 6.5 wide body, and a thin highlight is shifted up and left. In `skillRing` the band reaches from
 * 32 to 42 and so covers the edge of the hole that `corners` leaves at 36.
 */
const ring = (middle: number, radius: number, material: Material) =>
  line(oval(middle, middle, radius), MAT[material].line, 10) +
  line(oval(middle, middle, radius), MAT[material].body, 6.5) +
  line(oval(middle - 0.8, middle - 0.8, radius + 1), MAT[material].rim, 1.2);

/** Lies over the square icon. */
const skillRing = fitted(87, 87, () => corners(43.5, 36) + ring(43.5, 37, 'gold'));

/** Lies under the square icon. */
const adviserPlate = fitted(
  100,
  100,
  () =>
    form('M24,7H76L93,24V76L76,93H24L7,76V24Z', 'jade', { shade: 4 }) +
    form(rect(13, 13, 74, 74, 4), 'bronze', { shade: 2 }) +
    fill(rect(17, 17, 67, 67), UI.well) +
    translucent(0.25, at(23, 23, emblem('fan', 'ash'), 0.55)),
);

/**
 * The dark square is translucent, so that whatever lies below the lock still shows through; the
 * lock itself is opaque.
 */
export const lock = fitted(106, 106, () => {
  // The legs run to 50 and the body begins at 48, so no gap shows between them. The arc's radius
  // of 12 is half the distance from 41 to 65.
  const shackle = 'M41,50V41A12,12 0 0 1 65,41V50';
  // The order counts: the body hides the ends of the shackle, and the keyhole lies on the body.
  return (
    fill(rect(5, 5, 96, 96, 4), UI.ink, 'opacity=".72"') +
    line(shackle, MAT.bronze.line, 10) +
    line(shackle, MAT.bronze.light, 5) +
    form(rect(33, 48, 40, 30, 4), 'bronze', { shade: 4 }) +
    fill(oval(53, 60, 4) + rect(51.5, 60, 3, 11), UI.ink)
  );
});

/** A bronze medal with an emblem, and a caption across its foot. */
const medal =
  (name: EmblemName, caption: string, ground: Material): Painter =>
  (w, h) => {
    // The shorter side decides, so the medal stays round in a wide picture: 103 by 84 gives a
    // radius of 39, 70 by 70 gives 32.
    const radius = Math.min(w, h) / 2 - 3;
    // Centred across but held to the top, with two units to spare; in a picture of 103 by 84 the
    // centre is (51.5, 41).
    const [x, y] = [w / 2, radius + 2];
    // The emblem scales with the medal: a radius of 32 gives 0.46, or 46 for a drawing 100 wide,
    // and the shift of 0.72 radii is half of that. The upward shift is larger, 0.82, which lifts
    // the emblem clear of the caption. The caption comes last, over the medal's lower edge.
    return (
      form(oval(x, y, radius), 'bronze', { shade: 3 }) +
      form(oval(x, y, radius - 5), ground, { shade: 3, edge: 1.2 }) +
      at(x - radius * 0.72, y - radius * 0.82, emblem(name), radius * 0.0144) +
      carved(x, h - 12, caption, 18)
    );
  };

/** An empty slot, with the shadow of what belongs into it. */
const emptySlot = (name: EmblemName, caption = '') =>
  fitted(
    112,
    112,
    () =>
      socket() +
      translucent(0.3, at(22, caption ? 14 : 22, emblem(name, 'ash'), 0.68)) +
      (caption && text(56, 90, caption, { size: 18, align: 'middle', color: UI.dim })),
  );

/**
 * The place in the list is the number in the picture's name: the first becomes `masterType_1`. Add
 * at the end, or the others change their names.
 */
const KINDS: [string, Material][] = [
  ['武', 'vermilion'],
  ['智', 'silk'],
  ['統', 'jade'],
  ['君', 'bronze'],
];
/**
 * Numbered by place like the kinds. `camp_5` is written out by itself in `panelPictures`, so a
 * fifth entry here would clash with it.
 */
const CAMPS: [string, Material][] = [
  ['魏', 'silk'],
  ['蜀', 'jade'],
  ['吳', 'vermilion'],
  ['群', 'plum'],
];
/** From sub type 1. */
const SLOTS = [
  emptySlot('sword'),
  emptySlot('armour'),
  emptySlot('bi'),
  emptySlot('book'),
  emptySlot('horse', '坐騎'),
  emptySlot('bow'),
];

/**
 * The lower edge rises from 40 at the sides to 33 in the middle, which cuts the swallowtail. The
 * word is centred at 18, half the width.
 */
const pennant = (word: string, material: Material) =>
  fitted(36, 43, () => form('M3,3H33V40L18,33L3,40Z', material, { shade: 2, edge: 1.5 }) + carved(18, 18, word, 20));

/**
 * Slot pictures count from `1_1`, so the order of `SLOTS` has to follow the sub types. `bg_skill`
 * is 87 wide for icons of 67: that leaves a margin of 10 all round, and the square of 70 in
 * `corners` reaches 1.5 beyond the icon on each side.
 */
export const panelPictures: PictureRow[] = [
  panelTitle('master', '武將'),
  panelTitle('masterAttr', '詳細屬性'),
  panelTitle('masterEquip', '選擇裝備'),
  ['dupSkin_json.arrow_1_png', 60, 90, arrow('left')],
  ['fightUI_json.lock_name_bg_png', 82, 40, veil(12, 0.85)],
  ...SLOTS.map((slot, i): PictureRow => [`icon/propBg/1_${i + 1}.png`, 112, 112, slot]),
  ...sheet('master', [
    ...KINDS.map(([word, material], i): PictureRow => [`masterType_${i + 1}`, 42, 42, tablet(word, material)]),
    ...CAMPS.map(([word, material], i): PictureRow => [`camp_${i + 1}`, 36, 43, pennant(word, material)]),
    ['camp_5', 36, 43, pennant('涼', 'bronze')],
    ['bg_1', 276, 115, card()], // 0, 54, 238, 1
    ['bg_skill', 87, 87, skillRing],
    ['mask_skill', 67, 67, flat(UI.ink, 0.7)],
    ['bg_awakeSkill', 100, 100, adviserPlate],
    ['bg_subMaster', 112, 112, emptySlot('helmet', '副將')],
    ['lock_1', 106, 106, lock],
    ['equip_state', 66, 66, cornerRibbon('專屬')],
    ['icon_zhuangshu', 104, 36, plate('plum', '專屬技')],
    ['icon_zhugongji', 104, 36, plate('vermilion', '主公技')],
    ['btn_officer', 105, 45, button('second', '晉升')],
    [
      'btn_detail',
      46,
      46,
      (w) => at(0, 0, form(oval(23, 23, 21), 'jade', { shade: 3 }), w / 46) + carved(23, 23, '詳', 22),
    ],
    ['btn_shuxingdan', 70, 70, medal('gourd', '屬性丹', 'plum')],
    ['btn_zhuangshu', 70, 70, medal('sword', '專屬', 'vermilion')],
    ['btn_troop', 103, 84, medal('flag', '兵種陣法', 'silk')],
  ]),
  ...sheet('master_2', [
    ...QUALITIES.map((quality): PictureRow => [`qualityBigItem_${quality}`, 48, 48, qualityDisc(quality)]),
    ['godClothGrid', 126, 126, cellSocket(() => translucent(0.3, at(22, 22, emblem('armour', 'ash'), 0.68)))],
    ['godClothNameBg', 200, 40, veil(60, 0.7)],
  ]),
];

/** A level gained: a light along the experience bar, and stars over it. */
export const panelClips: ClipRow[] = [
  { path: 'effect/generals/10032', width: 350, height: 70, frames: 10, draw: (t) => at(175, 35, sweep(t, 350, 70)) },
  { path: 'effect/generals/10033', width: 320, height: 90, frames: 12, draw: (t) => at(160, 45, twinkle(t, 320, 90)) },
];

/**
 * The keys are the numbers in the clips' paths, and `src` drops the leading `effect/`. Both play
 * once: ten frames at 60 make 600, twelve make 720.
 */
export const panelEffects = {
  10032: { src: 'generals/10032', delay: 60, loop: false, blend: 'add' },
  10033: { src: 'generals/10033', delay: 60, loop: false, blend: 'add' },
};
