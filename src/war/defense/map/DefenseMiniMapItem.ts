import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import type { Size } from '#engine';
import { MapDotBase } from '../../common/map/MapDotBase';
import type { DefenseCityVo } from '../DefenseCityVo';
import { DefenseConst } from '../DefenseConst';

/** A city on the small map of the city defense. */
export class DefenseMiniMapItem extends MapDotBase<DefenseCityVo> {
  protected get mapSize(): Size {
    return { width: DefenseConst.MINI_MAP_WIDTH, height: DefenseConst.MINI_MAP_HEIGHT };
  }

  /** The centre has a look of its own, whoever holds it. */
  protected get picture(): string {
    const { cityId, country } = this.gVo;
    return `defenseSkin_json.defense_point_${cityId === DefenseConst.CENTER_CITY_ID ? 0 : country}_png`;
  }

  protected override get isOwn(): boolean {
    return this.gVo.playerId === RoleManager.getInstance().roleInfo.playerID;
  }

  protected onTapped(): void {
    GameDispatcher.getInstance().emit(EventName.DEFENSE_FOCUS_TO_CITY, this.gVo.cityId);
  }
}
