/*
 * Stacks the scroller with the region's map, then the atmosphere, then the pager on top. The pager
 * stays hidden until the map sends `MAP_SHOWN`, and `reset` hides it again. While the scene is
 * active, it follows the size of the stage.
 */
import { Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SceneAtmosphere } from '../shared/SceneAtmosphere';
import { CityMap } from './CityMap';
import { RegionPager } from './RegionPager';

/** The campaign scene: a region's map to scroll over, and the arrows to the other regions. */
export class CityScene extends BaseContainer {
  mapView: CityMap;
  private scroller: Scroller;
  private pager: RegionPager;

  reset(): void {
    this.mapView.reset();
    this.pager.visible = false;
  }

  protected override configUI(): void {
    this.scroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.mapView = this.scroller.content.addChild(new CityMap(this.scroller));
    this.add(new SceneAtmosphere(0.7));
    this.pager = this.add(new RegionPager(), { x: 16, y: 132, visible: false });
    this.mapView.addEventListener(CityMap.MAP_SHOWN, this.pager.refresh, this.pager);
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { scroller } = this;
    const size = { width: stage.width, height: stage.height };
    this.set(size);
    scroller.set(size);
    // A larger stage leaves less to scroll, so an old offset may lie past the new end. The
    // scroller must have its new size first, as the limits depend on it.
    scroller.scrollH = Math.min(scroller.scrollH, scroller.maxScrollH);
    scroller.scrollV = Math.min(scroller.scrollV, scroller.maxScrollV);
  }
}
