/*
 * Plays the sand table through a test client: marches, attacks, harvests and guards. The first
 * test goes through paths that are accepted or refused, the others follow a camp and a building
 * from the attack to what comes after the victory. Battles need two steps, an accepted attack and
 * then the request to begin, and several checks depend on the first being used up by the second.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import {
  PrepFightBattleConst as Battle,
  C_BATTLE_GO_FIGHT,
  C_BUILD_AWARD,
  C_BUILD_FIGHT,
  C_BUILD_SEARCH,
  C_CHANGE_MASTER,
  C_ENTER_SANDTABLE_SUCC,
  C_GIVE_UP_FIGHT,
  M_BATTLE_CALC,
  M_BATTLE_READY,
  M_BUILD_AWARD,
  M_BUILD_AWARD_NOTICE,
  M_BUILD_FIGHT,
  M_BUILD_UPDATE,
  M_DEF_GENERAL_LIST,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_SANDTABLE_MON_ADD,
  M_SANDTABLE_MON_DEL,
  M_SYS_HINT,
} from '#protocol';
import { SAND_HINTS } from '../../../content/modes/sandTableTexts';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

type Path = readonly (readonly [x: number, y: number])[];

const [FIRST, SECOND] = [1001, 1004];
const CAMP = 1000;
/**
 * At the start this building belongs to the player but is held by someone else, so he can march
 * from it and still has to win it.
 */
const TAKEN_FROM_HIM = 3;
const cityType = Battle.BATTLE_TYPE_SAND;
const has = (type: new () => ReplyMessage, answer: ReplyMessage[]) => answer.some((it) => it instanceof type);
const positions = (path: Path) => path.map(([x, y]) => ({ x, y }));

/** From the player's second building to the first camp. */
const TO_CAMP: Path = [
  [14, 28],
  [13, 28],
  [12, 28],
  [12, 29],
  [12, 30],
];
/** From his first to the city in the north. Only the second tile is in the way. */
const THROUGH_WOODS: Path = [
  [10, 25],
  [10, 24],
  ...[24, 23, 22, 21, 20, 19, 18].map((y) => [11, y] as const),
  [12, 18],
  [13, 18],
];

// The first row is the one good march, and the others each break one rule. Leaving out the third
// tile, for instance, puts (13, 28) next to (12, 29), which is two steps apart.
test.each<[string, number, Path, number]>([
  ['leads there from one of his buildings', CAMP, TO_CAMP, SAND_HINTS.campPower],
  ['starts elsewhere', CAMP, TO_CAMP.slice(1), SAND_HINTS.noWay],
  ['ends elsewhere', CAMP, TO_CAMP.slice(0, -1), SAND_HINTS.noWay],
  ['leaves a tile out', CAMP, TO_CAMP.toSpliced(2, 1), SAND_HINTS.noWay],
  ['goes through the woods', 6, THROUGH_WOODS, SAND_HINTS.noWay],
  ['is empty', CAMP, [], SAND_HINTS.noWay],
])('a march whose path %s', async (_, buildId, path, hint) => {
  const client = await (await TestServer.start()).play('rich');
  const answer = await client.ask(C_BUILD_SEARCH.of({ buildId, path: positions(path) }));
  expect(only(M_SYS_HINT, answer).langId).toBe(hint);
  // Food is taken for an accepted march and for no other.
  expect(has(M_PLAYER_UPDATE_ATTR_BIGINT, answer)).toBe(hint !== SAND_HINTS.noWay);
});

async function play() {
  const server = await TestServer.start();
  const client = await server.play('rich');
  // New camps are announced only to a player who is inside, so the test has to enter first.
  await client.ask(C_ENTER_SANDTABLE_SUCC.of({ sceneId: 1 }));
  const attack = async (buildId: number, path: Path) =>
    only(M_BUILD_FIGHT, await client.ask(C_BUILD_FIGHT.of({ buildId, path: positions(path) }))).result.value;
  return { server, client, attack };
}

test('a battle needs an accepted attack, which can be given up, and takes the food', async () => {
  const { server, client, attack } = await play();
  const begin = () => client.ask(C_BATTLE_GO_FIGHT.of({ cityType, cityId: CAMP, masterId: [FIRST] }));
  // The path without its first tile is refused, so there is no attack that the battle could use.
  expect([await attack(CAMP, TO_CAMP.slice(1)), has(M_BATTLE_READY, await begin())]).toEqual([0, false]);
  expect(await attack(CAMP, TO_CAMP)).toBe(1);
  await client.ask(C_GIVE_UP_FIGHT.of({ buildId: CAMP }));
  // Giving up removes the accepted attack, and the battle does not begin.
  expect(has(M_BATTLE_READY, await begin())).toBe(false);
  await attack(CAMP, TO_CAMP);
  const [taken] = only(M_PLAYER_UPDATE_ATTR_BIGINT, await begin()).attrList;
  // Five tiles cost 10 for each of the three between the ends, so 30 of 1,200,000. The attack
  // given up before has cost nothing.
  expect(taken.value.toString()).toBe('1199970');

  // The battle begun above has used up its attack, so a new one is needed.
  await attack(CAMP, TO_CAMP);
  const won = await fightBattle(client, { cityType, cityId: CAMP, masterId: [FIRST] });
  expect([only(M_BATTLE_CALC, won).result.value, only(M_SANDTABLE_MON_DEL, won).monId]).toEqual([1, [CAMP]]);
  server.clock.advance(59);
  // Beaten bandits return after 60 seconds, not one earlier.
  expect(has(M_SANDTABLE_MON_ADD, await client.ask())).toBe(false);
  server.clock.advance(1);
  // The first three camps have the ids 1000 to 1002, and a new camp takes the next number.
  expect(only(M_SANDTABLE_MON_ADD, await client.ask()).monList).toMatchObject([{ id: 1003 }]);
});

test('a building that is won back yields every minute, and a general guards one building', async () => {
  const { server, client, attack } = await play();
  const collect = async (buildId: number) =>
    only(M_BUILD_AWARD, await client.ask(C_BUILD_AWARD.of({ buildId }))).awardList.length;
  const guard = (buildId: number, masterId: number[]) => client.ask(C_CHANGE_MASTER.of({ buildId, masterId }));
  // While another holds the building, it gives no award and takes no guards.
  expect([await collect(TAKEN_FROM_HIM), has(M_DEF_GENERAL_LIST, await guard(TAKEN_FROM_HIM, [FIRST]))]).toEqual([
    0,
    false,
  ]);
  // The target is itself one of his buildings, so the march starts where it ends: the same tile
  // twice, for no food.
  await attack(TAKEN_FROM_HIM, [
    [18, 24],
    [18, 24],
  ]);
  const won = await fightBattle(client, { cityType, cityId: TAKEN_FROM_HIM, masterId: [FIRST] });
  expect(only(M_BUILD_UPDATE, won).buildInfo).toMatchObject({ id: TAKEN_FROM_HIM, ownerName: '中山靖王' });

  // Conquest starts the harvest time anew.
  expect(await collect(TAKEN_FROM_HIM)).toBe(0);
  server.clock.advance(60);
  // 1 and 3 have just ripened; the second has been waiting since the start.
  expect(only(M_BUILD_AWARD_NOTICE, await client.ask()).buildId).toEqual([1, 2, 3]);
  // The first collection resets the time, so the second finds nothing.
  expect([await collect(TAKEN_FROM_HIM), await collect(TAKEN_FROM_HIM)]).toEqual([1, 0]);

  await guard(1, [FIRST, SECOND]);
  const { defGeneral } = only(M_DEF_GENERAL_LIST, await guard(TAKEN_FROM_HIM, [SECOND]));
  // Sending the second general to building 3 has taken him away from building 1.
  expect(defGeneral.map(({ buildId, generalId }) => [buildId, generalId])).toEqual([
    [1, [FIRST]],
    [3, [SECOND]],
  ]);
});
