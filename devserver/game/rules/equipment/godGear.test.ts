/*
 * Checks that awakening armour is refused for each wrong choice of sacrifice or piece. Every case
 * starts its own server and asks once as the rich player.
 */
import { expect, test } from 'vitest';
import { C_BAOJIA_UPGRADE, M_BAG_INIT, M_SYS_HINT } from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

type Piece = [tid: number, step: number];

/** The first step of armour takes one violet piece of armour at step 0. */
test.for<[string, Piece, Piece[]]>([
  ['no sacrifice', [180001, 0], []],
  ['a higher step', [180001, 0], [[180003, 1]]],
  ['a better quality', [180001, 0], [[180002, 0]]],
  ['god equipment as the sacrifice', [180001, 0], [[170003, 0]]],
  ['god equipment as the piece', [170001, 0], [[180003, 0]]],
  ['the piece itself', [180003, 0], [[180003, 0]]],
])('armour is not awakened with %s', async ([, piece, eaten]) => {
  const client = await (await TestServer.start()).play('rich');
  const { list } = only(M_BAG_INIT, client.loginData);
  // Reading the id of the first match throws if the bag lacks the piece, so a case cannot pass
  // merely because its sample is gone.
  const idOf = ([tid, step]: Piece) => list.filter((it) => it.tid === tid && it.upgrade.value === step)[0].id;
  const answer = await client.ask(
    C_BAOJIA_UPGRADE.of({ generalId: 0, baojiaId: idOf(piece), equipEatIdList: eaten.map(idOf) }),
  );
  // The hint must be the whole answer: any push of a changed piece, or a success reply, would fail
  // the case.
  expect(answer).toEqual([expect.any(M_SYS_HINT)]);
});
