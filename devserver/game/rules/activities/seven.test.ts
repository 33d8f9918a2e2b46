/*
 * Plays the seven bosses and the seven day targets through a test server, sending the requests a
 * client would and reading the messages that come back. Time is moved on by the GM command 'next
 * day', so the steps of a test build on each other and cannot be reordered.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_BUY_SEVEN_GIFT,
  C_GAIN_KAIFU_SEVEN_DAY_AWARD,
  C_KAIFU_SEVEN_DAY_INFO,
  C_KAIFU_SEVEN_DAY_INFO_5,
  C_SEVEN_BOSS_AWARD,
  M_BATTLE_CALC,
  M_BUY_SEVEN_GIFT,
  M_GAIN_KAIFU_SEVEN_DAY_AWARD,
  M_KAIFU_SEVEN_DAY_INFO,
  M_KAIFU_SEVEN_DAY_INFO_5,
  M_KAIFU_TARGET_UPDATE,
  M_RES_REC_SEVEN_TARGET,
  M_SEVEN_BOSS_PANEL,
  M_SYS_HINT,
  PrepFightBattleConst,
} from '#protocol';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * One digit for each boss in list order: 0 not beaten, 1 award to be claimed, 2 claimed. '2100000'
 * is a claimed first boss and a beaten second one.
 */
const statesIn = ({ infoList }: M_SEVEN_BOSS_PANEL) => infoList.map(({ state }) => state.value).join('');

test('a boss a day, in their order; a beaten one gives its award once', async () => {
  const client = await (await TestServer.start()).play('rich');
  const nextDay = () => client.gm('next day');
  const fight = (cityId: number, result?: BattleSide) =>
    fightBattle(client, { cityType: PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS, cityId, masterId: [1001] }, result);
  const claim = (id: number) => client.ask(C_SEVEN_BOSS_AWARD.of({ id }));
  // A refused fight is still answered with M_BATTLE_CALC, but with a result of 0.
  const isRefused = async (id: number) => only(M_BATTLE_CALC, await fight(id)).result.value === 0;
  expect(statesIn(only(M_SEVEN_BOSS_PANEL, client.loginData))).toBe('0000000');

  // The second boss cannot be fought while the first stands.
  expect(await isRefused(2)).toBe(true);
  // A lost fight changes no progress, so no panel follows and the claim after it is refused.
  expect((await fight(1, BattleSide.DEFENSE)).some((message) => message instanceof M_SEVEN_BOSS_PANEL)).toBe(false);
  expect(await claim(1)).toEqual([expect.any(M_SYS_HINT)]);
  const won = await fight(1);
  expect(statesIn(only(M_SEVEN_BOSS_PANEL, won))).toBe('1000000');
  // The result of the battle has to arrive before the panel that shows the boss as beaten.
  expect(won.findIndex((message) => message instanceof M_BATTLE_CALC)).toBeLessThan(
    won.findIndex((message) => message instanceof M_SEVEN_BOSS_PANEL),
  );
  expect((await claim(1)).at(-1)).toBeInstanceOf(M_RES_REC_SEVEN_TARGET);
  expect(await claim(1)).toEqual([expect.any(M_SYS_HINT)]);

  // Boss 1 is beaten and cannot be fought again; boss 2 is next in line, but its day comes only
  // with the command below.
  for (const id of [1, 2]) expect(await isRefused(id)).toBe(true);
  expect(statesIn(only(M_SEVEN_BOSS_PANEL, await nextDay()))).toBe('2000000');
  expect(statesIn(only(M_SEVEN_BOSS_PANEL, await fight(2)))).toBe('2100000');
});

test('day targets are told when asked for and when they change, and each copy has its own claims and gifts', async () => {
  const client = await (await TestServer.start()).play('rich');
  const ask = async () => only(M_KAIFU_SEVEN_DAY_INFO, await client.ask(C_KAIFU_SEVEN_DAY_INFO.of({})));
  const claim = (id: number) => client.ask(C_GAIN_KAIFU_SEVEN_DAY_AWARD.of({ id }));
  const buy = (giftId: number) => client.ask(C_BUY_SEVEN_GIFT.of({ giftId }));
  // Here the digits mean something else than for the bosses: 0 can be claimed, 1 is not reached, 2
  // is claimed.
  const look = ({ kaifuDay, taskList, hadBuyGift }: M_KAIFU_SEVEN_DAY_INFO) =>
    `${kaifuDay.value}: ${taskList
      .slice(0, 4)
      .map(({ state }) => state.value)
      .join('')}, ${hadBuyGift.length} bought`;
  // Before the list has been asked for, a payment brings no target update.
  expect((await client.gm('pay 300')).some((message) => message instanceof M_KAIFU_TARGET_UPDATE)).toBe(false);
  expect(look(await ask())).toBe('1: 0011, 0 bought');

  expect((await claim(11)).at(-1)).toBeInstanceOf(M_GAIN_KAIFU_SEVEN_DAY_AWARD);
  expect(only(M_BUY_SEVEN_GIFT, await buy(1)).giftId.value).toBe(1);
  for (const id of [11, 13, 21, 99]) expect(await claim(id)).toEqual([expect.any(M_SYS_HINT)]);
  for (const id of [1, 2, 99]) expect(await buy(id)).toEqual([expect.any(M_SYS_HINT)]);

  const changes = (await client.gm('pay 300')).filter((message) => message instanceof M_KAIFU_TARGET_UPDATE);
  expect(changes.map(({ taskInfo }) => taskInfo.count)).toEqual(changes.map(() => 60));
  // The claim turned the first digit from 0 to 2, and the second payment turned the third from 1
  // to 0.
  expect(look(await ask())).toBe('1: 2001, 1 bought');
  // The other copy counts the same payments, but shows neither the claim nor the gift of the
  // first.
  const [other] = await client.ask(C_KAIFU_SEVEN_DAY_INFO_5.of({}));
  expect(other instanceof M_KAIFU_SEVEN_DAY_INFO_5 && look(other)).toBe('1: 0001, 0 bought');
  await client.gm('next day');
  // The new day raises the day number and leaves claims and purchases as they were.
  expect(look(await ask())).toBe('2: 2001, 1 bought');
});
