import type { Scroller } from '#engine';
import { MapSceneBase } from '../../common/map/MapSceneBase';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { DefenseMap } from './DefenseMap';

/** The scene of the city defense. */
export class DefenseScene extends MapSceneBase<DefenseMap> {
  moveToCenterCity(): void {
    this.moveToCity(DefenseConst.CENTER_CITY_ID);
  }

  /** Does nothing for a city that the map lacks. */
  moveToCity(cityId: number): void {
    const city = DefenseManager.getInstance().getCityVo(cityId);
    if (city) this.centre(city);
  }

  protected createMap(scroller: Scroller): DefenseMap {
    return new DefenseMap(scroller);
  }
}
