import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  chapter: raw.number,
  sort: raw.number,
  head: raw.number,
  name: raw.text,
  score: raw.number,
  show_drop: readAwards,
});

/** A stage of the military dungeon. */
export class DupMilitaryBaseVo {
  dupId = 0;
  /** From 1. */
  chapter = 0;
  /** Its place in the chapter, which also picks its picture and the colour of its enemy's name. */
  sort = 0;
  head = 0;
  name = '';
  score = 0;
  private drops: AwardEntry[] = [];

  get show_award(): PropsVo[] {
    return PropsVo.fromEntries(this.drops);
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.dupId = id;
    this.chapter = row.chapter;
    this.sort = row.sort;
    this.head = row.head;
    this.name = row.name;
    this.score = row.score;
    this.drops = row.show_drop;
    return this;
  }
}
