/*
 * Reads one general's row, whose nested table becomes a map of tasks by task id. The map serves
 * the lookup by id, and `dupList` gives the same tasks in ladder order.
 */
import { raw } from '#core/config/raw';
import { mapTable } from '#core/config/readTable';
import { DupCompetitionConfigListVo } from './DupCompetitionConfigListVo';

const readRow = raw.record({
  dup_list: (tasks: unknown) => mapTable(tasks, (id, row) => new DupCompetitionConfigListVo().parseConfigData(id, row)),
});

/** The ladder of tasks of one general. */
export class DupCompetitionConfigVo {
  /** A template. */
  masterId = 0;
  dupDic = new Map<number, DupCompetitionConfigListVo>();

  get dupList(): DupCompetitionConfigListVo[] {
    // Sorts a copy, so `dupDic` keeps the order of the table.
    return [...this.dupDic.values()].sort((a, b) => a.sort - b.sort);
  }

  parseConfigData(generalTid: number, data: unknown): this {
    this.masterId = generalTid;
    this.dupDic = readRow(data, String(generalTid)).dup_list;
    return this;
  }
}
