/*
 * Runs the daily recharge activity in a simulated HUD: a command opens the function, then server
 * messages and the role's recharge are fed in while the icon and its dot are read back. The steps
 * share singletons and one start time, so their order matters.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { M_KAIFU_DAILY_PAY_INFO } from '#protocol';
import { until } from '#testing/game';
import { enterHud } from '#testing/hud';
import { sendGm } from '#testing/property';
import { ThingTipManager } from '#ui/base/ThingTipManager';

const ICON = ActivityIconConst.SORT_ID_KAIFU_DAILY_PAY;

test('the dot follows the day’s recharge, and the icon goes with the end', async () => {
  await enterHud();
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ICON);
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_KAIFU_DAILY_PAY}`);
  // The icon need not be there at once, so each poll moves the game clock on by 100 ms before it
  // looks.
  await until(() => {
    clock.advance(100);
    return icon();
  });
  const now = GameManager.getInstance().clientTime;
  const tellEnd = (endTime: number) => {
    const message = M_KAIFU_DAILY_PAY_INFO.of({ endTime, awardList: [{ payAccId: 1, targetPay: 600 }] });
    SocketProxy.getInstance().receiveMsg(message.MSG, message);
    return icon()?.lastSeconds;
  };
  const dotAt = (recharge: number) => {
    RoleManager.getInstance().roleInfo.dailyRecharge = recharge;
    return ThingTipManager.getInstance().getFlagValue(ICON);
  };
  // The elements are evaluated left to right, so the end is told before any recharge is set.
  // Against a target of 600, 599 gives no dot, 600 gives one and 0 clears it.
  expect([tellEnd(now + 10), dotAt(599), dotAt(600), dotAt(0)]).toEqual([now + 10, 0, 1, 0]);
  clock.advance(11_000);
  expect(icon()).toBeUndefined();
  // A later end brings the icon back, and an end of 0 takes it away.
  expect([tellEnd(now + 60), tellEnd(0)]).toEqual([now + 60, undefined]);
});
