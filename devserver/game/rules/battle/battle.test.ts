/*
 * Plays whole battles through the client's messages and checks the answers: starting, rounds and
 * their reports, the end of a campaign battle, battle kinds with their own rules, and the adviser.
 * Most tests follow the same path: attack opens a battle, startRound or fightRound plays a round,
 * and resultIn reads the outcome. In that outcome 0 is an error, 1 a win and 2 a defeat. Each call
 * of play starts a server of its own, while the map of battle kinds is shared by the tests.
 */
import { describe, expect, onTestFinished, test } from 'vitest';
import {
  AttConst,
  BattleSide,
  C_BATTLE_DEFUAL_GENERAL,
  C_BATTLE_GO_FIGHT,
  C_BATTLE_RETREAT,
  C_DO_ZHAOXIANG_GENERAL,
  C_MARK_GUIDE_STEP,
  C_SELECT_COUNSELLOR_SKILL,
  C_USE_SKILL,
  C_ZHAOXIANG_GENERAL_LIST,
  M_ADD_GENERAL,
  M_BATTLE_CALC,
  M_BATTLE_DEFUAL_GENERAL,
  M_BATTLE_READY,
  M_BATTLE_ROUND_START,
  M_DO_ZHAOXIANG_GENERAL,
  M_MAP_INFO,
  M_PLAYER_EXP,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_SYS_HINT,
  M_ZHAOXIANG_GENERAL_LIST,
  SurrenderChoice,
} from '#protocol';
import { levels } from '../../../content/generals/rows';
import { fightBattle, fightRound, reportOf, startRound } from '../../../testing/battles';
import { numbersOf, only, type TestClient } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';
import { enemyFighter, strengthOf } from './Fighter';
import { battleKinds } from './kinds';

const { ATTACK, DEFENSE } = BattleSide;
const CITY = { cityType: 1, cityId: 403 };
/**
 * A battle kind for which no rules are registered, so a test can add its own without replacing
 * any.
 */
const UNCLAIMED_KIND = 99;

const play = async (name = 'rich') => (await TestServer.start()).play(name);
/**
 * Starts a battle with two generals by default, so that one can fall and the battle still goes on.
 */
const attack = async (client: TestClient, masterId = [1001, 1010], target = CITY) =>
  only(M_BATTLE_READY, await client.ask(C_BATTLE_GO_FIGHT.of({ ...target, masterId })));
const resultIn = (messages: readonly unknown[]) => only(M_BATTLE_CALC, messages).result.value;

/**
 * Turns an attribute list into an object by key, so that tests needn't care about its order. The
 * values become plain numbers.
 */
const valuesOf = (list: { key: { value: number }; value: unknown }[]) =>
  Object.fromEntries(list.map(({ key, value }) => [key.value, Number(value)]));

/**
 * Asks for the line-up that the server suggests: the team of generals first, then the adviser, who
 * is 0 if none is chosen.
 */
async function defaultsOf(client: TestClient, cityType = 1) {
  const reply = only(M_BATTLE_DEFUAL_GENERAL, await client.ask(C_BATTLE_DEFUAL_GENERAL.of({ cityType, cityId: 0 })));
  return [reply.masterId, reply.generalId];
}

describe('the start', () => {
  test.each([
    ['nobody', [], 403],
    ['six generals', [1001, 1002, 1003, 1004, 1005, 1006], 403],
    ['a general of someone else', [1001, 1008], 403],
    ['two copies of one general', [1010, 5_000_001], 403],
    ['a city further on', [1001], 404],
  ])('is refused for %s, and costs nothing', async (_, masterId, cityId) => {
    const answer = await (await play()).ask(C_BATTLE_GO_FIGHT.of({ cityType: 1, cityId, masterId }));
    // The result must be the only message. An attribute update for paid food would show up here.
    expect([numbersOf(answer), resultIn(answer)]).toEqual([[20006], 0]);
  });

  test('takes the food, and is refused without it', async () => {
    const client = await play();
    const request = C_BATTLE_GO_FIGHT.of({ ...CITY, masterId: [1001] });
    const answer = await client.ask(request);
    // One attack on this city costs 360 food, and food is the only large value that changes.
    expect(Object.values(valuesOf(only(M_PLAYER_UPDATE_ATTR_BIGINT, answer).attrList))).toEqual([1_200_000 - 360]);
    const { defenseList, defMasterTid } = only(M_BATTLE_READY, answer);
    expect(new Set(defenseList.map(({ generalId, tid }) => generalId === tid && tid)).size).toBe(5);
    expect(defMasterTid).toBe(defenseList[0].generalId);
    // One less than the price, so the same request now fails for want of food alone.
    await client.gm('set grass 359');
    expect(resultIn(await client.ask(request))).toBe(0);
  });

  test('a line-up has the keys that the client fights by, and only the skills that the level has opened', async () => {
    const client = await play('new');
    await attack(client, [1001], { cityType: 1, cityId: 101 });
    const { attack: side, round } = only(M_BATTLE_ROUND_START, await startRound(client, 1001));
    const keys = [...levels(101, 109), ...levels(120, 123), 174, 175, 190, 191, ...levels(251, 254)];
    for (const list of [side.attrList, side.soldierAttrList]) {
      // The sort compares the keys as text, which matches their numeric order because all of them
      // have three digits.
      expect(list.map(({ key }) => key.value).sort()).toEqual(keys);
    }
    // At this level only the first of the three skills is open; the others are still listed, with
    // level 0.
    expect(side.skillList.map(({ lvl }) => lvl.value)).toEqual([1, 0, 0]);
    expect([round.value, side.skillList[0].tid]).toEqual([1, 2122]);
  });
});

describe('a report', () => {
  test('puts the loser out and leaves the winner what he has, but never more than he can have', async () => {
    const client = await play();
    const first = await attack(client);
    const full = valuesOf(first.defenseList[0].attrList);
    // The numbers for the winner are wrong on purpose: far too many hit points and negative mana,
    // beside a valid soldier count.
    const report = { result: DEFENSE, attBasic: { hp: 50 }, defBasic: { hp: 2e9, mp: -3, count: 7 } };
    const answer = await fightRound(client, first, report);
    expect(numbersOf(answer)).toEqual([20005, 20001]);
    // The loser is marked as fallen though the report gave him 50 hit points, so the result
    // decides and not the number.
    expect(only(M_BATTLE_READY, answer).attList.map(({ isAlive }) => isAlive.value)).toEqual([0, 1]);

    const { defense, round } = only(M_BATTLE_ROUND_START, await startRound(client, 1010));
    expect([round.value, defense.tid]).toEqual([2, first.defMasterTid]);
    // The winner goes into round 2 with the corrected values: hit points cut to his maximum, mana
    // raised to 0, and the 7 soldiers unchanged.
    expect(valuesOf(defense.attrList)).toMatchObject({
      [AttConst.ATTR_HP_NOW]: full[AttConst.ATTR_HP_MAX],
      [AttConst.ATTR_MP_NOW]: 0,
      [AttConst.ATTR_ARMY_NOW]: 7,
    });
  });

  test('a fallen general cannot be fielded again', async () => {
    const client = await play();
    await fightRound(client, await attack(client), { result: DEFENSE });
    // The attacker lost round 1 with 1001, and the battle still runs with 1010, so the error comes
    // from the choice of general.
    expect(resultIn(await startRound(client, 1001))).toBe(0);
  });

  test.each([
    ['of another city', { cityId: 404 }],
    ['of another kind', { cityType: 2 }],
    ['without a winner', { result: 3 }],
  ])('%s is an error', async (_, fault) => {
    const client = await play();
    // Each row replaces one field of an otherwise valid report, so that field alone causes the
    // error.
    expect(resultIn(await fightRound(client, await attack(client), { result: ATTACK, ...fault }))).toBe(0);
  });

  test('without a round, or after a retreat, is an error, which is told once', async () => {
    const client = await play();
    const report = (time: number) => reportOf({ ...CITY, result: ATTACK, time });
    await attack(client);
    // No round was started here. Two equal reports go out together, and only one result may come
    // back.
    expect(resultIn(await client.ask(report(1), report(1)))).toBe(0);
    await attack(client);
    await startRound(client, 1001);
    // The retreat ends the round that was just started, so the report that follows it has nothing
    // to refer to. It carries another time, so it isn't taken for a repeat of the earlier one.
    expect(resultIn(await client.ask(C_BATTLE_RETREAT.of(CITY), report(2)))).toBe(0);
  });

  // The same player connects three times and sends the same report, told apart by its time. This
  // is how a client behaves that lost its connection before it saw the answer.
  test('counts once; only a new connection gets its answer again, and the battle outlives the old one', async () => {
    const server = await TestServer.start();
    const city = { cityType: 1, cityId: 101 };
    const report = reportOf({ ...city, result: ATTACK, time: 77 });
    const first = await server.play('new~a');
    await attack(first, [1001], city);
    await startRound(first, 1001);
    const second = await server.play('new~a');
    // The battle was begun on the first connection, yet the second one can finish it.
    expect(resultIn(await second.ask(report))).toBe(1);
    // A repeat on the same connection gets no answer at all, since that client has already had it.
    expect(await second.ask(report)).toEqual([]);
    const third = await server.play('new~a');
    // The third connection gets the stored result once, even though it sends the report twice, and
    // none of the rewards come with it.
    expect(numbersOf(await third.ask(report, report))).toEqual([20006]);
    // The player stands one city past 101, so the win moved him on a single time despite all the
    // reports.
    expect(only(M_MAP_INFO, third.loginData).cityId.value).toBe(102);
  });
});

describe('the end of a campaign battle', () => {
  test('a win tells the result before it gives experience, drops and the next city', async () => {
    const client = await play('new~steps0-6~a');
    const answer = await fightBattle(client, { cityType: 1, cityId: 103, masterId: [1064, 1001] });
    const order = [20006, 13004, 17001, M_PLAYER_EXP.MSG, 14000];
    // Other messages may come in between; only the order of these five is checked.
    expect(numbersOf(answer).filter((number) => order.includes(number))).toEqual(order);
    const { generalList, award } = only(M_BATTLE_CALC, answer);
    expect(generalList).toEqual([1064]);
    expect(award.filter(({ tid }) => tid === 110001).map(({ count }) => Number(count))).toEqual([3]);
    // The winning team is remembered and offered for the next battle, in the order in which it was
    // sent.
    expect(await defaultsOf(client)).toEqual([[1064, 1001], 0]);
  });

  test('a defeat changes nothing', async () => {
    const client = await play();
    const answer = await fightBattle(client, { ...CITY, masterId: [1001, 1010] }, DEFENSE);
    // No message but the result may come, so no experience, award or move to another city.
    expect([numbersOf(answer), resultIn(answer)]).toEqual([[20006], 2]);
    // A losing team isn't remembered as the suggestion.
    expect(await defaultsOf(client)).toEqual([[], 0]);
  });

  test('each captive is decided on once, and one who refuses stays firm', async () => {
    const client = await play();
    await client.gm('set city 405');
    const answer = await fightBattle(client, { cityType: 1, cityId: 405, masterId: [1001] });
    const captives = only(M_ZHAOXIANG_GENERAL_LIST, answer).generalId;
    // Decides on one captive and tells whether it worked. It also checks that a general is added
    // exactly when recruiting succeeds, not on a release or a refusal.
    const decide = async (generalId: number, optType: number) => {
      const replies = await client.ask(C_DO_ZHAOXIANG_GENERAL.of({ generalId, optType }));
      const isDone = only(M_DO_ZHAOXIANG_GENERAL, replies).result.value === 1;
      expect(numbersOf(replies).includes(M_ADD_GENERAL.MSG)).toBe(isDone && optType === SurrenderChoice.RECRUIT);
      return isDone;
    };
    const refused: number[] = [];
    for (const id of captives) if (!(await decide(id, SurrenderChoice.RECRUIT))) refused.push(id);
    // Some must refuse and some must join, or the loops below would test only one of the two
    // cases.
    expect(refused.length > 0 && refused.length < captives.length).toBe(true);
    // Asking again fails for everyone: some have already joined, and those who refused don't
    // change their mind.
    for (const id of captives) expect(await decide(id, SurrenderChoice.RECRUIT)).toBe(false);
    // Only those who refused are still waiting for a decision, so a release works for them alone.
    for (const id of captives) expect(await decide(id, SurrenderChoice.RELEASE)).toBe(refused.includes(id));
    expect(only(M_ZHAOXIANG_GENERAL_LIST, await client.ask(C_ZHAOXIANG_GENERAL_LIST.of({}))).generalId).toEqual([]);
  });
});

test('a kind without an entry is won for nothing; an entry decides on defenders, rounds and result', async () => {
  const client = await play();
  const request = { cityType: UNCLAIMED_KIND, cityId: 7, masterId: [1001, 1010] };
  const plain = await fightBattle(client, request);
  // Tasks and achievements count every win.
  const isProgress = (number: number) => [23002, 24011, 24012].includes(number);
  // The result is then the only message left, and it is a win although nothing was registered for
  // this kind.
  expect([numbersOf(plain).filter((number) => !isProgress(number)), resultIn(plain)]).toEqual([[20006], 1]);

  const damage: number[] = [];
  // Registered before the entry is added, so the shared map is restored even if a later check
  // fails.
  onTestFinished(() => void battleKinds.delete(UNCLAIMED_KIND));
  battleKinds.set(UNCLAIMED_KIND, {
    // The defender starts with 900 hit points in place of his full strength, which makes the
    // damage of each round easy to follow.
    begin: () => ({ defenders: [{ ...enemyFighter(1008), left: { hp: 900, mp: 0, soldiers: 0 } }] }),
    // Compares the defender before the round with what the report left him: 900 to 600 gives 300,
    // then 600 to 500 gives 100.
    roundOver: (_player, _battle, round) => damage.push(round.defenderBefore.hp - strengthOf(round.defender).hp),
    end: (player) => ({ args: damage, afterwards: () => player.hint(1) }),
  });
  const ready = await attack(client, request.masterId, request);
  const next = only(M_BATTLE_READY, await fightRound(client, ready, { result: DEFENSE, defBasic: { hp: 600 } }));
  // The second of the two attackers falls here, so the battle ends and the entry's end is asked
  // for the result.
  const answer = await fightRound(client, next, { result: DEFENSE, defBasic: { hp: 500 } });
  // The hint from afterwards must come behind the result, not before it.
  expect(numbersOf(answer)).toEqual([20006, M_SYS_HINT.MSG]);
  expect(only(M_BATTLE_CALC, answer).args).toEqual([300, 100]);
});

test('an adviser is an own general of orange quality or better and no lord, and serves one kind', async () => {
  const client = await play();
  const choose = async (generalId: number) =>
    numbersOf(await client.ask(C_SELECT_COUNSELLOR_SKILL.of({ cityType: 1, generalId })));
  // Each of these must be turned away with a hint and nothing else.
  for (const unfit of [1003, 1007, 1008]) expect(await choose(unfit)).toEqual([M_SYS_HINT.MSG]);
  expect(await choose(1002)).toEqual([20208]);
  // The choice was made for kind 1, so kind 2 still shows no adviser.
  expect([await defaultsOf(client), await defaultsOf(client, 2)]).toEqual([
    [[], 1002],
    // A dungeon offers the strongest general.
    [[1001], 0],
  ]);
  expect((await attack(client)).attCounsellorSkillId).toBe(2425);
  // Choosing 0 dismisses the adviser. The battle is already open, yet its next round starts
  // without his skill.
  await choose(0);
  expect(only(M_BATTLE_ROUND_START, await startRound(client, 1001)).attCounsellorSkillId).toBe(0);
});

test('a beginner past the first attack has his first general as the team; 1016 joins once, at step 15', async () => {
  expect(await defaultsOf(await play('new'))).toEqual([[], 0]);
  const client = await play('new~steps0-14~a');
  expect(await defaultsOf(client)).toEqual([[1001], 0]);
  const mark = C_MARK_GUIDE_STEP.of({ step: 15 });
  // The step is marked twice in one go, and still just one message adds the general.
  expect(only(M_ADD_GENERAL, await client.ask(mark, mark)).addGeneralInfo.map(({ id }) => id)).toEqual([1016]);
});

test('a skill that leaves the client is logged as its fault', async () => {
  const server = await TestServer.start();
  // The client gets no answer to this; the only trace is the single entry in the server's log.
  expect(await (await server.play('rich')).ask(C_USE_SKILL.of({ id: 1, skill: 2001, calcAttKey: 1 }))).toEqual([]);
  expect(server.log).toEqual([expect.stringMatching(/^Fault in the client: .*20200/)]);
});
