/*
 * Plays the mount rules through a real client of the rich player: feeding, flying up and eating
 * pills. Each test starts its own server, so what one uses up is there again for the next.
 * Refusals are told by message numbers, since a refused request is answered by a hint and nothing
 * else.
 */
import { expect, test } from 'vitest';
import {
  C_GENERAL_EQUIP_LIST,
  C_RIDE_STRENTH,
  C_RIDE_UP_QUALITY,
  C_USE_BY_TID,
  M_BAG_INIT,
  M_GENERAL_EQUIP_LIST,
  M_RIDE_STRENTH,
  M_RIDE_UP_QUALITY,
  M_SYS_HINT,
  PropsEquipSubType,
} from '#protocol';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * In the sample outfits this general rides template 160003 at strength 20 and step 5.
 */
const generalId = 1004;
const REFUSED = [M_SYS_HINT.MSG];

async function play() {
  const client = await (await TestServer.start()).play('rich');
  const { list } = only(
    M_GENERAL_EQUIP_LIST,
    await client.ask(C_GENERAL_EQUIP_LIST.of({ type: PropsEquipSubType.HORSE })),
  );
  // Finds a bag piece by template and step, from the list sent at login; later changes to the bag
  // do not show in it.
  const spare = (tid: number, step: number) =>
    only(M_BAG_INIT, client.loginData).list.find((it) => it.tid === tid && it.upgrade.value === step)?.id ?? 0;
  return { client, spare, rideId: list.find((mount) => mount.generalId === generalId)?.id ?? 0 };
}

test('feed carries over levels, and nothing else is eaten', async () => {
  const { client, rideId } = await play();
  const feed = (tid: number, num: number) =>
    client.ask(C_RIDE_STRENTH.of({ generalId, rideId, materialTidList: [{ tid, num }] }));
  // The levels 20 and 21 take 1200 and 1250.
  const { newStrenth, newExp } = only(M_RIDE_STRENTH, await feed(110012, 5));
  // The two levels take 2450 together, so the 50 left show that the feed came to 2500.
  expect([newStrenth.value, newExp]).toEqual([22, 50]);
  expect(numbersOf(await feed(110001, 1))).toEqual(REFUSED);
});

test('a fly-up takes exactly its requirements, in their order, and replies last', async () => {
  const { client, spare, rideId } = await play();
  const fly = async (...materialIdList: number[]) =>
    numbersOf(await client.ask(C_RIDE_UP_QUALITY.of({ generalId, rideId, materialIdList })));
  const [named, free] = [spare(160002, 0), spare(160003, 1)];
  // One piece too few, the right two in the wrong order, a second of too high a step, and a second
  // of the wrong sort. Being refused, these use nothing up, so the same two pieces still work
  // below.
  for (const ids of [[named], [free, named], [named, spare(160003, 2)], [named, spare(160002, 1)]]) {
    expect(await fly(...ids)).toEqual(REFUSED);
  }
  // 17104 divided by 1000 and rounded down is 17, so this keeps the numbers from 17000 to 17999.
  const answer = (await fly(named, free)).filter((number) => Math.floor(number / 1000) === 17);
  // The set drops repeats but keeps the order of first appearance, which proves that the reply
  // comes last.
  expect([...new Set(answer)]).toEqual([17001, 17104, M_RIDE_UP_QUALITY.MSG]);
});

test('the cap holds for each kind of pill', async () => {
  const { client } = await play();
  const eat = async (tid: number, count: number, target = generalId) =>
    numbersOf(await client.ask(C_USE_BY_TID.of({ tid, target, count }))).includes(17104);
  // The calls run one after another on one player: 60 pills fill the cap, one more fails, and
  // another kind still goes down. General 1002 has no mount in the sample outfits, so the last is
  // refused.
  expect([await eat(110018, 60), await eat(110018, 1), await eat(110021, 1), await eat(110021, 1, 1002)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});
