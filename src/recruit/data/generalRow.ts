import { log } from '#core/lib/log';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';

/** Nothing for a template without a row, on which `getMasterConfigVo` throws in development. */
export const generalRow = (tid: number): MasterConfigVo | undefined =>
  MasterManager.getInstance().getAllMasterConfigVo().get(tid);

/** The templates that have a row; the others are logged. */
export function knownGenerals(tids: readonly number[]): number[] {
  return tids.filter((tid) => {
    const isKnown = generalRow(tid) !== undefined;
    if (!isKnown) log.warn(`A result leaves out the general ${tid}, who has no row`);
    return isKnown;
  });
}
