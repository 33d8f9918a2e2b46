// The kinds of growth that cost items, money, merit or nothing.

import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { BagManager } from '#items/BagManager';
import { PropsNormalSubType, PropsType, UseEffectType } from '#protocol';
import { PriceUtil } from '#ui/util/PriceUtil';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterFetterManager } from '../data/growth/MasterFetterManager';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { XiuLianPointManager } from '../data/growth/XiuLianPointManager';
import type { XiuLianPointVo } from '../data/growth/XiuLianPointVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { holdsAll, isAboveViolet, isAtLeastViolet, isOpenFor } from './conditions';

/**
 * Returned whenever no usable count exists, so callers must test for it before they treat the
 * result as an amount.
 */
const NO_COUNT = -1;

/**
 * The two limits are compared differently: the level must lie strictly below its limit, while the
 * awakening level may equal its own. At level 60 with a limit of 60 the answer is no; awakenLv 2
 * against lvlUpLimit 2 passes.
 */
const mayLevel = (general: MasterVo) => general.level < general.maxLvllimit && general.awakenLv >= general.lvlUpLimit;

/**
 * One experience item of any size is enough here. It need not fill the level, so this can be true
 * while `getLvlUpConsumeNum` still answers -1 for that item.
 */
export const canLvlUp = (general: MasterVo) =>
  isAboveViolet(general) &&
  mayLevel(general) &&
  BagManager.getInstance().getPropListByType(PropsType.NORMAL, PropsNormalSubType.MASTER_EXP).length > 0;

/** How many of an experience item fill the general's present level; -1 when the bag cannot do that. */
export function getLvlUpConsumeNum(masterId: number, tid: number): number {
  const general = MasterManager.getInstance().getMasterVoById(masterId);
  const item = BagManager.getInstance().getPropsVoByTid(tid);
  // An item missing from the bag has an undefined effect type and fails the last test, so past
  // this line both the general and the item are present.
  if (!general || !mayLevel(general) || item?.effectType !== UseEffectType.ADD_GENERAL_EXP) return NO_COUNT;
  const [expPerItem] = item.effectList;
  // Zero or nothing per item would turn the division below into Infinity or NaN.
  if (!expPerItem) return NO_COUNT;
  // Experience kept from a time at a level limit may fill the level already; a count of 0 would use the whole stack.
  const need = Math.max(Math.ceil((general.maxExp - general.exp) / expPerItem), 1);
  // With maxExp 1000, exp 250 and 200 per item, 750 / 200 = 3.75 is rounded up to 4. With exp 1200
  // the quotient is -1, which is raised to 1. A bag holding fewer than the need gives -1, not a
  // partial count.
  return item.isEnough(need) ? need : NO_COUNT;
}

export function canAdvance(general: MasterVo): boolean {
  if (!isAboveViolet(general) || !isOpenFor(general, FunctionOpenConst.FUNOPEN_JINJIE)) return false;
  const next = MasterManager.getInstance().getMasterStepUpConfigVo(general.tid, general.stepLvl + 1);
  // No row for the next step means the last one is reached. An empty list of added attributes also
  // stops the advance, even where a row exists.
  if (!next || general.nextStepAttAddList.length === 0) return false;
  // Both the awakening limit and the price are read from the row of the step to be reached, unlike
  // the adviser's, which come from the present level's row.
  return general.awakenLv >= next.limitLvl && holdsAll(next.itemList);
}

const mayBreakThrough = (general: MasterVo) =>
  isAtLeastViolet(general) && isOpenFor(general, FunctionOpenConst.FUNOPEN_MASTER_TUPO);

export function canTuPo(general: MasterVo): boolean {
  // The row is looked up before the gates are tested, and its absence means that no further
  // break-through exists.
  const next = MasterTuPoManager.getInstance().getMasterTuPoConfigVo(general.tid, general.tuPoLv + 1);
  return mayBreakThrough(general) && next !== undefined && holdsAll(next.materialList);
}

export function canTuPoSkillUp(general: MasterVo): boolean {
  const breakThroughs = MasterTuPoManager.getInstance();
  // The manager's method of the same name decides for one skill. This function adds the gates and
  // asks whether at least one skill of the general's can be raised.
  const canRaise = (skillId: number) => breakThroughs.canTuPoSkillUp(general.id, skillId);
  return mayBreakThrough(general) && breakThroughs.getMaterSkillList(general.tid).some(canRaise);
}

/** The price and the stars needed stand on the level that the general has now. */
export function canAdviserLvlUp(general: MasterVo): boolean {
  if (!isAboveViolet(general) || !isOpenFor(general, FunctionOpenConst.FUNOPEN_ADVISER_LVLUP)) return false;
  const advisers = AdviserManager.getInstance();
  const current = advisers.getAdviserConfigVo(general.tid, general.adviserLvl);
  // The next row is fetched only to prove that there is a level to grow into. At level 3, row 4
  // must exist, but the stars and the items asked for are those of row 3.
  if (!current || !advisers.getAdviserConfigVo(general.tid, general.adviserLvl + 1)) return false;
  return general.awakenLv >= current.awakenLv && holdsAll(current.itemList);
}

/**
 * Neither quality nor an opened feature is asked for, and no items are counted: the general's own
 * officerExp has only to reach the next row's feats.
 */
export function canOfficer({ tid, officerLv, officerExp }: MasterVo): boolean {
  const next = MasterManager.getInstance().getMasterOfficerConfigVo(tid, officerLv + 1);
  return next !== undefined && officerExp >= next.feats;
}

/** A light record does not say how many pills are used. */
export const canUseShuXinDan = (general: MasterVo) =>
  !general.isPreData &&
  isOpenFor(general, FunctionOpenConst.FUNOPEN_MASTER_DAN) &&
  general.useNum < MasterManager.getInstance().getShuXingDanUseMaxNum(general.color) &&
  PriceUtil.amountOf(MasterManager.SHU_XIN_TID) > 0;

/**
 * One bond that can rise is enough, and an empty list gives false.
 */
export const isCanFetterUp = ({ fetterList }: MasterVo) =>
  fetterList.some(({ id, level }) => MasterFetterManager.getInstance().getIsCanUp(id, level));

/** The points are the player's, so the general makes no difference. */
export const isEnoughXiuLianPoint = (_masterId: number, training: XiuLianPointVo) =>
  XiuLianPointManager.getInstance().getXiuLianPoint() >= training.needPointNum;

export function canXiuLain(general: MasterVo): boolean {
  if (!isAboveViolet(general) || !isOpenFor(general, FunctionOpenConst.FUNOPEN_XIULIAN)) return false;
  const trainings = XiuLianPointManager.getInstance().getXiuLianList(general.id) ?? [];
  // A training whose maxValue is 0 is skipped however many points there are. Each price is held
  // against the whole pool on its own: with 40 points, two trainings at 30 both qualify, though
  // the points pay for just one.
  return trainings.some((training) => training.maxValue !== 0 && isEnoughXiuLianPoint(general.id, training));
}
