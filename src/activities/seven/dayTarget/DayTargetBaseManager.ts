import { mapTable } from '#core/config/readTable';
import { eventType } from '#engine';
import { type KaifuSevenDaySocketVo, type M_KAIFU_SEVEN_DAY_INFO, ReceiveState } from '#protocol';
import { TimedActivityBaseManager } from '../../TimedActivityBaseManager';
import type { DayTargetRow } from './DayTargetRow';
import { SevenTargetConfigVo } from './SevenTargetConfigVo';
import { SevenTargetGiftConfigVo } from './SevenTargetGiftConfigVo';
import { SevenTargetVo } from './SevenTargetVo';

/** The targets of the first days, how far the player is with them, and the gift that each day sells. */
export class DayTargetBaseManager extends TimedActivityBaseManager {
  /** The day, a target or a gift has changed. */
  static readonly UPDATE_BUBBLE = eventType('UPDATE_BUBBLE');
  /** The player claims the target of this id. */
  static readonly REQ_TARGET_AWARD = eventType<number>('REQ_TARGET_AWARD');
  /** The player buys the gift of this id. */
  static readonly REQ_BUY_GIFT = eventType<number>('REQ_BUY_GIFT');

  declare readonly copy: DayTargetRow;
  /** The current day of the activity, from 1; 0 until the server has told it. */
  day = 0;
  targetDicById: ReadonlyMap<number, SevenTargetConfigVo> = new Map();
  private gifts: ReadonlyMap<number, SevenTargetGiftConfigVo> = new Map();
  private states = new Map<number, SevenTargetVo>();
  private boughtGifts = new Set<number>();

  /** The first target of each day, which stands for that. */
  get dayList(): SevenTargetConfigVo[] {
    const byDay = new Map<number, SevenTargetConfigVo>();
    for (const target of this.targetDicById.values()) if (!byDay.has(target.day)) byDay.set(target.day, target);
    return [...byDay.values()].sort((a, b) => a.day - b.day);
  }

  parseTargets(table: unknown): void {
    this.targetDicById = mapTable(table, (id, row) => new SevenTargetConfigVo().setData(id, row));
  }

  parseGifts(table: unknown): void {
    this.gifts = mapTable(table, (id, row) => new SevenTargetGiftConfigVo().setData(id, row));
  }

  updateInfo({ kaifuDay, endTime, taskList, hadBuyGift }: M_KAIFU_SEVEN_DAY_INFO): void {
    this.day = kaifuDay.value;
    this.endTime = endTime;
    this.states = new Map(taskList.map((record) => [record.id.value, new SevenTargetVo().parseData(record)]));
    this.boughtGifts = new Set(hadBuyGift.map(({ value }) => value));
    this.emit(DayTargetBaseManager.UPDATE_BUBBLE);
  }

  updateTarget(record: KaifuSevenDaySocketVo): void {
    this.states.set(record.id.value, new SevenTargetVo().parseData(record));
    this.emit(DayTargetBaseManager.UPDATE_BUBBLE);
  }

  /** The award of a target was granted. */
  markClaimed(id: number): void {
    const state = this.getStateVoById(id);
    if (state) state.state = ReceiveState.HasReceive;
    this.emit(DayTargetBaseManager.UPDATE_BUBBLE);
  }

  markBought(giftId: number): void {
    this.boughtGifts.add(giftId);
    this.emit(DayTargetBaseManager.UPDATE_BUBBLE);
  }

  /** The targets of a day by their tabs. */
  getTargetDicByDay(day: number): ReadonlyMap<number, readonly SevenTargetConfigVo[]> {
    const ofDay = [...this.targetDicById.values()].filter((target) => target.day === day);
    const tabs = new Set(ofDay.map(({ tabType }) => tabType).sort((a, b) => a - b));
    return new Map([...tabs].map((tab) => [tab, ofDay.filter(({ tabType }) => tabType === tab)]));
  }

  getGiftsByDay(day: number): SevenTargetGiftConfigVo[] {
    return [...this.gifts.values()].filter((gift) => gift.day === day);
  }

  getStateVoById(id: number): SevenTargetVo | undefined {
    return this.states.get(id);
  }

  hasBought(giftId: number): boolean {
    return this.boughtGifts.has(giftId);
  }

  /** A day that is still to come can only be looked at. */
  isDayReached(day: number): boolean {
    return day <= this.day;
  }

  /** Whether a target of that day can be claimed; without a day, whether any can. */
  checkBubble(day?: number): boolean {
    return [...this.targetDicById.values()].some(
      (target) =>
        (day === undefined || target.day === day) &&
        this.isDayReached(target.day) &&
        this.getStateVoById(target.id)?.state === ReceiveState.CanReceive,
    );
  }
}
