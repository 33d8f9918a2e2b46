/*
 * Opens the growth panels in answer to events, and sends nothing to the server itself. The pickers
 * take their ids straight from the event, while the success panels share one helper that turns an
 * id into a general. Step-up results come over the dispatcher, but awakenings and break-throughs
 * are announced by their own stores, so the listeners are spread over three sources.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { MasterManager } from '../data/MasterManager';
import { AwakenSelectMaterialPanel } from '../growth/awaken/AwakenSelectMaterialPanel';
import { TuPoSkillUpPanel } from '../growth/breakThrough/TuPoSkillUpPanel';
import type { LevelSucPanelBase } from '../growth/success/LevelSucPanelBase';
import { MasterAwakenSucPanel } from '../growth/success/MasterAwakenSucPanel';
import { MasterStepUpSucPanel } from '../growth/success/MasterStepUpSucPanel';
import { MasterTuPoSucPanel } from '../growth/success/MasterTuPoSucPanel';
import { opened } from './opened';

/** Opens the awakening's picker, the break-through skill's panel, and the success panels of growth by levels. */
export class MasterGrowthPanelController extends Controller {
  static getInstance(): MasterGrowthPanelController {
    return singleton(MasterGrowthPanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_AWAKEN_MATERIAL_PANEL, ({ data }) =>
      opened(AwakenSelectMaterialPanel).setData(data.masterId, data.gridIndex),
    );
    this.on(EventName.OPEN_TUPO_SKILL_UP_PANEL, ({ data }) =>
      opened(TuPoSkillUpPanel).setData(data.masterId, data.skillId),
    );
    this.on(EventName.CHANGE_MASTER_STEPUP, ({ data }) => {
      // The step-up event also reports failures, with result 0, and those must not open a success
      // panel.
      if (data.result !== 0) celebrate(MasterStepUpSucPanel, data.masterId);
    });
    MasterManager.getInstance().addEventListener(MasterManager.UPDATE_AWAKEN, ({ data }) =>
      celebrate(MasterAwakenSucPanel, data.masterId),
    );
    MasterTuPoManager.getInstance().addEventListener(MasterTuPoManager.UPDATE_TUPO, ({ data }) =>
      celebrate(MasterTuPoSucPanel, data.masterId),
    );
  }
}

/**
 * Takes the panel's class and not an instance, so that nothing is opened for a general who has
 * left the roster by the time the event arrives.
 */
function celebrate(panel: new () => LevelSucPanelBase, masterId: number): void {
  const general = MasterManager.getInstance().getMasterVoById(masterId);
  if (general) opened(panel).setData(general);
}
