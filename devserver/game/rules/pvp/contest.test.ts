/*
 * Drives the martial contest through a test server as a client would: each test logs in its own
 * player, sends requests and checks the answers. The helpers returned by `play` hide the request
 * and answer pairs, and they build on each other, since preparing or fighting first asks for the
 * current offer. Steps within a test depend on their order, because the score, the challenges
 * used, the cool-down and the log carry over from one step to the next.
 */
import { expect, test } from 'vitest';
import {
  BattleSide,
  C_CLEAR_REFRESH_CD,
  C_REFRESH_WUDAO_ENEMY,
  C_SEND_WUDAO_ENEMY,
  C_WATCH_WUDAO_REPORT,
  C_WUDAO_ADD_TIMES,
  C_WUDAO_CHALLENGE_PRE,
  C_WUDAO_CHALLENGE_START,
  C_WUDAO_INFO,
  C_WUDAO_LOG_DETAIL,
  C_WUDAO_RANK,
  C_WUDAO_REPORT_INFO,
  M_BATTLE_ROUND_START,
  M_CLEAR_REFRESH_CD,
  M_REFRESH_WUDAO_ENEMY,
  M_SEND_WUDAO_ENEMY,
  M_SYS_HINT,
  M_WUDAO_ADD_TIMES,
  M_WUDAO_CHALLENGE_PRE,
  M_WUDAO_CHALLENGE_START,
  M_WUDAO_INFO,
  M_WUDAO_LOG_DETAIL,
  M_WUDAO_RANK,
  M_WUDAO_REPORT_INFO,
} from '#protocol';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';

async function play(name: string) {
  const client = await (await TestServer.start()).play(name);
  const info = async () => only(M_WUDAO_INFO, await client.ask(C_WUDAO_INFO.of({})));
  const offer = async () => only(M_SEND_WUDAO_ENEMY, await client.ask(C_SEND_WUDAO_ENEMY.of({}))).wudaoEnemyList;
  return {
    client,
    info,
    offer,
    log: async () => only(M_WUDAO_REPORT_INFO, await client.ask(C_WUDAO_REPORT_INFO.of({}))).reportList,
    // The offer is stored until it is refreshed, so asking for it again here names the same rivals
    // in the same places.
    prepare: async (place = 0) => client.ask(C_WUDAO_CHALLENGE_PRE.of({ playerId: (await offer())[place].playerId })),
    // Takes the first on offer, who has the highest score of them when the offer is drawn, and
    // sends no adviser (0).
    async fight(attGeneralList: number[]) {
      const [{ playerId }] = await offer();
      const request = C_WUDAO_CHALLENGE_START.of({ playerId, attGeneralCounselor: 0, attGeneralList });
      return only(M_WUDAO_CHALLENGE_START, await client.ask(request));
    },
  };
}

test('every refresh brings others, and every second one a cool-down that gold ends', async () => {
  const { client, info, offer } = await play('rich');
  const refresh = async () => only(M_REFRESH_WUDAO_ENEMY, await client.ask(C_REFRESH_WUDAO_ENEMY.of({}))).result.value;
  const clear = async () => only(M_CLEAR_REFRESH_CD, await client.ask(C_CLEAR_REFRESH_CD.of({}))).result.value;
  const ids = async () => (await offer()).map(({ playerId }) => playerId.toString());
  const first = await ids();
  expect([first.length, await refresh(), (await info()).nextRefreshTime]).toEqual([4, 1, 0]);
  expect((await ids()).filter((id) => first.includes(id))).toEqual([]);
  // The second refresh still goes through and starts the cool-down, so the third is refused.
  expect([await refresh(), await refresh()]).toEqual([1, 0]);
  expect((await info()).nextRefreshTime).toBeGreaterThan(0);
  // The second clearing finds no cool-down left and is refused. The refresh after it is the third
  // that succeeds, an odd one, so it starts no new cool-down.
  expect([await clear(), await clear(), (await info()).nextRefreshTime, await refresh()]).toEqual([1, 0, 0, 1]);
  await client.gm('set contest open 0');
  expect([(await info()).endTime, await ids(), await refresh()]).toEqual([0, [], 0]);
});

test('a fight is decided row by row, moves score and ranking, and can be replayed', async () => {
  const { client, info, log, prepare, fight } = await play('rich');
  const line = only(M_WUDAO_CHALLENGE_PRE, await prepare());
  expect([line.attGeneralList.length, line.defGeneralList.length]).toEqual([5, 5]);
  // A refused fight answers with empty lists and must not use up a challenge, which the next line
  // checks.
  expect((await fight([])).resultList).toEqual([]);
  expect((await info()).todayHadChallenge.value).toBe(0);

  const [last] = line.attGeneralList.slice(-1);
  // Two generals can win two rows at most and three are needed, so this defeat is certain whatever
  // chance decides.
  const lost = await fight([last, line.attGeneralList[0]]);
  expect(lost.resultList.slice(2).map(({ value }) => value)).toEqual(Array(3).fill(BattleSide.DEFENSE));
  expect(lost.attGeneralList.slice(2).map(({ tid }) => tid)).toEqual([0, 0, 0]);
  expect([lost.result.value, lost.newScore - lost.oldScore, (await info()).myScore]).toEqual([0, -20, lost.newScore]);
  // The team is remembered in the order in which it was sent, not sorted by strength.
  expect(only(M_WUDAO_CHALLENGE_PRE, await prepare()).attGeneralList).toEqual([last, line.attGeneralList[0]]);
  const { myRank, wudaoRankList } = only(M_WUDAO_RANK, await client.ask(C_WUDAO_RANK.of({})));
  expect(wudaoRankList[myRank - 1].score).toBe(lost.newScore);

  const [entry] = await log();
  expect([entry.attResult.value, entry.attAddScore]).toEqual([0, -20]);
  const detail = only(M_WUDAO_LOG_DETAIL, await client.ask(C_WUDAO_LOG_DETAIL.of({ id: entry.id })));
  expect(detail.resultList).toEqual(lost.resultList);
  const watch = (id: number, roundId: number) => client.ask(C_WATCH_WUDAO_REPORT.of({ id, roundId }));
  const replay = only(M_BATTLE_ROUND_START, await watch(entry.id, 1));
  expect([replay.cityType.value, replay.isReview.value, replay.attack.tid]).toEqual([
    17,
    1,
    lost.attGeneralList[0].tid,
  ]);
  // Round 3 is a row without an attacker, so there is nothing to replay and a hint comes instead.
  only(M_SYS_HINT, await watch(entry.id, 3));
  // Finds one of the fights a rich player starts with, in which he was the defender; its replay
  // must be marked 2 instead of 1.
  const defended = (await log()).find(({ defPlayerId }) => `${defPlayerId}` === `${entry.attPlayerId}`);
  expect(only(M_BATTLE_ROUND_START, await watch(defended?.id ?? 0, 1)).isReview.value).toBe(2);
});

test('challenges run out, are bought back one by one, and return with the day; nobody falls below the least score', async () => {
  const { client, info, prepare, fight } = await play('new~steps0-20~level30~gm');
  const buy = async () => only(M_WUDAO_ADD_TIMES, await client.ask(C_WUDAO_ADD_TIMES.of({}))).result.value;
  await client.gm('set gold 1000');
  // Refused in spite of the gold: nothing has been used today, so there is nothing to buy back.
  expect(await buy()).toBe(0);
  const { attGeneralList: team } = only(M_WUDAO_CHALLENGE_PRE, await prepare());
  expect(team).toHaveLength(1);
  // One general wins one row at most, so all five fights are lost, and the score stays at the
  // least one, 1000, instead of dropping to 980.
  for (let count = 0; count < 5; count++) expect((await fight(team)).newScore).toBe(1000);
  only(M_SYS_HINT, await prepare());
  // The elements run from left to right: the sixth fight is refused, the purchase succeeds, and 5
  // fought less 1 bought leaves 4 used.
  expect([(await fight(team)).resultList, await buy(), (await info()).todayHadChallenge.value]).toEqual([[], 1, 4]);
  await client.gm('next day');
  const { todayHadChallenge, leftBuyChallenge } = await info();
  expect([todayHadChallenge.value, leftBuyChallenge.value]).toEqual([0, 5]);
});
