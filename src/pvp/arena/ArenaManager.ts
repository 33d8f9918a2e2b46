import { mapTable } from '#core/config/readTable';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import type {
  ArenaEnemySocketVo,
  ArenaRankSocketVo,
  M_ARENA_HISTORY_RANK_UP,
  M_ARENA_INFO,
  M_ARENA_RANK,
  M_ARENA_REPORT,
  M_CONFIRM_GENERAL,
  PropAwardSocketVo,
  ReportInfoSocketVo,
} from '#protocol';
import { PveConst } from '../pve/PveConst';
import { PveManager } from '../pve/PveManager';
import { ArenaAwarConfigVo } from './ArenaAwarConfigVo';
import { ArenaEnemyVo } from './ArenaEnemyVo';
import { ArenaRankAwardVo } from './ArenaRankAwardVo';

/** The state of the arena. Every message replaces its part whole. */
export class ArenaManager extends FlagManagerBase {
  static readonly EVENT_INFO_UPDATE = eventType('EVENT_INFO_UPDATE');
  static readonly EVENT_ENEMY_UPDATE = eventType('EVENT_ENEMY_UPDATE');
  /** The defence team. */
  static readonly EVENT_MASTER_UPDATE = eventType('EVENT_MASTER_UPDATE');
  static readonly EVENT_RANK_UPDATE = eventType('EVENT_RANK_UPDATE');
  static readonly EVENT_REPORT_UPDATE = eventType('EVENT_REPORT_UPDATE');

  /** 0 until the player is ranked. */
  myRank = 0;
  /** The best ever; 0 for none. */
  myHistoryRank = 0;
  leftChallenge = 0;
  /** How many more may be bought, and for how much gold each. */
  leftBuyChallenge = 0;
  buyChallengeCost = 0;
  enemyList: readonly ArenaEnemyVo[] = [];
  /** Generals' ids, in slot order. */
  defMasterIdList: readonly number[] = [];
  /** 0 for none. */
  defAdviserId = 0;
  /** In server seconds. */
  seasonEndTime = 0;

  rankList: readonly ArenaRankSocketVo[] = [];
  /** The player's own place in the ranking, and its award: empty while he has none. */
  showRank = 0;
  showAward: readonly PropAwardSocketVo[] = [];
  arenaReportList: readonly ReportInfoSocketVo[] = [];

  /** A new best rank and its award, which wait to be shown while the places gained are above 0. */
  resultRank = 0;
  resultUpRank = 0;
  resultAward: readonly PropsVo[] = [];

  awardList: readonly ArenaAwarConfigVo[] = [];
  rankAwardList: readonly ArenaRankAwardVo[] = [];
  /** The arrow of the arena's tutorial is up. */
  isGuideIng = false;

  static getInstance(): ArenaManager {
    return singleton(ArenaManager);
  }

  /** The most challenges that the player can hold. */
  get maxChallengeTime(): number {
    return SysParamManager.numberOf(SysParamConst.ARENA_CHALLENGE_MAX);
  }

  parseAwards(table: unknown): void {
    this.awardList = [...mapTable(table, (id, row) => new ArenaAwarConfigVo().parseData(id, row)).values()];
  }

  parseRankAwards(table: unknown): void {
    this.rankAwardList = [...mapTable(table, (id, row) => new ArenaRankAwardVo().parseData(id, row)).values()];
  }

  parseInfoMsg(message: M_ARENA_INFO): void {
    this.myRank = message.myRank;
    this.myHistoryRank = message.myTopRank;
    this.leftChallenge = message.leftChallenge.value;
    this.leftBuyChallenge = message.leftBuyChallenge.value;
    this.buyChallengeCost = message.buyGold.unsigned;
    this.seasonEndTime = message.seasonEndTime;
    this.setDefenceTeam(message);
    this.enemyList = message.randList.map(toEnemy);
    this.emit(ArenaManager.EVENT_INFO_UPDATE);
  }

  parseEnemies(enemies: readonly ArenaEnemySocketVo[]): void {
    this.enemyList = enemies.map(toEnemy);
    this.emit(ArenaManager.EVENT_ENEMY_UPDATE);
  }

  parseMasterMsg(message: M_CONFIRM_GENERAL): void {
    this.setDefenceTeam(message);
    this.emit(ArenaManager.EVENT_MASTER_UPDATE);
  }

  /** The server does not send the counts anew. */
  countPurchase(): void {
    this.leftChallenge++;
    this.leftBuyChallenge--;
    this.emit(ArenaManager.EVENT_INFO_UPDATE);
  }

  parseRankMsg({ rank, myRank, myAward }: M_ARENA_RANK): void {
    this.rankList = rank;
    this.showRank = myRank;
    this.showAward = myAward;
    this.emit(ArenaManager.EVENT_RANK_UPDATE);
  }

  parseReportMsg({ reportList }: M_ARENA_REPORT): void {
    this.arenaReportList = reportList;
    this.emit(ArenaManager.EVENT_REPORT_UPDATE);
  }

  parseResultMsg({ myRank, rankUp, myAward }: M_ARENA_HISTORY_RANK_UP): void {
    this.resultRank = myRank;
    this.resultUpRank = rankUp;
    this.resultAward = PropsVo.fromAwards(myAward);
  }

  protected override flagChanged(): void {
    PveManager.getInstance().setFlagValue(PveConst.TYPE_ARENA, Number(this.isFlag));
  }

  private setDefenceTeam({ generalId, counsellorGeneralId }: Pick<M_CONFIRM_GENERAL, keyof M_CONFIRM_GENERAL>): void {
    this.defMasterIdList = generalId;
    this.defAdviserId = counsellorGeneralId;
  }
}

const toEnemy = (record: ArenaEnemySocketVo) => new ArenaEnemyVo().parseData(record);
