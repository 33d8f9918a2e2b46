import type { Scroller } from '#engine';
import { MapSceneBase } from '../../common/map/MapSceneBase';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityMenu } from './MeleeCityMenu';
import { MeleeMap } from './MeleeMap';

/** The scene of the melee. */
export class MeleeScene extends MapSceneBase<MeleeMap> {
  moveToCenterCity(): void {
    this.moveToCity(MeleeManager.getInstance().centerCity);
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

  protected override deActive(): void {
    MeleeCityMenu.close();
  }
}
