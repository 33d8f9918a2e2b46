import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, Rect, type Scroller } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarConst } from '../CountryWarConst';
import { CountryWarManager } from '../CountryWarManager';
import { CityItem } from './CityItem';

const { MAP_WIDTH, MAP_HEIGHT, TILE_WIDTH, TILE_HEIGHT } = CountryWarConst;
const COLUMNS = Math.ceil(MAP_WIDTH / TILE_WIDTH);
const ROWS = Math.ceil(MAP_HEIGHT / TILE_HEIGHT);

/** Each crosses the whole map. */
const CLOUDS = [
  { picture: 1, y: 500, ms: 160_000 },
  { picture: 2, y: 2000, ms: 200_000 },
  { picture: 3, y: 3500, ms: 180_000 },
];
const CLOUD_WIDTH = 520;
/** Around a city's middle. */
const GUIDE_HOLE = new Rect(-90, -75, 180, 150);

/** The country map: its tiles, the cities on them, and the menu of one of these. */
export class CountryWarMap extends BaseContainer {
  /** Shown pixels for one of the map. */
  static readonly SCALE = 1;
  /** In their order on the map, row by row. */
  static readonly TILES: readonly string[] = Array.from({ length: COLUMNS * ROWS }, (_, index) =>
    UrlManager.getCountryWarMapTileUrl(index + 1),
  );

  private tileLayer: Box;
  private cities: Map<number, CityItem>;
  private clouds: Image[];

  constructor(private readonly scroller: Scroller) {
    super();
  }

  /** Brings a point of the shown map into the upper left corner. */
  moveTo(scrollH: number, scrollV: number): void {
    this.scroller.set({ scrollH, scrollV });
  }

  setItemMenu(cityId: number, isOpen: boolean): void {
    this.cities.get(cityId)?.setMenu(isOpen);
  }

  /** Also a city that is still closed to the player. */
  pointAtCity(cityId: number): void {
    const city = this.cities.get(cityId);
    if (city) GuideUtil.pointAt(city, { area: GUIDE_HOLE, touchCB: () => city.setMenu(true) });
  }

  protected override configUI(): void {
    const { SCALE, TILES } = CountryWarMap;
    this.set({ width: MAP_WIDTH * SCALE, height: MAP_HEIGHT * SCALE });
    const ground = this.add(new Box(), { scale: SCALE, touchEnabled: false });
    this.tileLayer = ground.add(new Box(), { touchable: false });
    for (const [index, url] of TILES.entries()) {
      const [column, row] = [index % COLUMNS, Math.floor(index / COLUMNS)];
      this.tileLayer.add(new Image(url), { x: column * TILE_WIDTH, y: row * TILE_HEIGHT });
    }
    const cityLayer = ground.add(new Box(), { touchEnabled: false });
    const war = CountryWarManager.getInstance();
    this.cities = new Map();
    for (const city of war.cityDic.values()) {
      const item = cityLayer.add(new CityItem());
      item.setData(city);
      this.cities.set(city.id, item);
    }
    war.menuLayer = ground.add(new Box(), { touchEnabled: false });
    const sky = ground.add(new Box(), { touchable: false, inLayout: false });
    this.clouds = CLOUDS.map(({ picture, y }) => sky.add(new Image(UrlManager.getCountryWarCityCloud(picture)), { y }));
  }

  protected override active(): void {
    // Each time: the royal battle hands over its own map.
    CountryWarManager.getInstance().setCountryMapImg(this.tileLayer);
    for (const [index, { ms }] of CLOUDS.entries()) {
      this.startTween(this.clouds[index], { loop: true }).set({ x: -CLOUD_WIDTH }).to({ x: MAP_WIDTH }, ms);
    }
  }
}
