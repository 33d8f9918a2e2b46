import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterSkillGridBase } from '#subgenerals/shared/SubMasterSkillGridBase';

/** One skill in the tree of a sub-general's card; a tap explains it. */
export class SubMasterTipsSkillGrid extends SubMasterSkillGridBase {
  protected override onSkillTap(skillId: number, subGeneral: SubMasterConfigVo): void {
    this.explain(skillId, subGeneral);
  }
}
