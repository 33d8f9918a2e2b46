/*
 * Checks activeness at two levels. The first test feeds messages straight into the manager and
 * looks at order, flags and counts. The others play through the running game: claiming an entry
 * and a box, previewing an award and following a link, and being guided to the panel after a
 * level-up. They wait on the manager's state or the screen after each action, since the server's
 * answers arrive later.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { C_GAIN_CITY_TAX, M_ACTIVE_PANEL_INFO, M_UPDATE_ACTIVE_INFO } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { raiseTo } from '#testing/levelUp';
import { expectServerAgrees, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { ActiveBox } from './ActiveBox';
import { ActiveEntryRow } from './ActiveEntryRow';
import { ActiveManager } from './ActiveManager';
import { ActivePanel } from './ActivePanel';
import { ActiveShowAwardView } from './ActiveShowAwardView';

const manager = () => ActiveManager.getInstance();
const panel = () => singleton(ActivePanel);
/**
 * Reads the flag kept for the icon, not the manager's `checkHasFlag`, so the path from the manager
 * to the icon is covered too.
 */
const hasDot = () => ThingTipManager.getInstance().getFlagValue(ActivityIconConst.ICON_ACTIVE) === 1;
/**
 * Matches part of the caption and takes the first hit; it is undefined when no shown row has the
 * name.
 */
const rowOf = (name: string) => shownIn(panel(), ActiveEntryRow).filter(({ data }) => data.caption.includes(name))[0];
/**
 * The index follows the boxes on the bar, which go by rising cost, and is not a box id.
 */
const tapBox = (index: number) => tap(shownIn(panel(), ActiveBox)[index].localToStage(0, 0));

test('boxes go by cost and entries by state; an update changes only a count', () => {
  manager().parseConfigBoxData({ 1: { cost: 100 }, 2: { cost: 30 }, 3: { cost: 60 } });
  const activeInfo = [4, 9, 2].map((id) => ({ id, state: id === 9 ? 1 : 2 }));
  // Replaces the whole state with a message and gives the flag that results. The entries stay the
  // same, so a difference comes from the points and the opened boxes.
  const flagAt = (total: number, hadGainBox: number[]) => {
    manager().parseActiveInfoMsg(M_ACTIVE_PANEL_INFO.of({ total, hadGainBox, activeInfo }));
    return manager().checkHasFlag;
  };
  expect([manager().activeBoxVoList.map(({ id }) => id), manager().maxBoxCost]).toEqual([[2, 3, 1], 100]);
  // The costs are 30, 60 and 100. At 29 nothing opens; at 30 box 2 does; at 60 with box 2 taken,
  // box 3 is left; with both taken, the last one still needs 100.
  expect([flagAt(29, []), flagAt(30, []), flagAt(60, [2]), flagAt(60, [2, 3])]).toEqual([false, true, true, false]);
  // The message carries state 0, yet entry 4 must keep state 2 and its place: an update brings
  // over the count alone.
  manager().parseActiveUpdateMsg(M_UPDATE_ACTIVE_INFO.of({ activeInfo: { id: 4, count: 3, state: 0 } }));
  expect(manager().activeInfoList.map(({ id, count, state }) => `${id} ${count} ${state}`)).toEqual([
    '9 0 1',
    '2 0 2',
    '4 3 2',
  ]);
});

test('an entry and a box are claimed, and the next day begins anew', async () => {
  const player = await enterHud();
  tap(hudIcon(ActivityIconConst.ICON_ACTIVE));
  await settle();
  await screenshot('active');
  expect(hasDot()).toBe(true);
  tap(rowOf('登入').claimButton);
  await until(() => manager().total === 35);
  await settle(5000);
  tapBox(0);
  await takeRewards();
  await until(() => !hasDot());
  // The second box needs 50 points and the player has 35, so the tap must bring up the condition
  // and not a reward.
  tapBox(1);
  await settle();
  await screenshot('active-tip');
  expect(textsOf().join()).toContain('活躍度達到50可領取');
  await expectServerAgrees(player, () => [manager().total, manager().hadGainBox]);
  sendGm('next day');
  // The dot was gone after the claims, so its return shows that the new day's data has arrived
  // before the totals are read.
  await until(hasDot);
  expect([manager().total, manager().hadGainBox]).toEqual([0, []]);
});

test('an unfinished entry counts, previews its award and leads to its screen', async () => {
  await enterHud();
  SocketProxy.getInstance().send(C_GAIN_CITY_TAX.of({ taxType: 1 }));
  // The count has to be in the manager before the panel is opened and the row's `1/2` is read.
  await until(() => manager().activeInfoList.some(({ id, count }) => id === 4 && count === 1));
  await settle(35_000);
  tap(hudIcon(ActivityIconConst.ICON_ACTIVE));
  await settle();
  expect(textsOf(rowOf('徵收'))).toContain('1/2');
  const [award] = shownIn(rowOf('徵收'), PropsGrid);
  tap(award);
  // The second of two taps seldom hits the very same point.
  const { x, y } = award.localToStage(award.width / 2 - 3, award.height / 2 - 3);
  // A second touch at a slightly different point of the same award. The preview must still be
  // there afterwards.
  stage.fingers.press(x, y);
  stage.fingers.release(x, y);
  await settle();
  await screenshot('active-preview');
  expect(shownIn(ActiveShowAwardView.getInstance(), PropsGrid)).toHaveLength(2);
  // Recording starts before the tap; a jump sent earlier would be missed.
  const jumps = recordData(EventName.OPEN_CITY_TAX_PANEL);
  tap(buttonLabelled(rowOf('徵收'), '前往'));
  // Leaving by the link takes down the preview and the panel, and asks for the tax screen once.
  expect([shownIn(stage, ActiveShowAwardView), panel().isPop, jumps.length]).toEqual([[], false, 1]);
});

test('the level that opens activeness leads to the panel, which ends the guide', async () => {
  const pupil = new Pupil();
  await enterHud('new~steps0-20~level21');
  await raiseTo(22);
  await pupil.follow(() => pupil.hole);
  await settle();
  await screenshot('active-guide');
  // A guide that is running has an id other than 0. Following it until the panel is up must bring
  // the id back to 0.
  expect(GuideManager.getInstance().nomalGuideId).not.toBe(0);
  await pupil.follow(() => panel().isPop);
  expect([GuideManager.getInstance().nomalGuideId, pupil.stop]).toEqual([0, undefined]);
});
