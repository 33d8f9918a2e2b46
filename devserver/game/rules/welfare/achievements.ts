/*
 * Tracks achievements and pays out their awards. Progress is not stored but worked out from the
 * player's other state whenever it is needed; what is kept is the set of claimed ids and the
 * counts last sent. Login sends the full list and records those counts, and each update compares
 * them with the present ones to send just the changes. A claim leaves the count as it was, so the
 * request handlers send the new state themselves.
 */
import {
  AchievementConst,
  C_GAIN_ACHIEVEMENT_ALL,
  C_GAIN_ACHIEVEMENT_AWARD,
  M_ACHIEVEMENT_PANEL_INFO,
  M_GAIN_ACHIEVEMENT_ALL,
  M_GAIN_ACHIEVEMENT_AWARD,
  M_UPDATE_ACHIEVEMENT_INFO,
} from '#protocol';
import { cityRows } from '../../../content/city/scenes/campaign';
import { achievementRows, ACHIEVEMENT_KINDS as KINDS } from '../../../content/welfare/awards/tables';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { deedsOf } from '../../deeds';
import { on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { conqueredCitiesOf } from '../campaign';
import { generalsOf } from '../generals/roster';

const {
  ACHIEVEMENT_STATE_0: IN_PROGRESS,
  ACHIEVEMENT_STATE_1: CLAIMABLE,
  ACHIEVEMENT_STATE_2: CLAIMED,
} = AchievementConst;
const IDS = Object.keys(achievementRows).map(Number);

/**
 * Each kind of achievement in the table needs an entry here, because recordOf calls the function
 * without checking for it. The target id matters for the city map, where it names the region.
 */
const COUNTS: Record<number, (player: Player, targetId: number) => number> = {
  [KINDS.cityMap]: (player, region) =>
    conqueredCitiesOf(player).filter((id) => cityRows[id].region_id === region).length,
  [KINDS.level]: levelOf,
  [KINDS.generals]: (player) => generalsOf(player).length,
  [KINDS.fights]: (player) => deedsOf(player, 'fightWon'),
  [KINDS.taxes]: (player) => deedsOf(player, 'taxCollected'),
  [KINDS.signIns]: (player) => deedsOf(player, 'signIn'),
};

const achievements = slice(() => ({ claimed: new Set<number>(), toldCounts: new Map<number, number>() }));

function recordOf(player: Player, id: number) {
  const { achievement, amount, target_id } = achievementRows[id];
  // Claimed ones are answered first and shown as complete, so a count that falls later, for
  // instance after a city is lost, cannot reopen them.
  if (achievements(player).claimed.has(id)) return { id, count: amount, state: CLAIMED };
  // The count stops at the goal: with an amount of 10, a value of 12 gives 10 and can be claimed,
  // while 7 stays in progress. Growth past the goal therefore causes no more messages.
  const count = Math.min(COUNTS[achievement](player, target_id[0]), amount);
  return { id, count, state: count < amount ? IN_PROGRESS : CLAIMABLE };
}

function pushList(player: Player): void {
  const achievement = IDS.map((id) => recordOf(player, id));
  achievements(player).toldCounts = new Map(achievement.map(({ id, count }) => [id, count]));
  player.send(M_ACHIEVEMENT_PANEL_INFO.of({ achievement }));
}

function pushOne(player: Player, id: number): void {
  const achievement = recordOf(player, id);
  achievements(player).toldCounts.set(id, achievement.count);
  player.send(M_UPDATE_ACHIEVEMENT_INFO.of({ achievement }));
}

function pushProgress(player: Player): void {
  // Before the first list is sent this map is empty and nothing happens. pushOne overwrites an
  // existing key, which is allowed during the loop and does not lengthen it.
  for (const [id, count] of achievements(player).toldCounts)
    if (recordOf(player, id).count !== count) pushOne(player, id);
}

/** Gives the awards of those that are due, all or none, and returns what was given. */
function claim(player: Player, ids: readonly number[]) {
  // Going through IDS rather than the requested ids drops unknown and repeated ones, so recordOf
  // is not called for an id without a row.
  const due = IDS.filter((id) => ids.includes(id) && recordOf(player, id).state === CLAIMABLE);
  const award = due.flatMap((id) => achievementRows[id].award);
  const { claimed } = achievements(player);
  // If even one of the requested ids is unclaimed, the hint says that it is not earned yet.
  if (due.length === 0) player.hint(ids.every((id) => claimed.has(id)) ? CLAIM_HINTS.claimed : CLAIM_HINTS.notEarned);
  if (due.length === 0 || !give(player, award)) return undefined;
  // Marked only after give has succeeded, so a failed handover leaves every award claimable.
  for (const id of due) claimed.add(id);
  return awardList(award);
}

export const achievementRules: Rules = {
  name: 'achievements',
  login: pushList,
  update: pushProgress,
  requests: [
    on(C_GAIN_ACHIEVEMENT_AWARD, (player, { achievementId }) => {
      const achievementAward = claim(player, [achievementId]);
      if (!achievementAward) return;
      player.send(M_GAIN_ACHIEVEMENT_AWARD.of({ achievementId, achievementAward }));
      // The count was already at the goal, so the periodic comparison would not notice the claim.
      pushOne(player, achievementId);
    }),
    on(C_GAIN_ACHIEVEMENT_ALL, (player) => {
      const allAward = claim(player, IDS);
      if (!allAward) return;
      player.send(M_GAIN_ACHIEVEMENT_ALL.of({ allAward }));
      // Several entries may have changed at once, so the whole list is sent anew.
      pushList(player);
    }),
  ],
};
