import type { MovieClipData } from '#core/lib/MovieClipData';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { RESProxy } from '#core/lib/RESProxy';
import type { Listener } from '#engine';

/** What a battle loads before it begins. */
export interface FightResources {
  /** By name. */
  readonly clips: readonly string[];
  /** By URL. */
  readonly pictures: readonly string[];
  /** By resource key. */
  readonly sheets: readonly string[];
}

/** Loads the pictures of one battle, and keeps its clip sheets until `reset`. A file that fails counts as done. */
export class FightResLoader {
  private readonly pending: Set<string>;
  private readonly total: number;
  private readonly held: MovieClipData[] = [];
  private listeners: Listener[] = [];

  /** `onProgress` is given the share that is done, at last exactly 1. */
  constructor(
    private readonly wanted: FightResources,
    private readonly onProgress: (share: number) => void,
  ) {
    this.pending = new Set([...wanted.clips, ...wanted.pictures, ...wanted.sheets]);
    this.total = this.pending.size;
  }

  get isDone(): boolean {
    return this.pending.size === 0;
  }

  load(): void {
    const clips = MovieClipDataManager.getInstance();
    const files = RESProxy.getInstance();
    const onDone = ({ data }: { data: string }) => this.done(data);
    this.listeners = [
      clips.addEventListener(MovieClipDataManager.MOVIECLIP_DATA_READY, onDone, this),
      clips.addEventListener(MovieClipDataManager.MOVIECLIP_DATA_ERROR, onDone, this),
      files.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }) => this.done(data.url), this),
      files.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, onDone, this),
      files.addEventListener(RESProxy.GET_RES_ASYNC_COMPLETE, onDone, this),
      files.addEventListener(RESProxy.GET_RES_ASYNC_ERROR, onDone, this),
    ];
    for (const url of this.wanted.pictures) files.getResByUrl(url);
    for (const key of this.wanted.sheets) files.getResAsync(key);
    for (const name of new Set(this.wanted.clips)) {
      clips.loadMovieClipData(name);
      this.hold(clips.getMovieClipData(name));
    }
  }

  reset(): void {
    this.stopListening();
    for (const sheet of this.held.splice(0)) sheet.useTime--;
  }

  /** A skill's effect may not be needed for minutes, by when an idle sheet would have been released. */
  private hold(sheet: MovieClipData | undefined): void {
    if (!sheet) return;
    sheet.useTime++;
    this.held.push(sheet);
  }

  private done(name: string): void {
    if (!this.pending.delete(name)) return;
    if (this.isDone) this.stopListening();
    this.onProgress(1 - this.pending.size / this.total);
  }

  private stopListening(): void {
    for (const listener of this.listeners.splice(0)) listener.cancel();
  }
}
