import { raw } from '#core/config/raw';
import { readStarLimits, type StarLimit } from '../stageParts/starLimits';

export type DupHeroStarLimitVo = StarLimit;

/** The hard stages count from 500, their easy twins from 101. */
const TWIN_DISTANCE = 500 - 101;

const readRow = raw.record({
  sort: raw.number,
  chapter: raw.number,
  next_id: raw.number,
  cost_id: raw.number,
  cost_num: raw.number,
  dup_guard: raw.list(raw.number),
  battle_scene: raw.number,
  first_pass: raw.number,
  top_show: raw.numberOrText,
  show_award: raw.list(raw.number),
  name: raw.text,
  star_limit: readStarLimits,
});

/** A stage of the hero dungeon. */
export class DupHeroBaseVo {
  id = 0;
  /** Its place in the chapter. */
  sort = 0;
  chapter = 0;
  next_id = 0;
  /** The currency that a fight costs, by template. */
  cost_id = 0;
  cost_num = 0;
  dup_guard: number[] = [];
  battle_scene = 0;
  /** The award package of the first win. */
  first_pass = 0;
  top_show: number | string = '';
  show_award: number[] = [];
  name = '';
  star_limit: DupHeroStarLimitVo[] = [];

  /** Of a hard stage. */
  get easyTwinId(): number {
    return this.id - TWIN_DISTANCE;
  }

  parseData(id: number, row: unknown): this {
    return Object.assign(this, readRow(row, String(id)), { id });
  }
}
