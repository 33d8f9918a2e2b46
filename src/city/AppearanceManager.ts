/*
 * Keeps one map of head frames and one of titles, built from the config table and then filled with
 * end times from the server's messages. The table must be parsed first, since a time for an
 * unknown id is dropped. Each record reports a change of its own time, and the manager then
 * reports once for the whole list.
 */
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_PLAYER_FRAME_PANEL, M_PLAYER_TITLE_PANEL } from '#protocol';
import { APPEARANCE_ROW, AppearanceVo } from './AppearanceVo';

/** The two entries of the table. */
const HEAD_FRAMES = 1;
const TITLES = 2;

/** By rising id. */
type Records = ReadonlyMap<number, AppearanceVo>;

/**
 * Walks all records, and the lowest id wins where several name the same item. A record with an
 * empty unlock list has item 0, so a search for 0 can find it.
 */
const unlockedBy = (records: Records, tid: number) => [...records.values()].find(({ itemTid }) => itemTid === tid);

/** The head frames and titles that a player can wear, and how long each is owned. */
export class AppearanceManager extends Emitter {
  static readonly HEAD_FRAME_DATA_UPDATE = eventType('HEAD_FRAME_DATA_UPDATE');
  static readonly TITLE_DATA_UPDATE = eventType('TITLE_DATA_UPDATE');

  private frames: Records = new Map();
  private titles: Records = new Map();

  static getInstance(): AppearanceManager {
    return singleton(AppearanceManager);
  }

  parseConfigData(table: unknown): void {
    const entries = readTable(table, { attr: raw.byId(raw.record(APPEARANCE_ROW)) });
    const recordsOf = (entry: number) =>
      new Map([...(entries.get(entry)?.attr ?? [])].map(([id, row]) => [id, new AppearanceVo(id, row)]));
    // Parsing again replaces the records: end times already received are lost, and listeners on
    // the old records hear nothing more.
    this.frames = recordsOf(HEAD_FRAMES);
    this.titles = recordsOf(TITLES);
  }

  getHeadFrameDic(): Records {
    return this.frames;
  }

  getTitleDic(): Records {
    return this.titles;
  }

  getHeadFrameVo(id: number): AppearanceVo | undefined {
    return this.frames.get(id);
  }

  getTitleVo(id: number): AppearanceVo | undefined {
    return this.titles.get(id);
  }

  /** The frame that this item unlocks. */
  getHeadFrameVoByTid(tid: number): AppearanceVo | undefined {
    return unlockedBy(this.frames, tid);
  }

  /** The title that this item unlocks. */
  getTilteVoByTid(tid: number): AppearanceVo | undefined {
    return unlockedBy(this.titles, tid);
  }

  updateHeadFrame(id: number, endTime: number): void {
    const frame = this.frames.get(id);
    // The setter emits `END_TIME_CHANGE` only when the value differs.
    if (frame) frame.endTime = endTime;
  }

  updateTitle(id: number, endTime: number): void {
    const title = this.titles.get(id);
    if (title) title.endTime = endTime;
  }

  /** Frames that the list does not name keep their time. */
  updateHeadFrameData({ playerFrameList }: M_PLAYER_FRAME_PANEL): void {
    for (const { id, time } of playerFrameList) this.updateHeadFrame(id, time);
    // Sent after the loop, so listeners see all the new times, and sent even for an empty list.
    this.emit(AppearanceManager.HEAD_FRAME_DATA_UPDATE);
  }

  updateTitleData({ playerTitleList }: M_PLAYER_TITLE_PANEL): void {
    for (const { id, time } of playerTitleList) this.updateTitle(id, time);
    this.emit(AppearanceManager.TITLE_DATA_UPDATE);
  }
}
