/*
 * Shows an adviser's skill cell with a heading and the skill's name beside it. The constructor
 * settles which side the words stand on, and setSkillId() fills all three parts.
 */
import { Box } from '#engine';
import { AdviserSkillGrid } from '#generals/shared/AdviserSkillGrid';
import { BattleSide } from '#protocol';
import { AlignType } from '#ui/base/AlignType';
import { Label } from '#ui/widgets/Label';
import { prepWord } from '../prepTexts';

/** The skill of one side's adviser, with its name on the side towards the screen's edge. */
export class RoundAdviser extends Box {
  /**
   * The cell's own name is off because skillName shows it.
   */
  readonly cell = this.add(new AdviserSkillGrid(), { y: -7, scale: 0.9, nameVisible: false });
  private readonly title = this.add(new Label(), { y: 12, size: 22, textColor: 0xedac00 });
  private readonly skillName = this.add(new Label(), { y: 44, size: 22 });

  constructor(side: BattleSide) {
    super();
    // For the attacker the words end at x -1, just left of the cell.
    const place = side === BattleSide.ATTACK ? ({ x: -101, width: 100, textAlign: 'right' } as const) : { x: 86 };
    this.title.set(place);
    this.skillName.set(place);
  }

  setSkillId(skillId: number): void {
    this.cell.setSkillId(skillId, AlignType.Top);
    // Reads what setSkillId() has just put into the cell; without data there is no heading.
    this.title.text = this.cell.data ? prepWord('adviserSkill') : '';
    this.skillName.text = this.cell.getTextName();
  }
}
