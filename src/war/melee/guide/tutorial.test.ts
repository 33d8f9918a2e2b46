/*
 * Plays the tutorial in the running game through a `Pupil` that follows its stories and holes, and
 * checks what `MeleeManager` holds and which requests have reached the server. One test goes
 * through to the won city; two break off, in the fight and on a march; the last tries countries
 * and tables without a route. The first three end in `expectHandedBack()`, which proves that no
 * timer or scripted answer outlives the tutorial.
 */
import { expect, test } from 'vitest';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { ServerSocket, ServerSoketState } from '#core/net/ServerSocket';
import { stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import {
  C_ENTER_MELEE_CITY,
  C_ENTER_MELEE_TABLE,
  C_MELEE_DISPOSE,
  C_MELEE_MOVE,
  MeleeCityState,
  MeleeGeneralState,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { isShown, playUntil } from '#testing/dungeons';
import type { TestPlayer } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { reconnect } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { Pupil } from '#testing/tutorial';
import { recordData } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { MeleeFightPanel } from '../fight/MeleeFightPanel';
import { MeleeManager } from '../MeleeManager';
import { guideRoute } from './guideRoute';

/**
 * The fight takes 11 s and the check after it waits 12 s more, far beyond the default limit of
 * vitest.
 */
const LONG = { timeout: 240_000 };
const BEGINNER = 'rich~steps0-19';
/** The rich player is of Shu. */
const [SHU, WEI, YAN] = [2, 1, 4];
/**
 * Have to agree with the route of country 2 in `guideRoute`.
 */
const [GATE, ENEMY_GATE] = [11, 27];
/** What the client answers itself while the tutorial runs. */
const SCRIPTED = [C_ENTER_MELEE_TABLE, C_MELEE_DISPOSE, C_ENTER_MELEE_CITY, C_MELEE_MOVE].map(({ CMD }) => CMD);

const melee = () => MeleeManager.getInstance();
const guides = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const enter = () => bus().emit(EventName.ENTER_MELEE_SCENE);
const isOnMap = () => MainUIManager.getInstance().curMapType === MAP_TYPE.MELEE;
const enemyGate = () => melee().getCityVo(ENEMY_GATE);
/**
 * True as soon as one general is on the road.
 */
const isMarching = () => melee().generalList.some(({ state }) => state === MeleeGeneralState.MOVE);

async function begin(): Promise<[Pupil, TestPlayer]> {
  const player = await enterHud(BEGINNER);
  const pupil = new Pupil();
  enter();
  return [pupil, player];
}

/** Those of the four that have reached the server. */
async function reached({ control }: TestPlayer): Promise<number[]> {
  const { requests } = await control({ do: 'status' });
  // Keeps the order of `SCRIPTED` and drops repeats, so the result can be compared with `SCRIPTED`
  // whatever order the requests came in.
  return SCRIPTED.filter((cmd) => requests.includes(cmd));
}

/**
 * Does the one thing that following the holes does not: picks the generals and confirms them.
 */
async function placeGenerals(pupil: Pupil): Promise<void> {
  await pupil.follow(() => selection.isOpen);
  selection.pick(...FIVE);
  selection.confirm();
}

/** Nothing scripted is left, the player is free, and the server hears of the melee again. */
async function expectHandedBack(player: TestPlayer): Promise<void> {
  const { serverState } = ServerSocket.getInstance();
  const { openPanels } = PopPanelManager.getInstance();
  expect([melee().isGuideIng, serverState, openPanels]).toEqual([false, ServerSoketState.CLOSE, []]);
  expect([LayerManager.sceneLayer.touchChildren, LayerManager.guideLayer.children]).toEqual([true, []]);
  // The real server knows of no placed generals, so an empty list shows that its answer has
  // replaced the scripted one.
  await playUntil(() => melee().generalList.length === 0);
  // Longer than its fight.
  await settle(12_000);
  // A timer left over from the scripted fight would have changed the country, the state or the log
  // by now.
  expect(enemyGate()).toMatchObject({ country: WEI, state: MeleeCityState.CALM });
  expect(melee()).toMatchObject({ fightCityId: 0, attFightList: [], fightLogList: [] });

  // The entry request went out with the handing back; these three events bring the other requests.
  // If an answer were still scripted, its request would be missing from the list below.
  bus().emit(EventName.SEND_MELEE_DISPOSE, FIVE);
  bus().emit(EventName.SEND_GENERAL_MOVE, { cityId: GATE, list: FIVE });
  bus().emit(EventName.SEND_MELEE_CITY_FIGHT_INFO);
  await settle();
  expect(await reached(player)).toEqual(SCRIPTED);
}

test('leads from the guild to a won city, while the client plays the server', LONG, async () => {
  const [pupil, player] = await begin();
  // Recorded from here on, so its length tells `follow` whether a new hole has come.
  const holes = recordData(EventName.SHOW_GUIDE);
  /** With a picture of each hole on the way. */
  const follow = async (isDone: () => boolean) => {
    // Each round remembers how many holes there were, follows until one more shows or the goal is
    // reached, and takes a picture only in the first case.
    for (let seen = holes.length; !isDone(); seen = holes.length) {
      await pupil.follow(() => isDone() || (pupil.hole && holes.length > seen));
      if (!isDone()) await screenshot(`melee-guide-${holes.length}`);
    }
  };
  await follow(() => selection.isOpen);
  // Closed without a choice, to see that the tutorial leads back to the selection and does not
  // march with nobody.
  selection.close();
  await pupil.follow(() => selection.isOpen);
  selection.pick(...FIVE);
  selection.confirm();
  await follow(() => isShown(MeleeFightPanel));
  expect(enemyGate()).toMatchObject({ country: WEI, state: MeleeCityState.FIGHT });
  const lines = () => [melee().attFightList, melee().defFightList, melee().fightLogList].map(({ length }) => length);
  // Five attackers, the three of the garrison, and no duel decided yet.
  expect(lines()).toEqual([5, 3, 0]);
  const notices = watchNotices();
  tap(singleton(MeleeFightPanel).gBtnClose ?? stage);
  // The tap lands on the shield, so the message comes and the panel stays open.
  expect([notices(), isShown(MeleeFightPanel)]).toEqual([['雙方正在交戰，請稍候'], true]);
  await settle(3000);
  await screenshot('melee-guide-duel');
  await settle(3000);
  // After 6 s the first defender, beaten at 3 s, has left at 4.5 s. The second leaves only at 7.5
  // s, so two remain and the log has one entry.
  expect(lines()).toEqual([5, 2, 1]);
  await screenshot('melee-guide-fight');
  await pupil.follow(() => pupil.trail.has('story 76'));
  // At the story of the victory the city has changed hands, yet the guide still counts as needed,
  // because `FINISH_GUIDE` follows only after that story. The server has heard of none of it.
  expect([enemyGate()?.country, guides().needToGuide(20), await reached(player)]).toEqual([SHU, true, []]);
  await pupil.follow(() => !guides().needToGuide(20));
  // The holes leave a single entry, at the place of the first one.
  expect([...pupil.trail]).toEqual([
    ...['story 70', 'story 71', 'hole 20.0'],
    ...[72, 73, 74, 75, 76].map((story) => `story ${story}`),
  ]);
  await expectHandedBack(player);
  await screenshot('melee-guide-end');
});

test('a connection that is lost in its fight ends it, and the next entry begins it anew', LONG, async () => {
  const [pupil, player] = await begin();
  await placeGenerals(pupil);
  await pupil.follow(() => isShown(MeleeFightPanel));
  await reconnect(player);
  await expectHandedBack(player);
  // The player stays on the map, and the tutorial is still due because it was not finished.
  expect([isOnMap(), guides().needToGuide(20)]).toEqual([true, true]);
  bus().emit(EventName.ENTER_MELEE_SCENE, { isAutoClose: true });
  enter();
  // The new run begins without the generals chosen in the broken one.
  expect([melee().isGuideIng, melee().generalList]).toEqual([true, []]);
});

test('leaving the map in the midst of a march ends it', LONG, async () => {
  const [pupil, player] = await begin();
  await placeGenerals(pupil);
  // Stops on the road, while the timer for the arrival is still pending.
  await pupil.follow(isMarching);
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: MAP_TYPE.MELEE });
  await expectHandedBack(player);
  expect(guides().needToGuide(20)).toBe(true);
});

test('only the countries whose cities and roads the tables have get a tutorial', async () => {
  await enterHud(BEGINNER);
  // 0, 4 and 5 have no entry in the routes.
  expect([0, 1, 2, 3, 4, 5].filter(guideRoute)).toEqual([1, 2, 3]);
  const { guildVo } = GuildManager.getInstance();
  if (guildVo) guildVo.country = YAN;
  enter();
  await playUntil(isOnMap);
  // The guide itself is still due, so it is the country alone that keeps the tutorial from
  // starting.
  expect([melee().isGuideIng, guides().checkNeedGuide(20)]).toEqual([false, true]);
  // Without roads even a country with a route gets none.
  melee().parseConfigRoadData({});
  expect(guideRoute(SHU)).toBeUndefined();
});
