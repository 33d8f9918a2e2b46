import { Stage, stage } from '#engine';
import { ScrolledSceneBase } from '../ScrolledSceneBase';
import type { FightMapBase } from './FightMapBase';

/** The scene of a lane battle: the lanes, to scroll over. */
export abstract class FightSceneBase extends ScrolledSceneBase<FightMapBase> {
  /** Draws the armies anew, of the same city. */
  reload(): void {
    this.gMap.reload();
  }

  protected override fitStage(): void {
    super.fitStage();
    // The field has the height of the design; a taller stage would show the void below it.
    this.gMap.scale = Math.max(stage.height / Stage.DESIGN_HEIGHT, 1);
  }
}
