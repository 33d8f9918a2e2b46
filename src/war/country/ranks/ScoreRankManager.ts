import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { readAwards } from '#core/role/AwardPackageVo';
import type { M_COUNTRY_WAR_SCORE_RANK } from '#protocol';
import { ScoreAwardConfigVo } from './ScoreAwardConfigVo';
import type { ScoreRankVo } from './ScoreRankVo';

/** How many tiers the player sees at a time. */
const SHOWN_TIERS = 2;

/** The score ranking of the country war, and the awards for scores. */
export class ScoreRankManager {
  /** The player's own. */
  score = 0;
  /** 0 for no place. */
  scoreRank = 0;
  /** When the awards are sent, in server seconds. */
  awardSendTime = 0;
  /** The ranked guilds, the best first. */
  scoreAwardList: readonly ScoreRankVo[] = [];

  /** By rising score. */
  private tiers: readonly ScoreAwardConfigVo[] = [];

  static getInstance(): ScoreRankManager {
    return singleton(ScoreRankManager);
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { score: raw.number, award: readAwards });
    this.tiers = [...rows.values()]
      .map(({ score, award }) => new ScoreAwardConfigVo(score, award))
      .toSorted((a, b) => a.score - b.score);
  }

  /** The tier of that score and the next one. Null stands below the lowest tier, `END` after the highest. */
  getScoreAwardList(score: number): (ScoreAwardConfigVo | null)[] {
    const [lowest] = this.tiers;
    const highest = this.tiers.at(-1);
    if (!lowest || !highest) return [];
    const ahead = this.tiers.filter((tier) => tier.score >= score);
    const shown = score < lowest.score ? [null, ...ahead] : ahead;
    return shown.length < SHOWN_TIERS ? [highest, ScoreAwardConfigVo.END] : shown.slice(0, SHOWN_TIERS);
  }

  updateWarScoreRank({ score, scoreRank, scoreRankList, awardSendTime }: M_COUNTRY_WAR_SCORE_RANK): void {
    this.score = score;
    this.scoreRank = scoreRank.value;
    this.awardSendTime = awardSendTime;
    this.scoreAwardList = scoreRankList
      .map((row) => ({ rank: row.rank.value, guildName: row.guildName, score: row.score }))
      .toSorted((a, b) => a.rank - b.rank);
    GameDispatcher.getInstance().emit(EventName.UPDATE_SCORE_RANK_PANEL);
  }
}
