/*
 * Draws one city as a dot on the small map. The city's country picks the picture, the player's
 * generals decide whether the dot counts as his own, and a tap sends the city's id over the event
 * bus.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Size } from '#engine';
import { MapDotBase } from '../../common/map/MapDotBase';
import type { MeleeCityVo } from '../MeleeCityVo';
import { MeleeConst } from '../MeleeConst';
import { MeleeManager } from '../MeleeManager';

/** A city on the melee's small map. */
export class MeleeMiniMapItem extends MapDotBase<MeleeCityVo> {
  protected get mapSize(): Size {
    return { width: MeleeConst.MINI_MAP_WIDTH, height: MeleeConst.MINI_MAP_HEIGHT };
  }

  protected get picture(): string {
    return `meleeFightSkin_json.meleeFight_point_${this.gVo.country}_png`;
  }

  /**
   * One general in this city is enough; with an empty general list no dot is his own.
   */
  protected override get isOwn(): boolean {
    return MeleeManager.getInstance().generalList.some((general) => general.isIn(this.gVo.cityId));
  }

  protected onTapped(): void {
    GameDispatcher.getInstance().emit(EventName.MELEE_FOCUS_TO_CITY, this.gVo.cityId);
  }
}
