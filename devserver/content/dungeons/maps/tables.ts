/*
 * Turns the chapter, stage and award lists of the dungeons into tables of rows keyed by number.
 * Expedition, crusade and cut area share `chapterRows`, which takes a callback for the fields that
 * differ, while the trial builds its own rows. Stage rows point at their first award by a derived
 * id, and `mapTables` files the awards under that same id.
 */
import { MATERIAL } from '../../generals/rows';
import type { Table } from '../../types';
import {
  CHAPTERS_IN_LAND,
  CRUSADE,
  CRUSADE_TIERS,
  CUT_AREA,
  CUT_AREA_TIERS,
  EXPEDITION,
  LANDS,
  type SampleChapter,
  scoreOfChapter,
  stagesOf,
  TRIAL,
  TRIAL_BOXES,
} from './chapters';

/** Each dungeon has so many map pictures, and the maps so many usual buildings. */
export const PICTURES = 3;

/**
 * The comparison with this bound is strict, so 110002 can become a stage's `show` and 100002
 * cannot.
 */
const LAST_CURRENCY = 109_999;

/**
 * Of two rows with the same id, the later replaces the earlier.
 */
const byId = <T extends { id: number }>(rows: readonly T[], toRow: (row: T) => object): Table =>
  Object.fromEntries(rows.map((row) => [row.id, toRow(row)]));

/**
 * Relies on ids running on without a gap, also from one chapter to the next. The 0 marks the end
 * of the whole list, not of a chapter.
 */
const nextIdOf = (chapters: readonly SampleChapter[], id: number) =>
  id === stagesOf(chapters).at(-1)?.id ? 0 : id + 1;

/** A stage's first award is the package of this id plus its own. */
const FIRST_AWARDS = 100_000;

/**
 * Chapters are keyed from 1. What `more` returns is spread last, so it would replace a shared
 * field of the same name.
 */
function chapterRows(
  chapters: readonly SampleChapter[],
  more: (chapter: SampleChapter, index: number) => object = () => ({}),
): Table {
  // Pictures repeat in threes: the chapter at index 4 gets 4 % 3 + 1 = 2. `show` is the first
  // award above the currency ids, or 0 if there is none.
  const rowOf = (chapter: SampleChapter, index: number) => ({
    page_name: chapter.name,
    page_pic: (index % PICTURES) + 1,
    dup_list: byId(chapter.stages, ({ id, name, sort, guards, food, award, playerExp, generalExp }) => ({
      next_id: nextIdOf(chapters, id),
      name,
      sort,
      dup_guard: guards,
      battle_scene: (index % PICTURES) + 1,
      city_pic: (id % PICTURES) + 1,
      hero_exp: generalExp,
      main_exp: playerExp,
      grass_cost: food,
      point: scoreOfChapter(index),
      first_award: FIRST_AWARDS + id,
      show_drop: award,
      general_head: guards[0],
      show: award.find(({ tid }) => tid > LAST_CURRENCY)?.tid ?? 0,
    })),
    ...more(chapter, index),
  });
  return Object.fromEntries(chapters.map((chapter, index) => [index + 1, rowOf(chapter, index)]));
}

function rankRows(tid: number): Table {
  // Both bounds of a band are inclusive and the bands adjoin, so ranks 1 to 20 match exactly one
  // row.
  const bands = [
    ['第1名', 1, 1, 30],
    ['第2至3名', 2, 3, 20],
    ['第4至20名', 4, 20, 10],
  ] as const;
  return Object.fromEntries(
    bands.map(([rank_msg, min_rank, max_rank, num], index) => {
      // The first band gives 300 gold and 30 of `tid`.
      const award = [
        { tid: MATERIAL.gold, num: 10 * num },
        { tid, num },
      ];
      return [index + 1, { rank_msg, min_rank, max_rank, award }];
    }),
  );
}

/**
 * An array with the first chapter at index 0, although its rows say `chapter: 1`. `show_award`
 * keeps pairs, whereas `treasure` is one flat run of id, number, id, number, and is empty for a
 * stage without a box.
 */
const trialRows = TRIAL.map(({ stages }, index) =>
  byId(stages, ({ id, sort, name, guards, award }) => ({
    sort,
    chapter: index + 1,
    next_id: nextIdOf(TRIAL, id),
    battle_scene: (index % PICTURES) + 1,
    name,
    dup_guard: guards,
    show_award: award.map(({ tid, num }) => [tid, num]),
    treasure: TRIAL_BOXES.find((box) => box.id === id)?.award.flatMap(({ tid, num }) => [tid, num]) ?? [],
  })),
);

/**
 * The first awards of three dungeons share `award_package`, so their stage ids must differ;
 * otherwise the later entry replaces the earlier.
 */
export const mapTables = {
  dup_expedition: chapterRows(EXPEDITION),
  dup_crusade: chapterRows(CRUSADE, ({ level }) => ({ page_lvl: level })),
  dup_crusade_award: byId(CRUSADE_TIERS, ({ stageId, award }) => ({ dup_num: stageId, reward: award })),
  dup_crusade_rank: rankRows(MATERIAL.step),
  dup_cut_area: chapterRows(CUT_AREA, (_, index) => {
    // Chapters belong to lands in runs of `CHAPTERS_IN_LAND`; both counts start at 0 here, and the
    // row adds 1 for `land_num`.
    const land = Math.floor(index / CHAPTERS_IN_LAND);
    return { land_num: land + 1, land_name: LANDS[land], land_icon: land + 1 };
  }),
  dup_cut_area_award: byId(CUT_AREA_TIERS, ({ land, count, award }) => ({
    land_num: land,
    dup_num: count,
    reward: award,
  })),
  dup_cut_area_rank: rankRows(MATERIAL.highRefine),
  dup_trial: trialRows,
  award_package: Object.fromEntries(
    stagesOf([...EXPEDITION, ...CRUSADE, ...CUT_AREA]).map(({ id, firstAward }) => [
      FIRST_AWARDS + id,
      { awardList: firstAward },
    ]),
  ),
};
