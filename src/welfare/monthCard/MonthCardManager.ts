import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type { M_MONTH_CARD_PANEL } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

const DAY_SECONDS = 86_400;

/** The month card: when it was bought, what it gives, and whether today's award is claimed. */
export class MonthCardManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** How long a card runs. */
  static readonly DAYS = 30;

  /** In server seconds; 0 without a card. */
  buyTime = 0;
  /** 0 while today's award is not claimed. */
  hasGetAward = 0;
  firstAward: readonly PropsVo[] = [];
  dailyAward: readonly PropsVo[] = [];

  static getInstance(): MonthCardManager {
    return singleton(MonthCardManager);
  }

  /** In server seconds; 0 without a card. */
  get endTime(): number {
    return this.buyTime && this.buyTime + MonthCardManager.DAYS * DAY_SECONDS;
  }

  /** The seconds that the card has left; 0 while the server's clock is not known. */
  get oddTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().clientTime || 0);
  }

  get canClaim(): boolean {
    return this.buyTime !== 0 && this.hasGetAward === 0;
  }

  update({ buyTime, isAward, firstAward, dailyAward }: M_MONTH_CARD_PANEL): void {
    this.buyTime = buyTime;
    this.hasGetAward = isAward.value;
    this.firstAward = AwardUtil.fromMessage(firstAward);
    this.dailyAward = AwardUtil.fromMessage(dailyAward);
    this.emit(MonthCardManager.UPDATE_DATA);
  }
}
