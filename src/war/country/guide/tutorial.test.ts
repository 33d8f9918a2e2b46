/*
 * Plays the country war's tutorial with a simulated player and checks that the client keeps the
 * battle to itself until the lesson ends. Each test starts through begin, lets the Pupil follow
 * the lesson until a condition holds, and then looks at what is shown, what is locked and which of
 * the scripted commands have reached the server. The tests differ in how the lesson ends: by
 * victory and the officers' part, by closing the guide, for want of food, or by leaving the map.
 */
import { expect, test, vi } from 'vitest';
import { PrepFightCountryWarManager } from '#battle/prebattle/kinds/deployment/PrepFightCountryWarManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { ServerSocket, ServerSoketState } from '#core/net/ServerSocket';
import { clock } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import {
  C_COUNTRY_WAR_BATTLE_FIELD,
  C_COUNTRY_WAR_DETAIL,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_ENTER,
  C_WATCH_COUNTRY_WAR,
  CityState,
} from '#protocol';
import { isShown, playUntil } from '#testing/dungeons';
import type { TestPlayer } from '#testing/game';
import { general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { reconnect } from '#testing/property';
import { selection } from '#testing/selection';
import { Pupil } from '#testing/tutorial';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { CountryWarManager } from '../CountryWarManager';
import { FightSceneUI } from '../field/FightSceneUI';
import { CountryWarResultPanel } from '../panels/CountryWarResultPanel';
import { GuideCountryWarManager } from './GuideCountryWarManager';

const BEGINNER = 'rich~steps0-18,20';
const [CITY, OTHER_CITY] = [3, 8];
/** What the client answers itself until the battle is won. */
const SCRIPTED = [C_COUNTRY_WAR_ENTER, C_COUNTRY_WAR_DETAIL, C_COUNTRY_WAR_BATTLE_FIELD, C_COUNTRY_WAR_DISPOSE].map(
  ({ CMD }) => CMD,
);

const bus = () => GameDispatcher.getInstance();
const guides = () => GuideManager.getInstance();
const isLocked = () => !LayerManager.sceneLayer.touchChildren;
const isSimulating = () => ServerSocket.getInstance().serverState === ServerSoketState.CONNECT;
const cityState = () => CountryWarManager.getInstance().getCityVo(CITY)?.state;

async function begin(): Promise<[Pupil, TestPlayer]> {
  const pupil = new Pupil();
  return [pupil, await enterHud(BEGINNER)];
}

/** Those of the four that have reached the server. */
async function reached({ control }: TestPlayer): Promise<number[]> {
  // The filter runs over SCRIPTED and not over the requests, so the result has the order of
  // SCRIPTED and names a command once, however often it was sent. The tests can therefore compare
  // it with toEqual.
  const { requests } = await control({ do: 'status' });
  return SCRIPTED.filter((cmd) => requests.includes(cmd));
}

/** The tutorial is over, the player is free, and the server hears of the war again. */
async function expectHandedBack(player: TestPlayer): Promise<void> {
  expect([guides().needToGuide(19), isLocked(), isSimulating()]).toEqual([false, false, false]);
  // During the lesson the city is FIGHTING, as the last test checks, so SAFE shows that the
  // scripted state is gone.
  await playUntil(() => cityState() === CityState.SAFE);
  // The last test shows that C_COUNTRY_WAR_ENTER goes out without these events; they are here to
  // bring out the other three commands, so that the comparison below can find all four.
  bus().emit(EventName.REQ_COUNTRY_WAR_DETAIL, CITY);
  bus().emit(EventName.ENTER_COUNTRY_WAR_CITY, OTHER_CITY);
  await playUntil(() => isShown(FightSceneUI));
  bus().emit(EventName.COUNTRY_WAR_DISPOSE, { cityId: OTHER_CITY, side: 1, list: [] });
  await settle();
  expect(await reached(player)).toEqual(SCRIPTED);
}

test('leads through a battle that the client fights alone, a lost connection included, and on to the officers', async () => {
  const [pupil, player] = await begin();
  await pupil.follow(
    () => isShown(CountryWarResultPanel),
    async ({ name }) => {
      // The connection breaks in the middle of the lesson, so the rest of the trail below also
      // proves that the battle goes on after it.
      if (name === 'story 30') await reconnect(player);
    },
  );
  expect([await reached(player), CountryWarManager.getInstance().reports.size]).toEqual([[], 0]);
  // Taken before the officers' part, so that the gain can be measured after it.
  const merit = general(1004).officerExp;
  await pupil.follow(() => guides().needToGuideJueWei);
  // The order of the stops counts, but 'hole 19.0' is dropped first, so it may turn up anywhere.
  expect([...pupil.trail].filter((stop) => stop !== 'hole 19.0')).toEqual([
    ...[23, 24, 25, 26, 27, 29, 30, 32].map((story) => `story ${story}`),
    ...['notice', 'story 33', 'story 34', 'hole .0', 'story 40', 'story 36'],
  ]);
  expect(general(1004).officerExp).toBeGreaterThan(merit);
  await pupil.follow(() => !pupil.hole && PopPanelManager.getInstance().openPanels.length > 0);
  await settle();
  PopPanelManager.getInstance().closeAll();
  expect([guides().needToGuideJueWei, isLocked(), (await player.control({ do: 'status' })).requests]).toEqual([
    false,
    false,
    expect.arrayContaining([C_WATCH_COUNTRY_WAR.CMD]),
  ]);
});

test('an army that comes after two minutes still wins', async () => {
  const [pupil, player] = await begin();
  await pupil.follow(() => pupil.trail.has('story 27'));
  // Two minutes pass in 120 steps of 1000 ms and not in one jump, so that the battle can go on
  // second by second.
  for (let second = 0; second < 120; second++) clock.advance(1000);
  const { attackers, defenders } = GuideCountryWarManager.getInstance().middleLane;
  // With no attacker ahead the front defender keeps walking, but moveArmies moves it only while
  // its cell is above 2. It must therefore stand on cell 2, with the first cell still free for the
  // late army.
  expect([attackers.length, defenders[0].armyCell]).toEqual([0, 2]);
  await pupil.follow(() => pupil.trail.has('story 34'));
  await pupil.follow(() => !pupil.stop?.name.startsWith('story'));
  bus().emit(EventName.CLOSE_GUIDE);
  await expectHandedBack(player);
});

test('a player who cannot pay for the army is let go', async () => {
  const [pupil, player] = await begin();
  // Only the getter is replaced, with a price of 1e9 that the player cannot meet; the rest of the
  // manager works as usual.
  vi.spyOn(PrepFightCountryWarManager.getInstance(), 'costFood', 'get').mockReturnValue(1e9);
  await pupil.follow(() => pupil.trail.has('story 29') && !pupil.stop);
  selection.close();
  await settle();
  expect([isShown(FightSceneUI), pupil.stop]).toEqual([false, undefined]);
  await expectHandedBack(player);
});

test('leaving the map ends the lesson, and the next entry begins it anew', async () => {
  const [pupil, player] = await begin();
  await pupil.follow(() => pupil.trail.has('story 26'));
  expect([cityState(), isLocked()]).toEqual([CityState.FIGHTING, true]);
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: MAP_TYPE.COUNTRY_WAR });
  // Nothing is awaited after the event, so lock, simulation and field must all be gone by the time
  // emit returns.
  expect([isLocked(), isSimulating(), isShown(FightSceneUI)]).toEqual([false, false, false]);
  await playUntil(() => cityState() === CityState.SAFE);
  expect(await reached(player)).toEqual([C_COUNTRY_WAR_ENTER.CMD]);
  await pupil.follow(() => isShown(FightSceneUI));
  // The second lesson must start from its initial values, with nothing carried over from the one
  // that was broken off.
  expect(GuideCountryWarManager.getInstance()).toMatchObject({ haseDispose: false, npcNum: 1, isGuiding: true });
});
