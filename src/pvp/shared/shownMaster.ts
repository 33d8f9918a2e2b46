// Generals of other players, made for display from the little that a contest tells of them.
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import type { WudaoGeneralInfoSocketVo } from '#protocol';

type Growth = Partial<Pick<MasterVo, 'id' | 'level' | 'awakenLv' | 'stepLvl' | 'colorLvl'>>;

/** Nothing for an empty slot, and for a template that no table knows. */
export function shownMaster(tid: number, growth: Growth): MasterVo | undefined {
  const manager = MasterManager.getInstance();
  // To ask for an unknown one throws in a debug build.
  const isKnown = manager.getAllMasterConfigVo().has(tid) || manager.getMasterTidConfigVo(tid);
  const config = isKnown ? manager.getMasterConfigVo(tid) : undefined;
  return config && Object.assign(MasterVo.fromConfig(config), { isMySelf: false, ...growth });
}

export function contestMaster({ generalId, tid, upgrade, awake, level }: WudaoGeneralInfoSocketVo) {
  const growth = { level: level.value, awakenLv: awake.value, stepLvl: upgrade.value };
  return shownMaster(tid, { id: generalId, ...growth });
}
