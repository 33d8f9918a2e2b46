/*
 * Sets the shared level panel to step-up and, on closing, reports to the guide and announces the
 * close.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '../../data/MasterManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { stepUpGuide } from '../growthGuides';
import { type LevelKind, STEP_UP } from '../levelKinds';
import { LevelSucPanelBase } from './LevelSucPanelBase';

/** Celebrates a step-up. */
export class MasterStepUpSucPanel extends LevelSucPanelBase {
  protected get kind(): LevelKind {
    return STEP_UP;
  }

  protected override get titleRes(): string {
    return 'suc_lvlUp';
  }

  protected override deActive(): void {
    super.deActive();
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    // The guide learns first whether another step is possible, because the tab answers the event
    // below by showing the guide. A general who is no longer owned counts as unable.
    stepUpGuide.successClosed(general !== undefined && MasterFlagManager.getInstance().canAdvance(general));
    GameDispatcher.getInstance().emit(EventName.MASTER_STEP_UP_SUC_PANEL_CLOSE);
  }
}
