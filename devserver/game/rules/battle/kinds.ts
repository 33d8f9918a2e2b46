import type { Amount } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { enemyFighter, type Fighter, type Strength } from './Fighter';

/** Who holds what is attacked. They fight in this order; one that is not alive is passed over. */
export interface Defence {
  defenders: Fighter[];
  adviserSkill?: number;
  titleId?: number;
}

/** A battle from the request that starts it to its result. */
export interface Battle extends Defence {
  kind: number;
  cityId: number;
  attackers: Fighter[];
  /** The ids of the attackers who have been on the field. */
  fielded: Set<number>;
  roundsFought: number;
}

/** A reported round. Both fighters already show what it has left of them. */
export interface Round {
  attacker: Fighter;
  defender: Fighter;
  /** What the defender had when it began. */
  defenderBefore: Strength;
}

/** What the result (20006) tells. Nothing of it is given by itself: that is for `afterwards`. */
export interface Outcome {
  award?: readonly Amount[];
  playerExp?: number;
  generalExp?: number;
  args?: number[];
  /** Runs once the result is out, since the result view must still read the old experience and rank. */
  afterwards?(): void;
}

/** What a feature says about its kind of battle. */
export interface BattleKind {
  /** Until a first win its selection starts with the strongest general, so that a guide needs no pick. */
  offersStrongest?: boolean;
  /**
   * Checks the target and takes the price, or refuses by returning nothing. The attackers are valid and unharmed;
   * a kind whose losses stay between battles sets their `left` and `isAlive` here.
   */
  begin(player: Player, cityId: number, attackers: Fighter[]): Defence | undefined;
  roundOver?(player: Player, battle: Battle, round: Round): void;
  /** Not after a retreat from the selection. */
  end?(player: Player, battle: Battle, isWon: boolean): Outcome | undefined;
}

/** By `cityType`. A feature enters its kinds as its module loads. */
export const battleKinds = new Map<number, BattleKind>();

const SPARRING_PARTNERS = [1005, 1017];

/** For a kind that nobody has entered: it costs nothing, and its win changes nothing. */
const SPARRING: BattleKind = {
  begin: (player) => ({ defenders: SPARRING_PARTNERS.map((tid) => enemyFighter(tid, { level: levelOf(player) })) }),
};

export const kindOf = (cityType: number) => battleKinds.get(cityType) ?? SPARRING;
