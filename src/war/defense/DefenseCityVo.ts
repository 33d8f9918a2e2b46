import { raw } from '#core/config/raw';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import { type DefenseCityInfoSocketVo, NOBODY } from '#protocol';
import { MapCityVo } from '../common/map/MapCityVo';

const readRow = raw.record({ battle_scene: raw.number, pic: raw.number });

/** A city of the city defense, with its defender. Country 4 stands for no player's. */
export class DefenseCityVo extends MapCityVo {
  static readonly PLAYER_UPDATE = eventType<{ cityId: number }>('PLAYER_UPDATE');

  /** The picture of the field on which battles for it are fought. */
  battle_scene = 0;
  pic = 0;
  /** Its place in the city selection. */
  sortIndex = 0;
  /** The server second since which the holder has it. */
  occupyTime = 0;
  /** The defender's server. */
  gameId = 0;
  private gPlayerId = NOBODY;
  private rawPlayerName = '';

  get cityModel(): string {
    return `citySkin_json.${this.pic}_png`;
  }

  /** The defender; "0" for nobody. */
  get playerId(): string {
    return this.gPlayerId;
  }

  /** The defender, with the number of his server. */
  get playerName(): string {
    return RoleManager.getInstance().getSerPlayerName(this.rawPlayerName, this.gameId);
  }

  override parseConfigData(cityId: number, data: unknown): this {
    return Object.assign(super.parseConfigData(cityId, data), readRow(data, String(cityId)));
  }

  setData({ country, state, occupyTime, gameId, playerName, playerId }: DefenseCityInfoSocketVo): void {
    this.country = country.value;
    this.state = state.value;
    this.occupyTime = occupyTime;
    this.gameId = gameId;
    this.rawPlayerName = playerName;
    const defender = playerId.toString();
    if (defender === this.gPlayerId) return;
    this.gPlayerId = defender;
    this.emit(DefenseCityVo.PLAYER_UPDATE, { cityId: this.cityId });
  }
}
