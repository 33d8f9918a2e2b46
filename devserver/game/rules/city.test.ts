/*
 * Checks city tax, worn frames and political searches by sending protocol requests to a test
 * server. `play` starts a server of its own for one account, and the account's name picks the
 * starting state. Time is moved by `wait`, so the exact end times in the assertions depend on no
 * real clock. Most checks read the answer of a single request, since a step that succeeds changes
 * what the next one may do.
 */
import { expect, test } from 'vitest';
import {
  C_GAIN_CITY_TAX,
  C_PLAYER_CHANGE_FRAME,
  C_POLITICAL_LEVY_AWARD,
  C_REQ_POLITICAL_UPGRADE,
  C_USE_ACTIVE_FRAME,
  M_PLAYER_FRAME_PANEL,
  M_PLAYER_UPDATE_ATTR_INT,
  M_POLITICAL_LEVY_INFO,
  M_RES_POLITICAL_AWARD,
  M_SYS_HINT,
  M_TAX_PANEL,
  UpdateAttrConst,
} from '#protocol';
import { PLAYER_HINTS as HINTS } from '../../content/city/player/texts';
import { only } from '../../testing/TestClient';
import { START_TIME, TestServer } from '../../testing/TestServer';

const DAY = 24 * 3600;
const hintIn = (messages: unknown[]) => only(M_SYS_HINT, messages).langId;

async function play(account: string) {
  const server = await TestServer.start();
  const client = await server.play(account);
  // Moves the server's clock, then asks without a request, so that the messages which the passing
  // time has caused can be checked.
  const wait = async (seconds: number) => {
    await server.control(account, { do: 'advanceClock', seconds });
    return client.ask();
  };
  return { client, wait };
}

test('tax is free after each wait, else costs ever more gold, and starts anew each day', async () => {
  const { client, wait } = await play('new~a');
  const collect = () => client.ask(C_GAIN_CITY_TAX.of({ taxType: 1 }));
  // The free collections left, the paid ones left and the time of the next free one, in that
  // order.
  const silverIn = (messages: unknown[]) => {
    const [tax] = only(M_TAX_PANEL, messages).taxInfo;
    return [tax.leftFreeTime.value, tax.leftCostTime.value, tax.nextGainTime];
  };
  // One of three free collections is used, and the next has to wait 600 seconds. The requests that
  // follow fall within that wait, so they are paid for.
  expect(silverIn(await collect())).toEqual([2, 10, START_TIME + 600]);
  // 10 + 20 + 30 + 40 is all the gold of a new player.
  for (const left of [9, 8, 7, 6]) expect(silverIn(await collect())[1]).toBe(left);
  expect(hintIn(await collect())).toBe(HINTS.lacksGold);
  // The end of the wait clears the time but gives back no paid collection. A new day restores both
  // counts, to 3 and 10.
  expect(silverIn(await wait(600))).toEqual([2, 6, 0]);
  expect(silverIn(await wait(DAY))).toEqual([3, 10, 0]);
});

test('a frame must be owned, adds up its time, and comes off when that ends', async () => {
  const { client, wait } = await play('rich~a');
  const wear = C_PLAYER_CHANGE_FRAME.of({ newFrame: 2 });
  const activate = (frameId: number) => client.ask(C_USE_ACTIVE_FRAME.of({ frameId }));
  expect(hintIn(await client.ask(wear))).toBe(HINTS.notOwned);
  expect(hintIn(await activate(1))).toBe(HINTS.ownedForEver);
  await activate(2);
  // The clock stands still between the two activations, so the second adds its 7 days to the 7
  // still to run.
  expect(only(M_PLAYER_FRAME_PANEL, await activate(2)).playerFrameList[1].time).toBe(START_TIME + 14 * DAY);
  await client.ask(wear);
  // The new day pushes an attribute of its own.
  await wait(14 * DAY - 1);
  // The last second is waited by itself, so that this message tells of the frame alone: its value
  // falls back to 0.
  const [change] = only(M_PLAYER_UPDATE_ATTR_INT, await wait(1)).attrList;
  expect([change.key.value, change.value]).toEqual([UpdateAttrConst.HEAD_FRAME, 0]);
});

test('searches pile up to their limit and pay once; an upgrade needs the level', async () => {
  const { client, wait } = await play('rich~a');
  // City 101 is named twice on purpose: the award below must still be that of 5 searches, 5 *
  // 1200, and not twice as much.
  const collect = C_POLITICAL_LEVY_AWARD.of({ isAllGet: 0, cityIdList: [101, 101] });
  expect(only(M_POLITICAL_LEVY_INFO, await wait(DAY)).levyList[0].count.value).toBe(5);
  expect(only(M_RES_POLITICAL_AWARD, await client.ask(collect)).awardList[0].count).toBe(5 * 1200);
  expect(hintIn(await client.ask(collect))).toBe(HINTS.nothingFound);
  const novice = await play('new~a');
  // A new player stands for one whose level is too low, as the rich one would not be refused for
  // it.
  expect(hintIn(await novice.client.ask(C_REQ_POLITICAL_UPGRADE.of({})))).toBe(HINTS.levelTooLow);
});
