/*
 * Joins the four dice rows to their managers and derives a tier, a gift, a ranking and a top
 * controller for each. Data flows one way, from row to manager to controller, which keeps the
 * imports free of cycles. Within a copy the parts come first, since the top controller's `extends`
 * clause reads them while the module loads.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedGiftBaseController } from '../gift/RankedGiftBaseController';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { scorePages } from '../scorePages';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import * as row from './DiceActConst';
import * as manager from './DiceActManager';

/**
 * The row with its managers, as the controllers and pages expect it. `Manager` and `Rank` both
 * receive the end time from the top controller.
 */
const copy = {
  ...row.DICE_ACT,
  Manager: manager.DiceActManager,
  Tiers: manager.DiceActExchangeManager,
  Gifts: manager.DiceActGiftManager,
  Rank: manager.DiceActRankManager,
};
export class DiceActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class DiceActGiftController extends forCopy(RankedGiftBaseController, copy) {}
export class DiceActRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * The top controller alone gets `controllers` and `pages`; a part that is not listed here is not
 * started by it.
 */
export class DiceActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [DiceActExchangeController, DiceActGiftController, DiceActRankController],
  pages: scorePages(copy),
}) {}

/**
 * The suffix has to agree throughout the block: with another copy's `Gifts`, for example, the gift
 * page would work on that copy's manager.
 */
const copy_2 = {
  ...row.DICE_ACT_2,
  Manager: manager.DiceActManager_2,
  Tiers: manager.DiceActExchangeManager_2,
  Gifts: manager.DiceActGiftManager_2,
  Rank: manager.DiceActRankManager_2,
};
export class DiceActExchangeController_2 extends forCopy(RankedTierBaseController, copy_2) {}
export class DiceActGiftController_2 extends forCopy(RankedGiftBaseController, copy_2) {}
export class DiceActRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
/**
 * Pages are made from `copy_2` itself, so they use the same managers as the controllers.
 */
export class DiceActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [DiceActExchangeController_2, DiceActGiftController_2, DiceActRankController_2],
  pages: scorePages(copy_2),
}) {}

/**
 * Repeats the pattern with the third row, whose opening event makes this copy's top controller
 * alone respond among the dice copies.
 */
const copy_3 = {
  ...row.DICE_ACT_3,
  Manager: manager.DiceActManager_3,
  Tiers: manager.DiceActExchangeManager_3,
  Gifts: manager.DiceActGiftManager_3,
  Rank: manager.DiceActRankManager_3,
};
export class DiceActExchangeController_3 extends forCopy(RankedTierBaseController, copy_3) {}
export class DiceActGiftController_3 extends forCopy(RankedGiftBaseController, copy_3) {}
export class DiceActRankController_3 extends forCopy(RankedRankBaseController, copy_3) {}
/**
 * The parts are initialised in the listed order, after the top controller's own `init`.
 */
export class DiceActController_3 extends forCopy(RankedActBaseController, {
  ...copy_3,
  controllers: [DiceActExchangeController_3, DiceActGiftController_3, DiceActRankController_3],
  pages: scorePages(copy_3),
}) {}

/**
 * The differing end text travels with the row, so the fourth copy needs no code of its own.
 */
const copy_4 = {
  ...row.DICE_ACT_4,
  Manager: manager.DiceActManager_4,
  Tiers: manager.DiceActExchangeManager_4,
  Gifts: manager.DiceActGiftManager_4,
  Rank: manager.DiceActRankManager_4,
};
export class DiceActExchangeController_4 extends forCopy(RankedTierBaseController, copy_4) {}
export class DiceActGiftController_4 extends forCopy(RankedGiftBaseController, copy_4) {}
export class DiceActRankController_4 extends forCopy(RankedRankBaseController, copy_4) {}
/**
 * At a day change after the end, this class shows `ended_2` from its row, where the other dice
 * copies show `ended`.
 */
export class DiceActController_4 extends forCopy(RankedActBaseController, {
  ...copy_4,
  controllers: [DiceActExchangeController_4, DiceActGiftController_4, DiceActRankController_4],
  pages: scorePages(copy_4),
}) {}
