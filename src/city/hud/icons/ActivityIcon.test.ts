/*
 * Exercises the icons of the main screen together with their managers and views: ids and pictures,
 * the order of the rows, countdowns, taps, and the swap between a war map's group and the activity
 * icons. The tests act as features do, through events on the dispatcher and calls on the icon
 * manager, then read back positions, texts and recorded events. Tweens and timers follow the
 * engine's clock, so their effect shows once a test has advanced it.
 */
import { expect, it, vi } from 'vitest';
import { ConfigManager } from '#core/app/ConfigManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { clock, resources, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { ActivityIconPosType, ActivityIconConst as Icon } from '../../ActivityIconConst';
import { ActivityIconManager } from '../../ActivityIconManager';
import { MainUIManager } from '../../MainUIManager';
import { MAP_TYPE } from '../../MapConst';
import { ActivityIcon } from './ActivityIcon';
import { CountryWarIcon } from './CountryWarIcon';

const bus = () => GameDispatcher.getInstance();
const icons = () => ActivityIconManager.getInstance();
const now = () => GameManager.getInstance().clientTime;
const idsNamed = (name: RegExp): number[] =>
  Object.entries(Icon)
    .filter(([key]) => name.test(key))
    .map(([, id]) => id);

function iconUp(sortId: number): ActivityIcon {
  // Fails here with the sort id in the message, so that a missing icon does not surface later as a
  // tap on undefined.
  const icon = icons().getRightUpIconByIndex(sortId);
  if (!icon) throw new Error(`Icon ${sortId} is not up`);
  return icon;
}

it('has distinct ids whose range ends inclusively, and a picture for each', async () => {
  const ids = idsNamed(/^(ICON|SORT_ID)_/);
  expect(new Set(ids).size).toBe(ids.length);
  const { UP_1, UP_2, DEFENSE } = ActivityIconPosType;
  // Both ends of a range belong to it: 1000 is still the first row and 1001 already the second,
  // while 8001 lies past the last range and gives 0.
  expect([1000, 1001, 8000, 8001].map(Icon.getTypeBySortId)).toEqual([UP_1, UP_2, DEFENSE, 0]);

  await loadSampleContent();
  const ofFunctions = Object.values(FunctionOpenConst).map(
    (id) => FunctionOpenConst.getFunctionConstData(Number(id))?.upResId,
  );
  // Functions without a picture at the top right give undefined or 0, which the filter drops
  // before a name is built from them.
  const keys = [
    ...[...idsNamed(/^RES_ID_/), ...ofFunctions].filter(Boolean).map((id) => ['activityIcon_json', `icon_${id}_png`]),
    ...idsNamed(/^ICON_(WAR|MELEE|DEFENSE)_/).map((id) => ['warIcon_json', `icon_${id}_png`]),
  ];
  for (const [sheet, name] of keys) expect((await resources.load(sheet, 'sheet')).get(name), name).toBeDefined();
});

it('keeps one icon per sort id, in order, and closes the gap of one that goes', async () => {
  await enterHud();
  // The higher sort id is created and added first, so the order checked below can come only from
  // sorting.
  const [late, early] = [1930, 1910].map((sortId) => icons().createIcon(1020, sortId));
  // The sort id is taken, so the waiting icon comes back with its first picture, 1020, and 1040 is
  // ignored. It has no parent, and the lookup does not find it, until it is added.
  expect(icons().createIcon(1040, 1930)).toMatchObject({ resId: 1020, parent: null });
  expect(icons().getRightUpIconByIndex(1930)).toBeUndefined();
  const added = recordEvents([ActivityIconManager.ADD_ICON], icons());
  // The notice comes before the icon is up; its count must still appear on the icon, as the text
  // '7' further down.
  bus().emit(EventName.THING_TIP_ADD, { upId: 1930, count: 7 });
  // The second addition of the same icon raises no event: with the early icon the total is 2, not
  // 3.
  for (const icon of [late, late]) icons().addRightUpIcon(icon);
  const firstPlace = late.x;
  icons().addRightUpIcon(early, true);
  // A new icon is put in its place at once and fades in from alpha 0, while the one it displaces
  // still stands there and has yet to slide left.
  expect([added.length, early.x, early.alpha, late.x]).toEqual([2, firstPlace, 0, firstPlace]);
  clock.advance(800);
  expect(icons().getIconListByType(ActivityIconPosType.UP_2).slice(-2)).toEqual([early, late]);
  expect([early.alpha, late.x < firstPlace, textsOf(late)]).toEqual([1, true, ['7']]);

  const gone = recordEvents([ActivityIconManager.CHANGE_RIGHT_UP_ICON], icons());
  bus().emit(EventName.THING_TIP_ADD, { upId: 1910 });
  // Disposing a second time finds nothing, so the view is told once to close the gap, and the late
  // icon slides back to its first place.
  for (const sortId of [1910, 1910]) icons().disposeIcon(sortId);
  clock.advance(500);
  expect([gone.length, early.parent, late.x]).toEqual([1, null, firstPlace]);
  // A disposed icon is not handed out again: the same sort id now gives a fresh one, without the
  // dot of the old.
  const successor = icons().createIcon(1020, 1910);
  icons().addRightUpIcon(successor);
  expect([successor === early, shownIn(successor, ThingTipIcon)]).toEqual([false, []]);
});

// The last value is how many ends are told as soon as a past time is set. The group icon ticks at
// once, so 1; the activity icon leaves it to the next tick, so 0.
it.each([
  ['an activity icon', () => new ActivityIcon(10, 7), 0],
  ['a group icon', () => new CountryWarIcon(7), 1],
])('%s counts down on the stage only, and tells the end once', async (_, make, toldAtOnce) => {
  await loadSampleContent();
  clock.advance(0);
  GameManager.getInstance().setServerTime(1_700_000_000);
  const ended = recordEvents([ActivityIconManager.ODD_TIME_COMPLETE], icons());
  const icon = stage.add(make());
  icon.lastSeconds = now() + 50;
  // Setting 0 does not stop a running countdown, so the 50 seconds stay.
  icon.lastSeconds = 0;
  expect(textsOf(icon)).toEqual(['50秒']);
  // Off the stage the timer is removed, but the end is kept as a point in time: after 20 of the 50
  // seconds, the icon returns showing 30.
  icon.removeFromParent();
  clock.advance(20_000);
  stage.add(icon);
  expect(textsOf(icon)).toEqual(['30秒']);
  clock.advance(35_000);
  expect([ended.length, textsOf(icon)]).toEqual([1, []]);

  icon.lastSeconds = now() - 5;
  expect(ended).toHaveLength(1 + toldAtOnce);
  // By now both kinds have told the second end exactly once, since telling it also removes the
  // timer.
  clock.advance(2000);
  expect(ended).toHaveLength(2);

  icon.lastSeconds = now() + 2;
  // Without this the countdown would overwrite the text set next and raise a third event when it
  // ran out.
  icon.hideOddTime();
  icon.oddTimeText = '可領取';
  clock.advance(5000);
  expect([ended.length, textsOf(icon)]).toEqual([2, ['可領取']]);
  icon.removeFromParent();
  await expectNoLeftovers(() => stage.add(make(), { lastSeconds: now() + 99 }));
});

it('gives a tap to the feature of the icon', async () => {
  await enterHud();
  const openWebView = vi.spyOn(WebInterfaceUtil, 'openWebView').mockImplementation(() => {});
  // The address is read at the tap, so it may be set after the icon has gone up.
  ConfigManager.fanPageUrl = 'https://example.org/fans';
  tap(iconUp(Icon.SORT_ID_FB));
  const openMail = vi.fn();
  icons().onTap(Icon.SORT_ID_MAIL, openMail, {});
  tap(iconUp(Icon.SORT_ID_MAIL));
  // One web view with the address, and one call of the mail handler without arguments.
  expect([openWebView.mock.calls, openMail.mock.calls]).toEqual([[['https://example.org/fans']], [[]]]);
});

it("shows a war map's group in place of the activity icons, with what was added before it existed", async () => {
  await enterHud();
  const opened = recordEvents([EventName.OPEN_MELEE_ACTIVE_BOX]);
  // The map has not been entered, so no view exists yet: the id waits in its group and the count
  // with the tip manager.
  bus().emit(EventName.ADD_MELEE_ICON, Icon.ICON_MELEE_BOX);
  bus().emit(EventName.THING_TIP_ADD, { meleeId: Icon.ICON_MELEE_BOX, count: 2 });
  expect(MainUIManager.getInstance().getIcon(Icon.ICON_MELEE_BOX)).toBeUndefined();
  const shown = [];
  for (const mapType of [MAP_TYPE.MELEE, MAP_TYPE.MAIN_CITY, MAP_TYPE.MELEE]) {
    bus().emit(EventName.ENTER_NEW_MAP, { mapType });
    // Folding is a tween, and a folded icon leaves the stage only at its end, so each change of
    // map needs time to settle.
    await settle(3000);
    shown.push([hudIcon(Icon.ICON_MELEE_BOX).onStage, iconUp(Icon.SORT_ID_FB).onStage]);
  }
  expect(shown).toEqual([
    [true, false],
    [false, true],
    [true, false],
  ]);
  const box = hudIcon(Icon.ICON_MELEE_BOX);
  expect([icons().meleeIconInitComplete, textsOf(box)]).toEqual([true, ['2']]);
  tap(box);
  expect(opened).toHaveLength(1);
  // Taking the id out of the group detaches the icon from the row at once.
  bus().emit(EventName.REMOVE_MELEE_ICON, Icon.ICON_MELEE_BOX);
  expect(box.parent).toBeNull();
});
