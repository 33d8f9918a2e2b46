/*
 * Plays the holiday hub through a running game: taps claim login days, buy and collect a gift and
 * make an exchange, and the managers' lists are then handed to a comparison with the server. That
 * test is one sequence on one player, so its later steps rely on what the earlier ones left
 * behind. The other two tests stand alone: one takes pictures of three tabs of the other holiday,
 * and one runs a table of limits through an exchange's value object.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, stage } from '#engine';
import { NationalExchangeInfoSocketVo } from '#protocol';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { NationalGiftManager } from '../gifts/PaidGiftManager';
import { NationalExchangeItem } from './exchange/NationalExchangeItem';
import { NationalExchangeManager } from './exchange/NationalExchangeManager';
import { NationalExchangeLimit, NationalExchangeVo } from './exchange/NationalExchangeVo';
import { NATIONAL_YUNYING_ACT_TYPE } from './HolidayTabType';
import { NationalLoginManager } from './login/NationalLoginManager';

const { LOGIN, GIFT, EXCHANGE } = NATIONAL_YUNYING_ACT_TYPE;
const { NotLimit, DailyLimit, ActivityLimit } = NationalExchangeLimit;

/**
 * Matches on a part of the picture's name, and the first hit wins. Without a hit the test fails
 * here and names the picture, so callers never handle undefined.
 */
const button = (root: Box, picture: string) =>
  shownIn(root, SimpleButton).find(({ source }) => source.includes(picture)) ?? expect.unreachable(picture);

test('a login day, a gift and exchanges of a holiday', async () => {
  const player = await enterHud();
  const login = NationalLoginManager.getInstance();
  const gifts = NationalGiftManager.getInstance();
  const exchanges = NationalExchangeManager.getInstance();
  tap(activityIcon(ActivityIconConst.SORT_ID_NATIONAL_ACT));
  await settle();
  const [panel] = PopPanelManager.getInstance().openPanels;
  await screenshot('holiday-login');
  tap(button(panel, 'btn_rec_'));
  await takeRewards();
  // Days 1 and 2 are claimed and one can still be claimed, which takes at least three login days:
  // `isCanRec` looks for an unclaimed number from 1 up to `loginDays`.
  expect([login.hasRecDayList, login.isCanRec()]).toEqual([[1, 2], true]);

  tap(buttonLabelled(panel, '節慶禮包'));
  await settle();
  tap(buttonLabelled(panel, '¥6'));
  // The purchase takes effect some time after the tap, so the button that collects the gift is
  // looked for only once the flag is up.
  await until(() => gifts.isFlag);
  await settle();
  await screenshot('holiday-gift');
  tap(buttonPictured(panel, 'active_7'));
  await takeRewards();
  expect(gifts.giftList.map(({ hasBuy }) => hasBuy)).toEqual([1, 0, 0]);

  tap(buttonLabelled(panel, '節慶兌換'));
  await settle();
  // A function, so that each use finds the rows that are on show at that moment and not those from
  // before the exchange.
  const rows = () => shownIn(panel, NationalExchangeItem);
  await screenshot('holiday-exchange');
  // The row at index 1 is the exchange with the id 2. Its text tells what is left while `curTimes`
  // counts what is used, so one exchange turns 3/3 into 2/3.
  expect(textsOf(rows()[1])).toContain('今日剩餘：3/3');
  tap(button(rows()[1], 'btn_exchange'));
  await until(() => exchanges.getExchangeVo(2)?.curTimes === 1);
  expect(textsOf(rows()[1])).toContain('今日剩餘：2/3');
  await expectServerAgrees(player, () => [
    login.hasRecDayList,
    gifts.giftList.map(({ state, hasBuy }) => [state, hasBuy]),
    exchanges.getExchangeList().map(({ curTimes }) => curTimes),
  ]);

  GameDispatcher.getInstance().emit(EventName.OPEN_NATIONAL_ACT_PANEL, EXCHANGE);
  await settle();
  tap(buttonLabelled(stage, '慶典玩法'));
  await settle();
  await screenshot('holiday-links');
  tap(button(stage, 'active_5'));
  await settle();
  // Following a link has to take the holiday panel out of the open ones, not just cover it.
  expect(PopPanelManager.getInstance().openPanels).not.toContain(panel);
});

test('the pages of the other holiday', async () => {
  await enterHud();
  for (const [name, tab] of Object.entries({ login: LOGIN, gift: GIFT, exchange: EXCHANGE })) {
    GameDispatcher.getInstance().emit(EventName.OPEN_DOUBLE_TWELVE_ACT_PANEL, tab);
    await settle();
    await screenshot(`twelve-${name}`);
  }
});

// Each case has 2 exchanges made today and 4 in all. With [3, 0] the day's 2 of 3 leave room, with
// [2, 0] they don't; [0, 5] and [0, 4] do the same for the total. Only -1 twice means no limit.
// Two positive limits, two zeros or -1 beside a positive one have no kind, and such an exchange is
// refused.
test.each([
  { limits: [-1, -1], kind: NotLimit, left: [-1, -1], isWithin: true },
  { limits: [3, 0], kind: DailyLimit, left: [2, 3], isWithin: true },
  { limits: [2, 0], kind: DailyLimit, left: [2, 2], isWithin: false },
  { limits: [0, 5], kind: ActivityLimit, left: [4, 5], isWithin: true },
  { limits: [0, 4], kind: ActivityLimit, left: [4, 4], isWithin: false },
  { limits: [5, 10], kind: undefined, left: [undefined, undefined], isWithin: false },
  { limits: [-1, 10], kind: undefined, left: [undefined, undefined], isWithin: false },
  { limits: [0, 0], kind: undefined, left: [undefined, undefined], isWithin: false },
])('an exchange with the limits $limits', ({ limits: [dayLimit, totalLimit], kind, left, isWithin }) => {
  const info = NationalExchangeInfoSocketVo.of({ dayLimit, totalLimit, dayHadExchange: 2, totalHadExchange: 4 });
  const exchange = new NationalExchangeVo(info);
  expect([exchange.exchangeState, exchange.curTimes, exchange.maxTimes]).toEqual([kind, ...left]);
  expect([exchange.isWithinLimit, exchange.checkIsCanExchange()]).toEqual([isWithin, isWithin]);
});
