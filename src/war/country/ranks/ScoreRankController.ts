import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { C_COUNTRY_WAR_SCORE_RANK, M_COUNTRY_WAR_SCORE_RANK, M_COUNTRY_WAR_UPDATE, WarUpdateType } from '#protocol';
import { ScoreAwardPanel } from './ScoreAwardPanel';
import { ScoreRankManager } from './ScoreRankManager';
import { ScoreRankPanel } from './ScoreRankPanel';

/** Opens the score ranking and its awards, and asks for the ranking anew whenever the server says that it changed. */
export class ScoreRankController extends Controller {
  private hasAsked = false;

  static getInstance(): ScoreRankController {
    return singleton(ScoreRankController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_SCORE_RANK_PANEL, () => {
      if (!this.hasAsked) this.ask();
      this.hasAsked = true;
      singleton(ScoreRankPanel).open();
    });
    // A cut may have taken the answer, or the word of a change.
    hearReconnect(() => this.hasAsked && this.ask(), this);
    this.on(EventName.OPEN_SCORE_AWARD_PANEL, () => singleton(ScoreAwardPanel).open());
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_WAR_SCORE_RANK, (message) => ScoreRankManager.getInstance().updateWarScoreRank(message));
    this.onMsg(M_COUNTRY_WAR_UPDATE, ({ type }) => {
      if (type.value === WarUpdateType.ScoreRank) this.ask();
    });
  }

  private ask(): void {
    this.socket.send(C_COUNTRY_WAR_SCORE_RANK.of({}));
  }
}
