import type { Player } from '../../Player';
import type { WarGeneral } from './countryState';
import type { LaneBattle } from './lanes';

/** Takes the player's armies off a city's lanes and frees his generals there. Gives the ids of those armies. */
export function withdraw(
  player: Player,
  cityId: number,
  battle: LaneBattle,
  generals: Map<number, WarGeneral>,
): number[] {
  const leaving = battle.armies.filter(({ playerId }) => playerId === player.id);
  battle.armies = battle.armies.filter((army) => !leaving.includes(army));
  for (const [id, general] of generals) if (general.cityId === cityId) generals.delete(id);
  return leaving.map(({ id }) => id);
}
