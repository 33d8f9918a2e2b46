/*
 * Compares the lengths of the two rosters with limits from the system parameters. Nothing is
 * stored here: a read asks the managers again, so the answer follows their current state.
 */
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { MasterManager } from '#generals/data/MasterManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';

/**
 * Only a missing parameter becomes infinity, which no roster length reaches; a limit of 0 is kept
 * and makes even an empty roster full.
 */
const limit = (id: number) => SysParamManager.getInstance().getSysCount(id) ?? Number.POSITIVE_INFINITY;

/** How many generals and sub-generals a player may own. A table without the parameter sets no limit. */
export class RosterLimitUtil {
  static get maxMasters(): number {
    return limit(SysParamConst.MAX_MASTER_NUM);
  }

  static get maxSubMasters(): number {
    return limit(SysParamConst.MAX_SUB_MASTER_NUM);
  }

  static get isMasterFull(): boolean {
    return MasterManager.getInstance().masterListLen >= RosterLimitUtil.maxMasters;
  }

  static get isSubMasterFull(): boolean {
    return SubMasterManager.getInstance().subMasterListLen >= RosterLimitUtil.maxSubMasters;
  }
}
