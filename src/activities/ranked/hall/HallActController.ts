import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import type { TiersCopy } from '../RankedRow';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import { RankedTierView } from '../tiers/RankedTierView';
import * as row from './HallActConst';
import * as manager from './HallActManager';

const pages = (copy: TiersCopy) => ({
  [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
  [RankedActConst.PAGE_EXCHANGE]: forCopy(RankedTierView, copy),
  [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
});

const copy = {
  ...row.HALL_ACT,
  Manager: manager.HallActManager,
  Tiers: manager.HallActExchangeManager,
  Rank: manager.HallRankManager,
};
export class HallActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class HallRankController extends forCopy(RankedRankBaseController, copy) {}
export class HallActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [HallActExchangeController, HallRankController],
  pages: pages(copy),
}) {}

const copy_2 = {
  ...row.HALL_ACT_2,
  Manager: manager.HallActManager_2,
  Tiers: manager.HallActExchangeManager_2,
  Rank: manager.HallRankManager_2,
};
export class HallActExchangeController_2 extends forCopy(RankedTierBaseController, copy_2) {}
export class HallRankController_2 extends forCopy(RankedRankBaseController, copy_2) {}
export class HallActController_2 extends forCopy(RankedActBaseController, {
  ...copy_2,
  controllers: [HallActExchangeController_2, HallRankController_2],
  pages: pages(copy_2),
}) {}
