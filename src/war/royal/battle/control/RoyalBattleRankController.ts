/*
 * Opens the panels of three rankings and fills them from the server's replies. A panel opens at
 * once and its rows follow when the reply arrives; both steps reach the same panel because it is
 * fetched as a singleton. Two of the rankings can also be asked for by an event of their own,
 * which their opening emits as well. The replies share one form of row, made by placeOf.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_WAR_PALACE_RANK,
  C_WAR_PALACE_READY_RANK,
  C_WAR_PALACE_SCORE_RANK,
  M_WAR_PALACE_RANK,
  M_WAR_PALACE_READY_RANK,
  M_WAR_PALACE_SCORE_RANK,
  type PalaceRankSocketVo,
} from '#protocol';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleRankPanel } from '../panels/RoyalBattleRankPanel';
import type { RoyalBattleRankVo } from '../panels/RoyalBattleRankVo';
import { RoyalBattleReadyRankPanel } from '../panels/RoyalBattleReadyRankPanel';
import { RoyalBattleScoreRankPanel } from '../panels/RoyalBattleScoreRankPanel';

/**
 * The awards start out empty, and only the handler of M_WAR_PALACE_RANK fills them in.
 */
const placeOf = ({ rank, guildName, val }: PalaceRankSocketVo): RoyalBattleRankVo => ({
  rank: rank.value,
  guildName,
  value: val,
  award_list: [],
});

/** Opens the three rankings of the royal battle, and asks for them. */
export class RoyalBattleRankController extends Controller {
  static getInstance(): RoyalBattleRankController {
    return singleton(RoyalBattleRankController);
  }

  protected override listNotification(): void {
    const { socket, dispatcher } = this;
    this.on(EventName.REQ_ROYAL_BATTLE_RANK, () => socket.send(C_WAR_PALACE_RANK.of({})));
    this.on(EventName.REQ_ROYAL_BATTLE_SCORE_RANK, () => socket.send(C_WAR_PALACE_SCORE_RANK.of({})));
    this.on(EventName.OPEN_ROYAL_BATTLE_READY_RANK_PANEL, () => {
      singleton(RoyalBattleReadyRankPanel).open();
      socket.send(C_WAR_PALACE_READY_RANK.of({}));
    });
    this.on(EventName.OPEN_ROYAL_BATTLE_SCORE_RANK_PANEL, () => {
      singleton(RoyalBattleScoreRankPanel).open();
      dispatcher.emit(EventName.REQ_ROYAL_BATTLE_SCORE_RANK);
    });
    // Emitted among others by RoyalBattleFightController when the player closes the result of a
    // fight.
    this.on(EventName.OPEN_ROYAL_BATTLE_RANK_PANEL, () => {
      singleton(RoyalBattleRankPanel).open();
      dispatcher.emit(EventName.REQ_ROYAL_BATTLE_RANK);
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_WAR_PALACE_READY_RANK, ({ rankList, killNum }) =>
      singleton(RoyalBattleReadyRankPanel).setData(rankList.map(placeOf), killNum.value),
    );
    this.onMsg(M_WAR_PALACE_SCORE_RANK, ({ rankList }) =>
      singleton(RoyalBattleScoreRankPanel).setData(rankList.map(placeOf)),
    );
    this.onMsg(M_WAR_PALACE_RANK, ({ rankList }) => {
      const war = RoyalBattleManager.getInstance();
      // The award is looked up by rank, so the row of rank 1 gets getRankAward(1). The new list
      // has to come after the spread, or the empty one from placeOf would replace it.
      const places = rankList.map(placeOf).map((place) => ({ ...place, award_list: war.getRankAward(place.rank) }));
      singleton(RoyalBattleRankPanel).setData(places);
    });
  }
}
