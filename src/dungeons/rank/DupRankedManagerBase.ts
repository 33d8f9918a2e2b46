import { mapTable } from '#core/config/readTable';
import { Emitter, eventType } from '#engine';
import type { M_PLAYER_DUP_RANK } from '#protocol';
import { DupGossipRankVo } from './DupGossipRankVo';
import { DupRankAwardVo } from './DupRankAwardVo';

/** The base of the manager of a dungeon that ranks its players by their furthest stage. */
export abstract class DupRankedManagerBase extends Emitter {
  static readonly UPDATE_RANK = eventType('UPDATE_RANK');
  static readonly OPEN_RANK_PANEL = eventType('OPEN_RANK_PANEL');
  static readonly OPEN_RANK_AWARD_PANEL = eventType('OPEN_RANK_AWARD_PANEL');

  /** By rank. */
  rankList: readonly DupGossipRankVo[] = [];
  /** 0 when the player is not ranked. */
  myRank = 0;
  rankAwardList: readonly DupRankAwardVo[] = [];

  /** What a ranking calls a stage; nothing for an id without a row. */
  abstract getStageName(stageId: number): string | undefined;

  parseRankAwardData(table: unknown): void {
    this.rankAwardList = [...mapTable(table, (id, row) => new DupRankAwardVo().parseData(id, row)).values()];
  }

  parseRankMsg({ rank, rankList }: M_PLAYER_DUP_RANK): void {
    this.myRank = Math.max(rank, 0);
    this.rankList = DupGossipRankVo.listOf(rankList);
    this.emit(DupRankedManagerBase.UPDATE_RANK);
  }
}
