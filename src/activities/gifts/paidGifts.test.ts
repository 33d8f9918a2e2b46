/*
 * Follows gifts from payment to claim, once by tapping through the real windows and once with
 * hand-made messages. The first test ends by comparing the list with the server's; the second
 * covers a refusal and the last claim, after which the icon must go. Both watch the week's gifts
 * as id, state and count, beside the dot on the icon.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { GiftState, M_WEEK_GIFT_AWARD, M_WEEK_GIFT_BAG_PANEL } from '#protocol';
import { buttonLabelled, buttonPictured } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { MonthGiftManager, WeekGiftManager } from './PaidGiftManager';

const { SORT_ID_WEEK_GIFT: WEEK, SORT_ID_MONTH_GIFT: MONTH } = ActivityIconConst;
const { UN_BUY, HAS_BUY, HAS_REC } = GiftState;

const look = () => WeekGiftManager.getInstance().giftList.map(({ id, state, hasBuy }) => [id, state, hasBuy]);
const dot = () => ThingTipManager.getInstance().getFlagValue(WEEK);
/**
 * Takes the first of the open windows, so any other has to be closed before.
 */
const open = async (sortId: number) => {
  tap(activityIcon(sortId));
  await settle();
  return PopPanelManager.getInstance().openPanels[0];
};

test('a week gift is paid, claimed and for sale again', async () => {
  const player = await enterHud();
  await open(MONTH);
  await screenshot('gifts-month');
  PopPanelManager.getInstance().closeAll();
  await settle();
  const panel = await open(WEEK);
  // The prices are in whole units, from the cheapest up.
  expect(MonthGiftManager.getInstance().giftList.map(({ price }) => price)).toEqual([6, 68, 648]);
  tap(buttonLabelled(panel, '¥68'));
  await until(() => WeekGiftManager.getInstance().isFlag);
  // Paying moves the gift to the front and lights the dot, but the count is still 0: it rises with
  // the claim.
  expect([look()[0], dot()]).toEqual([['102', HAS_BUY, 0], 1]);
  await settle();
  await screenshot('gifts-week');
  tap(buttonPictured(panel, 'active_7'));
  await takeRewards();
  // Claimed once and not yet at its limit, gift 102 is for sale again and back in its place by
  // price.
  expect([look(), dot()]).toEqual([
    [
      ['101', UN_BUY, 0],
      ['102', UN_BUY, 1],
      ['103', UN_BUY, 0],
    ],
    0,
  ]);
  await expectServerAgrees(player, look);
});

test('the icon follows the gifts, and a refused claim changes nothing', async () => {
  await enterHud();
  const proxy = SocketProxy.getInstance();
  // One purchase of two is used up, so a single further claim reaches the limit.
  const gift = { payCount: 600, hasBuy: 1, maxBuy: 2, awardList: [{ tid: 110002, count: 1 }] };
  const weekGiftBagList = [
    { ...gift, id: '1', state: HAS_REC },
    { ...gift, id: '2', state: HAS_BUY },
  ];
  proxy.receiveMsg(M_WEEK_GIFT_BAG_PANEL.MSG, M_WEEK_GIFT_BAG_PANEL.of({ weekGiftBagList }));
  const answer = (result: number) => proxy.receiveMsg(M_WEEK_GIFT_AWARD.MSG, M_WEEK_GIFT_AWARD.of({ result, id: '2' }));
  answer(0);
  // Gift 2 stands first although both cost the same, because it waits to be claimed. The refusal
  // leaves its count at 1.
  expect([look()[0], dot()]).toEqual([['2', HAS_BUY, 1], 1]);
  answer(1);
  // The count goes from 1 to 2, the limit, so the gift is finished. With state and price now
  // equal, the id decides, and it drops behind gift 1.
  expect(look()[1]).toEqual(['2', HAS_REC, 2]);
  // No gift is left to buy or to claim, so the manager is no longer open and the icon is taken
  // down.
  expect(ActivityIconManager.getInstance().getRightUpIconByIndex(WEEK)).toBeUndefined();
});
