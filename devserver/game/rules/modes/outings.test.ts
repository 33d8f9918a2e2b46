/*
 * Plays journeys and retreats against a test server with the requests a client would send, and
 * checks the messages that come back. Each test starts its own server, so no journey, retreat or
 * used finish carries over from one test to the other. Time is moved by advancing the server's
 * clock, and a question without a request then fetches what that has set off.
 */
import { expect, test } from 'vitest';
import type { RequestMessage } from '#core/codec/index';
import {
  C_GAIN_GENERAL_JOURNEY_AWARD,
  C_GENERAL_REBORN_CANNOT_LIST,
  C_GENERAL_TOWER_POINT,
  C_START_GENERAL_JOURNEY,
  C_START_GENERAL_TOWER,
  C_TOWER_CANCEL_TRAIN,
  M_GAIN_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_EXCHANGE_3,
  M_GENERAL_JOURNEY_INFO,
  M_GENERAL_REBORN_CANNOT_LIST,
  M_GENERAL_TOWER_INFO,
  M_GENERAL_TOWER_POINT,
  M_START_GENERAL_JOURNEY,
  M_START_GENERAL_TOWER,
  M_SYS_HINT,
  MasterUseCode,
} from '#protocol';
import { OUTING_HINTS } from '../../../content/modes/outingsRows';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const ACCOUNT = 'rich~outings';
/** Grey, and so of no use in a retreat. */
const BEGINNER = 1046;

const journeyOf = (selectSecond: number, generalList: number[]) =>
  C_START_GENERAL_JOURNEY.of({ selectSecond, generalList });
const retreatOf = (generalList: number[]) => C_START_GENERAL_TOWER.of({ generalList });

/**
 * `wait` must name the same account as `play`. It moves the clock first and asks afterwards, so
 * its answer holds what the update sent.
 */
async function play() {
  const server = await TestServer.start();
  const client = await server.play(ACCOUNT);
  return {
    client,
    ask: (request: RequestMessage) => client.ask(request),
    wait: async (seconds: number) => {
      await server.control(ACCOUNT, { do: 'advanceClock', seconds });
      return client.ask();
    },
  };
}

test('a journey takes owned generals for a minute to an hour, and pays when it is over', async () => {
  const { ask, wait } = await play();
  const starts = async (seconds: number, generals: number[]) =>
    only(M_START_GENERAL_JOURNEY, await ask(journeyOf(seconds, generals))).result.value;
  // In turn: a second too short, a second too long, nobody, one general twice, an id that is not
  // owned, and six generals where even a player with all cities has five slots.
  const refused: [number, number[]][] = [
    [59, [1001]],
    [3601, [1001]],
    [120, []],
    [120, [1001, 1001]],
    [120, [1001, 999_999]],
    [120, [1001, 1002, 1004, 1006, 1007, 1010]],
  ];
  for (const [seconds, generals] of refused) expect(await starts(seconds, generals), `${seconds}: ${generals}`).toBe(0);
  // General 1002 is free. The second start fails because one journey is already under way.
  expect([await starts(240, [1001, 1010]), await starts(240, [1002])]).toEqual([1, 0]);
  const busy = only(M_GENERAL_REBORN_CANNOT_LIST, await ask(C_GENERAL_REBORN_CANNOT_LIST.of({}))).generalList;
  expect(busy.map(({ generalId, errorId }) => [generalId, errorId.value])).toEqual([
    [1001, MasterUseCode.OUTING],
    [1010, MasterUseCode.OUTING],
  ]);
  expect(numbersOf(await ask(C_GAIN_GENERAL_JOURNEY_AWARD.of({})))).not.toContain(M_GAIN_GENERAL_JOURNEY_AWARD.MSG);
  const over = only(M_GENERAL_JOURNEY_INFO, await wait(240));
  // 240 seconds are four minutes, so two full stretches with two different finds.
  expect([over.journeyState.value, over.awardNum.value]).toEqual([2, 2]);
  const paid = await ask(C_GAIN_GENERAL_JOURNEY_AWARD.of({}));
  expect(only(M_GAIN_GENERAL_JOURNEY_AWARD, paid).journeyAward).toHaveLength(2);
  // The activities of the journeys count its seconds on top of five hours.
  expect(only(M_GENERAL_JOURNEY_EXCHANGE_3, paid).totalJoinTime).toBe(18_240);
});

test('a retreat that ends early pays in full: the first for nothing, three more a day for gold', async () => {
  const { client, ask, wait } = await play();
  const starts = async (...generals: number[]) =>
    only(M_START_GENERAL_TOWER, await ask(retreatOf(generals))).result.value;
  // The refused start leaves no retreat behind, and ending none sends nothing at all.
  expect([await starts(BEGINNER), await ask(C_GENERAL_TOWER_POINT.of({}))]).toEqual([0, []]);
  const left: number[] = [];
  for (let retreat = 0; retreat < 4; retreat++) {
    expect(await starts(1001)).toBe(1);
    const answer = await ask(C_GENERAL_TOWER_POINT.of({}));
    const order = numbersOf(answer).filter((it) => it === M_GENERAL_TOWER_INFO.MSG || it === M_GENERAL_TOWER_POINT.MSG);
    expect(order).toEqual([M_GENERAL_TOWER_INFO.MSG, M_GENERAL_TOWER_POINT.MSG]);
    // 50 + 50 + 100 + 200 = 400 for one general. On a day of the general's camp it is 480, hence
    // no exact number.
    expect(only(M_GENERAL_TOWER_POINT, answer).generalPointList[0].pointNum).toBeGreaterThanOrEqual(400);
    left.push(only(M_GENERAL_TOWER_INFO, answer).leftImmediatelyTimes.value);
  }
  // The free first one does not count against the three of the day.
  expect(left).toEqual([3, 2, 1, 0]);
  await starts(1001);
  // The refusal leaves the retreat running, so it has to be cancelled before another can start.
  expect(only(M_SYS_HINT, await ask(C_GENERAL_TOWER_POINT.of({}))).langId).toBe(OUTING_HINTS.cannotFinish);
  expect(only(M_GENERAL_TOWER_INFO, await ask(C_TOWER_CANCEL_TRAIN.of({}))).pointState.value).toBe(0);
  await starts(1001);
  expect(only(M_GENERAL_TOWER_INFO, await wait(480)).pointState.value).toBe(2);
  // This one has run its full time, so collecting works although no finish is left.
  await ask(C_GENERAL_TOWER_POINT.of({}));
  await starts(1001);
  expect(only(M_GENERAL_TOWER_INFO, await client.gm('finish outing')).pointState.value).toBe(2);
});
