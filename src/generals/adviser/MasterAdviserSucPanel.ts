/*
 * Presents a finished adviser level-up as two skills with their attributes and the new level's
 * description. The old state is not taken from the live attributes but from the copy that
 * `AdviserLvlUpPanel` put into `MasterManager` before its request. `configUI` must have built the
 * parts before `setData` fills them.
 */
import { Image } from '#core/lib/Image';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { AdviserSkillGrid } from '../shared/AdviserSkillGrid';
import { GrowthSucBasePanel } from '../shared/GrowthSucBasePanel';
import { LabelColumn } from '../shared/LabelColumn';
import { adviserAttrLines, showAdviserSkill } from './adviserLines';

const SKILL_Y = 72;
const COLUMN_Y = 88;

/** Shows an adviser skill before and after its level-up. */
export class MasterAdviserSucPanel extends GrowthSucBasePanel {
  private oldSkill: AdviserSkillGrid;
  private newSkill: AdviserSkillGrid;
  private oldColumn: LabelColumn;
  private newColumn: LabelColumn;

  /** Takes the general as it was before, while the adviser's attribute lists are still those of that level. */
  setData({ id, tid, adviserLvl }: MasterVo): void {
    const advisers = AdviserManager.getInstance();
    // The general passed in still has the old level, so the new one is a step above: level 4 gives
    // the rows 4 and 5. Passing an updated general would show both sides one level too high.
    const newRow = advisers.getAdviserConfigVo(tid, adviserLvl + 1);
    const lines = adviserAttrLines(id, MasterManager.getInstance().getCurAttrData(id));
    this.setTime();
    showAdviserSkill(this.oldSkill, advisers.getAdviserConfigVo(tid, adviserLvl));
    showAdviserSkill(this.newSkill, newRow);
    // Without a row for the new level the description is emptied, so that none is left from an
    // earlier showing.
    this.desLabel.htmlText = newRow?.getDes(id, false) ?? '';
    this.oldColumn.show(lines.current);
    this.newColumn.show(lines.next);
  }

  protected override get titleRes(): string {
    return 'suc_lvlUp';
  }

  protected override configUI(): void {
    super.configUI();
    const content = this.gContentGp;
    const column = (x: number) => content.add(new LabelColumn(30, { textColor: 0x8799b4 }), { x, y: COLUMN_Y });
    this.oldSkill = content.add(new AdviserSkillGrid(), { x: 210, y: SKILL_Y });
    this.oldColumn = column(335);
    content.add(new Image('master_json.arrow_2_png'), { horizontalCenter: 0, y: 112 });
    this.newSkill = content.add(new AdviserSkillGrid(), { x: 585, y: SKILL_Y });
    this.newColumn = column(710);
  }
}
