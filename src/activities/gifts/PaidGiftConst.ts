/*
 * Describes four sales of gifts as rows of data, so that one manager, one controller and one set
 * of views can serve them all. Each row names its messages and says how to read the gifts from
 * one, how to word a claim and how to tell a grant from a refusal. Rows are built by spreading an
 * earlier one and replacing what differs, so whatever stands later wins.
 */
import { EventName } from '#core/app/EventName';
import { eventType } from '#engine';
import {
  type C_MONTH_GIFT_BAG_AWARD,
  type C_NATIONAL_DAY_GIFT_GAIN,
  type C_WEEK_GIFT_BAG_AWARD,
  type GiftBagListSocketVo,
  GiftSubType,
  type M_MONTH_GIFT_AWARD,
  type M_MONTH_GIFT_BAG_PANEL,
  type M_NATIONAL_DAY_GIFT_GAIN,
  type M_NATIONAL_DAY_GIFT_INFO,
  type M_WEEK_GIFT_AWARD,
  type M_WEEK_GIFT_BAG_PANEL,
  OperationActivityBaseConst,
} from '#protocol';
import { GIFT_PACK_COPIES, HOLIDAY_COPIES } from '#protocol/activityCopies';
import type { PaidGiftRow } from './PaidGiftRow';
import { PaidGiftVo } from './PaidGiftVo';

const GRANTED = 1;

/**
 * The amount comes in hundredths: a payCount of 600 gives a price of 6. The fields not named here,
 * such as the id, pass through unchanged.
 */
const readPack = ({ payCount, state, hasBuy, maxBuy, awardList, ...pack }: GiftBagListSocketVo) =>
  new PaidGiftVo({
    ...pack,
    price: payCount.unsigned / 100,
    state: state.value,
    hasBuy: hasBuy.value,
    maxBuy: maxBuy.value,
    awards: awardList,
  });

export const WEEK_GIFT: PaidGiftRow<M_WEEK_GIFT_BAG_PANEL, C_WEEK_GIFT_BAG_AWARD, M_WEEK_GIFT_AWARD> = {
  ...GIFT_PACK_COPIES.WEEK,
  read: ({ weekGiftBagList }) => weekGiftBagList.map(readPack),
  ask: (id) => ({ id }),
  // Any other result yields no id, and the controller then leaves the gift as it is.
  granted: ({ result, id }) => (result.value === GRANTED ? id : undefined),
  claimEvent: EventName.REQ_WEEK_GIFT_AWARD,
  isOnBus: true,
  subType: GiftSubType.WEEK,
  priceWord: 'price_2',
};

export const MONTH_GIFT: PaidGiftRow<M_MONTH_GIFT_BAG_PANEL, C_MONTH_GIFT_BAG_AWARD, M_MONTH_GIFT_AWARD> = {
  ...WEEK_GIFT,
  ...GIFT_PACK_COPIES.MONTH,
  // It has to be replaced because the list has another field name in this message; ask and granted
  // are kept from the week's row.
  read: ({ monthGiftBagList }) => monthGiftBagList.map(readPack),
  claimEvent: EventName.REQ_MONTH_GIFT_AWARD,
  subType: GiftSubType.MONTH,
  priceWord: 'price',
};

/** A holiday's gifts run while the server lists their activity. */
export interface HolidayGiftRow
  extends PaidGiftRow<M_NATIONAL_DAY_GIFT_INFO, C_NATIONAL_DAY_GIFT_GAIN, M_NATIONAL_DAY_GIFT_GAIN> {
  activityId: number;
}

export const NATIONAL_GIFT: HolidayGiftRow = {
  ...HOLIDAY_COPIES.NATIONAL_DAY.gift,
  // Unlike in readPack, the price is taken as it comes, without a division. The id turns into a
  // string here and back into a number in ask.
  read: ({ infoList }) =>
    infoList.map(
      ({ id, name, price, awards, state, totalLimit, totalHadExchange }) =>
        new PaidGiftVo({
          id: String(id.value),
          name,
          price: price.unsigned,
          state: state.value,
          hasBuy: totalHadExchange.value,
          maxBuy: totalLimit.value,
          awards,
        }),
    ),
  ask: (id) => ({ id: Number(id) }),
  // The reply is read without a result, so each one that arrives counts as a grant.
  granted: ({ id }) => String(id.value),
  claimEvent: eventType('REQ_NATIONAL_GIFT_AWARD'),
  subType: GiftSubType.FESTIVAL,
  priceWord: 'price',
  activityId: OperationActivityBaseConst.NationalGift,
};

/**
 * Reading, asking and granting are those of NATIONAL_GIFT. The claim event must be its own, as
 * must the activityId, by which its manager finds the time left.
 */
export const DOUBLE_TWELVE_GIFT: HolidayGiftRow = {
  ...NATIONAL_GIFT,
  ...HOLIDAY_COPIES.DOUBLE_TWELVE.gift,
  claimEvent: eventType('REQ_DOUBLE_TWELVE_GIFT_AWARD'),
  priceWord: 'price_2',
  activityId: OperationActivityBaseConst.DoubleTwelveGift,
};
