/*
 * Defines the kill tasks of the country war's activity and paints its two pictures. WAR_TASKS is
 * exported by itself, while warBonus carries just pictures and texts, so a changed task leaves the
 * tables here as they are.
 */
import type { Amount } from '../../game/inventory';
import { at } from '../art';
import { panelTitle } from '../art/painters';
import { awards, GOLD, SILVER } from '../awards';
import type { FeatureContent, Painter } from '../types';
import { headline, herald, scene, tableTop, treasure } from '../welfare/offers/poster';

interface WarTask {
  id: number;
  target: number;
  title: string;
  award: Amount[];
  /** The kills that the sample has made. */
  kills: number;
  /**
   * Kept apart from `kills`, since a reached target may still wait to be claimed: the second task
   * has 24 kills of 20 and is unclaimed.
   */
  isClaimed?: boolean;
}

/**
 * The title is made from the target, so the two agree. Target and kills are both plain numbers
 * side by side; swapping them still compiles.
 */
const task = (id: number, target: number, kills: number, award: Amount[], isClaimed = false): WarTask => ({
  id,
  target,
  title: `在國戰中擊敗${target}名武將`,
  award,
  kills,
  isClaimed,
});

/** The kill tasks of each copy. */
export const WAR_TASKS: readonly WarTask[] = [
  task(1, 5, 5, awards([110002, 5], [SILVER, 50_000]), true),
  task(2, 20, 24, awards([130004, 5], [SILVER, 100_000])),
  task(3, 50, 24, awards([133007, 2], [131001, 1])),
  task(4, 100, 24, awards([133013, 1], [GOLD, 300])),
];

/** Explains the bonus; a line of text goes to its lower left corner. */
const bonusPoster: Painter = (w, h) =>
  scene(w, h, { tint: 'vermilion', sun: [210, 230], seed: 21 }) +
  herald('石破山', 206, 120, 2.2, h - 74) +
  at(206, h - 62, treasure('grain'), 0.9) +
  at(640, 230, headline('國戰減耗', '活動期間 出征糧草減半', 82)) +
  tableTop(18, h - 58, w - 36, 46);

/**
 * Laid out for a strip 116 high: the treasure hangs on the lower edge, at 112, while the headline
 * stays at 36 whatever the height.
 */
const taskBanner: Painter = (w, h) =>
  scene(w, h, { tint: 'russet', sun: [140, 60], seed: 22 }) +
  at(140, h - 4, treasure('sword'), 0.56) +
  at(430, 36, headline('國戰殺敵', '多殺多得 一戰成名', 40));

/** The activity that adds to the country war. */
export const warBonus: FeatureContent = {
  pictures: [
    panelTitle('kaifuCountryWar', '國戰犒賞'),
    ['image/activity/kaifuCountryWarBg_1.jpg', 892, 608, bonusPoster],
    ['image/activity/kaifuCountryWarBg_2.jpg', 892, 116, taskBanner],
  ],
  tables: {
    language: {
      101114: '國戰活動沒有此任務：',
      101117: '活動剩餘時間：{0}',
      101118: '糧草減半',
      101119: '殺敵任務',
      101120: '減耗剩餘時間：{0}',
      101151: '減耗剩餘時間：{0}',
      101157: '糧草減半',
      101158: '殺敵任務',
    },
  },
};
