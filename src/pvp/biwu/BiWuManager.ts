import { raw } from '#core/config/raw';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import type { M_SEND_WUDAO_ENEMY, M_WUDAO_INFO, M_WUDAO_RANK, M_WUDAO_REPORT_INFO } from '#protocol';
import { PveConst } from '../pve/PveConst';
import { PveManager } from '../pve/PveManager';
import { BiWuAwardBaseVo } from './BiWuAwardBaseVo';
import { BiWuChallengeVo } from './BiWuChallengeVo';
import { BiWuLogVo } from './BiWuLogVo';
import { BiWuRankVo } from './BiWuRankVo';
import { BiWuFightState } from './fight/BiWuFightState';
import { BiWuFightVo } from './fight/BiWuFightVo';

const parseAwards = (table: unknown) =>
  [...raw.byId((row) => row)(table)]
    .sort(([a], [b]) => a - b)
    .map(([key, row]) => new BiWuAwardBaseVo().parseData(key, row));

/** The state of the martial contest, and the events between its screens and its controllers. */
export class BiWuManager extends FlagManagerBase {
  // Requests of the screens.
  static readonly REQ_PANEL_INFO = eventType('REQ_PANEL_INFO');
  static readonly REQ_ENEMY_INFO = eventType('REQ_ENEMY_INFO');
  static readonly REQ_RANK = eventType('REQ_RANK');
  static readonly REQ_LOG = eventType('REQ_LOG');
  /** Other challengers. */
  static readonly REQ_REFRESH = eventType('REQ_REFRESH');
  static readonly REQ_CLEAR_CD = eventType('REQ_CLEAR_CD');
  /** One more challenge. */
  static readonly REQ_ADD_TIMES = eventType('REQ_ADD_TIMES');
  static readonly REQ_CHALLENGE_PRE = eventType<{ playerId: string }>('REQ_CHALLENGE_PRE');
  /** The drum is struck. */
  static readonly REQ_CHALLENG_START = eventType('REQ_CHALLENG_START');
  /** The rows of the fight in `logVo`. */
  static readonly REQ_REPORT_MASTER = eventType('REQ_REPORT_MASTER');
  /** A row of a logged fight, from 1, as a battle. */
  static readonly REQ_WATCH_REPORT = eventType<{ id: number; row: number }>('REQ_WATCH_REPORT');
  /** The player leaves the fight. */
  static readonly FIGHT_OVER = eventType('FIGHT_OVER');

  /** The counts or the challengers have changed. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The challengers of a refresh have come. */
  static readonly UPDATE_REFRESH = eventType('UPDATE_REFRESH');
  static readonly UPDATE_RANK = eventType('UPDATE_RANK');
  static readonly UPDATE_LOG = eventType('UPDATE_LOG');
  static readonly UPDATE_FIGHT_STATE = eventType('UPDATE_FIGHT_STATE');

  // Times are server seconds, prices gold.
  /** 0 while no season runs. */
  endTime = 0;
  challengeMaxCount = 0;
  /** What is left of them today. */
  challengeFreeCount = 0;
  /** How many more can be bought today. */
  challengeAddCount = 0;
  challengeGold = 0;
  cDGold = 0;
  /** Until then the challengers cannot be refreshed. */
  cdEndTime = 0;
  myScore = 0;
  /** 0 for none. */
  myRank = 0;
  challengeList: readonly BiWuChallengeVo[] = [];
  rankList: readonly BiWuRankVo[] = [];
  logList: readonly BiWuLogVo[] = [];
  /** The logged fight that is looked at; it outlives the replay of a row, which leads back to it. */
  logVo: BiWuLogVo | undefined;
  awardCfgList: readonly BiWuAwardBaseVo[] = [];
  awardSportsCfgList: readonly BiWuAwardBaseVo[] = [];

  // For the rest of the run these are sent without a question.
  challengeTodayNoTips = false;
  cDTodayNoTips = false;
  addTodayNoTips = false;

  /** The fight at hand; one record serves for all. */
  readonly fightVo = new BiWuFightVo();
  private state: BiWuFightState = BiWuFightState.START;

  static getInstance(): BiWuManager {
    return singleton(BiWuManager);
  }

  get fightState(): BiWuFightState {
    return this.state;
  }

  set fightState(value: BiWuFightState) {
    if (value === this.state) return;
    this.state = value;
    this.emit(BiWuManager.UPDATE_FIGHT_STATE);
  }

  getChallengeVoById(id: string): BiWuChallengeVo | undefined {
    return this.challengeList.find(({ playerId }) => playerId === id);
  }

  getLogById(id: number): BiWuLogVo | undefined {
    return this.logList.find((entry) => entry.id === id);
  }

  parseDayAwards(table: unknown): void {
    this.awardCfgList = parseAwards(table);
  }

  parseSeasonAwards(table: unknown): void {
    this.awardSportsCfgList = parseAwards(table);
  }

  parseInfoMsg(message: M_WUDAO_INFO): void {
    this.endTime = message.endTime;
    this.challengeMaxCount = message.todayTotalChallenge.value;
    this.challengeFreeCount = message.todayTotalChallenge.value - message.todayHadChallenge.value;
    this.cdEndTime = message.nextRefreshTime;
    this.myScore = message.myScore;
    this.challengeGold = message.addChallengeCost.value;
    this.cDGold = message.clearRefreshCost.value;
    this.challengeAddCount = message.leftBuyChallenge.value;
    this.emit(BiWuManager.UPDATE_DATA);
  }

  parseEnemyMsg({ wudaoEnemyList }: M_SEND_WUDAO_ENEMY): void {
    this.challengeList = wudaoEnemyList.map((entry) => new BiWuChallengeVo().parseMsgData(entry));
    this.emit(BiWuManager.UPDATE_DATA);
  }

  parseRankMsg({ myRank, wudaoRankList }: M_WUDAO_RANK): void {
    this.myRank = myRank;
    this.rankList = wudaoRankList.map((entry) => new BiWuRankVo().parseMsgData(entry));
    this.emit(BiWuManager.UPDATE_RANK);
  }

  parseLogMsg({ reportList }: M_WUDAO_REPORT_INFO): void {
    this.logList = reportList.map((entry) => new BiWuLogVo().parseMsgData(entry));
    this.emit(BiWuManager.UPDATE_LOG);
  }

  /** The hub's entry shows whether any dot is on. */
  protected override flagChanged(): void {
    PveManager.getInstance().setFlagValue(PveConst.TYPE_BI_WU, Number(this.isFlag));
  }
}
