/*
 * Puts together the controllers and pages of the six copies. For each copy, its row and its five
 * manager classes are joined in one object, and the wheel, shop, tier and rank controllers are
 * bound to it. The main controller is then given those four and the pages built from the same
 * object. Since they share that object, the parts of a copy meet in the same managers and stay
 * apart from the other copies.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import { RankedTierView } from '../tiers/RankedTierView';
import type { TravelShopCopy } from './shop/ShopRow';
import { TravelActShopBaseController } from './shop/TravelActShopBaseController';
import { shopPageOf } from './shop/TravelActShopView';
import * as row from './TravelActConst';
import * as manager from './TravelActManager';
import { TravelActRollBaseController } from './wheel/TravelActRollBaseController';
import { TravelActRollView } from './wheel/TravelActRollView';
import type { TravelWheelCopy } from './wheel/WheelRow';

/**
 * Has a page for each of the five tabs listed in the frame of TravelActConst; a tab added there
 * needs an entry here. The shop goes through shopPageOf because its view takes the copy as a
 * constructor argument.
 */
const pages = (copy: TravelWheelCopy & TravelShopCopy) => ({
  [RankedActConst.PAGE_ROLL]: forCopy(TravelActRollView, copy),
  [RankedActConst.PAGE_SHOP]: shopPageOf(copy),
  [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
  [RankedActConst.PAGE_EXCHANGE]: forCopy(RankedTierView, copy),
  [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
});

/**
 * Case tells the keys apart: `shop` and `tiers` from the row are data, while `Shop` and `Tiers`
 * are the manager classes that the shared views and controllers call getInstance on.
 */
const copy = {
  ...row.TRAVEL_ACT,
  Manager: manager.TravelActManager,
  Tiers: manager.TravelActExchangeManager,
  Roll: manager.TravelActRollManager,
  Shop: manager.TravelActShopManager,
  Rank: manager.TravelRankManager,
};
/**
 * The body is empty because the shared base does the work; the subclass only gives this copy a
 * controller class of its own.
 */
export class TravelActRollController extends forCopy(TravelActRollBaseController, copy) {}
/**
 * Listens for REQ_BUY on the Shop of its own copy, so a purchase in another copy's shop does not
 * reach it.
 */
export class TravelActShopController extends forCopy(TravelActShopBaseController, copy) {}
/**
 * What is particular to the journeys, such as reading totalJoinTime as the total, comes with the
 * tiers row.
 */
export class TravelActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class TravelRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * Has to stand below the four classes it lists: the array is evaluated while this class is being
 * defined, and naming a class before its declaration has run throws a ReferenceError.
 */
export class TravelActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [TravelActRollController, TravelActShopController, TravelActExchangeController, TravelRankController],
  pages: pages(copy),
}) {}

/**
 * The row and all five managers must belong to the same copy. With another copy's Shop, for
 * example, this window would list and buy that copy's goods.
 */
const copy_2 = {
  ...row.TRAVEL_ACT_2,
  Manager: manager.TravelActManager_2,
  Tiers: manager.TravelActExchangeManager_2,
  Roll: manager.TravelActRollManager_2,
  Shop: manager.TravelActShopManager_2,
  Rank: manager.TravelRankManager_2,
};
export class TravelActRollController_2 extends forCopy(TravelActRollBaseController, copy_2) {}
export class TravelActShopController_2 extends forCopy(TravelActShopBaseController, copy_2) {}
export class TravelActExchangeController_2 extends forCopy(RankedTierBaseController, copy_2) {}
export class TravelRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
/**
 * The pages are built from copy_2 itself, not from the object with controllers and pages added, so
 * the views get the row and the managers only.
 */
export class TravelActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [
    TravelActRollController_2,
    TravelActShopController_2,
    TravelActExchangeController_2,
    TravelRankController_2,
  ],
  pages: pages(copy_2),
}) {}

/**
 * The copy's own showcase, tables and words arrive with the row; only the managers are named here.
 */
const copy_3 = {
  ...row.TRAVEL_ACT_3,
  Manager: manager.TravelActManager_3,
  Tiers: manager.TravelActExchangeManager_3,
  Roll: manager.TravelActRollManager_3,
  Shop: manager.TravelActShopManager_3,
  Rank: manager.TravelRankManager_3,
};
export class TravelActRollController_3 extends forCopy(TravelActRollBaseController, copy_3) {}
export class TravelActShopController_3 extends forCopy(TravelActShopBaseController, copy_3) {}
export class TravelActExchangeController_3 extends forCopy(RankedTierBaseController, copy_3) {}
export class TravelRankController_3 extends forCopy(RankedRankBaseController, copy_3) {}
export class TravelActController_3 extends forCopy(RankedActBaseController, {
  ...copy_3,
  controllers: [
    TravelActRollController_3,
    TravelActShopController_3,
    TravelActExchangeController_3,
    TravelRankController_3,
  ],
  pages: pages(copy_3),
}) {}

/**
 * The score word that differs from the third copy's is in the row, so the wiring keeps the same
 * shape.
 */
const copy_4 = {
  ...row.TRAVEL_ACT_4,
  Manager: manager.TravelActManager_4,
  Tiers: manager.TravelActExchangeManager_4,
  Roll: manager.TravelActRollManager_4,
  Shop: manager.TravelActShopManager_4,
  Rank: manager.TravelRankManager_4,
};
export class TravelActRollController_4 extends forCopy(TravelActRollBaseController, copy_4) {}
export class TravelActShopController_4 extends forCopy(TravelActShopBaseController, copy_4) {}
export class TravelActExchangeController_4 extends forCopy(RankedTierBaseController, copy_4) {}
export class TravelRankController_4 extends forCopy(RankedRankBaseController, copy_4) {}
export class TravelActController_4 extends forCopy(RankedActBaseController, {
  ...copy_4,
  controllers: [
    TravelActRollController_4,
    TravelActShopController_4,
    TravelActExchangeController_4,
    TravelRankController_4,
  ],
  pages: pages(copy_4),
}) {}

/**
 * The keys after the spread would win over a row key of the same name.
 */
const copy_5 = {
  ...row.TRAVEL_ACT_5,
  Manager: manager.TravelActManager_5,
  Tiers: manager.TravelActExchangeManager_5,
  Roll: manager.TravelActRollManager_5,
  Shop: manager.TravelActShopManager_5,
  Rank: manager.TravelRankManager_5,
};
export class TravelActRollController_5 extends forCopy(TravelActRollBaseController, copy_5) {}
export class TravelActShopController_5 extends forCopy(TravelActShopBaseController, copy_5) {}
export class TravelActExchangeController_5 extends forCopy(RankedTierBaseController, copy_5) {}
export class TravelRankController_5 extends forCopy(RankedRankBaseController, copy_5) {}
export class TravelActController_5 extends forCopy(RankedActBaseController, {
  ...copy_5,
  controllers: [
    TravelActRollController_5,
    TravelActShopController_5,
    TravelActExchangeController_5,
    TravelRankController_5,
  ],
  pages: pages(copy_5),
}) {}

/**
 * The end text and seconds word that only this copy sets need no wiring of their own, as they come
 * in with the spread.
 */
const copy_6 = {
  ...row.TRAVEL_ACT_6,
  Manager: manager.TravelActManager_6,
  Tiers: manager.TravelActExchangeManager_6,
  Roll: manager.TravelActRollManager_6,
  Shop: manager.TravelActShopManager_6,
  Rank: manager.TravelRankManager_6,
};
export class TravelActRollController_6 extends forCopy(TravelActRollBaseController, copy_6) {}
export class TravelActShopController_6 extends forCopy(TravelActShopBaseController, copy_6) {}
export class TravelActExchangeController_6 extends forCopy(RankedTierBaseController, copy_6) {}
export class TravelRankController_6 extends forCopy(RankedRankBaseController, copy_6) {}
export class TravelActController_6 extends forCopy(RankedActBaseController, {
  ...copy_6,
  controllers: [
    TravelActRollController_6,
    TravelActShopController_6,
    TravelActExchangeController_6,
    TravelRankController_6,
  ],
  pages: pages(copy_6),
}) {}
