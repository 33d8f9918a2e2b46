/*
 * Joins the trial's events, windows and server messages. Events from the panels open windows or
 * send the claim of a box; the state of the boxes goes to the manager, which tells the panels, and
 * the reply to a claim goes to `showClaim`.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_GAIN_DUP_SHILIAN_AWARD, DupConst, M_DUP_SHILIAN_INFO, M_GAIN_DUP_SHILIAN_AWARD } from '#protocol';
import { showClaim } from '../map/showClaim';
import { DupRankedControllerBase } from '../rank/DupRankedControllerBase';
import { DupTrialDefensePanel } from './DupTrialDefensePanel';
import { DupTrialManager } from './DupTrialManager';
import { DupTrialPanel } from './DupTrialPanel';

/** Opens the trial's windows and claims its boxes. */
export class DupTrialController extends DupRankedControllerBase {
  protected readonly dupType = DupConst.TYPE_TRIAL;
  protected readonly manager = DupTrialManager.getInstance();

  static getInstance(): DupTrialController {
    return singleton(DupTrialController);
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_DUP_TRIAL_PANEL, () => {
      singleton(DupTrialPanel).open();
      this.requestRank();
    });
    this.on(EventName.OPEN_TRIAL_DEFNSE_PANEL, () => singleton(DupTrialDefensePanel).open());
    // `data` is the id of the box's stage, which the trial's panel takes from the record's
    // `maxId`.
    this.on(EventName.SEND_TRIAL_BOX_AWARD, ({ data }) =>
      this.socket.send(C_GAIN_DUP_SHILIAN_AWARD.of({ dupId: data })),
    );
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    // The manager works out the red dot from its stages at once; with the table not yet read it
    // would find no box.
    this.onMsgAfterConfig(M_DUP_SHILIAN_INFO, (message) => this.manager.parsePanelInfoMsg(message));
    this.onMsgAfterConfig(M_GAIN_DUP_SHILIAN_AWARD, showClaim);
  }
}
