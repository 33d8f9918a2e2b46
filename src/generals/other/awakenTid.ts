import { MasterManager } from '../data/MasterManager';

/** The template whose awakening rows count: the lender's, for one that borrows another's data. */
export const awakenTid = (tid: number) => MasterManager.getInstance().getMasterTidConfigVo(tid)?.tid ?? tid;
