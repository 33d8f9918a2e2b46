import type { RankedFamilyName } from '../../../content/activities/rankedGoods';
import type { Amount } from '../../inventory';
import type { Player } from '../../Player';
import type { Fighter } from '../battle/Fighter';
import type { Battle, BattleKind, Defence } from '../battle/kinds';

/** What the rules need of a stage, whatever its table calls it. */
export interface Stage {
  id: number;
  /** What it asks of the player, and its defenders' level. */
  level: number;
  food?: number;
  /** Templates. */
  guards: readonly number[];
  award: readonly Amount[];
  /** Given besides, the first time. */
  firstAward?: readonly Amount[];
  playerExp?: number;
  generalExp?: number;
  /** How many stars it has to give. */
  conditions?: number;
}

/** What a kind of dungeon says about itself, for `enterDungeon`. */
export interface Dungeon {
  /** A `DupConst` kind. */
  type: number;
  battleType: number;
  /** The function that opens it. */
  gate: number;
  /** In the order in which they are fought. */
  stages: readonly Stage[];
  /** The ids of the stages that `rich` has passed; the first, when left out. */
  richPassed?: readonly number[];
  /** What uses up a fight; wins and sweeps alike, when left out. */
  counts?: 'sweeps' | 'nothing';
  /** How often a day it can begin again at its first stage. */
  resets?: number;
  /** The activity that counts its wins and sweeps. */
  activity?: RankedFamilyName;
  /** It is left out of 18000 and 18001. */
  hasNoRecord?: boolean;
  /** No fight is left while this says so. */
  isBarred?(player: Player): boolean;
  /** Whether its screen offers the fight; that of the first stage not passed, when left out. */
  offers?(player: Player, stage: Stage): boolean;
  /** What it asks for a sweep beyond a passed stage. */
  offersSweep?(player: Player, stage: Stage): boolean;
  /** What a stage gives now, in place of its award. */
  awardOf?(player: Player, stage: Stage): readonly Amount[];
  /** In place of `defendersOf(stage)`. */
  defence?(player: Player, stage: Stage, attackers: Fighter[]): Defence;
  roundOver?: BattleKind['roundOver'];
  /** Follows the record's push after a win: the place for the kind's own message. */
  won?(player: Player, stage: Stage, stars: number, battle: Battle): void;
  /** Likewise after a sweep. */
  swept?(player: Player, stage: Stage): void;
  /** Pushes its own data: at login, on a new day, when a gate opens and after `set dungeon`. Only while it is open. */
  push?(player: Player): void;
}

/** By kind. */
export const dungeons = new Map<number, Dungeon>();

export const stageOf = (dungeon: Dungeon, id: number) => dungeon.stages.find((stage) => stage.id === id);
