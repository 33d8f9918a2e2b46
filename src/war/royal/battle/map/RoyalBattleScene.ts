import { Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RoyalBattleMap } from './RoyalBattleMap';

const { DESIGN_WIDTH, DESIGN_HEIGHT } = Stage;

/** The scene of the royal battle: its map, which fills the stage. On one of another shape the player scrolls to the rest. */
export class RoyalBattleScene extends BaseContainer {
  private gScroller: Scroller;
  private gMap: RoyalBattleMap;

  protected override configUI(): void {
    this.gScroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.gMap = this.gScroller.content.add(new RoyalBattleMap());
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { gScroller } = this;
    gScroller.set({ width: stage.width, height: stage.height });
    this.gMap.scale = Math.max(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
    gScroller.scrollH = gScroller.maxScrollH / 2;
    gScroller.scrollV = gScroller.maxScrollV / 2;
  }
}
