/*
 * Joins the rows of the retreat activity to their managers and derives the controllers and pages
 * of each copy. The classes are built while the module loads, and a top controller lists its part
 * controllers in its `extends` clause, so the parts must be declared before it. At run time the
 * top controller starts the listed parts and opens the window with the pages given here.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import type { TiersCopy } from '../RankedRow';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import { RankedTierView } from '../tiers/RankedTierView';
import * as row from './AshramActConst';
import * as manager from './AshramActManager';

/**
 * Keyed by page number, as the window looks its pages up; a tab in the row needs its entry here.
 */
const pages = (copy: TiersCopy) => ({
  [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
  [RankedActConst.PAGE_EXCHANGE]: forCopy(RankedTierView, copy),
  [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
});

/**
 * The managers are added here and not in the row, because their own module imports the rows and
 * would otherwise form an import cycle.
 */
const copy = {
  ...row.ASHRAM_ACT,
  Manager: manager.AshramActManager,
  Tiers: manager.AshramActExchangeManager,
  Rank: manager.AshramActRankManager,
};
export class AshramActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class AshramActRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * `init` and the game start are passed on to `controllers` in this order.
 */
export class AshramActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [AshramActExchangeController, AshramActRankController],
  pages: pages(copy),
}) {}

/**
 * All managers must belong to the same copy: the end message writes its time into both `Manager`
 * and `Rank`, so a mixed pair would change another copy's ranking.
 */
const copy_2 = {
  ...row.ASHRAM_ACT_2,
  Manager: manager.AshramActManager_2,
  Tiers: manager.AshramActExchangeManager_2,
  Rank: manager.AshramActRankManager_2,
};
export class AshramActExchangeController_2 extends forCopy(RankedTierBaseController, copy_2) {}
export class AshramActRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
export class AshramActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [AshramActExchangeController_2, AshramActRankController_2],
  pages: pages(copy_2),
}) {}

const copy_3 = {
  ...row.ASHRAM_ACT_3,
  Manager: manager.AshramActManager_3,
  Tiers: manager.AshramActExchangeManager_3,
  Rank: manager.AshramActRankManager_3,
};
export class AshramActExchangeController_3 extends forCopy(RankedTierBaseController, copy_3) {}
export class AshramActRankController_3 extends forCopy(RankedRankBaseController, copy_3) {}
/**
 * Without an `openEvent` in its row, this controller registers no listener for an opening event.
 */
export class AshramActController_3 extends forCopy(RankedActBaseController, {
  ...copy_3,
  controllers: [AshramActExchangeController_3, AshramActRankController_3],
  pages: pages(copy_3),
}) {}
