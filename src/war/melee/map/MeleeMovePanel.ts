/*
 * Lets the player tick the generals who march to the manager's showCityId, and sends the order.
 * fill loads the cells from generalList and sets the ticks, writeWay derives the route line from
 * the first ticked cell, and march reads the ticks again when the button is tapped. The target is
 * not kept here but read from the manager each time, so it has to be set before the panel is used.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addTeamCells } from '../army/addTeamCells';
import { CellMode, type MeleeDisposeItem } from '../army/MeleeDisposeItem';
import { MeleeManager } from '../MeleeManager';
import { ownWord } from './mapTexts';

/** Where the player chooses who marches to the city. */
export class MeleeMovePanel extends PopPanel {
  okButton: SimpleButton;
  private cells: MeleeDisposeItem[];
  private way: Label;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(918, 688);
    this.setImgTitle('meleeMove');
  }

  protected override configUI(): void {
    this.cells = addTeamCells(this, CellMode.CHOICE);
    for (const cell of this.cells) this.onTap(cell, this.writeWay);
    this.way = this.add(new Label(), { x: 40, y: 606, width: 620, size: 22, textColor: 0xdcdcdc });
    this.okButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 690, y: 590 });
    this.okButton.label = ownWord('march');
    this.onTap(this.okButton, this.march);
  }

  /** All who can go are chosen. */
  protected override active(): void {
    // Those without a tick are noted before fill gives the cells new data, so a general whom the
    // player left out stays out. Ids are kept instead of positions, so another order of
    // generalList does no harm. One who could not march before has no tick either, and must be
    // ticked by hand.
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_GENERAL_UPDATE, () => {
      const left = this.cells.filter((cell) => !cell.selected).map(({ generalId }) => generalId);
      this.fill(left);
    });
    this.fill([]);
  }

  private get chosen(): MeleeDisposeItem[] {
    return this.cells.filter(({ selected }) => selected);
  }

  private fill(left: readonly number[]): void {
    const { generalList } = MeleeManager.getInstance();
    for (const [index, cell] of this.cells.entries()) {
      // With fewer generals than cells, the cells left over are given undefined.
      cell.setData(generalList[index]);
      cell.selected = cell.canMarch && !left.includes(cell.generalId);
    }
    this.writeWay();
  }

  /** From where the first of the chosen stands. */
  private writeWay(): void {
    const melee = MeleeManager.getInstance();
    // If no general is found, start stays undefined, the way is empty and the label is blanked, so
    // that no old route remains.
    const start = melee.getGeneralVoById(this.chosen[0]?.generalId)?.sourceCity;
    const way = start === undefined ? [] : melee.getNearLink(start, melee.showCityId);
    const names = way.map((cityId) => melee.getCityVo(cityId)?.cityName);
    this.way.text = names.length === 0 ? '' : ownWord('way', names.join(' → '));
  }

  /**
   * An empty choice only shows a message; the panel stays open and no order goes out.
   */
  private march(): void {
    const list = this.chosen.map(({ generalId }) => generalId);
    if (list.length === 0) {
      Message.show(ownWord('nobodyChosen'));
      return;
    }
    this.close();
    GameDispatcher.getInstance().emit(EventName.SEND_GENERAL_MOVE, {
      cityId: MeleeManager.getInstance().showCityId,
      list,
    });
  }
}
