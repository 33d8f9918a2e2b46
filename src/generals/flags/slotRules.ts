// Troop and formation slots. A level or a refine step is paid with the row of the one that is left.

import { SysParamConst } from '#core/role/SysParamConst';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { MoneyType } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import type { MasterVo } from '../data/MasterVo';
import { FormationManager } from '../data/troops/FormationManager';
import { TroopManager } from '../data/troops/TroopManager';
import { holdsAll, isAboveViolet, isOpenFor, reaches } from './conditions';

/**
 * The extra gates are added to the basic feature. Learning a slot and levelling a troop need the
 * basic one alone; levelling or refining a formation each names one more.
 */
const mayDrill = (general: MasterVo, ...moreGates: number[]) =>
  isAboveViolet(general) && isOpenFor(general, FunctionOpenConst.FUNOPEN_TROOP_FORMATION, ...moreGates);

/** The slot that is next to be learned is always an empty one. */
const canLearn = (general: MasterVo, pos: number, firstLevelParam: number, goldParam: number) =>
  pos > 0 &&
  mayDrill(general) &&
  reaches(general.level, firstLevelParam + pos) &&
  reaches(MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN), goldParam);

/**
 * The position is added to the parameter's key, not to a level: position 2 is judged by the
 * parameter two after FIRST_TROOP_POS_LVL. Those parameters must therefore stay consecutive.
 */
export const canTroopLearn = (general: MasterVo, pos: number) =>
  pos === general.nextTroopLearnPos &&
  canLearn(general, pos, SysParamConst.FIRST_TROOP_POS_LVL, SysParamConst.LEARN_TROOP_CONSUME_GOLDCOIN);

/**
 * Works like `canTroopLearn`, with the formation's own run of level parameters and its own price
 * in gold.
 */
export const canFormationLearn = (general: MasterVo, pos: number) =>
  pos === general.nextFormationLearnPos &&
  canLearn(general, pos, SysParamConst.FIRST_FORMATION_POS_LVL, SysParamConst.LEARN_FORMATION_CONSUME_GOLDCOIN);

export function canTroopLvlUp(general: MasterVo, pos: number): boolean {
  const slot = general.getTroopByPos(pos);
  if (!slot || !mayDrill(general)) return false;
  const troops = TroopManager.getInstance();
  // A slot can pass neither its general's level nor the troop's own maximum. For a general at
  // level 40 and a maximum of 50, a slot at 39 goes on and one at 40 stops. An unknown troop
  // counts as a maximum of 0, which refuses it.
  if (slot.level >= Math.min(general.level, troops.getTroopConfigVo(slot.id)?.maxLvl ?? 0)) return false;
  // The cost is keyed by the level the slot has now, so going from 5 to 6 reads row 5.
  const cost = troops.getTroopLvlUpConfigVo(slot.id, slot.level);
  return cost !== undefined && PriceUtil.amountOf(cost.propsTid) >= cost.count;
}

export function canFormationLvlUp(general: MasterVo, pos: number): boolean {
  const slot = general.getFormationByPos(pos);
  if (!slot || !mayDrill(general, FunctionOpenConst.FUNOPEN_FORMATION_STUDY)) return false;
  const formations = FormationManager.getInstance();
  if (slot.level >= Math.min(general.level, formations.getMaxLvlById(slot.id))) return false;
  const cost = formations.getFormationLvlUpConfig(slot.id, slot.level);
  // A row with a count of 0 would be met by an empty bag, so it is ruled out before the amounts
  // are compared. The troop check has no such test.
  return cost !== undefined && cost.count > 0 && PriceUtil.amountOf(cost.propsTid) >= cost.count;
}

export function canFormationRefine(general: MasterVo, pos: number): boolean {
  const slot = general.getFormationByPos(pos);
  if (!slot || !mayDrill(general, FunctionOpenConst.FUNOPEN_FORMATION_REFINE)) return false;
  const formations = FormationManager.getInstance();
  const row = formations.getFormationRefineConfig(slot.id, slot.refineLvl);
  // A row may exist for the last refine level too, so its presence alone does not prove that
  // another step is left; the maximum is compared as well.
  if (!row || slot.refineLvl >= formations.getMaxRefineById(slot.id)) return false;
  // The length test settles an empty price as a refusal, whatever `holdsAll` makes of an empty
  // list.
  return general.level >= row.limitLvl && row.propsList.length > 0 && holdsAll(row.propsList);
}

/**
 * Passing the general's own next position makes the equality test in `canTroopLearn` hold, so a
 * position of 0 is turned away by `pos > 0` instead. After that, one slot that can be levelled is
 * enough.
 */
export const canTroop = (general: MasterVo) =>
  canTroopLearn(general, general.nextTroopLearnPos) ||
  general.hasTroopList.some(({ pos }) => canTroopLvlUp(general, pos));

/**
 * A formation has a third way to qualify: a slot at its level cap can still count through
 * refining.
 */
export const canFormation = (general: MasterVo) =>
  canFormationLearn(general, general.nextFormationLearnPos) ||
  general.hasFormationList.some(({ pos }) => canFormationLvlUp(general, pos) || canFormationRefine(general, pos));
