/*
 * Gathers the pictures and the language table of the mall and store screens into one content
 * object. Each picture row joins a name and a size to a painter, which is called with that size;
 * most rows are grouped into two sheets, and the large backdrops come from the scenes module.
 * Painters are built by calling functions that return painters, so nothing here needs to know the
 * final size except where coordinates are written out.
 */
import * as kit from '../art';
import { at, fill, form, glow, line, MAT, type Material, oval, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { TAG } from './goods';
import { armoury, tabColumn, vault, wares } from './shopScenes';
import { shopTexts } from './shopTexts';

/**
 * The key type demands an entry for each tag of the goods, so a tag added there without a word and
 * a material here fails the type check.
 */
const TAGS: Record<keyof typeof TAG, [word: string, material: Material]> = {
  hot: ['熱賣', 'vermilion'],
  recommended: ['推薦', 'jade'],
  rare: ['稀有', 'plum'],
  cheap: ['超值', 'bronze'],
  limited: ['限量', 'silk'],
  fresh: ['新品', 'leaf'],
};

/**
 * The number in the picture's name is the same one that goods carry as their `state`, so the
 * ribbon follows when a tag is renumbered. `Object.keys` yields plain strings, hence the cast.
 */
const tagRows = (Object.keys(TAGS) as (keyof typeof TAG)[]).map(
  (name): PictureRow => [`state_${TAG[name]}`, 62, 62, paint.cornerRibbon(...TAGS[name])],
);

/** A card with lamp light where its item stands. */
const goodsCard = (x: number, y: number) => paint.layered(paint.card(), () => glow(x, y, 76, UI.lamp, 0.22));

/**
 * The shackle is drawn twice, 7 wide and then 3.4 wide, which leaves a dark edge of 1.8 on either
 * side. The body comes after it and hides its open ends, since it starts at 19 and they reach down
 * to 22.
 */
const padlock = paint.fitted(
  44,
  44,
  () =>
    line('M13,22V15A9,9 0 0 1 31,15V22', MAT.steel.line, 7) +
    line('M13,22V15A9,9 0 0 1 31,15V22', MAT.steel.light, 3.4) +
    form(rect(6, 19, 32, 22, 4), 'bronze', { shade: 4 }) +
    fill(oval(22, 28, 3.2) + rect(20.6, 28, 2.8, 8), UI.ink),
);

/**
 * The shadow begins at 14, above the board's lower edge at 17, and is drawn first, so no gap shows
 * between them.
 */
const shelfBoard: Painter = (w, h) =>
  at(8, 14, paint.shadow(0.7, 0)(w - 16, h - 14)) + form(rect(2, 2, w - 4, 15, 3), 'wood', { shade: 5 });

/**
 * The shade is inset by 6 on all sides so that the rim of the card stays visible.
 */
const bar: Painter = (w, h) =>
  paint.card()(w, h) + kit.translucent(0.5, at(6, 6, paint.shadow(0, 0.6)(w - 12, h - 12)));

/** The pictures and texts of the mall, the stores and the side shops. Their goods reach the client by message only. */
export const shops: FeatureContent = {
  pictures: [
    paint.panelTitle('mall', '商城'),
    paint.panelTitle('storeShop', '地宮商店'),
    paint.panelTitle('trialShop', '試煉商店'),
    ['image/store/bg_tabColumn.png', 224, 589, tabColumn],
    ['image/store/bg_wares.png', 224, 589, wares],
    ['image/store/equipMallBg.png', 1141, 615, armoury],
    ['image/dnf/bg_mallBg.png', 961, 540, vault],
    ...paint.sheet('mallSkin', [
      ['goodsBg', 176, 214, goodsCard(88, 76)],
      ['goodsFrame', 176, 214, paint.selection],
      ['nameBg', 260, 43, paint.plate()],
      ['lineBg', 559, 30, shelfBoard],
      ['zheFlag', 72, 72, paint.cornerRibbon('', 'gold')],
    ]),
    ...paint.sheet('storeSkin', [
      ...tagRows,
      ['needFlag', 62, 62, paint.cornerRibbon('急需')],
      ['tab', 200, 60, paint.listTab(false)],
      ['tabSelected', 200, 60, paint.listTab(true)],
      ['refreshBg', 888, 60, bar],
      ['shade', 16, 24, paint.shadow(0, 0.7)],
      ['itemBg', 415, 170, goodsCard(80, 85)],
      ['tallItemBg', 207, 318, goodsCard(103, 80)],
      ['buyBtn', 134, 67, paint.inset(3, paint.button('second', '購買'))],
      ['refreshBtn', 120, 48, paint.button('primary', '刷新')],
      ['restockBtn', 167, 61, paint.button('primary', '刷新')],
      ['clearBtn', 167, 61, paint.button('primary', '清除冷卻')],
      ['helpBtn', 46, 46, paint.roundKey('question', 'jade')],
      ['sellFlag', 130, 84, paint.stamp('已售罄')],
      ['lock', 44, 44, padlock],
      ['strike', 8, 2, paint.flat(MAT.vermilion.light)],
      ['bubble', 150, 44, paint.plate()],
      ['blessTrack', 320, 28, paint.barTrack],
      ['blessBar', 312, 20, paint.barFill('jade')],
    ]),
  ],
  tables: { language: shopTexts },
};
