import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_POLITICAL_LEVY_INFO } from '#protocol';
import { PALACE_ROW, PalaceConfigData } from './PalaceConfigData';

/** The search of one conquered city. */
export interface SearchVo {
  /** The city. */
  id: number;
  /** Finished searches that wait to be collected. */
  count: number;
  canGet: boolean;
  /** The server second at which the running search ends. */
  endTime: number;
}

/** The palace's level, the searches of the cities, and the red dots of both. */
export class PalaceManager extends Emitter {
  static readonly LEVEL_CHANGE = eventType('LEVEL_CHANGE');
  static readonly SEARCH_CHANGE = eventType('SEARCH_CHANGE');
  static readonly TIPS_CHANGE = eventType('TIPS_CHANGE');
  static readonly REQ_UPGRADE = eventType('REQ_UPGRADE');

  maxLv = 0;
  /** How many steps of the tutorial the screen has shown in this run. */
  guideStep = 0;
  /** By city. */
  searchVoDic: ReadonlyMap<number, SearchVo> = new Map();
  private readonly levels = new Map<number, PalaceConfigData>();
  private currentLevel = 1;
  private readonly tips = { upgrade: false, search: false };

  static getInstance(): PalaceManager {
    return singleton(PalaceManager);
  }

  get level(): number {
    return this.currentLevel;
  }

  set level(value: number) {
    if (value === this.currentLevel) return;
    this.currentLevel = value;
    this.emit(PalaceManager.LEVEL_CHANGE);
  }

  get upgradeTips(): boolean {
    return this.tips.upgrade;
  }

  set upgradeTips(value: boolean) {
    this.setTip('upgrade', value);
  }

  get searchTips(): boolean {
    return this.tips.search;
  }

  set searchTips(value: boolean) {
    this.setTip('search', value);
  }

  parseConfigData(table: unknown): void {
    for (const [level, row] of readTable(table, PALACE_ROW)) this.levels.set(level, new PalaceConfigData(level, row));
    this.maxLv = Math.max(0, ...this.levels.keys());
  }

  getConfigData(level: number): PalaceConfigData | undefined {
    return this.levels.get(level);
  }

  parseSearchMsg({ levyList }: M_POLITICAL_LEVY_INFO): void {
    this.searchVoDic = new Map(
      levyList.map(({ cityId: id, count, endTime }) => [
        id,
        { id, count: count.value, canGet: count.value > 0, endTime },
      ]),
    );
    this.searchTips = [...this.searchVoDic.values()].some(({ canGet }) => canGet);
    this.emit(PalaceManager.SEARCH_CHANGE);
  }

  private setTip(kind: keyof typeof this.tips, value: boolean): void {
    if (value === this.tips[kind]) return;
    this.tips[kind] = value;
    this.emit(PalaceManager.TIPS_CHANGE);
  }
}
