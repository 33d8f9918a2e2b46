/*
 * Draws a general's cell in the rebirth list, with a frame if chosen and a dark cover if
 * unsuitable. Both states are read from the shown kind's manager whenever the data is set, so the
 * list must hand its items over again after each change of the choice.
 */
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { RosterCellBase } from '#generals/shared/RosterCellBase';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { word } from './rebirthTexts';
import { shownRebirth } from './shownRebirth';

/**
 * The mark and the cover share this area, so both fit the cell's face exactly.
 */
const FACE = { x: 3, y: 2, width: 254, height: 115 };

/** One general of the rebirth window's list: chosen, free to choose, or covered. */
export class RebirthMasterListItem extends RosterCellBase<MasterVo> {
  private head: MasterHeadGrid;
  private chosenMark: Box;
  private cover: Box;

  get isCanRebirth(): boolean {
    return shownRebirth().isCanRebirth(this.data);
  }

  protected override configUI(): void {
    super.configUI();
    this.width = 260;
    this.ground.set({ left: FACE.x, right: FACE.x });
    // Index 1 puts the head just above the lowest child and beneath the others.
    this.head = this.addChildAt(new MasterHeadGrid().set({ x: 8, y: 4 }), 1);
    this.chosenMark = this.add(new Box(), FACE);
    const frame = stretched('selection');
    this.chosenMark.add(frame, { percentWidth: 100, percentHeight: 100 });
    this.chosenMark.add(new Image('smeltSkin_json.select_png'), { x: 190, y: 6 });
    // Added last, so that it darkens everything else in the cell.
    this.cover = this.add(new Box(), FACE);
    this.cover.add(new Shape()).rect(0, 0, FACE.width, FACE.height, { fill: 0x000000, alpha: 0.55 });
    this.cover.add(new Image('smeltSkin_json.plate_png'), { x: 154, y: 12, width: 96, height: 32 });
    this.cover.add(new Label(word('notChoosable')), { x: 154, y: 19, width: 96, size: 18, textAlign: 'center' });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.levelLabel.htmlText = word('level') + this.data.level;
    this.chosenMark.visible = shownRebirth().chosenIds.includes(this.data.id);
    // The cover speaks of kind only. A busy general of the right kind stays uncovered and is
    // refused when tapped.
    this.cover.visible = !this.isCanRebirth;
  }

  /** The mark follows the choice, not the list's last tap. */
  protected override selectedChanged(): void {}

  protected drawHead(): void {
    // The head is drawn from the template, not from the owned general's id.
    this.head.show(this.data.tid, HeadMode.KIND, false);
  }

  protected hasDot(): boolean {
    return false;
  }
}
