/*
 * Lists the pictures of the player, tax and palace panels as rows of name, size and painter. Most
 * cards are built alike: a card, a framed window on a dusk landscape from `vista`, and emblems or
 * buildings set before it. The subject is clipped to the window while the bronze frame is drawn
 * outside the clip, so oversized art is cut off cleanly at the frame. The seeds given to the cards
 * only vary their hills.
 */
import * as kit from '../../art';
import { at, carved, type EmblemName, each, fill, form, glow, MAT, type Material, oval, rect, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

/** A window on the dusk, with hills on the horizon and `subject` before them. */
const vista = (x: number, y: number, w: number, h: number, seed: number, subject: string) =>
  at(
    x,
    y,
    kit.clip(
      rect(0, 0, w, h),
      kit.sky(w, h * 0.72) +
        kit.ridge(w, h * 0.66, h * 0.2, seed, '#6b3f4e', '#c46d52', h) +
        kit.ridge(w, h * 0.76, h * 0.08, seed + 5, '#3a2620', '#8a5a3a', h) +
        subject,
    ) + kit.line(rect(0, 0, w, h), MAT.bronze.body, 2),
  );

/**
 * The first emblem is the highest and is drawn first, so the two lower ones overlap it and the
 * three read as a pile. `x` and `y` are the corner the offsets start from, and the second emblem
 * reaches 6 px left of it.
 */
const heap = (x: number, y: number, name: EmblemName, material?: Material) =>
  glow(x + 70, y + 60, 110, UI.lamp, 0.45) +
  each(
    [
      [32, 0],
      [-6, 42],
      [68, 46],
    ],
    ([dx, dy]) => at(x + dx, y + dy, kit.emblem(name, material), 0.85),
  );

/**
 * The window spans 56 to 232 px down. The strip above it and, on a card 378 high, the 146 px below
 * it stay empty.
 */
const taxCard =
  (seed: number, name: EmblemName, material?: Material): Painter =>
  (w, h) =>
    paint.card()(w, h) + vista(10, 56, w - 20, 176, seed, heap(44, 36, name, material));

/** A function of the palace: a tall picture over its name. */
const hallCard =
  (name: string, remark: string, material: Material, seed: number, subject: () => string): Painter =>
  (w, h) =>
    paint.card()(w, h) +
    vista(10, 10, w - 20, 316, seed, subject()) +
    at(15, 304, paint.plate(material)(w - 30, 58)) +
    carved(w / 2, 331, name, 28) +
    kit.text(w / 2, 390, remark, { size: 20, align: 'middle', color: UI.dim });

/**
 * The towers are placed from the lower edge and the side edges, so they keep to the corners at
 * other sizes. The plate comes last and covers their feet.
 */
const portraitStage: Painter = (w, h) =>
  vista(0, 0, w, h, 4, kit.tower(34, h - 30, 70, 2) + kit.tower(w - 30, h - 26, 84, 3)) +
  at(20, h - 56, paint.plate('vermilion')(w - 40, 48));

/**
 * The emblem and its glow have fixed places that suit a width of 150, while the words follow the
 * lower edge.
 */
const tipButton =
  (name: EmblemName, words: string): Painter =>
  (w, h) =>
    paint.card()(w, h) +
    glow(w / 2, 60, 62, UI.lamp, 0.35) +
    at(25, 10, kit.emblem(name)) +
    carved(w / 2, h - 24, words, 22);

/**
 * The knob sits at the right end when on and at the left when off, and the word takes the other
 * side. At 110 by 46 the knob is centred on 87 or 23 with a radius of 20, a little more than the
 * track's 18, and the word on about 36 or 74.
 */
const toggle =
  (isOn: boolean): Painter =>
  (w, h) =>
    form(rect(2, 5, w - 4, h - 10, (h - 10) / 2), isOn ? 'jade' : 'ash', { shade: 3, edge: 1.6 }) +
    form(oval(isOn ? w - h / 2 : h / 2, h / 2, h / 2 - 3), 'bronze', { shade: 4 }) +
    carved(isOn ? w * 0.33 : w * 0.67, h / 2, isOn ? '開' : '關', 22);

/**
 * The face is drawn around the origin and then moved to the middle of the picture and tilted. The
 * outer pips lie at -11 and 10, whose middle is -0.5, hence the odd place of the red one.
 */
const dice: Painter = (w, h) =>
  kit.transformed(
    `translate(${w / 2} ${h / 2}) rotate(-12)`,
    form(rect(-22, -22, 44, 44, 9), 'paper', { shade: 5 }) +
      each([-11, 10], (x) => each([-11, 10], (y) => fill(oval(x, y, 3.8), UI.ink))) +
      fill(oval(-0.5, -0.5, 5), MAT.vermilion.body),
  );

/**
 * The tall palace cards are made for a height of 430: the window ends at 326, the name plate
 * overlaps it from 304 to 362, and the remark stands at 390. A lower card would lose its remark
 * first, because these places do not follow the height.
 */
export const playerPictures: PictureRow[] = [
  paint.panelTitle('playerInfo', '主公資訊'),
  paint.panelTitle('selectHead', '更換形象'),
  paint.panelTitle('changeName', '更改名號'),
  paint.panelTitle('feedBack', '意見反饋'),
  paint.panelTitle('cityTax', '徵收'),
  paint.panelTitle('palace', '王宮'),
  paint.panelTitle('palaceUpgrade', '王宮升級'),
  paint.panelTitle('palaceSearch', '城池搜尋'),
  ['master_json.bg_2_png', 320, 30, paint.ribbon(70, MAT.vermilion.shade, 0.7)],
  ...paint.sheet('appearance', [
    ['1', 64, 64, paint.sign('tick')],
    ['2', 104, 64, paint.stamp('使用中')],
    ['3', 390, 124, paint.layered(paint.card(), () => glow(96, 56, 84, UI.lamp, 0.25, 48))],
    ['4', 56, 56, paint.cornerRibbon('佩戴')],
  ]),
  ...paint.sheet('systemSkin', [
    ['btn_open', 110, 46, toggle(true)],
    ['btn_close', 110, 46, toggle(false)],
    ['icon_dice', 65, 60, dice],
  ]),
  ...paint.sheet('playerInfo', [
    ['stage', 260, 282, portraitStage],
    ['row', 440, 44, paint.strip(UI.lacquer)],
    ['help', 42, 42, paint.roundKey('question', 'jade')],
    ['btn', 166, 61, paint.button('plain')],
    ['tipIcon_1', 150, 150, tipButton('helmet', '用將之道')],
    ['tipIcon_2', 150, 150, tipButton('book', '圖鑑')],
    ['playerInfo_1', 54, 58, paint.bead('lacquer')],
  ]),
  ...paint.sheet('cityTax', [
    ['card_2', 398, 378, taxCard(2, 'ingot', 'steel')],
    ['card_3', 398, 378, taxCard(9, 'grain')],
    ['gotoBtn', 146, 61, paint.button('second', '前往攻城')],
    ['baoFont', 368, 40, paint.title('暴擊！收益翻倍')],
  ]),
  ...paint.sheet('palace', [
    ['council', 230, 430, hallCard('朝議', '暫未開放', 'ash', 3, () => at(25, 130, kit.emblem('seal', 'ash'), 1.6))],
    [
      'upgrade',
      230,
      430,
      hallCard('王宮升級', '提升搜尋的收穫', 'vermilion', 7, () => at(105, 235, kit.building('palace'), 0.72)),
    ],
    ['search', 230, 430, hallCard('城池搜尋', '領取各城的收穫', 'jade', 12, () => heap(32, 150, 'chest'))],
    ['level', 320, 280, paint.layered(paint.card(), (w) => at(10, 56, paint.divider(60)(w - 20, 2)))],
    ['arrow', 44, 54, paint.arrow('right')],
  ]),
  ...paint.sheet('palace_search', [
    ['bg', 250, 80, paint.inset(7, paint.selection)],
    ['bg3', 228, 58, paint.listTab(false)],
    ['bg4', 130, 56, paint.button('second')],
  ]),
];
