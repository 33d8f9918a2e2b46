/*
 * Reads one row of the task table into a typed object with its level, food cost, order and drops.
 * The drops are kept as plain entries and turned into `PropsVo` when `dropList` is read.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  name: raw.text,
  player_lvl: raw.number,
  sort: raw.number,
  next_id: raw.number,
  grass_cost: raw.number,
  show_drop: readAwards,
});

/** One task of a general in the competition. */
export class DupCompetitionConfigListVo {
  dupId = 0;
  name = '';
  /** The player's level. */
  need_lv = 0;
  /** Its place in the ladder, from 1. */
  sort = 0;
  nextId = 0;
  grass_cost = 0;
  private drops: AwardEntry[] = [];

  get dropList(): PropsVo[] {
    return PropsVo.fromEntries(this.drops);
  }

  parseConfigData(taskId: number, data: unknown): this {
    const row = readRow(data, String(taskId));
    // The id is the row's key in the table, not one of its columns.
    this.dupId = taskId;
    this.name = row.name;
    this.need_lv = row.player_lvl;
    this.sort = row.sort;
    this.nextId = row.next_id;
    this.grass_cost = row.grass_cost;
    this.drops = row.show_drop;
    return this;
  }
}
