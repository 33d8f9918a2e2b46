import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import type { SkillConfigVo } from '#generals/data/skills/SkillConfigVo';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { ColorType, MasterType } from '#protocol';

/** A general who may advise in a battle of one kind. */
export class ChoseAdviserVo {
  constructor(
    readonly battleType: number,
    readonly masterVo: MasterVo,
  ) {}

  /** In the roster's order; those who are chosen to fight are among them. */
  static listFor(battleType: number): ChoseAdviserVo[] {
    return MasterManager.getInstance()
      .getMasterList()
      .filter(({ color, masterType }) => color >= ColorType.ORANGE && masterType !== MasterType.LORD)
      .map((general) => new ChoseAdviserVo(battleType, general));
  }

  getSkillVo(): SkillConfigVo | undefined {
    return SkillManager.getInstance().getSkillConfigVo(this.masterVo.getShowAdviserSkill());
  }
}
