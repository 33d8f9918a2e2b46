/*
 * Fills the description box with the manager's quality skill lines, turning the reached ones white
 * and counting them.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { UpQualityManager } from '../../data/growth/UpQualityManager';
import type { MasterVo } from '../../data/MasterVo';
import { StepSkillDesSubView } from '../step/StepSkillDesSubView';

/**
 * The lines carry no flag of their own, so markup within the text is the sign of a reached step.
 */
const isReached = (line: string) => line.includes('<');

/** What each quality step of a general brings. */
export class UpQualityDesSubView extends StepSkillDesSubView {
  protected override linesOf(general: MasterVo): [lines: string[], reached: number] {
    const lines = UpQualityManager.getInstance().getActiveSkillDes(general);
    return [lines.map((line) => (isReached(line) ? HtmlUtil.white(line) : line)), lines.filter(isReached).length];
  }
}
