import { LAST_RANK } from '../../../content/pvp/arenaTables';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { type Person, peopleOf } from '../../people';
import type { General } from '../generals/General';
import { othersGenerals } from '../generals/otherPlayer';

/** One of the player's people, as he stands in the contests. */
export interface Rival {
  person: Person;
  /** No two share one, and nobody shares the player's. */
  arenaRank: number;
  /** In the martial contest. */
  score: number;
  /** Five generals, the best first. A tap on one of them in the client finds him. */
  team: readonly General[];
}

/** The best stand at the top of the arena, and all others just above the player's start. */
const TOP_PLACES = 10;
const RICH_RANK = 120;
/** Whoever has no rank stands behind the last. */
export const BEHIND_ALL = LAST_RANK + 1;
const RANK_GAP = 3;
const SCORES = { first: 1870, step: 29 };
const TEAM_SIZE = 5;

export const startRankOf = (player: Player) => (player.isRich ? RICH_RANK : BEHIND_ALL);

const teamAt = (place: number) => {
  const size = othersGenerals.length;
  const chosen = Array.from({ length: TEAM_SIZE }, (_, index) => (place + index) % size);
  return chosen.sort((a, b) => a - b).map((index) => othersGenerals[index]);
};

/** The strongest first. */
export const rivalsOf = slice((player) => {
  const people = peopleOf(player);
  return people.map((person, place): Rival => {
    const fromEnd = people.length - 1 - place;
    return {
      person,
      arenaRank: place < TOP_PLACES ? place + 1 : startRankOf(player) - 1 - RANK_GAP * fromEnd,
      score: SCORES.first - SCORES.step * place,
      team: teamAt(place),
    };
  });
});
