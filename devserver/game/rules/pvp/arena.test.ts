/*
 * Plays the arena through a test client: challenges, purchases, the entry of a newcomer, and the
 * defence team. The helper `play` starts a fresh server and wraps the order that a challenge
 * needs, which is asking for the offer, having one opponent checked, then fighting. The expected
 * ranks follow from the sample player's start at 120 and from a ladder that ends at 5001.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage } from '#core/codec/index';
import {
  BattleSide,
  C_ARENA_INFO,
  C_ARENA_RANK,
  C_ARENA_REPORT,
  C_BATTLE_GO_FIGHT,
  C_BUY_CHALLENGE,
  C_CHALLENGE_BEFORE,
  C_CHANGE_ENEMY,
  C_CHANGE_GENERAL,
  M_ARENA_HISTORY_RANK_UP,
  M_ARENA_INFO,
  M_ARENA_RANK,
  M_ARENA_REPORT,
  M_BATTLE_CALC,
  M_BUY_CHALLENGE,
  M_CHALLENGE_BEFORE,
  M_CHANGE_ENEMY,
  M_CONFIRM_GENERAL,
  M_SYS_HINT,
  PrepFightBattleConst,
} from '#protocol';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';
import { FIRST_GENERAL } from '../generals/samples';

const cityType = PrepFightBattleConst.BATTLE_TYPE_ARENA;

async function play(name: string) {
  const client = await (await TestServer.start()).play(name);
  const info = async () => only(M_ARENA_INFO, await client.ask(C_ARENA_INFO.of({})));
  return {
    client,
    info,
    /** Challenges the opponent at that place of the offer; a refused check gives nothing. */
    async fight(masterId: number[], place: number, result?: BattleSide): Promise<ReplyMessage[] | undefined> {
      // Asking for the info renews the offer, and the check accepts nobody who is not on it. In
      // the arena, `cityId` carries the rank of the opponent.
      const {
        rank: { value: cityId },
        playerId,
      } = (await info()).randList[place];
      const check = C_CHALLENGE_BEFORE.of({
        challengeRank: cityId,
        playerId,
        generalId: masterId,
        counsellorGeneralId: 0,
      });
      const { checkResult } = only(M_CHALLENGE_BEFORE, await client.ask(check));
      // A refused check skips the battle altogether, so callers can tell it from a lost fight.
      return checkResult.value ? fightBattle(client, { cityType, cityId, masterId }, result) : undefined;
    },
  };
}

test('a checked challenge is fought once, and a win takes the better rank of both', async () => {
  const { client, info, fight } = await play('rich');
  const before = await info();
  expect([before.myRank, before.leftChallenge.value]).toEqual([120, 5]);
  // The four nearest above rank 120, the highest first.
  expect(before.randList.map(({ rank }) => rank.value)).toEqual([110, 113, 116, 119]);
  // The last one on offer fields a single general.
  expect(before.randList.map(({ generalId }) => generalId.length)).toEqual([5, 5, 5, 1]);

  // Rank 119 is on offer, but nobody had the challenge checked, so the battle gives result 0. It
  // costs no challenge either, as the count further down shows.
  const unchecked = await client.ask(C_BATTLE_GO_FIGHT.of({ cityType, cityId: 119, masterId: [1001] }));
  expect(only(M_BATTLE_CALC, unchecked).result.value).toBe(0);

  const lost = only(M_BATTLE_CALC, (await fight([1001], 1, BattleSide.DEFENSE)) ?? []);
  // A defeat leaves the rank alone, which the argument 0 stands for.
  expect([lost.result.value, lost.args]).toEqual([2, [0]]);

  const answer = (await fight([1001], 1)) ?? [];
  expect(only(M_BATTLE_CALC, answer).args).toEqual([113]);
  const { myRank, rankUp } = only(M_ARENA_HISTORY_RANK_UP, answer);
  // Rising from 120 to 113 makes 7 places. The info is not pushed after a battle; the client has
  // to ask for it.
  expect([myRank, rankUp, answer.some((message) => message instanceof M_ARENA_INFO)]).toEqual([113, 7, false]);

  const after = await info();
  // Two fights began, one lost and one won, so 3 of the 5 challenges are left.
  expect([after.myRank, after.myTopRank, after.leftChallenge.value]).toEqual([113, 113, 3]);
  const { reportList } = only(M_ARENA_REPORT, await client.ask(C_ARENA_REPORT.of({})));
  // The newest report comes first: the win from 120 to 113, then the defeat that stayed at 120.
  expect(reportList.slice(0, 2).map(({ beforeRank, endRank }) => [beforeRank, endRank])).toEqual([
    [120, 113],
    [120, 120],
  ]);
  const { rank } = only(M_ARENA_RANK, await client.ask(C_ARENA_RANK.of({})));
  const ranks = rank.map((row) => row.rank);
  // The beaten opponent took over the player's old rank, so no rank appears twice.
  expect(new Set(ranks).size).toBe(ranks.length);
});

test('challenges run out, can be bought, and return with the day', async () => {
  const { client, info, fight } = await play('rich');
  // Defeats keep the rank, so the same weak opponent is on offer each time.
  for (let count = 0; count < 5; count++) await fight([1001], 3, BattleSide.DEFENSE);
  // The sixth challenge already fails at the check.
  expect(await fight([1001], 3)).toBeUndefined();
  const buy = async () => only(M_BUY_CHALLENGE, await client.ask(C_BUY_CHALLENGE.of({}))).result.value;
  // Five purchases a day succeed and the sixth is refused.
  expect([await buy(), await buy(), await buy(), await buy(), await buy(), await buy()]).toEqual([1, 1, 1, 1, 1, 0]);
  const counts = async () => {
    const { leftChallenge, leftBuyChallenge } = await info();
    return [leftChallenge.value, leftBuyChallenge.value];
  };
  // 5 free plus 5 bought minus 5 fought gives 5, with no purchase left.
  expect(await counts()).toEqual([5, 0]);
  await fight([1001], 3, BattleSide.DEFENSE);
  await client.gm('next day');
  // Without the new day this would be 4 and 0, because one more challenge was spent.
  expect(await counts()).toEqual([5, 5]);
});

test('a newcomer is offered the end of the ranking, and enters it there whomever he beats', async () => {
  const { info, fight } = await play('new~steps0-20~level30');
  const before = await info();
  // Rank 0 means not ranked yet; the offer then reaches down to the last rank, 5001.
  expect([before.myRank, before.randList.at(-1)?.rank.value]).toEqual([0, 5001]);
  // Place 0 is the best of the four, yet the win below leads to rank 5001.
  const answer = (await fight([FIRST_GENERAL], 0)) ?? [];
  const { myRank, rankUp } = only(M_ARENA_HISTORY_RANK_UP, answer);
  // Now that he holds 5001 himself, his offer lies entirely above it. Entering counts as a rise of
  // one place.
  expect([myRank, rankUp, (await info()).randList.every(({ rank }) => rank.value < 5001)]).toEqual([5001, 1, true]);
});

test('the defence team takes owned generals only, and other opponents come on request', async () => {
  const { client, info } = await play('rich');
  const set = (generalId: number[], counsellorGeneralId = 0) =>
    client.ask(C_CHANGE_GENERAL.of({ generalId, counsellorGeneralId }));
  expect(only(M_CONFIRM_GENERAL, await set([1004, 1001], 1010)).generalId).toEqual([1004, 1001]);
  // An unowned general, an unowned adviser and an empty team each get a hint.
  for (const refused of [await set([77]), await set([1001], 77), await set([])]) only(M_SYS_HINT, refused);
  const { generalId, counsellorGeneralId, randList } = await info();
  // The refused requests left the saved team and adviser untouched.
  expect([generalId, counsellorGeneralId]).toEqual([[1004, 1001], 1010]);
  const { randList: others } = only(M_CHANGE_ENEMY, await client.ask(C_CHANGE_ENEMY.of({})));
  const ids = (list: typeof randList) => list.map(({ playerId }) => playerId.toString());
  // The info request above set the first offer, and the change swaps all four for the next four
  // within reach.
  expect(ids(others).filter((id) => ids(randList).includes(id))).toEqual([]);
});
