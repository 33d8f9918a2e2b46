/*
 * Keeps the player's list of arena fights, the newest first, in the form the client receives. The
 * rich sample starts with made-up past fights against his people, and `addReport` puts later ones
 * in front of them.
 */
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { type Person, peopleOf } from '../../people';

interface Fight {
  person: Person;
  hasAttacked: boolean;
  isWon: boolean;
  before: number;
  after: number;
}

const ATTACK = 1;
const DEFENCE = 2;
/**
 * Older reports drop off the end beyond this number.
 */
const KEPT = 20;
const HOUR = 3600;

/** One of every kind, the newest first. */
const PAST: Omit<Fight, 'person'>[] = [
  { hasAttacked: true, isWon: true, before: 131, after: 120 },
  { hasAttacked: false, isWon: true, before: 131, after: 131 },
  { hasAttacked: false, isWon: false, before: 118, after: 131 },
  { hasAttacked: true, isWon: false, before: 118, after: 118 },
  { hasAttacked: true, isWon: true, before: 118, after: 118 },
  { hasAttacked: false, isWon: false, before: 118, after: 118 },
];

const recordOf = ({ person, hasAttacked, isWon, before, after }: Fight, time: number, battleId: number) => ({
  playerId: person.id,
  playerName: person.name,
  type: hasAttacked ? ATTACK : DEFENCE,
  result: Number(isWon),
  battleId,
  beforeRank: before,
  endRank: after,
  time,
});

export const reports = slice((player) => {
  const { now } = player.clock;
  const people = peopleOf(player);
  // The six samples get battle ids 6 down to 1 and lie one to six hours back, so ids and times
  // fall together along the list.
  const past = player.isRich ? PAST : [];
  return {
    list: past.map((fight, index) =>
      recordOf({ ...fight, person: people[index] }, now - HOUR * (1 + index), past.length - index),
    ),
  };
});

export function addReport(player: Player, fight: Fight): void {
  const own = reports(player);
  // One above the newest id: 1 for an empty list, 7 after the samples. Reading it from the front
  // keeps ids rising even when old reports have dropped off.
  const battleId = (own.list.at(0)?.battleId ?? 0) + 1;
  own.list = [recordOf(fight, player.clock.now, battleId), ...own.list].slice(0, KEPT);
}
