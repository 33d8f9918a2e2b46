/*
 * Fights and claims through the protocol to check the dungeons whose stages lie in a row: award
 * tiers, the trial's boxes, the tower mall's stock and the expedition. The rich account brings
 * passed stages along, and `set dungeon` moves a kind to a given stage. Whether something worked
 * is mostly read from the kind of message that comes back.
 */
import { expect, test } from 'vitest';
import {
  AttConst,
  PrepFightBattleConst as Battle,
  BattleSide,
  C_BATTLE_GO_FIGHT,
  C_DUP_EXPEDITION_INFO,
  C_DUP_RESET,
  C_GAIN_DUP_SHILIAN_AWARD,
  C_GAIN_DUP_TAOFA_AWARD,
  C_STEP_TOWER_SHOP_BUY,
  DupConst,
  M_BATTLE_CALC,
  M_BATTLE_READY,
  M_DUP_EXPEDITION_INFO,
  M_DUP_UPDATE,
  M_GAIN_DUP_TAOFA_AWARD,
  M_STEP_TOWER_SHOP_BUY,
} from '#protocol';
import { DUNGEON_HINTS } from '../../../content/dungeons/hubs/limits';
import { MATERIAL } from '../../../content/generals/rows';
import { fightBattle, fightRound } from '../../../testing/battles';
import { hintsIn, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const play = async () => (await TestServer.start()).play('rich');
const masterId = [1001];

test('a tier is given when it is reached, and once', async () => {
  const client = await play();
  const results: number[] = [];
  // In turn: a tier whose stage is not passed, one that does not exist, one that is earned, and
  // the same again after it was paid.
  for (const awardId of [2, 99, 1, 1]) {
    results.push(only(M_GAIN_DUP_TAOFA_AWARD, await client.ask(C_GAIN_DUP_TAOFA_AWARD.of({ awardId }))).result.value);
  }
  expect(results).toEqual([0, 0, 1, 0]);
});

test('the trial goes on only after its box is claimed', async () => {
  const client = await play();
  // A refused fight brings no record update, so the presence of that message shows that the win
  // counted.
  const isFought = async () =>
    (await fightBattle(client, { cityType: Battle.BATTLE_TYPE_DUP_TRIAL, cityId: 23005, masterId })).some(
      (it) => it instanceof M_DUP_UPDATE,
    );
  // The rich account has passed the trial's first chapter, and the box of its last stage is still
  // unclaimed.
  expect(await isFought()).toBe(false);
  await client.ask(C_GAIN_DUP_SHILIAN_AWARD.of({ dupId: 23004 }));
  expect(await isFought()).toBe(true);
});

test('the tower mall sells by the chapter of the furthest city passed', async () => {
  const client = await play();
  const isSoldAt = async (place: number) => {
    // The place is the stage to be fought next: 9 means eight stages passed, and 10 means nine.
    // The item comes on sale with the ninth.
    await client.gm(`set dungeon 15 ${place}`);
    return (await client.ask(C_STEP_TOWER_SHOP_BUY.of({ id: 23, num: 1 }))).some(
      (it) => it instanceof M_STEP_TOWER_SHOP_BUY,
    );
  };
  expect([await isSoldAt(9), await isSoldAt(10)]).toEqual([false, true]);
});

test('a defender of the expedition who has fallen stays fallen', async () => {
  const client = await play();
  // Tells for each defender listed whether his present health is given as 0. The list is empty
  // when no fight has left its mark on the stage.
  const fallen = async () =>
    only(M_DUP_EXPEDITION_INFO, await client.ask(new C_DUP_EXPEDITION_INFO())).generalInfo.map(({ attr }) =>
      attr.some(({ key, value }) => key.value === AttConst.ATTR_HP_NOW && value === 0),
    );
  const request = { cityType: Battle.BATTLE_TYPE_DUP_EXPEDITION, cityId: 8003, masterId };
  const begin = async () => only(M_BATTLE_READY, await client.ask(C_BATTLE_GO_FIGHT.of(request)));
  await client.gm('set dungeon 8 3');
  expect(await fallen()).toEqual([]);
  const ready = await begin();
  // Two rounds of one fight: the first fells a defender, and the second is lost, which ends the
  // fight with the stage not passed.
  for (const result of [BattleSide.ATTACK, BattleSide.DEFENSE]) await fightRound(client, ready, { result });
  expect(await fallen()).toEqual([true, false]);
  // One won round is enough now, because the second fight meets only the defender who was left.
  // The win passes the stage, and the list is empty again.
  await fightRound(client, await begin(), { result: BattleSide.ATTACK });
  expect(await fallen()).toEqual([]);
});

test('the expedition begins again once a day, and pays a first award once', async () => {
  const client = await play();
  const reset = () => client.ask(C_DUP_RESET.of({ dupType: DupConst.TYPE_EXPEDITION }));
  // The gold entries among a win's awards. Stages give gold as a first award here, so an empty
  // list means that it was paid before.
  const goldOf = async (cityId: number) => {
    const request = { cityType: Battle.BATTLE_TYPE_DUP_EXPEDITION, cityId, masterId };
    const { award } = only(M_BATTLE_CALC, await fightBattle(client, request));
    return award.filter(({ tid }) => tid === MATERIAL.gold).map(({ count }) => count);
  };
  await client.gm('set dungeon 8 2');
  expect(await goldOf(8002)).toEqual([10]);
  const { curlDup, maxDup, resetTimes } = only(M_DUP_UPDATE, await reset()).dupInfo;
  // The reset goes back to the first stage but keeps the furthest one, 8002, and uses up the day's
  // only reset.
  expect([curlDup.value, maxDup.value, resetTimes.value]).toEqual([8001, 8002, 0]);
  // 8001 and 8002 were passed before the reset and pay no gold again; 8003 is passed for the first
  // time.
  expect([await goldOf(8001), await goldOf(8002), await goldOf(8003)]).toEqual([[], [], [10]]);
  expect(hintsIn(await reset())).toEqual([DUNGEON_HINTS.limitReached]);
});
