/*
 * Joins the families of ranked activities, the hall activities, their texts and some shared
 * screens into one feature. A rankedFeature call takes the controllers of a family by screen name
 * and hooks the rank and tier tables to the managers of each copy, so a new copy must be entered
 * here to have its tables read. The last entry holds screens that lead to a single copy, and so
 * stand outside the families.
 */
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
import {
  DupGeneralActController,
  DupGeneralActController_2,
  DupGeneralActController_3,
  DupGeneralActController_4,
  DupGeneralActController_5,
  DupGeneralActController_6,
  DupGeneralActController_7,
} from './dupGeneral/DupGeneralActController';
import { ExpeditionActController } from './expedition/ExpeditionActController';
import { hallActivities } from './hall/hallActivities';
import { RankedActConst } from './RankedActConst';
import { RankedRankBaseManager } from './rank/RankedRankBaseManager';
import { rankedFeature } from './rankedFeature';
import { rankedTexts } from './rankedTexts';
import {
  TravelActController,
  TravelActController_2,
  TravelActController_3,
  TravelActController_4,
  TravelActController_5,
  TravelActController_6,
} from './travel/TravelActController';

/**
 * Two steps: the page is fixed while this module loads, and the inner function emits when the
 * screen is opened. The dispatcher is therefore not asked for at load time.
 */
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
  rankedFeature({
    travelAct: TravelActController,
    travelAct_2: TravelActController_2,
    travelAct_3: TravelActController_3,
    travelAct_4: TravelActController_4,
    travelAct_5: TravelActController_5,
    travelAct_6: TravelActController_6,
  }),
  rankedFeature({
    dupGeneralAct: DupGeneralActController,
    dupGeneralAct_2: DupGeneralActController_2,
    dupGeneralAct_3: DupGeneralActController_3,
    dupGeneralAct_4: DupGeneralActController_4,
    dupGeneralAct_5: DupGeneralActController_5,
    dupGeneralAct_6: DupGeneralActController_6,
    dupGeneralAct_7: DupGeneralActController_7,
  }),
  hallActivities,
  {
    texts: rankedTexts,
    // The pages that all families share, once each.
    screens: {
      // Goes to the first copy's controller; the numbered copies are not reached by this name.
      dupGeneralExchange: () => DupGeneralActController.getInstance().openPanel(RankedActConst.PAGE_EXCHANGE),
      // Like the exchange above, this is bound to the first copy of its family.
      travelActShop: () => TravelActController.getInstance().openPanel(RankedActConst.PAGE_SHOP),
      rankedTiers: opener(RankedActConst.PAGE_EXCHANGE),
      rankedGifts: opener(RankedActConst.PAGE_GIFT),
      rankedRanking: opener(RankedActConst.PAGE_RANK),
      // Emitted on the rank manager itself and not on GameDispatcher, so a listener has to be
      // attached to this very instance. The event type is declared on the base class, which makes
      // the choice of instance decide whose awards are shown.
      rankedRankAwards: () => DnfActRankManager.getInstance().emit(RankedRankBaseManager.OPEN_RANK_AWARD_PANEL),
    },
  },
]);
