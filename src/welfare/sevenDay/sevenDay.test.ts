/*
 * Checks the login days at three levels: the flags that the manager derives from a message, the
 * panel with its claims, and the guide step that leads to it. The days are moved on by a command
 * to the server, and each test waits for the client to hear of it. Flags, icon dot and button are
 * compared together, because they must tell the same story.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { stage } from '#engine';
import { M_SEVEN_LOGIN_PANEL } from '#protocol';
import { shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SevenDayItem } from './SevenDayItem';
import { SevenDayManager } from './SevenDayManager';
import { SevenDayPanel } from './SevenDayPanel';

const ICON = ActivityIconConst.SORT_ID_SEVEN_DAY;
const DAYS = [1, 2, 3, 4, 5, 6, 7];
const manager = () => SevenDayManager.getInstance();
const flagged = () => DAYS.filter((day) => manager().getFlagValue(day));
const hasDot = () => ThingTipManager.getInstance().getFlagValue(ICON) === 1;

async function passDay(): Promise<void> {
  // Read before the command is sent, so that the wait has the old count to compare with.
  const { day } = manager();
  sendGm('next day');
  await until(() => manager().day < day);
}

// The current day is 7 - `day` + 1. With 1 left it is day 7, so all days are due but the claimed
// ones: 2, 6 and 7. With 0 left, day 7 keeps its flag, but the activity is closed all the same.
test.each([
  { day: 7, awardDay: [], flags: [1], isOpen: true },
  { day: 1, awardDay: [1, 3, 4, 5], flags: [2, 6, 7], isOpen: true },
  { day: 1, awardDay: DAYS, flags: [], isOpen: false },
  { day: 0, awardDay: [1, 2, 3, 4, 5, 6], flags: [7], isOpen: false },
])('with $day days left and $awardDay claimed', ({ day, awardDay, flags, isOpen }) => {
  manager().parsePanelInfoMsg(M_SEVEN_LOGIN_PANEL.of({ day, awardDay, sevenLoginData: DAYS.map((day) => ({ day })) }));
  expect([flagged(), manager().isOpen]).toEqual([flags, isOpen]);
});

test('the days that are reached are claimed, and the next day brings one more', async () => {
  const player = await enterHud();
  tap(activityIcon(ICON));
  await settle();
  await screenshot('sevenDay');
  const [panel] = shownIn(stage, SevenDayPanel);
  const items = shownIn(panel, SevenDayItem);
  // The player is on day 3 with day 1 claimed, and the panel opens on day 2, the first that can be
  // claimed.
  expect([flagged(), hasDot(), panel.awardBtn.label]).toEqual([[2, 3], true, '領取']);
  tap(panel.awardBtn);
  await takeRewards();
  for (const [day, label, refusal] of [
    [2, '已領取', '已領取'],
    [7, '未達成', '尚未達到領取條件'],
  ] as const) {
    // The cards found at the start stay valid, because the panel refills them instead of making
    // new ones.
    tap(items[day - 1]);
    tap(panel.awardBtn);
    await settle(300);
    expect([panel.awardBtn.label, panel.awardBtn.gray, textsOf().includes(refusal)]).toEqual([label, true, true]);
  }
  await screenshot('sevenDay-last');
  tap(items[2]);
  tap(panel.awardBtn);
  await takeRewards();
  expect([flagged(), hasDot()]).toEqual([[], false]);
  // The first point belongs to the panel and keeps it open; the second falls through to the
  // backdrop and closes it.
  tap({ x: 300, y: 640 });
  expect(panel.isPop).toBe(true);
  tap({ x: 90, y: 400 });
  expect(panel.isPop).toBe(false);
  await expectServerAgrees(player, flagged);
  await passDay();
  expect([flagged(), hasDot()]).toEqual([[4], true]);

  tap(activityIcon(ICON));
  // Stops on the last day, where the panel must still be open. The next change closes it although
  // unclaimed days remain, so it is the end of the days that does it.
  while (manager().day > 1) await passDay();
  expect(panel.isPop).toBe(true);
  await passDay();
  expect(panel.isPop).toBe(false);
});

test('when the days run out the icon goes, and step 13 hands over to the tracker', async () => {
  const pupil = new Pupil();
  await enterWorld('new~steps0-12');
  await pupil.follow(() => pupil.hole);
  await settle(3000);
  await screenshot('sevenDay-step13');
  expect(pupil.stop?.name).toBe('hole 13.0');
  // Nothing is claimed here. Once no day is left, the controller finishes step 13 by itself, and
  // the guide moves on to step 14.
  while (manager().day > 0) await passDay();
  expect([ActivityIconManager.getInstance().getRightUpIconByIndex(ICON), pupil.stop?.name]).toEqual([
    undefined,
    'hole 14.1',
  ]);
});
