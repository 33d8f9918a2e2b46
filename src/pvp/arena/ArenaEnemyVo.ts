import type { MasterVo } from '#generals/data/MasterVo';
import type { ArenaEnemySocketVo } from '#protocol';
import { shownMaster } from '../shared/shownMaster';

/** An opponent on offer in the arena. */
export class ArenaEnemyVo {
  /** 64 bits, as decimal text. */
  playerId = '';
  playerName = '';
  rank = 0;
  playerAvatarId = 0;
  palyerHeadFrame = 0;
  /** Nothing where no table knows the general. */
  defMaster: readonly (MasterVo | undefined)[] = [];

  parseData(record: ArenaEnemySocketVo): this {
    this.playerId = record.playerId.toString();
    this.playerName = record.playerName;
    this.rank = record.rank.unsigned;
    this.playerAvatarId = record.playerAvatar;
    this.palyerHeadFrame = record.playerFrame;
    this.defMaster = record.generalId.map(({ generalId, upgrade, awake, upQuality }) =>
      shownMaster(generalId, { level: upgrade.value, awakenLv: awake.value, colorLvl: upQuality.value }),
    );
    return this;
  }
}
