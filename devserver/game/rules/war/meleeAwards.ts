// What the melee gives and what healing costs.
import {
  C_MELEE_ACTIVE_AWARD,
  C_MELEE_CITY_AWARD,
  C_MELEE_HEAL_GENERAL,
  M_MELEE_ACTIVE_AWARD,
  M_MELEE_CITY_AWARD,
  MeleeGeneralState,
} from '#protocol';
import { MELEE_HINTS } from '../../../content/war/meleeHints';
import { meleeBoxRows } from '../../../content/war/meleeRows';
import { on } from '../../feature';
import { awardList, BAG_HINTS, give } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { melee, meleeDay, pushActiveness, pushArmy, stateOf, strengthsOf } from './meleeState';

/**
 * The fixed award for one claim; `meleeDay` holds how many claims are left.
 */
const CITY_AWARD = [
  { tid: 100002, num: 30_000 },
  { tid: 130006, num: 10 },
];
/**
 * Food for each missing point. A general who lacks 100 hp, 5 mp and 2 soldiers costs 100 + 50 +
 * 200 = 350.
 */
const FOOD = { hp: 1, mp: 10, soldier: 100 };

const healRequest = on(C_MELEE_HEAL_GENERAL, (player, { generalId }) => {
  const general = melee(player).generals.get(generalId);
  if (!general || stateOf(player, general) === MeleeGeneralState.FIGHT) return player.hint(MELEE_HINTS.cannotTakeOrder);
  const { maxHp, nowHp, maxMp, nowMp, maxSoldier, nowSoldier } = strengthsOf(player, general);
  // A general with full hp is neither charged nor answered.
  if (nowHp >= maxHp) return;
  const foodGrass = FOOD.hp * (maxHp - nowHp) + FOOD.mp * (maxMp - nowMp) + FOOD.soldier * (maxSoldier - nowSoldier);
  if (!pay(player, { foodGrass })) return player.hint(BAG_HINTS.notEnough);
  // Clearing `reliveTime` along with the wound ends his time of healing at once, so `recover`
  // finds nothing left to do for him.
  Object.assign(general, { left: 1, reliveTime: 0 });
  pushArmy(player);
});

function claimCityAward(player: Player): void {
  const day = meleeDay(player);
  // The award is given before the claim is counted, so a claim that `give` refuses is not used up.
  if (day.cityAwards === 0 || !give(player, CITY_AWARD)) return;
  day.cityAwards--;
  player.send(M_MELEE_CITY_AWARD.of({ leftTimes: day.cityAwards, awardList: awardList(CITY_AWARD) }));
}

/** Opens all boxes that have been reached. */
function claimBoxes(player: Player): void {
  const day = meleeDay(player);
  // Several boxes can open in one request: with `lastBox` 1 and the limits of 2 and 3 reached,
  // both are paid in one go and `lastBox` becomes 3. This relies on limits that rise with the ids,
  // since a box at or below `lastBox` is not offered again.
  const reached = Object.entries(meleeBoxRows)
    .map(([id, row]) => ({ id: Number(id), ...row }))
    .filter(({ id, limit }) => id > day.lastBox && limit <= day.activeness);
  const award = reached.flatMap(({ reward }) => reward);
  if (reached.length === 0 || !give(player, award)) return;
  day.lastBox = Math.max(...reached.map(({ id }) => id));
  player.send(M_MELEE_ACTIVE_AWARD.of({ awardList: awardList(award) }));
  pushActiveness(player);
}

export const awardRequests = [
  healRequest,
  on(C_MELEE_CITY_AWARD, claimCityAward),
  on(C_MELEE_ACTIVE_AWARD, claimBoxes),
];
