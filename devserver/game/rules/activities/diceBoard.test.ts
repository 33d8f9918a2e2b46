/*
 * Plays one roll, then lets a day pass, to show that the old board stays, locked, until the client
 * asks for the board again.
 */
import { expect, test } from 'vitest';
import {
  C_DICE_INFO,
  C_DICE_ROLL,
  C_UPDATE_DICE_LOG,
  M_DICE_INFO,
  M_DICE_ROLL,
  M_UPDATE_PRI_DICE_LOG,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('a new day holds the board back until the client asks for it', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const look = (replies: Awaited<ReturnType<typeof client.ask>>) => {
    const { resetType, freeNum, pos } = only(M_DICE_INFO, replies);
    return [resetType.value, freeNum.value, pos.value];
  };
  expect(look(await client.ask(C_DICE_INFO.of({})))).toEqual([0, 2, 1]);
  const { value, stepList } = only(M_DICE_ROLL, await client.ask(C_DICE_ROLL.of({})));
  // The figure starts on square 1, so a throw of 3 lists squares 2, 3 and 4.
  expect(stepList.map(({ index }) => index.value)).toEqual(Array.from({ length: value.value }, (_, i) => i + 2));
  const ownNews = async () => only(M_UPDATE_PRI_DICE_LOG, await client.ask(C_UPDATE_DICE_LOG.of({}))).logList.length;
  // News is handed out once: one entry for each square that gave something, then none.
  expect([await ownNews(), await ownNews()]).toEqual([stepList.filter((it) => it.awardList.length > 0).length, 0]);

  await server.control('rich', { do: 'advanceClock', seconds: 24 * 3600 });
  // Nothing is requested here; the board arrives by itself at midnight, marked 1, with one free
  // roll left and the figure where it stood.
  expect(look(await client.ask())).toEqual([1, 1, value.value + 1]);
  // Rolling on the old board is refused.
  expect((await client.ask(C_DICE_ROLL.of({}))).some((reply) => reply instanceof M_DICE_ROLL)).toBe(false);
  expect(look(await client.ask(C_DICE_INFO.of({})))).toEqual([0, 2, 1]);
});
