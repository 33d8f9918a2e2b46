/*
 * Feeds hand-made protocol messages straight into the offer managers and checks what state, order
 * and dot they derive, with no window or connection involved. The managers are singletons, so what
 * one message leaves behind is there for the next, and the order of the steps in a test is part of
 * what it checks.
 */
import { expect, test, vi } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import {
  M_DIRECT_GIFT_INFO,
  M_DOUBLE_FIRST_PAY_PANEL,
  M_FIRST_PAY_PANEL,
  M_PRIVILEGE_PANEL,
  PRIVILEGE_STATE,
  PRIVILEGE_TYPE,
} from '#protocol';
import { FundFirstPayManager } from '../firstPay/FundFirstPayManager';
import { PayFirstGiftManager } from '../firstPay/PayFirstGiftManager';
import { ActivityGiftManager } from '../gift/ActivityGiftManager';
import { DirectBuyManager } from '../gift/DirectBuyManager';
import { PrivilegeManager } from '../privilege/PrivilegeManager';

const { UN_BUY, HAS_BUY, ACTIVE } = PRIVILEGE_STATE;

test('the privilege dot asks for a look until every card is bought, and again for a new card on sale', () => {
  const manager = PrivilegeManager.getInstance();
  // The states of the cards from `MASTER` on, and whether there is a dot after that list.
  const lists: [number[], boolean][] = [
    [[ACTIVE, UN_BUY], true],
    [[ACTIVE, ACTIVE], false],
    [[ACTIVE, UN_BUY], false],
    [[HAS_BUY, ACTIVE], true],
    [[ACTIVE, ACTIVE, ACTIVE], false],
    [[ACTIVE, ACTIVE, ACTIVE, HAS_BUY], false],
    [[ACTIVE, ACTIVE, ACTIVE, ACTIVE, UN_BUY], true],
  ];
  // The lists run in order against one manager. A card on sale gives a dot in the first list, but
  // none in the third, since it is no longer new by then. A card paid for and not yet active
  // brings the dot back.
  for (const [states, hasDot] of lists) {
    const privilegeList = states.map((state, index) => ({ type: PRIVILEGE_TYPE.MASTER + index, state }));
    manager.updatePanelData(M_PRIVILEGE_PANEL.of({ privilegeList }).privilegeList);
    expect([states, manager.hasFlag()]).toEqual([states, hasDot]);
  }
});

// One claimable day (1) sets the state of the whole offer, whatever the others are. With a day
// taken and none claimable the state is 2, yet the offer stays open until all three days are
// taken.
test.each([
  { days: [0, 0, 0], state: 0, isOpen: true },
  { days: [2, 2, 1], state: 1, isOpen: true },
  { days: [2, 0, 0], state: 2, isOpen: true },
  { days: [2, 2, 2], state: 2, isOpen: false },
])('an offer of the double gift with the days $days has the state $state', ({ days, state, isOpen }) => {
  const manager = PayFirstGiftManager.getInstance();
  manager.parsePanelInfoMsg(M_DOUBLE_FIRST_PAY_PANEL.of({ infoList: days.map((it) => ({ id: 1, state: it })) }));
  expect([manager.getPayFirstGiftListByType(1)?.state, manager.isOpen]).toEqual([state, isOpen]);
  // Only state 0 tells the two checks apart: it raises the flag while `isFirst` holds and no
  // longer does once that is cleared.
  expect(manager.isFlag).toBe(state < 2);
  manager.isFirst = false;
  expect(manager.isFlag).toBe(state === 1);
});

test('first-pay tiers are ranked by their target, and one that is reached needs no mark', () => {
  const manager = FundFirstPayManager.getInstance();
  const firstPayInfo = [98, 6, 30].map((dangwei) => ({ dangwei, totalPay: 3000 }));
  // The tiers arrive unsorted and rank as 6, 30, 98. A `totalPay` of 3000 just reaches tier 30 (30
  // x 100) and not tier 98. An unknown tier has level 0 and no record.
  manager.updateDataMsg(M_FIRST_PAY_PANEL.of({ firstPayInfo }));
  expect([6, 30, 98, 7].map((id) => [manager.getLevelById(id), manager.getFirstPayVo(id)?.state])).toEqual([
    [1, 1],
    [2, 1],
    [3, 0],
    [0, undefined],
  ]);
});

test('direct gifts wait for the clock, and one that the server drops loses its dot', () => {
  const manager = DirectBuyManager.getInstance();
  const flags = ActivityGiftManager.getInstance();
  const list = (...ids: number[]) =>
    manager.updateInfo(
      M_DIRECT_GIFT_INFO.of({ directGiftData: ids.map((id) => ({ showLv: id, state: 1, endTime: 1000 + id })) }),
    );
  // No clock time has come yet, so nothing counts as open although both gifts are claimable.
  list(30, 10);
  expect([manager.isOpen, manager.remainTime, manager.getRemainTime(10), manager.checkBubble()]).toEqual([
    false,
    0,
    0,
    false,
  ]);
  vi.spyOn(GameManager.getInstance(), 'clientTime', 'get').mockReturnValue(1000);
  manager.updateRecResult(10);
  // Gift 10 ends first, at 1010, but it has been claimed, so the countdown runs to 1030 for gift
  // 30, which also keeps the dot.
  expect([manager.giftList.map(({ id }) => id), manager.remainTime, flags.hasFlag()]).toEqual([[10, 30], 1030, true]);
  list();
  expect([flags.hasFlag(), manager.getVoById(10)?.id, manager.getVoById(30)]).toEqual([false, 10, undefined]);
});
