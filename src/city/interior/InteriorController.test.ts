/*
 * Plays the interior from the outside: taps go to what is on the stage, and the checks read the
 * sites, their effects, the messages and the player's money. Each test starts with play, which
 * enters a fresh world and opens the interior. Because requests are answered asynchronously, a
 * test waits with until for the changed state before it checks anything. clock.advance moves the
 * timers and animations here, while player.control moves the time by which constructions end and
 * produce grows.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { TouchLock } from '#core/app/TouchLock';
import { Image } from '#core/lib/Image';
import { log } from '#core/lib/log';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Box, clock, resources, Scroller, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { GuideShowVo } from '#guide/GuideShowVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_BUILD_SPEED_UP, C_TERRITORY } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { expectNoLeftovers, listenersOfTest } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Effect } from '#ui/effect/Effect';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ActivityIconConst } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { InteriorManager } from './InteriorManager';
import { BuildSiteBase } from './map/BuildSiteBase';
import { InteriorMap } from './map/InteriorMap';
import { InteriorScene } from './map/InteriorScene';
import { TileMenu } from './map/TileMenu';
import { BuildAlert } from './panels/BuildAlert';
import { BuildingDetailsPanel } from './panels/BuildingDetailsPanel';
import { BuildingInfoTips } from './panels/BuildingInfoTips';
import { PraetoriumInfoTips } from './panels/PraetoriumInfoTips';
import { SelectBuildPanel } from './panels/SelectBuildPanel';
import { UpgradePanel } from './panels/UpgradePanel';

const bus = () => GameDispatcher.getInstance();
const manager = () => InteriorManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
const curMap = () => MainUIManager.getInstance().curMapType;
/**
 * The headquarters counts as a site too, with id 0. The result is undefined while no such site is
 * shown.
 */
const site = (id: number) => shownIn(stage, BuildSiteBase).filter(({ vo }) => vo.id === id)[0];
const picture = (root: Box, name: string) =>
  shownIn(root, Image).filter(({ source }) => source === `interior_json.${name}_png`)[0];
/**
 * The ids come in the order in which the effects are found, and the checks compare that order too.
 */
const effectsOn = (id: number) =>
  shownIn(site(id), Box).flatMap((box) => (box instanceof Effect ? [box.effectId] : []));
const messages = () => textsOf(LayerManager.msgLayer);
/**
 * With isAutoClose the event leads out only while the scene is on its layer; otherwise the same
 * event would enter.
 */
const leave = () => bus().emit(EventName.ENTER_INTERIOR_SCENE, { isAutoClose: true });

/**
 * Loads are awaited on both sides of the step: what is already under way must be there before time
 * moves, and the step itself can start new loads.
 */
async function settle(ms = 400): Promise<void> {
  await resources.idle();
  clock.advance(ms);
  await resources.idle();
}

async function shoot(name: string): Promise<void> {
  await settle();
  await screenshot(`interior-${name}`);
}

/**
 * Goes through the same link as the game, and waits for the map type because the scene appears
 * only after its files have loaded.
 */
async function enter(): Promise<void> {
  OpenLinkUtil.open(OpenLinkUtil.CODE_INTERIOR);
  await until(() => curMap() === MAP_TYPE.INTERIOR);
  await settle(1200);
}

/**
 * The controller ignores an entry until the function is open, hence the wait before enter. The
 * added requests asks for the commands received so far, so a test can prove that something was or
 * was not sent.
 */
async function play() {
  const player = await enterWorld('rich');
  await until(() => FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_INTERIOR));
  await settle(1200);
  await enter();
  return { ...player, requests: async () => (await player.control({ do: 'status' })).requests };
}

/** Taps a site and, in its menu, the button with that picture. */
function choose(id: number, action: string): void {
  tap(site(id).hitArea);
  clock.advance(200);
  tap(picture(singleton(TileMenu), `menu_${action}`));
}

/**
 * Finds the button by its picture, so the same helper serves every question, whatever its texts
 * say.
 */
const confirm = () =>
  tap(shownIn(singleton(BuildAlert), SimpleButton).filter(({ source }) => source.includes('btn_3'))[0]);

test('a plot is opened, built on and finished for free; the effects tell each step', async () => {
  const player = await play();
  expect(shownIn(stage, BuildSiteBase).flatMap(({ vo }) => effectsOn(vo.id))).toEqual([]);
  await shoot('map');
  tap(site(11).hitArea);
  expect(messages()).toEqual(['官府5級可開墾']);

  // With a single silver coin the refusal has to come before anything is sent, which the list of
  // requests proves. The old amount is put back for the real purchase, so the later check can
  // subtract exactly 40 500.
  const silver = role().silverCoin;
  role().silverCoin = 1;
  tap(site(10).hitArea);
  confirm();
  expect(messages()).toContain('銀兩不足');
  expect(await player.requests()).not.toContain(C_TERRITORY.CMD);
  role().silverCoin = silver;
  tap(site(10).hitArea);
  confirm();
  await until(() => site(10).vo.isActive);
  expect([role().silverCoin, effectsOn(10)]).toEqual([silver - 40_500, [10087]]);

  await settle(3000);
  tap(site(10).hitArea);
  await shoot('select');
  tap(buttonLabelled(singleton(SelectBuildPanel), '建造'));
  await until(() => site(10).vo.finishTime);
  expect([textsOf(site(10))[0], effectsOn(10)]).toEqual(['民居', [10082]]);
  await settle(3000);
  // After three seconds the effect that announced the start has given way to the lasting ones of a
  // building site.
  expect(effectsOn(10)).toHaveLength(7);

  // The house on plot 10 has used up the limit, so a second one is refused. The panel has to stay
  // open so that the player can choose something else.
  tap(site(9).hitArea);
  await settle();
  tap(buttonLabelled(singleton(SelectBuildPanel), '建造'));
  expect([messages(), singleton(SelectBuildPanel).isPop]).toEqual([['此類建築已達上限，請先升級官府'], true]);
  singleton(SelectBuildPanel).close();

  // The first construction is short enough to be finished for nothing. No question is asked, so
  // there is no confirm here, and the gold must be unchanged.
  const gold = role().goldCoin;
  tap(picture(site(10), 'btn4'));
  await until(() => site(10).vo.lv === 1);
  expect([textsOf(site(10)), effectsOn(10), role().goldCoin]).toEqual([['民居1級'], [10081], gold]);
});

test('upgrades end by gold or by the clock, and a speed-up is priced again at its confirm', async () => {
  const player = await play();
  choose(0, 'upgrade');
  await shoot('upgrade-hq');
  expect(textsOf(singleton(UpgradePanel))).toContain('農田+1，民居+1，空地+2');
  tap(picture(singleton(UpgradePanel), 'btn6'));
  await until(() => manager().praetoriumTime);
  choose(4, 'upgrade');
  await shoot('upgrade');
  tap(picture(singleton(UpgradePanel), 'btn6'));
  await until(() => site(4).vo.finishTime);
  // The headquarters and site 4 occupy both queues, so a third upgrade is refused and its panel
  // stays open.
  choose(6, 'upgrade');
  tap(picture(singleton(UpgradePanel), 'btn6'));
  expect([messages(), singleton(UpgradePanel).isPop]).toEqual([['沒有空閒的建造隊列'], true]);
  singleton(UpgradePanel).close();
  await settle(3000);

  // The question is opened while the speed-up still costs gold, and the player has none. Once 3400
  // seconds have passed, less than 300 remain and finishing is free. The confirm can succeed only
  // if the price is worked out again at that moment; the old price would be refused.
  const gold = role().goldCoin;
  role().goldCoin = 0;
  choose(4, 'speed');
  await shoot('alert');
  await player.control({ do: 'advanceClock', seconds: 3400 });
  await until(() => site(4).vo.oddBuildTime < 300);
  // The question is only hidden for the picture of the menu, not closed, because confirm needs it
  // afterwards.
  singleton(BuildAlert).visible = false;
  TileMenu.show(site(7).vo, site(7).x, site(7).y - 50);
  await shoot('building');
  singleton(BuildAlert).visible = true;
  confirm();
  await until(() => site(4).vo.lv === 4);
  expect(effectsOn(4)).toEqual([10080, 10083]);
  role().goldCoin = gold;

  await player.control({ do: 'advanceClock', seconds: 3 * 3600 });
  await until(() => manager().praetoriumLv === 5);
  expect([textsOf(site(0)), effectsOn(0)]).toEqual([['官府5級'], [10080, 10083]]);
  // The single speed-up belongs to site 4, so the headquarters must have reached level 5 by the
  // clock alone.
  expect((await player.requests()).filter((cmd) => cmd === C_BUILD_SPEED_UP.CMD)).toHaveLength(1);
  tap(buttonLabelled(stage, '增加隊列'));
  confirm();
  await until(() => manager().queueNum === 3);
  // The gold was restored before the purchase, so the difference is the 200 for the third queue
  // and nothing else.
  expect([role().goldCoin, textsOf().includes('建造隊列 0/3')]).toEqual([gold - 200, true]);
});

test('produce is collected, the red dot then keeps quiet, and an emptied building can be removed', async () => {
  const player = await play();
  const dot = () => ThingTipManager.getInstance().getFlagValue(ActivityIconConst.ICON_INTERIOR);
  expect(dot()).toBe(1);
  // Removal is refused while produce lies in the building, and accepted after the collection
  // below.
  choose(2, 'remove');
  expect(messages()).toEqual(['請先收取這座建築的產出']);
  tap(picture(site(2), 'icon_1'));
  await until(() => site(2).vo.output === 0);
  expect([messages().at(-1), singleton(TileMenu).onStage]).toEqual(['獲得 銀兩 ×1800', false]);
  choose(2, 'remove');
  expect(textsOf(singleton(BuildAlert))).toContain('30000');
  confirm();
  await until(() => picture(site(2), 'js'));

  // The reward panel is replaced by a recorder, since only its arguments matter: collecting
  // everything gives one list in which the silver of both houses is a single entry of 3600.
  const reward = vi.spyOn(ShowRewardPropPanel, 'showByPropsList').mockImplementation(() => {});
  bus().emit(EventName.GET_INTERIOR_AWARD, { list: [1, 3], auto: true });
  await until(() => dot() === 0);
  expect(reward.mock.calls).toMatchObject([[[{ tid: 100003, count: 3600 }]]]);
  // New produce is there again, yet the dot must stay dark for 15 minutes after the collection.
  // That is 900 seconds: 899 are still within it, and the next 1.6 seconds pass its end. The
  // interior has been left by then, so the dot must not depend on the scene.
  await player.control({ do: 'advanceClock', seconds: 600 });
  await until(() => site(1).vo.output > 0);
  leave();
  clock.advance(899_000);
  expect(dot()).toBe(0);
  clock.advance(1600);
  expect(dot()).toBe(1);
});

test('the map covers every stage, and a tutorial hole lies on the plot', async () => {
  await play();
  const [scroller] = shownIn(LayerManager.sceneLayer, Scroller);
  const [map] = shownIn(stage, InteriorMap);
  const steps: GuideShowVo[] = [];
  bus().addEventListener(EventName.SHOW_GUIDE, ({ data }) => data && steps.push(data), steps);
  // A move without the third argument glides: it is still under way after 360 ms and has arrived
  // by 420.
  map.moveTo(scroller.scrollH + 201, 0);
  clock.advance(360);
  expect(scroller.scrollV).toBeGreaterThan(0);
  clock.advance(60);
  expect(scroller.scrollV).toBe(0);
  // With the third argument the map jumps, so the hole can be computed at once from the scroll
  // position 100, 20.
  map.moveTo(100, 20, true);
  bus().emit(EventName.GUIDE_TO_INTERIOR_TOUCH_TILE, 4);
  const { x, y } = site(4).vo;
  // The map is drawn at 0.64 of its size, and the hole is centred 50 unscaled pixels above the
  // site's foot point. A site at x 1000 would give 640 - 100 = 540 on the screen.
  const hole = { x: x * 0.64 - 100, y: (y - 50) * 0.64 - 20, width: 128, height: 64 };
  for (const key of ['x', 'y', 'width', 'height'] as const) expect(steps[0].rect[key]).toBeCloseTo(hole[key]);
  // Scrolling is locked while the hole is shown, or the plot would slide away from under it. The
  // tap on the plot unlocks it and opens the menu.
  expect(scroller.scrollPolicyH).toBe('off');
  await settle();
  tap(steps[0].rect);
  expect([scroller.scrollPolicyH, singleton(TileMenu).onStage]).toEqual(['auto', true]);
  tap({ x: 1000, y: 180 });
  expect(singleton(TileMenu).onStage).toBe(false);

  for (const [width, height] of [
    [1560, 720],
    [1280, 960],
    [1900, 720],
  ]) {
    stage.fit(width, height);
    // The smaller of the two margins must not be negative, or a strip beside the map would stay
    // bare.
    expect(Math.min(map.width - width, map.height - height)).toBeGreaterThanOrEqual(0);
    map.showCentre();
    await shoot(`${width}x${height}`);
  }
});

test('panels and tips show the state and leave nothing behind', async () => {
  await play();
  // Each row holds the name of the screenshot, the view, what opens it and a text it must show. An
  // empty name takes no screenshot.
  const views: [string, Box, () => void, string][] = [
    ['overview', singleton(BuildingDetailsPanel), () => choose(0, 'overview'), '數量：4/5'],
    ['tip-hq', singleton(PraetoriumInfoTips), () => choose(0, 'info'), '可用土地：10'],
    ['tip', singleton(BuildingInfoTips), () => choose(4, 'info'), '1200/小時'],
    ['', singleton(UpgradePanel), () => choose(4, 'upgrade'), '1200/時+300/時'],
    ['', singleton(SelectBuildPanel), () => tap(site(9).hitArea), '2分'],
    ['', singleton(BuildAlert), () => tap(site(10).hitArea), '40500'],
  ];
  for (const [shot, view, open, text] of views) {
    await expectNoLeftovers(async () => {
      open();
      // The texts are joined so that part of a label is enough to match.
      expect(textsOf(view).join()).toContain(text);
      if (shot) await shoot(shot);
      return view;
    });
  }
});

test('leaving leads back to the campaign map, and a sheet that failed is fetched at the next visit', async () => {
  await play();
  // The interior is now entered from the campaign map, so leaving has to lead there and not to the
  // main city.
  bus().emit(EventName.OPEN_CITY_MAP);
  await until(() => curMap() === MAP_TYPE.CITY_MAP);
  await settle(1200);
  await enter();
  const [scene] = shownIn(stage, InteriorScene);
  const roof = picture(site(0), '0');
  // Both the lookup and the load fail once, and setting the same source again makes the picture
  // run into them. The scene is kept between visits, so the same roof object must recover on the
  // next entry.
  vi.spyOn(resources, 'peekBitmap').mockReturnValueOnce(undefined);
  vi.spyOn(resources, 'loadBitmap').mockRejectedValueOnce(new Error('lost'));
  roof.set({ source: roof.source });
  await settle();
  expect(roof.hasRes).toBe(false);
  leave();
  await until(() => curMap() === MAP_TYPE.CITY_MAP);
  expect(scene.onStage).toBe(false);
  await settle(1200);
  await enter();
  expect(roof.hasRes).toBe(true);
});

test('fifty visits with failing loads give the touches back and leave nothing running', async () => {
  await play();
  // Sounds end in real time, not by the clock.
  vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation(() => {});
  const [scene] = shownIn(stage, InteriorScene);
  // Constructions under way give the scene countdowns and effects to stop at each leaving.
  bus().emit(EventName.UPGRADE_INTERIOR_BUILDING, [0, 4]);
  await until(() => site(4).vo.finishTime);
  leave();
  await settle(2000);
  await expectNoLeftovers(() => enter().then(() => scene), leave);

  // The real load is kept before the spy replaces it. Every seventh load of an interior file is
  // then rejected, the others go through.
  const load = resources.load.bind(resources);
  vi.spyOn(log, 'warn').mockImplementation(() => {});
  let calls = 0;
  vi.spyOn(resources, 'load').mockImplementation((key, kind) =>
    key.includes('interior') && ++calls % 7 === 0 ? Promise.reject(new Error('lost')) : load(key, kind),
  );
  // Counts only listeners on emitters that are not display objects, such as the dispatcher, which
  // outlive a visit.
  const liveListeners = () => listenersOfTest.filter(({ live, emitter }) => live && !('onStage' in emitter)).length;
  const before = liveListeners();
  for (let visit = 0; visit < 50; visit++) {
    // Every fifth load is overtaken by another map.
    const isOvertaken = visit % 5 === 0;
    OpenLinkUtil.open(OpenLinkUtil.CODE_INTERIOR);
    // Emitted right after the entry, so the other map arrives while the interior is still loading.
    // The scene must then never appear.
    if (isOvertaken) bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
    else await until(() => scene.onStage);
    await settle(1200);
    expect([scene.onStage, TouchLock.getInstance().isLocked]).toEqual([!isOvertaken, false]);
    if (!isOvertaken) leave();
    await settle(1200);
    expect([curMap(), scene.onStage, TouchLock.getInstance().isLocked]).toEqual([MAP_TYPE.MAIN_CITY, false, false]);
  }
  // Proves that the visits really loaded: more than 500 calls mean at least 71 failures.
  expect(calls).toBeGreaterThan(500);
  expect(liveListeners()).toBe(before);
});
