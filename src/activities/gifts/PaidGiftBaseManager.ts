import { GameDispatcher } from '#core/app/GameDispatcher';
import { Emitter, eventType } from '#engine';
import { GiftState } from '#protocol';
import { GiftUtil } from '../shared/GiftUtil';
import type { PaidGiftRow } from './PaidGiftRow';
import type { PaidGiftVo } from './PaidGiftVo';

/** The gifts that an activity sells for real money. */
export class PaidGiftBaseManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');

  declare readonly copy: PaidGiftRow;
  /** As they are shown. */
  giftList: readonly PaidGiftVo[] = [];

  /** Where claims are asked for. */
  get channel(): Emitter {
    return this.copy.isOnBus ? GameDispatcher.getInstance() : this;
  }

  /** Some gift can still be bought or claimed. */
  get isOpen(): boolean {
    return this.giftList.some(({ state }) => state !== GiftState.HAS_REC);
  }

  /** In seconds; 0 for gifts whose end is not told. */
  get remainTime(): number {
    return 0;
  }

  /** Some gift waits to be claimed. */
  get isFlag(): boolean {
    return this.giftList.some(({ state }) => state === GiftState.HAS_BUY);
  }

  showGifts(gifts: readonly PaidGiftVo[]): void {
    this.giftList = GiftUtil.inOrder(
      gifts,
      ({ price }) => price,
      ({ id }) => Number(id),
    );
    this.emit(PaidGiftBaseManager.UPDATE_DATA);
  }

  /** Counts a claim, and returns its gift; nothing for one that is not listed. */
  getAwardGiftItemVoById(id: string): PaidGiftVo | undefined {
    const gift = this.giftList.find((listed) => listed.id === id);
    if (!gift) return undefined;
    gift.countClaim();
    this.showGifts(this.giftList);
    return gift;
  }

  /** The same as `isFlag`; a hub's tab gets its dot. */
  checkBubble(): boolean {
    return this.isFlag;
  }
}
