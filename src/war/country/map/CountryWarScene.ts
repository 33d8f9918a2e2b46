import { EventName } from '#core/app/EventName';
import type { Listener, Scroller } from '#engine';
import { MapSceneBase } from '../../common/map/MapSceneBase';
import { CountryWarManager } from '../CountryWarManager';
import { CityMenu } from './CityMenu';
import { CountryWarMap } from './CountryWarMap';

/** A city stands this far below the middle, or the icons above would cover the top button of its menu. */
const MENU_ROOM = 50;

/** The scene of the country war: its map, to scroll over. */
export class CountryWarScene extends MapSceneBase<CountryWarMap> {
  private centerWait: Listener | undefined;

  /** Goes to the city that the map is to open on, as soon as that is known. */
  moveToCenterCity(): void {
    const war = CountryWarManager.getInstance();
    const { centerCity } = war;
    this.centerWait?.cancel();
    if (centerCity === null)
      this.centerWait = this.whileActive(war.once(CountryWarManager.CENTER_CITY_UPDATE, this.moveToCenterCity, this));
    else {
      war.centerCity = null;
      this.moveToCity(centerCity);
    }
  }

  /** Centres the map on the city, as far as its border allows, and takes an open menu along. */
  moveToCity(cityId: number): void {
    const war = CountryWarManager.getInstance();
    const city = war.getCityConfigVo(cityId);
    if (!city) return;
    this.centre({ x: city.x * CountryWarMap.SCALE, y: city.y * CountryWarMap.SCALE - MENU_ROOM });
    this.gMap.setItemMenu(cityId, war.isOpenMenu);
  }

  openMenu(cityId: number): void {
    this.gMap.setItemMenu(cityId, true);
  }

  protected createMap(scroller: Scroller): CountryWarMap {
    return new CountryWarMap(scroller);
  }

  protected override active(): void {
    super.active();
    this.listenBus(EventName.SHOW_COUNTRY_WAR_TOUCH_CITY_GUIDE, ({ data: cityId }) => {
      // An open menu would move to the city, and the tap then close it.
      CityMenu.close();
      this.moveToCity(cityId);
      this.gMap.pointAtCity(cityId);
    });
  }

  protected override deActive(): void {
    CityMenu.close();
  }
}
