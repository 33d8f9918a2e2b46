/*
 * Plays the trial through its windows: `openTrial` enters the game, opens the trial's card and
 * waits until the entrance is over. Each test then presses buttons, hands in records or reopens
 * the panel, and reads what is shown.
 */
import { expect, test } from 'vitest';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { DupConst } from '#protocol';
import { giveRecord, isShown, openCard, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { DupTrialBoxAwardView } from './DupTrialBoxAwardView';
import { DupTrialDefensePanel } from './DupTrialDefensePanel';
import { DupTrialManager } from './DupTrialManager';
import { DupTrialPanel } from './DupTrialPanel';
import { DupTrialPointItem } from './DupTrialPointItem';

const type = DupConst.TYPE_TRIAL;

async function openTrial() {
  const player = await enterHud();
  await openCard(type);
  // Long enough for the fade of 1000 ms and the walk after it.
  await settle(5000);
  return { player, panel: firstShown(DupTrialPanel) };
}

test('a waiting box comes before the enemy, and is claimed once', async () => {
  const { player, panel } = await openTrial();
  // The flag for the waiting box, then whether the defenders are open: `[1, false]` before the
  // claim, `[0, true]` after it.
  const state = () => [DupChallengeMainManager.getInstance().getFlagValue(type), isShown(DupTrialDefensePanel)];
  await press(panel.enemyArea);
  expect(state()).toEqual([1, false]);
  await press(panel.fightButton);
  await takeRewards();
  await press(panel.enemyArea);
  expect(state()).toEqual([0, true]);
  await expectServerAgrees(player, () => DupTrialManager.getInstance().hasAward);
});

test('the progress row follows the record, up to the end of the trial', async () => {
  const { panel } = await openTrial();
  const notices = watchNotices();
  // The number in each picture's name tells the look: 9 is ahead, 10 passed, 6 a box ahead, 7 a
  // reached box.
  const row = () => [
    panel.progressBar.width,
    shownIn(panel, DupTrialPointItem)
      .map(({ point }) => point.source.match(/_(\d+)_/)?.[1])
      .join(),
  ];
  expect(row()).toEqual([0, '9,9,9,6']);
  // The fourth stage, the one with the box, is now current, so the bar takes three steps of 676 /
  // 3.
  giveRecord({ type, curlDup: 23008, maxDup: 23007 });
  expect(row()).toEqual([676, '10,10,10,7']);
  await press(shownIn(panel, DupTrialPointItem)[3].point);
  expect(isShown(DupTrialBoxAwardView)).toBe(true);
  await press({ x: 20, y: 400 });
  expect(isShown(DupTrialBoxAwardView)).toBe(false);

  // Nothing is left to fight: the button answers with a notice, and the defenders open without a
  // fight button.
  giveRecord({ type, curlDup: 0, maxDup: 23011 });
  await press(panel.fightButton);
  await press(panel.enemyArea);
  expect([notices(), firstShown(DupTrialDefensePanel).fightButton.visible]).toEqual([['已全部通關'], false]);
});

test('the entrance starts afresh with each opening', async () => {
  const { panel } = await openTrial();
  const figures = () =>
    shownIn(panel, MasterLivething).map((figure) => [figure.localToStage(0, 0).x, figure.poseState]);
  // The enemy first, then the player: 1130 + 50 - 400 = 780 and 100 + 400 = 500.
  const arrived = [
    [780, PoseState.STAND],
    [500, PoseState.STAND],
  ];
  expect(figures()).toEqual(arrived);
  panel.close();
  panel.open();
  // Past the fade of 1000 ms and within the walk, so the next closing interrupts the land and the
  // player on their way.
  await settle(1500);
  expect(figures()[1][1]).toBe(PoseState.MOVE);
  panel.close();
  panel.open();
  expect(figures().map(([x]) => x)).toEqual([1180, 100]);
  await settle(5000);
  expect(figures()).toEqual(arrived);
});
