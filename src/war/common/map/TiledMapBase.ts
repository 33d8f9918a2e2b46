import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, type Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { glide } from '#ui/util/glide';
import type { MapCityItemBase } from './MapCityItemBase';
import type { MapCityVo } from './MapCityVo';
import { MAP_SIZE } from './mapSize';

const { width, height, tile } = MAP_SIZE;
const COLUMNS = Math.ceil(width / tile);
const ROWS = Math.ceil(height / tile);

/** The base of the melee's and the city defense's map: the tiles, and the cities on them. */
export abstract class TiledMapBase<City extends MapCityVo, Item extends MapCityItemBase<City>> extends BaseContainer {
  /** In their order on the map, row by row. */
  static readonly TILES: readonly string[] = Array.from({ length: COLUMNS * ROWS }, (_, index) =>
    UrlManager.getMeleeMapTileUrl(index + 1),
  );

  /** By city. */
  protected items: Map<number, Item>;

  constructor(protected readonly scroller: Scroller) {
    super();
  }

  protected abstract get cities(): ReadonlyMap<number, City>;
  protected abstract createItem(): Item;

  /** Glides there; the scene keeps the goal on the map. */
  moveTo(scrollH: number, scrollV: number): void {
    this.whileActive(glide(this.scroller, scrollH, scrollV)).call(this.onMoved, this);
  }

  /** A glide has ended. */
  protected onMoved(): void {}

  protected override configUI(): void {
    this.set({ width, height });
    const ground = this.add(new Box(), { touchable: false });
    for (const [index, url] of TiledMapBase.TILES.entries()) {
      const [column, row] = [index % COLUMNS, Math.floor(index / COLUMNS)];
      ground.add(new Image(url), { x: column * tile, y: row * tile });
    }
    const cityLayer = this.add(new Box(), { touchEnabled: false });
    this.items = new Map();
    for (const city of this.cities.values()) {
      const item = cityLayer.add(this.createItem());
      item.setData(city);
      this.items.set(city.cityId, item);
    }
  }
}
