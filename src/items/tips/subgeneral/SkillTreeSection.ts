import { SubMasterSkillManager } from '#subgenerals/growth/SubMasterSkillManager';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { LineList } from '../sections/LineList';
import type { SectionStyle } from '../sections/SectionStyle';
import { TipSection } from '../sections/TipSection';
import { SubMasterTipsSkillGrid } from './SubMasterTipsSkillGrid';

/** A sub-general's skills: the first on top, the others in two branches below it. */
export class SkillTreeSection extends TipSection<SubMasterConfigVo> {
  private readonly cells = this.body.add(new LineList(() => new SubMasterTipsSkillGrid()));

  constructor(style: SectionStyle) {
    super(style, 'subGeneralSkills');
  }

  protected override fill(subGeneral: SubMasterConfigVo): boolean {
    const skills = subGeneral.skillList.flatMap((id, place) => {
      const skill = SubMasterSkillManager.getInstance().getSkillBaseVo(id);
      return skill ? [{ skill, place }] : [];
    });
    // The last first, so that each line passes under the cell it comes from.
    this.cells.show(skills.reverse(), (cell, { skill, place }) => {
      cell.setData(skill.tid, subGeneral, skill.isOpenFor(subGeneral), place);
      cell.moveToPlace(place);
    });
    return true;
  }
}
