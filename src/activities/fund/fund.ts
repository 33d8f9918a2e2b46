import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FundInvestController } from './FundInvestController';
import { fundTexts } from './fundTexts';

/** The investment fund. */
export const fund: Feature = {
  controllers: [FundInvestController],
  texts: fundTexts,
  screens: { fund: () => GameDispatcher.getInstance().emit(EventName.OPEN_FUND_INVEST_PANEL) },
};
