import { RosterLimitUtil } from '#items/RosterLimitUtil';
import { MasterManager } from '../data/MasterManager';
import { panelWord } from './panelTexts';

/** How many generals the player has, of how many there is room for. */
export function rosterCount(): string {
  const [count, limit] = [MasterManager.getInstance().masterListLen, RosterLimitUtil.maxMasters];
  return Number.isFinite(limit) ? panelWord('roster', count, limit) : String(count);
}
