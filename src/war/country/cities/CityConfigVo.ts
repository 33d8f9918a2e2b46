import {
  KaifuCountryWarManager,
  KaifuCountryWarManager_2,
  KaifuCountryWarManager_3,
} from '#activities/warBonus/KaifuCountryWarManager';
import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { Emitter } from '#engine';

const readRow = raw.record({
  type: raw.number,
  pic: raw.number,
  name: raw.text,
  positionx: raw.number,
  positiony: raw.number,
  open_city: raw.number,
  citylv: raw.number,
  battle_scene: raw.number,
  guard_num: raw.number,
  link: raw.list(raw.number),
  cost: raw.number,
  grass_cost: raw.number,
  spc_drop: readAwards,
  drop: readAwards,
});

/** What a city produces, by item. */
const SILVER = 100002;
const FOOD = 100003;
const ITEM = 200701;

const FOOD_BONUSES = [KaifuCountryWarManager, KaifuCountryWarManager_2, KaifuCountryWarManager_3];

/** What the table says of a city of the country war. */
export class CityConfigVo extends Emitter {
  id = 0;
  /** A `CityType`. */
  cityType = 0;
  /** The number of its picture. */
  pic = 0;
  cityName = '';
  /** Its middle on the country map. */
  x = 0;
  y = 0;
  /** The campaign city that must be conquered before it opens. */
  openCity = 0;
  cityLv = 0;
  battleScene = 0;
  /** The guards of a full garrison. */
  guardNum = 0;
  neighborCity: readonly number[] = [];
  /** The guild funds that declaring war on it costs. */
  cost = 0;
  grass_cost = 0;
  /** The special item that it gives; 0 for none. */
  rewardId = 0;
  rewardCount = 0;
  // What it produces; nothing where the table has no entry.
  money: number | undefined;
  lc: number | undefined;
  item: number | undefined;

  get modelId(): number {
    return this.pic;
  }

  /** The key of its picture. */
  get cityModel(): string {
    return `citySkin_json.${this.pic}_png`;
  }

  /** The food that an army for it costs. A war activity halves it. */
  get grassCost(): number {
    const isHalved = FOOD_BONUSES.some((activity) => activity.getInstance().isOpen);
    return isHalved ? this.grass_cost / 2 : this.grass_cost;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.cityType = row.type;
    this.pic = row.pic;
    this.cityName = row.name;
    this.x = row.positionx;
    this.y = row.positiony;
    this.openCity = row.open_city;
    this.cityLv = row.citylv;
    this.battleScene = row.battle_scene;
    this.guardNum = row.guard_num;
    this.neighborCity = row.link;
    this.cost = row.cost;
    this.grass_cost = row.grass_cost;
    this.rewardId = row.spc_drop[0]?.tid ?? 0;
    this.rewardCount = row.spc_drop[0]?.num ?? 0;
    const yieldOf = (tid: number) => row.drop.find((entry) => entry.tid === tid)?.num;
    this.money = yieldOf(SILVER);
    this.lc = yieldOf(FOOD);
    this.item = yieldOf(ITEM);
    return this;
  }

  isNeighbor(cityId: number): boolean {
    return this.neighborCity.includes(cityId);
  }
}
