/*
 * Tells whether the tax tutorial is running and reports its end; without a running one
 * `finishTaxGuide` does nothing, so callers need not check.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';

export const isTaxGuideRunning = () => GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_CITY_TAX);

export function finishTaxGuide(): void {
  if (isTaxGuideRunning()) GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID);
}
