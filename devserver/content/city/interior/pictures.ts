/*
 * Lists the pictures of the interior screen as rows of name, size and painter. Small helpers
 * compose shared art into painters: buildings on a plot or terrace, speech bubbles, round menu
 * buttons and stage cards. The rows at the end bind them to names and sizes. Several helpers use
 * fixed coordinates, so a row's size cannot be changed without looking at its painter.
 */
import * as kit from '../../art';
import { at, type EmblemName, each, fill, form, glow, oval, rect, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { bank, clearedPlot, dwelling, farmland, granary, onPlot, praetorium, scaffold, wasteland } from './buildings';
import { interiorMap } from './map';
import { MAP_SIZE } from './plan';

/**
 * Shared by all pictures that can lie on a plot, so that swapping one for another does not shift
 * the ground.
 */
const PLOT = [240, 196] as const;

/**
 * Yields the names `1_1` to `4_3`. The tables build the same names from the building type and its
 * level, so the order of this array has to follow the type numbers; swapping two entries would
 * show the wrong building.
 */
const models = [farmland, dwelling, granary, bank].flatMap((draw, index) =>
  [1, 2, 3].map((tier): PictureRow => [`${index + 1}_${tier}`, ...PLOT, onPlot(() => draw(tier))]),
);

/** The client moves this picture `shift` px to the right, so it is drawn that far left of the middle. */
const onTerrace =
  (shift: number, draw: () => string): Painter =>
  (w, h) =>
    at(w / 2 - shift, h - 115, draw(), 1.18);

/**
 * The tail goes first and its top edge at y = 70 disappears under the gold disc, which reaches
 * down to 79. The whole is about 94 high, hence the `fitted` calls that bring it into 76.
 */
const bubble = (name: EmblemName, material?: kit.Material) =>
  form('M30,70L44,90L58,70Z', 'gold', { shade: 3 }) +
  form(oval(44, 41, 38), 'gold', { shade: 4 }) +
  form(oval(44, 41, 32), 'jade', { shade: 6, edge: 1.4 }) +
  at(16, 12, kit.emblem(name, material), 0.56);

/**
 * Drawn in a square of 100 units and turned about its middle, so callers can scale it like an
 * emblem.
 */
const hammer = () =>
  kit.transformed(
    'rotate(40 50 50)',
    form(rect(44, 30, 12, 62, 4), 'wood', { shade: 3 }) + form(rect(22, 12, 56, 28, 5), 'steel', { shade: 6 }),
  );

/**
 * Ignores the size it is given: the discs are centred on 37, for a button of 74 by 74. `draw`
 * should fill about 100 units, which at half scale cover 12 to 62 across.
 */
const menuButton =
  (draw: () => string): Painter =>
  () =>
    form(oval(37, 37, 34), 'bronze', { shade: 4 }) +
    form(oval(37, 37, 28), 'lacquer', { shade: 4, edge: 1.4 }) +
    at(12, 9, draw(), 0.5);

/** A card whose upper part, down to `sceneHeight`, is a lamp-lit stage for a building. */
const stageCard =
  (sceneHeight: number): Painter =>
  (w, h) =>
    paint.card()(w, h) +
    fill(rect(8, 54, w - 16, sceneHeight - 54), UI.well) +
    glow(w / 2, (54 + sceneHeight) / 2 + 10, w / 2 - 10, '#ff9a45', 0.5, (sceneHeight - 54) / 2 - 10) +
    each([53, sceneHeight], (y) => at(8, y, paint.divider(60)(w - 16, 2)));

/**
 * The card starts 14 px left of the picture and ends 14 px below it, so its left and lower edges
 * fall outside and the panel seems to grow out of the screen's corner.
 */
const incomeGround: Painter = (w, h) =>
  at(-14, 0, paint.card()(w + 14, h + 14)) +
  at(10, 50, paint.divider(60)(w - 20, 2)) +
  kit.text(14, 27, '繁榮度', { size: 24, carved: true, color: UI.cream }) +
  each(['糧草', '銀兩'], (word, row) => {
    // The two rows sit at 75 and 116, which just fits the height of 141.
    const y = 75 + row * 41;
    const emblem = row ? kit.emblem('ingot', 'steel') : kit.emblem('grain');
    return at(12, y - 19, emblem, 0.38) + kit.text(56, y, `${word}產量`, { size: 20, color: UI.cream });
  });

/**
 * The map row takes its size from MAP_SIZE because `interiorMap` draws in those same pixels and
 * ignores the size passed to it.
 */
export const interiorPictures: PictureRow[] = [
  ['map/city/interior.jpg', MAP_SIZE.width, MAP_SIZE.height, interiorMap],
  paint.panelTitle('jzyl', '建築一覽'),
  ...paint.sheet('interior', [
    ...models,
    ['0', 520, 370, onTerrace(30, praetorium)],
    ['kk', ...PLOT, onPlot(wasteland)],
    ['js', ...PLOT, onPlot(clearedPlot)],
    ['wl', ...PLOT, onPlot(() => scaffold(56, 56, 70, 3))],
    ['wl2', 480, 300, onTerrace(10, () => scaffold(104, 74, 120, 5))],
    ['icon_1', 88, 76, paint.fitted(88, 94, () => bubble('ingot', 'steel'))],
    ['icon_2', 88, 76, paint.fitted(88, 94, () => bubble('grain'))],
    ['name_bg', 124, 28, paint.plate()],
    ['bar_bg', 99, 11, paint.barTrack],
    ['bar', 95, 7, paint.barFill('jade')],
    ['btn4', 124, 60, paint.button('second', '免費')],
    ['btn6', 154, 67, paint.button('primary', '升級')],
    ['menu_info', 74, 74, menuButton(() => kit.emblem('scroll'))],
    ['menu_upgrade', 74, 74, menuButton(() => at(12, 10, paint.arrow('up', 'jade')(76, 76)))],
    ['menu_speed', 74, 74, menuButton(() => at(8, 10, paint.sign('hourglass', 'gold')(84, 84)))],
    ['menu_remove', 74, 74, menuButton(hammer)],
    ['menu_overview', 74, 74, menuButton(() => kit.emblem('gate'))],
    ['ui_bg_2', 290, 141, incomeGround],
    ['queue_bg', 216, 54, paint.layered(paint.card(), () => at(9, 7, hammer(), 0.4))],
    ['queue_btn', 66, 40, paint.button('second')],
    ['queue_add', 150, 46, paint.button('plain')],
    ['s_bg', 385, 443, stageCard(228)],
    ['d_bg', 242, 443, stageCard(294)],
    ['d_bg_2', 284, 443, stageCard(294)],
    ['u_bg', 631, 193, paint.layered(paint.card(), () => glow(108, 100, 104, '#ff9a45', 0.5, 88))],
    ['line', 380, 4, paint.divider(60)],
  ]),
];
