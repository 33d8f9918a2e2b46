/*
 * Checks the VIP rules at two depths. The first group feeds `VipManager` a made-up server message
 * over sample content and reads its answers, without a window. The later tests drive the windows
 * by taps, two of them in an entered game where GM commands set gold or level, and compare what is
 * shown with the requests sent. Managers and windows are singletons, reached afresh through small
 * functions.
 */
import { describe, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, stage } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { M_VIP_INFO } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { loadSampleContent, until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SvipTabPanel } from '../platform/SvipTabPanel';
import { WeiXinPanel } from '../platform/WeiXinPanel';
import { RechargePage } from '../recharge/RechargePage';
import { VipConst } from './VipConst';
import { VipGiftItem } from './VipGiftItem';
import { VipLevelPage } from './VipLevelPage';
import { VipManager } from './VipManager';
import { VipPanel } from './VipPanel';

const manager = () => VipManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
const bus = () => GameDispatcher.getInstance();

describe('the levels', () => {
  // The content must be loaded before the message, because the count of waiting gifts made during
  // the update needs the lowest level of the table.
  async function beAt(vipLv: number, freeGift: number[] = [], vipExp = 0) {
    await loadSampleContent();
    manager().updateVipInfo(M_VIP_INFO.of({ vipLv, vipExp, freeGift }));
  }

  // The table starts at level 1, so the dots are level - 1 + 1 less the distinct claims. Level 5
  // with [1, 2, 2] has two distinct claims and leaves 3; level 1 with three claims gives 0, not a
  // negative count. Pages end at 11 until the player reaches 11, then one level ahead, which the
  // table's top of 15 cuts off for level 15.
  test.each([
    { level: 0, claimed: [], dots: 0, max: 11 },
    { level: 3, claimed: [1], dots: 2, max: 11 },
    { level: 1, claimed: [1, 2, 3], dots: 0, max: 11 },
    { level: 5, claimed: [1, 2, 2], dots: 3, max: 11 },
    { level: 11, claimed: [], dots: 11, max: 12 },
    { level: 15, claimed: [], dots: 15, max: 15 },
  ])('VIP $level with $claimed claimed: $dots wait, pages up to $max', async ({ level, claimed, dots, max }) => {
    await beAt(level, claimed);
    // The second message leaves out the first claim. Claims are added to a set and not replaced,
    // so the count must stay the same.
    manager().updateVipInfo(M_VIP_INFO.of({ vipLv: level, freeGift: claimed.slice(1) }));
    expect([manager().redNum, manager().maxVipLvl]).toEqual([dots, max]);
  });

  test('level 0 has no row: no threshold and no privilege', async () => {
    await beAt(0, [], 25);
    // A missing row counts as threshold 0: 25 - 0 leaves 25 experience, and level 1 takes 60 - 0.
    expect([manager().getCurExpByVipLvl(0), manager().getNeedExpByVipLvl(0, 1)]).toEqual([25, 60]);
    // At level 0 the pages end at 11, so asking about level 12 gives -1.
    expect([manager().getNeedExpByVipLvl(11, 12), manager().getPowerNumByCurrentLvl(4)]).toEqual([-1, 0]);
  });

  test('the arrows know on which side a gift waits, and a privilege counts from its level', async () => {
    await beAt(4, [1, 3, 4]);
    const sides = (level: number) => [manager().checkPreviousBubble(level), manager().checkNextBubble(level)];
    // With 1, 3 and 4 claimed, only level 2 waits. Seen from 1 it lies ahead, from 2 on neither
    // side, and from 3 behind, which gives the three pairs in this order.
    expect([1, 2, 3].flatMap(sides)).toEqual([false, true, false, false, true, false]);
    const { KEY_DUP_MONEY, KEY_DUP_BAOJIA } = VipConst;
    expect(manager().getPowerNumByCurrentLvl(KEY_DUP_MONEY)).toBe(2);
    expect([KEY_DUP_MONEY, KEY_DUP_BAOJIA].map((key) => manager().getPowerOpenByCurrentLvl(key))).toEqual([
      true,
      false,
    ]);
  });
});

const giftButtons = (root: Box) => shownIn(root, VipGiftItem).map((row) => shownIn(row, SimpleButton)[0]);
/**
 * Only arrows that are shown are counted, so a single one means that the selected level is at an
 * end of the range.
 */
const arrows = (root: Box) => shownIn(root, SimpleButton).filter(({ source }) => source.includes('arrow'));

/**
 * Waits for the reward window, reads the item ids in it and closes it again, so that the next tap
 * reaches the VIP window.
 */
async function takeAwards(): Promise<number[]> {
  const panel = ShowRewardPropPanel.getInstance();
  await until(() => panel.isPop);
  await settle();
  const tids = shownIn(panel, TravelAwardGrid).map(({ data }) => data.tid);
  panel.close();
  await settle();
  // The default sort compares numbers as text, which agrees with their numeric order as long as
  // all ids have the same number of digits, as the expected ones do.
  return tids.sort();
}

test('both gifts are had once; a level too high and too little gold ask nothing of the server', async () => {
  const player = await enterHud();
  const requests = recordEvents([EventName.REQ_BUY_FREE_GIFT, EventName.REQ_BUY_COST_GIFT]);
  // A copy of the number, taken before any purchase, so that the price can be checked as a
  // difference later.
  const { goldCoin } = role();
  const panel = singleton(VipPanel);
  bus().emit(EventName.OPEN_VIP_PANEL);
  await settle();
  await screenshot('vip');
  const [buy, claim] = giftButtons(panel);
  // The second arrow leads one level up, to 11, the last page for this player. That leaves one
  // arrow, and both gifts are gray.
  tap(arrows(panel)[1]);
  expect([buy.gray, claim.gray, claim.hasBubble, arrows(panel).length]).toEqual([true, true, false, 1]);
  tap(claim);
  expect(textsOf()).toContain('VIP等級不足，需要VIP11');
  // Back to the player's own level, where both gifts can be had.
  tap(arrows(panel)[0]);

  tap(claim);
  expect(await takeAwards()).toEqual([100002, 110002, 130001]);
  tap(buy);
  expect(await takeAwards()).toEqual([110003, 131001, 133007]);
  // The player is at level 10 and has now claimed one free gift: 10 - 1 + 1 - 1 leaves 9 waiting.
  // Buying the other gift costs 1888 gold and does not change that count.
  expect([goldCoin - role().goldCoin, manager().redNum, claim.hasBubble]).toEqual([1888, 9, false]);
  await screenshot('vip-had');
  tap(claim);
  expect(textsOf()).toContain('已經領取過這個禮包');

  sendGm('set gold 5');
  await until(() => role().goldCoin === 5);
  // One level down, the paid gift is gray for want of gold, while the free one can still be
  // claimed.
  tap(arrows(panel)[0]);
  expect([buy.gray, claim.gray]).toEqual([true, false]);
  tap(buy);
  await settle();
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  // The two requests are the one claim and the one purchase that succeeded. The refused taps added
  // none, and confirming the alert brought up the gold page.
  expect([requests.length, shownIn(panel, RechargePage).length]).toEqual([2, 1]);
  await settle();
  // This point lies beside the picture, where the window lets the tap through to the backdrop, and
  // that closes it.
  tap({ x: 60, y: 400 });
  expect(panel.isPop).toBe(false);
  await expectServerAgrees(player, () => [role().playerVipLvl, manager().redNum]);
});

test('from VIP 12 on the window has two tabs, and forgets its page on closing', async () => {
  await enterHud();
  const copy = vi.fn(() => true);
  vi.stubGlobal('copyClipBoard', copy);
  sendGm('set vip 15');
  await until(() => role().playerVipLvl === 15);
  const panel = singleton(SvipTabPanel);
  // Counts the shown pages as [gold packs, levels]; [0, 0] means that the service page is up.
  const pages = () => [RechargePage, VipLevelPage].map((type) => shownIn<Box>(panel, type).length);
  bus().emit(EventName.OPEN_RECHARGE_PANEL);
  bus().emit(EventName.OPEN_VIP_PANEL);
  await settle();
  // The second event leaves the page of the first in place, so the gold packs are still shown.
  expect([pages(), buttonLabelled(panel, 'VIP特权').hasBubble]).toEqual([[1, 0], true]);
  tap(buttonLabelled(panel, '专属客服'));
  await settle();
  await screenshot('svip-service');
  tap(buttonLabelled(panel, '复 制'));
  expect([pages(), copy.mock.calls]).toEqual([[0, 0], [['fengdeng-kefu']]]);
  expect(textsOf()).toContain('复制成功');
  tap(buttonLabelled(panel, 'VIP特权'));
  await settle(4000);
  await screenshot('svip');
  // At level 15 the table has no higher level, so only the arrow back remains.
  expect([pages(), arrows(panel).length]).toEqual([[0, 1], 1]);

  // Leaves the window on the service page before closing it, so that reopening would show if that
  // page had been kept.
  tap(buttonLabelled(panel, '专属客服'));
  tap({ x: 1108, y: 87 });
  expect(panel.isPop).toBe(false);
  bus().emit(EventName.OPEN_RECHARGE_PANEL);
  expect(pages()).toEqual([1, 0]);
  expect(textsOf(panel)).not.toContain('fengdeng-kefu');
});

test('the follow page lists its gift, and a copy that fails says nothing', async () => {
  await loadSampleContent();
  // Returning false stands for a refused copy: the text is still handed over once, but no success
  // message may follow.
  const copy = vi.fn(() => false);
  vi.stubGlobal('copyClipBoard', copy);
  const page = stage.add(new WeiXinPanel(), { x: 311, y: 10 });
  await settle();
  await screenshot('follow');
  tap(shownIn(page, SimpleButton)[0]);
  expect([shownIn(page, TravelAwardGrid).length, copy.mock.calls]).toEqual([3, [['烽燈錄軍情處']]]);
  expect(textsOf()).not.toContain('复制成功');
});
