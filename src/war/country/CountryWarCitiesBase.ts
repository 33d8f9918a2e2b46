import { GameManager } from '#core/app/GameManager';
import { mapTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { type Bitmap, type Box, Emitter, eventType, type Rect, snapshot } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type { CountryWarBaseSocketVo, M_WAR_SPECIALTY_DATA, WarSignInfoSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import type { CityConfigVo } from './cities/CityConfigVo';
import { CitySignVo } from './cities/CitySignVo';
import { type CityAtlas, CityVo } from './cities/CityVo';

export interface Specialty {
  cityId: number;
  itemList: readonly PropsVo[];
}

/** The half of `CountryWarManager` that keeps the country map: its cities, and what is marked or lies on them. */
export abstract class CountryWarCitiesBase extends Emitter implements CityAtlas {
  static readonly CITY_UPDATE = eventType('CITY_UPDATE');
  static readonly CENTER_CITY_UPDATE = eventType('CENTER_CITY_UPDATE');
  static readonly SIGN_CITIES_CHANGE = eventType('SIGN_CITIES_CHANGE');
  static readonly BOX_LIST_UPDATE = eventType('BOX_LIST_UPDATE');
  static readonly EVENT_SPECIALTY_UPDATE = eventType('EVENT_SPECIALTY_UPDATE');
  /** Answers to the city's menu and card, which keep them only while they show. */
  static readonly ARMIES_COUNTED = eventType<{ cityId: number; attNum: number; defNum: number }>('ARMIES_COUNTED');
  static readonly GUARDS_COUNTED = eventType<{ cityId: number; npcNum: number }>('GUARDS_COUNTED');

  /** By id. Each city of the table has its record, also before the server has told of it. */
  cityDic: ReadonlyMap<number, CityVo> = new Map();
  specialtyData: ReadonlyMap<number, Specialty> = new Map();
  /** Of the running or the next period, in server seconds. */
  specialtyStartTime = 0;
  specialtyEndTime = 0;
  /** A city's menu is open. */
  isOpenMenu = false;
  /** The layer of the country map that holds that menu. */
  menuLayer: Box | undefined;

  private gCenterCity: number | null = null;
  private signs: ReadonlyMap<number, CitySignVo> = new Map();
  private boxes = new Set<number>();
  private mapLayer: Box | undefined;

  /** The city that the map is to show when it opens; null for none. */
  get centerCity(): number | null {
    return this.gCenterCity;
  }

  set centerCity(cityId: number | null) {
    this.gCenterCity = cityId;
    if (cityId !== null) this.emit(CountryWarCitiesBase.CENTER_CITY_UPDATE);
  }

  parseCityConfig(table: unknown): void {
    this.cityDic = mapTable(table, (id, row) => new CityVo(this).parseConfigData(id, row));
  }

  getCityVo(cityId: number): CityVo | undefined {
    return this.cityDic.get(cityId);
  }

  getCityConfigVo(cityId: number): CityConfigVo | undefined {
    return this.cityDic.get(cityId);
  }

  /** Those of the player's guild. */
  get ownCities(): readonly CityVo[] {
    return [...this.cityDic.values()].filter(({ isMyCity }) => isMyCity);
  }

  /** A city that the table lacks is left out. */
  updateCities(list: readonly CountryWarBaseSocketVo[]): void {
    const changed = new Set<CityVo>();
    for (const info of list) {
      const city = this.getCityVo(info.cityId.value);
      if (!city) {
        log.warn(`The country war has no city ${info.cityId.value}`);
        continue;
      }
      const { ownerId } = city;
      city.setData(info);
      if (city.ownerId === ownerId) continue;
      for (const id of [city.id, ...city.neighborCity]) {
        const touched = this.getCityVo(id);
        if (touched) changed.add(touched);
      }
    }
    for (const city of changed) city.emit(CityVo.UPDATE_NEIGHBOR_STATE);
    this.emit(CountryWarCitiesBase.CITY_UPDATE);
  }

  /** The player has changed his guild: other cities are his. */
  updateNeighbors(): void {
    for (const city of this.cityDic.values()) city.emit(CityVo.UPDATE_NEIGHBOR_STATE);
  }

  parseSigns(list: readonly WarSignInfoSocketVo[]): void {
    this.setSignCities(
      new Map(list.map(({ cityId, signTime }) => [cityId.value, new CitySignVo(cityId.value, signTime)])),
    );
  }

  setSignCities(signs: ReadonlyMap<number, CitySignVo>): void {
    this.signs = signs;
    this.emit(CountryWarCitiesBase.SIGN_CITIES_CHANGE);
  }

  isSigned(cityId: number): boolean {
    return this.signs.has(cityId);
  }

  hasBoxAward(cityId: number): boolean {
    return this.boxes.has(cityId);
  }

  /** The cities in which a box waits for the player. */
  get boxCities(): readonly number[] {
    return [...this.boxes];
  }

  setBoxes(cityIds: readonly number[]): void {
    this.boxes = new Set(cityIds);
    this.emit(CountryWarCitiesBase.BOX_LIST_UPDATE);
  }

  updateBoxes(added: readonly number[], removed: readonly number[]): void {
    this.setBoxes([...this.boxes, ...added].filter((cityId) => !removed.includes(cityId)));
  }

  parseSpecialties({ startTime, endTime, warSpecialtyInfo }: M_WAR_SPECIALTY_DATA): void {
    this.specialtyStartTime = startTime;
    this.specialtyEndTime = endTime;
    const entries = warSpecialtyInfo.map(({ cityId, specialtyAward }) => ({
      cityId: cityId.value,
      itemList: AwardUtil.fromMessage(specialtyAward),
    }));
    this.specialtyData = new Map(entries.map((entry) => [entry.cityId, entry]));
    this.emit(CountryWarCitiesBase.EVENT_SPECIALTY_UPDATE);
  }

  /** The cities that carry a specialty now, by id. */
  get currentSpecialties(): Specialty[] {
    if (this.specialtyStartTime > GameManager.getInstance().clientTime) return [];
    return [...this.specialtyData.values()].toSorted((a, b) => a.cityId - b.cityId);
  }

  getSpecialtyDataByCityId(cityId: number): readonly PropsVo[] {
    return this.specialtyData.get(cityId)?.itemList ?? [];
  }

  /** Keeps what holds the picture of the map, for cuts of it. */
  setCountryMapImg(layer: Box): void {
    this.mapLayer = layer;
  }

  /** A part of the map, in its own pixels, which the caller disposes of; nothing before the map was first shown. */
  getCountryMapImg(rect: Rect): Bitmap | undefined {
    return this.mapLayer && snapshot(this.mapLayer, { rect });
  }
}
