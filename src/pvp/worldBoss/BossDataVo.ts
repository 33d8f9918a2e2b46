import { RoleManager } from '#core/role/RoleManager';
import type { BossChangeDataSocketVo } from '#protocol';
import { HarmRankPlayerVo } from './HarmRankPlayerVo';

/** The boss as the server last told of it. */
export class BossDataVo {
  readonly bossId: number;
  readonly isAlive: number;
  readonly hp: number;
  /** The hits of others since the record before. */
  readonly harmList: readonly HarmRankPlayerVo[];

  constructor({ tid, isAlive, bossHp, playerHurtList }: BossChangeDataSocketVo) {
    const { playerID } = RoleManager.getInstance().roleInfo;
    this.bossId = tid;
    this.isAlive = isAlive.value;
    this.hp = bossHp;
    this.harmList = playerHurtList
      .map((hit) => new HarmRankPlayerVo().setData(hit))
      .filter(({ playerId }) => playerId !== playerID);
  }
}
