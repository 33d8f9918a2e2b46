/*
 * Plays the server's activity lists into a running HUD and follows the national-day hub through
 * them: opened by one activity, kept by another, gone when none is listed. The steps build on each
 * other, since the flags, the clock and the panel carry over from one to the next.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { M_OPENING_YUNYING_ACTIVITY, OperationActivityBaseConst } from '#protocol';
import { enterHud, settle } from '#testing/hud';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ActivityHubPanel } from '../ActivityHubPanel';
import { NATIONAL_YUNYING_ACT_TYPE } from './HolidayTabType';
import { NationalYunYingActConst } from './NationalYunYingActConst';
import { NationalYunYingActManager } from './NationalYunYingActManager';

const { NationalExchange, NationalDailyPay } = OperationActivityBaseConst;
const { DAILY_PAY, EXCHANGE, WELFARE, TOTAL_CONSUME } = NATIONAL_YUNYING_ACT_TYPE;
const ICON = ActivityIconConst.SORT_ID_NATIONAL_ACT;

test('a holiday is open by its listed activities, and a closed tab lights no icon', async () => {
  await enterHud();
  const now = GameManager.getInstance().clientTime;
  const list = (...entries: [activityId: number, secondsLeft: number][]) => {
    const yunyingActivityList = entries.map(([activityId, left]) => ({
      activityId,
      endTime: now + left,
      openLevel: 1,
    }));
    const message = M_OPENING_YUNYING_ACTIVITY.of({ yunyingActivityList });
    SocketProxy.getInstance().receiveMsg(message.MSG, message);
  };
  // Gives the icon's end, in seconds after the start of the test, and its flag. `now` is fixed, so
  // the first number does not shrink as the clock advances; without an icon it is undefined.
  const look = () => {
    const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(ICON);
    return [icon && icon.lastSeconds - now, ThingTipManager.getInstance().getFlagValue(ICON)];
  };
  const openKinds = () =>
    Object.values(NATIONAL_YUNYING_ACT_TYPE).filter((kind) => NationalYunYingActConst.checkIsOpen(kind));
  const flags = NationalYunYingActManager.getInstance();
  // Only the exchange's flag is set, so the icon's flag tells whether that tab still counts.
  for (const kind of Object.values(NATIONAL_YUNYING_ACT_TYPE)) flags.setFlag(kind, kind === EXCHANGE);

  // One activity opens two tabs, as the welfare goes by the exchange's id.
  list([NationalExchange, 20]);
  expect([openKinds(), look()]).toEqual([
    [EXCHANGE, WELFARE],
    [20, 1],
  ]);
  GameDispatcher.getInstance().emit(EventName.OPEN_NATIONAL_ACT_PANEL, WELFARE);
  await settle(0);
  const [panel] = PopPanelManager.getInstance().openPanels;
  expect(panel instanceof ActivityHubPanel && panel.gCurPage).toBe(WELFARE);

  // The icon takes the exchange's 10 seconds, not the 30 of the daily pay.
  list([NationalExchange, 10], [NationalDailyPay, 30]);
  expect(look()).toEqual([10, 1]);
  // One second past the exchange's end. Its flag is still set but its tab is closed, so the icon's
  // flag falls to 0, while the daily pay keeps the hub and the open panel alive.
  clock.advance(11_000);
  expect([openKinds(), look(), panel.isPop]).toEqual([[DAILY_PAY], [30, 0], true]);
  list();
  expect(look()).toEqual([undefined, 0]);
  // Closed first, so that the next check shows whether the event opens it again with no activity
  // listed.
  panel.close();
  GameDispatcher.getInstance().emit(EventName.OPEN_NATIONAL_ACT_PANEL);
  expect(panel.isPop).toBe(false);
  // A tab number that the table lacks is named 'xx', and a tab without an activity gives -1 as its
  // id.
  expect([
    NationalYunYingActConst.getTabName(99),
    NationalYunYingActConst.getActivityIdByTabType(TOTAL_CONSUME),
  ]).toEqual(['xx', -1]);
});
