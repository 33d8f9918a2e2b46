// Awakening and quality-up: the two kinds of growth that consume generals.

import { SysParamConst } from '#core/role/SysParamConst';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ColorType, MasterUseCode } from '#protocol';
import { AWAKEN_PRICE, checkDebris, type MaterialPrice, QUALITY_PRICE } from '../data/growth/materialPrice';
import type { MasterVo } from '../data/MasterVo';
import { isAtLeastViolet, isOpenFor, reaches } from './conditions';

/** The generals who could be chosen for a slot, and the ids of those who are. */
function candidatesFor({ nextRow, selectionOf }: MaterialPrice, general: MasterVo, slot: number) {
  // Only the free list passes the rebirth check. The chosen ids are returned as they were stored,
  // so they may include a general who is not in the free list.
  const rebirth = RebirthManager.getInstance();
  const candidates = nextRow(general)?.getMasterListByIndex(slot, general.id) ?? [];
  const free = candidates.filter(({ id }) => rebirth.getCannotGeneralError(id) === MasterUseCode.OKAY);
  return { free, chosen: selectionOf(general.id).get(slot) ?? [] };
}

function canPay(price: MaterialPrice, general: MasterVo): boolean {
  const row = price.nextRow(general);
  // Only the answer 'short' refuses; whatever else `checkDebris` returns lets the check go on to
  // the generals.
  if (!row || checkDebris(row.propsMaterialList) === 'short') return false;
  return row.masterMaterialList.every(({ count }, slot) => {
    const { free, chosen } = candidatesFor(price, general, slot);
    // A chosen general is usually still among the free, so he is left out there to avoid counting
    // him twice. With a count of 3, chosen 7 and free 7, 8, 9, the sum is 1 + 2 = 3 and the slot
    // is covered.
    return chosen.length + free.filter(({ id }) => !chosen.includes(id)).length >= count;
  });
}

/** The slot is not full, and there are generals enough to fill it. */
function canFill(price: MaterialPrice, general: MasterVo, slot: number): boolean {
  // A slot index past the end of the list, or a general with no next row, finds no need here and
  // cannot be filled.
  const need = price.nextRow(general)?.masterMaterialList[slot];
  if (!need) return false;
  const { free, chosen } = candidatesFor(price, general, slot);
  // Unlike `canPay`, this wants the free generals alone to cover the count. With a need of 2 and
  // three free, one chosen gives true and two chosen give false.
  return free.length >= need.count && chosen.length < need.count;
}

/**
 * Shared by the whole-price check and the slot check below, so both open at the same quality and
 * feature.
 */
const mayAwaken = (general: MasterVo) =>
  isAtLeastViolet(general) && isOpenFor(general, FunctionOpenConst.FUNOPEN_AWAKEN);

export const canAwaken = (general: MasterVo) => mayAwaken(general) && canPay(AWAKEN_PRICE, general);

/**
 * No gate is tested here; a caller who needs quality and feature checked must do it first, as
 * `isAwakenHasOperate` does.
 */
export const isAwakenCanOperate = (general: MasterVo, slot: number) => canFill(AWAKEN_PRICE, general, slot);

/**
 * Weaker than `canAwaken`: a single slot that can be filled is enough, and debris is not looked
 * at.
 */
export const isAwakenHasOperate = (general: MasterVo) =>
  mayAwaken(general) &&
  (AWAKEN_PRICE.nextRow(general)?.masterMaterialList.some((_, slot) => isAwakenCanOperate(general, slot)) ?? false);

/**
 * The cheap tests on quality and awakening come first, so the candidate lists are built only for a
 * general who passes them.
 */
export const canUpQuality = (general: MasterVo) =>
  general.color >= ColorType.ORANGE &&
  reaches(general.awakenLv, SysParamConst.UPQUALITY_AWAKEN_LVL) &&
  isOpenFor(general, FunctionOpenConst.FUNOPEN_MASTER_UPQUALITY) &&
  canPay(QUALITY_PRICE, general);

export const isUpQualityCanOperate = (general: MasterVo, slot: number) => canFill(QUALITY_PRICE, general, slot);
