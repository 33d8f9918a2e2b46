/*
 * Checks the head, the power banner and the currency row inside the entered display, by changing
 * the shared managers and reading texts, positions and flags from the stage. Animations are moved
 * on by the engine clock, so the times used here depend on the durations in the views.
 */
import { expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { clock, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { NumberSlotMachine } from '#ui/widgets/NumberSlotMachine';
import { RoleHead } from '#ui/widgets/RoleHead';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MainUIManager } from '../../MainUIManager';
import { MoneyManager } from '../../MoneyManager';
import { MoneyItem } from '../../shared/MoneyItem';
import { HudFightUpView } from './HudFightUpView';
import { HudHeadView } from './HudHeadView';

const bus = () => GameDispatcher.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
const head = () => shownIn(stage, HudHeadView)[0];
/**
 * Searched anew at each call because the banner leaves the stage when it has played; it is
 * undefined while absent.
 */
const banner = () => shownIn(stage, HudFightUpView)[0];

it('follows the player, also in what changed while a battle hid it', async () => {
  await enterHud();
  const [vip, recharge] = shownIn(head(), SimpleButton);
  // A two-digit VIP level gives 95 + 2 × 20 = 135, and the recharge button follows at 340 + 135 =
  // 475. Level 9 below gives 115 and 455.
  expect([vip.width, recharge.x]).toEqual([135, 475]);
  // The changes below are made while the display is hidden, so the head has to pick them up from
  // stored state when it returns.
  MainUIManager.getInstance().closeAllUI();
  Object.assign(role(), { playerVipLvl: 9, playerName: '<b>阿斗</b>' });
  bus().emit(EventName.UPDATE_VIP_BUBBLE, { num: 2 });
  MainUIManager.getInstance().setUIShow();
  expect([vip.width, recharge.x, vip.hasBubble]).toEqual([115, 455, true]);
  // The tags must appear as typed: a name is plain text, not markup.
  expect(textsOf(head())).toContain('<b>阿斗</b>');

  const callBack = vi.fn();
  bus().emit(EventName.FLY_HEAD_COMPELE, { callBack, callThisObj: {} });
  // Just past the 400 ms flash of the head, when the callback is due.
  clock.advance(450);
  expect(callBack).toHaveBeenCalledOnce();
  const opened = recordEvents([EventName.OPEN_ROLE_PANEL]);
  tap(shownIn(head(), RoleHead)[0]);
  expect(opened).toHaveLength(1);
});

it('tells a gain of power in the head and the banner, a loss in the banner alone', async () => {
  await enterHud();
  expect(banner()).toBeUndefined();
  role().playerFight -= 300;
  expect([textsOf(head()).join().includes('↓'), textsOf(banner())]).toEqual([false, ['↓300']]);
  // Falls between the banner's 1800 ms hold and its end at 2100 ms, so the next change meets a
  // banner that is already fading and has to revive it.
  clock.advance(1900);
  role().playerFight += 1200;
  await settle(1200);
  await screenshot('hud-power');
  for (const view of [head(), banner()]) {
    expect(textsOf(view)).toContain('↑1200');
    expect(shownIn(view, NumberSlotMachine)[0].value).toBe(role().playerFight);
  }
  // Together with the 1200 ms above this makes 2100 ms, the banner's whole life.
  clock.advance(900);
  expect(banner()).toBeUndefined();
});

it('shows the currencies that are set, from the right, and keeps their amounts current', async () => {
  await enterHud();
  const money = MoneyManager.getInstance();
  const changes = recordEvents([MoneyManager.MONEY_LIST_CHANGE], money);
  money.moneyTypes = [2, 1, 3];
  money.moneyTypes = [10, 1];
  const cells = shownIn(stage, MoneyItem);
  // Two assignments give one event, and the types come back in ascending order. Adding 0 turns a
  // negative zero into 0, which toEqual would tell apart.
  expect([changes.length, money.moneyTypes, cells.map((cell) => cell.x + 0)]).toEqual([1, [1, 10], [0, -184]]);

  // The two amounts lie on either side of the point where the text is shortened: 999999 keeps its
  // digits, a million becomes 100万.
  vi.spyOn(MoneyUtil, 'getMoneyCountByType').mockImplementation((type) => (type === 1 ? 999_999 : 1_000_000));
  role().emit(RoleVo.CHANGE_MONEY);
  expect(cells.flatMap((cell) => textsOf(cell))).toEqual(['999999', '100万']);
  // Some currencies are items.
  vi.mocked(MoneyUtil.getMoneyCountByType).mockReturnValue(10);
  // No money event is sent this time, so the bag event alone must refresh the amounts.
  BagManager.getInstance().emit(BagManager.BAG_INIT, false);
  expect(cells.flatMap((cell) => textsOf(cell))).toEqual(['10', '10']);
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  // The -1 stands for a currency without a link: both cells are tapped, but only 77 is opened.
  vi.spyOn(MoneyUtil, 'getUicodeByType').mockImplementation((type) => (type === 1 ? 77 : -1));
  for (const cell of cells) tap(shownIn(cell, SimpleButton)[0]);
  expect(open.mock.calls).toEqual([[77]]);
  // With null the row goes back to three currencies.
  money.moneyTypes = null;
  expect(shownIn(stage, MoneyItem)).toHaveLength(3);
});
