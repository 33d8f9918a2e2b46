import { Stage, stage } from '#engine';
import { singleton } from '../lib/singleton';

/** The live size of the stage, and the size that the screens were designed for. */
export class StageProxy {
  static readonly FIXED_WIDTH = Stage.DESIGN_WIDTH;
  static readonly FIXED_HEIGHT = Stage.DESIGN_HEIGHT;
  static readonly leftOffset = 0;
  static readonly upOffset = 0;

  static getInstance(): StageProxy {
    return singleton(StageProxy);
  }

  get width(): number {
    return stage.width;
  }

  get height(): number {
    return stage.height;
  }
}
