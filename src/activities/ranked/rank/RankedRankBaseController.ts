/*
 * Links the ranking manager of a copy with the server and the award window. The view emits its
 * wishes on the manager; this code sends the request or opens the window. The reply goes back into
 * the manager, whose own event makes the view redraw.
 */
import { Controller } from '#core/app/Controller';
import { forCopy } from '#core/lib/forCopy';
import type { RankedCopy } from '../RankedRow';
import { RankedRankAwardPanel } from './RankedRankAwardPanel';
import { RankedRankBaseManager } from './RankedRankBaseManager';

/** Asks for the ranking of a ranked activity, and opens the window with its awards. */
export class RankedRankBaseController extends Controller {
  declare readonly copy: RankedCopy;
  private awardPanel: RankedRankAwardPanel | undefined;

  protected override listNotification(): void {
    const { rank, Rank } = this.copy;
    const manager = Rank.getInstance();
    manager.addEventListener(RankedRankBaseManager.REQ_PANEL_DATA, () => this.socket.send(rank.ask.of({})), this);
    manager.addEventListener(RankedRankBaseManager.OPEN_RANK_AWARD_PANEL, this.openAwards, this);
  }

  protected override registerMsgHandler(): void {
    const { rank, Rank } = this.copy;
    this.onMsgAfterConfig(rank.reply, (message) => Rank.getInstance().onPanelDataHandler(message));
  }

  private openAwards(): void {
    // The window is built at the first request and then kept, from a class bound to this copy.
    this.awardPanel ??= new (forCopy(RankedRankAwardPanel, this.copy))();
    this.awardPanel.open();
  }
}
