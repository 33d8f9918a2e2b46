/*
 * Tests three kinds of dungeon activity through messages to a test server: the exchange of items,
 * the maze, and the passes that count towards activities and a ranking. Each test calls play,
 * which starts a server and logs in a rich player, so ended activities and used counts do not
 * carry over. Within a test the order of steps matters, since the expected counts add up.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import * as msg from '#protocol';
import { VALOUR } from '../../../content/activities/dungeonTokens';
import { fightBattle } from '../../../testing/battles';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { FUNOPEN_DUP_GENERAL_ACT, FUNOPEN_HALL_ACT, FUNOPEN_HALL_ACT_2 } = msg.FunctionId;
/**
 * A refusal is exactly one hint, so anything sent beside it fails the comparison.
 */
const hint = [expect.any(msg.M_SYS_HINT)];

async function play() {
  const client = await (await TestServer.start()).play('rich');
  return {
    client,
    exchange: (id: number, times: number) => client.ask(msg.C_KAIFU_DUP_GENERAL_EXCHANGE_ID.of({ id, times })),
    open: (pos: number) => client.ask(msg.C_KAIFU_MINE_OPEN.of({ pos })),
    use: (pos: number) => client.ask(msg.C_KAIFU_MINE_USE.of({ pos })),
  };
}

test('items are exchanged up to the limit, while the bag has them and the activity runs', async () => {
  const { client, exchange } = await play();
  const timesIn = (messages: readonly ReplyMessage[]) =>
    only(msg.M_KAIFU_DUP_GENERAL_EXCHANGE, messages).exchangeList.map(({ times }) => times.value);
  expect(timesIn(client.loginData)).toEqual([0, 0, 0, 1, 0]);
  // None, fewer than none, more than the limit, an unknown one, one used up, too few items.
  const refused = [
    [1, 0],
    [1, -1],
    [1, 6],
    [9, 1],
    [4, 1],
    [3, 1],
    [2, 4],
  ];
  // Id and times stand on both sides so that a failure names the row that caused it.
  for (const [id, times] of refused) expect([id, times, await exchange(id, times)]).toEqual([id, times, hint]);
  const answer = await exchange(1, 2);
  const [reply, counts] = [msg.M_KAIFU_DUP_GENERAL_EXCHANGE_ID, msg.M_KAIFU_DUP_GENERAL_EXCHANGE];
  // Compares just the last two messages and leaves open what comes before them.
  expect(numbersOf(answer).slice(-2)).toEqual([reply.MSG, counts.MSG]);
  expect(only(reply, answer).awardList.map(({ count }) => count)).toEqual([20_002, 6]);
  expect(timesIn(answer)).toEqual([2, 0, 0, 1, 0]);
  await client.gm(`add item ${VALOUR.medal} 20`);
  // With 2 made, 4 more would be 6, over the limit of 5, while 3 more reach it exactly.
  expect(await exchange(1, 4)).toEqual(hint);
  expect(timesIn(await exchange(1, 3))).toEqual([5, 0, 0, 1, 0]);
  await client.gm(`set activity end ${FUNOPEN_DUP_GENERAL_ACT} 0`);
  expect(await exchange(2, 1)).toEqual(hint);
});

test('a maze is searched box by box, and its door leads to the last floor', async () => {
  const { client, open, use } = await play();
  const boxesIn = (messages: readonly ReplyMessage[]) => {
    const { floor, cell } = only(msg.M_KAIFU_MINE_DATA, messages);
    // Floor, number of cells, and how many of them show as a box: an untouched first floor gives
    // [1, 25, 0].
    return [floor.value, cell.length, cell.filter(({ type }) => type.value === msg.MazeTileType.BOX).length];
  };
  expect(boxesIn(client.loginData)).toEqual([1, 25, 0]);
  const door = 12;
  // The box at 3 has not been opened yet, and the door yields only later, after the three boxes
  // are used.
  for (const pos of [3, door]) expect(await use(pos)).toEqual(hint);
  // The 25 cells are 0 to 24, so 25 and -1 lie just outside.
  for (const pos of [door, 25, -1]) expect(await open(pos)).toEqual(hint);
  for (const box of [3, 11, 20]) {
    expect(only(msg.M_KAIFU_MINE_OPEN, await open(box)).type.value).toBe(msg.MazeTileType.BOX);
    expect(await open(box)).toEqual(hint);
    expect(numbersOf(await use(box)).slice(-2)).toEqual([msg.M_KAIFU_MINE_USE.MSG, msg.M_KAIFU_MINE_LOG.MSG]);
    expect(await use(box)).toEqual(hint);
  }
  const below = await use(door);
  expect(numbersOf(below)).toEqual([msg.M_KAIFU_MINE_USE.MSG, msg.M_KAIFU_MINE_DATA.MSG]);
  // The lower floor arrives with three boxes already showing, unlike the first.
  expect(boxesIn(below)).toEqual([2, 25, 3]);
  await client.gm(`set activity end ${FUNOPEN_HALL_ACT} 0`);
  expect(await open(6)).toEqual(hint);
});

test('passes of the dungeons count for their activities, which allow more fights to be bought', async () => {
  const { client } = await play();
  const { TYPE_EXP: dupType, TYPE_GENERAL } = msg.DupConst;
  const sweep = msg.C_DUP_SWEEP.of({ dupType, dupId: 601, sweepTimes: 2, generalList: [1001] });
  const swept = await client.ask(sweep);
  for (const info of [msg.M_DUP_HALL_ACT_EXCHANGE_INFO, msg.M_DUP_HALL_ACT_EXCHANGE_INFO_2]) {
    // Measured against the count at login, so a sweep of 2 must add 2 to both activities.
    expect(only(info, swept).totalJoinTime).toBe(only(info, client.loginData).totalJoinTime + 2);
  }
  const fight = (cityType: number, cityId: number) => fightBattle(client, { cityType, cityId, masterId: [1001] });
  const { BATTLE_TYPE_DUP, BATTLE_TYPE_GENERAL } = msg.PrepFightBattleConst;
  const won = await fight(BATTLE_TYPE_DUP, 602);
  expect(only(msg.M_DUP_HALL_ACT_EXCHANGE_INFO, won).totalJoinTime).toBe(8);
  const passes = async () => {
    const { rankList } = only(msg.M_KAIFU_DUP_GENERAL_RANK, await client.ask(msg.C_KAIFU_DUP_GENERAL_RANK.of({})));
    // A missing row gives undefined, which fails the comparison with a number.
    return rankList.find(({ playerName }) => playerName === '中山靖王')?.times;
  };
  await client.gm('add new general 1008');
  expect(await passes()).toBe(5);
  await fight(BATTLE_TYPE_GENERAL, 9041);
  expect(await passes()).toBe(6);

  async function buyAll(type: number): Promise<number> {
    // Ends at the first hint, and the refused purchase is not counted.
    for (let bought = 0; ; bought++) {
      const answer = await client.ask(msg.C_DUP_BUY_TIMES.of({ dupType: type }));
      if (numbersOf(answer).includes(msg.M_SYS_HINT.MSG)) return bought;
    }
  }
  await client.gm('set vip 0');
  await client.gm(`set activity end ${FUNOPEN_HALL_ACT_2} 0`);
  // Expects 5 and 12 purchases, which hold for VIP 0 with the second hall activity ended.
  expect([await buyAll(dupType), await buyAll(TYPE_GENERAL)]).toEqual([2 + 3, 2 + 10]);
});
