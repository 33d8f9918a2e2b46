// The scores of the martial contest: where the player stands among his people, and who is on offer to him.
import { CONTEST } from '../../../content/pvp/contestTables';
import { daily, slice } from '../../feature';
import type { Player } from '../../Player';
import type { Person } from '../../people';
import { type Rival, rivalsOf } from './rivals';

const ON_OFFER = 4;
/** So many with the nearest scores take turns on offer. */
const WITHIN_REACH = 12;
const SEASON = 14 * 24 * 3600;
const RICH_SCORE = 1480;

interface Standing {
  isOpen: boolean;
  score: number;
  /** The highest ever. */
  best: number;
  /** Whoever has not fought yet has no rank. */
  hasFought: boolean;
  /** None until they are asked for. */
  offer: Rival[] | undefined;
  refreshes: number;
  /** The end of the cool-down; it may have passed. */
  nextRefresh: number;
  team: number[];
  adviser: number;
}

export const contestStanding = slice(({ isRich }): Standing => {
  const score = isRich ? RICH_SCORE : CONTEST.leastScore;
  const fresh = { offer: undefined, refreshes: 0, nextRefresh: 0, team: [], adviser: 0 };
  return { isOpen: true, score, best: score, hasFought: isRich, ...fresh };
});

const day = daily(() => ({ fought: 0, bought: 0 }));

/** A bought challenge takes one of them back. */
export const challengesUsed = (player: Player) => day(player).fought - day(player).bought;
export const challengesLeft = (player: Player) => CONTEST.challenges - challengesUsed(player);
export const purchasesLeft = (player: Player) => CONTEST.purchases - day(player).bought;

export function countChallenge(player: Player, change: 'fought' | 'bought'): void {
  day(player)[change]++;
}

/** 0 while no season runs; else one follows the other. */
export function seasonEndOf(player: Player): number {
  const { now } = player.clock;
  return contestStanding(player).isOpen ? now - (now % SEASON) + SEASON : 0;
}

/** With the highest score first; the player has no person. */
export function rankingOf(player: Player): { person: Person | undefined; score: number; rank: number }[] {
  const { score, hasFought } = contestStanding(player);
  const own = hasFought ? [{ person: undefined, score }] : [];
  return [...own, ...rivalsOf(player)]
    .sort((a, b) => b.score - a.score)
    .map((entry, place) => ({ person: entry.person, score: entry.score, rank: place + 1 }));
}

/** 0 for none. */
export const rankOf = (player: Player, person?: Person) =>
  rankingOf(player).find((entry) => entry.person === person)?.rank ?? 0;

function within(player: Player): Rival[] {
  const { score } = contestStanding(player);
  const distance = (rival: Rival) => Math.abs(rival.score - score);
  return [...rivalsOf(player)].sort((a, b) => distance(a) - distance(b)).slice(0, WITHIN_REACH);
}

const byScore = (a: Rival, b: Rival) => b.score - a.score;

export function offerOf(player: Player): readonly Rival[] {
  const own = contestStanding(player);
  if (!own.isOpen) return [];
  own.offer ??= within(player).slice(0, ON_OFFER).sort(byScore);
  return own.offer;
}

/** Four others of those with the nearest scores. */
export function offerOthers(player: Player): void {
  const last = offerOf(player);
  const others = within(player).filter((rival) => !last.includes(rival));
  contestStanding(player).offer = others.slice(0, ON_OFFER).sort(byScore);
}
