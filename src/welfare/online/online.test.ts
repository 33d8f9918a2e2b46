/*
 * Plays the chain of online awards in a running game, from the first claim to the day after the
 * last one. Each round claims the waiting award, checks the preview of the next step and moves the
 * clock past its wait. The readiness of the icon is read before and after each claim, so a stale
 * label or flag fails the test. The rounds depend on each other and must run in this order.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { stage } from '#engine';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { OnlineAwardManager } from './OnlineAwardManager';
import { OnlineAwardView } from './OnlineAwardView';

const ICON = ActivityIconConst.SORT_ID_ONLINE_AWARD;
const manager = () => OnlineAwardManager.getInstance();
const isUp = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ICON) !== undefined;
/**
 * The label on the icon and the flag value come from different sources, so both are compared in
 * one go.
 */
const readiness = () => [
  textsOf(activityIcon(ICON)).includes('可領取'),
  ThingTipManager.getInstance().getFlagValue(ICON),
];

test('each step counts down behind a preview and is claimed; the chain ends, and is back the next day', async () => {
  const player = await enterHud();
  await until(() => !Number.isNaN(GameManager.getInstance().clientTime));
  for (const [nextStep, awards] of [
    [2, 3],
    [3, 4],
    [0, 0],
  ]) {
    expect(readiness()).toEqual([true, 1]);
    tap(activityIcon(ICON));
    await takeRewards();
    await until(() => manager().awardId === nextStep);
    // The last claim leaves step 0, which has neither a wait nor a preview, so the loop ends
    // before the checks for them.
    if (nextStep === 0) break;
    // Step 2 waits 60 seconds and step 3 waits 300.
    const wait = nextStep === 2 ? 60 : 300;
    expect(readiness()).toEqual([false, 0]);
    tap(activityIcon(ICON));
    await settle();
    await screenshot('online-preview');
    expect(shownIn(shownIn(stage, OnlineAwardView)[0], PropsGrid)).toHaveLength(awards);
    tap({ x: 100, y: 600 });
    await player.control({ do: 'advanceClock', seconds: wait });
    // The clock is moved through the player's control, so the manager is polled until it sees the
    // award as ready.
    while (!manager().checkBubble()) await settle(5000);
    await settle();
  }
  expect(isUp()).toBe(false);
  await expectServerAgrees(player, isUp);
  sendGm('next day');
  await until(isUp);
  expect(manager().awardId).toBe(1);
});
