// The armies of the lane battles: the player's, his neighbours' and the guards.
import { BattleSide, NOBODY } from '#protocol';
import type { Player } from '../../Player';
import { guildById, guildOf, personOf } from '../../people';
import { powerOf } from '../generals/attributes';
import { generalsOf, totalsOf } from '../generals/roster';
import type { Recruit } from './lanes';

/** An army lasts for so many blows of its own strength. */
const TOUGHNESS = 8;
const GUARD_LEADER = 1018;

/** The power of some of his generals together. */
export const strengthOf = (player: Player, ids: readonly number[]) =>
  generalsOf(player)
    .filter(({ id }) => ids.includes(id))
    .reduce((sum, general) => sum + powerOf(totalsOf(player, general)), 0);

/** The power of his five best. */
export function bestStrength(player: Player): number {
  const powers = generalsOf(player).map((general) => powerOf(totalsOf(player, general)));
  return powers
    .toSorted((a, b) => b - a)
    .slice(0, 5)
    .reduce((sum, power) => sum + power, 0);
}

const recruitOf = (fields: Partial<Recruit> & Pick<Recruit, 'side' | 'power'>): Recruit => ({
  masters: [GUARD_LEADER],
  members: [],
  counsellor: 0,
  playerId: NOBODY,
  playerName: '',
  guildId: NOBODY,
  guildName: '',
  isGuard: false,
  hp: TOUGHNESS * fields.power,
  ...fields,
});

/** Those of a guild who send an army: its first members. */
export function alliesOf(player: Player, guildId: string, side: BattleSide, strength: number): Recruit[] {
  const guild = guildById(player, guildId);
  const people = (guild?.members ?? []).flatMap(({ id }) => personOf(player, id) ?? []);
  return people.slice(0, 4).map(({ id, name, generals }, rank) =>
    recruitOf({
      side,
      power: Math.round(strength * (0.5 - 0.08 * rank)),
      masters: generals,
      playerId: id,
      playerName: name,
      guildId,
      guildName: guild?.name ?? '',
    }),
  );
}

/** The armies of the game's own force, which strikes cities. */
export const strikersOf = (playerName: string, strength: number): Recruit[] =>
  [0.5, 0.4, 0.3].map((share) =>
    recruitOf({ side: BattleSide.ATTACK, power: Math.round(strength * share), playerName }),
  );

/** How a guard compares to the player's best army. */
export interface GuardShare {
  power: number;
  hp: number;
}

export const guardOf = (strength: number, share: GuardShare): Recruit =>
  recruitOf({
    side: BattleSide.DEFENSE,
    power: Math.round(strength * share.power),
    hp: Math.round(strength * share.hp),
    playerName: '守軍',
    isGuard: true,
  });

/** The player's army of these generals. */
export function ownRecruit(player: Player, ids: readonly number[], side: BattleSide, counsellor: number): Recruit {
  const guild = guildOf(player);
  const generals = ids.flatMap((id) => generalsOf(player).find((general) => general.id === id) ?? []);
  return recruitOf({
    side,
    power: strengthOf(player, ids),
    masters: generals.map(({ tid }) => tid),
    members: ids,
    counsellor,
    playerId: player.id,
    playerName: player.name,
    guildId: guild?.id ?? NOBODY,
    guildName: guild?.name ?? '',
  });
}
