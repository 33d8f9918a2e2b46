/*
 * Offers the player a few rivals at a time, each with a row of tasks to fight or sweep. A rival
 * can be met if the player owns that general and has not yet finished with him in this offer. The
 * offer is not stored but follows from the day's number of refreshes, so a paid refresh moves it
 * on by raising that number. `enterDungeon` gets these checks as callbacks, and a win or a sweep
 * ends the rival's round and pushes the new state.
 */
import {
  C_COMPETITION_REFRESH,
  DupConst,
  FunctionId,
  M_COMPETITION_INFO,
  M_COMPETITION_REFRESH,
  PrepFightBattleConst,
} from '#protocol';
import { RIVALS, tasksOf } from '../../../content/dungeons/side/stages';
import { SIDE_HINTS } from '../../../content/dungeons/side/texts';
import { daily, on, type Rules } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { powerOf } from '../generals/attributes';
import { ownsTemplate } from '../generals/roster';
import type { Dungeon, Stage } from './Dungeon';
import { defendersOf, enterDungeon } from './fights';
import { isOpen, passedOf } from './records';

const OFFERED = 4;
const DAILY_REFRESHES = 3;
const REFRESH_PRICE = 30;

/** `done` has the generals who have fought or swept in this offer. */
const today = daily(() => ({ refreshes: 0, done: new Set<number>() }));

function offerOf(player: Player): number[] {
  // Each refresh moves on by four: after one, the offer starts at index 4. The remainder leads
  // back to the front; with 12 rivals, the third refresh would give 12 % 12 = 0.
  const first = (OFFERED * today(player).refreshes) % RIVALS.length;
  return RIVALS.slice(first, first + OFFERED);
}

/**
 * A task's first guard is the rival himself, so his template says whom the task belongs to.
 */
function isFree(player: Player, { guards: [tid] }: Stage): boolean {
  return offerOf(player).includes(tid) && ownsTemplate(player, tid) && !today(player).done.has(tid);
}

/**
 * Undefined once all his tasks are passed. No task then equals it, and he can only be swept.
 */
const nextTaskOf = (player: Player, tid: number) =>
  tasksOf(tid).find(({ id }) => !passedOf(player, competition).has(id));

function pushInfo(player: Player): void {
  const { refreshes, done } = today(player);
  const competitionList = offerOf(player).map((generalId) => ({
    generalId,
    roundFlag: Number(done.has(generalId)),
    competitionTask: tasksOf(generalId).map((task) => ({
      competitionId: task.id,
      state: Number(passedOf(player, competition).has(task.id)),
      power: powerOf(defendersOf(task)[0].attributes()),
    })),
  }));
  player.send(
    M_COMPETITION_INFO.of({ todayLeft: DAILY_REFRESHES - refreshes, refreshCost: REFRESH_PRICE, competitionList }),
  );
}

/**
 * Serves wins and sweeps alike, so either one uses up the rival until the next refresh or the next
 * day.
 */
function endRound(player: Player, { guards: [tid] }: Stage): void {
  today(player).done.add(tid);
  pushInfo(player);
}

/**
 * The functions above use `competition` before this line, which works because they run only after
 * the module has loaded. The written type is needed as well, since the value refers to itself
 * through them.
 */
const competition: Dungeon = enterDungeon({
  type: DupConst.TYPE_COMPETITION,
  battleType: PrepFightBattleConst.BATTLE_TYPE_DUP_COMPETITION,
  gate: FunctionId.FUNOPEN_DUP_COMPETITION,
  stages: RIVALS.flatMap(tasksOf),
  counts: 'nothing',
  hasNoRecord: true,
  // A fight must be for the rival's first task not yet passed. A sweep needs only a free rival
  // here, as the passed stage is asked for elsewhere.
  offers: (player, task) => isFree(player, task) && task.id === nextTaskOf(player, task.guards[0])?.id,
  offersSweep: isFree,
  won: endRound,
  swept: endRound,
  push: pushInfo,
});

/** The language id that says why not; nothing when it is done. */
function refresh(player: Player): number | undefined {
  if (!isOpen(player, competition) || today(player).refreshes >= DAILY_REFRESHES) return SIDE_HINTS.noRefreshes;
  if (!pay(player, { goldCoin: REFRESH_PRICE })) return BAG_HINTS.notEnough;
  today(player).refreshes++;
  // `done` belongs to the offer, so a new one starts without it. `refreshes` stays until the day
  // ends, as it sets both the limit and the place in the list.
  today(player).done.clear();
  return undefined;
}

export const competitionRules: Rules = {
  name: 'competition',
  requests: [
    on(C_COMPETITION_REFRESH, (player) => {
      // The reply goes out either way, with `res` 1 or 0; the new offer follows only when there is
      // one.
      const refusal = refresh(player);
      if (refusal) player.hint(refusal);
      player.send(M_COMPETITION_REFRESH.of({ res: Number(!refusal) }));
      if (!refusal) pushInfo(player);
    }),
  ],
};
