/*
 * Reads a dungeon's chapter table and answers which chapter holds a stage, which one the player
 * has reached and which one is on show. `parse` fills both the chapter list and the index by stage
 * id, so the lookups find nothing before it. The player's progress is not kept here but read from
 * `DupMainManager` on each call. The shown chapter is the only state that changes by itself, and
 * its setter tells listeners through the owning manager.
 */
import { mapTable } from '#core/config/readTable';
import { type Emitter, eventType } from '#engine';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import type { DupMapChapterBaseVo } from './DupMapChapterBaseVo';

export type StageOf<Chapter extends DupMapChapterBaseVo> = Chapter['pageList'][number];

/** The chapters of one dungeon, and which of them is on show. A part of that dungeon's manager. */
export class ChapterAtlas<Chapter extends DupMapChapterBaseVo> {
  /** Raised on the manager. */
  static readonly CHAPTER_CHANGE = eventType('CHAPTER_CHANGE');

  /** By number. */
  chapters: readonly Chapter[] = [];
  private stages = new Map<number, { stage: StageOf<Chapter>; chapter: Chapter }>();
  private shown = 0;

  constructor(
    readonly dupType: number,
    private readonly chapterClass: new () => Chapter,
    private readonly manager: Emitter,
  ) {}

  get record(): DupVo | undefined {
    return DupMainManager.getInstance().getDupVoByType(this.dupType);
  }

  get firstChapter(): number {
    return this.chapters.at(0)?.chapter ?? 0;
  }

  get lastChapter(): number {
    return this.chapters.at(-1)?.chapter ?? 0;
  }

  /** That of the stage to fight; the last when all are passed. */
  get curChapter(): number {
    // Three cases: id 0 means that all stages are passed, a known id leads to its chapter, and a
    // missing record or unknown id ends at the first chapter.
    const currentId = this.record?.currentId;
    if (currentId === 0) return this.lastChapter;
    return this.chapterOf(currentId ?? 0)?.chapter ?? this.firstChapter;
  }

  get curShowChapter(): number {
    return this.shown;
  }

  set curShowChapter(chapter: number) {
    // Setting the same number again raises no event, so a caller that needs a redraw in that case
    // must do it itself.
    if (chapter === this.shown) return;
    this.shown = chapter;
    this.manager.emit(ChapterAtlas.CHAPTER_CHANGE);
  }

  parse(table: unknown): void {
    this.chapters = [...mapTable(table, (id, row) => new this.chapterClass().parseConfigData(id, row)).values()];
    // Both lookups share this index, which is rebuilt with the chapters so that they can't
    // disagree.
    this.stages = new Map(
      this.chapters.flatMap((chapter) => chapter.pageList.map((stage) => [stage.id, { stage, chapter }] as const)),
    );
  }

  chapterAt(number: number): Chapter | undefined {
    return this.chapters.find(({ chapter }) => chapter === number);
  }

  chapterOf(stageId: number): Chapter | undefined {
    return this.stages.get(stageId)?.chapter;
  }

  stageOf(stageId: number): StageOf<Chapter> | undefined {
    return this.stages.get(stageId)?.stage;
  }
}
