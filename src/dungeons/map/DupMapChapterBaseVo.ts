/*
 * Turns one row of a chapter table into a chapter with its stages. The subclass chooses the stage
 * class through `createStage`, which is called once for each entry of the row's stage list.
 */
import { raw } from '#core/config/raw';
import { mapTable } from '#core/config/readTable';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';

const readRow = raw.record({
  page_name: raw.text,
  page_pic: raw.number,
  page_drop: raw.list(raw.number),
  // Passed through unread here, since `mapTable` and the stages' own `parseConfigData` read it
  // later.
  dup_list: (stages) => stages,
});

/** One map of stages. */
export abstract class DupMapChapterBaseVo<Stage extends DupMapStageBaseVo = DupMapStageBaseVo> {
  /** From 1. */
  chapter = 0;
  pageName = '';
  pagePic = 0;
  /** By id. */
  pageList: readonly Stage[] = [];
  pageDropList: readonly number[] = [];

  parseConfigData(chapter: number, data: unknown): this {
    const row = readRow(data, String(chapter));
    this.chapter = chapter;
    this.pageName = row.page_name;
    this.pagePic = row.page_pic;
    this.pageDropList = row.page_drop;
    this.pageList = [...mapTable(row.dup_list, (id, stage) => this.createStage().parseConfigData(id, stage)).values()];
    return this;
  }

  protected abstract createStage(): Stage;
}
