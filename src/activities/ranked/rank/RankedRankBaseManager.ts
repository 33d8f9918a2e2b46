import type { ReplyMessage } from '#core/codec/index';
import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import { TimedActivityBaseManager } from '../../TimedActivityBaseManager';
import type { RankedRow } from '../RankedRow';
import { word } from '../rankedTexts';
import type { RankedRankConfigVo, RankedRankVo } from './RankedRankVo';

const readRows = raw.byId(raw.record({ rank: raw.text, awards: readAwards }));

/** The ranking of a ranked activity, and what its places earn. It ends with the activity. */
export class RankedRankBaseManager extends TimedActivityBaseManager {
  /** The page asks for the ranking. */
  static readonly REQ_PANEL_DATA = eventType('REQ_PANEL_DATA');
  static readonly UPDATE_PANEL_DATA = eventType('UPDATE_PANEL_DATA');
  static readonly OPEN_RANK_AWARD_PANEL = eventType('OPEN_RANK_AWARD_PANEL');

  declare readonly copy: Pick<RankedRow, 'rank'>;
  /** The player's own place in the last ranking. */
  myRankVo: RankedRankVo | undefined;
  private ranking: readonly RankedRankVo[] = [];
  private awards: readonly RankedRankConfigVo[] = [];

  parseConfigData(table: unknown): void {
    this.awards = [...readRows(table).values()];
  }

  onPanelDataHandler(message: ReplyMessage): void {
    const ownId = RoleManager.getInstance().roleInfo.playerID;
    const places = this.copy.rank.read(message).map(([{ rank, playerId, playerName }, value]) => {
      return { rank, playerId: playerId.toString(), playerName, value };
    });
    this.myRankVo = places.findLast(({ playerId }) => playerId === ownId);
    this.ranking = places.sort((a, b) => a.rank - b.rank);
    this.emit(RankedRankBaseManager.UPDATE_PANEL_DATA);
  }

  /** By rising place. */
  getRankList(): readonly RankedRankVo[] {
    return this.ranking;
  }

  getRankAwardList(): readonly RankedRankConfigVo[] {
    return this.awards;
  }

  /** Hours and minutes, or the seconds of a duration under a minute. */
  getFormatTime(seconds: number): string {
    if (seconds < 60) return seconds + word(this.copy.rank.seconds);
    const hours = Math.floor(seconds / 3600);
    const minutes = Math.floor((seconds % 3600) / 60);
    return (hours > 0 ? hours + word('hours') : '') + (minutes > 0 ? minutes + word('minutes') : '');
  }
}
