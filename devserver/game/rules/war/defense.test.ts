/*
 * Plays the city defense through a real test server and client, checking the messages that come
 * back rather than the server's state. Each test enters through enterDefense with a server of its
 * own, then saves a team, asks for an attack and fights it, in that order, since an attack needs a
 * saved team and a battle needs an accepted attack. GM commands move the event between its stages,
 * and the server's clock is advanced by hand, so rest times and deadlines can be compared exactly.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage, RequestMessage } from '#core/codec/index';
import {
  BattleSide,
  C_BATTLE_GO_FIGHT,
  C_DEFENSE_DISPOSE,
  C_DEFENSE_GUESS_INFO,
  C_DEFENSE_GUESS_ONE,
  C_DEFENSE_RANK,
  C_ENTER_DEFENSE_TABLE,
  C_FIGHT_DEFENSE_CITY,
  C_GAIN_FIGHT_SUCC,
  C_GENERAL_REBORN_CANNOT_LIST,
  C_INQUIRE_DEFENSE_CITY_INFO,
  C_PROTECT_DEFENSE_CITY,
  DefenseStateType,
  M_BATTLE_CALC,
  M_BATTLE_READY,
  M_DEFENSE_DISPOSE,
  M_DEFENSE_END,
  M_DEFENSE_FIGHT_SUCC,
  M_DEFENSE_GUESS_INFO,
  M_DEFENSE_GUESS_ONE,
  M_DEFENSE_PLAYER_INFO,
  M_DEFENSE_RANK,
  M_DEFENSE_START,
  M_DEFENSE_SUCC_KILLS,
  M_DEFENSE_TABLE_INFO,
  M_FIGHT_DEFENSE_CITY,
  M_GAIN_FIGHT_SUCC,
  M_GENERAL_REBORN_CANNOT_LIST,
  M_INQUIRE_DEFENSE_CITY_INFO,
  M_PROTECT_DEFENSE_CITY,
  MasterUseCode,
  PrepFightBattleConst,
} from '#protocol';
import { fightBattle, fightRound } from '../../../testing/battles';
import { gm, numbersOf, only, type TestClient } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * The two teams share no general, so both can be saved together; tests that need a clash mix them
 * on purpose.
 */
const FIRST_TEAM = [1001, 1002, 1003, 1004, 1005];
const SECOND_TEAM = [1006, 1007, 1009, 1010, 1016];
/** The player's country holds 6 to 9, of which the last has no holder; others fight for the tenth. */
const [CENTRE, FOREIGN, NEXT_FOREIGN, OWN_HELD, OWN_EMPTY, EMBATTLED] = [1, 2, 3, 6, 9, 10];

const team = (teamId: number, generalList: number[], counsellorId = 0) => ({ teamId, counsellorId, generalList });
const save = (...defenseTeamList: ReturnType<typeof team>[]) => C_DEFENSE_DISPOSE.of({ defenseTeamList });
const attack = (cityId: number, teamId = 1) => C_FIGHT_DEFENSE_CITY.of({ cityId, teamId });
const protect = (cityId: number, teamId = 1) => C_PROTECT_DEFENSE_CITY.of({ cityId, teamId });
/**
 * ATTACK as the result means that the player wins, since he is the attacker; DEFENSE makes him
 * lose.
 */
const fight = (client: TestClient, cityId: number, masterId: number[], result: BattleSide = BattleSide.ATTACK) =>
  fightBattle(client, { cityType: PrepFightBattleConst.BATTLE_TYPE_DEFENSE, cityId, masterId }, result);

async function enterDefense() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  // Reads the result of the one reply of the given type: 1 for an accepted request, 0 for a
  // refused one.
  const resultOf = async <T extends ReplyMessage & { result: { value: number } }>(
    type: new () => T,
    request: RequestMessage,
  ) => only(type, await client.ask(request)).result.value;
  // Entering puts the player on the map, without which a change of stage would not send him teams
  // and cities.
  await client.ask(C_ENTER_DEFENSE_TABLE.of({}));
  return { server, client, resultOf };
}

test('a team is empty or whole, and nobody serves in two', async () => {
  const { client, resultOf } = await enterDefense();
  // Five generals, so whole by count, but 1001 to 1004 also serve in the first team.
  const twice = [...FIRST_TEAM.slice(0, 4), SECOND_TEAM[0]];
  // In order: four generals instead of five; four generals in two teams; general 1001 as
  // counsellor of the other team; a team id beyond the three that are saved below; and 999 in
  // place of 1001.
  const refused = [
    save(team(1, FIRST_TEAM.slice(1))),
    save(team(1, FIRST_TEAM), team(2, twice)),
    save(team(1, FIRST_TEAM), team(2, SECOND_TEAM, FIRST_TEAM[0])),
    save(team(4, FIRST_TEAM)),
    save(team(1, [...FIRST_TEAM.slice(1), 999])),
  ];
  for (const request of refused) expect(await resultOf(M_DEFENSE_DISPOSE, request)).toBe(0);
  // A counsellor may come from his own team, and an empty team in the middle is kept in its place.
  const saved = await client.ask(save(team(1, FIRST_TEAM, FIRST_TEAM[0]), team(2, []), team(3, SECOND_TEAM)));
  expect(numbersOf(saved)).toEqual([M_DEFENSE_DISPOSE.MSG, M_DEFENSE_PLAYER_INFO.MSG]);
  expect(only(M_DEFENSE_PLAYER_INFO, saved).defenseTeamList.map(({ generalList }) => generalList)).toEqual([
    FIRST_TEAM,
    [],
    SECOND_TEAM,
  ]);
  // A saved team also makes its generals busy for the rest of the game, here for rebirth.
  const busy = only(M_GENERAL_REBORN_CANNOT_LIST, await client.ask(C_GENERAL_REBORN_CANNOT_LIST.of({})));
  expect(busy.generalList.find(({ generalId }) => generalId === FIRST_TEAM[0])?.errorId.value).toBe(
    MasterUseCode.DEFENSE,
  );
});

test('a rested team protects an empty city of its country and attacks foreign ones', async () => {
  const { server, client, resultOf } = await enterDefense();
  // No team has been saved yet, so there is nobody to attack with.
  expect(await resultOf(M_FIGHT_DEFENSE_CITY, attack(FOREIGN))).toBe(0);
  await client.ask(save(team(1, FIRST_TEAM)));
  // Neither a city of the player's own country nor one that others are fighting for can be
  // attacked.
  for (const city of [OWN_EMPTY, EMBATTLED]) expect(await resultOf(M_FIGHT_DEFENSE_CITY, attack(city))).toBe(0);
  // Protecting needs an own city without a holder: the first already has one, the second is
  // foreign.
  for (const city of [OWN_HELD, FOREIGN]) expect(await resultOf(M_PROTECT_DEFENSE_CITY, protect(city))).toBe(0);
  const placed = await client.ask(protect(OWN_EMPTY));
  expect(numbersOf(placed)).toEqual([M_PROTECT_DEFENSE_CITY.MSG, M_DEFENSE_PLAYER_INFO.MSG, M_DEFENSE_TABLE_INFO.MSG]);

  const lost = await client.ask(gm('lose defense city'));
  expect(only(M_DEFENSE_TABLE_INFO, lost).defenseCityList[0]).toMatchObject({ country: { value: 1 } });
  const [rests] = only(M_DEFENSE_PLAYER_INFO, lost).defenseTeamList;
  // State 0 means that the team stands in no city. Losing its place costs it 60 seconds of rest.
  expect(rests).toMatchObject({ state: { value: 0 }, canFightTime: server.clock.now + 60 });
  expect(await resultOf(M_FIGHT_DEFENSE_CITY, attack(FOREIGN))).toBe(0);
  // The clock now equals canFightTime exactly, so this also pins down that the rest is over at
  // that second and not one later.
  server.clock.advance(60);
  expect(await resultOf(M_FIGHT_DEFENSE_CITY, attack(FOREIGN))).toBe(1);

  // The same attack that was just accepted is refused once the event is back in its Ready stage.
  await client.ask(gm(`set defense state ${DefenseStateType.Ready}`));
  expect(await resultOf(M_FIGHT_DEFENSE_CITY, attack(FOREIGN))).toBe(0);
});

test('a battle follows an accepted attack, and its win takes the city', async () => {
  const { server, client } = await enterDefense();
  await client.ask(save(team(1, FIRST_TEAM)));
  // The rounds are won, but without an accepted attack the battle counts for nothing.
  const unasked = only(M_BATTLE_CALC, await fight(client, FOREIGN, FIRST_TEAM));
  expect(unasked.result.value).toBe(0);

  await client.ask(attack(FOREIGN));
  const first = await fight(client, FOREIGN, FIRST_TEAM);
  expect(only(M_DEFENSE_FIGHT_SUCC, first).oldCountry.value).toBe(1);
  // The battle's own result has to come before the map that it changes.
  expect(numbersOf(first).indexOf(M_BATTLE_CALC.MSG)).toBeLessThan(numbersOf(first).indexOf(M_DEFENSE_TABLE_INFO.MSG));
  expect(only(M_DEFENSE_TABLE_INFO, first).defenseCityList).toMatchObject([
    { cityId: { value: FOREIGN }, country: { value: 2 } },
  ]);
  // A team that wins stays in the city, and its state then holds that city's id.
  expect(only(M_DEFENSE_PLAYER_INFO, first).defenseTeamList[0].state.value).toBe(FOREIGN);

  // The team goes on from the city it has just won without a rest; the second win in a row is what
  // brings the kill message.
  await client.ask(attack(NEXT_FOREIGN));
  const second = await fight(client, NEXT_FOREIGN, FIRST_TEAM);
  expect(only(M_DEFENSE_SUCC_KILLS, second).killTypes.value).toBe(1);

  await client.ask(attack(CENTRE));
  const defeat = await fight(client, CENTRE, FIRST_TEAM, BattleSide.DEFENSE);
  const { defenseTeamList, fightSuccTimes } = only(M_DEFENSE_PLAYER_INFO, defeat);
  // A defeat brings the 60 seconds of rest but leaves the two earlier wins counted.
  expect([defenseTeamList[0].canFightTime, fightSuccTimes.value]).toEqual([server.clock.now + 60, 2]);

  // The elements are awaited one after another, so the repeated claim comes after the first.
  // Claiming tier 1 again, or tier 2 after two wins, brings no message at all.
  const [ranks, claimed, again] = [
    await client.ask(C_DEFENSE_RANK.of({})),
    await client.ask(C_GAIN_FIGHT_SUCC.of({ id: 1 })),
    await client.ask(C_GAIN_FIGHT_SUCC.of({ id: 1 }), C_GAIN_FIGHT_SUCC.of({ id: 2 })),
  ];
  // The player's country began with the four cities 6 to 9, the empty one included, and gained 2
  // and 3: 4 + 2 = 6.
  expect(only(M_DEFENSE_RANK, ranks).countryRankList[0]).toMatchObject({
    country: { value: 2 },
    occupyNum: { value: 6 },
  });
  expect(only(M_GAIN_FIGHT_SUCC, claimed).awardList.length).toBeGreaterThan(0);
  expect(again).toEqual([]);
});

test('foreign holders are hidden until the own country has the centre', async () => {
  const { client } = await enterDefense();
  const look = async (cityId: number) => {
    const { playerId, playerName, generalList } = only(
      M_INQUIRE_DEFENSE_CITY_INFO,
      await client.ask(C_INQUIRE_DEFENSE_CITY_INFO.of({ cityId })),
    );
    // The id is compared as text, whatever type carries it. A hidden holder still shows his id,
    // but neither name nor generals.
    return [playerId.toString() !== '0', playerName !== '', generalList.length];
  };
  expect([await look(OWN_HELD), await look(FOREIGN)]).toEqual([
    [true, true, 5],
    [true, false, 0],
  ]);
  await client.ask(save(team(1, FIRST_TEAM)), attack(CENTRE));
  // Winning the centre is the one thing that changes between the two looks at the same foreign
  // city.
  await fight(client, CENTRE, FIRST_TEAM);
  expect(await look(FOREIGN)).toEqual([true, true, 5]);
});

test('the end of the event brings a fighter his places, and the next one starts afresh', async () => {
  const { client } = await enterDefense();
  await client.ask(save(team(1, FIRST_TEAM)), attack(FOREIGN));
  await fight(client, FOREIGN, FIRST_TEAM);
  const end = only(M_DEFENSE_END, await client.ask(gm('set defense state 0')));
  expect(end).toMatchObject({ country: { value: 2 }, countryRank: { value: 1 } });
  expect(end.playerRank.value).toBeGreaterThan(0);
  // The stage was 0, so opening it again clears both the wins and the saved teams.
  const fresh = only(M_DEFENSE_PLAYER_INFO, await client.ask(gm('set defense state 1')));
  expect([fresh.fightSuccTimes.value, fresh.defenseTeamList[0].generalList]).toEqual([0, []]);
});

test('a battle that has begun outlasts the event, an attack without one does not', async () => {
  const { client } = await enterDefense();
  await client.ask(save(team(1, FIRST_TEAM)), attack(CENTRE));
  const battle = { cityType: PrepFightBattleConst.BATTLE_TYPE_DEFENSE, cityId: CENTRE, masterId: FIRST_TEAM };
  // Going to the fight makes the attack one that has begun, and finish keeps such an attack when
  // the event closes in the middle.
  const first = only(M_BATTLE_READY, await client.ask(C_BATTLE_GO_FIGHT.of(battle)));
  await client.ask(gm('set defense state 0'));
  const last = only(M_BATTLE_READY, await fightRound(client, first, { result: BattleSide.ATTACK }));
  const end = await fightRound(client, last, { result: BattleSide.ATTACK });
  expect(only(M_BATTLE_CALC, end).award).toHaveLength(1);
  expect(only(M_DEFENSE_TABLE_INFO, end).defenseCityList).toMatchObject([{ country: { value: 2 } }]);
  expect(only(M_DEFENSE_PLAYER_INFO, end).fightSuccTimes.value).toBe(1);

  // Stage 2 out of stage 0 starts afresh, so the team has to be saved again. This time the event
  // closes before the battle begins, and the accepted attack is dropped.
  await client.ask(gm('set defense state 2'), save(team(1, FIRST_TEAM)), attack(CENTRE), gm('set defense state 0'));
  const late = await fight(client, CENTRE, FIRST_TEAM);
  expect(only(M_BATTLE_CALC, late).result.value).toBe(0);
});

test('whoever may not fight bets once on a question, within his score and in time', async () => {
  const { server, client, resultOf } = await enterDefense();
  const bet = (id: number, score: number, answer = 1) =>
    resultOf(M_DEFENSE_GUESS_ONE, C_DEFENSE_GUESS_ONE.of({ id, answer, score }));
  // A player who may fight is not allowed to bet.
  expect(await bet(1, 100)).toBe(0);
  const { myScore } = only(M_DEFENSE_GUESS_INFO, await client.ask(gm('set defense qualified 0')));
  expect(await client.ask(C_ENTER_DEFENSE_TABLE.of({}))).toHaveLength(1);
  // In order: no stake, one point more than he has, an answer that is not on offer, and an unknown
  // question.
  expect([await bet(1, 0), await bet(1, myScore + 1), await bet(1, 1, 5), await bet(99, 1)]).toEqual([0, 0, 0, 0]);
  // The stake of 103 is no multiple of 100, so the rounding of the gain below can matter. The
  // second bet fails because the question already has one.
  expect([await bet(1, 103), await bet(1, 1)]).toEqual([1, 0]);
  expect(only(M_DEFENSE_GUESS_INFO, await client.ask(C_DEFENSE_GUESS_INFO.of({}))).myScore).toBe(myScore - 103);

  // After 3300 seconds the round has 300 left and takes no more bets, although question 2 is still
  // without one.
  server.clock.advance(3300);
  expect(await bet(2, 1)).toBe(0);
  server.clock.advance(300);
  // Asking for nothing just collects what the server sends by itself. The hour is over, so a new
  // end time has been set, one hour ahead.
  expect(only(M_DEFENSE_START, await client.ask()).endTime).toBe(server.clock.now + 3600);

  const settled = only(M_DEFENSE_GUESS_INFO, await client.ask(gm('set defense state 0')));
  const [{ rightAnsList, gamingOddsList }] = settled.infoList;
  // The right answer is not fixed, so both outcomes are covered. At odds of 250, a win would give
  // 103 * 250 / 100 = 257.5, rounded down to 257.
  const gain = rightAnsList[0].value === 1 ? Math.floor((103 * gamingOddsList[0].odds.value) / 100) : 0;
  expect(settled.myScore).toBe(myScore - 103 + gain);
});
