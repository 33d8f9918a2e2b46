import { Stage, stage } from '#engine';
import { ScrolledSceneBase } from '../../../common/ScrolledSceneBase';
import { RoyalBattleMap } from './RoyalBattleMap';

const { DESIGN_WIDTH, DESIGN_HEIGHT } = Stage;

/** The scene of the royal battle: its map, which fills the stage. On one of another shape the player scrolls to the rest. */
export class RoyalBattleScene extends ScrolledSceneBase<RoyalBattleMap> {
  protected createMap(): RoyalBattleMap {
    return new RoyalBattleMap();
  }

  protected override fitStage(): void {
    super.fitStage();
    const { gScroller } = this;
    this.gMap.scale = Math.max(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
    gScroller.scrollH = gScroller.maxScrollH / 2;
    gScroller.scrollV = gScroller.maxScrollV / 2;
  }
}
