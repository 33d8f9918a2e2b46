import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';

const layer = () => new Box().set({ touchable: false, inLayout: false });

/** The layers of the battlefield that skills, hits and bodies draw into, from the bottom up; all in field pixels. */
export class FightLayerManager {
  private readonly down = layer();
  private readonly units = layer();
  private readonly up = layer();
  private readonly flyText = layer();

  static get downEffectLayer(): Box {
    return singleton(FightLayerManager).down;
  }

  /** The bodies and the effects among them, ordered by their y in every frame. */
  static get unitLayer(): Box {
    return singleton(FightLayerManager).units;
  }

  static get upEffectLayer(): Box {
    return singleton(FightLayerManager).up;
  }

  static get flyTextLayer(): Box {
    return singleton(FightLayerManager).flyText;
  }
}
