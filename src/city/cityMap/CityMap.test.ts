/*
 * Plays the campaign map through the real screens: most steps tap a city or button, or send a GM
 * command, and then wait until loads and clouds are over before they look. The first two tests set
 * the position by hand on sample content, and the others enter a world from a named sample.
 * Between them they cover what follows from the position, the panel and the paging of regions, the
 * order of events after a conquest, the guide with its locked touches, and repeated visits with
 * loads that succeed, fail or are cut short.
 */
import { expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { TouchLock } from '#core/app/TouchLock';
import { log } from '#core/lib/log';
import { RESProxy } from '#core/lib/RESProxy';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, resources, stage } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { C_GM_COMMAND } from '#protocol';
import { pressBelowIcons } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until, untilInWorld } from '#testing/game';
import { expectNoLeftovers, listenersOfTest } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ActivityIconConst } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MainCity } from '../mainCity/MainCity';
import { CityInfoPanel } from './CityInfoPanel';
import { CityMapBuild } from './CityMapBuild';
import { CityState } from './CityMapConst';
import { CityMapManager } from './CityMapManager';
import { CityScene } from './CityScene';
import { RegionPager } from './RegionPager';

const SLOW = { timeout: 180_000 };
const bus = () => GameDispatcher.getInstance();
const manager = () => CityMapManager.getInstance();
const guide = () => GuideManager.getInstance();
const cities = () => shownIn(stage, CityMapBuild);
const panel = () => shownIn(stage, CityInfoPanel)[0];
const isLocked = () => TouchLock.getInstance().isLocked;
/**
 * Both have to hold: the main city is on the stage and the manager no longer counts the map as
 * open.
 */
const isHome = () => shownIn(stage, MainCity).length === 1 && !manager().mapIsPop;

/** Lets the loads end and the clouds pass. */
async function settle(): Promise<void> {
  // Loads are awaited twice, because passing 1200 ms on the clock can start new ones.
  await resources.idle();
  await new Promise((resolve) => setTimeout(resolve));
  clock.advance(1200);
  await resources.idle();
}

async function enter(sample: string) {
  const player = await enterWorld(sample);
  await until(() => FunctionOpenManager.getInstance().openListDataInitComplete);
  await settle();
  return player;
}

async function tapAndSettle(box: Box | undefined): Promise<void> {
  tap(box ?? stage);
  await settle();
}

async function gm(command: string): Promise<void> {
  // Read before the command goes out, since the wait ends when the position differs from it. A
  // command that leaves the position as it was would wait in vain.
  const before = manager().currCityId;
  SocketProxy.getInstance().send(C_GM_COMMAND.of({ command }));
  await until(() => manager().currCityId !== before);
  await settle();
}

const mapButton = () => MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_CITY_MAP);

it('tells from the position what is passed and whether the player is still led', async () => {
  await loadSampleContent();
  const at = (cityId: number) => {
    // Each call moves the shared manager on, so the order of the positions below matters for
    // lastCityId.
    manager().setPosition(1, cityId);
    return [
      manager().getCityIdIsPass(207),
      manager().isGuideCity,
      manager().isGuideGo,
      manager().getReachedRegionIds(),
    ];
  };
  // The same kind of early position counts as guided only after guide 18 is finished, which the
  // next line does.
  expect(at(101)).toEqual([false, false, false, [1]]);
  guide().finishGuide(18);
  // Both special values are covered: -1, no position yet, has nothing passed and no region
  // reached, while 0, all conquered, has everything passed and all four regions. Between 207 and
  // 208 city 207 becomes passed and isGuideGo ends; isGuideCity still holds at 315 and ends by
  // 401.
  expect([-1, 207, 208, 315, 401, 0].map(at)).toEqual([
    [false, true, true, []],
    [false, true, true, [1, 2]],
    [true, true, false, [1, 2]],
    [true, true, false, [1, 2, 3]],
    [true, false, false, [1, 2, 3, 4]],
    [true, false, false, [1, 2, 3, 4]],
  ]);
  // The last position set was 0, so lastCityId is the 401 held before it.
  expect([manager().lastCityId, manager().maxCityId]).toEqual([401, 408]);
  expect([108, 107].map((id) => manager().getRegionIdByCityId(id))).toEqual([1, undefined]);
});

it('leaves nothing running', SLOW, async () => {
  await loadSampleContent();
  manager().setPosition(1, 102);
  const [scene, info] = [new CityScene(), new CityInfoPanel()];
  await expectNoLeftovers(() => {
    LayerManager.sceneLayerAddChild(scene);
    scene.mapView.loadMap();
    return scene;
  });
  await expectNoLeftovers(() => {
    // Index 1 is city 102, the position set above. For another city showState would clear the row
    // of heads.
    info.openPanelByParam(manager().getCityVoListByRegionId(1)[1]);
    info.setCityMasterList([1001, 1002]);
    return info;
  });
});

it('shows the front, tells of its cities, pages the regions and goes home', SLOW, async () => {
  await enter('rich');
  await tapAndSettle(mapButton());
  const states = cities().map((city) => city.cityState);
  // Index 2 is the next city, so its neighbours show one of each other state.
  expect(states.slice(1, 4)).toEqual([CityState.PASS, CityState.NOW, CityState.LOCK]);
  await screenshot('campaign');
  // The fourth city has to end left of the map button, or the button would cover it.
  expect(cities()[3].getStageRect().right).toBeLessThan(mapButton()?.getStageRect().x ?? 0);
  // Activity icons lie over the cities.
  MainUIManager.getInstance().switchUI(false);
  clock.advance(500);
  tap(cities()[3]);
  clock.advance(300);
  expect([panel(), textsOf().includes('請先攻下雁回')]).toEqual([undefined, true]);
  clock.advance(3000);

  await tapAndSettle(cities()[2]);
  // The heads come with the server's reply, some time after the panel is open.
  await until(() => shownIn(panel(), MasterHeadGrid).length === 5);
  await settle();
  await screenshot('campaign-info');
  panel().close();
  // Set up only after the first panel is closed, so its own five defenders are not among the
  // recorded calls.
  const replied = vi.spyOn(CityInfoPanel.prototype, 'setCityMasterList');
  await tapAndSettle(cities()[1]);
  // The reply to this comes after that with the defenders.
  await gm('conquer city');
  // Closes the show of the country war's city that this opens.
  await tapAndSettle(stage);
  // Flattening by two levels leaves just the ids: calls of [[[]], [[]]] give [], while one call
  // with 1001 would give [1001]. So the reply about the next city did not reach the panel of a
  // passed one.
  expect([replied.mock.calls.flat(2), panel().fightBtn.enabled]).toEqual([[], false]);
  await screenshot('campaign-info-passed');
  panel().close();
  await settle();

  const [pager] = shownIn(stage, RegionPager);
  // The front is in region 4, the furthest reached, so there is no page after it.
  expect(pager.nextBtn.visible).toBe(false);
  // Paging back from region 4 meets the regions in this order, each on a stage of another shape.
  for (const [region, width, height] of [
    [3, 1560, 720],
    [2, 1280, 960],
    [1, 1280, 720],
  ]) {
    stage.fit(width, height);
    await tapAndSettle(pager.previousBtn);
    expect(cities()[0].data.regionId).toBe(region);
    await screenshot(`campaign-${region}`);
  }
  MainUIManager.getInstance().switchUI(true);
  await settle();
  await tapAndSettle(mapButton());
  // Region 1 was the last one looked at, yet leaving the map sets the region back to the front.
  expect([isHome(), isLocked(), manager().currRegion]).toEqual([true, false, 4]);
});

it('queues the shows of a conquest before it tells of it, and points lightly at the next city', SLOW, async () => {
  await enter('rich');
  // Sent before the listeners below exist, so this move is not in what they hear.
  await gm('set city 106');
  const heard: unknown[] = [];
  manager().queueExpeOpenShow = () => heard.push('slot');
  manager().queueWarCityShow = (cityId) => heard.push(`war ${cityId}`);
  bus().addEventListener(EventName.UPDATE_CITY_MAP, ({ data }) => heard.push(data));
  await tapAndSettle(mapButton());
  // The position goes from 106 to 107, 313, 314 and 315, and each update tells the city that was
  // left.
  for (const command of ['conquer city', 'set city 313', 'conquer city', 'conquer city']) await gm(command);
  // City 106 opens a slot, and that is queued before its update. City 313 is the last one before
  // the country war and queues nothing; 314 is the first that does.
  expect(heard).toEqual(['slot', 106, 107, 313, 'war 314', 314]);
  expect(guide().guideType).toBe(GuideType.UnLockGuide);
  await screenshot('campaign-pointer');

  const battles: unknown[] = [];
  bus().addEventListener(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, ({ data }) => battles.push(data));
  // The cities count from 0 by id, so index 14 is city 315, the next to conquer.
  await pressBelowIcons(cities()[14]);
  await tapAndSettle(panel().fightBtn);
  expect([battles, panel(), guide().guideType]).toEqual([
    [{ cityId: 315, battleType: 1 }],
    undefined,
    GuideType.NoGuide,
  ]);
});

it('leads an attack through its holes, anew after a lost connection, and locks nobody in', SLOW, async () => {
  const player = await enter('new~steps0-4');
  expect([guide().guideIndex, guide().guideType, shownIn(stage, MainCity)]).toEqual([1, GuideType.LockGuide, []]);
  await screenshot('campaign-guide');
  await tapAndSettle(cities()[0]);
  // City 102 is the one in the hole; a tap on its neighbour has to be swallowed by the lock.
  expect(panel()).toBeUndefined();
  await tapAndSettle(cities()[1]);
  expect([guide().guideIndex, panel().cityVo.id]).toEqual([2, 102]);

  clock.unfreeze();
  await player.control({ do: 'cut' });
  await until(() => !panel());
  await untilInWorld(player);
  await settle();
  // The panel went with the connection, so the guide has to step back from 2 to 1 and point at the
  // city again.
  expect([guide().guideIndex, guide().guideType]).toEqual([1, GuideType.LockGuide]);
  await tapAndSettle(cities()[1]);
  await screenshot('campaign-guide-fight');
  tap(panel().fightBtn);
  clock.advance(300);
  expect([guide().guideType, textsOf().includes('請選擇出戰的武將')]).toEqual([GuideType.LockGuide, true]);
});

it('gives the touches back and keeps no listener over fifty visits, whatever becomes of the load', SLOW, async () => {
  await enter('rich');
  // Bound before the spy replaces the method; otherwise the mock would call itself.
  const load = resources.load.bind(resources);
  vi.spyOn(log, 'warn').mockImplementation(() => {});
  let outcome = 'loads';
  // Reads outcome at each call, so the loop switches it without a new mock. Other resources load
  // as usual even when the maps are refused.
  vi.spyOn(resources, 'load').mockImplementation((name, kind) =>
    outcome === 'fails' && name.includes('map/city/map/') ? Promise.reject(new Error('refused')) : load(name, kind),
  );
  // With isAutoClose the same event opens the map and, when it is already shown, leaves it.
  const toggle = () => bus().emit(EventName.OPEN_CITY_MAP, { isAutoClose: true });
  // Counts on the emitters that outlive a visit, where a listener left behind would add up.
  const listenerCount = () =>
    listenersOfTest.filter(
      ({ live, emitter }) => live && [bus(), stage, clock, RESProxy.getInstance()].some((it) => it === emitter),
    ).length;
  const counts = new Set<number>();
  for (let visit = 0; visit < 50; visit++) {
    outcome = ['loads', 'fails', 'is left early'][visit % 3];
    toggle();
    // A visit that is left early is not awaited, so the second toggle comes while the picture is
    // still on its way.
    if (outcome !== 'is left early') {
      await settle();
      expect([isLocked(), cities().length]).toEqual([false, outcome === 'loads' ? 8 : 0]);
    }
    // After a failure the way home is the button of the alert, not the toggle.
    if (outcome === 'fails') tap(shownIn(Alert.getInstance(), SimpleButton).filter((it) => it.label)[0]);
    else toggle();
    await settle();
    expect([visit, isHome(), isLocked()]).toEqual([visit, true, false]);
    // Visits 0 to 2 run each outcome once and create what is kept for later. From visit 3 on, the
    // count has to stay the same.
    if (visit > 2) counts.add(listenerCount());
  }
  expect(counts.size).toBe(1);
});
