/*
 * Paints what lies on the country's map and in its panels: name plates, flags, marks, the city
 * menu with its round buttons, and the result of a battle. Small painters take a word, a color or
 * a material and are used again for each variant. `menuKey` and `crossedSwords` are exported as
 * well, so a change to their shape or size can show beyond these pictures.
 */
import { at, banner, emblem, fill, glow, line, MAT, mirrored, oval, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { Painter, PictureRow } from '../types';

const { gold } = MAT;

/** The ring behind the buttons of a city's menu. */
const menuRing: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#ffb060', 0.35) +
  line(oval(w / 2, h / 2, w * 0.4, h * 0.4), gold.body, 3, 'stroke-opacity=".7" stroke-dasharray="26 10"');

/** A button of a city's menu. */
export const menuKey = (name: Parameters<typeof paint.tool>[0], caption: string): Painter =>
  paint.layered(
    (w, h) =>
      fill(
        oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2),
        UI.well,
        `stroke="${gold.body}" stroke-width="3" fill-opacity=".85"`,
      ),
    paint.inset(16, paint.tool(name, caption)),
  );

/** Around the given middle. */
export const crossedSwords = (x: number, y: number, size: number) =>
  at(
    x - size / 2,
    y - size / 2,
    emblem('sword') +
      at(
        100,
        0,
        mirrored(() => emblem('sword')),
      ),
    size / 100,
  );

/** It can be attacked from here. */
const target: Painter = (w, h) => glow(w / 2, h / 2, w / 2, '#ff5a3c', 0.6) + crossedSwords(w / 2, h / 2, w);

/**
 * Ignores the size it is given: foot at 42 and a banner of 36 are made for the 40 by 46 of the
 * `owenflag_` rows.
 */
const flagOf =
  (material: 'jade' | 'vermilion'): Painter =>
  () =>
    at(8, 42, banner('盟', 36, material));

const chest: Painter = paint.emblem('chest', 'gold');

/**
 * One pixel is kept free on each side because half of the 2 pixel stroke lies outside the
 * rectangle; otherwise the rim would be cut at the picture's edge.
 */
const kind = (word: string, color: string): Painter =>
  paint.layered(
    (w, h) => fill(rect(1, 1, w - 2, h - 2, 8), color, `stroke="${gold.light}" stroke-width="2"`),
    paint.caption(word, { size: 20, color: UI.cream }),
  );

/**
 * The glow is flattened to the picture, 640 by 210 at a size of 1280 by 420, and the ribbon is
 * laid over it.
 */
const resultGround: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#ffb060', 0.35, h / 2) + paint.ribbon(260, UI.well, 0.85)(w, h);

/**
 * The banner is fitted to the height: 170 gives (170 - 16) / 64, about 2.4 times its drawn size.
 * The swords come last and cross in front of it, around the point 164, 112 in a picture of 360 by
 * 170.
 */
const winner =
  (word: string, material: 'vermilion' | 'silk'): Painter =>
  (w, h) =>
    glow(w / 2, h / 2, h / 2, '#ffdb9b', 0.5) +
    at(w / 2 - 20, h - 8, banner(word, 64, material), (h - 16) / 64) +
    crossedSwords(w / 2 - 16, h - 58, 104);

/**
 * The menu's buttons are 124 pixels square: the disc has a radius of 60, its stroke ends at 61.5,
 * and the inset of 16 leaves 92 pixels for the tool and its caption.
 */
export const mapPictures: PictureRow[] = [
  paint.panelTitle('countryWarRelive', '復活武將'),
  paint.panelTitle('countryWarArmy', '部隊情報'),
  ...paint.sheet('countryWarMap', [
    ['xl', 44, 44, target],
    ['cityName_bg_1', 120, 44, paint.plate('slate')],
    ['cityName_bg_2', 120, 44, paint.plate('jade')],
    ['cityName_bg_3', 120, 44, paint.plate('vermilion')],
    ['owenName_bg', 120, 32, paint.flat('#170b06', 0.7, 6)],
    ['owenflag_1', 40, 46, flagOf('vermilion')],
    ['owenflag_2', 40, 46, flagOf('jade')],
    ['protect_bg', 188, 64, paint.flat('#1c2434', 0.85, 8)],
    ['xz_icon', 44, 44, paint.emblem('horn', 'vermilion')],
    ['mz_icon', 44, 44, paint.emblem('shield', 'silk')],
    ['chaodi', 113, 60, paint.stamp('朝敵')],
    ['box', 70, 64, chest],
    ['menu_bg', 290, 320, menuRing],
    ['zhencha', 124, 124, menuKey('scroll', '偵察')],
    ['xuanzhan', 124, 124, menuKey('horn', '宣戰')],
    ['chengzhan', 124, 124, menuKey('sword', '城戰')],
    ['biaoji', 124, 124, menuKey('flag', '標記')],
    ['quxiao', 124, 124, menuKey('mute', '取消標記')],
    ['fighting_bg', 300, 80, paint.veil(60, 0.75)],
  ]),
  ...paint.sheet('counrtyWarCityInfo', [
    ['typeIcon_1', 60, 32, kind('關隘', '#5c4329')],
    ['typeIcon_2', 60, 32, kind('郡縣', '#1c6b58')],
    ['typeIcon_3', 60, 32, kind('都城', '#74190f')],
  ]),
  ...paint.sheet('countryWarResult', [
    ['bg', 1280, 420, resultGround],
    ['taken', 260, 72, paint.title('攻城告捷')],
    ['held', 260, 72, paint.title('固守成功')],
    ['pic_att_win', 360, 170, winner('攻', 'vermilion')],
    ['pic_def_win', 360, 170, winner('守', 'silk')],
  ]),
];
