import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import type { M_SEVEN_LOGIN_AWARD, M_SEVEN_LOGIN_PANEL } from '#protocol';
import { SevenDayVo } from './SevenDayVo';

const DAYS = 7;

/** The awards of the first seven login days. A day's flag says that it can be claimed. */
export class SevenDayManager extends FlagManagerBase {
  /** After the whole state has come; a claim changes only its flag. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The data is the day. */
  static readonly AWARD_REQ = eventType<number>('AWARD_REQ');

  /** The login days left, today included: 7 on the first day, 0 when they are over. */
  day = 0;
  hasData = false;
  private days = new Map<number, SevenDayVo>();
  private claimedDays: number[] = [];
  private listedCount = 0;

  static getInstance(): SevenDayManager {
    return singleton(SevenDayManager);
  }

  get curDay(): number {
    return DAYS - this.day + 1;
  }

  get isOpen(): boolean {
    return this.day > 0 && !this.isGetAllAward;
  }

  get isGetAllAward(): boolean {
    return this.claimedDays.length === this.listedCount;
  }

  parsePanelInfoMsg({ day, awardDay, sevenLoginData }: M_SEVEN_LOGIN_PANEL): void {
    const days = sevenLoginData.map((entry) => new SevenDayVo().parseMsgData(entry));
    this.hasData = true;
    this.day = day.value;
    this.days = new Map(days.map((vo) => [vo.day, vo]));
    this.claimedDays = awardDay.map(({ value }) => value);
    this.listedCount = days.length;
    for (const vo of days) this.setFlagValue(vo.day, Number(vo.day <= this.curDay && !this.getHasGetByDay(vo.day)));
    this.emit(SevenDayManager.UPDATE_DATA);
  }

  parseGetAwardMsg({ day }: M_SEVEN_LOGIN_AWARD): void {
    if (this.getHasGetByDay(day.value)) return;
    this.claimedDays.push(day.value);
    this.setFlagValue(day.value, 0);
  }

  getSevenDayVoByDay(day: number): SevenDayVo | undefined {
    return this.days.get(day);
  }

  getSevenDayList(): SevenDayVo[] {
    return [...this.days.values()].sort((a, b) => a.day - b.day);
  }

  getHasGetByDay(day: number): boolean {
    return this.claimedDays.includes(day);
  }
}
