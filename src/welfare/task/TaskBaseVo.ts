import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { TaskItemBaseVo } from './TaskItemBaseVo';

const readRow = raw.record({
  name: raw.text,
  des: raw.text,
  type: raw.number,
  show_type: raw.number,
  event: raw.numberOrText,
  target_id: raw.number,
  amount: raw.number,
  open_level: raw.number,
  prev_id: raw.number,
  next_id: raw.number,
  ui_code: raw.number,
  award: readAwards,
});

/** A row of the task table. */
export class TaskBaseVo {
  id = 0;
  /** Name and description are marked-up text. */
  name = '';
  des = '';
  type = 0;
  /** Picks the icon. */
  showType = 0;
  /** The deed that the server counts, its target, and the count that completes the task. */
  event: number | string = 0;
  target_id = 0;
  amount = 0;
  open_level = 0;
  prev_id = 0;
  next_id = 0;
  /** The jump code of the screen where it is done; 0 for none. */
  ui_code = 0;
  award: readonly TaskItemBaseVo[] = [];

  parseConfigData(id: number, row: unknown): this {
    const { show_type: showType, award, ...fields } = readRow(row, String(id));
    return Object.assign(this, fields, { id, showType, award: award.map((it) => new TaskItemBaseVo(it.tid, it.num)) });
  }
}
