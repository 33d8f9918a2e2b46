import { Bitmap, clock, Emitter, eventType, type GameEvent } from '#engine';
import { log } from './log';
import { MovieClipData } from './MovieClipData';
import { RESProxy, type UrlResult } from './RESProxy';
import { singleton } from './singleton';
import { Timer } from './Timer';

const CHECK_TICKS = 30;

/** Loads clip sheets by name, shares them, and releases those that no clip has held for two minutes. */
export class MovieClipDataManager extends Emitter {
  /** Carries the sheet's name, as does the error. */
  static readonly MOVIECLIP_DATA_READY = eventType<string>('MOVIECLIP_DATA_READY');
  /** A file of the sheet failed or is malformed. The name is forgotten, so that asking again tries again. */
  static readonly MOVIECLIP_DATA_ERROR = eventType<string>('MOVIECLIP_DATA_ERROR');
  static readonly FAILURE_TIME = 120_000;

  private readonly sheets = new Map<string, MovieClipData>();

  constructor() {
    super();
    RESProxy.getInstance().addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.onFile, this);
    RESProxy.getInstance().addEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.onFileError, this);
    Timer.add(CHECK_TICKS, 0, this, this.releaseIdle);
  }

  static getInstance(): MovieClipDataManager {
    return singleton(MovieClipDataManager);
  }

  /** Loads `name.json` and `name.png`. For a sheet that is in, the ready event is raised before this returns. */
  loadMovieClipData(name: string): void {
    if (this.hasMovieClipData(name)) this.emit(MovieClipDataManager.MOVIECLIP_DATA_READY, name);
    else if (!this.sheets.has(name)) {
      this.sheets.set(name, new MovieClipData(name));
      RESProxy.getInstance().getResByUrl(`${name}.json`);
      RESProxy.getInstance().getResByUrl(`${name}.png`);
    }
  }

  /** Whether the sheet is loaded. */
  hasMovieClipData(name: string): boolean {
    return this.sheets.get(name)?.hasInit ?? false;
  }

  /** The sheet, loaded or still pending. */
  getMovieClipData(name: string): MovieClipData | undefined {
    return this.sheets.get(name);
  }

  private onFile({ data: { url, data } }: GameEvent<UrlResult>): void {
    const sheet = this.pendingSheetOf(url);
    if (!sheet) return;
    try {
      if (data instanceof Bitmap) sheet.setTexture(data);
      else sheet.setConfig(data);
    } catch (error) {
      log.warn(`Could not read the clip sheet ${sheet.name}: ${error}`);
      this.fail(sheet);
    }
    // Not the setters' answer: they also say yes to a part that comes twice because someone else preloads it.
    if (sheet.hasInit) this.emit(MovieClipDataManager.MOVIECLIP_DATA_READY, sheet.name);
  }

  private onFileError({ data: url }: GameEvent<string>): void {
    const sheet = this.pendingSheetOf(url);
    if (sheet) this.fail(sheet);
  }

  private pendingSheetOf(url: string): MovieClipData | undefined {
    const sheet = this.sheets.get(url.replace(/\.(json|png)$/, ''));
    return sheet?.hasInit ? undefined : sheet;
  }

  private fail(sheet: MovieClipData): void {
    this.drop(sheet);
    this.emit(MovieClipDataManager.MOVIECLIP_DATA_ERROR, sheet.name);
  }

  private releaseIdle(): void {
    for (const sheet of this.sheets.values()) {
      const isIdle = sheet.useTime === 0 && clock.now - sheet.lastUseTime > MovieClipDataManager.FAILURE_TIME;
      if (sheet.hasInit && isIdle) this.drop(sheet);
    }
  }

  private drop(sheet: MovieClipData): void {
    this.sheets.delete(sheet.name);
    sheet.dispose();
  }
}
