import { raw } from '#core/config/raw';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  chapter: raw.number,
  next_id: raw.number,
  name: raw.text,
  sort: raw.number,
  stage: raw.number,
  step_lvl: raw.number,
  step_limit: raw.number,
  dup_guard: raw.list(raw.number),
  battle_scene: raw.number,
  first_pass: raw.number,
  show_award: raw.list(raw.number),
});

/** A stage of the step dungeon. */
export class DupStepBaseVo {
  id = 0;
  chapter = 0;
  /** 0 after the last. */
  nextId = 0;
  name = '';
  /** Its place along the whole ladder, from 1. */
  sort = 0;
  /** The number under which the generals' screens name it. */
  stage = 0;
  stepLv = 0;
  /** The step level that it asks of a general. */
  stepLimit = 0;
  dupGuard: number[] = [];
  battleScene = 0;
  /** The award package of the first win. */
  firstAward = 0;
  gShowDrop: number[] = [];

  /** The general who is shown for the stage. */
  get masterId(): number {
    return this.dupGuard.at(0) ?? 0;
  }

  get showDrop(): PropsVo[] {
    return this.gShowDrop.map((tid) => new PropsVo(tid)).sort(PropsManager.getInstance().sortPropList);
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.chapter = row.chapter;
    this.nextId = row.next_id;
    this.name = row.name;
    this.sort = row.sort;
    this.stage = row.stage;
    this.stepLv = row.step_lvl;
    this.stepLimit = row.step_limit;
    this.dupGuard = row.dup_guard;
    this.battleScene = row.battle_scene;
    this.firstAward = row.first_pass;
    this.gShowDrop = row.show_award;
    return this;
  }
}
