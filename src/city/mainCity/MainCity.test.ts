/*
 * Plays through the main city: which scene or tutorial the start leads to, how the camera pans and
 * fits the stage, and what taps on open, closed and guided buildings do. The cases under 'the
 * start' drive the controller or the scene directly, while those after it enter through enterCity.
 * Animations are stepped with clock.advance, so the amounts of time matter. Results are read from
 * what is shown on the stage, from events on the dispatcher and from a spy in place of
 * OpenLinkUtil.open.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { TouchLock } from '#core/app/TouchLock';
import { clock, Rect, resources, stage } from '#engine';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { drag, screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CityMapManager } from '../cityMap/CityMapManager';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { NamePlate } from '../shared/NamePlate';
import { MainCityEffectLayer } from './ambient/MainCityEffectLayer';
import { MainCity } from './MainCity';
import { MainCityBuildItem } from './MainCityBuildItem';
import { MainCityBuildId } from './MainCityConst';
import { MainCityController } from './MainCityController';
import { MainCityManager } from './MainCityManager';

const SLOW = { timeout: 120_000 };
/**
 * These helpers are functions so that instances and shown items are looked up when a case runs,
 * not when the module loads.
 */
const bus = () => GameDispatcher.getInstance();
const gate = () => FunctionOpenManager.getInstance();
const builds = () => shownIn(stage, MainCityBuildItem);
/**
 * Relies on ids that start at 1 and on items shown in the order of their ids: id 1 is index 0.
 */
const build = (id: MainCityBuildId) => builds()[id - 1];
/**
 * The origin of an item is the middle of its picture, so this point follows the camera and has to
 * be read again after each move.
 */
const middleOf = (id: MainCityBuildId) => build(id).localToStage(0, 0);

/** With the bars and the activity icons folded away, as a player folds them who looks for a building. */
async function enterCity(sample = 'rich'): Promise<void> {
  await enterWorld(sample);
  // The city adds its effect layer only when the background has loaded, so finding the layer shows
  // that the picture is there.
  await until(() => gate().openListDataInitComplete && shownIn(stage, MainCityEffectLayer).length > 0);
  await resources.idle();
  MainUIManager.getInstance().switchUI(false);
  clock.advance(1000);
}

describe('the start', () => {
  beforeEach(loadSampleContent);

  it.each([
    [0, ['map', 'story 44']],
    [1, ['map', 'story 1']],
    [2, ['map']],
    [3, ['map', 'story 3']],
    [4, ['map', 'storyEnd 3']],
    [6, ['map', 'story 6']],
    [7, ['map']],
    [8, ['map', 'story 4']],
    [10, ['map', 'finish 10', 'close 10', 'finish 11', 'close 11']],
    [11, ['map', 'finish 11', 'close 11']],
    [18, ['finish 18']],
  ])('with step %i due raises %j, once the functions are known', (due, expected) => {
    // All events go into one list, so their order is compared as well as their content.
    const raised: string[] = [];
    bus().addEventListener(EventName.OPEN_CITY_MAP, () => raised.push('map'));
    bus().addEventListener(EventName.SHOW_STORY, ({ data }) => raised.push(`story ${data?.index}`));
    bus().addEventListener(EventName.CLOSE_STORY, ({ data }) => raised.push(`storyEnd ${data}`));
    bus().addEventListener(EventName.FINISH_GUIDE, ({ data }) => raised.push(`finish ${data}`));
    bus().addEventListener(EventName.CLOSE_GUIDE, ({ data }) => raised.push(`close ${data}`));
    // Finishes every step before the one that is due: for 3 these are 0, 1 and 2.
    for (let step = 0; step < due; step++) GuideManager.getInstance().finishGuide(step);
    // Makes step 11 due as well, whose row must not fire.
    if (due < 9 && due !== 2) GuideManager.getInstance().finishGuide(10);
    MainCityController.getInstance().gameStartCallBack();
    // Opens the campaign before the functions are reported as known; the next case leaves this out
    // and lands in the main city.
    gate().setFunctionOpen(Fun.FUNOPEN_CITY_MAP);
    bus().emit(EventName.FUNCTION_OPEN_INIT_COMPLETE);
    // Of the steps listed, only 18 is expected to show buildings; the others go to the campaign
    // map.
    expect([raised, builds().length > 0]).toEqual([expected, due > 17]);
  });

  it('falls back on the main city when the campaign is closed', () => {
    MainCityController.getInstance().gameStartCallBack();
    bus().emit(EventName.FUNCTION_OPEN_INIT_COMPLETE);
    expect(shownIn(stage, MainCity)).toHaveLength(1);
  });

  it('leaves nothing running', SLOW, async () => {
    const city = new MainCity();
    await expectNoLeftovers(() => {
      LayerManager.sceneLayerAddChild(city);
      city.loadMap(true);
      return city;
    });
  });
});

it('shows the city at any stage size, pans it, and opens one building for each tap', SLOW, async () => {
  await enterCity();
  expect([TouchLock.getInstance().isLocked, CityMapManager.getInstance().currCityId]).toEqual([false, 403]);
  MainCityManager.getInstance().setBuildBubble(MainCityBuildId.Pub, 1);
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  for (const item of builds()) {
    bus().emit(EventName.MAINCITY_BUILD_SHOW_TO, { id: item.getConfigVo().id });
    // 400 ms outlast the camera's zoom of 300 ms, so the taps below are aimed at a building at
    // rest.
    clock.advance(400);
    tap(item.localToStage(0, 10));
    tap(shownIn(item, NamePlate)[0]);
  }
  // Each building is tapped once on its picture and once on its plate, so its code must come twice
  // in a row; a neighbour that also answered would add a call.
  expect(open.mock.calls.flat()).toEqual(builds().flatMap((it) => [it.getConfigVo().uiCode, it.getConfigVo().uiCode]));

  open.mockClear();
  const { x } = middleOf(MainCityBuildId.MainCity);
  drag({ x: 640, y: 360 }, -200, 0, { holdMs: 300 });
  // The city must follow by more than 150 of the 200 pixels dragged, and the drag must not count
  // as a tap on a building.
  expect([middleOf(MainCityBuildId.MainCity).x < x - 150, open.mock.calls]).toEqual([true, []]);
  for (const [width, height] of [
    [1560, 720],
    [1280, 960],
  ]) {
    stage.fit(width, height);
    // Drags far to the left and down, so that the camera's bounds decide where the city stops.
    drag({ x: 640, y: 400 }, -600, 300, { holdMs: 300 });
    const corner = shownIn(stage, MainCityEffectLayer)[0].localToStage(2324, 0);
    // The city's right edge must end exactly at the stage's right edge and its top must not sink
    // below 0, or a gap would show.
    expect([Math.round(corner.x), corner.y <= 0]).toEqual([width, true]);
  }
});

it.each([
  [1280, 720],
  [1560, 720],
  [1280, 960],
])('opens on %i x %i with every name plate in view and clear of the controls', SLOW, async (width, height) => {
  stage.fit(width, height);
  await enterCity();
  await screenshot(`city-${width}x${height}`);
  const controls = shownIn(stage, SimpleButton).map((button) => button.getStageRect());
  const screen = new Rect(0, 0, width, height);
  const hidden = shownIn(stage, NamePlate).filter((plate) => {
    const rect = plate.getStageRect();
    // A plate counts as in view only with all four corners on the screen; one that is cut off is
    // listed as hidden.
    const isInView = rect.corners.every(({ x, y }) => screen.contains(x, y));
    return !isInView || controls.some((control) => control.intersects(rect));
  });
  // Compares the texts of the hidden plates, so a failure names the buildings concerned.
  expect([builds().length, hidden.flatMap((plate) => textsOf(plate))]).toEqual([12, []]);
});

it('says why a building is closed, and holds its bubble back until it opens', SLOW, async () => {
  await enterCity('new~steps0-20');
  const guild = build(MainCityBuildId.Guild);
  // The bubble is set while the building is still closed, so it has to be remembered and shown
  // later.
  MainCityManager.getInstance().setBuildBubble(MainCityBuildId.Guild, 1);
  tap(middleOf(MainCityBuildId.Guild));
  clock.advance(300);
  expect([textsOf().includes(LanguageUtil.getLanguage(597, 12)), shownIn(guild, ThingTipIcon)]).toEqual([true, []]);
  await screenshot('city-closed');
  // The function is opened before FUNCTION_ADD is sent, so that a refresh on that event already
  // finds it open.
  gate().setFunctionOpen(Fun.FUNOPEN_GUILD);
  bus().emit(EventName.FUNCTION_ADD, Fun.FUNOPEN_GUILD);
  expect(shownIn(guild, ThingTipIcon)).toHaveLength(1);
});

it('points at the building of a running guide after the zoom, and only its hole answers', SLOW, async () => {
  await enterCity();
  const guide = GuideManager.getInstance();
  // Lets exactly one function claim a running guide, whatever the sample's own progress says.
  vi.spyOn(guide, 'checkGuideByFunId').mockImplementation((funId) => funId === Fun.FUNOPEN_DUP_MONEY);
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  const holes: unknown[] = [];
  bus().addEventListener(EventName.SHOW_GUIDE, ({ data }) => holes.push(data?.rect));
  guide.guideIndex = 1;
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.INTERIOR });
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
  // The index has moved from 1 to 2 on the return to the city, but no hole may be shown before the
  // zoom has ended.
  expect([holes, guide.guideIndex]).toEqual([[], 2]);
  await resources.idle();
  clock.advance(790);
  await screenshot('city-clouds');
  clock.advance(500);
  // Exactly one hole is expected, placed by the building's position after the zoom; measured
  // earlier, it would lie elsewhere.
  expect(holes).toEqual([{ ...middleOf(MainCityBuildId.Dub), width: 250, height: 200 }]);
  tap(middleOf(MainCityBuildId.MainCity));
  tap(middleOf(MainCityBuildId.Dub));
  // The tap on the other building, outside the hole, must leave no call, so the guided one's code
  // stands alone.
  expect(open.mock.calls).toEqual([[809]]);
});
