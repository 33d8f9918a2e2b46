import type { Box, Point } from '#engine';
import { ScrolledSceneBase } from '../ScrolledSceneBase';

interface ScrollableMap extends Box {
  /** Brings a point of the map into the upper left corner. */
  moveTo(scrollH: number, scrollV: number): void;
}

/** The base of a war map's scene: the map fills the stage, to scroll over. */
export abstract class MapSceneBase<Map extends ScrollableMap> extends ScrolledSceneBase<Map> {
  get map(): Map {
    return this.gMap;
  }

  /** Brings a point of the map into the middle, as far as the map's border allows. */
  protected centre({ x, y }: Point): void {
    const { width, height } = this.gScroller;
    const scrollTo = (at: number, view: number, map: number) => Math.max(0, Math.min(at - view / 2, map - view));
    this.gScroller.stopAnimation();
    this.gMap.moveTo(scrollTo(x, width, this.gMap.width), scrollTo(y, height, this.gMap.height));
  }

  protected override fitStage(): void {
    super.fitStage();
    const { gScroller } = this;
    gScroller.scrollH = Math.min(gScroller.scrollH, gScroller.maxScrollH);
    gScroller.scrollV = Math.min(gScroller.scrollV, gScroller.maxScrollV);
  }
}
