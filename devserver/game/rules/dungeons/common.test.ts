/*
 * Checks what the kinds of dungeon share: records, the daily fights, sweeps, bought fights and the
 * gates that open them. Records are cut down to four numbers, so that a whole state fits in one
 * assertion. The tests run on one player from step to step, and the expected counts carry over
 * from the fights before.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import {
  BattleSide,
  C_BATTLE_DEFUAL_GENERAL,
  C_DUP_BUY_TIMES,
  C_DUP_SWEEP,
  DupConst,
  type DupInfoSocketVo,
  FunctionId,
  M_BATTLE_CALC,
  M_BATTLE_DEFUAL_GENERAL,
  M_DUP_DATA,
  M_DUP_GENERAL_DATA,
  M_DUP_GENERAL_UPDATE,
  M_DUP_UPDATE,
  M_SYS_HINT,
  PrepFightBattleConst,
} from '#protocol';
import { DUNGEON_HINTS } from '../../../content/dungeons/hubs/limits';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

const { TYPE_EXP } = DupConst;
const cityType = PrepFightBattleConst.BATTLE_TYPE_DUP;

/**
 * Kind, next stage, furthest stage passed and fights left today, in the order of the expected
 * lists below.
 */
const plain = ({ type, curlDup, maxDup, passTimes }: DupInfoSocketVo) =>
  [type, curlDup, maxDup, passTimes].map(({ value }) => value);
const updateIn = (answer: ReplyMessage[]) => plain(only(M_DUP_UPDATE, answer).dupInfo);
const firstRecordIn = (answer: ReplyMessage[]) => plain(only(M_DUP_DATA, answer).dupInfo[0]);
const hintIn = (answer: ReplyMessage[]) => only(M_SYS_HINT, answer).langId;

async function play(name = 'rich') {
  const client = await (await TestServer.start()).play(name);
  return {
    client,
    // Without a `result` the fight is reported as won.
    fight: (cityId: number, result?: BattleSide) => fightBattle(client, { cityType, cityId, masterId: [1001] }, result),
    sweep: (dupId: number, sweepTimes: number) =>
      client.ask(C_DUP_SWEEP.of({ dupType: TYPE_EXP, dupId, sweepTimes, generalList: [1001] })),
    buy: (dupType: number) => client.ask(C_DUP_BUY_TIMES.of({ dupType })),
  };
}

test('a win passes the stage and uses a fight; a defeat, a passed stage and one above the level change nothing', async () => {
  const { client, fight } = await play();
  // In turn: a defeat at an open stage, a stage already passed and one above the player's level.
  // Each brings the battle's result and no record.
  for (const answer of [await fight(602, BattleSide.DEFENSE), await fight(601), await fight(605)]) {
    expect(answer.map((message) => message.constructor)).toEqual([M_BATTLE_CALC]);
  }
  // 603 is won before 602, so the furthest stage moves on while the next one stays 602. The win
  // after it closes the gap, and the next becomes 604.
  expect(updateIn(await fight(603))).toEqual([TYPE_EXP, 602, 603, 4]);
  expect(updateIn(await fight(602))).toEqual([TYPE_EXP, 604, 603, 3]);
  // Place 6 passes all five stages: the next stage is 0, as none is left. The fights used today
  // stay used.
  expect(firstRecordIn(await client.gm(`set dungeon ${TYPE_EXP} 6`))).toEqual([TYPE_EXP, 0, 605, 3]);
});

test('sweeps and bought fights keep to the day, and a new day starts afresh', async () => {
  const { client, sweep, fight, buy } = await play();
  const { cannotSweep, noFights, limitReached } = DUNGEON_HINTS;
  // 602 is not passed, -1 is no number of sweeps, and 6 is more than the 5 fights of the day.
  expect([await sweep(602, 1), await sweep(601, -1), await sweep(601, 6)].map(hintIn)).toEqual([
    cannotSweep,
    cannotSweep,
    noFights,
  ]);
  expect(updateIn(await sweep(601, 5))).toEqual([TYPE_EXP, 602, 601, 0]);
  expect(only(M_BATTLE_CALC, await fight(602)).result.value).toBe(0);
  // Vip and the two hall activities would let the player buy more fights. Without them the limit
  // is two, which the third purchase runs into.
  await client.gm('set vip 0');
  for (const gate of [FunctionId.FUNOPEN_HALL_ACT, FunctionId.FUNOPEN_HALL_ACT_2]) {
    await client.gm(`set activity end ${gate} 0`);
  }
  await buy(TYPE_EXP);
  expect(updateIn(await buy(TYPE_EXP))).toEqual([TYPE_EXP, 602, 601, 2]);
  expect([await buy(TYPE_EXP), await buy(DupConst.TYPE_HERO)].map(hintIn)).toEqual([limitReached, limitReached]);
  // The new day brings back the 5 daily fights, and the bought ones do not carry over. The stages
  // passed remain.
  expect(firstRecordIn(await client.gm('next day'))).toEqual([TYPE_EXP, 602, 601, 5]);
});

test("a general's dungeon opens when he comes, and only then", async () => {
  const { client } = await play();
  const [tid, firstStage] = [1008, 9041];
  const fightHim = () =>
    fightBattle(client, { cityType: PrepFightBattleConst.BATTLE_TYPE_GENERAL, cityId: firstStage, masterId: [1001] });
  expect(only(M_DUP_GENERAL_DATA, client.loginData).dupGeneralInfo.map(({ generalId }) => generalId)).not.toContain(
    tid,
  );
  // He has not joined yet, so even a fight reported as won is turned down.
  expect(only(M_BATTLE_CALC, await fightHim()).result.value).toBe(0);
  const { generalId, curlDup } = only(M_DUP_GENERAL_UPDATE, await client.gm(`add new general ${tid}`)).dupGeneralInfo;
  expect([generalId, curlDup.value]).toEqual([tid, firstStage]);
  // The win moves his record on by one stage, which shows that his arrival opened the dungeon for
  // fighting too.
  expect(only(M_DUP_GENERAL_UPDATE, await fightHim()).dupGeneralInfo.curlDup.value).toBe(firstStage + 1);
});

test('a gate that opens brings its record, and the selection starts with one general', async () => {
  // The account starts one level below the gate, so a single level brings the change that is
  // checked.
  const { client } = await play('new~steps0-20~level31~cheat~a');
  expect(only(M_DUP_DATA, client.loginData).dupInfo.map(({ type }) => type.value)).not.toContain(TYPE_EXP);
  expect(firstRecordIn(await client.gm('set lvl 32'))).toEqual([TYPE_EXP, 601, 0, 5]);
  const answer = await client.ask(C_BATTLE_DEFUAL_GENERAL.of({ cityType, cityId: 601 }));
  expect(only(M_BATTLE_DEFUAL_GENERAL, answer).masterId).toHaveLength(1);
});
