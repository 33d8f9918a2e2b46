import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import type { M_BOSS_CHANGE_DATA, M_BOSS_HURT_RANK_LIST, M_BOSS_PANEL_INFO, M_CHALLENGE_WORLD_BOSS } from '#protocol';
import { BossDataVo } from './BossDataVo';
import { BossPanelData } from './BossPanelData';
import { HarmRankPlayerVo } from './HarmRankPlayerVo';
import { WorldBossConfigVo } from './WorldBossConfigVo';

/** The state of the world boss: the event as the player sees it, the damage ranking, and his last challenge. */
export class WorldBossManager extends Emitter {
  static readonly FIGHT_MASTER_CHANGE = eventType('FIGHT_MASTER_CHANGE');

  adviserId = 0;
  /** A challenge has ended, and its result is on its way. */
  isChallenging = false;
  /** Until the player has it ticked off, to buy the cool-down off asks first. */
  isRemindConsume = true;
  rankList: readonly HarmRankPlayerVo[] = [];
  /** 0 when the player is not ranked. */
  myRank = 0;
  myRankAttackNum = 0;
  /** The result of the last challenge. */
  challengeAttackNum = 0;
  /** `tid` is the id of one of the player's generals. */
  masterHarmList: readonly { tid: number; attackNum: number }[] = [];
  challengeAwardList: readonly PropsVo[] = [];

  private panelData: BossPanelData | undefined;
  private bossData: BossDataVo | undefined;
  private fightMasterList: readonly number[] = [];
  private bosses = new Map<number, WorldBossConfigVo>();

  static getInstance(): WorldBossManager {
    return singleton(WorldBossManager);
  }

  getBossPanelData(): BossPanelData | undefined {
    return this.panelData;
  }

  /** Of the current boss; nothing until the server has told of it. */
  getBossDataVo(): BossDataVo | undefined {
    return this.bossData;
  }

  getBossConfigVo(bossId: number): WorldBossConfigVo | undefined {
    return this.bosses.get(bossId);
  }

  /** The boss of the last record; nothing without a row for him. */
  get currentBoss(): WorldBossConfigVo | undefined {
    return this.getBossConfigVo(this.panelData?.bossId ?? 0);
  }

  /** The team that the server holds. */
  getFightMasterList(): readonly number[] {
    return this.fightMasterList;
  }

  setFightMasterList(generalIds: readonly number[]): void {
    this.fightMasterList = [...generalIds];
    this.emit(WorldBossManager.FIGHT_MASTER_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.bosses = mapTable(table, (bossId, row) => new WorldBossConfigVo().setData(bossId, row));
  }

  parsePanelInfo(message: M_BOSS_PANEL_INFO): void {
    this.panelData = new BossPanelData().setData(message);
    // What is known of the boss before says nothing about his successor.
    if (this.bossData?.bossId !== message.tid) this.bossData = undefined;
    this.setFightMasterList(this.panelData.fightMasterList);
  }

  /** False when the message does not tell of the current boss. */
  parseBossData({ bossInfo }: M_BOSS_CHANGE_DATA): boolean {
    const current = bossInfo.find(({ tid }) => tid === this.panelData?.bossId);
    if (current) this.bossData = new BossDataVo(current);
    return current !== undefined;
  }

  parseRankList({ myHurt, rankList }: M_BOSS_HURT_RANK_LIST): void {
    const { playerID } = RoleManager.getInstance().roleInfo;
    this.rankList = rankList.map((entry, index) => new HarmRankPlayerVo().setData(entry, index + 1));
    this.myRank = this.rankList.find(({ playerId }) => playerId === playerID)?.rank ?? 0;
    this.myRankAttackNum = myHurt;
  }

  parseChallenge({ totalAttHurt, generalAttHurt, challengeAward }: M_CHALLENGE_WORLD_BOSS): void {
    this.isChallenging = false;
    this.challengeAttackNum = totalAttHurt;
    this.masterHarmList = generalAttHurt.map(({ genenralId, attHurt }) => ({ tid: genenralId, attackNum: attHurt }));
    this.challengeAwardList = PropsVo.fromAwards(challengeAward);
  }
}
