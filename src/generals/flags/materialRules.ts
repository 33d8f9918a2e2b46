// Awakening and quality-up: the two kinds of growth that consume generals and accept substitute items.

import { SysParamConst } from '#core/role/SysParamConst';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ColorType, MasterUseCode } from '#protocol';
import { PriceUtil } from '#ui/util/PriceUtil';
import type { MasterAwakenConfigVo } from '../data/growth/MasterAwakenConfigVo';
import type { MaterialSelection } from '../data/growth/MaterialSelections';
import type { UpQualityConfigVo } from '../data/growth/UpQualityConfigVo';
import { UpQualityManager } from '../data/growth/UpQualityManager';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import type { StepItemVo } from '../data/tables';
import { isAtLeastViolet, isOpenFor, reaches } from './conditions';

/** The row that a general would reach next, and the generals chosen to pay for it. */
interface Growth {
  general: MasterVo;
  row: MasterAwakenConfigVo | UpQualityConfigVo;
  selection: MaterialSelection;
}

function nextAwakening(general: MasterVo): Growth | undefined {
  const roster = MasterManager.getInstance();
  const row = roster.getMasterAwakenConfigVo(general.tid, general.awakenLv + 1);
  return row && { general, row, selection: roster.getAwakenMaterialDic(general.id) };
}

function nextQuality(general: MasterVo): Growth | undefined {
  const qualities = UpQualityManager.getInstance();
  const row = qualities.getQualityVoByTid(general.tid, general.colorLvl + 1);
  return row && { general, row, selection: qualities.getUpQualityMaterialDic(general.id) };
}

function holdsWithSubstitute({ tid, count }: StepItemVo): boolean {
  const substitute = MasterManager.getInstance().getAwakenDebrisTid(tid);
  return PriceUtil.amountOf(tid) + (substitute > 0 ? PriceUtil.amountOf(substitute) : 0) >= count;
}

function freeCandidates({ general, row }: Growth, slot: number): MasterVo[] {
  const rebirth = RebirthManager.getInstance();
  const candidates = row.getMasterListByIndex(slot, general.id);
  return candidates.filter(({ id }) => rebirth.getCannotGeneralError(id) === MasterUseCode.OKAY);
}

function canPay(growth: Growth | undefined): boolean {
  if (!growth?.row.propsMaterialList.every(holdsWithSubstitute)) return false;
  return growth.row.masterMaterialList.every(({ count }, slot) => {
    const chosen = growth.selection.get(slot) ?? [];
    return chosen.length + freeCandidates(growth, slot).filter(({ id }) => !chosen.includes(id)).length >= count;
  });
}

/** The slot is not full, and there are generals enough to fill it. */
function canFill(growth: Growth | undefined, slot: number): boolean {
  const need = growth?.row.masterMaterialList[slot];
  if (!growth || !need) return false;
  return freeCandidates(growth, slot).length >= need.count && (growth.selection.get(slot)?.length ?? 0) < need.count;
}

const mayAwaken = (general: MasterVo) =>
  isAtLeastViolet(general) && isOpenFor(general, FunctionOpenConst.FUNOPEN_AWAKEN);

export const canAwaken = (general: MasterVo) => mayAwaken(general) && canPay(nextAwakening(general));

export function isAwakenHasOperate(general: MasterVo): boolean {
  const growth = mayAwaken(general) ? nextAwakening(general) : undefined;
  return growth?.row.masterMaterialList.some((_, slot) => canFill(growth, slot)) ?? false;
}

export const isAwakenCanOperate = (general: MasterVo, slot: number) => canFill(nextAwakening(general), slot);

export const canUpQuality = (general: MasterVo) =>
  general.color >= ColorType.ORANGE &&
  reaches(general.awakenLv, SysParamConst.UPQUALITY_AWAKEN_LVL) &&
  isOpenFor(general, FunctionOpenConst.FUNOPEN_MASTER_UPQUALITY) &&
  canPay(nextQuality(general));

export const isUpQualityCanOperate = (general: MasterVo, slot: number) => canFill(nextQuality(general), slot);
