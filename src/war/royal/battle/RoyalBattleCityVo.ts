import { raw } from '#core/config/raw';
import { NOBODY, type PalaceCitySocketVo } from '#protocol';

const readRow = raw.record({
  name: raw.text,
  pic: raw.number,
  x: raw.number,
  y: raw.number,
  guard_num: raw.number,
  grass_cost: raw.number,
  link: raw.list(raw.number),
});

/** One of the cities that the royal battle is fought for. */
export class RoyalBattleCityVo {
  cityId = 0;
  cityName = '';
  /** The key of its picture. */
  cityModel = '';
  /** Its place on the map. */
  x = 0;
  y = 0;
  /** The guards of a full garrison. */
  guardNum = 0;
  /** The food that an army for it costs. */
  grass_cost = 0;
  neighborCity: readonly number[] = [];
  /** The guild that holds it; empty for none, so that no player without a guild holds it. */
  guildId = '';
  guildName = '';
  /** The guards left. */
  npcNum = 0;

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.cityId = id;
    this.cityName = row.name;
    this.cityModel = `citySkin_json.${row.pic}_png`;
    this.x = row.x;
    this.y = row.y;
    this.guardNum = row.guard_num;
    this.grass_cost = row.grass_cost;
    this.neighborCity = row.link;
    return this;
  }

  setData({ guildId, guildName, npcNum }: PalaceCitySocketVo): void {
    const holder = guildId.toString();
    this.guildId = holder === NOBODY ? '' : holder;
    this.guildName = guildName;
    this.npcNum = npcNum.value;
  }
}
