/*
 * Checks the server-opening hubs by feeding in server messages and reading the icon's end, its dot
 * and the tab shown. The first test moves the clock past the ends of two tabs in turn; the second
 * follows link codes into the hubs and checks the order of the day tiers.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { M_ACT_PAY_ACC_INFO_2, M_PAY_DAY_ACC_INFO_2 } from '#protocol';
import { enterHud, settle } from '#testing/hud';
import { activityIcon } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActivityHubPanel } from '../ActivityHubPanel';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';
import { KaiFuTotalDayPayManager } from './KaifuTotalDayPayManager';

const { TOTAL_DAY_PAY } = KAIFU_ACTIVITY_TYPE;
const ICON = ActivityIconConst.SORT_ID_KAIFU_ACTIVITY;

const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const shownTab = () => {
  const [panel] = PopPanelManager.getInstance().openPanels;
  return panel instanceof ActivityHubPanel ? panel.gCurPage : undefined;
};

test('a hub keeps its icon at the first end, and loses it and its window at the second', async () => {
  await enterHud();
  const now = GameManager.getInstance().clientTime;
  // A target of 0 is met without any recharge, so this tier raises the dot whenever the total
  // recharge is running.
  const total = (secondsLeft: number) =>
    receive(M_ACT_PAY_ACC_INFO_2.of({ endTime: now + secondsLeft, pacAccAwardList: [{ payAccId: 1, targetPay: 0 }] }));
  const look = () => {
    const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(ICON);
    // The icon holds an end time, so this counts seconds from the start of the test and not from
    // the advanced clock: an end at 60 still reads 60 after 31 seconds.
    return [icon && icon.lastSeconds - now, ThingTipManager.getInstance().getFlagValue(ICON), shownTab()];
  };
  receive(M_PAY_DAY_ACC_INFO_2.of({ endTime: now + 60, infoList: [{ id: 1, state: 0, targetDay: 1 }] }));
  total(-10);
  // The total recharge ended 10 seconds ago, so the icon goes by the recharge days alone, whose
  // only tier has state 0 and gives no dot.
  expect(look()).toEqual([60, 0, undefined]);
  // It asks for the tab that has ended.
  tap(activityIcon(ICON));
  await settle(500);
  total(30);
  // With both tabs running, the nearer end counts: 30 and not 60.
  expect(look()).toEqual([30, 1, TOTAL_DAY_PAY]);
  clock.advance(31_000);
  // After 31 seconds the total recharge is over. The icon falls back to the end at 60, and the
  // window stays on the tab that still runs.
  expect(look()).toEqual([60, 0, TOTAL_DAY_PAY]);
  clock.advance(30_000);
  expect(look()).toEqual([undefined, 0, undefined]);
  // Once both have ended, a jump must not open an empty hub.
  OpenLinkUtil.open(OpenLinkUtil.CODE_KAIFU_TOTAL_DAY_PAY);
  expect(shownTab()).toBeUndefined();
});

test('jumps lead to the recharge days, whose tiers go by what can be done', async () => {
  await enterHud();
  for (const code of [OpenLinkUtil.CODE_KAIFU_TOTAL_DAY_PAY_9, OpenLinkUtil.CODE_KAIFU_TOTAL_DAY_PAY]) {
    OpenLinkUtil.open(code);
    await settle();
    expect(shownTab()).toBe(TOTAL_DAY_PAY);
    await screenshot(`kaifu-days-${code}`);
    PopPanelManager.getInstance().closeAll();
  }
  // Days 1 and 4 get state 2, days 2 and 5 state 1, days 3 and 6 state 0. The list must then show
  // state 1 first, 0 next and 2 last, with the days rising within each state.
  const infoList = [3, 1, 2, 6, 4, 5].map((day) => ({ id: day, targetDay: day, state: [2, 1, 0][(day - 1) % 3] }));
  receive(M_PAY_DAY_ACC_INFO_2.of({ infoList }));
  expect(
    KaiFuTotalDayPayManager.getInstance()
      .getList()
      .map(({ targetDay }) => targetDay),
  ).toEqual([2, 5, 3, 6, 1, 4]);
});
