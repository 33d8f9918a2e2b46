import { mapTable } from '#core/config/readTable';
import { type Box, Emitter, type Point } from '#engine';
import { type M_MELEE_TABLE_INFO, MeleeCityType } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { MeleeCityVo } from './MeleeCityVo';
import { MeleeRoadVo } from './MeleeRoadVo';

const wayBetween = (one: Point, other: Point) => Math.abs(one.x - other.x) + Math.abs(one.y - other.y);

/** The part of `MeleeManager` that keeps the map: its cities and roads, and the way from one to another. */
export abstract class MeleeCitiesBase extends Emitter {
  /** By id. */
  cityDic: ReadonlyMap<number, MeleeCityVo> = new Map();
  /** The layer of the map that holds the menu of a city. */
  menuLayer: Box | undefined;
  /** A camera move to a city also opens its menu. */
  isOpenMenu = true;

  private roads: ReadonlyMap<number, MeleeRoadVo> = new Map();

  parseCityConfig(table: unknown): void {
    this.cityDic = mapTable(table, (id, row) => new MeleeCityVo().parseConfigData(id, row));
  }

  parseConfigRoadData(table: unknown): void {
    this.roads = mapTable(table, (id, row) => new MeleeRoadVo().parseConfigData(id, row));
  }

  getCityVo(cityId: number): MeleeCityVo | undefined {
    return this.cityDic.get(cityId);
  }

  /** Whether the server has told of the cities. */
  get hasCountries(): boolean {
    return [...this.cityDic.values()].some(({ country }) => country > 0);
  }

  /** The city on which the map opens: the capital of the player's country, else the first. */
  get centerCity(): number {
    const { country } = GuildManager.getInstance();
    const cities = [...this.cityDic.values()];
    const capital = cities.find((city) => city.type === MeleeCityType.CAPITAL && city.country === country);
    return (capital ?? cities[0])?.cityId ?? 0;
  }

  /** A city that the table lacks is left out. */
  parseMeleeTableInfoMsg({ meleeCity }: M_MELEE_TABLE_INFO): void {
    for (const city of meleeCity) this.getCityVo(city.cityId.value)?.parseMsgData(city);
  }

  /** The roads that end at the city. */
  getRoadData(cityId: number): readonly MeleeRoadVo[] {
    return [...this.roads.values()].filter(({ cityId1, cityId2 }) => cityId1 === cityId || cityId2 === cityId);
  }

  /** The points of the road between two cities, in walking order; nothing where none joins them. */
  getRoadList(from: number, to: number): readonly Point[] | undefined {
    for (const road of this.getRoadData(from)) {
      const points = road.getRoadList(from, to);
      if (points) return points;
    }
    return undefined;
  }

  /**
   * A way between two cities, with both: at each it takes the road that seems shortest. Empty where that leads nowhere;
   * a capital, or a city under fight, is found only from the cities next to it.
   */
  getNearLink(start: number, target: number): number[] {
    const path = [start];
    while (path[path.length - 1] !== target) {
      const next = this.nextCity(path, target);
      if (next === undefined) return [];
      path.push(next);
    }
    return path;
  }

  private nextCity(path: readonly number[], targetId: number): number | undefined {
    const [from, target] = [this.getCityVo(path[path.length - 1]), this.getCityVo(targetId)];
    if (!from || !target) return undefined;
    if (from.link.includes(targetId)) return targetId;
    if (target.type === MeleeCityType.CAPITAL || target.isFighting) return undefined;
    let [next, shortest]: [number | undefined, number] = [undefined, Number.POSITIVE_INFINITY];
    for (const cityId of from.link) {
      const city = this.getCityVo(cityId);
      if (!city || path.includes(cityId)) continue;
      const way = wayBetween(from, city) + wayBetween(city, target);
      if (way < shortest) [next, shortest] = [cityId, way];
    }
    return next;
  }
}
