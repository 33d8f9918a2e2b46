// The battles for the cities of the country war: who may join, what each step brings, and how they end.
import {
  BattleSide,
  type C_COUNTRY_WAR_DISPOSE,
  type C_COUNTRY_WAR_RELIVE,
  CityState,
  CityType,
  M_COUNTRY_WAR_ARMY_RESULT,
  M_COUNTRY_WAR_ARMY_UPDATE,
  M_COUNTRY_WAR_BATTLE_FIELD,
  M_COUNTRY_WAR_BOX_UPDATE,
  M_COUNTRY_WAR_FIGHT_RESULT,
  MasterUseCode,
  NOBODY,
  WarGeneralState,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { WAR_HINTS } from '../../../content/war/hints';
import type { Player } from '../../Player';
import { guildById, guildOf } from '../../people';
import { pay } from '../../wallet';
import { foodShare } from '../activities/warBonus';
import { teamOf } from '../battle/teams';
import { busyChecks } from '../economy/busy';
import { pushKills, pushScoreChange } from './boards';
import {
  battleAt,
  countryWar,
  pushCity,
  pushGenerals,
  startBattle,
  startDeclared,
  startSample,
  type WarCity,
} from './countryState';
import { fieldRecord, resultRecord, updateRecord } from './laneRecords';
import { armiesOf, enlist, isTaken, type LaneArmy, type Recruit, STEP_SECONDS, stepBattle } from './lanes';
import { ownRecruit } from './recruits';
import { reviveFallen } from './revive';
import { withdraw } from './withdraw';

/**
 * endBattle adds this to the server time to get protectEnd. Until then refusalOf keeps out
 * everyone but the holder's guild: a city won at 1000 stays protected up to 1060.
 */
const PROTECTED_SECONDS = 60;
const ARMY_SIZE = 5;

// Any entry in the map makes a general busy elsewhere, a dead one's included, until that entry is
// deleted.
busyChecks.push((player, id) => (countryWar(player).generals.has(id) ? MasterUseCode.COUNTRY_FIGHT : undefined));

const ownGuildId = (player: Player) => guildOf(player)?.id ?? NOBODY;

/** Why the player may not enter the city's battle. */
export function refusalOf(player: Player, city: WarCity): number | undefined {
  const guild = ownGuildId(player);
  // A free city's owner is NOBODY, the same value that ownGuildId gives a player without a guild.
  // Without the first test he would count as its holder.
  const isHolder = guild !== NOBODY && guild === city.owner;
  if (city.state === CityState.PROTECT && !isHolder) return WAR_HINTS.protected;
  const isParty = isHolder || (guild !== NOBODY && guild === city.declarer);
  if (warCityRows[city.id].type === CityType.CAPITAL && !isParty) return WAR_HINTS.foreignCapital;
}

/** The whole field. Only this tells the player on which side he stands. */
export function pushField(player: Player, city: WarCity): void {
  // battleAt creates the lanes if the city has none yet, so sending the field can change the city.
  // When the player has no army left there, the entry of one of his generals still tells his side.
  const own = battleAt(player, city).armies.find(({ playerId }) => playerId === player.id);
  const fallen = [...countryWar(player).generals.values()].find(({ cityId }) => cityId === city.id);
  player.send(
    M_COUNTRY_WAR_BATTLE_FIELD.of({
      cityId: city.id,
      guildId: city.owner,
      guildName: guildById(player, city.owner)?.name ?? '',
      cityState: city.state,
      ...fieldRecord(battleAt(player, city)),
      side: own?.side ?? fallen?.side ?? 0,
    }),
  );
}

function tellLanes(player: Player, city: WarCity, moved: readonly LaneArmy[], left: readonly number[] = []): void {
  if (countryWar(player).watched !== city.id || !city.battle) return;
  player.send(M_COUNTRY_WAR_ARMY_UPDATE.of({ cityId: city.id, ...updateRecord(city.battle, moved, left) }));
}

/** Why these generals may not go there; the food is not looked at. */
function disposeRefusal(player: Player, city: WarCity, ids: readonly number[]): number | undefined {
  // A general without an entry is free. One with an entry may go again to the same city while he
  // is WITHOUT_ARMY: from city 5 he passes for 5 and is refused for 6.
  const isEngaged = ids.some((id) => {
    const record = countryWar(player).generals.get(id);
    return record && (record.cityId !== city.id || record.state !== WarGeneralState.WITHOUT_ARMY);
  });
  return refusalOf(player, city) ?? (isEngaged ? WAR_HINTS.engaged : undefined);
}

export function dispose(player: Player, { cityId, side, generalList, counsellor }: C_COUNTRY_WAR_DISPOSE): void {
  const city = countryWar(player).cities.get(cityId.value);
  // An unknown city, a count other than five or a list that teamOf rejects gets no answer at all;
  // the hints below are for requests that pass this line.
  if (!city || generalList.length !== ARMY_SIZE || !teamOf(player, generalList)) return;
  const refusal = disposeRefusal(player, city, generalList);
  const foodGrass = warCityRows[city.id].grass_cost * foodShare(player);
  // The refusal is settled before pay is called, so a refused team costs no food.
  if (refusal !== undefined) player.hint(refusal);
  else if (!pay(player, { foodGrass })) player.hint(WAR_HINTS.noFood);
  else {
    // Every side value other than ATTACK counts as defense.
    const army = side.value === BattleSide.ATTACK ? BattleSide.ATTACK : BattleSide.DEFENSE;
    join(player, city, ownRecruit(player, generalList, army, counsellor));
  }
}

function join(player: Player, city: WarCity, recruit: Recruit): void {
  const { generals } = countryWar(player);
  const battle = battleAt(player, city);
  const army = enlist(battle, recruit);
  for (const id of recruit.members) {
    // The count is carried into the new entry, so joining again does not give back revivals
    // already used.
    const times = generals.get(id)?.times ?? 0;
    generals.set(id, { cityId: city.id, state: WarGeneralState.IN_ARMY, times, side: recruit.side });
  }
  // An attack on a city at rest opens the battle; the test of battleEnd keeps a later army from
  // setting the clock back to the full 300 seconds. battleAt ran above while battleEnd was still
  // 0, so lanes first made there hold no called armies.
  if (recruit.side === BattleSide.ATTACK && city.battleEnd === 0) startBattle(player, city);
  tellLanes(player, city, [army]);
  pushField(player, city);
  pushGenerals(player);
}

export function retreat(player: Player, cityId: number): void {
  const { cities, generals } = countryWar(player);
  const city = cities.get(cityId);
  if (!city?.battle) return;
  // withdraw runs first, being an argument, so the update is built from the lanes as it leaves
  // them.
  tellLanes(player, city, [], withdraw(player, cityId, city.battle, generals));
  pushField(player, city);
  pushGenerals(player);
}

export function relive(player: Player, { generalId }: C_COUNTRY_WAR_RELIVE): void {
  if (reviveFallen(player, countryWar(player).generals, generalId)) pushGenerals(player);
}

function endBattle(player: Player, city: WarCity, isWon: boolean): void {
  const war = countryWar(player);
  // This reference keeps the old lanes readable after startSample has cleared city.battle.
  const { battle } = city;
  if (!battle) return;
  const [attackers, defenders] = [BattleSide.ATTACK, BattleSide.DEFENSE].map((side) => armiesOf(battle, side));
  const { now } = player.clock;
  const result = {
    cityId: city.id,
    attAlive: attackers.length,
    attDie: battle.fallen[BattleSide.ATTACK],
    defAlive: defenders.length,
    defDie: battle.fallen[BattleSide.DEFENSE],
    result: Number(isWon),
  };
  // The player's own army is preferred as victor; without one, the guild of the first attacking
  // army takes the city.
  const victor = attackers.find(({ playerId }) => playerId === player.id) ?? attackers[0];
  startSample(player, city);
  if (isWon && victor) {
    const wasOwn = city.owner === ownGuildId(player);
    Object.assign(city, { owner: victor.guildId, takenAt: now });
    const isOwn = victor.guildId !== NOBODY && victor.guildId === ownGuildId(player);
    if (isOwn) war.boxes.add(city.id);
    else war.boxes.delete(city.id);
    if (isOwn !== wasOwn)
      player.send(M_COUNTRY_WAR_BOX_UPDATE.of(isOwn ? { addList: [city.id] } : { delList: [city.id] }));
  }
  // This must follow startSample. For a FIGHTING sample that call has just set battleEnd to now +
  // 300, which would leave a battle running under the protection. The sample's state comes back
  // when updateCity renews the city 60 seconds later.
  Object.assign(city, { state: CityState.PROTECT, protectEnd: now + PROTECTED_SECONDS, battleEnd: 0, strikeAt: 0 });
  // The dead go too, which ends their being busy. Deleting the current entry while iterating over
  // a Map is well defined.
  for (const [id, general] of war.generals) if (general.cityId === city.id) war.generals.delete(id);
  player.send(M_COUNTRY_WAR_FIGHT_RESULT.of(result));
  pushCity(player, city);
  pushGenerals(player);
  pushKills(player);
  pushScoreChange(player);
}

function stepCity(player: Player, city: WarCity): void {
  const war = countryWar(player);
  const { battle } = city;
  if (!battle) return;
  const news = stepBattle(battle, player.random);
  for (const { by, army } of news.blows) {
    if (army.hp > 0) continue;
    // Kills by allied armies are not added to the player's count.
    if (by.playerId === player.id) war.kills++;
    // The entry stays, marked DEAD, so the general is still busy and pushField can still read his
    // side. Ids without an entry are passed over.
    for (const id of army.members) {
      const general = war.generals.get(id);
      if (general) general.state = WarGeneralState.DEAD;
    }
  }
  if (war.watched === city.id && news.blows.length > 0)
    player.send(M_COUNTRY_WAR_ARMY_RESULT.of({ cityId: city.id, armyList: resultRecord(news) }));
  if (news.moved.length > 0 || news.blows.some(({ army }) => army.hp === 0)) tellLanes(player, city, news.moved);
  // Lanes also step in a city at rest, where battleEnd is 0 and no win can end anything.
  if (city.battleEnd > 0 && isTaken(battle)) endBattle(player, city, true);
}

/** Lets a city's periods end and its armies fight up to now. */
export function updateCity(player: Player, city: WarCity): void {
  const { now } = player.clock;
  // Catches up on the steps missed since the last call. Steps at or after battleEnd are not
  // fought, so a late call gives the attackers no extra time. A win clears city.battle, which ends
  // the loop.
  while (city.battle && city.nextStep <= now && (city.battleEnd === 0 || city.nextStep < city.battleEnd)) {
    city.nextStep += STEP_SECONDS;
    stepCity(player, city);
  }
  // At most one period ends here per call. Time running out is a defeat for the attackers; if the
  // lanes were never created there are no armies to judge, and the city is just renewed.
  if (city.battleEnd > 0 && city.battleEnd <= now) {
    if (city.battle) endBattle(player, city, false);
    else renew(player, city);
  } else if (city.protectEnd > 0 && city.protectEnd <= now) renew(player, city);
  else if (city.declaredFor > 0 && city.declaredFor <= now) startDeclared(player, city);
  else if (city.strikeAt > 0 && city.strikeAt <= now) renew(player, city);
}

/** For a GM: a battle ends now, the watched one if there is. The attackers win if they have an army there. */
export function endNow(player: Player): string | undefined {
  const { cities, watched } = countryWar(player);
  const city = cities.get(watched) ?? [...cities.values()].find(({ battleEnd }) => battleEnd > 0);
  if (!city) return '沒有進行中的城戰';
  // If the running battle's lanes were never looked at, battleAt creates them and calls the
  // armies, so that there is something to count.
  endBattle(player, city, armiesOf(battleAt(player, city), BattleSide.ATTACK).length > 0);
}

/** For a GM: the player's armies fall at the next blow. */
export function weakenOwn(player: Player): undefined {
  for (const { battle } of countryWar(player).cities.values()) {
    for (const army of battle?.armies ?? []) if (army.playerId === player.id) army.hp = 1;
  }
}

/** The player's armies stay where they are. */
function renew(player: Player, city: WarCity): void {
  // Held here because startSample clears city.battle. Without an army of the player the lanes are
  // dropped, and battleAt builds new ones at the next look.
  const { battle } = city;
  startSample(player, city);
  if (battle?.armies.some(({ playerId }) => playerId === player.id)) city.battle = battle;
  pushCity(player, city);
}
