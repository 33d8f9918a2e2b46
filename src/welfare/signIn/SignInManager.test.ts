/*
 * Checks which days `SignInManager` marks as signed or due, and when the welfare dot is lit. The
 * managers and the role are singletons that live on between cases: `beforeEach` reloads only the
 * tables, so each case must send its own info message first.
 */
import { beforeEach, expect, test } from 'vitest';
import { RoleManager } from '#core/role/RoleManager';
import { M_WELFARE_SIGN, M_WELFARE_SIGN_AWARD, M_WELFARE_SIGN_INFO } from '#protocol';
import { WELFAREYPE } from '../window/WelfareConst';
import { WelfareManager } from '../window/WelfareManager';
import { SignState } from './SignInConst';
import { SignInManager } from './SignInManager';

const manager = () => SignInManager.getInstance();
const hasDot = () => WelfareManager.getInstance().getFlag(WELFAREYPE.SIGN_IN);
const MARKS = { [SignState.HasSign]: 'x', [SignState.CanSign]: '!', [SignState.NoAchieve]: '.' };

beforeEach(() => {
  manager().parseSignInConfig({ 1: {}, 2: { vip: 3 }, 3: {}, 4: { vip: 12 } });
  // Of these tiers only the one of 3 days can be reached with four days.
  manager().parseSignInAwardConfig({ 3: {}, 7: {}, 14: {} });
});

// In the fourth case from the end, VIP 2 is below the 3 that day 2 asks for, so no day is due, yet
// the open double lights the dot. With 4 days signed, `isSign` 1 counts for nothing, as no fifth
// day exists.
test.each([
  // signed, may sign, may double, VIP level, claimed tiers, days, dot
  [0, 1, 0, 0, [], '!...', true],
  [2, 1, 1, 3, [], 'xx!.', true],
  [2, 0, 0, 3, [], 'xx..', false],
  [2, 0, 1, 3, [], 'x!..', true],
  [2, 0, 1, 2, [], 'xx..', true],
  [3, 0, 0, 0, [], 'xxx.', true],
  [4, 1, 0, 0, [3], 'xxxx', false],
  [4, 1, 1, 12, [3], 'xxx!', true],
])(
  '%i days, sign %i, double %i, VIP %i, claimed %j: %s',
  (signTimes, isSign, isDouble, vip, hasSignAward, days, dot) => {
    RoleManager.getInstance().roleInfo.playerVipLvl = vip;
    manager().updateSignInInfo(M_WELFARE_SIGN_INFO.of({ signTimes, isSign, isDouble, hasSignAward }));
    const marks = manager()
      .getSignInCfg()
      .map((day) => MARKS[manager().getDayState(day)]);
    expect([marks.join(''), hasDot()]).toEqual([days, dot]);
  },
);

test('a sign reply changes only the count, and a claim reply clears the dot by itself', () => {
  manager().updateSignInInfo(M_WELFARE_SIGN_INFO.of({ signTimes: 2, isSign: 1 }));
  manager().updateSignInBack(M_WELFARE_SIGN.of({ signTimes: 3 }));
  expect([manager().signInTimes, manager().isCanSign]).toEqual([3, true]);
  manager().updateSignInInfo(M_WELFARE_SIGN_INFO.of({ signTimes: 3 }));
  // The reply comes twice to show that a tier is listed once.
  for (const _ of [1, 2]) manager().updateSignInAward(M_WELFARE_SIGN_AWARD.of({ signAwardTimes: 3 }));
  expect([manager().recAwardList, hasDot()]).toEqual([[3], false]);
});
