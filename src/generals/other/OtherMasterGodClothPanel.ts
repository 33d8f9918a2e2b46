/*
 * Shows a fixed row of five equipment cells, filled from the record passed to `setData`.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { MasterVo } from '../data/MasterVo';
import { word } from './otherTexts';

const POSITIONS = [15, 16, 17, 18, 19];

/** The five pieces of god cloth that came with a general's record. */
export class OtherMasterGodClothPanel extends PopPanel {
  private cells: PropsGrid[];

  constructor() {
    super('', true, 12, -1);
    this.setSize(740, 230);
    this.setTitle(HtmlUtil.sizeColor(word('godArmour'), null, 26), true);
  }

  setData({ equipList }: MasterVo): void {
    for (const [index, cell] of this.cells.entries()) {
      // The cell's index picks the position, so the third cell takes the piece with `pos` 17.
      // Cells without a piece are set as well, with undefined.
      cell.setDataByPropVo(equipList.find(({ isGodCloth, pos }) => isGodCloth && pos === POSITIONS[index]));
      cell.showNameLabel();
    }
  }

  protected override configUI(): void {
    // Cells lie 142 apart, from x 30 to 30 + 142 * 4 = 598.
    this.cells = POSITIONS.map((_, index) => this.add(new PropsGrid(), { x: 30 + 142 * index, y: 68 }));
  }
}
