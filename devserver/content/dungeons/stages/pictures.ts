/*
 * Lists the pictures of the general, hero, step and elite dungeon screens, pairing a name and a
 * pixel size with the painter that fills it. Larger scenes come from `scenes.ts`, while buttons,
 * plates and captions come from the shared painters. Loose images carry a full path; the parts of
 * a skin are named within their `sheet` call. Painters receive the size from the row, but several
 * also hold fixed coordinates, so a size cannot be changed alone.
 */
import { at, each, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { padlock } from '../hubs/scenes';
import * as scenes from './scenes';

/**
 * The numbers are the middles of the captions' boxes, which are 160 wide: the first box spans 5 to
 * 165 and the last 605 to 765, inside the 805 of the heading strip.
 */
const RANK_COLUMNS = { 名次: 85, 玩家名稱: 276, 最高關卡: 480, 戰力: 685 };

const rankHeadings: Painter = (w, h) =>
  paint.strip(UI.field)(w, h) +
  each(Object.entries(RANK_COLUMNS), ([words, x]) => at(x - 80, 0, paint.caption(words, { size: 22 })(160, h)));

/**
 * Shared by the loose image and the hero skin, both 56 by 56.
 */
const firstMark = paint.cornerRibbon('首通');

/**
 * Some sizes depend on one another. `step_ladder` needs its height of 440 because its five studs
 * sit at 20, 120 and so on to 420, and `step_progress` is 100 high, the gap between two studs. An
 * empty caption given to `scenes.board` draws the dividing line alone. The chapter cards are named
 * from 1 but seeded from 0.
 */
export const stagePictures: PictureRow[] = [
  paint.panelTitle('dupGeneral', '名將副本'),
  paint.panelTitle('dupHero', '英雄副本'),
  paint.panelTitle('dupHero_star', '星級獎勵'),
  paint.panelTitle('dupStep', '過關斬將'),
  paint.panelTitle('tupo_rank', '突破排行'),
  paint.panelTitle('elite', '精英副本'),
  ['image/UIBottom/6.png', 1280, 656, paint.panelGround('#8a4a2a', 6)],
  ['image/dup/general_bg.png', 1280, 656, scenes.gallery(2)],
  ['image/dup/general_chapter_bg.png', 1280, 656, scenes.gallery(9)],
  ['image/dup/step_bg.png', 640, 410, scenes.pass],
  ['image/dup/first_pass.png', 56, 56, firstMark],
  ...paint.sheet('dupSkin', [
    ['dupGeneralActTip', 320, 44, paint.plate('vermilion', '活動期間可多購買10次')],
    ['general_lastBg', 88, 32, paint.hollow()],
    ['general_itemBg', 188, 252, paint.frame('panel')],
    ['general_lock', 111, 111, scenes.lockedHead],
    ['general_partBg', 318, 560, scenes.board(14, { 214: '', 332: '' })],
    ['tai', 1060, 42, scenes.shelf],
    ['nameBg', 372, 50, paint.plate()],
    ['btn1', 120, 56, paint.listTab(false)],
    ['btn2', 129, 56, paint.listTab(true)],
    ['part_kuang', 131, 44, paint.plate()],
    ['part_select_kuang', 131, 44, paint.plate('vermilion')],
    ['step_lock', 32, 36, padlock],
    ['step_ladder', 32, 440, scenes.ladder],
    ['step_progress', 8, 100, paint.flat('#f0c765')],
    ['step_fight', 190, 67, paint.button('primary', '挑戰')],
    ['step_sweep', 190, 67, paint.button('second', '掃蕩')],
    ['step_store', 76, 94, paint.tool('pouch', '商店')],
    ['step_elite', 76, 94, paint.tool('helmet', '精英')],
    ['tuporank_title', 805, 34, rankHeadings],
  ]),
  ...paint.sheet('dupHeroSkin', [
    ['dupHero_btn_5', 164, 67, paint.button('primary', '挑戰')],
    ['dupHero_btn_sweep', 164, 67, paint.button('second', '掃蕩')],
    ['dupHero_btn_6', 136, 56, paint.button('primary', '領取')],
    ['dupHero_5', 44, 50, padlock],
    ['dupHero_6', 56, 56, firstMark],
    ['dupHero_8', 136, 56, paint.caption('未達成', { size: 24 })],
    ['dupHero_9', 32, 36, padlock],
    ['dupHero_11', 90, 92, scenes.road],
    ['fightMark', 34, 34, paint.tablet('戰')],
    ['awardBg', 540, 125, paint.card()],
    ['mapBg', 640, 492, scenes.heroMap],
    ['detailBg', 400, 636, scenes.board(21, { 124: '星級條件', 284: '關卡獎勵', 432: '' })],
    ...Array.from(
      { length: 10 },
      (_, index): PictureRow => [`dupHero_chapter_${index + 1}`, 260, 137, scenes.chapterCard(index)],
    ),
  ]),
  ...paint.sheet('dupEliteSkin', [
    ['bg', 989, 583, scenes.eliteGround],
    ['itemBg', 137, 157, paint.card()],
    ['mask', 137, 157, paint.flat(UI.ink, 0.75, 6)],
    ['selected', 143, 163, paint.selection],
  ]),
];
