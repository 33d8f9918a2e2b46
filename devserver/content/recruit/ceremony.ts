/*
 * Assembles the content of the recruiting ceremony: pictures, clips, effects and a few texts. The
 * card backs, the band and the large card's ground are painted here, while the tavern, jug and
 * bowl come from the scene module. Clips and effect rows come from the lights module, which
 * derives both from one list, so their ids agree. The painters here return SVG strings in which
 * later shapes cover earlier ones.
 */
import * as kit from '../art';
import { at, each, fill, form, glow, line, MAT, oval, rect, tray, wash } from '../art';
import { button, divider, sheet, veil } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { ceremonyClips, ceremonyEffects } from './ceremonyLights';
import { bowl, jugShadow, tavern, tavernFront, wineJug } from './ceremonyScene';

/** The band behind a result; it stretches in height below its first 60 px. */
const band: Painter = (w, h) =>
  veil(330, 0.86, '#170c09')(w, h) + divider(330)(w, 6) + at(0, h - 6, divider(330)(w, 6));

/** A card that lies face down. */
const cardBack: Painter = (w, h) =>
  form(tray(2, 2, w - 4, h - 4, 8), 'gold', { shade: 2 }) +
  form(tray(7, 7, w - 14, h - 14, 8), 'vermilion', { shade: 4, edge: 1 }) +
  line(tray(14, 14, w - 28, h - 28, 7), MAT.gold.body, 1.5);

/**
 * Builds on the plain card back and adds a diamond with a character in the middle. The borders of
 * the back are fixed in pixels, so its inner outline is 72 x 72 in this 100 px cell, against 96 x
 * 36 on the 124 x 64 card.
 */
const cellBack: Painter = (w, h) =>
  cardBack(w, h) +
  form(kit.diamond(w / 2, h / 2, 33), 'lacquer', { shade: 2, edge: 1 }) +
  kit.digits(w / 2, h / 2, '將', { size: 32, look: 'gold', align: 'middle' });

/** Dusk and a halo, for the head of a sub-general on a large card. */
const cardGround: Painter = (w, h) =>
  kit.clip(
    rect(0, 0, w, h),
    kit.sky(w, h) +
      glow(w / 2, 215, 200, '#ffdb9b', 0.6) +
      fill(oval(w / 2, 215, 132), '#ffe2a8', 'opacity=".9"') +
      each(
        [
          [-30, 300],
          [190, 96],
        ],
        ([x, y]) => kit.cloud(x, y, 150, '#a9586a', '#7a4258'),
      ) +
      kit.ridge(w, 410, 80, 11, '#6a3f5e', '#f2a862', 90) +
      kit.tower(60, 460, 120, 2) +
      kit.tower(250, 470, 100, 2) +
      wash(rect(0, h - 70, w, 70), [
        [0, '#0b0605', 0],
        [1, '#0b0605', 0.9],
      ]),
  );

/**
 * Both sheets below spread these rows, so a change of size or wording reaches the two at once. The
 * names can repeat because each sheet is built from its own list.
 */
const againButtons: PictureRow[] = [
  ['btn_again_one', 165, 68, button('second', '再招一次')],
  ['btn_again_ten', 165, 68, button('second', '再招十次')],
];

/** The ceremony of a draw and its results. */
export const ceremony: FeatureContent = {
  pictures: [
    ['image/UIBottom/5.png', 1280, 656, tavernFront],
    ['image/pub/drawBg.png', 1280, 720, tavern],
    ...sheet('pubSkin', [
      ...againButtons,
      ['wine', 260, 310, wineJug],
      ['wine_mask', 260, 52, jugShadow],
      ['bowl', 190, 112, bowl],
      ['awardBg', 1280, 128, band],
      ['cardBg', 124, 64, cardBack],
      ['cellBack', 100, 100, cellBack],
    ]),
    ...sheet('subPubSkin', [...againButtons, ['cardGround', 306, 480, cardGround]]),
  ],
  clips: ceremonyClips,
  tables: {
    effect: ceremonyEffects,
    language: { 575: '本次免費', 577: '{0}的列傳已開啟，可前往挑戰' },
  },
};
