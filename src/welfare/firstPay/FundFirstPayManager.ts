import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { FirstPayState, type M_FIRST_PAY_PANEL } from '#protocol';
import { FundFirstPayVo } from './FundFirstPayVo';

/** The tiers of the tiered first-pay gift, which are claimed lowest first. */
export class FundFirstPayManager extends Emitter {
  /** Asks for the red dot to be checked. */
  static readonly FLAG_CHANGE = eventType('flag_change');

  /** The lowest tier that is not claimed. */
  cusVo: FundFirstPayVo | undefined;
  /** By rising id. */
  private tiers: readonly FundFirstPayVo[] = [];

  static getInstance(): FundFirstPayManager {
    return singleton(FundFirstPayManager);
  }

  get isOpen(): boolean {
    return this.cusVo !== undefined;
  }

  /** The icon's picture, by the rank of the current tier; 0 past the third. */
  get resId(): number {
    const { RES_ID_FUND_FIRST_PAY, RES_ID_FUND_FIRST_PAY_2, RES_ID_FUND_FIRST_PAY_3 } = ActivityIconConst;
    const rank = this.cusVo ? this.getLevelById(this.cusVo.id) : 1;
    return [RES_ID_FUND_FIRST_PAY, RES_ID_FUND_FIRST_PAY_2, RES_ID_FUND_FIRST_PAY_3][rank - 1] ?? 0;
  }

  updateDataMsg({ firstPayInfo }: M_FIRST_PAY_PANEL): void {
    this.tiers = firstPayInfo.map((tier) => new FundFirstPayVo(tier)).sort((a, b) => a.id - b.id);
    this.updateCurVo();
    GameDispatcher.getInstance().emit(EventName.UPDATE_FIRST_PAY_PANEL);
  }

  updateCurVo(): void {
    this.cusVo = this.tiers.find(({ state }) => state !== FirstPayState.HasRec);
  }

  getFirstPayVo(id: number): FundFirstPayVo | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  /** A tier's rank, counted from 1; 0 for one that is not listed. */
  getLevelById(id: number): number {
    return this.tiers.findIndex((tier) => tier.id === id) + 1;
  }

  checkBubble(): boolean {
    return this.cusVo?.state === FirstPayState.CanRec;
  }
}
