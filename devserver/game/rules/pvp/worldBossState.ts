// The world boss of one account, which the made-up people fight too.
import { BOSSES } from '../../../content/pvp/worldBoss';
import { slice } from '../../feature';
import type { Player } from '../../Player';
import { peopleOf } from '../../people';

/** The numbers of the GM command. */
export const Phase = { UP: 1, WAITING: 2, OVER: 3, CLOSED: 4 } as const;

const REST_SECONDS = 30;
const RIVALS = 12;
const HITS = 2;

interface Raid {
  phase: number;
  boss: (typeof BOSSES)[number];
  hp: number;
  /** When a boss that is waited for comes. */
  riseTime: number;
  lastKiller: string;
  /** What each has dealt to this boss, by player id. */
  harm: Map<string, number>;
  /** The general ids of the player's army. */
  army: number[];
  /** 0 without a cool-down. */
  nextChallenge: number;
}

const rivals = (player: Player) => peopleOf(player).slice(0, RIVALS);

function rise(player: Player, raid: Raid): void {
  const { hp } = raid.boss.template;
  const harm = rivals(player).map(({ id }, place) => [id, Math.round((hp * (RIVALS - place)) / 1000)] as const);
  const dealt = harm.reduce((sum, [, damage]) => sum + damage, 0);
  Object.assign(raid, { phase: Phase.UP, hp: hp - dealt, harm: new Map(harm) });
}

const raids = slice((player): Raid => {
  const empty = { riseTime: 0, lastKiller: '', army: [], nextChallenge: 0 };
  const raid = { ...empty, phase: Phase.UP, boss: BOSSES[0], hp: 0, harm: new Map<string, number>() };
  rise(player, raid);
  return raid;
});

/** With what the clock has brought since it was last asked for. */
export function raidOf(player: Player): Raid {
  const raid = raids(player);
  if (raid.phase === Phase.WAITING && raid.riseTime <= player.clock.now) rise(player, raid);
  if (raid.nextChallenge <= player.clock.now) raid.nextChallenge = 0;
  return raid;
}

export function setPhase(player: Player, phase: number): void {
  const raid = raidOf(player);
  if (phase === Phase.UP) rise(player, raid);
  else Object.assign(raid, { phase, riseTime: player.clock.now + REST_SECONDS });
}

/** What a challenge of the player has dealt. The killing blow brings the next boss. */
export function strike(player: Player, damage: number, isKill: boolean): void {
  const raid = raidOf(player);
  raid.harm.set(player.id, (raid.harm.get(player.id) ?? 0) + damage);
  raid.hp = Math.max(raid.hp - damage, 1);
  if (!isKill) return;
  raid.lastKiller = player.name;
  raid.boss = BOSSES[raid.boss.nextId - 1];
  setPhase(player, Phase.WAITING);
}

const entryOf = (player: Player, id: string, attHurt: number) => {
  const person = rivals(player).find((rival) => rival.id === id);
  return { id, playerName: person?.name ?? player.name, attHurt, serverId: person?.serverId ?? 1 };
};

/** Two rivals hit the boss a little; none of them kills him. */
export function rivalsStrike(player: Player) {
  const raid = raidOf(player);
  if (raid.phase !== Phase.UP) return [];
  return Array.from({ length: HITS }, () => {
    const { id } = rivals(player)[player.random.between(0, RIVALS - 1)];
    const damage = Math.min(player.random.between(1, 9) * Math.ceil(raid.boss.template.hp / 30_000), raid.hp - 1);
    raid.hp -= damage;
    raid.harm.set(id, (raid.harm.get(id) ?? 0) + damage);
    return entryOf(player, id, damage);
  });
}

export const rankingOf = (player: Player) =>
  [...raidOf(player).harm].sort(([, a], [, b]) => b - a).map(([id, damage]) => entryOf(player, id, damage));
