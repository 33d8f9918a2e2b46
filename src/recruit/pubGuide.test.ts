/*
 * Plays the tutorial from its sixth story through the first draw to the next city, and checks that
 * one draw is made even when the connection drops around it. The Pupil acts on the guide's stops
 * and records them in its trail, which the tests compare with the expected way. Roster and map are
 * checked last, once the guide has moved on.
 */
import { expect, it } from 'vitest';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { StoryConst } from '#guide/story/StoryConst';
import { C_PUB_DRAW, PubType } from '#protocol';
import { enterWorld, type TestPlayer, until } from '#testing/game';
import { settle } from '#testing/hud';
import { reconnect } from '#testing/property';
import { Pupil } from '#testing/tutorial';
import { PubManager } from './data/PubManager';

const FIRST_DRAWN = 1003;
const AT_THE_DRAW = 'hole 6.4';
const AT_THE_THIRD_CITY = 'hole 7.1';
const WHOLE_WAY = ['story 6', 'hole 6.1', 'hole 6.2', 'hole 6.3', AT_THE_DRAW, 'hole 7.0', AT_THE_THIRD_CITY];

/**
 * The trail is cleared first, so the list covers this leg alone. Following ends on reaching the
 * stop, before it enters the trail, so its name is appended here.
 */
async function followTo(stop: string, pupil: Pupil): Promise<string[]> {
  pupil.trail.clear();
  await pupil.follow(() => pupil.stop?.name === stop);
  return [...pupil.trail, stop];
}

function expectOneDrawAndOnTheMap(): void {
  expect(MasterManager.getInstance().getIdListByTid(FIRST_DRAWN)).toEqual([FIRST_DRAWN]);
  expect(MainUIManager.getInstance().curMapType).toBe(MAP_TYPE.CITY_MAP);
}

/**
 * The cut is set up before the tap, so that it meets the draw's own request. Waiting until no cut
 * is pending keeps the caller from reconnecting too early.
 */
async function loseRequest(player: TestPlayer, pupil: Pupil): Promise<void> {
  await player.control({ do: 'cutAt', at: C_PUB_DRAW.CMD });
  pupil.stop?.act();
  await until(async () => (await player.control({ do: 'status' })).pendingCuts.length === 0);
}

/**
 * A free count of 0 shows that the draw was made; the caller then reconnects before the result is
 * confirmed.
 */
async function loseResult(_: TestPlayer, pupil: Pupil): Promise<void> {
  pupil.stop?.act();
  await until(() => PubManager.getInstance().getRemainFreeTimes(PubType.Top) === 0);
}

// A lost request leaves the free draw unspent, so the story leads the whole way again. After a
// lost result there is nothing to draw with, and the guide goes from the story to the third city.
it.each([
  ['the request', loseRequest, WHOLE_WAY],
  ['the result', loseResult, ['story 6', AT_THE_THIRD_CITY]],
])('leads to one first draw, though %s is lost with the connection', async (_, mishap, rest) => {
  const pupil = new Pupil();
  const player = await enterWorld('new~steps0-5');
  await followTo(AT_THE_DRAW, pupil);
  await mishap(player, pupil);
  await reconnect(player);
  expect(await followTo(AT_THE_THIRD_CITY, pupil)).toEqual(rest);
  expectOneDrawAndOnTheMap();
});

it('points a player who is at home straight at the tavern', async () => {
  const [pupil, bus] = [new Pupil(), GameDispatcher.getInstance()];
  await enterWorld('new~steps0-5');
  await followTo('hole 6.2', pupil);
  // The player is already in the city here, so the repeated story has no need of the stop that
  // leads home.
  bus.emit(EventName.CLOSE_GUIDE);
  await settle();
  bus.emit(EventName.SHOW_STORY, { index: StoryConst.STORY_INDEX_6 });
  expect(await followTo(AT_THE_THIRD_CITY, pupil)).toEqual(WHOLE_WAY.filter((stop) => stop !== 'hole 6.1'));
  expectOneDrawAndOnTheMap();
});
