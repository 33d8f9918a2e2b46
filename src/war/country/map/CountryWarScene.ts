import { type Listener, Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarConst } from '../CountryWarConst';
import { CountryWarManager } from '../CountryWarManager';
import { CityMenu } from './CityMenu';
import { CountryWarMap } from './CountryWarMap';

const { MAP_WIDTH, MAP_HEIGHT } = CountryWarConst;

/** The scene of the country war: its map, to scroll over. */
export class CountryWarScene extends BaseContainer {
  private gScroller: Scroller;
  private gMap: CountryWarMap;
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
    const { SCALE } = CountryWarMap;
    const { width, height } = this.gScroller;
    const centring = (at: number, view: number, map: number) => Math.max(0, Math.min(at - view / 2, map - view));
    this.gScroller.stopAnimation();
    this.gMap.moveTo(
      centring(city.x * SCALE, width, MAP_WIDTH * SCALE),
      centring(city.y * SCALE, height, MAP_HEIGHT * SCALE),
    );
    this.gMap.setItemMenu(cityId, war.isOpenMenu);
  }

  openMenu(cityId: number): void {
    this.gMap.setItemMenu(cityId, true);
  }

  protected override configUI(): void {
    this.gScroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.gMap = this.gScroller.content.add(new CountryWarMap(this.gScroller));
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  protected override deActive(): void {
    CityMenu.close();
  }

  private fitStage(): void {
    const { gScroller } = this;
    gScroller.set({ width: stage.width, height: stage.height });
    gScroller.scrollH = Math.min(gScroller.scrollH, gScroller.maxScrollH);
    gScroller.scrollV = Math.min(gScroller.scrollV, gScroller.maxScrollV);
  }
}
