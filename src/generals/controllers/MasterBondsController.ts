/*
 * Turns events into panels: those on the dispatcher ask for a panel by general id, while those on
 * the roster and the adviser store report a finished change and lead to a success panel. Handlers
 * that receive a general's id look it up in the roster first and open nothing when it is absent.
 * The exported screen table works from the other end, emitting the open events that the controller
 * or another listener picks up.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { AdviserLvlUpPanel } from '../adviser/AdviserLvlUpPanel';
import { MasterAdviserSucPanel } from '../adviser/MasterAdviserSucPanel';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterFetterSucPanel } from '../fetter/MasterFetterSucPanel';
import { MasterOfficerPanel } from '../officer/MasterOfficerPanel';
import { MasterOfficerSucPanel } from '../officer/MasterOfficerSucPanel';
import { opened } from './opened';

/** Opens the officer and adviser panels, and the success panels of ranks, adviser levels and fetters. */
export class MasterBondsController extends Controller {
  static getInstance(): MasterBondsController {
    return singleton(MasterBondsController);
  }

  protected override listNotification(): void {
    const roster = MasterManager.getInstance();
    this.on(EventName.OPEN_MASTER_OFFICER_PANEL, ({ data }) => {
      if (!roster.getMasterVoById(data.masterId)) return;
      // Filled first: the tutorial points at its button as it opens.
      singleton(MasterOfficerPanel).setData(data.masterId);
      singleton(MasterOfficerPanel).open();
    });
    this.on(EventName.OPEN_ADVISER_LVLUP_PANEL, ({ data }) => {
      const general = roster.getMasterVoById(data.masterId);
      if (general) opened(AdviserLvlUpPanel).setData(general);
    });
    roster.addEventListener(MasterManager.UPDATE_OFFICER, ({ data }) => {
      const general = roster.getMasterVoById(data.masterId);
      if (general) opened(MasterOfficerSucPanel).setData(general, data.gains);
    });
    roster.addEventListener(MasterManager.UPDATE_FETTER, ({ data }) => {
      // Level 0 already counts as a success and opens the panel; only a negative level is passed
      // over.
      if (data.level >= 0) opened(MasterFetterSucPanel).setData(data.fetterId, data.level);
    });
    // Hands over the record from before the level-up, so the panel can compare it with the present
    // one.
    AdviserManager.getInstance().addEventListener(AdviserManager.UPDATE_ADVISER_LVL, ({ data }) =>
      opened(MasterAdviserSucPanel).setData(data.before),
    );
  }
}

/**
 * Holds the getter and not its result, so the dispatcher is fetched only when a screen is opened.
 */
const bus = GameDispatcher.getInstance;
/**
 * Built anew on each call, because the general with the highest level can change between two
 * openings.
 */
const ofBestGeneral = () => ({ masterId: MasterManager.getInstance().maxLvGeneralId });

export const bondScreens: Feature['screens'] = {
  generalFetters: () => bus().emit(EventName.OPEN_MASTER_DETAIL_PANEL, { masterFunType: MasterFunType.FETTER }),
  generalOfficer: () => bus().emit(EventName.OPEN_MASTER_OFFICER_PANEL, ofBestGeneral()),
  generalAdviser: () => bus().emit(EventName.OPEN_ADVISER_LVLUP_PANEL, ofBestGeneral()),
};
