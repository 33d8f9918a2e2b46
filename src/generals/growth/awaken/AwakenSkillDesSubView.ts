/*
 * Supplies awakening lines to the inherited description view, which has a full and a compact form.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { StepSkillDesSubView } from '../step/StepSkillDesSubView';

/** What awakening brings: its skills, and in full every level. */
export class AwakenSkillDesSubView extends StepSkillDesSubView {
  protected override updateLab(general: MasterVo): void {
    const lines = MasterManager.getInstance().getAwakenSkillDesList(general);
    // Reached lines are recognised by their markup: with 'font' last found at index 2 the count is
    // 3, and with none it is -1 + 1 = 0.
    this.showFull(lines, lines.findLastIndex((line) => line.includes('font')) + 1);
  }

  protected override updateMiniLab({ tid, awakenLv }: MasterVo): void {
    const rows = MasterManager.getInstance().getAwakenSkillIdList(tid);
    const lines = rows.map((row) =>
      row.lvl <= awakenLv ? HtmlUtil.white(row.getSkillDes()) : row.getSkillDes(awakenLv),
    );
    // The number of reached rows marks a position only if the rows come in rising order of level.
    this.showCompact(lines, rows.filter(({ lvl }) => lvl <= awakenLv).length);
  }
}
