import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { FirstPayState, type M_DOUBLE_FIRST_PAY_PANEL } from '#protocol';
import { PayFirstGiftDayVo } from './PayFirstGiftDayVo';
import { PayFirstGiftVo } from './PayFirstGiftVo';

/** The key of the flag that asks for a first look. */
const FIRST_LOOK = -1;

/** The offers of the double first-pay gift. An offer's flag is on while one of its days can be claimed. */
export class PayFirstGiftManager extends FlagManagerBase {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly AWARD_REQ = eventType<{ type: number }>('AWARD_REQ');

  /** What counts towards the targets, in hundredths. */
  todayPay = 0;
  private offers = new Map<number, PayFirstGiftVo>();
  private gIsFirst = true;

  static getInstance(): PayFirstGiftManager {
    return singleton(PayFirstGiftManager);
  }

  get offerList(): PayFirstGiftVo[] {
    return [...this.offers.values()].sort((a, b) => a.type - b.type);
  }

  /** Also true before the first message. */
  get isGetAllAward(): boolean {
    return this.offerList.every(({ isGetAll }) => isGetAll);
  }

  get isOpen(): boolean {
    return !this.isGetAllAward;
  }

  /** The panel has not been seen in this run. */
  set isFirst(value: boolean) {
    this.gIsFirst = value;
    this.checkFlag();
  }

  parsePanelInfoMsg({ payAcc, infoList }: M_DOUBLE_FIRST_PAY_PANEL): void {
    for (const type of this.offers.keys())
      if (!infoList.some(({ id }) => id.value === type)) this.setFlagValue(type, 0);
    this.todayPay = payAcc;
    this.offers = new Map();
    for (const info of infoList) {
      const offer = this.offers.get(info.id.value) ?? new PayFirstGiftVo(info);
      offer.dayList.push(new PayFirstGiftDayVo(info));
      this.offers.set(offer.type, offer);
    }
    this.checkFlag();
    this.emit(PayFirstGiftManager.UPDATE_DATA);
  }

  getPayFirstGiftListByType(type: number): PayFirstGiftVo | undefined {
    return this.offers.get(type);
  }

  checkFlag(): void {
    const offers = this.offerList;
    for (const { type, state } of offers) this.setFlagValue(type, Number(state === FirstPayState.CanRec));
    const hasUnreached = offers.some(({ state }) => state === FirstPayState.UnReach);
    this.setFlagValue(FIRST_LOOK, Number(this.gIsFirst && hasUnreached));
  }
}
