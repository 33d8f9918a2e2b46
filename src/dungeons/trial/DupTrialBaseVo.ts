import { raw } from '#core/config/raw';
import { PropsVo } from '#items/PropsVo';

const numbers = raw.list(raw.number);
const readRow = raw.record({
  sort: raw.number,
  chapter: raw.number,
  next_id: raw.number,
  battle_scene: raw.number,
  name: raw.text,
  dup_guard: numbers,
  show_award: raw.list(numbers),
  treasure: numbers,
});

const itemOf = ([tid, count]: readonly number[]) => new PropsVo(tid, count);

/** A stage of the trial. */
export class DupTrialBaseVo {
  id = 0;
  /** Its place in the chapter. */
  sort = 0;
  chapter = 0;
  next_id = 0;
  battle_scene = 0;
  name = '';
  /** The templates of its defenders; the window shows the first. */
  dupGrade: readonly number[] = [];
  show_award: readonly PropsVo[] = [];
  /** The box behind a chapter's last stage: one item, or none. */
  treasure: readonly PropsVo[] = [];

  parseData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.sort = row.sort;
    this.chapter = row.chapter;
    this.next_id = row.next_id;
    this.battle_scene = row.battle_scene;
    this.name = row.name;
    this.dupGrade = row.dup_guard;
    this.show_award = row.show_award.map(itemOf);
    this.treasure = row.treasure.length > 0 ? [itemOf(row.treasure)] : [];
    return this;
  }
}
