/*
 * Sets the shared level panel to awakening, which supplies the level, titles and effect, and picks
 * the title picture.
 */
import { AWAKENING, type LevelKind } from '../levelKinds';
import { LevelSucPanelBase } from './LevelSucPanelBase';

/** Celebrates a new star. */
export class MasterAwakenSucPanel extends LevelSucPanelBase {
  protected get kind(): LevelKind {
    return AWAKENING;
  }

  protected override get titleRes(): string {
    return 'suc_awaken';
  }
}
