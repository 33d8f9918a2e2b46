import { type Box, Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';

/** The base of a war's scene: one large picture, to scroll over, on a view as large as the stage. */
export abstract class ScrolledSceneBase<Map extends Box> extends BaseContainer {
  protected gScroller: Scroller;
  protected gMap: Map;

  protected abstract createMap(scroller: Scroller): Map;

  protected override configUI(): void {
    this.gScroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.gMap = this.gScroller.content.add(this.createMap(this.gScroller));
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  protected fitStage(): void {
    this.gScroller.set({ width: stage.width, height: stage.height });
  }
}
