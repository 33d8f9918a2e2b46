import type { BuildAdvanceBaseVo } from '#equipment/shared/forge/BuildAdvanceBaseVo';

/** One step of a row of the table `sub_equip_upgrade`. */
export type SubBuildAdvanceBaseVo = BuildAdvanceBaseVo;
