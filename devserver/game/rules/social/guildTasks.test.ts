/*
 * Plays guild tasks and the guild shop through a test server and checks the replies. The requests
 * in each test build on one another: a started task keeps its generals busy, and earlier purchases
 * use up the day's limit, so their order matters.
 */
import { expect, test } from 'vitest';
import {
  C_CONFIRM_CHALLENGE_TASK,
  C_GAIN_GUILD_TASK_AWARD,
  C_GENERAL_REBORN_CANNOT_LIST,
  C_GUILD_SHOP_BUY,
  GuildTaskState,
  M_CONFIRM_CHALLENGE_TASK,
  M_GAIN_GUILD_TASK_AWARD,
  M_GENERAL_REBORN_CANNOT_LIST,
  M_GUILD_SHOP_BUY,
  M_GUILD_TASK_PANEL_INFO,
  M_SYS_HINT,
  GuildResult as Result,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

test('a task takes free generals who meet it, for half a minute, and pays once', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const send = async (taskId: number, ...generalList: number[]) => {
    const reply = await client.ask(C_CONFIRM_CHALLENGE_TASK.of({ taskId, generalList }));
    return only(M_CONFIRM_CHALLENGE_TASK, reply).result.value;
  };
  // For the second task: two of level 40, one with two stars, one of intellect.
  const refused = [
    await send(2, 1010),
    await send(2, 1010, 1010),
    await send(2, 1010, 1004),
    await send(2, 1056, 1002),
    await send(2, 1010, 1003),
    await send(2, 1010, 404),
    await send(404, 1010, 1056),
  ];
  // The set folds seven equal refusals into one value. That the start then succeeds shows that
  // refusals use up nothing, since seven counted attempts would have spent the day's five starts.
  expect([new Set(refused), await send(2, 1010, 1056)]).toEqual([new Set([Result.TASK_REFUSED]), Result.DONE]);
  // Task 2 is already running, so another party cannot start it. The party for task 3 includes
  // 1010, who is still out on task 2.
  expect([await send(2, 1004, 1002), await send(3, 1001, 1004, 1010)]).toEqual([
    Result.TASK_REFUSED,
    Result.TASK_REFUSED,
  ]);
  const busy = only(M_GENERAL_REBORN_CANNOT_LIST, await client.ask(C_GENERAL_REBORN_CANNOT_LIST.of({})));
  expect(busy.generalList.map(({ generalId }) => generalId)).toEqual([1010, 1056]);

  const claim = () => client.ask(C_GAIN_GUILD_TASK_AWARD.of({ taskId: 2 }));
  const awards = (messages: readonly object[]) => messages.filter((it) => it instanceof M_GAIN_GUILD_TASK_AWARD).length;
  expect(awards(await claim())).toBe(0);
  // Thirty seconds are just enough, because a task is due as soon as its end time equals the
  // clock.
  await server.control('rich', { do: 'advanceClock', seconds: 30 });
  const board = only(M_GUILD_TASK_PANEL_INFO, await client.ask());
  // Index 1 is the task with id 2, as ids count from 1. Its generals are free again before the
  // award is claimed.
  expect([board.guildTask[1].state.value, board.generalList]).toEqual([GuildTaskState.CLAIMABLE, []]);
  // The first claim puts a new offer with the same id in this place, so the second finds nothing
  // to claim.
  expect([awards(await claim()), awards(await claim())]).toEqual([1, 0]);
});

test('the guild shop holds to its levels and daily limits', async () => {
  const client = await (await TestServer.start()).play('rich');
  // Gives true for a sale and otherwise the id of the hint, so both outcomes fit into one list.
  const buy = async (id: number, num: number) => {
    const reply = await client.ask(C_GUILD_SHOP_BUY.of({ id, num }));
    const isSold = reply.some((message) => message instanceof M_GUILD_SHOP_BUY);
    return isSold || only(M_SYS_HINT, reply).langId;
  };
  const { notOffered, soldOut } = SHOP_HINTS;
  // Asking for four of item 3 is refused without being counted, so three still fit afterwards, and
  // then one more is too many.
  const cases = [
    await buy(6, 1),
    await buy(3, 4),
    await buy(3, 3),
    await buy(3, 1),
    await buy(1, 99),
    await buy(1, -1),
  ];
  expect(cases).toEqual([notOffered, soldOut, true, soldOut, true, notOffered]);
});
