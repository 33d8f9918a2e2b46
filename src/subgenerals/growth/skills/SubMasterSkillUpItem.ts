/*
 * Describes one skill at one given level on a card of fixed size. The caller chooses the level, so
 * the same class serves for the present level and for the one after it; setData can be called
 * again to refill the card.
 */
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { word } from '../../subTexts';
import { SubMasterSkillManager } from '../SubMasterSkillManager';
import { SubMasterSkillUpGrid } from './SubMasterSkillUpGrid';

/** A skill at one level: its icon, the level and what it does there. */
export class SubMasterSkillUpItem extends Box {
  private readonly grid: SubMasterSkillUpGrid;
  private readonly title: Label;
  private readonly description: Label;

  constructor() {
    super();
    this.width = 560;
    this.height = 136;
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.grid = this.add(new SubMasterSkillUpGrid(), { x: 18, y: 21 });
    this.title = this.add(new Label(), { x: 126, y: 16, size: 24, textColor: ColorUtil.ORANGE_NUM });
    this.description = this.add(new Label(), { x: 126, verticalCenter: 18, width: 420, size: 22, lineSpacing: 4 });
  }

  /** At level 0 the skill does nothing yet. */
  setData(skillId: number, level: number): void {
    // The icon is shaded at level 0 and plain from level 1 on.
    this.grid.setData(skillId, level > 0);
    this.title.text = `Lv.${level}`;
    // Level 0 gets the red notice instead of a description, so getSkillDes is asked only for
    // levels from 1 up.
    this.description.htmlText =
      level > 0
        ? SubMasterSkillManager.getInstance().getSkillDes(skillId, level)
        : HtmlUtil.color(word('notLearned'), ColorUtil.RED_STR);
  }
}
