import { type MeleeCitySocketVo, MeleeCityType } from '#protocol';
import { MapCityVo } from '../common/map/MapCityVo';

/** A city of the melee; its `type` is a `MeleeCityType`. */
export class MeleeCityVo extends MapCityVo {
  get cityModel(): string {
    return `citySkin_json.${this.type === MeleeCityType.GATE ? 103 : 102}_png`;
  }

  parseMsgData({ country, state }: MeleeCitySocketVo): void {
    this.country = country.value;
    this.state = state.value;
  }
}
