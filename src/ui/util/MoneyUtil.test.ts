/*
 * Checks how amounts are shortened, where a balance is read from, and what happens when the player
 * cannot pay. The sample content is loaded anew before each test, and the tests then set the
 * balances they need on the role or in the bag. Refusals are observed through spies on the message
 * and the question, and through a listener on the event bus.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { loadSampleContent } from '#testing/game';
import { Alert } from '../base/Alert';
import { Message } from '../base/Message';
import { MoneyUtil } from './MoneyUtil';

beforeEach(loadSampleContent);

// 10_001_000 gives 10001 tenths, which is above 10000, so the last digit is dropped and 1000万
// remains. The limit applies before the factor: 5000 doubled stays in digits. 11 tenths times 3 is
// 33, hence exactly 3.3万.
test.each<[Parameters<typeof MoneyUtil.formatMoney>, string]>([
  [[9999], '9999'],
  [[10_000], '1万'],
  [[12_999], '1.2万'],
  [[12_345, true], '1万'],
  [[9_999_999], '999.9万'],
  [[10_001_000], '1000万'],
  [[12_345_678], '1234万'],
  [[123_456_789], '1.2亿'],
  [[5000, false, 2], '10000'],
  [[11_000, false, 3], '3.3万'],
])('formatMoney%j is %s', (args, text) => {
  expect(MoneyUtil.formatMoney(...args)).toBe(text);
});

test('formatMoney2 shortens from a million', () => {
  expect([999_999, 1_000_000].map(MoneyUtil.formatMoney2)).toEqual(['999999', '100万']);
});

test('amounts come from the role or the bag; what is no currency has none', () => {
  RoleManager.getInstance().roleInfo.guildContribution = 7;
  BagManager.getInstance().items.set(1, new PropsVo(130006, 4));
  // Type 10 is read from the role and type 99 from the bag. Type 50 has no template id, so the
  // lookup passes -1 on and ends at -1.
  expect([10, 16, 98, 99, 50].map(MoneyUtil.getMoneyCountByType)).toEqual([7, 0, 0, 4, -1]);
  expect([1, 5, 50].map(MoneyUtil.getUicodeByType)).toEqual([301, -1, -1]);
  expect([2, 10, 50].map(MoneyUtil.getMoneyNameByType)).toEqual(['銀兩', '', '']);
  expect(MoneyUtil.getMoneyIconUrlByTid(100014)).toBe('mainUISkin_json.money_10_png');
  expect(MoneyUtil.getMoneyIconUrlByType(50)).toBe('');
});

test('a shortfall is a message; an unknown currency refuses silently', () => {
  const message = vi.spyOn(Message, 'show');
  RoleManager.getInstance().roleInfo.silverCoin = 200;
  expect(MoneyUtil.judgeNeedMoneyCountByType(2, 200)).toBe(true);
  expect(MoneyUtil.judgeNeedMoneyCountByType(2, 201)).toBe(false);
  expect(MoneyUtil.judgeNeedMoneyCountByType(2, 500, true)).toBe(false);
  expect(MoneyUtil.judgeNeedMoneyCountByType(50, 1)).toBe(false);
  // Exactly 200 of 200 is enough and shows nothing. The second text names 500 - 200 = 300, and
  // type 50 adds no entry.
  expect(message.mock.calls).toEqual([['銀兩不足'], ['銀兩不足，還差300']]);
});

test('a shortfall of gold offers the recharge', () => {
  const ask = vi.spyOn(Alert, 'ask');
  const opened = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_RECHARGE_PANEL, opened);
  expect(MoneyUtil.judgeNeedMoneyCountByType(1, 1)).toBe(false);
  const [request] = ask.mock.calls[0];
  expect(request).toMatchObject({ text: '元寶不足，是否前往儲值？', noLabel: '取消' });
  expect(opened).not.toHaveBeenCalled();
  // The recharge event is raised only by the confirm callback, so the test calls it by hand.
  request.onOk?.();
  expect(opened).toHaveBeenCalledOnce();
});
