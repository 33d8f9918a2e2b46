/*
 * Tests the war bonus from the icon to the claim, and then the manager's handling of messages. The
 * first test uses the tasks that the server sends and opens the gate by a command. The second
 * passes messages straight to the socket proxy, to check that the tasks stay fixed, how they are
 * sorted, and that two copies do not touch each other's state.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { M_KAIFU_WAR_DATA, M_KAIFU_WAR2_DATA } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { KaifuCountryWarManager, KaifuCountryWarManager_2 } from './KaifuCountryWarManager';

const { SORT_ID_KAIFU_COUNTRYWAR: ICON } = ActivityIconConst;
const orderOf = (manager: KaifuCountryWarManager) => manager.kaifuCountryWarList.map(({ id }) => id);

test('the bonus counts only behind its gate, and a task is claimed in its window', async () => {
  const player = await enterHud();
  const manager = KaifuCountryWarManager.getInstance();
  // The tasks have arrived although the gate is closed: the list fills without regard to the gate,
  // and only `isOpen` asks for it.
  expect([manager.isOpen, orderOf(manager)]).toEqual([false, [2, 3, 4, 1]]);
  sendGm(`open function ${FunctionOpenConst.FUNOPEN_KAIFU_COUNTRYWAR}`);
  await until(() => {
    // Moves the game's clock at each poll, so that timed work can run while the gate opens.
    clock.advance(100);
    return manager.isOpen;
  });
  await settle();
  expect(ThingTipManager.getInstance().getFlagValue(ICON)).toBe(1);
  tap(activityIcon(ICON));
  await settle();
  await screenshot('warBonus');
  tap(buttonLabelled(stage, '殺敵任務'));
  await settle();
  await screenshot('warBonus-tasks');
  const claim = shownIn(stage, SimpleButton).filter(({ source }) => source.includes('btn_rec_'));
  tap(claim[0]);
  await takeRewards();
  // Only task 2 could be claimed. It joins task 1 among the claimed, which are sorted by id, and
  // with no claimable task left the flag falls to 0.
  expect([claim.length, orderOf(manager), manager.hasAward]).toEqual([1, [3, 4, 1, 2], false]);
  expect(ThingTipManager.getInstance().getFlagValue(ICON)).toBe(0);
  await expectServerAgrees(player, () => orderOf(manager));
});

test('the first message settles the tasks; the nearest to its target leads, and the claimed come last', async () => {
  await enterHud();
  const manager = KaifuCountryWarManager.getInstance();
  const { clientTime } = GameManager.getInstance();
  const award = [{ tid: 110002, count: 1 }];
  // Each call carries a configuration of one task, which the manager must ignore because it
  // already has its tasks.
  const tell = (kaifuWarState: object[], id = 1) =>
    SocketProxy.getInstance().receiveMsg(
      M_KAIFU_WAR_DATA.MSG,
      M_KAIFU_WAR_DATA.of({ endTime: clientTime + 10, kaifuWarCfg: [{ id, num: 1, award, title: '' }], kaifuWarState }),
    );
  tell([
    { id: 1, num: 0, state: 0 },
    { id: 2, num: 10, state: 0 },
    { id: 3, num: 45, state: 0 },
    { id: 4, num: 95, state: 0 },
  ]);
  // Four tasks are still there, so the configuration did not replace them. None has reached its
  // target, and they stand by the number of kills still missing, not by the number made.
  expect([orderOf(manager), manager.hasAward]).toEqual([[1, 3, 4, 2], false]);
  tell(
    [
      { id: 3, num: 50, state: 1 },
      { id: 1, num: 5, state: 1 },
    ],
    9,
  );
  // Tasks 4 and 2 are not in this message and keep their counts and order. Tasks 3 and 1 are now
  // claimed and follow by id. The configured id 9 adds nothing.
  expect(orderOf(manager)).toEqual([4, 2, 1, 3]);

  const second = KaifuCountryWarManager_2.getInstance();
  const before = second.endTime;
  expect(before).not.toBe(manager.endTime);
  // An end equal to the present leaves 0 seconds, which no longer counts as running; the first
  // copy's end must stay as it was.
  SocketProxy.getInstance().receiveMsg(M_KAIFU_WAR2_DATA.MSG, M_KAIFU_WAR2_DATA.of({ endTime: clientTime }));
  expect([second.isOpen, manager.endTime]).toEqual([false, clientTime + 10]);
});
