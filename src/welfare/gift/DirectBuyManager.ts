import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { FunctionId, GiftSubType, type M_DIRECT_GIFT_INFO, ReceiveState, RechargeType } from '#protocol';
import { RechargeManager } from '../recharge/RechargeManager';
import type { RechargeVo } from '../recharge/RechargeVo';
import { ACTIVITY_GIFT_TYPE } from './ActivityGiftConst';
import { ActivityGiftManager } from './ActivityGiftManager';
import { DirectBuyConfigVo } from './DirectBuyConfigVo';
import { DirectBuyVo } from './DirectBuyVo';

const readTable = raw.byId(raw.record({ lv: raw.number }));

/** The gifts that are bought for money within their time, and then claimed. */
export class DirectBuyManager {
  /** By rising id. */
  giftList: readonly DirectBuyVo[] = [];
  /** Every gift claimed in this run. */
  readonly recGiftList: DirectBuyVo[] = [];
  /** The highest level of any gift listed in this run. */
  maxLv = 0;
  private configs = new Map<number, DirectBuyConfigVo>();

  static getInstance(): DirectBuyManager {
    return singleton(DirectBuyManager);
  }

  /** Whether some gift is still to be bought or claimed. */
  get isOpen(): boolean {
    return this.openGifts.length > 0;
  }

  /** When the first of those ends, in server seconds: no duration. 0 without one. */
  get remainTime(): number {
    return this.isOpen ? Math.min(...this.openGifts.map(({ endTime }) => endTime)) : 0;
  }

  private get openGifts(): DirectBuyVo[] {
    return this.giftList.filter(({ isLive, state }) => isLive && state !== ReceiveState.HasReceive);
  }

  parseConfigData(table: unknown): void {
    this.configs = new Map([...readTable(table)].map(([id, { lv }]) => [id, new DirectBuyConfigVo(id, lv)]));
  }

  getDirecGiftConfigVo(id: number): DirectBuyConfigVo | undefined {
    return this.configs.get(id);
  }

  updateInfo({ directGiftData }: M_DIRECT_GIFT_INFO): void {
    this.giftList = directGiftData.map((gift) => new DirectBuyVo(gift)).sort((a, b) => a.id - b.id);
    this.maxLv = Math.max(this.maxLv, ...this.giftList.map(({ id }) => this.getDirecGiftConfigVo(id)?.lv ?? 0));
    this.announce();
  }

  /** Marks a gift as claimed, and returns the listed gifts of that id. */
  updateRecResult(id: number): DirectBuyVo[] {
    const claimed = this.giftList.filter((gift) => gift.id === id);
    for (const gift of claimed) gift.state = ReceiveState.HasReceive;
    this.recGiftList.push(...claimed);
    this.announce();
    return claimed;
  }

  getVoById(id: number): DirectBuyVo | undefined {
    return [...this.giftList, ...this.recGiftList].find((gift) => gift.id === id);
  }

  getRechargeVoById(id: number): RechargeVo | undefined {
    return RechargeManager.getInstance().getRechargeVoByCondition(id, RechargeType.GIFT, GiftSubType.DIRECTBUY);
  }

  /** The seconds that a gift has left; 0 for an unknown one, and while the server's clock is not known. */
  getRemainTime(id: number): number {
    const gift = this.getVoById(id);
    return (gift && gift.endTime - GameManager.getInstance().clientTime) || 0;
  }

  checkIsCanRec(id: number): boolean {
    return this.giftList.some((gift) => gift.id === id && gift.canClaim);
  }

  checkIsHasCanRec(): boolean {
    return this.giftList.some(({ canClaim }) => canClaim);
  }

  /** Sets the flag of every gift, also of those no longer listed, and tells whether any is on. */
  checkBubble(): boolean {
    if (Number.isNaN(GameManager.getInstance().clientTime)) return false;
    const { DIRECT_BUY } = ACTIVITY_GIFT_TYPE;
    const flags = ActivityGiftManager.getInstance();
    const keys = new Set([...flags.getFlagDic().keys(), ...this.giftList.map(({ id }) => DIRECT_BUY + id)]);
    for (const key of keys) flags.setFlag(key, this.checkIsCanRec(key - DIRECT_BUY));
    return this.checkIsHasCanRec();
  }

  private announce(): void {
    const bus = GameDispatcher.getInstance();
    bus.emit(EventName.UPDATE_ACTIVITY_GIFT_ICON, { funcOpenId: FunctionId.FUNOPEN_ACTIVITY_GIFT });
    bus.emit(EventName.UPDATE_DIRECT_BUY);
    this.checkBubble();
  }
}
