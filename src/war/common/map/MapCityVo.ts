import { raw } from '#core/config/raw';
import { Emitter, eventType } from '#engine';
import { MeleeCityState } from '#protocol';

const readRow = raw.record({
  type: raw.number,
  name: raw.text,
  link: raw.list(raw.number),
  pos_x: raw.number,
  pos_y: raw.number,
});

/** A city of the map that melee and city defense share, as the server last told it. */
export abstract class MapCityVo extends Emitter {
  static readonly COUNTRY_UPDATE = eventType('COUNTRY_UPDATE');
  static readonly STATE_UPDATE = eventType('STATE_UPDATE');

  cityId = 0;
  type = 0;
  cityName = '';
  /** The cities that a road joins to it. */
  link: readonly number[] = [];
  /** Its middle on the map. */
  x = 0;
  y = 0;
  readonly isOpen = true;

  private gCountry = 0;
  private gState: number = MeleeCityState.CALM;

  /** The key of its picture. */
  abstract get cityModel(): string;

  /** The country that holds it; 0 for none. */
  get country(): number {
    return this.gCountry;
  }

  set country(value: number) {
    if (value === this.gCountry) return;
    this.gCountry = value;
    this.emit(MapCityVo.COUNTRY_UPDATE);
  }

  /** A `MeleeCityState`. */
  get state(): number {
    return this.gState;
  }

  set state(value: number) {
    if (value === this.gState) return;
    this.gState = value;
    this.emit(MapCityVo.STATE_UPDATE);
  }

  get isFighting(): boolean {
    return this.gState === MeleeCityState.FIGHT;
  }

  parseConfigData(cityId: number, data: unknown): this {
    const row = readRow(data, String(cityId));
    this.cityId = cityId;
    this.type = row.type;
    this.cityName = row.name;
    this.link = row.link;
    this.x = row.pos_x;
    this.y = row.pos_y;
    return this;
  }
}
