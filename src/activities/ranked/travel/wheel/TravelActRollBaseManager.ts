import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { M_JOURNEY_TURN_DRAW, M_JOURNEY_TURN_INFO, M_JOURNEY_TURN_LOG } from '#protocol';
import { DiceLogVo } from '../../../shared/DiceLogVo';
import type { TravelActBaseManager } from '../TravelActBaseManager';
import { TravelActRollAwardVo } from './TravelActRollAwardVo';
import { TravelActRollVo } from './TravelActRollVo';
import type { WheelRow } from './WheelRow';

/** The wheel of an activity of the journeys: its prizes, what a draw and a refresh take, and who has won what. */
export class TravelActRollBaseManager extends Emitter {
  static readonly UPDATE_INFO = eventType('UPDATE_INFO');
  /** The server has drawn: `rollVo` says what. */
  static readonly UPDATE_ROLL = eventType('UPDATE_ROLL');
  static readonly UPDATE_LOG = eventType('UPDATE_LOG');
  static readonly UPDATE_REFRESH = eventType('UPDATE_REFRESH');
  /** With the number of draws, 1 or 10. */
  static readonly REQ_ROLL = eventType<number>('REQ_ROLL');
  static readonly REQ_REFRESH_AWARD = eventType('REQ_REFRESH_AWARD');
  /** The wheel has stopped, or nobody looks at it any more. */
  static readonly REQ_GET_AWARD = eventType('REQ_GET_AWARD');
  static readonly REQ_LOG = eventType('REQ_LOG');

  declare readonly copy: { Manager: { getInstance(): TravelActBaseManager }; wheel: WheelRow };
  /** By number. */
  rollAwardList: readonly TravelActRollAwardVo[] = [];
  /** As the server has ordered it. */
  logList: readonly DiceLogVo[] = [];
  /** Free refreshes left. */
  freeCount = 0;
  /** When the next one comes due, in server seconds. */
  freeTime = 0;
  rollVo: TravelActRollVo | undefined;
  /** A paid refresh is sent without asking, until the client is restarted. */
  refreshTodayNoTips = false;
  readonly materialNum = 1;

  get myScore(): number {
    return this.copy.Manager.getInstance().myScore;
  }

  /** In gold; 0 while the tables give no price. */
  get refreshCost(): number {
    return SysParamManager.numberOf(this.copy.wheel.refreshCost);
  }

  /** The item that the draws take. */
  get materialTid(): number {
    return SysParamManager.numberOf(this.copy.wheel.material);
  }

  get materialNumTen(): number {
    return SysParamManager.numberOf(this.copy.wheel.materialForTen);
  }

  get materialCount(): number {
    return BagManager.getInstance().getPropsCountByTid(this.materialTid);
  }

  /** Whether the bag holds what so many draws take. */
  canRoll(times: number): boolean {
    const need = times === 1 ? this.materialNum : this.materialNumTen;
    return need > 0 && this.materialCount >= need;
  }

  parsePanelInfoMsg({ myScore, nextFreeTime, myFreeTime, turnAwardList }: M_JOURNEY_TURN_INFO): void {
    this.copy.Manager.getInstance().myScore = myScore;
    this.freeCount = myFreeTime.value;
    this.freeTime = nextFreeTime;
    this.rollAwardList = turnAwardList
      .map((record) => new TravelActRollAwardVo(record))
      .sort((a, b) => a.index - b.index);
    this.emit(TravelActRollBaseManager.UPDATE_INFO);
  }

  parseRollMsg(message: M_JOURNEY_TURN_DRAW): void {
    this.rollVo ??= new TravelActRollVo();
    this.rollVo.parseDataMsg(message);
    this.emit(TravelActRollBaseManager.UPDATE_ROLL);
  }

  /** One line for each item. */
  parseLogsMsg({ logList }: M_JOURNEY_TURN_LOG): void {
    this.logList = logList.flatMap((entry, index) =>
      entry.awardList.map((award) => new DiceLogVo(entry, award, index)),
    );
    this.emit(TravelActRollBaseManager.UPDATE_LOG);
  }
}
