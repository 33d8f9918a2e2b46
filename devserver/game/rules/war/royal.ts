// The royal battle. It runs only while the player is on its map: a running round keeps his armies from the country war.
import {
  C_WAR_PALACE_ARMY_INFO,
  C_WAR_PALACE_BATTLE_FIELD,
  C_WAR_PALACE_DISPOSE,
  C_WAR_PALACE_ENTER,
  C_WAR_PALACE_GENERAL_LIST,
  C_WAR_PALACE_OB,
  C_WAR_PALACE_OB_QUIT,
  C_WAR_PALACE_QUIT,
  C_WAR_PALACE_QUIT_CITY,
  C_WAR_PALACE_RANK,
  C_WAR_PALACE_READY_RANK,
  C_WAR_PALACE_RELIVE,
  C_WAR_PALACE_RETREAT,
  C_WAR_PALACE_SCORE_RANK,
  M_WAR_PALACE_ARMY_INFO,
  M_WAR_PALACE_OB,
  M_WAR_PALACE_OB_INFO,
  M_WAR_PALACE_RANK,
  M_WAR_PALACE_READY_RANK,
  M_WAR_PALACE_SCORE_RANK,
  RoyalBattleState,
} from '#protocol';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { guildsOf } from '../../people';
import { infoRecord } from './laneRecords';
import { dispose, pushField, relive, retreat } from './royalArmies';
import { nextPhase, updateRoyal } from './royalRounds';
import { pushBase, pushCities, pushGenerals, royalBattle, startWaiting } from './royalState';

const SEATS = [1, 2, 3, 100];

/** One of the others sits in the second seat. */
function pushSeats(player: Player): void {
  const { seat } = royalBattle(player);
  // Both conditions can hold at once, so seat 2 shows 2 while the player sits there. A seat of 0
  // matches no entry.
  const obList = SEATS.map((obId) => ({ obId, obNum: Number(obId === 2) + Number(obId === seat) }));
  player.send(M_WAR_PALACE_OB_INFO.of({ obList }));
}

/**
 * Seat 0 means that he has none, which is also what a request for an id outside SEATS comes to.
 * The award at the end of a round depends on the seat held at that moment.
 */
function takeSeat(player: Player, seat: number): void {
  royalBattle(player).seat = seat;
  player.send(M_WAR_PALACE_OB.of({ obId: seat }));
  pushSeats(player);
}

/** The guilds in an order that `value` gives, from the most to the least. */
function ranking(player: Player, value: (guildId: string) => number) {
  // Ranks are places in the sorted list, so equal values still get different ranks. The sort is
  // stable and leaves ties in the order of guildsOf: values 3, 5, 5 get ranks 3, 1, 2.
  return guildsOf(player)
    .map(({ id, name }) => ({ guildId: id, guildName: name, val: value(id) }))
    .toSorted((a, b) => b.val - a.val)
    .map((place, index) => ({ ...place, rank: index + 1 }));
}

const citiesHeldBy = (player: Player, guildId: string) =>
  [...royalBattle(player).cities.values()].filter(({ owner }) => owner === guildId).length;
/**
 * Two cities and seven kills make 207. Kills are not cleared between rounds, so they add up, while
 * the part for cities follows the present owners.
 */
const scoreOf = (player: Player, guildId: string) =>
  100 * citiesHeldBy(player, guildId) + (royalBattle(player).kills.get(guildId) ?? 0);

export const royalRules: Rules = {
  name: 'royalBattle',
  // A login puts the battle at rest first, so that the base message carries phase -1 and a fresh
  // end time.
  login(player) {
    startWaiting(player);
    pushBase(player);
  },
  update: updateRoyal,
  requests: [
    on(C_WAR_PALACE_ENTER, (player) => {
      const battle = royalBattle(player);
      // Entering twice must not restart a battle under way, so the phase is reset only when he
      // comes from off the map.
      if (!battle.isOnMap) Object.assign(battle, { isOnMap: true, phase: -1 });
      pushCities(player);
      pushSeats(player);
      // A negative phase means that no battle runs, either because he has just arrived or because
      // the last one finished while he stayed. nextPhase then opens the first pause and sends the
      // base message itself.
      if (battle.phase < 0) nextPhase(player);
      else pushBase(player);
    }),
    on(C_WAR_PALACE_QUIT, (player) => {
      // Leaving in the middle of a round drops it without endRound: no city changes hands, no
      // result is sent and no award is given.
      startWaiting(player);
      pushBase(player);
    }),
    on(C_WAR_PALACE_OB, (player, { obId }) => takeSeat(player, SEATS.includes(obId.value) ? obId.value : 0)),
    on(C_WAR_PALACE_OB_QUIT, (player) => takeSeat(player, 0)),
    on(C_WAR_PALACE_BATTLE_FIELD, (player, { cityId }) => {
      const battle = royalBattle(player);
      const city = battle.cities.get(cityId.value);
      if (!city) return;
      // Lane updates and blow results are sent for this one city. An unknown id returns above and
      // leaves the former choice in place.
      battle.watched = city.id;
      pushField(player, city);
    }),
    on(C_WAR_PALACE_QUIT_CITY, (player) => {
      // With 0 no city is followed, and the result of the first round is then told for the first
      // city of the map.
      royalBattle(player).watched = 0;
    }),
    on(C_WAR_PALACE_GENERAL_LIST, pushGenerals),
    on(C_WAR_PALACE_DISPOSE, dispose),
    on(C_WAR_PALACE_RETREAT, (player, { cityId }) => retreat(player, cityId.value)),
    on(C_WAR_PALACE_RELIVE, relive),
    on(C_WAR_PALACE_ARMY_INFO, (player, { cityId }) => {
      const city = royalBattle(player).cities.get(cityId.value);
      if (city) player.send(M_WAR_PALACE_ARMY_INFO.of({ cityId, armyList: infoRecord(city.battle) }));
    }),
    on(C_WAR_PALACE_READY_RANK, (player) => {
      // Gives every guild a fixed number from 0 to 96, the same on each request: id 200 gives 200
      // - 2 * 97 = 6. The id must be a string of digits, since BigInt throws on other text, and it
      // stays exact beyond the range of a plain number.
      const rankList = ranking(player, (id) => Number(BigInt(id) % 97n));
      player.send(M_WAR_PALACE_READY_RANK.of({ rankList, killNum: 0 }));
    }),
    on(C_WAR_PALACE_SCORE_RANK, (player) => {
      player.send(M_WAR_PALACE_SCORE_RANK.of({ rankList: ranking(player, (id) => scoreOf(player, id)) }));
    }),
    on(C_WAR_PALACE_RANK, (player) => {
      player.send(M_WAR_PALACE_RANK.of({ rankList: ranking(player, (id) => citiesHeldBy(player, id)).slice(0, 5) }));
    }),
  ],
  gm: [
    {
      cmd: 'royal state',
      desc: '設定王城之戰的階段：0未開始，1集結，2回合，3結束',
      example: [RoyalBattleState.ROUNDS],
      run(player, state) {
        if (state < 0 || state > 3) return '沒有這個階段';
        // This changes what the base message reports; the pauses and rounds run by phase and do
        // not look at it.
        royalBattle(player).state = state;
        pushBase(player);
      },
    },
    {
      cmd: 'royal next',
      desc: '結束王城之戰目前的回合或準備時間',
      example: [],
      run(player) {
        // Off the map this must do nothing, or a pause would begin for a player who is not there.
        // During a round it goes through endRound, with results and award as usual.
        if (royalBattle(player).isOnMap) nextPhase(player);
      },
    },
  ],
};
