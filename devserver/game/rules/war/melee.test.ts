/*
 * Plays the melee through a client against a test server and checks what comes back: army pushes,
 * city lines, hints, reports and prices. Time moves when a test advances the server's clock, so
 * marches and duels take place inside `pass`. The small readers at the top take the last matching
 * push out of a batch of replies, because one batch can hold several states of the same army or
 * map. Tests after the first begin with `enterMelee`, which puts eight generals in the capital
 * with the map open. Duels are random, so the expectations on them allow either winner.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import {
  BattleSide,
  C_ENTER_MELEE_CITY,
  C_ENTER_MELEE_TABLE,
  C_GENERAL_REBORN_CANNOT_LIST,
  C_MELEE_ACTIVE_AWARD,
  C_MELEE_ACTIVITY_PANEL,
  C_MELEE_CITY_AWARD,
  C_MELEE_DISPOSE,
  C_MELEE_DONATE_GRASS,
  C_MELEE_HEAL_GENERAL,
  C_MELEE_MOVE,
  C_MELEE_ORDER_DIVIDE,
  C_MELEE_ORDER_RETREAT,
  C_MELEE_ORDER_SOLO,
  C_MELEE_ORDER_STRIKE,
  C_MELEE_REPORT_INFO,
  C_MELEE_VIEW_REPORT,
  M_BATTLE_ROUND_START,
  M_GENERAL_REBORN_CANNOT_LIST,
  M_MELEE_ACTIVE_AWARD,
  M_MELEE_ACTIVE_INFO,
  M_MELEE_ACTIVITY_INFO,
  M_MELEE_CITY_AWARD,
  M_MELEE_CITY_INFO,
  M_MELEE_DONATE_PANEL,
  M_MELEE_FIGHT_RESULT,
  M_MELEE_PLAYER_INFO,
  M_MELEE_REPORT_INFO,
  M_MELEE_STRIKE_PANEL,
  M_MELEE_TABLE_INFO,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_PLAYER_UPDATE_ATTR_INT,
  MasterUseCode,
  MELEE_ACT_ID,
  MeleeCityState,
  MeleeGeneralState as State,
} from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { all, hintsIn, numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

/**
 * A full team, as `TEAM_SIZE` is 8. The order matters: the army is told in the order in which the
 * team was sent, and the tests pick generals by their place in it.
 */
const EIGHT = [1001, 1010, 1004, 1002, 1006, 1007, 1056, 1016];
const [FIRST, , , , , SIXTH, SEVENTH, LAST] = EIGHT;
/**
 * The ninth general, who makes a team too large.
 */
const SPARE = 1003;
/** Shu's capital, the city beside it, its gate, and the gate of Wei behind that. */
const [CAPITAL, COUNTY, GATE, FOREIGN_GATE] = [1, 5, 11, 27];
const FOREIGN_CAPITAL = 23;

/**
 * Sends the whole team unless told otherwise. The ids are copied because the list is readonly and
 * the message wants an array of its own.
 */
const move = (cityId: number, generalId: readonly number[] = EIGHT) =>
  C_MELEE_MOVE.of({ cityId, generalId: [...generalId] });
/**
 * Where each general stood in the last army push, as source, target and state. Without such a push
 * the result is an empty list, which is how a silent refusal shows.
 */
const armyIn = (told: readonly unknown[]) =>
  all(M_MELEE_PLAYER_INFO, told)
    .at(-1)
    ?.meleeGeneral.map(({ sourceCity, targetCity, state }) => [sourceCity.value, targetCity.value, state.value]) ?? [];
/**
 * The city as the last table push told it; undefined if no table was pushed.
 */
const cityIn = (told: readonly unknown[], cityId: number) =>
  all(M_MELEE_TABLE_INFO, told)
    .at(-1)
    ?.meleeCity.find((city) => city.cityId.value === cityId);
const statesOf = (line: M_MELEE_CITY_INFO['attGeneral']) => line.map(({ state }) => state.value);

/**
 * Opens the map before setting the team, since later changes to the army are pushed only to a
 * player who is on the map. The rich sample is used because its melee runs from the start.
 */
async function enterMelee(generals: readonly number[] = EIGHT) {
  const server = await TestServer.start();
  const client = await server.play('rich');
  await client.ask(C_ENTER_MELEE_TABLE.of({}), C_MELEE_DISPOSE.of({ generalId: [...generals] }));
  // Advances the clock in steps and collects what each step pushed; the empty `ask` fetches it.
  // Time goes by whole steps, so `pass(6, 3)` makes two of them, while 7 seconds in steps of 5
  // would really pass 10.
  const pass = async (seconds: number, step = 5) => {
    const told: ReplyMessage[] = [];
    for (let second = 0; second < seconds; second += step) {
      server.clock.advance(step);
      told.push(...(await client.ask()));
    }
    return told;
  };
  return { client, pass };
}

test('the melee shows at login; a team of owned generals stands in the capital, and is busy', async () => {
  const server = await TestServer.start();
  const client = await server.play('rich');
  const pushes = [M_MELEE_ACTIVITY_INFO, M_MELEE_ACTIVE_INFO, M_MELEE_PLAYER_INFO].map(({ MSG }) => MSG);
  // The filter keeps the order of arrival, so this also checks that login tells the activity
  // first, then the activeness, then the army.
  expect(numbersOf(client.loginData).filter((number) => pushes.includes(number))).toEqual(pushes);
  // The table comes before the army, in the order in which the request handler pushes them.
  expect(numbersOf(await client.ask(C_ENTER_MELEE_TABLE.of({})))).toEqual([21302, 21301]);

  const place = (generalId: number[]) => client.ask(C_MELEE_DISPOSE.of({ generalId }));
  expect(armyIn(await place(EIGHT))).toEqual(EIGHT.map(() => [CAPITAL, 0, State.IDLE]));
  // Nine generals exceed the team size, and below, ids that match no owned general leave the team
  // shorter than the list. Both are dropped without a hint, hence the empty replies.
  expect(await place([...EIGHT, SPARE])).toEqual([]);
  expect(await place([1, 2])).toEqual([]);
  const { generalList } = only(M_GENERAL_REBORN_CANNOT_LIST, await client.ask(C_GENERAL_REBORN_CANNOT_LIST.of({})));
  expect(generalList.map(({ errorId }) => errorId.value)).toEqual(EIGHT.map(() => MasterUseCode.THREE_COUNTRY));

  // Once the first general is on the road he cannot be left out of a new team. Keeping him and
  // dropping six idle ones is allowed, which leaves two.
  await client.ask(move(COUNTY, [FIRST]));
  expect(hintsIn(await place([LAST]))).toEqual([MELEE_HINTS.busy]);
  expect(armyIn(await place([FIRST, LAST]))).toHaveLength(2);
});

test('generals walk road by road, and stop at the first foreign city, which is then under fight', async () => {
  const { client, pass } = await enterMelee();
  const refusals = [move(FOREIGN_CAPITAL), move(26), move(CAPITAL)];
  expect(hintsIn(await client.ask(...refusals))).toEqual([
    MELEE_HINTS.notLinked,
    MELEE_HINTS.notLinked,
    MELEE_HINTS.isThere,
  ]);
  // The order names a city two roads away, but the army shows just the next stop as its target.
  expect(armyIn(await client.ask(move(FOREIGN_GATE)))[0]).toEqual([CAPITAL, GATE, State.MOVE]);
  // Six seconds are enough for one road, so the general now stands at his own gate and is already
  // bound for the foreign one.
  const walked = await pass(6, 3);
  expect(armyIn(walked)[0]).toEqual([GATE, FOREIGN_GATE, State.MOVE]);
  const arrived = await pass(6, 3);
  // The line of eight by state: one fights, the next three prepare, and the last four wait. The
  // orders tested further down need one of those waiting.
  expect(armyIn(arrived).map(([city, , state]) => [city, state])).toEqual([
    [FOREIGN_GATE, State.FIGHT],
    ...Array(3).fill([FOREIGN_GATE, State.PRE]),
    ...Array(4).fill([FOREIGN_GATE, State.WAIT]),
  ]);
  expect(cityIn(arrived, FOREIGN_GATE)?.state.value).toBe(MeleeCityState.FIGHT);
});

test('duels every five seconds bring reports and the city; a beaten general heals in the capital', async () => {
  const { client, pass } = await enterMelee();
  await client.ask(move(FOREIGN_GATE));
  // Two roads of six seconds each bring the army to the foreign gate.
  await pass(12, 3);
  const { attGeneral, defGeneral } = only(
    M_MELEE_CITY_INFO,
    await client.ask(C_ENTER_MELEE_CITY.of({ cityId: FOREIGN_GATE })),
  );
  // Opening the city also makes it the watched one, without which no fight result would be pushed
  // below.
  expect([attGeneral, defGeneral].map((line) => statesOf(line).length)).toEqual([8, 12]);

  // One step of five seconds, so that exactly one duel falls due and `only` finds a single result.
  const fought = await pass(5);
  const { result } = only(M_MELEE_FIGHT_RESULT, fought);
  expect(numbersOf(fought)).toEqual(expect.arrayContaining([21322, 21306, 21301, 21315]));
  const lines = only(M_MELEE_CITY_INFO, fought);
  const left = [lines.attGeneral.length, lines.defGeneral.length];
  // The loser leaves his line and the winner stays: 8 against 12 becomes 8 against 11 or 7 against
  // 12.
  expect(left).toEqual(result.value === BattleSide.ATTACK ? [8, 11] : [7, 12]);

  // Each duel removes one fighter, so after the first one at most 18 more can follow before a side
  // is empty. At five seconds each that is 90 seconds, within the 120 given here.
  const end = await pass(120);
  expect(cityIn(end, FOREIGN_GATE)).toMatchObject({ country: { value: 2 }, state: { value: MeleeCityState.CALM } });
  const healing = all(M_MELEE_PLAYER_INFO, end).flatMap(({ meleeGeneral }) =>
    meleeGeneral.filter(({ state }) => state.value === State.HEAL),
  );
  expect(healing.every(({ sourceCity, nowHp }) => sourceCity.value === CAPITAL && nowHp === 0)).toBe(true);

  const { reportInfo } = only(M_MELEE_REPORT_INFO, await client.ask(C_MELEE_REPORT_INFO.of({})));
  // The city falls when its 12 defenders are beaten, one duel each, so there are at least 12
  // reports. Lost duels may add up to seven, which stays below the 20 that are kept.
  expect(reportInfo.length).toBeGreaterThanOrEqual(12);
  const replay = only(
    M_BATTLE_ROUND_START,
    await client.ask(C_MELEE_VIEW_REPORT.of({ reportId: reportInfo[0].id.value })),
  );
  expect([replay.cityType.value, replay.isReview.value]).toEqual([18, 1]);
});

test('the four orders need a waiting general, cool down, and cost what they say', async () => {
  const { client, pass } = await enterMelee();
  const order = (type: typeof C_MELEE_ORDER_SOLO | typeof C_MELEE_ORDER_DIVIDE, generalId: number) =>
    client.ask(type.of({ generalId }));
  const strike = (cityId: number, generalId: number) => client.ask(C_MELEE_ORDER_STRIKE.of({ cityId, generalId }));
  // The general still stands idle in the capital, where no order applies to him.
  expect(hintsIn(await order(C_MELEE_ORDER_SOLO, LAST))).toEqual([MELEE_HINTS.cannotTakeOrder]);
  await client.ask(move(FOREIGN_GATE));
  await pass(12, 3);
  await client.ask(C_ENTER_MELEE_CITY.of({ cityId: FOREIGN_GATE }));

  const duel = only(M_MELEE_CITY_INFO, await order(C_MELEE_ORDER_SOLO, LAST));
  // A solo takes one fighter out of each line, so either side shows exactly one in that state.
  expect([duel.attGeneral, duel.defGeneral].map((line) => statesOf(line).filter((it) => it === State.SOLO))).toEqual([
    [State.SOLO],
    [State.SOLO],
  ]);
  // The solo of the last general is still going on, and a second one is refused.
  expect(hintsIn(await order(C_MELEE_ORDER_SOLO, SEVENTH))).toEqual([MELEE_HINTS.cannotTakeOrder]);

  // The player's own county is no target. City 26 is, and striking it starts the cooldown that the
  // repeated order then meets.
  expect(hintsIn(await strike(COUNTY, SEVENTH))).toEqual([MELEE_HINTS.notATarget]);
  expect(only(M_MELEE_PLAYER_INFO, await strike(26, SEVENTH)).strikeTime).toBeGreaterThan(0);
  expect(hintsIn(await strike(26, SEVENTH))).toEqual([MELEE_HINTS.strikeCools]);

  const second = only(M_MELEE_CITY_INFO, await order(C_MELEE_ORDER_DIVIDE, SEVENTH));
  expect(second.attGeneral.filter(({ isDivide }) => isDivide.value === 1)).toHaveLength(1);
  // After two divisions one counts as bought, so the second is the one that was paid for, with a
  // change to a single attribute.
  const paid = await order(C_MELEE_ORDER_DIVIDE, SIXTH);
  expect(only(M_PLAYER_UPDATE_ATTR_INT, paid).attrList).toHaveLength(1);
  expect(only(M_MELEE_PLAYER_INFO, paid)).toMatchObject({
    divideFreeTimes: { value: 0 },
    divideBuyTimes: { value: 1 },
  });

  // The first general is in the duel at the head of the line and cannot leave it.
  expect(hintsIn(await client.ask(C_MELEE_ORDER_RETREAT.of({ generalId: [FIRST] })))).toEqual([
    MELEE_HINTS.cannotTakeOrder,
  ]);
  const withdrawn = await client.ask(C_MELEE_ORDER_RETREAT.of({ generalId: [SIXTH, SEVENTH] }));
  // The sixth and seventh generals sit at indexes 5 and 6 of the army, hence the slice.
  expect(armyIn(withdrawn).slice(5, 7)).toEqual(Array(2).fill([FOREIGN_GATE, GATE, State.MOVE]));
  expect(all(M_MELEE_CITY_INFO, withdrawn).at(-1)?.attGeneral).toHaveLength(6);
});

test('awards, boxes and a heal change bag and money once; food is taken only during the donation', async () => {
  const { client, pass } = await enterMelee();
  const claims = Array(4).fill(C_MELEE_CITY_AWARD.of({}));
  // Four claims bring three answers: the fourth finds no award left and is passed over in silence.
  expect(all(M_MELEE_CITY_AWARD, await client.ask(...claims)).map(({ leftTimes }) => leftTimes.value)).toEqual([
    2, 1, 0,
  ]);
  const boxes = await client.ask(C_MELEE_ACTIVE_AWARD.of({}), C_MELEE_ACTIVE_AWARD.of({}));
  // The first request opens the box that has been reached; the second finds nothing new and gets
  // no award.
  expect(all(M_MELEE_ACTIVE_AWARD, boxes)).toHaveLength(1);
  expect(only(M_MELEE_ACTIVE_INFO, boxes).maxBox.value).toBe(1);

  await client.ask(move(FOREIGN_GATE));
  // Healing is refused to a general in a duel, so the one chosen must be wounded and out of the
  // fight.
  const wounded = all(M_MELEE_PLAYER_INFO, await pass(60))
    .at(-1)
    ?.meleeGeneral.find(({ nowHp, maxHp, state }) => nowHp < maxHp && state.value !== State.FIGHT);
  const healed = await client.ask(C_MELEE_HEAL_GENERAL.of({ generalId: wounded?.generalId ?? 0 }));
  const whole = only(M_MELEE_PLAYER_INFO, healed).meleeGeneral.find((it) => it.generalId === wounded?.generalId);
  expect(whole?.nowHp).toBe(whole?.maxHp);
  expect(only(M_PLAYER_UPDATE_ATTR_BIGINT, healed).attrList).toHaveLength(1);

  const give = (grassNum: string) => client.ask(C_MELEE_DONATE_GRASS.of({ grassNum }));
  // The melee itself runs, but without an activity, and that is enough to refuse the gift.
  expect(hintsIn(await give('500'))).toEqual([MELEE_HINTS.notRunning]);
  await client.gm(`set melee act ${MELEE_ACT_ID.donate}`);
  expect(hintsIn(await client.ask(move(GATE)))).toEqual([MELEE_HINTS.duringDonation]);
  const given = await give('500');
  // The others' donations go down from 90,000 in steps of 9,000 to 18,000 at the ninth, so a gift
  // of 500 puts the player last.
  expect(only(M_MELEE_DONATE_PANEL, given).playerRank.at(-1)).toMatchObject({ val: 500 });
  expect(only(M_PLAYER_UPDATE_ATTR_BIGINT, given).attrList).toHaveLength(1);
  // Neither a negative gift nor one beyond the player's means gets a panel in return.
  expect(all(M_MELEE_DONATE_PANEL, [...(await give('-5')), ...(await give('99999999999'))])).toEqual([]);
  await client.gm(`set melee act ${MELEE_ACT_ID.strike}`);
  expect(only(M_MELEE_STRIKE_PANEL, await client.ask(C_MELEE_ACTIVITY_PANEL.of({}))).cityInfo).toHaveLength(4);
});
