/*
 * Fills a success window with the treasure's step title and a comparison of two attribute lists.
 * configUI creates the label and the comparison that setData writes to, so it must have run first.
 */
import type { AttVo } from '#core/role/AttVo';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { Label } from '#ui/widgets/Label';
import { LevelComparison } from '../shared/LevelComparison';
import { TreasureManager } from './TreasureManager';
import { comparedBonuses, titleOf } from './treasureLines';

const WIDTH = 1064;

/** Celebrates the treasure's new step, with its attributes before and after. */
export class TreasureStepSucPanel extends SucBasePanel {
  private nameLabel: Label;
  private comparison: LevelComparison;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 330);
    this.gImgCloseTxt.visible = false;
  }

  protected override get titleRes(): string {
    return 'suc_lvlUp';
  }

  /** After `open`. */
  setData(before: readonly AttVo[], after: readonly AttVo[], step: number): void {
    // A step that is not in the table leaves the title empty, while the comparison is still shown.
    const row = TreasureManager.getInstance().getTreasureConfigVo(step);
    this.setTime();
    this.nameLabel.htmlText = row ? titleOf(row) : '';
    this.comparison.show(comparedBonuses(before, after), 'treasure', step);
  }

  protected override configUI(): void {
    super.configUI();
    // As wide as the whole panel, so that centring the text centres it in the window.
    this.nameLabel = this.gContentGp.add(new Label(), { y: 82, width: WIDTH, size: 30, textAlign: 'center' });
    this.nameLabel.set(Label.OUTLINED);
    this.comparison = this.gContentGp.add(new LevelComparison(200, 38), { x: 320, y: 140 });
  }
}
