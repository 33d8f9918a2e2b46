import { RoleManager } from '#core/role/RoleManager';
import { BiWuChallengeVo } from './BiWuChallengeVo';

/** A row of the score ranking. One without a player only fills its place. */
export class BiWuRankVo extends BiWuChallengeVo {
  constructor(rank = 0) {
    super();
    this.rank = rank;
  }

  get isSelf(): boolean {
    return this.playerId === RoleManager.getInstance().roleInfo.playerID;
  }
}
