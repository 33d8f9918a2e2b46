/*
 * Plays the wheel and the shop of the second journey copy through a test server: draws, log,
 * refreshes, purchases, and refusals once the activity has ended. The draws are random, so the
 * checks hold whether or not the top prize was won. Score and clock carry over from step to step.
 */
import { expect, test } from 'vitest';
import {
  C_BUY_GENERAL_SHOP_2,
  C_JOURNEY_TURN_DRAW_2,
  C_JOURNEY_TURN_LOG_2,
  C_JOURNEY_TURN_REFRESH_2,
  M_BUY_GENERAL_SHOP_2,
  M_JOURNEY_TURN_DRAW_2,
  M_JOURNEY_TURN_INFO,
  M_JOURNEY_TURN_INFO_2,
  M_JOURNEY_TURN_LOG_2,
  M_JOURNEY_TURN_REFRESH_2,
  M_SYS_HINT,
} from '#protocol';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * Compared with the whole answer, so a refusal must bring one hint and nothing else.
 */
const hint = [expect.any(M_SYS_HINT)];

test('draws take their items and score, the top prize is won once in a set, and refusals have no reply', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const draw = (times: number) => client.ask(C_JOURNEY_TURN_DRAW_2.of({ times }));
  // Two is not a number of draws that the wheel offers.
  expect(await draw(2)).toEqual(hint);
  const tens = [await draw(10), await draw(10)];
  for (const replies of tens) {
    const { awardList, bingoId } = only(M_JOURNEY_TURN_DRAW_2, replies);
    expect([awardList.length, bingoId.value > 0]).toEqual([10, true]);
    // Other messages may come first, but the result and then the new state of the wheel must close
    // the answer.
    expect(numbersOf(replies).slice(-2)).toEqual([M_JOURNEY_TURN_DRAW_2.MSG, M_JOURNEY_TURN_INFO_2.MSG]);
  }
  // Of the 25 items 7 are left.
  expect(await draw(10)).toEqual(hint);
  const { myScore, turnAwardList } = only(M_JOURNEY_TURN_INFO_2, tens[1]);
  // The first place of the wheel holds the top prize.
  const top = turnAwardList[0].award[0].tid;
  const won = tens
    .flatMap((replies) => only(M_JOURNEY_TURN_DRAW_2, replies).awardList)
    .filter(({ tid }) => tid === top);
  // 260 is 60 to begin with and 10 for each of 20 draws. A state of 1 means the top prize is still
  // there, so none was won; 0 means it was won exactly once.
  expect([myScore, won.length]).toEqual([260, 1 - turnAwardList[0].state.value]);
  expect(only(M_JOURNEY_TURN_INFO, client.loginData).myScore).toBe(60);
  const { logList } = only(M_JOURNEY_TURN_LOG_2, await client.ask(C_JOURNEY_TURN_LOG_2.of({})));
  // The two tens made here stand before three older entries of one item each.
  expect(logList.map(({ awardList }) => awardList.length)).toEqual([10, 10, 1, 1, 1]);

  const refresh = () => client.ask(C_JOURNEY_TURN_REFRESH_2.of({}));
  const free = await refresh();
  expect(numbersOf(free)).toEqual([M_JOURNEY_TURN_REFRESH_2.MSG, M_JOURNEY_TURN_INFO_2.MSG]);
  // Whatever was won before, a refresh puts the top prize back.
  expect(only(M_JOURNEY_TURN_INFO_2, free).turnAwardList[0].state.value).toBe(1);
  // A second refresh right away brings more messages than the free one; after an hour it is free
  // again.
  expect(numbersOf(await refresh()).length).toBeGreaterThan(2);
  await server.control('rich', { do: 'advanceClock', seconds: 3600 });
  // An empty request comes between, so that messages caused by the clock do not mix with those of
  // the refresh.
  await client.ask();
  expect(numbersOf(await refresh())).toEqual(numbersOf(free));

  const buy = (id: number, num = 1) => client.ask(C_BUY_GENERAL_SHOP_2.of({ id, num }));
  // Article 4 costs 50 of the 260, and the same purchase is refused a second time below.
  expect(only(M_BUY_GENERAL_SHOP_2, await buy(4))).toMatchObject({ myScore: 210 });
  for (const [id, num] of [
    [4, 1],
    [7, 1],
    [2, 0],
    [99, 1],
  ])
    expect(await buy(id, num)).toEqual(hint);
  // Ends the activity at once, after which buying, refreshing and drawing are all refused.
  await client.gm('set activity end 138 0');
  for (const ask of [() => buy(2), refresh, () => draw(1)]) expect(await ask()).toEqual(hint);
});
