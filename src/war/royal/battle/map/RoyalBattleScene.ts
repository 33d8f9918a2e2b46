import { Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RoyalBattleMap } from './RoyalBattleMap';

const { DESIGN_WIDTH, DESIGN_HEIGHT } = Stage;

/** The scene of the royal battle: its map, which fills the stage. */
export class RoyalBattleScene extends BaseContainer {
  private gMap: RoyalBattleMap;

  protected override configUI(): void {
    this.gMap = this.add(new RoyalBattleMap());
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const scale = Math.max(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
    const [x, y] = [(stage.width - DESIGN_WIDTH * scale) / 2, (stage.height - DESIGN_HEIGHT * scale) / 2];
    this.gMap.set({ scale, x, y });
  }
}
