/*
 * Handles the player's own armies in the royal battle: sending them to a city, calling them back
 * and reviving generals. Each request changes two things that must agree, the armies on the city's
 * lanes and the map of generals in royalBattle, and then sends the new state. Lane changes go out
 * through tellLanes, which the round steps use too. Loading the module also registers a check that
 * marks generals in that map as busy elsewhere.
 */
import {
  BattleSide,
  type C_WAR_PALACE_DISPOSE,
  type C_WAR_PALACE_RELIVE,
  M_WAR_PALACE_ARMY_UPDATE,
  M_WAR_PALACE_BATTLE_FIELD,
  MasterUseCode,
  WarGeneralState,
} from '#protocol';
import { WAR_HINTS } from '../../../content/war/hints';
import { royalCityRows } from '../../../content/war/tables';
import type { Player } from '../../Player';
import { guildById, guildOf } from '../../people';
import { pay } from '../../wallet';
import { teamOf } from '../battle/teams';
import { busyChecks } from '../economy/busy';
import { fieldRecord, updateRecord } from './laneRecords';
import { enlist, type LaneArmy } from './lanes';
import { ownRecruit } from './recruits';
import { reviveFallen } from './revive';
import { pushGenerals, type RoyalCity, royalBattle } from './royalState';
import { withdraw } from './withdraw';

const ARMY_SIZE = 5;
const rows: Readonly<Record<number, { grass_cost: number; link: number[] }>> = royalCityRows;

// Mere presence in the map counts, whatever the state, so a fallen general stays busy until his
// entry is removed by a retreat or by the reset of the cities.
busyChecks.push((player, id) => (royalBattle(player).generals.has(id) ? MasterUseCode.COUNTRY_FIGHT : undefined));

export function pushField(player: Player, { id, owner, battle }: RoyalCity): void {
  const guildName = guildById(player, owner)?.name ?? '';
  player.send(M_WAR_PALACE_BATTLE_FIELD.of({ cityId: id, guildId: owner, guildName, ...fieldRecord(battle) }));
}

export function tellLanes(
  player: Player,
  city: RoyalCity,
  moved: readonly LaneArmy[],
  left: readonly number[] = [],
): void {
  // Other cities change silently; the player gets their full field when he opens them.
  if (royalBattle(player).watched !== city.id) return;
  player.send(M_WAR_PALACE_ARMY_UPDATE.of({ cityId: city.id, ...updateRecord(city.battle, moved, left) }));
}

/** Into his guild's own city to defend it, and into one that is linked to it to attack. */
function mayJoin(player: Player, city: RoyalCity, side: BattleSide): boolean {
  const guild = guildOf(player)?.id;
  if (guild === undefined) return false;
  if (side === BattleSide.DEFENSE) return city.owner === guild;
  const { cities } = royalBattle(player);
  // The row exists for every city because the cities are built from the keys of the same table.
  // One linked city in the guild's hands is enough.
  return city.owner !== guild && rows[city.id].link.some((id) => cities.get(id)?.owner === guild);
}

export function dispose(player: Player, { cityId, side, generalList, counsellor }: C_WAR_PALACE_DISPOSE): void {
  const { cities, generals } = royalBattle(player);
  const city = cities.get(cityId.value);
  // Any value other than ATTACK is taken as defense, so the rest of the method deals with two
  // cases only.
  const army = side.value === BattleSide.ATTACK ? BattleSide.ATTACK : BattleSide.DEFENSE;
  if (!city || generalList.length !== ARMY_SIZE || !teamOf(player, generalList)) return;
  // A general without an entry has not been sent out and counts as free. One who is in an army or
  // has fallen is refused.
  const isFree = (id: number) =>
    (generals.get(id)?.state ?? WarGeneralState.WITHOUT_ARMY) === WarGeneralState.WITHOUT_ARMY;
  // The order matters: paying comes last, so that food is not spent on an army that is then
  // refused for its city or its generals.
  if (!mayJoin(player, city, army)) player.hint(WAR_HINTS.foreignCapital);
  else if (!generalList.every(isFree)) player.hint(WAR_HINTS.engaged);
  else if (!pay(player, { foodGrass: rows[city.id].grass_cost })) player.hint(WAR_HINTS.noFood);
  else {
    const recruit = enlist(city.battle, ownRecruit(player, generalList, army, counsellor));
    for (const id of generalList) {
      // The count of revivals is carried over into the new entry; starting again at 0 would let a
      // general pass the limit by being sent out anew.
      const times = generals.get(id)?.times ?? 0;
      generals.set(id, { cityId: city.id, state: WarGeneralState.IN_ARMY, times, side: army });
    }
    tellLanes(player, city, [recruit]);
    pushField(player, city);
    pushGenerals(player);
  }
}

export function retreat(player: Player, cityId: number): void {
  const { cities, generals } = royalBattle(player);
  const city = cities.get(cityId);
  if (!city) return;
  // The arguments are evaluated before tellLanes runs, so the armies are gone from the lanes when
  // the update is built. They also leave when the city is not being watched and nothing is sent.
  tellLanes(player, city, [], withdraw(player, cityId, city.battle, generals));
  pushField(player, city);
  pushGenerals(player);
}

export function relive(player: Player, { generalId }: C_WAR_PALACE_RELIVE): void {
  if (reviveFallen(player, royalBattle(player).generals, generalId)) pushGenerals(player);
}
