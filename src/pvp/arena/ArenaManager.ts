import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface ArenaEnemyVo {
  rank: number;
  playerName: string;
}

/** The state of the arena. */
export class ArenaManager extends Emitter {
  /** 0 until the player is ranked. */
  myRank = 0;
  enemyList: readonly ArenaEnemyVo[] = [];

  static getInstance(): ArenaManager {
    return singleton(ArenaManager);
  }
}
