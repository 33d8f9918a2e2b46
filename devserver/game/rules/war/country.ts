/*
 * Answers the requests of the country map: the cities and their marks, the boxes, the specialties
 * and the view of a single battle. The player's war is one state object from `countryWar`, in
 * which `isOnMap` and `watched` record what the client has open, while `cities`, `signs` and
 * `boxes` hold the war itself. Handlers look the city up first and ignore unknown ids; the
 * fighting is left to the functions of `countryBattles`. `update` visits all cities, so battles do
 * not depend on being watched.
 */
import {
  BattleSide,
  C_COUNTRY_WAR_ARMY_INFO,
  C_COUNTRY_WAR_BATTLE_FIELD,
  C_COUNTRY_WAR_BOX_AWARD,
  C_COUNTRY_WAR_DETAIL,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_ENTER,
  C_COUNTRY_WAR_GENERAL_LIST,
  C_COUNTRY_WAR_GUILD_INFO,
  C_COUNTRY_WAR_QUIT,
  C_COUNTRY_WAR_QUIT_CITY,
  C_COUNTRY_WAR_RELIVE,
  C_COUNTRY_WAR_RETREAT,
  C_COUNTRY_WAR_SIGN,
  C_COUNTRY_WAR_TIPS,
  C_COUNTRY_WAR_UNSIGN,
  M_COUNTRY_WAR_ARMY_INFO,
  M_COUNTRY_WAR_BOX_AWARD,
  M_COUNTRY_WAR_BOX_LIST,
  M_COUNTRY_WAR_BOX_UPDATE,
  M_COUNTRY_WAR_DATA,
  M_COUNTRY_WAR_DETAIL,
  M_COUNTRY_WAR_GUILD_INFO,
  M_COUNTRY_WAR_SIGN_UPDATE,
  M_COUNTRY_WAR_TIPS,
  M_WAR_SPECIALTY_DATA,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { WAR_HINTS } from '../../../content/war/hints';
import { on, type Rules } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { isOfficer } from '../social/guildState';
import { dispose, endNow, pushField, refusalOf, relive, retreat, updateCity, weakenOwn } from './countryBattles';
import { battleAt, cityRecord, countryWar, pushGenerals } from './countryState';
import { infoRecord } from './laneRecords';
import { armiesOf, guardsLeft } from './lanes';
import { SPECIALTIES } from './specialties';
import { declarationsOf } from './territory';

const SPECIALTY_SECONDS = 3 * 3600;
const FIRST_VIEW = 5;

const signList = (player: Player) => [...countryWar(player).signs].map(([cityId, signTime]) => ({ cityId, signTime }));

/**
 * The right is checked before anything else, so a player who is no officer gets a hint and no
 * list. Marking again renews the time of the mark.
 */
function mark(player: Player, cityId: number, isMarked: boolean): void {
  const { signs, cities } = countryWar(player);
  if (!isOfficer(player)) {
    player.hint(WAR_HINTS.noRight);
    return;
  }
  if (isMarked && cities.has(cityId)) signs.set(cityId, player.clock.now);
  else signs.delete(cityId);
  player.send(M_COUNTRY_WAR_SIGN_UPDATE.of({ signCity: signList(player) }));
}

/** One city's box, or with `isAuto` all of them. */
function openBoxes(player: Player, { cityList, isAuto }: C_COUNTRY_WAR_BOX_AWARD): void {
  const { boxes } = countryWar(player);
  // Cities without a waiting box are dropped, and the rest are opened together. `cityList` alone
  // decides which those are, as `isAuto` is merely passed back.
  const opened = cityList.map(({ value }) => value).filter((cityId) => boxes.has(cityId));
  // Drops of the same item are added up: 2 from one city and 3 from another become a single entry
  // of 5.
  const totals = new Map<number, number>();
  for (const { tid, num } of opened.flatMap((cityId) => warCityRows[cityId].drop)) {
    totals.set(tid, (totals.get(tid) ?? 0) + num);
  }
  const award = [...totals].map(([tid, num]) => ({ tid, num }));
  // The award is given before the boxes are deleted, so if giving fails they stay closed and can
  // be tried again.
  if (opened.length === 0 || !give(player, award)) return;
  for (const cityId of opened) boxes.delete(cityId);
  player.send(M_COUNTRY_WAR_BOX_AWARD.of({ cityList: opened, awardList: awardList(award), isAuto }));
  // The award message shows what was won; this one takes the boxes off the client's list.
  player.send(M_COUNTRY_WAR_BOX_UPDATE.of({ delList: opened }));
}

function pushMap(player: Player): void {
  const { cities } = countryWar(player);
  const cityList = [...cities.values()].map((city) => cityRecord(player, city));
  player.send(M_COUNTRY_WAR_DATA.of({ cityId: FIRST_VIEW, cityList, signCity: signList(player) }));
}

function pushSpecialties(player: Player): void {
  const { startOfDay, now } = player.clock;
  // Periods of three hours are counted from the start of the day. At half past seven, 27000 /
  // 10800 rounds down to 2, so the period runs from six to nine o'clock.
  const period = Math.floor((now - startOfDay) / SPECIALTY_SECONDS);
  player.send(
    M_WAR_SPECIALTY_DATA.of({
      startTime: startOfDay + period * SPECIALTY_SECONDS,
      endTime: startOfDay + (period + 1) * SPECIALTY_SECONDS,
      warSpecialtyInfo: SPECIALTIES.map(({ cityId, tid }) => ({
        cityId,
        specialtyAward: awardList([{ tid, num: 1 }]),
      })),
    }),
  );
}

/** The country map, and the battles for its cities. Each account has its own war among the made-up guilds. */
export const countryWarRules: Rules = {
  name: 'countryWar',
  login(player) {
    // The view is reset because the war's state outlives a session: a new login starts off the
    // map, with 0 for no watched city.
    Object.assign(countryWar(player), { isOnMap: false, watched: 0 });
    player.send(M_COUNTRY_WAR_BOX_LIST.of({ cityId: [...countryWar(player).boxes] }));
    pushSpecialties(player);
  },
  update(player) {
    // Each city gets its turn on every update, so a battle goes on after the player has closed it
    // or left the map.
    for (const city of countryWar(player).cities.values()) updateCity(player, city);
  },
  requests: [
    on(C_COUNTRY_WAR_ENTER, (player) => {
      countryWar(player).isOnMap = true;
      pushMap(player);
    }),
    on(C_COUNTRY_WAR_QUIT, (player) => {
      // Leaving the map also ends the watching of a city, whereas C_COUNTRY_WAR_QUIT_CITY below
      // clears `watched` and keeps the map open.
      Object.assign(countryWar(player), { isOnMap: false, watched: 0 });
    }),
    on(C_COUNTRY_WAR_DETAIL, (player, { cityId }) => {
      const city = countryWar(player).cities.get(cityId.value);
      if (!city) return;
      // The sides are listed in the order of the names they are unpacked into, so swapping one
      // without the other would exchange the two numbers.
      const [attNum, defNum] = [BattleSide.ATTACK, BattleSide.DEFENSE].map(
        (side) => armiesOf(battleAt(player, city), side).length,
      );
      player.send(M_COUNTRY_WAR_DETAIL.of({ cityId, attNum, defNum }));
    }),
    on(C_COUNTRY_WAR_TIPS, (player, { cityId }) => {
      const city = countryWar(player).cities.get(cityId.value);
      if (!city) return;
      // The power shown is that of a single guard, made here just to be read, while `npcNum` tells
      // how many are left.
      const battle = battleAt(player, city);
      player.send(M_COUNTRY_WAR_TIPS.of({ cityId, npcNum: guardsLeft(battle), power: battle.makeGuard().power }));
    }),
    on(C_COUNTRY_WAR_SIGN, (player, { cityId }) => mark(player, cityId.value, true)),
    on(C_COUNTRY_WAR_UNSIGN, (player, { cityId }) => mark(player, cityId.value, false)),
    on(C_COUNTRY_WAR_BATTLE_FIELD, (player, { cityId }) => {
      const war = countryWar(player);
      const city = war.cities.get(cityId.value);
      if (!city) return;
      const refusal = refusalOf(player, city);
      // Compared with `undefined` rather than tested for truth, so any hint number counts as a
      // refusal.
      if (refusal !== undefined) player.hint(refusal);
      else {
        // Set only after the refusal check, so a city the player may not enter is never watched
        // and the one watched before remains.
        war.watched = city.id;
        pushField(player, city);
      }
    }),
    on(C_COUNTRY_WAR_QUIT_CITY, (player) => {
      countryWar(player).watched = 0;
    }),
    on(C_COUNTRY_WAR_GENERAL_LIST, pushGenerals),
    on(C_COUNTRY_WAR_DISPOSE, dispose),
    on(C_COUNTRY_WAR_RETREAT, (player, { cityId }) => retreat(player, cityId.value)),
    on(C_COUNTRY_WAR_RELIVE, relive),
    on(C_COUNTRY_WAR_ARMY_INFO, (player, { cityId }) => {
      const city = countryWar(player).cities.get(cityId.value);
      if (city) player.send(M_COUNTRY_WAR_ARMY_INFO.of({ cityId, armyList: infoRecord(battleAt(player, city)) }));
    }),
    on(C_COUNTRY_WAR_BOX_AWARD, openBoxes),
    on(C_COUNTRY_WAR_GUILD_INFO, (player) => {
      const guild = guildOf(player);
      // Held cities are counted from their owners on each request, so the number follows a
      // conquest without a counter of its own.
      const held = [...countryWar(player).cities.values()].filter(({ owner }) => owner === guild?.id);
      player.send(
        M_COUNTRY_WAR_GUILD_INFO.of({
          guildTerritoryCount: held.length,
          guildDeclareCount: declarationsOf(player).length,
        }),
      );
    }),
  ],
  gm: [
    { cmd: 'war end', desc: '立即結束正在觀看的城戰', example: [], run: endNow },
    { cmd: 'war kill', desc: '讓自己在國戰中的部隊受擊即亡', example: [], run: weakenOwn },
  ],
};
