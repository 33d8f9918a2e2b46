/*
 * Connects the military screens to the server. Requests leave when a screen opens or when the
 * manager emits an event, so the views never touch the socket. Enemy lists go into the manager,
 * which tells the view by its own event; refresh results and rankings go straight to a panel that
 * is open.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_MIRAGE_DUP_INFO,
  C_MIRAGE_DUP_REFRESH,
  C_PLAYER_DUP_RANK,
  DupConst,
  M_MIRAGE_DUP_INFO,
  M_MIRAGE_DUP_REFRESH,
  M_MIRAGE_RANK_INFO,
} from '#protocol';
import { DupMilitaryManager } from './DupMilitaryManager';
import { DupMilitaryRankPanel } from './DupMilitaryRankPanel';
import { DupMilitaryView } from './DupMilitaryView';

const REFRESHED = 1;

/** Opens the military dungeon and its ranking, and fetches its enemies. */
export class DupMilitaryController extends Controller {
  private readonly manager = DupMilitaryManager.getInstance();
  private view: DupMilitaryView | undefined;
  private rankPanel: DupMilitaryRankPanel | undefined;

  static getInstance(): DupMilitaryController {
    return singleton(DupMilitaryController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    this.on(EventName.OPEN_DUP_MILITARY_PANEL, this.openView);
    manager.addEventListener(DupMilitaryManager.OPEN_RANK_PANEL, this.openRankPanel, this);
    manager.addEventListener(DupMilitaryManager.REQ_REFRESH, () => socket.send(C_MIRAGE_DUP_REFRESH.of({})), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_MIRAGE_DUP_INFO, (message) => this.manager.parseDupInfoMsg(message));
    this.onMsg(M_MIRAGE_DUP_REFRESH, ({ res }) => {
      // The reply only starts the flip. The new enemies are stored by the M_MIRAGE_DUP_INFO
      // handler.
      if (res.value === REFRESHED && this.view?.isPop) this.view.playEffect();
    });
    this.onMsg(M_MIRAGE_RANK_INFO, ({ score, rankList }) => {
      // Stored before setData, which reads the score back from the manager. It is kept even when
      // the panel is closed and the list is dropped.
      this.manager.myScore = score;
      // toSorted returns a copy, so the message's own list keeps its order.
      if (this.rankPanel?.isPop) this.rankPanel.setData(rankList.toSorted((a, b) => a.rank - b.rank));
    });
  }

  private openView(): void {
    this.view ??= new DupMilitaryView();
    this.view.open();
    this.socket.send(C_MIRAGE_DUP_INFO.of({}));
    this.requestRank();
  }

  private openRankPanel(): void {
    this.rankPanel ??= new DupMilitaryRankPanel();
    this.rankPanel.open();
    this.requestRank();
  }

  private requestRank(): void {
    this.socket.send(C_PLAYER_DUP_RANK.of({ dupType: DupConst.TYPE_MILITARY }));
  }
}
