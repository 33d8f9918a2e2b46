/*
 * Checks the fund through the running game and through hand-made panel messages. The first test
 * buys and claims by tapping, then compares the result with the server; the second feeds one state
 * per row and looks at the entries, the icon and the buy button. Both read the entries through the
 * same short text, in the order in which the manager lists them.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { M_INVEST_PANEL } from '#protocol';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FundInvestItem } from './FundInvestItem';
import { FundInvestManager } from './FundInvestManager';

const ICON = ActivityIconConst.SORT_ID_FUND_INVEST;
const DAY = 86_400;

/**
 * Undefined while the icon is not up, which the second test relies on.
 */
const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ICON);
/**
 * Each entry as its id and flag, in display order: '2:1 1:0' means that 2 can be claimed and that
 * 1 cannot.
 */
const look = () => {
  const manager = FundInvestManager.getInstance();
  return manager.configDataList.map(({ id }) => `${id}:${manager.getFlagValue(id)}`).join(' ');
};

test('the fund is bought, and claimed as far as the level allows', async () => {
  const player = await enterHud();
  const manager = FundInvestManager.getInstance();
  // The icon holds the moment at which the sale ends, not a duration, so the client's time is
  // taken off first.
  expect(activityIcon(ICON).lastSeconds - GameManager.getInstance().clientTime).toBeGreaterThan(6 * DAY);
  tap(activityIcon(ICON));
  await settle();
  await screenshot('fund-sale');
  const [panel] = PopPanelManager.getInstance().openPanels;
  // The row counts from 0 in the order shown, which changes with each claim; it is no entry id.
  const claim = (row: number) => tap(shownIn(shownIn(panel, FundInvestItem)[row], SimpleButton)[0]);
  expect(look()).toBe('1:0 2:0 3:0 4:0');
  tap(shownIn(panel, SimpleButton).find(({ label }) => label === '¥98 投資') ?? expect.unreachable());
  await until(() => manager.isBuy);
  // Buying sets the flags of the entries within the player's level, and the icon's time falls to 0
  // because remainTimes is 0 once the fund is bought.
  expect([look(), icon()?.lastSeconds]).toEqual(['1:1 2:1 3:1 4:0', 0]);
  claim(0);
  await takeRewards();
  expect(look()).toBe('2:1 3:1 4:0 1:0');
  await screenshot('fund-bought');
  // The rows now stand as 2, 3, 4, 1, so row 2 is entry 4. Its level is not reached, and the tap
  // must leave everything as it was.
  claim(2);
  await settle();
  expect(look()).toBe('2:1 3:1 4:0 1:0');
  await expectServerAgrees(player, look);
});

test.each([
  { name: 'on sale', accDay: 0, endDay: 2, claimed: [], flags: '1:0 2:0 3:0', isUp: true, isSold: true },
  { name: 'bought', accDay: 1, endDay: 2, claimed: [], flags: '1:1 2:1 3:0', isUp: true },
  { name: 'after the sale', accDay: 9, endDay: 0, claimed: [2], flags: '1:1 3:0 2:0', isUp: true },
  { name: 'all claimed', accDay: 200, endDay: 0, claimed: [1, 2, 3], flags: '1:0 2:0 3:0', isUp: false },
  { name: 'never bought', accDay: 0, endDay: 0, claimed: [], flags: '1:0 2:0 3:0', isUp: false },
])('the icon and the entries: $name', async ({ accDay, endDay, claimed, flags, isUp, isSold = false }) => {
  await enterHud();
  // Entries 1, 2 and 3 ask for the levels 20, 90 and 130. The flags expected once the fund is
  // bought hold for a player from level 90 to 129.
  const investData = [20, 90, 130].map((day, index) => ({ id: index + 1, day }));
  const message = M_INVEST_PANEL.of({ investData, awardList: claimed, accDay, endDay });
  SocketProxy.getInstance().receiveMsg(message.MSG, message);
  expect([look(), icon() !== undefined]).toEqual([flags, isUp]);
  GameDispatcher.getInstance().emit(EventName.OPEN_FUND_INVEST_PANEL);
  expect(shownIn(stage, SimpleButton).some(({ label }) => label.includes('投資'))).toBe(isSold);
  if (accDay !== 1) return;
  // No message follows here: the change of level alone must bring the flags up to date, and 130
  // just reaches the third entry because the limit itself counts.
  RoleManager.getInstance().roleInfo.playerLvl = 130;
  expect(look()).toBe('1:1 2:1 3:1');
});
