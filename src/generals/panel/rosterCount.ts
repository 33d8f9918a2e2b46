import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { MasterManager } from '../data/MasterManager';
import { panelWord } from './panelTexts';

/** How many generals the player has, of how many there is room for. */
export function rosterCount(): string {
  const limit = SysParamManager.getInstance().getSysCount(SysParamConst.MAX_MASTER_NUM) ?? 0;
  return panelWord('roster', MasterManager.getInstance().masterListLen, limit);
}
