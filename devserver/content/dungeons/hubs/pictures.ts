/*
 * Lists every picture of the dungeon hubs with its size and painter. Cards, step names and grades
 * are derived from `CARDS`, `MATERIALS` and `GRADES`, so a new entry there brings its pictures
 * along. Single files go by their path under `image/dup`, and small controls are packed into the
 * sheets `dupSkin` and `dupHeroSkin`.
 */
import { at, UI } from '../../art';
import * as paint from '../../art/painters';
import type { Painter, PictureRow } from '../../types';
import { CARDS } from './cards';
import { GRADES, MATERIALS } from './materials';
import * as scenes from './scenes';

/**
 * The wares stand in the order that `pageScene` takes them: the large one in the middle, then left
 * and right. A ware without a material leaves the choice to the emblem. The place of a page here
 * also sets its seed, so moving one changes its hills.
 */
const PAGES: Record<string, [title: string, ...wares: scenes.Ware[]]> = {
  dan_bg: ['丹藥副本', ['cauldron'], ['gourd', 'jade'], ['gourd']],
  step_cailiao_bg: ['', ['chest'], ['tally'], ['bi']],
  exp_bg: ['經驗副本', ['jar', 'gold'], ['jar'], ['jar', 'silk']],
  money_bg: ['銀兩副本', ['ingot', 'steel'], ['coin'], ['pouch']],
  xiulian_bg: ['修煉副本', ['book'], ['scroll'], ['slips']],
  bao_jia_bg: ['寶甲副本', ['armour'], ['helmet'], ['boots']],
};

/**
 * At the 230 by 214 of `rank_bg` the divider starts at x 8, y 66 and is 214 wide, which leaves 8
 * px on both sides.
 */
const rankGround: Painter = (w, h) => paint.veil(14, 0.72)(w, h) + at(8, 66, paint.divider(40)(w - 16, 3));

/**
 * A card's pictures end in its type, the number that `cardRows` gives as `dup_pic`; renaming them
 * here alone would part the rows from their pictures. The type is also the seed of the card's
 * scenery. The grade pictures count from 1, so `hard_1` belongs to the first entry of `GRADES` and
 * `hard_5` to the last.
 */
export const hubPictures: PictureRow[] = [
  paint.panelTitle('dup', '挑戰'),
  paint.panelTitle('main_dup', '副本'),
  paint.panelTitle('dup_sweep', '掃蕩'),
  paint.panelTitle('dupRank', '排行榜'),
  paint.panelTitle('dupRankAwar', '排名獎勵'),
  ...CARDS.flatMap(([type, name, , emblem, banner]): PictureRow[] => [
    [`image/dup/challengeItemBg_${type}.png`, 285, 562, scenes.cardScene(emblem, type)],
    [`image/dup/challengeItemTitle_${type}.png`, 60, 220, scenes.cardBanner(name, banner)],
  ]),
  ...Object.entries(PAGES).map(
    ([name, [title, ...wares]], seed): PictureRow => [
      `image/dup/${name}.png`,
      871,
      582,
      scenes.pageScene(title, seed + 2, wares),
    ],
  ),
  ...MATERIALS.filter(({ isForSteps }) => isForSteps).map(
    ({ type, name }): PictureRow => [`image/dup/stepWord_${type}.png`, 300, 64, paint.title(name)],
  ),
  ...GRADES.map((grade, index): PictureRow => [`image/dup/hard_${index + 1}.png`, 80, 36, paint.title(grade)]),
  ['image/dup/hallAct.png', 190, 44, paint.plate('vermilion', '活動加次')],
  ...paint.sheet('dupSkin', [
    ['border_1', 313, 590, scenes.cardBorder],
    ['bg_1', 281, 62, paint.veil(40, 0.8)],
    ['lvlLimit', 120, 40, paint.title('級開啟')],
    ['rightBg', 342, 588, scenes.stageBoard],
    ['nomal', 126, 126, scenes.stageDisc('lacquer')],
    ['select', 126, 126, scenes.stageDisc('jade')],
    ['select_kuang', 154, 154, scenes.stageHalo],
    ['line_1', 60, 52, scenes.steppingStones(1)],
    ['line_2', 60, 42, scenes.steppingStones(-1)],
    ['lvl_bg', 84, 24, paint.veil(12, 0.85)],
    ['lock', 32, 36, scenes.padlock],
    ['haspass', 84, 60, paint.stamp('通關')],
    ['jiahao', 40, 40, paint.key('plus')],
    ['rank_bg', 230, 214, rankGround],
    ['rank_word', 120, 36, paint.title('我的排名')],
    ['rank_1', 32, 32, scenes.medal(1, 'gold')],
    ['rank_2', 32, 32, scenes.medal(2, 'steel')],
    ['rank_3', 32, 32, scenes.medal(3, 'russet')],
    ['rank_btn', 76, 94, paint.tool('notice', '排行')],
    ['rank_award', 76, 94, paint.tool('chest', '獎勵')],
    ['tupoRank_kuang', 200, 44, paint.flat(UI.field, 0.7)],
  ]),
  ...paint.sheet('dupHeroSkin', [
    ['sweep_btn1', 150, 60, paint.button('second', '取消')],
    ['sweep_btn2', 150, 60, paint.button('primary', '確定')],
  ]),
];
