import type { AttVo } from '#core/role/AttVo';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';

/** The attributes shown of a mount, as it is or with a change; nothing until the server has told them. */
export function attributesOf(
  mount: PropsVo,
  change: Partial<Pick<PropsVo, 'strengthenLv' | 'step'>> = {},
): readonly AttVo[] | undefined {
  return EquipManager.getInstance().getEquipByVo(Object.assign(mount.clone(), change))?.horseShowAttList;
}
