/*
 * Scrolls a row of equal landscape tiles to the left and moves those that have left the screen
 * back to the right end. TravelModelView starts and stops it with the march.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { stage } from '#engine';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';
import { basePace } from './pace';

const MAPS = 4;

/** The endless strip of land that the journey goes through. */
export class TravelMap extends BaseContainer {
  static readonly MAP_WIDTH = 2560;

  private tiles: Image[];
  private scrolling: Cancellable | undefined;

  /** Shows one of the landscapes, whichever comes. */
  updateMap(): void {
    const url = UrlManager.getTravelMap(1 + Math.floor(Math.random() * MAPS));
    for (const tile of this.tiles) tile.loadByURL(url);
  }

  startMove(): void {
    // Ends a running timer first, since two of them would double the speed.
    this.stopMove();
    const pace = basePace();
    this.scrolling = this.startFrameTimer(1, () => this.scroll(pace));
  }

  stopMove(): void {
    this.scrolling?.cancel();
  }

  protected override configUI(): void {
    const { MAP_WIDTH: width } = TravelMap;
    this.touchable = false;
    // One tile more than covers the stage, so that no gap shows while one is leaving: a width of
    // 1280 gives two.
    const count = Math.ceil(stage.width / width) + 1;
    this.tiles = Array.from({ length: count }, (_, index) =>
      this.add(new Image(), { x: index * width, width, percentHeight: 100 }),
    );
  }

  protected override active(): void {
    this.updateMap();
  }

  private scroll(pace: number): void {
    const { tiles } = this;
    for (const tile of tiles) tile.x -= pace;
    for (const [index, tile] of tiles.entries()) {
      // All tiles have moved by now, so the neighbour's place is current. For the first tile,
      // at(-1) picks the last.
      if (tile.x + TravelMap.MAP_WIDTH <= 0) tile.x = (tiles.at(index - 1)?.x ?? 0) + TravelMap.MAP_WIDTH;
    }
  }
}
