import { singleton } from '#core/lib/singleton';

/** Says which tutorial step of the interior is due. No step of the tutorial leads there, so none ever is. */
export class GuideInteriorManager {
  static getInstance(): GuideInteriorManager {
    return singleton(GuideInteriorManager);
  }

  /** The step that builds a house. */
  needToGuideSelectBuilding(): boolean {
    return false;
  }

  /** The step that builds a farmland. */
  needToGuideSelectBuilding2(): boolean {
    return false;
  }

  /** The step that upgrades. */
  needToGuideSelectBuilding3(): boolean {
    return false;
  }
}
