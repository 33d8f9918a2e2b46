/*
 * Holds the table of coming functions and the id of the one announced now. The controller calls
 * `parseCheckPreId` when level or city changes; it searches the sorted rows and hands the result
 * to the `preId` setter, which tells the badge and the panel. Both then read the row through
 * `curConfigVo`. The table must be parsed before the first check, or the result is 0.
 */
import { CityMapConst } from '#city/cityMap/CityMapConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import type { GuideFunPreConfigVo } from './GuideFunPreConfigVo';

const ROW = { city_id: raw.number, lv: raw.number, pre_name: raw.text, pre_des: raw.text };

/** Knows which function the campaign map announces as the next to open. */
export class GuideFunPreManager extends Emitter {
  /** `preId` has changed. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');

  /** By level, then by city. */
  private previews: GuideFunPreConfigVo[] = [];
  private currentId = 0;

  static getInstance(): GuideFunPreManager {
    return singleton(GuideFunPreManager);
  }

  /** 0 for none. */
  get preId(): number {
    return this.currentId;
  }

  /**
   * Stores the id before it emits, so that listeners who read `curConfigVo` get the new row. An
   * unchanged id stays silent.
   */
  set preId(id: number) {
    if (id === this.currentId) return;
    this.currentId = id;
    this.emit(GuideFunPreManager.UPDATE_DATA);
  }

  get curConfigVo(): GuideFunPreConfigVo | undefined {
    return this.getPreConfigVo(this.preId);
  }

  parseConfigData(table: unknown): void {
    this.previews = [...readTable(table, ROW)]
      .map(([id, row]) => ({ id, cityId: row.city_id, lv: row.lv, name: row.pre_name, des: row.pre_des }))
      .sort((a, b) => a.lv - b.lv || a.cityId - b.cityId);
  }

  getPreConfigVo(id: number): GuideFunPreConfigVo | undefined {
    return this.previews.find((preview) => preview.id === id);
  }

  parseCheckPreId(): void {
    const level = RoleManager.getInstance().roleInfo.playerLvl;
    const { currCityId } = CityMapManager.getInstance();
    // A city row is ahead up to and including its city, once its level is reached; a level row is
    // ahead below its level. With level 5 and city 110, a player of level 5 in city 110 matches,
    // but not in 111. The first match wins, so the sort order decides.
    const isAhead = ({ cityId, lv }: GuideFunPreConfigVo) =>
      cityId > 0 ? currCityId <= cityId && level >= lv : level < lv;
    this.preId = currCityId === CityMapConst.ALL_CONQUERED ? 0 : (this.previews.find(isAhead)?.id ?? 0);
  }
}
