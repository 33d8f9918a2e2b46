/*
 * Makes the four controllers of the dnf activity from shared bases. DNF_ACT and the activity's
 * four manager classes are merged into one copy object, which the bases receive through forCopy.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedGiftBaseController } from '../gift/RankedGiftBaseController';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { scorePages } from '../scorePages';
import { RankedTierBaseController } from '../tiers/RankedTierBaseController';
import { DNF_ACT } from './DnfActConst';
import * as manager from './DnfActManager';

const copy = {
  ...DNF_ACT,
  Manager: manager.DnfActManager,
  Tiers: manager.DnfActExchangeManager,
  Gifts: manager.DnfActGiftManager,
  Rank: manager.DnfActRankManager,
};

export class DnfActExchangeController extends forCopy(RankedTierBaseController, copy) {}
export class DnfActGiftController extends forCopy(RankedGiftBaseController, copy) {}
export class DnfActRankController extends forCopy(RankedRankBaseController, copy) {}
/**
 * Comes last because its controllers list reads the three classes above while this class is being
 * defined.
 */
export class DnfActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [DnfActExchangeController, DnfActGiftController, DnfActRankController],
  pages: scorePages(copy),
}) {}
