/*
 * Raises a general by steps, stars, quality, break-through and skills. Each handler looks up the
 * row for the next level, returns a refusal if the row or a condition is missing, takes the price,
 * and only then changes the general and sends the result. Awakening and quality also consume other
 * generals, and both go through `consume` so that items and generals are taken together. The
 * quality preview builds its record from a changed copy and charges nothing.
 */
import {
  C_GENERAL_AWAKE,
  C_GENERAL_UP_QUALITY,
  C_GENERAL_UP_QUALITY_PREVIEW,
  C_GENERAL_UPGRADE,
  C_SKILL_LEVEL_UP,
  C_TUPO_LEVEL_UP,
  M_GENERAL_AWAKE,
  M_GENERAL_UP_QUALITY,
  M_GENERAL_UP_QUALITY_PREVIEW,
  M_GENERAL_UPGRADE,
  M_SKILL_LEVEL_UP,
  M_TUPO_LEVEL_UP,
} from '#protocol';
import { breakThroughSkillRows, qualityRows, standInRows } from '../../../content/generals/growth';
import { LIMITS } from '../../../content/generals/params';
import type { Cost, GeneralCost } from '../../../content/generals/rows';
import { generalRows } from '../../../content/generals/templates';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { countOf } from '../../inventory';
import type { Player } from '../../Player';
import { refusalToConsume } from '../economy/busy';
import { profile } from '../player';
import type { General } from './General';
import { awakenGains, breakThroughGains, nextAwakening, nextBreakThrough, nextStep, stepGains } from './records';
import {
  changeGeneral,
  charge,
  generalById,
  onGeneral,
  pushGeneral,
  type Refusal,
  recordOf,
  removeGenerals,
} from './roster';

const SUCCESS = 1;

/**
 * One request makes one step. The gains are computed after the raise, so they belong to the step
 * that now comes next.
 */
function stepUp(player: Player, general: General): Refusal {
  const row = nextStep(general);
  if (!row) return REFUSAL.atTop;
  if (general.awaken < row.limit_awake) return REFUSAL.lowAwaken;
  const refusal = charge(player, ...row.items);
  if (refusal) return refusal;
  changeGeneral(player, general, () => general.step++);
  player.send(M_GENERAL_UPGRADE.of({ result: SUCCESS, id: general.id, upgradeList: stepGains(general) }));
}

/** What is missing of a material is taken from its stand-in. */
function withStandIns(player: Player, cost: readonly Cost[]): Cost[] {
  return cost.flatMap(([tid, count]): Cost[] => {
    const own = standInRows[tid] ? Math.min(count, countOf(player, tid)) : count;
    return own < count
      ? [
          [tid, own],
          [standInRows[tid].debris, count - own],
        ]
      : [[tid, count]];
  });
}

/** The ids come in the order of the slots. */
function materialGenerals(player: Player, general: General, slots: readonly GeneralCost[], ids: readonly number[]) {
  // The fourth part of a slot is a number of generals, so a slot asking for 2 is listed twice and
  // each chosen id has a need of its own.
  const needs = slots.flatMap((slot) => Array.from({ length: slot[3] }, () => slot));
  const fitting = [...new Set(ids)].flatMap((id, index) => {
    const other = generalById(player, id);
    // Drops unknown ids, the general himself and ids beyond the last need. A dropped id leaves the
    // result short, which the final length check turns into a refusal.
    if (!other || other === general || !needs[index]) return [];
    const [tid, kind, leastStars] = needs[index];
    const { color, masterType } = generalRows[other.tid];
    // A 0 for template or kind accepts any. Colour is not part of the slot: it must equal that of
    // the general being raised.
    const isOfKind = [0, other.tid].includes(tid) && [0, masterType].includes(kind);
    return isOfKind && color === generalRows[general.tid].color && other.awaken >= leastStars ? other : [];
  });
  // Comparing the raw ids as well catches repeats: for two needs, the list a, b, b yields two
  // fitting generals but has three ids. If nothing is needed, an empty list passes.
  return fitting.length === needs.length && ids.length === needs.length ? fitting : undefined;
}

/** Takes items and generals, or neither. */
function consume(player: Player, general: General, items: Cost[], slots: GeneralCost[], ids: number[]): Refusal {
  const material = materialGenerals(player, general, slots, ids);
  if (!material) return REFUSAL.badMaterial;
  // The charge comes last among the checks because it takes the items. The generals are removed
  // only after it has succeeded.
  const refusal = refusalToConsume(player, material) ?? charge(player, ...withStandIns(player, items));
  if (!refusal) removeGenerals(player, material);
  return refusal;
}

/**
 * The number of stars is also the index of the next row, so the reply reads `awaken` after the
 * raise.
 */
function awaken(player: Player, general: General, { costGeneralList }: C_GENERAL_AWAKE): Refusal {
  const row = nextAwakening(general);
  if (!row) return REFUSAL.atTop;
  const refusal = consume(player, general, row.awake_cost1, row.awake_cost2, costGeneralList);
  if (refusal) return refusal;
  changeGeneral(player, general, () => general.awaken++);
  player.send(M_GENERAL_AWAKE.of({ id: general.id, awake: general.awaken, awakeAttrList: awakenGains(general) }));
}

/**
 * Quality 0 points at the first row, and past the last one there is none. The lookup uses the
 * present template, so after a change of `tid` it searches under the new one.
 */
const nextQuality = ({ tid, quality }: General) => qualityRows[tid]?.general_evolution.at(quality);

/**
 * Returns a copy with the next quality and template, or the general himself at the top. The copy
 * is shallow: slots, fetters and skills are shared with the original, so they must not be written
 * through it.
 */
function raisedInQuality(general: General): General {
  const row = nextQuality(general);
  return row ? { ...general, quality: row.evolution, tid: row.evolution_id } : general;
}

function qualityUp(player: Player, general: General, { costGeneralList }: C_GENERAL_UP_QUALITY): Refusal {
  const row = nextQuality(general);
  if (!row) return REFUSAL.atTop;
  if (general.awaken < LIMITS.qualityAwaken) return REFUSAL.lowAwaken;
  const refusal = consume(player, general, row.evolution_cost1, row.evolution_cost2, costGeneralList);
  if (refusal) return refusal;
  // The copy is written back into the same object, so other holders of this general see the new
  // template too.
  changeGeneral(player, general, () => Object.assign(general, raisedInQuality(general)));
  // Must follow the change, because `tid` now names the new template, whose head the player may
  // wear from here on.
  profile(player).ownedAvatars.add(general.tid);
  pushGeneral(player, general);
  player.send(M_GENERAL_UP_QUALITY.of({ id: general.id, result: SUCCESS, generalInfo: recordOf(player, general) }));
}

function breakThrough(player: Player, general: General): Refusal {
  const row = nextBreakThrough(general);
  if (!row) return REFUSAL.atTop;
  const refusal = charge(player, ...row.materials);
  if (refusal) return refusal;
  changeGeneral(player, general, () => general.breakThrough++);
  player.send(M_TUPO_LEVEL_UP.of({ id: general.id, newTupo: row.lv, tupoAttrList: breakThroughGains(general) }));
}

function raiseSkill(player: Player, general: General, { skillId }: C_SKILL_LEVEL_UP): Refusal {
  const row = breakThroughSkillRows[skillId];
  const level = general.skills[skillId] ?? 0;
  // The break-through must reach both the skill's own threshold and its next level: with a
  // threshold of 2 and a skill at level 2, it has to be 3.
  if (!row || general.breakThrough < Math.max(row.tupo_lvl, level + 1)) return REFUSAL.lowBreakThrough;
  // The price grows with the level being left, but level 0 pays as level 1 does: levels 0, 1 and 3
  // cost 1, 1 and 3 times the row's number.
  const refusal = charge(player, [row.item, row.num * Math.max(level, 1)]);
  if (refusal) return refusal;
  changeGeneral(player, general, () => Object.assign(general.skills, { [skillId]: level + 1 }));
  player.send(M_SKILL_LEVEL_UP.of({ id: general.id, skillId, newLvl: level + 1 }));
}

export const growthRequests = [
  onGeneral(C_GENERAL_UPGRADE, stepUp),
  onGeneral(C_GENERAL_AWAKE, awaken),
  onGeneral(C_GENERAL_UP_QUALITY, qualityUp),
  onGeneral(C_GENERAL_UP_QUALITY_PREVIEW, (player, general) => {
    // At the top of the quality steps this shows the present record unchanged, not a refusal.
    const generalInfo = recordOf(player, raisedInQuality(general));
    player.send(M_GENERAL_UP_QUALITY_PREVIEW.of({ id: general.id, generalInfo }));
  }),
  onGeneral(C_TUPO_LEVEL_UP, breakThrough),
  onGeneral(C_SKILL_LEVEL_UP, raiseSkill),
];
