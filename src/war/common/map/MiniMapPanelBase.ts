import { Image } from '#core/lib/Image';
import { Box, type Size } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import type { MapCityVo } from './MapCityVo';
import type { MapDotBase } from './MapDotBase';

const MARGIN = 28;
const TOP = 82;

/** The base of a panel with the whole map in it, small, and a point for each city. A tap on a point closes it. */
export abstract class MiniMapPanelBase extends PopPanel {
  /** Holds the points, over the small map. */
  protected dotLayer: Box;

  /** @param footer The room below the map. */
  constructor(title: string, footer = 0) {
    super('', true, 2, 1);
    const { width, height } = this.dotLayer;
    this.setSize(width + 2 * MARGIN, TOP + height + MARGIN + footer);
    this.setImgTitle(title);
  }

  protected abstract get mapSize(): Size;
  /** The URL of the small map. */
  protected abstract get mapPicture(): string;

  protected override configUI(): void {
    const { mapSize } = this;
    this.dotLayer = this.add(new Box(), { ...mapSize, x: MARGIN, y: TOP, touchEnabled: false });
    this.dotLayer.add(new Image(this.mapPicture), { ...mapSize, touchable: false });
  }

  protected addDot<City extends MapCityVo>(dot: MapDotBase<City>, city: City): void {
    dot.setData(city);
    this.dotLayer.addChild(dot);
    this.onTap(dot, () => this.close());
  }
}
