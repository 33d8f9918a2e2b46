import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { PropsVo } from '#items/PropsVo';

/** What other screens share with the forge of the generals' equipment. */
export class BuildManager extends Emitter {
  /** The slot for which the equipment pick list was last opened. */
  pos = 0;
  /** The item on the forge's anvil. */
  selecteEquip: PropsVo | undefined;
  /** Whether the forge can improve a worn item now. The forge puts its own rule here. */
  checkEquipFlag: (item: PropsVo | undefined) => boolean = () => false;

  static getInstance(): BuildManager {
    return singleton(BuildManager);
  }
}
