import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import type { PropsVo } from '#items/PropsVo';

/** What other screens share with the forge of the sub-generals' equipment. */
export class SubBuildManager extends Emitter {
  /** Whether a worn item can be strengthened or advanced now. The forge puts its own rule here. */
  checkEquipFlag: (item: PropsVo | undefined) => boolean = () => false;

  static getInstance(): SubBuildManager {
    return singleton(SubBuildManager);
  }
}
