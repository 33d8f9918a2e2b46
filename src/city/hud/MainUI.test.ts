/*
 * Drives the head-up display by events and taps, moves a clock by hand, and compares positions,
 * alpha, dots and recorded events with worked-out values. The tests start from `enterHud`, except
 * the last, which has to act before the bars exist. The expected numbers follow from the offsets
 * in `MainUI` and the steps and durations in `HudBar` and `IconMotion`, so a change there has to
 * be carried over here.
 */
import { expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { LayerManager } from '#core/app/LayerManager';
import { type Box, clock, Rect, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir, type GuideShowVo } from '#guide/GuideShowVo';
import { shownIn } from '#testing/find';
import { newPlayer, startGame, until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { RoleHead } from '#ui/widgets/RoleHead';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MeleeEnterManager } from '#war/melee/enter/MeleeEnterManager';
import { ActivityIconConst as Icon } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { MainCityBuildId } from '../mainCity/MainCityConst';
import { MainCityManager } from '../mainCity/MainCityManager';
import { MainUI } from './MainUI';

const bus = () => GameDispatcher.getInstance();
const hud = () => MainUIManager.getInstance();
const mainUI = () => shownIn(LayerManager.mainUILayer, MainUI)[0];
/**
 * The switch has its corner at 95 and 92 pixels from the right and lower edges, so this point lies
 * 45 pixels inside it both ways.
 */
const tapSwitch = () => tap({ x: stage.width - 50, y: stage.height - 47 });
const hasDot = (box: Box) => box.children.some((child) => child instanceof ThingTipIcon);

/**
 * The returned list goes on growing with later events, so a test can compare it at several
 * moments.
 */
function recordGuides(): GuideShowVo[] {
  const steps: GuideShowVo[] = [];
  bus().addEventListener(EventName.SHOW_GUIDE, ({ data }) => data && steps.push(data), steps);
  return steps;
}

/** Pictures have a clear margin, so two pixels all round may be shared or cut. */
function expectTidy(count: number): void {
  const views = LayerManager.mainUILayer;
  const controls = [...shownIn(views, SimpleButton), ...shownIn(views, RoleHead)];
  const rects = controls.map((control) => control.getStageRect().grown(-2));
  expect(rects.length).toBeGreaterThanOrEqual(count);
  // On the home maps the world button rests at y -4, and without its margin it begins at -2. The
  // extra height makes up for that start, so the lower limit is still the stage's edge.
  const screen = new Rect(0, -2, stage.width, stage.height + 2);
  for (const [index, rect] of rects.entries()) {
    // The union equals the screen only if the control adds nothing to it, that is, lies wholly
    // inside.
    expect(screen.union(rect), `control at ${rect.x}, ${rect.y} leaves the stage`).toEqual(screen);
    // Comparing with the later ones only checks each pair once and no control against itself.
    expect(rects.slice(index + 1).filter((other) => other.intersects(rect))).toEqual([]);
  }
}

it.each([
  [1280, 720],
  [1560, 720],
  [1280, 960],
])('keeps every control apart and on a stage of %i x %i, folded and unfolded', async (width, height) => {
  await enterHud();
  stage.fit(width, height);
  await settle();
  expectTidy(30 + 11 + 8);
  await screenshot(`hud-${width}x${height}`);
  const bag = hudIcon(Icon.ICON_BAG);
  // The bottom bar starts 97 pixels from the right edge, and its first button sits one step of 96
  // to the left: 1087 on a stage 1280 wide.
  expect(bag.getStageRect()).toMatchObject({ x: width - 97 - 96, y: height - 100 });

  tapSwitch();
  await settle();
  // Folding takes the bar's group off the stage but leaves the buttons in the group, so the bag
  // keeps its parent while it is not to be seen.
  expect([bag.onStage, Boolean(bag.parent), hudIcon(Icon.ICON_FRIEND).onStage]).toEqual([false, true, false]);
  expectTidy(8);
  await screenshot(`hud-${width}x${height}-folded`);
});

it('comes to rest where it belongs after a fold that is reversed midway, and after a resize while folded', async () => {
  await enterHud();
  const places = () => [Icon.ICON_BAG, Icon.ICON_CITY_MAP].map((id) => hudIcon(id).localToStage(0, 0));
  const before = places();
  tapSwitch();
  // A fold takes 300 ms, so the second tap catches the bars two thirds of the way in and sends
  // them back from there.
  clock.advance(200);
  tapSwitch();
  clock.advance(1000);
  expect(places()).toEqual(before);

  bus().emit(EventName.THING_TIP_ADD, { downId: Icon.ICON_FRIEND });
  tapSwitch();
  clock.advance(100);
  // The resize comes 100 ms into the fold and ends it at once, so the bag is off the stage without
  // any further time.
  stage.fit(1560, 720);
  expect(hudIcon(Icon.ICON_BAG).onStage).toBe(false);
  expect(shownIn(mainUI(), SimpleButton).find(({ source }) => source.includes('Swith'))?.hasBubble).toBe(true);
  tapSwitch();
  clock.advance(1000);
  // The bars keep their distance from the right edge, so the 280 pixels between a width of 1280
  // and one of 1560 are added to x alone.
  expect(places()).toEqual(before.map(({ x, y }) => ({ x: x + 280, y })));
});

it('lets a button join in its fixed order, once, and shows it when its picture has landed', async () => {
  await enterHud();
  const { FUNOPEN_SMELT, FUNOPEN_MALL } = FunctionOpenConst;
  const gate = vi.spyOn(FunctionOpenManager.getInstance(), 'isDownIconOpen');
  gate.mockImplementation((id) => id !== Icon.ICON_SMELT && id !== Icon.ICON_MALL);
  mainUI().initOpenList();
  const [smelt, mall, outer] = [Icon.ICON_SMELT, Icon.ICON_MALL, Icon.ICON_EQUIP_MALL].map(hudIcon);
  // With the two gated buttons left out, the outer one is third in the row: 3 steps of 96 to the
  // left.
  expect([mall.parent, outer.x]).toEqual([null, -288]);

  // The second event finds the button in the bar already and must not shift the others again.
  for (const _ of [1, 2]) bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_MALL, isTween: true });
  // The new button takes its place at once, unseen, while the outer one has yet to start its slide
  // from that same spot.
  expect([mall.x, outer.x]).toEqual([-288, -288]);
  clock.advance(1000);
  // A fade that did not wait for the picture would be over after 400 + 300 ms, so an alpha of 0 at
  // 1000 ms shows that the button is held back until it lands.
  expect([mall.alpha, outer.x]).toEqual([0, -384]);

  // The next one pushes it aside while it is still fading in.
  bus().emit(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, { id: FUNOPEN_MALL });
  clock.advance(100);
  mainUI().setBottomBtnOpen(Icon.ICON_SMELT, true, false);
  // This is 380 ms after the join, just short of the 400 ms that the others get to make room, so
  // the new button is still unseen.
  clock.advance(380);
  expect(smelt.alpha).toBe(0);
  clock.advance(400);
  // At 780 ms both the slide and the fade after it are over. The middle button has reached full
  // alpha although the slide stopped its tweens midway, because the fade runs on a target of its
  // own.
  expect([smelt, mall, outer].map(({ x, alpha }) => [x, alpha])).toEqual([
    [-288, 1],
    [-384, 1],
    [-480, 1],
  ]);
  // Joining again must not hide a button that is already shown.
  bus().emit(EventName.FUNCTION_ADD_ICON, { id: FUNOPEN_SMELT, isTween: true });
  expect(smelt.alpha).toBe(1);
});

it('opens what a button stands for, and takes no taps while hidden', async () => {
  await enterHud();
  const opened = recordEvents([EventName.OPEN_EQUIP_MALL_PANEL]);
  bus().emit(EventName.HIDE_MAIN_UI);
  tap(hudIcon(Icon.ICON_EQUIP_MALL));
  clock.advance(150);
  bus().emit(EventName.SHOW_MAIN_UI);
  clock.advance(400);
  // The same tap is repeated below with the display back, to show that it was the hiding which
  // kept the first one from working.
  expect([opened, mainUI().alpha]).toEqual([[], 1]);
  tap(hudIcon(Icon.ICON_EQUIP_MALL));
  expect(opened).toHaveLength(1);
});

it('dresses the world button by map and gives the dots of the way home and of the wars', async () => {
  await enterHud();
  const [world, cityMap] = [Icon.ICON_COUNTRY_WAR, Icon.ICON_CITY_MAP].map(hudIcon);
  // Both flags stay on throughout, so the differences between the rows below come from the map
  // alone.
  vi.spyOn(hud(), 'isFlag', 'get').mockReturnValue(true);
  vi.spyOn(MeleeEnterManager.getInstance(), 'isFlag', 'get').mockReturnValue(true);
  const { MAIN_CITY, CITY_MAP, SAND_TABLE, MELEE, COUNTRY_WAR } = MAP_TYPE;
  const states = [CITY_MAP, MAIN_CITY, SAND_TABLE, MELEE, COUNTRY_WAR].map((mapType) => {
    bus().emit(EventName.ENTER_NEW_MAP, { mapType });
    return [world.x, hasDot(world), hasDot(cityMap), cityMap.onStage];
  });
  // One row for each map in the order of the list above: the world button's x, its dot, the
  // city-map button's dot, and whether that button is on stage. On a width of 1280 the x is 1280 -
  // 145 on the two home maps and 1280 - 140 on the others.
  expect(states).toEqual([
    [1135, true, true, true],
    [1135, true, false, true],
    [1140, false, false, false],
    [1140, false, false, true],
    [1140, true, false, true],
  ]);
  await settle(3000);
  await screenshot('hud-war');
  expectTidy(9 + 11 + 8);
  // The country war was entered last, and from there the world button leads home.
  tap(world);
  expect(hud().curMapType).toBe(MAIN_CITY);
});

it('puts a notice on a building as its bubble, and on a button as a dot with its count', async () => {
  await enterHud();
  const bubble = () => MainCityManager.getInstance().getBuildRedBubble(MainCityBuildId.Pub);
  for (const downId of [Icon.ICON_PUB, Icon.ICON_MALL]) bus().emit(EventName.THING_TIP_ADD, { downId, count: 3 });
  // The count of 3 is written on the button only; the building's bubble stands at 1.
  expect([bubble(), textsOf(hudIcon(Icon.ICON_MALL))]).toEqual([1, ['3']]);
  for (const downId of [Icon.ICON_PUB, Icon.ICON_MALL]) bus().emit(EventName.THING_TIP_REMOVE, { downId });
  expect([bubble(), hasDot(hudIcon(Icon.ICON_MALL))]).toEqual([0, false]);
});

it('unfolds the bars for a tutorial arrow, whose hole lies on the button; over a battle there is none', async () => {
  await enterHud();
  stage.fit(1560, 720);
  const steps = recordGuides();
  hud().closeAllUI();
  bus().emit(EventName.GUIDE_TO_SHORT_ICON, { cusIcon: Icon.ICON_BAG });
  expect(steps).toEqual([]);
  hud().setUIShow();
  tapSwitch();
  clock.advance(1000);
  bus().emit(EventName.GUIDE_TO_MAIN_CITY, { isLock: false });
  bus().emit(EventName.GUIDE_TO_ROLE_ICON, { cusDir: ArrowDir.UP, showMsg: '看看武將' });
  // The bars were folded by the tap, yet the holes lie at the unfolded places. Their x and y are
  // the button's corner plus half its size of 94 x 91. The first is one step of 94 up the right
  // bar, the second two steps of 96 along the bottom bar.
  expect(steps).toMatchObject([
    { rect: { x: 1460 + 47, y: 630 - 94 + 45.5, width: 94, height: 91 }, lockView: false },
    { rect: { x: 1463 - 192 + 47, y: 620 + 45.5 }, lockView: true, arrowDir: ArrowDir.LEFT_UP },
  ]);
  await settle();
  await screenshot('hud-guide');
  const opened = recordEvents([EventName.OPEN_MASTER_DETAIL_PANEL]);
  tap(hudIcon(Icon.ICON_ROLE));
  expect(opened).toHaveLength(1);
});

it('has the world level from the login, and asks for a name after the third story only while that is due', async () => {
  await enterHud();
  expect(hud().worldLevel).toBe(60);
  const opened = recordEvents([EventName.OPEN_CHANGE_NAME_PANEL]);
  bus().emit(EventName.CLOSE_STORY, 3);
  vi.spyOn(GuideManager.getInstance(), 'checkNeedGuide').mockImplementation((step) => step === 3);
  // Of three closings only the last may open the panel: the first came before step 3 was due, and
  // story 2 is the wrong one.
  for (const story of [2, 3]) bus().emit(EventName.CLOSE_STORY, story);
  expect(opened).toHaveLength(1);
});

it('leaves nothing running while a battle hides it', async () => {
  await enterHud();
  const view = mainUI();
  // The display starts out hidden, so that showing and hiding it makes a full round.
  hud().closeAllUI();
  const show = () => {
    hud().setUIShow();
    return view;
  };
  await expectNoLeftovers(show, () => hud().closeAllUI());
});

it('asks for the world level at the start and after a lost connection', async () => {
  const player = await enterHud();
  await until(() => hud().worldLevel > 0);
  // Back to 0, so that the wait below can end only when the level has been set anew.
  hud().worldLevel = 0;
  clock.unfreeze();
  await player.control({ do: 'cut' });
  await until(() => hud().worldLevel > 0);
});

it('keeps the count of a notice that comes before the bars exist', async () => {
  await startGame(newPlayer());
  const notify = () => bus().emit(EventName.THING_TIP_ADD, { downId: Icon.ICON_MALL, count: 4 });
  // The listener has to be in place before the player's data arrive, which is why this test starts
  // the game itself.
  GameManager.getInstance().once(GameManager.GOT_PLAYER_DATA, notify);
  await until(() => hud().mainuiInitComplete);
  expect(textsOf(hudIcon(Icon.ICON_MALL))).toEqual(['4']);
});
