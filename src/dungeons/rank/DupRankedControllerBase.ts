import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { C_PLAYER_DUP_RANK, M_PLAYER_DUP_RANK } from '#protocol';
import { DupRankAwardPanel } from './DupRankAwardPanel';
import { DupRankedManagerBase } from './DupRankedManagerBase';
import { DupRankPanel } from './DupRankPanel';

/** The base of the controller of a ranked dungeon: it asks for the ranking and opens its two panels. */
export abstract class DupRankedControllerBase extends Controller {
  /** A `DupConst` kind. */
  protected abstract readonly dupType: number;
  protected abstract readonly manager: DupRankedManagerBase;
  /** Each kind has its own, so that none shows the rows of another. */
  private rankPanel: DupRankPanel | undefined;

  protected override listNotification(): void {
    this.manager.addEventListener(DupRankedManagerBase.OPEN_RANK_PANEL, this.openRankPanel, this);
    this.manager.addEventListener(DupRankedManagerBase.OPEN_RANK_AWARD_PANEL, this.openRankAwardPanel, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_PLAYER_DUP_RANK, (message) => {
      if (message.dupType.value !== this.dupType) return;
      this.manager.parseRankMsg(message);
      this.rankPanel?.setData(this.manager.rankList, this.manager.myRank);
    });
  }

  protected requestRank(): void {
    this.socket.send(C_PLAYER_DUP_RANK.of({ dupType: this.dupType }));
  }

  private openRankPanel(): void {
    this.rankPanel ??= new DupRankPanel();
    this.rankPanel.open();
    this.rankPanel.setData(this.manager.rankList, this.manager.myRank);
    this.requestRank();
  }

  private openRankAwardPanel(): void {
    const panel = singleton(DupRankAwardPanel);
    panel.open();
    panel.setData(this.manager.rankAwardList, this.manager.myRank);
  }
}
