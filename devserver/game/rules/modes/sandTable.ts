/*
 * Handles the requests of a map on which a player searches and attacks buildings and bandit camps,
 * sets guards and collects awards. An attack takes two steps: `attack` checks the path and notes
 * the target with its food, then the battle kind takes the food at the beginning and hands over
 * the spoils after a victory. Each update lets bandits return and reports awards that have
 * ripened. The state itself is kept in the sand table slice, shared by all of these.
 */
import {
  C_BUILD_AWARD,
  C_BUILD_DETAIL,
  C_BUILD_FIGHT,
  C_BUILD_SEARCH,
  C_CHANGE_MASTER,
  C_ENTER_SANDTABLE,
  C_ENTER_SANDTABLE_SUCC,
  C_GIVE_UP_FIGHT,
  C_QUIT_SANDTABLE,
  M_BUILD_AWARD,
  M_BUILD_FIGHT,
  M_ENTER_SANDTABLE,
  M_SANDTABLE_ID,
  M_SANDTABLE_MON_ADD,
  M_SANDTABLE_MON_DEL,
  PrepFightBattleConst,
} from '#protocol';
import { roster } from '../../../content/generals/roster';
import { banditRows, buildingRows, SCENE } from '../../../content/modes/sandTableRows';
import { SAND_HINTS } from '../../../content/modes/sandTableTexts';
import { on, type Rules } from '../../feature';
import { awardList, give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { canPay, pay } from '../../wallet';
import { enemyFighter, type Fighter } from '../battle/Fighter';
import { battleKinds, type Outcome } from '../battle/kinds';
import { teamOf } from '../battle/teams';
import { powerOf } from '../generals/attributes';
import {
  buildingOf,
  type Camp,
  campOf,
  campRecord,
  foodOfMarch,
  heldBuilding,
  makeCamp,
  pushAwards,
  pushBuilding,
  pushDetails,
  pushGuards,
  pushScene,
  ripeBuildings,
  sandTable,
  yieldOf,
} from './sandTableState';

/** Where the camera first looks: the player's first building. */
const HOME = 1;
const CAMP_SECONDS = 60;
const SILVER = 100002;

/**
 * Built from the camp's id and row alone, apart from the player's level, so a search and the later
 * battle meet the same guards. Difficulty 3 gives 1 + 1 = 2 guards with a might of 0.46; the
 * roster is read in a circle from the id on.
 */
function banditsOf(player: Player, { id, tid }: Camp): Fighter[] {
  const difficulty = banditRows[tid].mon_type;
  const might = 0.1 + 0.12 * difficulty;
  const guards = Array.from({ length: 1 + Math.floor(difficulty / 2) }, (_, i) => roster[(id + i) % roster.length].tid);
  return guards.map((guard) => enemyFighter(guard, { level: levelOf(player), might }));
}

/**
 * The guards come from the building's row, whoever holds it.
 */
const defendersOf = (player: Player, id: number): Fighter[] =>
  buildingRows[id].build_guard.map((tid) => enemyFighter(tid, { level: levelOf(player), might: 0.3 }));

function search(player: Player, { buildId, path }: C_BUILD_SEARCH): void {
  // The way is checked before paying, so a refused march costs nothing. A march of 0 food is
  // valid, hence the comparison with `undefined`.
  const food = foodOfMarch(player, buildId, path);
  if (food === undefined) player.hint(SAND_HINTS.noWay);
  else if (!pay(player, { foodGrass: food })) player.hint(SAND_HINTS.noFood);
  else tellFindings(player, buildId);
}

function tellFindings(player: Player, id: number): void {
  const [building, camp] = [buildingOf(player, id), campOf(player, id)];
  if (building) {
    // The mark stays with the building, while a camp is not marked: its power is told again for
    // each paid search.
    building.isSearched = true;
    pushBuilding(player, id);
  } else if (camp) {
    const power = banditsOf(player, camp).reduce((sum, fighter) => sum + powerOf(fighter.attributes()), 0);
    player.hint(SAND_HINTS.campPower, String(power));
  }
}

/** The food is only taken when the battle begins. */
function attack(player: Player, { buildId, path }: C_BUILD_FIGHT): void {
  // A building he already holds is no target, whatever the path.
  const food = heldBuilding(player, buildId) ? undefined : foodOfMarch(player, buildId, path);
  const isAccepted = food !== undefined && canPay(player, { foodGrass: food });
  // A refused attack also wipes out one accepted earlier; at most one is open at a time.
  sandTable(player).attack = isAccepted ? { id: buildId, food } : undefined;
  player.send(M_BUILD_FIGHT.of({ buildId, result: Number(isAccepted) }));
}

function conquer(player: Player, id: number): void {
  const building = buildingOf(player, id);
  const table = sandTable(player);
  const { now } = player.clock;
  if (building) {
    // Only the holder changes, not to whom the building belongs, so a conquered building does not
    // become a new starting point for marches. With `harvestedAt` set to now, the first award
    // takes a full interval.
    Object.assign(building, { holder: player, heldSince: now, harvestedAt: now });
    pushBuilding(player, id);
    return;
  }
  table.camps = table.camps.filter((camp) => camp.id !== id);
  // Every beaten camp adds its own time, so several can be due side by side.
  table.campsDue.push(now + CAMP_SECONDS);
  player.send(M_SANDTABLE_MON_DEL.of({ monId: [id] }));
}

battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_SAND, {
  begin(player, id) {
    const table = sandTable(player);
    const { attack: accepted } = table;
    // Cleared before anything is checked, so one accepted attack serves for one try, even if the
    // ids differ or the food is gone by now.
    table.attack = undefined;
    if (accepted?.id !== id || !pay(player, { foodGrass: accepted.food })) return undefined;
    // The accepted path led to a camp or a building, so if it is no camp, the id has a building
    // row.
    const camp = campOf(player, id);
    return { defenders: camp ? banditsOf(player, camp) : defendersOf(player, id) };
  },

  end(player, { cityId }, isWon): Outcome | undefined {
    // A defeat changes nothing on the map, but the food stays spent.
    if (!isWon) return undefined;
    const camp = campOf(player, cityId);
    // A camp of type 3 gives 3000 silver. A building gives nothing at once; its worth lies in the
    // later harvests.
    const award = camp ? [{ tid: SILVER, num: 1000 * banditRows[camp.tid].mon_type }] : [];
    return {
      award,
      // Items and conquest wait for this call; working out the outcome alone changes nothing.
      afterwards() {
        give(player, award);
        conquer(player, cityId);
      },
    };
  },
});

function setGuards(player: Player, { buildId, masterId }: C_CHANGE_MASTER): void {
  const building = heldBuilding(player, buildId);
  // An empty list is allowed and withdraws all guards; any other must pass as a team.
  if (!building || (masterId.length > 0 && !teamOf(player, masterId))) return;
  for (const other of sandTable(player).buildings.values()) {
    // Keeps the rule that a general guards one building at most. It has to run before the new
    // guards are set, or it would remove them again.
    other.guards = other.guards.filter((id) => !masterId.includes(id));
  }
  building.guards = masterId;
  pushGuards(player);
}

function collect(player: Player, { buildId }: C_BUILD_AWARD): void {
  const building = heldBuilding(player, buildId);
  const isRipe = building && ripeBuildings(player).includes(buildId);
  // If `give` refuses, the award counts as empty and the building stays ripe.
  const award = isRipe && give(player, yieldOf(buildId)) ? yieldOf(buildId) : [];
  if (award.length > 0 && building) building.harvestedAt = player.clock.now;
  player.send(M_BUILD_AWARD.of({ buildId, awardList: awardList(award) }));
  // Comes after the new harvest time, so the list no longer names this building.
  pushAwards(player);
}

function pushNews(player: Player): void {
  const table = sandTable(player);
  const { now } = player.clock;
  // After a long pause several times may have passed at once, and each brings one camp. If no
  // place is free, that return is dropped.
  const due = table.campsDue.filter((time) => time <= now);
  table.campsDue = table.campsDue.filter((time) => time > now);
  const monList = due.flatMap(() => makeCamp(player) ?? []).map(campRecord);
  // A player outside is not told, but gets the camp with the whole scene on entering.
  if (monList.length > 0 && table.isInside) player.send(M_SANDTABLE_MON_ADD.of({ monList }));
  // Compares with what was told last, so the notice goes out when the list changes and not on
  // every update.
  if (String(ripeBuildings(player)) !== table.toldAwards) pushAwards(player);
}

/** The isometric map with its mines, cities and bandits. */
export const sandTableRules: Rules = {
  name: 'sandTable',
  login(player) {
    // Neither the open map nor an accepted attack outlives a new login.
    Object.assign(sandTable(player), { isInside: false, attack: undefined });
    player.send(M_SANDTABLE_ID.of({ sandtableId: SCENE, buildId: HOME }));
    pushGuards(player);
    pushAwards(player);
  },
  update: pushNews,
  requests: [
    on(C_ENTER_SANDTABLE, (player, { sceneId }) => {
      player.send(M_ENTER_SANDTABLE.of({ result: Number(sceneId === SCENE), sceneId, sandtableTid: SCENE }));
    }),
    on(C_ENTER_SANDTABLE_SUCC, (player, { sceneId }) => {
      // The scene follows this second request, not the first, and from here on new camps are
      // announced.
      sandTable(player).isInside = true;
      pushScene(player, sceneId);
    }),
    on(C_QUIT_SANDTABLE, (player) => {
      Object.assign(sandTable(player), { isInside: false, attack: undefined });
    }),
    on(C_BUILD_SEARCH, search),
    on(C_BUILD_DETAIL, (player, { buildId }) => pushDetails(player, buildId)),
    on(C_BUILD_FIGHT, attack),
    on(C_GIVE_UP_FIGHT, (player) => {
      sandTable(player).attack = undefined;
    }),
    on(C_CHANGE_MASTER, setGuards),
    on(C_BUILD_AWARD, collect),
  ],
};
