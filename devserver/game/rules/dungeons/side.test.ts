// What the competition, the military dungeon with its shop, and the gossip dungeon refuse.
import { expect, test } from 'vitest';
import type { ReplyMessage, RequestMessage } from '#core/codec/index';
import {
  PrepFightBattleConst as Battle,
  BattleSide,
  C_COMPETITION_REFRESH,
  C_DUP_BAGUA_RESET,
  C_DUP_SWEEP,
  C_FAIL_AFTER_RE_SELECT_DOOR,
  C_MIRAGE_DUP_REFRESH,
  C_MIRAGE_SHOP_BUY,
  DupConst,
  M_BAGUA_CHALLENGE_RESULT,
  M_COMPETITION_INFO,
  M_COMPETITION_REFRESH,
  M_DUP_BAGUA_INFO,
  M_DUP_UPDATE,
  M_MIRAGE_SHOP_BUY,
  M_SYS_HINT,
} from '#protocol';
import { DUNGEON_HINTS } from '../../../content/dungeons/hubs/limits';
import { MILITARY_STAGES, tasksOf } from '../../../content/dungeons/side/stages';
import { SIDE_HINTS } from '../../../content/dungeons/side/texts';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { fightBattle } from '../../../testing/battles';
import { only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';
import { BAG_HINTS } from '../../inventory';

/**
 * The general sent into each battle and named in the sweep, so a refusal in these tests does not
 * come from a changing line-up.
 */
const masterId = [1001];
const has = (type: new () => ReplyMessage, answer: ReplyMessage[]) => answer.some((it) => it instanceof type);

/**
 * Starts a server and logs the `rich` player in for the calling test, which then spends its own
 * daily counts and gold. Both helpers act through that one client, so their calls must be awaited
 * in order.
 */
async function play() {
  const client = await (await TestServer.start()).play('rich');
  return {
    client,
    // Without a `result` the default of `fightBattle` decides the outcome; the gossip test passes
    // `BattleSide.DEFENSE` to lose.
    fight: (cityType: number, cityId: number, result?: BattleSide) =>
      fightBattle(client, { cityType, cityId, masterId }, result),
    /** 0 when the request is granted. */
    hintOn: async (request: RequestMessage) =>
      (await client.ask(request)).find((it) => it instanceof M_SYS_HINT)?.langId ?? 0,
  };
}

test('the competition takes the next task of an offered and owned general, once an offer', async () => {
  const { fight, hintOn } = await play();
  const isFought = async (tid: number, task: number) =>
    has(M_COMPETITION_INFO, await fight(Battle.BATTLE_TYPE_DUP_COMPETITION, tasksOf(tid)[task].id));
  const [notOwned, notOffered] = [1008, 1010];
  // For 1001 the task at index 2 is refused here because the one at index 1 comes first.
  expect([await isFought(notOwned, 0), await isFought(notOffered, 0), await isFought(1001, 2)]).not.toContain(true);
  // Winning index 1 makes index 2 the next task, yet it is still refused: the offer has been used
  // up by the first fight.
  expect([await isFought(1001, 1), await isFought(1001, 2)]).toEqual([true, false]);
  const sweep = { dupType: DupConst.TYPE_COMPETITION, dupId: tasksOf(1001)[0].id, generalList: masterId };
  expect(await hintOn(C_DUP_SWEEP.of({ ...sweep, sweepTimes: 1 }))).toBe(DUNGEON_HINTS.cannotSweep);
});

test('a refresh of the competition needs gold, and there are three a day', async () => {
  const { client, hintOn } = await play();
  const refresh = C_COMPETITION_REFRESH.of({});
  await client.gm('set gold 89');
  // 89 gold covers two refreshes and not a third. The refused one does not count towards the day,
  // since the first refresh after the top-up to 60 is still granted.
  expect([await hintOn(refresh), await hintOn(refresh), await hintOn(refresh)]).toEqual([0, 0, BAG_HINTS.notEnough]);
  await client.gm('set gold 60');
  expect([await hintOn(refresh), await hintOn(refresh)]).toEqual([0, SIDE_HINTS.noRefreshes]);
  // A refused refresh still gets its own reply, with `res` 0, besides the hint.
  expect(only(M_COMPETITION_REFRESH, await client.ask(refresh)).res.value).toBe(0);
  expect(only(M_COMPETITION_INFO, await client.gm('next day')).todayLeft.value).toBe(3);
});

test('the military dungeon offers its own chapter, and a refresh while a stage and gold are left', async () => {
  const { client, fight, hintOn } = await play();
  const isFought = async (id: number) => has(M_DUP_UPDATE, await fight(Battle.BATTLE_TYPE_DUP_MILITARY, id));
  const refresh = C_MIRAGE_DUP_REFRESH.of({});
  expect([await isFought(19_043), await isFought(19_052)]).toEqual([false, true]);
  await client.gm('set gold 20');
  expect([await hintOn(refresh), await hintOn(refresh)]).toEqual([0, BAG_HINTS.notEnough]);
  // Puts the player one past the last stage. The gold has not been topped up either, so the hint
  // expected below shows that a missing stage is reported before missing gold.
  await client.gm(`set dungeon ${DupConst.TYPE_MILITARY} ${MILITARY_STAGES.length + 1}`);
  expect(await hintOn(refresh)).toBe(SIDE_HINTS.nothingToRefresh);
});

test('a score goods is sold from its score on, and once', async () => {
  const { client, hintOn } = await play();
  const buy = (id: number) => C_MIRAGE_SHOP_BUY.of({ id });
  expect([await hintOn(buy(5)), await hintOn(buy(99))]).toEqual([SHOP_HINTS.notOffered, SHOP_HINTS.notOffered]);
  // The first purchase of goods 4 goes through and the second is `soldOut`, whereas goods 5 and 99
  // above are not offered at all.
  expect(only(M_MIRAGE_SHOP_BUY, await client.ask(buy(4))).id.value).toBe(4);
  expect(await hintOn(buy(4))).toBe(SHOP_HINTS.soldOut);
});

test('no fight at a shut or tried door of the gossip dungeon, nor before a lost one is left', async () => {
  const { client, fight } = await play();
  // Fights at the doors one after another, because each answer depends on what the fight before it
  // changed. An answer without a challenge result counts as refused.
  const resultsAt = async (...doors: number[]) => {
    const results: (number | 'refused')[] = [];
    for (const door of doors) {
      const answer = await fight(Battle.BATTLE_TYPE_DUP_GOSSIP, door);
      results.push(answer.find((it) => it instanceof M_BAGUA_CHALLENGE_RESULT)?.selectResult.value ?? 'refused');
    }
    return results;
  };
  // From the second floor: a shut door, a wrong one, up again, and the same wrong one.
  expect(await resultsAt(3, 1, 3, 1)).toEqual(['refused', 3, 4, 'refused']);
  // A lost fight reports floor state 2 and no challenge result. Door 2 then stays refused until
  // `C_FAIL_AFTER_RE_SELECT_DOOR` is sent, after which the same door can be fought again.
  const lost = await fight(Battle.BATTLE_TYPE_DUP_GOSSIP, 2, BattleSide.DEFENSE);
  expect([only(M_DUP_BAGUA_INFO, lost).floorState.value, has(M_BAGUA_CHALLENGE_RESULT, lost)]).toEqual([2, false]);
  expect(await resultsAt(2)).toEqual(['refused']);
  await client.ask(C_FAIL_AFTER_RE_SELECT_DOOR.of({ floorId: 2 }));
  expect(await resultsAt(2, 8, 8)).toEqual([1, 2, 'refused']);
});

test('only a gossip run that has begun is reset, twice a day', async () => {
  const { fight, hintOn } = await play();
  const reset = C_DUP_BAGUA_RESET.of({});
  const resetAfterFight = async () => {
    await fight(Battle.BATTLE_TYPE_DUP_GOSSIP, 1);
    return hintOn(reset);
  };
  // The first reset is granted without a fight, so this player starts with a run already begun.
  // The second finds nothing to reset.
  expect([await hintOn(reset), await hintOn(reset)]).toEqual([0, SIDE_HINTS.cannotReset]);
  // Each fight begins a run again, so the first reset here is the second of the day and is
  // granted. The next is refused for the daily limit, with the same hint as a run not begun.
  expect([await resetAfterFight(), await resetAfterFight()]).toEqual([0, SIDE_HINTS.cannotReset]);
});
