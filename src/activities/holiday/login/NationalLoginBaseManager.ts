import { eventType } from '#engine';
import { type M_NATIONAL_DAY_ACT_LOGIN_AWARD, type M_NATIONAL_DAY_ACT_LOGIN_INFO, ReceiveState } from '#protocol';
import { SevenDayVo } from '#welfare/sevenDay/SevenDayVo';
import type { HubFlagManagerBase } from '../../HubFlagManagerBase';
import { TimedActivityBaseManager } from '../../TimedActivityBaseManager';
import { NATIONAL_YUNYING_ACT_TYPE } from '../HolidayTabType';
import type { LoginRow } from './LoginRow';

/** The login days of a holiday, each of which can be claimed once it is reached. */
export class NationalLoginBaseManager extends TimedActivityBaseManager {
  static readonly UPDATE_LOGIN_PANEL = eventType('UPDATE_LOGIN_PANEL');
  /** The award of a day is wanted. */
  static readonly REQ_REC_LOGIN_AWARD = eventType<{ day: number }>('REQ_REC_LOGIN_AWARD');
  /** A day was claimed. */
  static readonly RES_REC_LOGIN_AWARD = eventType<{ day: number }>('RES_REC_LOGIN_AWARD');

  declare readonly copy: LoginRow & { hub(): HubFlagManagerBase };
  /** By rising number. */
  dayList: readonly SevenDayVo[] = [];
  hasRecDayList: number[] = [];
  /** On how many days of the event the player has logged in. */
  loginDays = 0;

  updatePanelData({ sevenLoginData, awardDay, accDay, endTime }: M_NATIONAL_DAY_ACT_LOGIN_INFO): void {
    this.hasRecDayList = awardDay.map(({ value }) => value);
    this.loginDays = accDay.value;
    this.endTime = endTime;
    this.dayList = sevenLoginData.map((info) => new SevenDayVo().parseMsgData(info)).sort((a, b) => a.day - b.day);
    this.emit(NationalLoginBaseManager.UPDATE_LOGIN_PANEL);
    this.checkBubble();
  }

  recBackAward({ day: { value: day } }: M_NATIONAL_DAY_ACT_LOGIN_AWARD): void {
    if (!this.checkIsRecByDay(day)) this.hasRecDayList.push(day);
    this.emit(NationalLoginBaseManager.RES_REC_LOGIN_AWARD, { day });
    this.checkBubble();
  }

  getRecStateByDay(day: number): ReceiveState {
    if (this.checkIsRecByDay(day)) return ReceiveState.HasReceive;
    return day <= this.loginDays ? ReceiveState.CanReceive : ReceiveState.UnReceive;
  }

  checkIsRecByDay(day: number): boolean {
    return this.hasRecDayList.includes(day);
  }

  getDayVoByDay(day: number): SevenDayVo | undefined {
    return this.dayList.find((listed) => listed.day === day);
  }

  /** A day that is reached counts even if the event lists no award for it. */
  isCanRec(): boolean {
    return Array.from({ length: this.loginDays }, (_, index) => index + 1).some((day) => !this.checkIsRecByDay(day));
  }

  /** The same as `isCanRec`; the hub's tab gets its dot. */
  checkBubble(): boolean {
    this.copy.hub().setFlag(NATIONAL_YUNYING_ACT_TYPE.LOGIN, this.isCanRec());
    return this.isCanRec();
  }
}
