/*
 * Fills the full and the compact description of a general from one list of lines. setMasterId
 * looks up the owned general and calls both fillings, which take the lines and the number reached
 * from linesOf. A subclass can therefore change both texts by overriding linesOf alone.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { DescriptionBox } from '../../shared/DescriptionBox';
import { growthWord, word } from '../growthTexts';
import { stepSkillLine } from '../levelKinds';

/** The skills that a general's steps bring. The other growths replace its two fillings. */
export class StepSkillDesSubView extends DescriptionBox {
  setMasterId(masterId: number): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    // An id that is not owned leaves the earlier text standing.
    if (!general) return;
    this.updateLab(general);
    this.updateMiniLab(general);
  }

  protected updateLab(general: MasterVo): void {
    this.showFull(...this.linesOf(general));
  }

  protected updateMiniLab(general: MasterVo): void {
    this.showCompact(...this.linesOf(general));
  }

  protected linesOf({ tid, stepLvl }: MasterVo): [lines: string[], reached: number] {
    const rows = MasterManager.getInstance()
      .growth.stepUps.getRows(tid)
      .filter(({ stepSkillId }) => stepSkillId > 0);
    const lines = rows.map(({ step, stepSkillId }) => {
      const line = `【${word('stepUp')}+${step}】${stepSkillLine(stepSkillId)}`;
      // Lines still to come lose their own colours, so that the reached ones stand out in white.
      return step <= stepLvl ? HtmlUtil.white(line) : HtmlUtil.removeHtml(line);
    });
    // The count refers to the rows with a skill and not to the step: with skills at steps 3, 6 and
    // 9, a general at step 6 has reached 2. Without such rows one substitute line is shown and the
    // count is 0.
    return [rows.length > 0 ? lines : [growthWord('noStepSkills')], rows.filter(({ step }) => step <= stepLvl).length];
  }
}
