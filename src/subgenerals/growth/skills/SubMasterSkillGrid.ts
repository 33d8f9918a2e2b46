/*
 * Adds two things to the shared skill cell: a tip icon while the skill can be raised, and the
 * answer to a tap. An open skill leads to the raising panel through an event; any other is
 * explained by the base.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SubMasterManager } from '../../roster/SubMasterManager';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { SubMasterSkillGridBase } from '../../shared/SubMasterSkillGridBase';
import { SubMasterSkillManager } from '../SubMasterSkillManager';

/** One skill on the skill page. A tap leads to its raising, or tells what opens it. */
export class SubMasterSkillGrid extends SubMasterSkillGridBase {
  override setData(skillId: number, subGeneral: SubMasterVo, isOpen: boolean, connector: number): void {
    super.setData(skillId, subGeneral, isOpen, connector);
    // Set again at every filling, because the page reuses its cells for other skills and
    // sub-generals.
    ThingTipManager.setTipIcon(this, SubMasterSkillManager.getInstance().canRaise(subGeneral, skillId), 74, -6);
  }

  protected override onSkillTap(skillId: number): void {
    const subGeneral = SubMasterManager.getInstance().selSubMasterVo;
    if (!subGeneral) return;
    // Whether the skill is open is asked anew for the one selected at the time of the tap.
    if (SubMasterSkillManager.getInstance().getSkillBaseVo(skillId)?.isOpenFor(subGeneral)) {
      GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_SKILL_UP_PANEL, {
        subMasterId: subGeneral.id,
        skillId,
      });
    } else this.explain(skillId, subGeneral);
  }
}
