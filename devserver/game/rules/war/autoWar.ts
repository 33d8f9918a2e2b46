// The auto war: every few seconds one of the saved armies attacks one of the chosen cities, without lanes.
import {
  C_COUNTRY_WAR_AUTO_ARMY,
  C_COUNTRY_WAR_AUTO_AWARD,
  C_COUNTRY_WAR_AUTO_CANCLE,
  C_COUNTRY_WAR_AUTO_FIGHT,
  C_COUNTRY_WAR_AUTO_INFO,
  M_COUNTRY_WAR_AUTO_AWARD,
  M_COUNTRY_WAR_AUTO_CITY,
  M_COUNTRY_WAR_AUTO_GENERAL,
  M_COUNTRY_WAR_AUTO_INFO,
  M_COUNTRY_WAR_AUTO_NOTICE,
  M_COUNTRY_WAR_AUTO_RESULT,
  MasterUseCode,
  WarGeneralState,
} from '#protocol';
import { warCityRows } from '../../../content/war/cityRows';
import { on, type Rules, slice } from '../../feature';
import { type Amount, awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { pay } from '../../wallet';
import { teamOf } from '../battle/teams';
import { busyChecks } from '../economy/busy';
import { cityRecord, countryWar, pushGenerals } from './countryState';

const ATTACK_SECONDS = 5;
const ARMY_SIZE = 5;
const MOST_ARMIES = 5;
const MOST_ATTACKS = 50;

/**
 * `saveArmies` keeps to two rules for the stored armies: each has exactly ARMY_SIZE generals, and
 * no general serves twice, neither within an army nor across them.
 */
interface Army {
  generals: readonly number[];
  counsellor: number;
}

/**
 * `left` is both the running flag and the number of attacks still to come, so `times - left` is
 * the number already made. `gathered` outlives a run until it is claimed.
 */
const autoWar = slice(() => ({
  armies: [] as Army[],
  times: 0,
  cities: [] as number[],
  setting: [0, 0, 0],
  isRetreat: 0,
  /** 0 while it does not run. */
  left: 0,
  nextAttack: 0,
  gathered: [] as Amount[],
}));

/**
 * All saved armies count as busy while the war runs, not just the one whose turn it is.
 */
const isAtWar = (player: Player, generalId: number) =>
  autoWar(player).left > 0 && autoWar(player).armies.some(({ generals }) => generals.includes(generalId));

// Registered when the module loads, so other features learn of busy generals without calling this
// one.
busyChecks.push((player, id) => (isAtWar(player, id) ? MasterUseCode.AUTO_COUNTRY_FIGHT : undefined));

/** The army whose turn it is, and its target. */
function turnOf(player: Player) {
  // Armies and cities rotate independently. With 10 attacks, 7 left, 2 armies and 3 cities, attack
  // index 3 goes to the army at index 1 and the city at index 0. Both lists must be non-empty,
  // which `start` ensures.
  const { armies, cities, times, left } = autoWar(player);
  return { army: armies[(times - left) % armies.length], cityId: cities[(times - left) % cities.length] };
}

/**
 * An army's id is its place in the list counted from 1; it is not stored.
 */
function pushInfo(player: Player): void {
  const { armies, times, cities, setting, isRetreat, left } = autoWar(player);
  player.send(
    M_COUNTRY_WAR_AUTO_INFO.of({
      armyList: armies.map(({ generals, counsellor }, index) => ({
        armyId: index + 1,
        counsellor,
        generalList: [...generals],
      })),
      times,
      cityList: cities,
      setting,
      isFight: Number(left > 0),
      isRetreat,
      leftTimes: left,
    }),
  );
}

/** One army fights, the others stand ready. */
function pushArmies(player: Player): void {
  const { armies, left } = autoWar(player);
  // Without a turn the list goes out empty, which tells the client that no general is engaged.
  const turn = left > 0 ? turnOf(player) : undefined;
  const generalList = (turn ? armies : []).flatMap((army) =>
    army.generals.map((generalId) => ({
      generalId,
      cityId: turn?.cityId,
      state: army === turn?.army ? WarGeneralState.IN_ARMY : WarGeneralState.WITHOUT_ARMY,
    })),
  );
  player.send(M_COUNTRY_WAR_AUTO_GENERAL.of({ generalList }));
}

function start(player: Player, { times, cityList, setting, isRetreat }: C_COUNTRY_WAR_AUTO_FIGHT): void {
  const war = autoWar(player);
  const own = guildOf(player)?.id;
  // Ids that the war does not know are dropped silently, but a single city of the player's own
  // guild refuses the whole request.
  const targets = cityList.map(({ value }) => value).filter((id) => countryWar(player).cities.has(id));
  const isValid = targets.length > 0 && targets.every((id) => countryWar(player).cities.get(id)?.owner !== own);
  // A running war cannot be restarted, and the number of attacks must lie between 1 and
  // MOST_ATTACKS.
  const isFree = war.left === 0 && war.armies.length > 0 && times.value > 0 && times.value <= MOST_ATTACKS;
  const isStarted = isValid && isFree;
  if (isStarted)
    Object.assign(war, {
      times: times.value,
      left: times.value,
      cities: targets,
      setting: setting.map(({ value }) => value),
      isRetreat: isRetreat.value,
      nextAttack: player.clock.now + ATTACK_SECONDS,
    });
  // A refused start is answered as well, with result 0 and the unchanged state.
  player.send(M_COUNTRY_WAR_AUTO_NOTICE.of({ result: Number(isStarted) }));
  pushInfo(player);
}

function attack(player: Player): void {
  const war = autoWar(player);
  // The target is read before `left` drops, since the drop moves the turn on to the next city.
  const { cityId } = turnOf(player);
  const { name, grass_cost } = warCityRows[cityId];
  if (pay(player, { foodGrass: grass_cost })) {
    const silver = 500 * player.random.between(1, 6);
    // The spoils stay one single entry: a throw of 4 brings 2000, which is added to what was
    // there, or to 0 at the start.
    war.gathered = [{ tid: 100002, num: silver + (war.gathered[0]?.num ?? 0) }];
    war.left--;
    const result = `部隊進攻<font color="#05df38">${name}</font>，獲得銀兩${silver}`;
    player.send(M_COUNTRY_WAR_AUTO_RESULT.of({ result }));
  } else {
    // A lack of food ends the whole war at once, whatever attacks were left; the spoils gathered
    // so far remain.
    war.left = 0;
    player.send(M_COUNTRY_WAR_AUTO_RESULT.of({ result: '糧草不足，自動國戰已停止' }));
  }
  // Sent after `left` has changed, so the client sees the next army in its turn, or an empty list
  // after the last attack.
  pushArmies(player);
  pushInfo(player);
}

function saveArmies(player: Player, { armyList }: C_COUNTRY_WAR_AUTO_ARMY): void {
  const armies = armyList.map(({ generalList, counsellor }): Army => ({ generals: [...generalList], counsellor }));
  const members = armies.flatMap(({ generals }) => generals);
  // An empty list passes too and clears the armies. The set catches a general named twice: two
  // armies that share one have 10 members but a set of 9.
  const isValid =
    armies.length <= MOST_ARMIES &&
    armies.every(({ generals }) => generals.length === ARMY_SIZE && teamOf(player, generals)) &&
    new Set(members).size === members.length;
  // Saving is ignored during a war because `turnOf` counts through this list; the info sent next
  // shows the client what is really stored.
  if (isValid && autoWar(player).left === 0) autoWar(player).armies = armies;
  pushInfo(player);
}

export const autoWarRules: Rules = {
  name: 'autoWar',
  login: pushInfo,
  update(player) {
    const war = autoWar(player);
    // The loop catches up on missed attacks. If the next is due at 100 and the clock says 112,
    // those of 100, 105 and 110 are made and the next is due at 115.
    while (war.left > 0 && war.nextAttack <= player.clock.now) {
      // The step starts from the due time and not from now, so late updates do not stretch the
      // rhythm.
      war.nextAttack += ATTACK_SECONDS;
      attack(player);
    }
  },
  requests: [
    on(C_COUNTRY_WAR_AUTO_INFO, (player) => {
      const cityList = [...countryWar(player).cities.values()].map((city) => cityRecord(player, city));
      player.send(M_COUNTRY_WAR_AUTO_CITY.of({ cityList }));
      pushGenerals(player);
      pushArmies(player);
      pushInfo(player);
    }),
    on(C_COUNTRY_WAR_AUTO_ARMY, saveArmies),
    on(C_COUNTRY_WAR_AUTO_FIGHT, start),
    on(C_COUNTRY_WAR_AUTO_CANCLE, (player) => {
      // Cancelling touches neither the armies nor the spoils, which can still be claimed.
      autoWar(player).left = 0;
      pushArmies(player);
      pushInfo(player);
    }),
    on(C_COUNTRY_WAR_AUTO_AWARD, (player) => {
      const war = autoWar(player);
      // The spoils are cleared only once `give` has succeeded; otherwise they are kept and the
      // answer carries an empty list.
      const award = war.gathered.length > 0 && give(player, war.gathered) ? war.gathered : [];
      if (award.length > 0) war.gathered = [];
      player.send(M_COUNTRY_WAR_AUTO_AWARD.of({ awardList: awardList(award) }));
    }),
  ],
};
