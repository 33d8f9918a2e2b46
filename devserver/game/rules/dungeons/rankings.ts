import { M_PLAYER_DUP_RANK } from '#protocol';
import { levelOf } from '../../level';
import { MADE_UP_PLAYERS } from '../../madeUpPlayers';
import type { Player } from '../../Player';
import { guildOf, peopleOf } from '../../people';
import { powerSources } from '../player';
import { dungeons } from './Dungeon';
import { furthestOf } from './records';

/** By kind: the answer to 18013 of a kind that does not rank by the furthest stage. */
export const ownRankings = new Map<number, (player: Player) => void>();

/**
 * Sends the made-up players and, unless `own` is 0, the player, who wins a tie.
 * `valueAt` gives the value of the made-up player at a place from 0; the lowest `order` comes first.
 */
export function pushRanking(
  player: Player,
  dupType: number,
  own: number,
  valueAt: (place: number) => number,
  order: (value: number) => number,
): void {
  const power = powerSources.reduce((sum, source) => sum + source(player), 0);
  const self = {
    id: player.id,
    name: player.name,
    level: levelOf(player),
    power,
    guildName: guildOf(player)?.name ?? '',
    value: own,
  };
  const others = peopleOf(player).map((other, place) => ({ ...other, value: valueAt(place) }));
  const ranked = [...(own ? [self] : []), ...others].sort((a, b) => order(a.value) - order(b.value));
  const rankList = ranked.map(({ id, name, level, power, guildName, value }, index) => ({
    dupType,
    rank: index + 1,
    playerId: id,
    playerName: name,
    playerLv: level,
    power,
    passNum: value,
    guildName,
  }));
  player.send(M_PLAYER_DUP_RANK.of({ dupType, rank: ranked.indexOf(self) + 1, passNum: own, rankList }));
}

export function answerRanking(player: Player, type: number): void {
  const dungeon = dungeons.get(type);
  if (ownRankings.has(type) || !dungeon) {
    ownRankings.get(type)?.(player);
    return;
  }
  const ids = dungeon.stages.map(({ id }) => id).reverse();
  const valueAt = (place: number) => ids[Math.floor((place * ids.length) / MADE_UP_PLAYERS.length)];
  pushRanking(player, type, furthestOf(player, dungeon), valueAt, (id) => ids.indexOf(id));
}
