/*
 * Sets the shared level panel to break-through and tells that growth's guide when the panel
 * closes.
 */
import { breakThroughGuide } from '../growthGuides';
import { BREAK_THROUGH, type LevelKind } from '../levelKinds';
import { LevelSucPanelBase } from './LevelSucPanelBase';

/** Celebrates a break-through. */
export class MasterTuPoSucPanel extends LevelSucPanelBase {
  protected get kind(): LevelKind {
    return BREAK_THROUGH;
  }

  protected override get titleRes(): string {
    return 'suc_streng';
  }

  protected override deActive(): void {
    super.deActive();
    breakThroughGuide.successClosed();
  }
}
