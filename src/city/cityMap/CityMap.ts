/*
 * Loads the picture of the manager's current region under the clouds, places its cities and
 * scrolls to the next one to conquer. A load ends in show or fail, and both first call
 * stopWaiting, so one request has one outcome; a region whose picture is already up skips the
 * request and just gets its cities anew. Arriving at the next city emits ENTER_CITY_MAP_COMPLETE.
 * City items go back and forth between items and spareItems instead of being created for each
 * region.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Image } from '#core/lib/Image';
import { RESProxy } from '#core/lib/RESProxy';
import { Box, eventType, type Listener, type Scroller, stopTweens, tween } from '#engine';
import { LoadingCloudView } from '../shared/LoadingCloudView';
import type { CityMapBaseVo } from './CityMapBaseVo';
import { CityMapBuild } from './CityMapBuild';
import { CityState } from './CityMapConst';
import { CityMapManager } from './CityMapManager';

const SCROLL_MS = 200;

/** The map of one region with its cities. It also loads while a battle covers it, so it ends its own waiting. */
export class CityMap extends Box {
  /** The cities of the region are placed. */
  static readonly MAP_SHOWN = eventType('MAP_SHOWN');
  /** The region has no picture; the clouds are opening. */
  static readonly LOAD_FAILED = eventType('LOAD_FAILED');

  private readonly manager = CityMapManager.getInstance();
  private readonly picture = this.add(new Image(), { tiled: true });
  private readonly cityGroup = this.add(new Box());
  /**
   * Added last, so it lies above all cities; without touches, so that taps still reach the city
   * below a mark.
   */
  private readonly effectGroup = this.add(new Box(), { touchable: false, inLayout: false });
  private readonly items: CityMapBuild[] = [];
  private readonly spareItems: CityMapBuild[] = [];
  /** While there are any, a picture is on its way and the clouds wait for it. */
  private loadListeners: Listener[] = [];

  constructor(private readonly scroller: Scroller) {
    super();
  }

  /** Shows the current region, under the clouds. */
  loadMap(): void {
    // A second call may come while the first picture is under way; its listeners must go, or they
    // would place cities for the old request.
    this.stopWaiting();
    LoadingCloudView.show();
    const region = this.manager.getCityIdListByRegionId(this.manager.currRegion);
    const url = region && UrlManager.getCityMapURl(region.cityMap);
    if (!url) this.fail();
    else if (url !== this.picture.source) this.request(url);
    else {
      // The states of the cities may have changed though the picture has not, as after a conquest.
      this.addCityBuild();
      this.showToCity(true);
      LoadingCloudView.remove();
    }
  }

  /** The region's cities count from 0, in order of id. */
  getBuild(index: number): CityMapBuild | undefined {
    return this.items[index];
  }

  /** Scrolls to the next city to conquer, if it lies on this map. */
  showToCity(withTween = true): void {
    const city = this.manager.currCity;
    // Without a next city on this map there is no scrolling and no ENTER_CITY_MAP_COMPLETE either.
    if (!city || !this.manager.isCurrCityInRegion) return;
    stopTweens(this.scroller);
    const done = () => GameDispatcher.getInstance().emit(EventName.ENTER_CITY_MAP_COMPLETE);
    if (withTween) tween(this.scroller).to(this.scrollCentring(city), SCROLL_MS).call(done);
    else {
      this.scroller.set(this.scrollCentring(city));
      done();
    }
  }

  reset(): void {
    // Asked before stopWaiting, which empties the list.
    if (this.loadListeners.length > 0) LoadingCloudView.remove();
    this.stopWaiting();
    this.picture.reset();
    this.removeCities();
  }

  private request(url: string): void {
    const res = RESProxy.getInstance();
    // Listening starts before the request, so an answer that comes at once is heard. The proxy is
    // shared, so both handlers compare the url; the error event carries it as its data, the other
    // one in a field.
    this.loadListeners = [
      res.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }) => data.url === url && this.show(url), this),
      res.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, ({ data }) => data === url && this.fail(), this),
    ];
    res.getResByUrl(url);
  }

  private show(url: string): void {
    this.stopWaiting();
    this.picture.loadByURL(url);
    // The scroll limits are worked out from this size, so it has to be set before the first
    // centring.
    this.set({ width: this.picture.width, height: this.picture.height });
    this.addCityBuild();
    if (this.items.length > 0) this.scroller.set(this.scrollCentring(this.items[0].data));
    // The view jumps to the first city and glides on to the next one a frame later. stopWaiting
    // takes this back if the map is left or loaded again before that.
    FrameTimer.add(1, 1, this, this.showToCity);
    LoadingCloudView.remove();
  }

  private fail(): void {
    this.stopWaiting();
    LoadingCloudView.remove();
    this.emit(CityMap.LOAD_FAILED);
  }

  private stopWaiting(): void {
    for (const listener of this.loadListeners.splice(0)) listener.cancel();
    FrameTimer.remove(this, this.showToCity);
    stopTweens(this.scroller);
  }

  private addCityBuild(): void {
    this.removeCities();
    for (const city of this.manager.getCityVoListByRegionId(this.manager.currRegion)) {
      const item = this.spareItems.shift() ?? new CityMapBuild();
      item.loadCity(city);
      // Has to come before addChild, as the item starts its mark when it becomes active.
      if (item.cityState === CityState.NOW) item.showEffGroup(this.effectGroup);
      this.items.push(this.cityGroup.addChild(item));
    }
    this.emit(CityMap.MAP_SHOWN);
  }

  private removeCities(): void {
    this.cityGroup.removeChildren();
    this.spareItems.push(...this.items.splice(0));
  }

  private scrollCentring({ positionX, positionY }: CityMapBaseVo) {
    // Keeps the view inside the map. With a view of 1280 on a map of 2000, a city at 1000 gives
    // 360, one at 300 gives 0 instead of -340, and one at 1500 gives 720 instead of 860. A map
    // smaller than the view gives 0.
    const centring = (at: number, view: number, map: number) => Math.max(0, Math.min(at - view / 2, map - view));
    return {
      scrollH: centring(positionX, this.scroller.width, this.width),
      scrollV: centring(positionY, this.scroller.height, this.height),
    };
  }
}
