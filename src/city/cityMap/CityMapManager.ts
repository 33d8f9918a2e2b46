import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { CityMapBaseVo } from './CityMapBaseVo';
import { CityMapConst, CityState } from './CityMapConst';
import type { CityMapRegionVo } from './CityMapRegionVo';

const { NO_POSITION, ALL_CONQUERED } = CityMapConst;

/** How far the player has come in the campaign, and the tables of its cities and regions. */
export class CityMapManager {
  /** The next city to conquer; -1 while the position is not known, 0 after the last. */
  currCityId: number = NO_POSITION;
  /** `currCityId` before the latest word of the server. */
  lastCityId = 0;
  /** The region whose map is shown. */
  currRegion = 1;
  /** The campaign map is on the scene layer. */
  mapIsPop = false;
  /** The army selection puts here how it queues its show of a new slot. */
  queueExpeOpenShow: (() => void) | undefined;
  /** The country war puts here how it queues the show of its city that this campaign city opens, if there is one. */
  queueWarCityShow: ((conqueredCityId: number) => void) | undefined;

  private cities = new Map<number, CityMapBaseVo>();
  private regions = new Map<number, CityMapRegionVo>();

  static getInstance(): CityMapManager {
    return singleton(CityMapManager);
  }

  /** The record of the next city to conquer, if there is one. */
  get currCity(): CityMapBaseVo | undefined {
    return this.cities.get(this.currCityId);
  }

  /** The next city to conquer lies in the region that is shown. */
  get isCurrCityInRegion(): boolean {
    return this.currCity?.regionId === this.currRegion;
  }

  /** After the opening tutorial, a light pointer still leads to the next city. */
  get isGuideCity(): boolean {
    return this.isLedBefore(GuideConst.CITY_MAX_ID + 1);
  }

  get isGuideGo(): boolean {
    return this.isLedBefore(GuideConst.CITY_ID_GO);
  }

  get maxCityId(): number {
    return Math.max(0, ...this.cities.keys());
  }

  parseConfigCityData(table: unknown): void {
    this.cities = mapTable(table, (id, row) => new CityMapBaseVo().parseConfigData(id, row));
  }

  parseConfigRegionData(table: unknown): void {
    const rows = readTable(table, { name: raw.text, cityList: raw.list(raw.number), cityMap: raw.number });
    this.regions = new Map([...rows].map(([id, row]) => [id, { id, ...row }]));
  }

  setPosition(regionId: number, cityId: number): void {
    this.lastCityId = this.currCityId;
    this.currRegion = regionId;
    this.currCityId = cityId;
  }

  forgetPosition(): void {
    this.setPosition(1, NO_POSITION);
    this.lastCityId = 0;
  }

  getCityMapBaseVoById(cityId: number): CityMapBaseVo | undefined {
    return this.cities.get(cityId);
  }

  getCityIdListByRegionId(regionId: number): CityMapRegionVo | undefined {
    return this.regions.get(regionId);
  }

  /** In ascending order of id. */
  getCityVoListByRegionId(regionId: number): CityMapBaseVo[] {
    return [...this.cities.values()].filter((city) => city.regionId === regionId);
  }

  /** The region that ends with this city. */
  getRegionIdByCityId(cityId: number): number | undefined {
    return [...this.regions.values()].find((region) => region.cityList.at(-1) === cityId)?.id;
  }

  getCityIdIsPass(cityId: number): boolean {
    return this.currCityId > cityId || this.currCityId === ALL_CONQUERED;
  }

  getCityState(cityId: number): CityState {
    if (this.getCityIdIsPass(cityId)) return CityState.PASS;
    return cityId === this.currCityId ? CityState.NOW : CityState.LOCK;
  }

  /** The regions that the player has set foot in, in order. */
  getReachedRegionIds(): number[] {
    const reached = [...this.regions.values()].filter(
      ({ cityList }) => this.getCityState(cityList[0]) !== CityState.LOCK,
    );
    return reached.map((region) => region.id);
  }

  private isLedBefore(cityId: number): boolean {
    if (GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_18)) return false;
    return this.currCityId < cityId && this.currCityId !== ALL_CONQUERED;
  }
}
