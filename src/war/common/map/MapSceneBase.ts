import { type Box, type Point, Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

interface ScrollableMap extends Box {
  /** Brings a point of the map into the upper left corner. */
  moveTo(scrollH: number, scrollV: number): void;
}

/** The base of a war map's scene: the map fills the stage, to scroll over. */
export abstract class MapSceneBase<Map extends ScrollableMap> extends BaseContainer {
  protected gScroller: Scroller;
  protected gMap: Map;

  get map(): Map {
    return this.gMap;
  }

  protected abstract createMap(scroller: Scroller): Map;

  /** Brings a point of the map into the middle, as far as the map's border allows. */
  protected centre({ x, y }: Point): void {
    const { width, height } = this.gScroller;
    const scrollTo = (at: number, view: number, map: number) => Math.max(0, Math.min(at - view / 2, map - view));
    this.gScroller.stopAnimation();
    this.gMap.moveTo(scrollTo(x, width, this.gMap.width), scrollTo(y, height, this.gMap.height));
  }

  protected override configUI(): void {
    this.gScroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.gMap = this.gScroller.content.add(this.createMap(this.gScroller));
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { gScroller } = this;
    gScroller.set({ width: stage.width, height: stage.height });
    gScroller.scrollH = Math.min(gScroller.scrollH, gScroller.maxScrollH);
    gScroller.scrollV = Math.min(gScroller.scrollV, gScroller.maxScrollV);
  }
}
