/*
 * Checks the guide steps, the opening of functions and the guide awards by sending requests to a
 * test server and reading its replies. Two of the tests start the server with an extra rule that
 * turns a shop request into a change of level, which lets them move a player up and down at will.
 */
import { expect, test } from 'vitest';
import {
  C_FUNCTION_AWARD,
  C_FUNCTION_OPEN_LIST,
  C_GM_COMMAND,
  C_MARK_GUIDE_STEP,
  C_SHOP_BUY,
  FunctionId,
  M_ADD_FUNCTION_OPEN,
  M_FUNCTION_OPEN_LIST,
  M_GUIDE_STEP_LIST,
} from '#protocol';
import { functionRows } from '../../content/guide/gate/functions';
import { guideRows } from '../../content/guide/gate/guides';
import { numbersOf, only, type TestClient } from '../../testing/TestClient';
import { TestServer } from '../../testing/TestServer';
import { on } from '../feature';
import { setLevel } from '../level';

/** Only a GM can ask for a level, so a request that no test here needs carries it. */
const levels = { name: 'levels', requests: [on(C_SHOP_BUY, (player, { num }) => setLevel(player, num.value))] };
const reach = (level: number) => C_SHOP_BUY.of({ shopId: 0, num: level });

/**
 * Reads the messages of the login, so a step marked later shows up only after playing the name
 * again.
 */
const stepsOf = ({ loginData }: TestClient) => only(M_GUIDE_STEP_LIST, loginData).stepList.map((step) => step.value);
const openOf = async (client: TestClient) =>
  only(M_FUNCTION_OPEN_LIST, await client.ask(C_FUNCTION_OPEN_LIST.of({}))).functionOpenList;

test('a player starts with the steps that the name gives, and keeps each further one once', async () => {
  const server = await TestServer.start();
  expect(stepsOf(await server.play('new'))).toEqual([]);
  expect(stepsOf(await server.play('rich'))).toHaveLength(21);
  // The name asks for steps 0 to 2, 5, and 19 to 99, but the list expected below ends that range
  // at 20.
  const name = 'new~steps0-2,5,19-99~a';
  // Step 3 is sent twice to show that it is kept once, and 77 to show that a step outside the main
  // ones is ignored.
  await (await server.play(name)).ask(...[3, 3, 77].map((step) => C_MARK_GUIDE_STEP.of({ step })));
  // Step 3 comes last because a set keeps the order of insertion and it was added after the
  // starting steps.
  expect(stepsOf(await server.play(name))).toEqual([0, 1, 2, 5, 19, 20, 3]);
});

test('a function opens once, with its level, and stays open', async () => {
  const server = await TestServer.start(levels);
  const rich = await server.play('rich');
  // The functions with level 999 are the ones that even the rich player lacks until a command
  // opens them.
  const onCommand = Object.keys(functionRows)
    .map(Number)
    .filter((id) => functionRows[id].level === 999);
  expect(await openOf(rich)).toHaveLength(Object.keys(FunctionId).length - onCommand.length);
  await rich.ask(C_GM_COMMAND.of({ command: `open function ${onCommand[0]}` }));
  expect((await openOf(rich)).filter((id) => onCommand.includes(id))).toEqual([onCommand[0]]);
  const client = await server.play('new');
  expect(await openOf(client)).not.toContain(FunctionId.FUNOPEN_SMELT);
  // The level passes 8, falls to 1, passes the threshold again with 9 and falls once more. One
  // opening message is expected for all of it, and the function must still be open at level 1.
  const replies = await client.ask(reach(8), reach(1), reach(9), reach(1));
  expect(only(M_ADD_FUNCTION_OPEN, replies).functionId).toBe(FunctionId.FUNOPEN_SMELT);
  expect(await openOf(client)).toContain(FunctionId.FUNOPEN_SMELT);
});

test("a guide's award is given once, and only when its function is open", async () => {
  const client = await (await TestServer.start(levels)).play('new');
  // The guide is found through its function, so the test does not depend on the guide's id.
  const [id] = Object.entries(guideRows).find(([, row]) => row.fun_id === FunctionId.FUNOPEN_SMELT) ?? [];
  const ask = async () => numbersOf(await client.ask(C_FUNCTION_AWARD.of({ id: Number(id) })));
  // At the starting level the function is closed, so the request brings nothing.
  expect(await ask()).toEqual([]);
  await client.ask(reach(8));
  // The elements are awaited from left to right, so the second request is sent after the first has
  // been answered.
  expect([await ask(), await ask()]).toEqual([[17001], []]);
});
