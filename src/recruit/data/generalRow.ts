import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';

/** Nothing for a template without a row, on which `getMasterConfigVo` throws in development. */
export const generalRow = (tid: number): MasterConfigVo | undefined =>
  MasterManager.getInstance().getAllMasterConfigVo().get(tid);
