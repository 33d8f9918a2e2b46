/*
 * Turns the gifts of a manager into rows ready to show, with their texts put together and two
 * actions bound to each gift's id. Buying goes to RechargeUtil; claiming only emits the copy's
 * event, which the controller turns into a request.
 */
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RechargeUtil } from '#welfare/recharge/RechargeUtil';
import { word as activityWord } from '../activityTexts';
import type { GiftOffer } from '../shared/GiftRow';
import { word } from './giftTexts';
import type { PaidGiftCopy } from './PaidGiftRow';

/** The rows of a copy's gifts. The player is told when the activity has ended. */
export function offersOf({ Manager, claimEvent, subType, priceWord }: PaidGiftCopy): GiftOffer[] {
  const manager = Manager.getInstance();
  // The test runs at the tap, not when the rows are built, since a list can stay on screen past
  // the end.
  const whileRunning = (act: () => void) => () => {
    if (manager.isOpen) act();
    else Message.show(activityWord('hasEnded'));
  };
  return manager.giftList.map(({ id, name, price, state, hasBuy, maxBuy, awardList }) => ({
    name,
    awards: awardList,
    state,
    price: word(priceWord) + price,
    limit: HtmlUtil.condition(word('bought', hasBuy, maxBuy), hasBuy < maxBuy),
    onBuy: whileRunning(() => RechargeUtil.buyGift(subType, id)),
    onClaim: whileRunning(() => manager.channel.emit(claimEvent, { id })),
  }));
}
