/*
 * Shows the player's generals in the team cells, with a button that leads to the choice of others.
 * The cells are filled when the panel becomes active and again on each update of the generals.
 * Unlike the panel for marching, it keeps no choice that an update would have to preserve.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addTeamCells } from '../army/addTeamCells';
import { CellMode, type MeleeDisposeItem } from '../army/MeleeDisposeItem';
import { openTeamSelection } from '../army/openTeamSelection';
import { MeleeManager } from '../MeleeManager';

/** The player's generals in the melee, with the way to others and the healing of the wounded. */
export class MeleeDisposePanel extends PopPanel {
  changeButton: SimpleButton;
  private cells: MeleeDisposeItem[];

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(918, 688);
    this.setImgTitle('meleeDispose');
  }

  protected override configUI(): void {
    this.cells = addTeamCells(this, CellMode.PLACE);
    this.changeButton = this.add(new SimpleButton('meleeGeneralSkin_json.meleeGeneral_1_png'), { x: 366, y: 590 });
    this.onTap(this.changeButton, openTeamSelection);
  }

  protected override active(): void {
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_GENERAL_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    const { generalList } = MeleeManager.getInstance();
    // Runs over the cells and not over the generals, so that cells past the end of the list are
    // given undefined and not left with a former general.
    for (const [index, cell] of this.cells.entries()) cell.setData(generalList[index]);
  }
}
