import { GameManager } from '#core/app/GameManager';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { type GeneralTrainTowerIdSocketVo, type M_GENERAL_TOWER_INFO, OutingState } from '#protocol';
import { OutingManagerBase } from './outing/OutingManagerBase';

const RETREAT_ROW = { max_time: raw.number, gold_cost: raw.number, gap_time: raw.list(raw.number) };

/** The state of the retreat, in which generals earn points at four checkpoints. */
export class AshramManager extends OutingManagerBase {
  static readonly CHECKPOINTS = 4;
  static readonly REQ_START = eventType('REQ_START');
  static readonly REQ_CANCEL = eventType('REQ_CANCEL');

  /** The length of a retreat, in seconds. */
  maxTime = 0;
  /** The checkpoints reached when the server last reported. */
  prossIndex = 0;
  /** For the rest of the day, cancelling does not ask first. */
  cancelTodayNoTips = false;
  /** A result is shown. */
  isResult = false;
  /** `exp` is what each general has earned. */
  resultGeneralList: readonly { generalId: number; exp: number }[] = [];
  /** Seconds from the start. */
  private gapTimes: readonly number[] = [];
  private points: readonly number[] = [];

  constructor() {
    super(FunctionOpenConst.FUNOPEN_ASHRAM);
  }

  static getInstance(): AshramManager {
    return singleton(AshramManager);
  }

  parseConfigData(table: unknown): void {
    const [row] = readTable(table, RETREAT_ROW).values();
    this.maxTime = row.max_time;
    this.goldCost = row.gold_cost;
    this.gapTimes = row.gap_time;
  }

  parsePanelInfo(info: M_GENERAL_TOWER_INFO): void {
    const state = info.pointState.value;
    this.points = info.pointList;
    this.prossIndex = this.reachedIn(state, info.endTime);
    this.takeInfo({
      state,
      times: info.leftImmediatelyTimes.value,
      endTime: info.endTime,
      todayOpenCountry: info.todayOpenCountry.value,
      todayEffect: info.todayEffect.value,
      todayExp: info.todayPoint,
      generalList: info.generalList,
    });
  }

  setResult(generals: readonly GeneralTrainTowerIdSocketVo[]): void {
    this.isResult = true;
    this.resultGeneralList = generals.map(({ generalId, pointNum }) => ({ generalId, exp: pointNum }));
  }

  closeResult(): void {
    this.isResult = false;
    this.emit(OutingManagerBase.UPDATE_INFO_DATA);
  }

  /** When a checkpoint from 1 to 4 comes, in seconds from the start. */
  getGapTime(index: number): number {
    return this.gapTimes[index - 1] ?? 0;
  }

  /** What each general is granted at a checkpoint from 1 to 4. */
  getPointByIndex(index: number): number {
    return this.points[index - 1] ?? 0;
  }

  /** The checkpoints reached after that many seconds. */
  getIndexByTime(seconds: number): number {
    return this.gapTimes.filter((gap) => gap <= seconds).length;
  }

  /** A checkpoint has passed: the server is to say what it gave. */
  updateGeneralListPoint(): void {
    this.emit(OutingManagerBase.REQ_PANEL_INFO);
  }

  override askAgain(): void {
    super.askAgain();
    this.cancelTodayNoTips = false;
  }

  private reachedIn(state: number, endTime: number): number {
    if (state === OutingState.NONE) return 0;
    if (state === OutingState.FINISHED) return AshramManager.CHECKPOINTS;
    return this.getIndexByTime(this.maxTime - (endTime - GameManager.getInstance().clientTime));
  }
}
