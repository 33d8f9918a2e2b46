/*
 * Sends recruit requests to a started test server through a test client and compares the messages
 * that come back. The first test covers requests that must be turned down, the second the order of
 * messages after a draw and what a nearly full roster does to it.
 */
import { expect, test } from 'vitest';
import * as wire from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { PUB_HINTS } from '../../../content/recruit/pubTexts';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { Normal, Top } = wire.PubType;
const draw = (pubId: number, buyTimes: number) => wire.C_PUB_DRAW.of({ pubId, buyTimes });
const claim = (scoreId: number) => wire.C_PUB_SCORE_AWARD.of({ pubId: Top, scoreId });

test('a refusal is a hint and nothing else', async () => {
  const client = await (await TestServer.start()).play('rich');
  // Prepares the refusals below: award 1 is now claimed, and the ten draws use up the items that
  // the same draw would need again.
  await client.ask(claim(1), draw(Normal, 10));
  for (const [request, langId] of [
    [claim(1), PUB_HINTS.alreadyClaimed],
    [claim(2), PUB_HINTS.scoreTooLow],
    [draw(Normal, 10), PUB_HINTS.tooFewItems],
    [draw(Top, -3), PUB_HINTS.tooFewItems],
    [wire.C_PUB_SUPER_SCORE.of({ superType: 1, itemTid: 211004 }), PUB_HINTS.scoreTooLow],
  ] as const) {
    const replies = await client.ask(request);
    expect([replies.length, only(wire.M_SYS_HINT, replies).langId]).toEqual([1, langId]);
  }
});

test('the result comes before the generals, and recruit-all stops at a full roster', async () => {
  const client = await (await TestServer.start()).play('rich');
  const order = [wire.M_PUB_DRAW, wire.M_ADD_GENERAL, wire.M_BAG_UPDATE, wire.M_PUB_DATA].map(({ MSG }) => MSG);
  // Other messages may come in between, as the filter drops them, but these four must each come
  // once and in this order.
  expect(numbersOf(await client.ask(draw(Top, 10))).filter((it) => order.includes(it))).toEqual(order);

  // Places still free after the ten generals just drawn. Adding all but three of them leaves room
  // for exactly three, which is what the draw with `buyTimes` 0 then brings.
  const room = LIMITS.rosterSize - 10 - only(wire.M_GENERAL_DATA, client.loginData).generalInfo.length;
  await client.ask(...Array(room - 3).fill(wire.C_GM_COMMAND.of({ command: 'add new general 1005' })));
  expect(only(wire.M_PUB_DRAW, await client.ask(draw(Normal, 0))).generalId).toHaveLength(3);
  expect(only(wire.M_SYS_HINT, await client.ask(draw(Normal, 0))).langId).toBe(REFUSAL.rosterFull);
});
