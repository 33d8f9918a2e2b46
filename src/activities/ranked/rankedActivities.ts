import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { joinFeatures } from '#core/app/joinFeatures';
import { AshramActController, AshramActController_2, AshramActController_3 } from './ashram/AshramActController';
import {
  DiceActController,
  DiceActController_2,
  DiceActController_3,
  DiceActController_4,
} from './dice/DiceActController';
import { DnfActController } from './dnf/DnfActController';
import { DnfActRankManager } from './dnf/DnfActManager';
import { ExpeditionActController } from './expedition/ExpeditionActController';
import { RankedActConst } from './RankedActConst';
import { RankedRankBaseManager } from './rank/RankedRankBaseManager';
import { rankedFeature } from './rankedFeature';
import { rankedTexts } from './rankedTexts';

const opener = (page: number) => () => GameDispatcher.getInstance().emit(EventName.OPEN_DNF_ACT_PANEL, { page });

/** The ranked activities of the modes. */
export const rankedActivities = joinFeatures([
  // One line for each family.
  rankedFeature({ dnfAct: DnfActController }),
  rankedFeature({
    ashramAct: AshramActController,
    ashramAct_2: AshramActController_2,
    ashramAct_3: AshramActController_3,
  }),
  rankedFeature({ expeditionAct: ExpeditionActController }),
  rankedFeature({
    diceAct: DiceActController,
    diceAct_2: DiceActController_2,
    diceAct_3: DiceActController_3,
    diceAct_4: DiceActController_4,
  }),
  {
    texts: rankedTexts,
    // The pages that all families share, once each.
    screens: {
      rankedTiers: opener(RankedActConst.PAGE_EXCHANGE),
      rankedGifts: opener(RankedActConst.PAGE_GIFT),
      rankedRanking: opener(RankedActConst.PAGE_RANK),
      rankedRankAwards: () => DnfActRankManager.getInstance().emit(RankedRankBaseManager.OPEN_RANK_AWARD_PANEL),
    },
  },
]);
