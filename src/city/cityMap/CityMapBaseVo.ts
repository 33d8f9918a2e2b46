import { raw } from '#core/config/raw';

const readRow = raw.record({
  name: raw.text,
  sort: raw.number,
  region_id: raw.number,
  next_id: raw.number,
  citylv: raw.number,
  cityguard: raw.text,
  positionx: raw.number,
  positiony: raw.number,
  battle_scene: raw.number,
  pic: raw.number,
  drop: raw.number,
  hero_exp: raw.number,
  main_exp: raw.number,
  show_drop: raw.list(raw.number),
  grass_cost: raw.number,
});

/** One city of the campaign. */
export class CityMapBaseVo {
  id = 0;
  name = '';
  sort = 0;
  regionId = 0;
  nextId = 0;
  cityLv = 0;
  /** The name of who holds it. */
  cityGuard = '';
  /** Its middle on the region's map. */
  positionX = 0;
  positionY = 0;
  battleScene = 0;
  pic = 0;
  /** The award package of a won battle. */
  drop = 0;
  /** What a won battle gives each general, and the player. */
  masterExp = 0;
  mainExp = 0;
  /** The item templates that its panel shows. */
  showDrop: readonly number[] = [];
  /** The food that a battle costs. */
  grassCost = 0;

  /** The key of its picture. */
  get cityModel(): string {
    return `citySkin_json.${this.pic}_png`;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.name = row.name;
    this.sort = row.sort;
    this.regionId = row.region_id;
    this.nextId = row.next_id;
    this.cityLv = row.citylv;
    this.cityGuard = row.cityguard;
    this.positionX = row.positionx;
    this.positionY = row.positiony;
    this.battleScene = row.battle_scene;
    this.pic = row.pic;
    this.drop = row.drop;
    this.masterExp = row.hero_exp;
    this.mainExp = row.main_exp;
    this.showDrop = row.show_drop;
    this.grassCost = row.grass_cost;
    return this;
  }
}
