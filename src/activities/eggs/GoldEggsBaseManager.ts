import { GameManager } from '#core/app/GameManager';
import { log } from '#core/lib/log';
import { clock, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type {
  EggAwardSocketVo,
  M_BREAK_EGG,
  M_LUCKY_EGG_INFO,
  PropAwardSocketVo,
  UpdateDiceLogSocketVo,
} from '#protocol';
import { TimedActivityBaseManager } from '../TimedActivityBaseManager';
import { word } from './eggTexts';
import { GoldEggsLogVo } from './GoldEggsLogVo';
import { GoldEggsPreAwardVo } from './GoldEggsPreAwardVo';
import type { EggsRow } from './GoldEggsRow';
import { GoldEggsVo } from './GoldEggsVo';

/** A refused smash gets no reply. */
const LONGEST_WAIT_MS = 10_000;

/** The eggs that the player was dealt, what they may hold, and who has won what. */
export class GoldEggsBaseManager extends TimedActivityBaseManager {
  static readonly OPEN_GOLD_EGGS_PANEL = eventType('OPEN_GOLD_EGGS_PANEL');
  static readonly OPEN_GOLD_EGGS_AWARD_PANEL = eventType('OPEN_GOLD_EGGS_AWARD_PANEL');
  static readonly REQ_GOLD_EGGS_REFRESH = eventType('REQ_GOLD_EGGS_REFRESH');
  /** With the egg's id. */
  static readonly REQ_GOLD_EGGS_SMASH = eventType<number>('REQ_GOLD_EGGS_SMASH');
  static readonly REQ_GOLD_EGGS_LOG = eventType('REQ_GOLD_EGGS_LOG');
  /** True when an egg has changed its kind. */
  static readonly UPDATE_GOLD_EGGS_PANEL = eventType<boolean>('UPDATE_GOLD_EGGS_PANEL');
  static readonly UPDATE_GOLD_EGGS_LOG = eventType('UPDATE_GOLD_EGGS_LOG');
  static readonly UPDATE_SMASHED_EGGS_RESULT = eventType<{ id: number; awards: readonly PropAwardSocketVo[] }>(
    'UPDATE_SMASHED_EGGS_RESULT',
  );

  declare readonly copy: EggsRow;
  /** A paid refresh asks first. */
  isRemindRefresh = true;
  curLuckNum = 0;
  targetLuckNum = 0;
  preAwardList: readonly GoldEggsPreAwardVo[] = [];
  /** By id. */
  eggList: readonly GoldEggsVo[] = [];
  logList: GoldEggsLogVo[] = [];
  /** In server seconds. */
  nextRefeshTime = 0;
  /** In gold. */
  refreshCost = 0;
  refreshFreeTimes = 0;
  private waitsUntil = 0;

  get consumeTidList(): readonly number[] {
    return this.copy.hammers;
  }

  get nextFreeRemainTime(): number {
    return this.nextRefeshTime - GameManager.getInstance().clientTime;
  }

  /** A refresh or a smash waits for its answer: the next has to wait too, or it might cost gold unasked. */
  get isOnAction(): boolean {
    return clock.now < this.waitsUntil;
  }

  set isOnAction(value: boolean) {
    this.waitsUntil = value ? clock.now + LONGEST_WAIT_MS : 0;
  }

  updatePanelData(message: M_LUCKY_EGG_INFO): void {
    this.endTime = message.endTime;
    this.nextRefeshTime = message.nextRefeshTime;
    this.curLuckNum = message.blessCurrentNum.value;
    this.targetLuckNum = message.blessTargetNum.value;
    this.refreshCost = message.refreshCost.unsigned;
    this.refreshFreeTimes = message.refreshFreeTimes.value;
    const eggs = message.eggList.map((record) => new GoldEggsVo().setData(record));
    const isRefresh = eggs.some(({ id, color }) => (this.getEggVoById(id)?.color ?? color) !== color);
    this.eggList = eggs.sort((a, b) => a.id - b.id);
    this.isOnAction = false;
    this.emit(GoldEggsBaseManager.UPDATE_GOLD_EGGS_PANEL, isRefresh);
    this.note(message, this.eggList);
  }

  updatePreAward(list: readonly EggAwardSocketVo[]): void {
    this.preAwardList = list.map((record) => new GoldEggsPreAwardVo().setData(record));
    this.note(list, this.preAwardList);
  }

  updateLog(list: readonly UpdateDiceLogSocketVo[]): void {
    this.logList = list.flatMap((record) => record.awardList.map((award) => new GoldEggsLogVo(record, award)));
    this.emit(GoldEggsBaseManager.UPDATE_GOLD_EGGS_LOG);
  }

  /** After a refresh that was granted, the eggs come with the next state. */
  updateRefreshResult(result: number): void {
    if (result !== 0) return;
    this.isOnAction = false;
    log.info(word(this.copy.refreshRefused));
  }

  updateSmashed({ id, awards }: M_BREAK_EGG): void {
    const egg = this.getEggVoById(id.value);
    if (egg) egg.isBroken = true;
    this.isOnAction = false;
    this.emit(GoldEggsBaseManager.UPDATE_SMASHED_EGGS_RESULT, { id: id.value, awards });
  }

  /** The newest first; the items of one win stay together. */
  getSortLogList(): readonly GoldEggsLogVo[] {
    return this.logList.sort((a, b) => b.time - a.time);
  }

  getEggVoById(eggId: number): GoldEggsVo | undefined {
    return this.eggList.find(({ id }) => id === eggId);
  }

  /** Whether the bag holds the hammers for some egg. */
  checkBubble(): boolean {
    return this.consumeTidList.some((tid) => {
      const held = BagManager.getInstance().getPropsCountByTid(tid);
      return this.eggList.some(({ consumeTid, consumeNum }) => consumeTid === tid && consumeNum <= held);
    });
  }

  private note(...values: unknown[]): void {
    if (this.copy.isVerbose) for (const value of values) log.info(value);
  }
}
