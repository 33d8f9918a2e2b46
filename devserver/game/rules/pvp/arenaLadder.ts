// The ranks of the arena: where the player stands among his people, and whom he may challenge.
import { CHALLENGE_PRICE } from '../../../content/pvp/arenaTables';
import { ARENA_CHALLENGES } from '../../../content/pvp/common';
import { daily, slice } from '../../feature';
import type { Player } from '../../Player';
import { strongestOf } from '../battle/teams';
import { BEHIND_ALL, type Rival, rivalsOf, startRankOf } from './rivals';

const PURCHASES = 5;
const ON_OFFER = 4;
/** So many of those above the player take turns on offer. */
const WITHIN_REACH = 8;
const TEAM_SIZE = 5;

interface Standing {
  /** 0 for none. */
  rank: number;
  best: number;
  /** The highest rank first; the last fields a single weak general. None until they are asked for. */
  offer: Rival[] | undefined;
  team: number[];
  adviser: number;
}

export const standing = slice((player): Standing => {
  const rank = player.isRich ? startRankOf(player) : 0;
  const team = player.isRich ? strongestOf(player, TEAM_SIZE) : [];
  return { rank, best: rank, offer: undefined, team, adviser: 0 };
});

const day = daily(() => ({ fought: 0, bought: 0 }));

export const challengesLeft = (player: Player) => ARENA_CHALLENGES + day(player).bought - day(player).fought;
export const purchasesLeft = (player: Player) => PURCHASES - day(player).bought;
export const challengePrice = CHALLENGE_PRICE;

export function spendChallenge(player: Player): void {
  day(player).fought++;
}

export function addChallenge(player: Player): void {
  day(player).bought++;
}

const placeOf = (player: Player) => standing(player).rank || BEHIND_ALL;

function above(player: Player): Rival[] {
  return rivalsOf(player)
    .filter(({ arenaRank }) => arenaRank < placeOf(player))
    .sort((a, b) => b.arenaRank - a.arenaRank);
}

const byRank = (a: Rival, b: Rival) => a.arenaRank - b.arenaRank;

/** The four just above the player. */
export function offerNext(player: Player): Rival[] {
  const offer = above(player).slice(0, ON_OFFER).sort(byRank);
  standing(player).offer = offer;
  return offer;
}

/** Four others, as far as there are others. */
export function offerOthers(player: Player): Rival[] {
  const { offer = [] } = standing(player);
  const near = above(player).slice(0, WITHIN_REACH);
  const others = near.filter((rival) => !offer.includes(rival));
  const fresh = [...others, ...near.filter((rival) => offer.includes(rival))].slice(0, ON_OFFER).sort(byRank);
  standing(player).offer = fresh;
  return fresh;
}

export const isWeak = (player: Player, rival: Rival) => standing(player).offer?.at(-1) === rival;

/** The player takes a rank, whose holder gets the player's. */
export function takeRank(player: Player, rank: number): void {
  const own = standing(player);
  const holder = rivalsOf(player).find(({ arenaRank }) => arenaRank === (rank || BEHIND_ALL));
  if (holder) holder.arenaRank = placeOf(player);
  own.rank = rank;
  own.offer = undefined;
}
