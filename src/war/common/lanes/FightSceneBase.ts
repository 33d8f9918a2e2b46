import { Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { FightMapBase } from './FightMapBase';

/** The scene of a lane battle: the lanes, to scroll over. */
export abstract class FightSceneBase extends BaseContainer {
  protected gScroller: Scroller;
  private gMap: FightMapBase;

  /** Draws the armies anew, of the same city. */
  reload(): void {
    this.gMap.reload();
  }

  protected abstract createMap(scroller: Scroller): FightMapBase;

  protected override configUI(): void {
    this.gScroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.gMap = this.gScroller.content.add(this.createMap(this.gScroller));
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    this.gScroller.set({ width: stage.width, height: stage.height });
    // The field has the height of the design; a taller stage would show the void below it.
    this.gMap.scale = Math.max(stage.height / Stage.DESIGN_HEIGHT, 1);
  }
}
