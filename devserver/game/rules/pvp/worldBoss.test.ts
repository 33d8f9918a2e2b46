/*
 * Plays the world boss through the client's messages, with the server's clock moved by hand. The
 * tests share play, which starts a new server and gives helpers to read the panel, fight and let
 * time pass. They follow the boss through wounds, death and return, then the pushes in his room,
 * and last the army and the states a GM can set.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_BOSS_PANEL_INFO,
  C_GENERAL_CFG,
  C_PLAYER_ENTER_WORLD_BOSS,
  C_PLAYER_LEAVE_WORLD_BOSS,
  C_RESET_CD_TIME,
  C_SELECT_GENERAL,
  M_BATTLE_CALC,
  M_BOSS_CHANGE_DATA,
  M_BOSS_HURT_RANK_LIST,
  M_BOSS_PANEL_INFO,
  M_CHALLENGE_WORLD_BOSS,
  M_GENERAL_CFG,
  M_RESET_CD_TIME,
  M_SELECT_GENERAL,
} from '#protocol';
import { BOSSES } from '../../../content/pvp/worldBoss';
import { fightBattle } from '../../../testing/battles';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const [FIRST, SECOND] = BOSSES;
const { ATTACK, DEFENSE } = BattleSide;

async function play() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  // Unwraps the two fields that arrive as objects with a value, so that tests can compare plain
  // numbers.
  const record = async () => {
    const { isOpen, leftCostChallenge, ...fields } = only(
      M_BOSS_PANEL_INFO,
      await client.ask(C_BOSS_PANEL_INFO.of({})),
    );
    return { ...fields, isOpen: isOpen.value, left: leftCostChallenge.value };
  };
  // The result is the side that the client reports as winner; ATTACK means that the boss falls.
  // The city id is the boss's id, and begin turns down any but the current one.
  const fight = (result: BattleSide, cityId = FIRST.id) =>
    fightBattle(client, { cityType: 8, cityId, masterId: [1001, 1004] }, result);
  const pass = (seconds: number) => server.clock.advance(seconds);
  return { client, record, fight, pass };
}

test('he keeps his wounds, and each challenge is followed by a minute of rest that gold ends five times', async () => {
  const { client, record, fight, pass } = await play();
  await client.gm('set boss hp 9000');
  const lost = await fight(DEFENSE);
  // The challenge result is sent from the afterwards hook, so 19006 has to follow 20006.
  expect(numbersOf(lost).indexOf(20006)).toBeLessThan(numbersOf(lost).indexOf(19006));
  // A report without hit points leaves him one.
  const { totalAttHurt, generalAttHurt } = only(M_CHALLENGE_WORLD_BOSS, lost);
  // He had 9000 and is left with 1, so 8999 was dealt, all of it by the first general.
  expect([totalAttHurt, generalAttHurt.map(({ attHurt }) => attHurt)]).toEqual([8999, [8999, 0]]);
  // The rest has begun, so the battle is refused and even a reported win counts for nothing.
  expect(only(M_BATTLE_CALC, await fight(ATTACK)).result.value).toBe(0);
  const buy = async () => only(M_RESET_CD_TIME, await client.ask(C_RESET_CD_TIME.of({}))).result.value;
  // The elements run from left to right. The first purchase ends the rest; the second finds none
  // to end and is refused without using up a purchase, so 4 of 5 are left.
  expect([await buy(), await buy(), (await record()).nextChallengeTime, (await record()).left]).toEqual([1, 0, 0, 4]);
  await fight(DEFENSE);
  expect((await record()).nextChallengeTime).toBeGreaterThan(0);
  pass(60);
  expect((await record()).nextChallengeTime).toBe(0);
});

test('the killing blow names the player, and half a minute later the next boss stands there unharmed', async () => {
  const { client, record, fight, pass } = await play();
  const won = await fight(ATTACK);
  const { template } = FIRST;
  // The twelve rivals have already dealt 12 + 11 + … + 1 = 78 thousandths of his full hit points,
  // so about 92% remains for the player.
  expect(only(M_CHALLENGE_WORLD_BOSS, won).totalAttHurt).toBeGreaterThan(template.hp * 0.9);
  const waiting = await record();
  // The next boss is named as soon as the old one falls, though he is not open yet.
  expect(waiting).toMatchObject({ isOpen: 0, tid: SECOND.id, nextRefreshTime: expect.any(Number) });
  expect([waiting.lastKillName !== '', waiting.nextRefreshTime > 0]).toEqual([true, true]);
  pass(30);
  // No timer raises him: asking for the panel after 30 seconds does.
  expect(await record()).toMatchObject({ isOpen: 1, tid: SECOND.id, nextRefreshTime: 0 });
  const { hp } = only(M_GENERAL_CFG, await client.ask(C_GENERAL_CFG.of({ tid: SECOND.template.tid })));
  expect(hp).toBe(SECOND.template.hp);
});

test('in his room the hits of rivals and the ranking come every three seconds; they never kill him', async () => {
  const { client, pass } = await play();
  await client.gm('set boss hp 2');
  const first = await client.ask(C_PLAYER_ENTER_WORLD_BOSS.of({}));
  // Entering lets two rivals strike at once. With 2 hit points the first hit is cut to 1 and the
  // second to 0, which leaves him 1.
  expect(only(M_BOSS_CHANGE_DATA, first).bossInfo[0]).toMatchObject({ tid: FIRST.id, bossHp: 1 });
  const damage = only(M_BOSS_HURT_RANK_LIST, first).rankList.map(({ attHurt }) => attHurt);
  expect(damage).toEqual(damage.toSorted((a, b) => b - a));
  // What has come due follows a request, and so may miss its answer.
  const pushed = async () => numbersOf([...(await client.ask()), ...(await client.ask())]);
  expect(await pushed()).toEqual([]);
  pass(3);
  // The boss's data goes out before the ranking, in the order in which pushRoom sends them.
  expect(await pushed()).toEqual([19007, 19004]);
  await client.ask(C_PLAYER_LEAVE_WORLD_BOSS.of({}));
  pass(3);
  expect(await pushed()).toEqual([]);
});

test('he keeps a valid army only, and a GM sets each of his states', async () => {
  const { client, record, fight } = await play();
  const armyAfter = async (...generalId: number[]) =>
    only(M_SELECT_GENERAL, await client.ask(C_SELECT_GENERAL.of({ generalId }))).generalId;
  // General 999 makes the second list invalid, so the answer repeats the army kept before; an
  // empty list clears it.
  expect([await armyAfter(1001, 1004), await armyAfter(1001, 999), await armyAfter()]).toEqual([
    [1001, 1004],
    [1001, 1004],
    [],
  ]);
  const states = [];
  // State 1 comes last because it raises the boss again; in the other three a challenge must be
  // refused.
  for (const state of [2, 3, 4, 1]) {
    await client.gm(`set boss state ${state}`);
    const { isOpen, nextRefreshTime, actOpenTime } = await record();
    states.push([isOpen, nextRefreshTime > 0, actOpenTime > 0]);
    if (state !== 1) expect(only(M_BATTLE_CALC, await fight(ATTACK)).result.value).toBe(0);
  }
  expect(states).toEqual([
    [0, true, true],
    [0, false, true],
    [0, false, false],
    [1, false, true],
  ]);
});
