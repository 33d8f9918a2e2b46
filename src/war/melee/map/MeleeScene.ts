import type { Scroller } from '#engine';
import { MapSceneBase } from '../../common/map/MapSceneBase';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityMenu } from './MeleeCityMenu';
import { MeleeMap } from './MeleeMap';

/** The scene of the melee. */
export class MeleeScene extends MapSceneBase<MeleeMap> {
  /** Leads the view to where the map opens, without the menu there, once it is known whose the cities are. */
  moveToCenterCity(): void {
    const melee = MeleeManager.getInstance();
    if (!melee.hasCountries) {
      // The server tells of the player after the cities.
      this.whileActive(melee.once(MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.moveToCenterCity, this));
      return;
    }
    melee.isOpenMenu = false;
    this.moveToCity(melee.centerCity);
    melee.isOpenMenu = true;
  }

  /** Leads the view to the city, and opens its menu unless that is switched off. */
  moveToCity(cityId: number): void {
    const melee = MeleeManager.getInstance();
    const city = melee.getCityVo(cityId);
    if (!city) return;
    this.centre(city);
    this.gMap.setItemMenu(cityId, melee.isOpenMenu);
  }

  protected createMap(scroller: Scroller): MeleeMap {
    return new MeleeMap(scroller);
  }

  /** Also under a battle. The cities forget their marks then, so that no target could be chosen any more. */
  protected override deActive(): void {
    MeleeManager.getInstance().strikeState = false;
    MeleeCityMenu.close();
  }
}
