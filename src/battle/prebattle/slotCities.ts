import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';

const PARAMS = [
  SysParamConst.PREP_EXPE_ADD_1,
  SysParamConst.PREP_EXPE_ADD_2,
  SysParamConst.PREP_EXPE_ADD_3,
  SysParamConst.PREP_EXPE_ADD_4,
];

/** The campaign cities whose conquest opens the second to the fifth team slot. */
export const slotCities = (): number[] => PARAMS.map((id) => SysParamManager.numberOf(id));
