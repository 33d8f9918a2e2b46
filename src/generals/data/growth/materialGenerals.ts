/*
 * Finds which owned generals can pay for one slot of an awakening or quality-up row, leaving out
 * those already chosen for another slot, whoever they were chosen for.
 */
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { MasterUseCode } from '#protocol';
import { MasterManager } from '../MasterManager';
import type { MasterVo } from '../MasterVo';
import type { ConsumeMasterVo } from '../tables';
import type { MaterialSelection } from './MaterialSelections';

/** A row of awakening or quality-up. */
interface MaterialRow {
  readonly color: number;
  readonly masterMaterialList: readonly ConsumeMasterVo[];
}

/** The generals who fit a material slot and are chosen for no other; those free to be consumed come first. */
export function listMaterialGenerals(
  row: MaterialRow,
  slot: number,
  selections: ReadonlyMap<number, MaterialSelection>,
  exceptId: number | undefined,
): MasterVo[] {
  const need = row.masterMaterialList[slot];
  if (!need) return [];
  // An `exceptId` of undefined excludes nobody, as no general has that id.
  const taken = new Set([exceptId]);
  for (const selection of selections.values()) {
    // Ids chosen for the asked slot itself stay on offer, so a picker can still show them.
    for (const [index, ids] of selection) if (index !== slot) for (const id of ids) taken.add(id);
  }
  const rebirth = RebirthManager.getInstance();
  const { color } = row;
  const free: MasterVo[] = [];
  const busy: MasterVo[] = [];
  for (const general of MasterManager.getInstance().getMasterDic().values()) {
    if (general.color !== color || taken.has(general.id) || !fits(general, need)) continue;
    (rebirth.getCannotGeneralError(general.id) === MasterUseCode.OKAY ? free : busy).push(general);
  }
  // Only the free ones are reversed: found as 1, 54, 55 they are offered as 55, 54, 1, and the
  // busy follow in roster order.
  return [...free.reverse(), ...busy];
}

/**
 * A `tid` or `type` of 0 accepts anyone; `starLvl` is a minimum.
 */
function fits(general: MasterVo, { tid, type, starLvl }: ConsumeMasterVo): boolean {
  return (
    (tid === 0 || general.tid === tid) && (type === 0 || general.masterType === type) && general.starLvl >= starLvl
  );
}
