/*
 * Describes an arena challenge to the battle rules. `begin` demands a rank that has passed the
 * check, uses that check up and names the defenders; `end` works out the honor and the new rank.
 * The changes to the player wait in `afterwards`, which hands out the honor, files the report,
 * swaps ranks and rewards a new best rank. The standing, with the offer that marks the weak rival,
 * is shared with the ladder.
 */
import { M_ARENA_HISTORY_RANK_UP } from '#protocol';
import { FIGHT_HONOR, LAST_RANK, RISE_GOLD } from '../../../content/pvp/arenaTables';
import { slice } from '../../feature';
import { type Amount, awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { enemyFighter, type Fighter } from '../battle/Fighter';
import type { BattleKind } from '../battle/kinds';
import { isWeak, spendChallenge, standing, takeRank } from './arenaLadder';
import { addReport } from './arenaReports';
import { type Rival, rivalsOf } from './rivals';

const GOLD = 100_001;
const HONOR = 100_004;
const WEAK = { might: 0.3, level: 1 };

/** The rank whose challenge has been checked, until its battle begins; 0 for none. */
export const checked = slice(() => ({ rank: 0 }));

/**
 * The weak rival's last general stays in a list of one, so callers treat both cases alike.
 */
export const teamOnOffer = (player: Player, rival: Rival) =>
  isWeak(player, rival) ? rival.team.slice(-1) : rival.team;

function defendersOf(player: Player, rival: Rival): Fighter[] {
  // Spread after the general's own values, so the weak level replaces his real one.
  const options = isWeak(player, rival) ? WEAK : {};
  return teamOnOffer(player, rival).map((general) => enemyFighter(general.tid, { ...general, ...options }));
}

const holderOf = (player: Player, rank: number) => rivalsOf(player).find(({ arenaRank }) => arenaRank === rank);

/** Whoever enters the ranking does so at its end, whomever he has beaten. */
const rankAfterWin = (ownRank: number, rank: number) => (ownRank === 0 ? LAST_RANK : Math.min(ownRank, rank));

function celebrate(player: Player, rank: number): void {
  const { best } = standing(player);
  // Regaining a rank already held brings no reward; a best of 0 means this is the first entry.
  if (best > 0 && rank >= best) return;
  // Without a best rank, the rise counts from one place behind the last: entering at 5001 gives
  // 5002 - 5001 = 1. From 120 to 113 it is 7.
  const rankUp = (best || LAST_RANK + 1) - rank;
  const award: Amount[] = [{ tid: GOLD, num: Math.min(RISE_GOLD.most, RISE_GOLD.perPlace * rankUp) }];
  standing(player).best = rank;
  give(player, award);
  player.send(M_ARENA_HISTORY_RANK_UP.of({ myRank: rank, rankUp, myAward: awardList(award) }));
}

/** A challenge in the arena. */
export const arenaKind: BattleKind = {
  begin(player, rank) {
    const rival = holderOf(player, rank);
    // The rank fought for must be the one that was checked, and someone must still hold it.
    if (checked(player).rank !== rank || !rival) return undefined;
    // Clearing it makes each check good for one battle.
    checked(player).rank = 0;
    // Spent at the start, so a defeat costs a challenge as well.
    spendChallenge(player);
    return { defenders: defendersOf(player, rival) };
  },

  end(player, { cityId }, isWon) {
    // Looked up before any ranks are swapped; afterwards this rank would belong to the player.
    // `cityId` holds the rank challenged.
    const rival = holderOf(player, cityId);
    const { rank } = standing(player);
    const newRank = isWon ? rankAfterWin(rank, cityId) : rank;
    // The player's first win is the one he gains while still unranked.
    const win = rank === 0 ? FIGHT_HONOR.firstWin : FIGHT_HONOR.win;
    const award = [{ tid: HONOR, num: isWon ? win : FIGHT_HONOR.defeat }];
    return {
      award,
      args: [newRank === rank ? 0 : newRank],
      afterwards() {
        give(player, award);
        if (rival) addReport(player, { person: rival.person, hasAttacked: true, isWon, before: rank, after: newRank });
        // A defeat ends here, and so does a win that brings no better rank; both have had their
        // honor and report by now.
        if (newRank === rank) return;
        takeRank(player, newRank);
        celebrate(player, newRank);
      },
    };
  },
};
