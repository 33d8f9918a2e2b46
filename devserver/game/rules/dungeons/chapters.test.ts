import { expect, test } from 'vitest';
import {
  AttConst,
  PrepFightBattleConst as Battle,
  BattleSide,
  C_BATTLE_GO_FIGHT,
  C_DUP_EXPEDITION_INFO,
  C_GAIN_DUP_SHILIAN_AWARD,
  C_GAIN_DUP_TAOFA_AWARD,
  C_GM_COMMAND,
  C_STEP_TOWER_SHOP_BUY,
  M_BATTLE_READY,
  M_DUP_EXPEDITION_INFO,
  M_DUP_UPDATE,
  M_GAIN_DUP_TAOFA_AWARD,
  M_STEP_TOWER_SHOP_BUY,
} from '#protocol';
import { fightBattle, fightRound } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const play = async () => (await TestServer.start()).play('rich');
const masterId = [1001];

test('a tier is given when it is reached, and once', async () => {
  const client = await play();
  const results: number[] = [];
  for (const awardId of [2, 99, 1, 1]) {
    results.push(only(M_GAIN_DUP_TAOFA_AWARD, await client.ask(C_GAIN_DUP_TAOFA_AWARD.of({ awardId }))).result.value);
  }
  expect(results).toEqual([0, 0, 1, 0]);
});

test('the trial goes on only after its box is claimed', async () => {
  const client = await play();
  const isFought = async () =>
    (await fightBattle(client, { cityType: Battle.BATTLE_TYPE_DUP_TRIAL, cityId: 23005, masterId })).some(
      (it) => it instanceof M_DUP_UPDATE,
    );
  expect(await isFought()).toBe(false);
  await client.ask(C_GAIN_DUP_SHILIAN_AWARD.of({ dupId: 23004 }));
  expect(await isFought()).toBe(true);
});

test('the tower mall sells by the chapter of the furthest city passed', async () => {
  const client = await play();
  const isSoldAt = async (place: number) => {
    await client.ask(C_GM_COMMAND.of({ command: `set dungeon 15 ${place}` }));
    return (await client.ask(C_STEP_TOWER_SHOP_BUY.of({ id: 23, num: 1 }))).some(
      (it) => it instanceof M_STEP_TOWER_SHOP_BUY,
    );
  };
  expect([await isSoldAt(9), await isSoldAt(10)]).toEqual([false, true]);
});

test('a defender of the expedition who has fallen stays fallen', async () => {
  const client = await play();
  const fallen = async () =>
    only(M_DUP_EXPEDITION_INFO, await client.ask(new C_DUP_EXPEDITION_INFO())).generalInfo.map(({ attr }) =>
      attr.some(({ key, value }) => key.value === AttConst.ATTR_HP_NOW && value === 0),
    );
  const request = { cityType: Battle.BATTLE_TYPE_DUP_EXPEDITION, cityId: 8003, masterId };
  const begin = async () => only(M_BATTLE_READY, await client.ask(C_BATTLE_GO_FIGHT.of(request)));
  await client.ask(C_GM_COMMAND.of({ command: 'set dungeon 8 3' }));
  expect(await fallen()).toEqual([]);
  const ready = await begin();
  for (const result of [BattleSide.ATTACK, BattleSide.DEFENSE]) await fightRound(client, ready, { result });
  expect(await fallen()).toEqual([true, false]);
  await fightRound(client, await begin(), { result: BattleSide.ATTACK });
  expect(await fallen()).toEqual([]);
});
