/*
 * Binds the four shared views to one copy and keys them by page number. The copy must have both
 * tiers and gifts, which the parameter's type demands; an activity that lacks either can't use
 * this.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from './award/RankedAwardView';
import { RankedGiftView } from './gift/RankedGiftView';
import { RankedActConst } from './RankedActConst';
import type { GiftsCopy, TiersCopy } from './RankedRow';
import { RankedRankView } from './rank/RankedRankView';
import { RankedTierView } from './tiers/RankedTierView';

const { PAGE_AWARD, PAGE_EXCHANGE, PAGE_GIFT, PAGE_RANK } = RankedActConst;

/** The pages of an activity that has all four. */
export const scorePages = (copy: TiersCopy & GiftsCopy) => ({
  [PAGE_AWARD]: forCopy(RankedAwardView, copy),
  [PAGE_EXCHANGE]: forCopy(RankedTierView, copy),
  [PAGE_GIFT]: forCopy(RankedGiftView, copy),
  [PAGE_RANK]: forCopy(RankedRankView, copy),
});
