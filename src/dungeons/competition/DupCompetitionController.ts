/*
 * Connects the competition's manager, view and info panel with the server. The manager's events
 * turn into a refresh request or the closing of the panel, and server messages go to the manager
 * or show the result of a refresh. Opening the fight preparation leads to the info panel instead
 * of an army selection.
 */
import { PrepFightBaseController } from '#battle/prebattle/PrepFightBaseController';
import { EventName } from '#core/app/EventName';
import type { PrepFightOpening } from '#core/app/events/battle';
import { singleton } from '#core/lib/singleton';
import { C_COMPETITION_REFRESH, M_COMPETITION_INFO, M_COMPETITION_REFRESH } from '#protocol';
import { Message } from '#ui/base/Message';
import { word } from './competitionTexts';
import { DupCompetitionInfoPanel } from './DupCompetitionInfoPanel';
import { DupCompetitionManager } from './DupCompetitionManager';
import { DupCompetitionView } from './DupCompetitionView';

const REFRESHED = 1;

/** Opens the competition and refreshes its offer. Its info panel takes the place of an army selection. */
export class DupCompetitionController extends PrepFightBaseController<DupCompetitionManager, DupCompetitionInfoPanel> {
  private view: DupCompetitionView | undefined;

  constructor() {
    super(DupCompetitionManager.getInstance(), DupCompetitionInfoPanel);
  }

  static getInstance(): DupCompetitionController {
    return singleton(DupCompetitionController);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { gMgr: manager, socket } = this;
    this.on(EventName.OPEN_DUP_COMPETITION_PANEL, () => {
      // The view is made at the first opening and used again afterwards.
      this.view ??= new DupCompetitionView();
      this.view.open();
    });
    manager.addEventListener(DupCompetitionManager.REQ_REFRESH, () => socket.send(C_COMPETITION_REFRESH.of({})), this);
    manager.addEventListener(DupCompetitionManager.CLOSE_INFO_PANEL, () => this.gPanel?.close(), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_COMPETITION_INFO, (message) => this.gMgr.parseMsgInfo(message));
    this.onMsg(M_COMPETITION_REFRESH, ({ res }) => {
      // Another result ends here without a notice or an effect.
      if (res.value !== REFRESHED) return;
      Message.show(word('refreshed'));
      // The answer may arrive after the player has left the view.
      if (this.view?.onStage) this.view.playEffect();
    });
  }

  /** Here `cityId` is the template of an offered general. */
  protected override openPrepFightPanel({ cityId = 0 }: PrepFightOpening): void {
    // The selection must be set before `setData`, since the panel's `drawTask` and the manager's
    // `nextSort` read it from the manager.
    this.gMgr.currCity = this.gMgr.currentSelectMasterId = cityId;
    this.openPanel();
    this.gPanel?.setData(cityId);
  }
}
