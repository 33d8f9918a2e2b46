import { raw } from '#core/config/raw';
import { readStarLimits } from '../stageParts/starLimits';

/** One condition for a star; only type 4 has a `param`. */
export interface DupGeneralStarLimit {
  type: number;
  param: number;
}

const readRow = raw.record({
  next_id: raw.number,
  sort: raw.number,
  general_id: raw.number,
  enter_lv: raw.number,
  chapter: raw.number,
  battle_scene: raw.number,
  dup_guard: raw.list(raw.number),
  show_award: raw.list(raw.number),
  star_limit: readStarLimits,
  first_pass: raw.number,
});

/** A stage of one general's dungeon. */
export class DupGeneralBaseVo {
  /** The stage's id. */
  tid = 0;
  nextTid = 0;
  /** Its place in the chapter, from 1. */
  sort = 0;
  generalTid = 0;
  enterLv = 0;
  chapter = 0;
  battleScene = 0;
  /** The templates of its defenders. */
  dupGrade: number[] = [];
  showDrop: number[] = [];
  starLimit: DupGeneralStarLimit[] = [];
  /** The award package of the first win. */
  firseAward = 0;

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.tid = id;
    this.nextTid = row.next_id;
    this.sort = row.sort;
    this.generalTid = row.general_id;
    this.enterLv = row.enter_lv;
    this.chapter = row.chapter;
    this.battleScene = row.battle_scene;
    this.dupGrade = row.dup_guard;
    this.showDrop = row.show_award;
    this.starLimit = row.star_limit.map(({ key, value }) => ({ type: key, param: value }));
    this.firseAward = row.first_pass;
    return this;
  }
}
