/*
 * Keeps one cell for each formation slot of a general and remembers which is chosen. The panel
 * sets general and position through setData, while a tap changes the choice here first and is then
 * announced by SELECTE_CHANGE. Whoever hears the event reads `selectPos`.
 */
import { eventType, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MasterManager } from '../../data/MasterManager';
import { SLOT_COUNT } from '../../data/troops/slots';
import { Slot } from '../slots/Slot';
import { FORMATIONS } from '../slots/slotKinds';
import { MasterArmsItem } from './MasterArmsItem';

const CELL_STEP = 131;
const ENTRANCE = { shift: 84, delayMs: 30, ms: 300 };

/** The column of a general's formation slots in the formation panel. */
export class FormationListView extends BaseContainer {
  /** The player has chosen another slot. */
  static readonly SELECTE_CHANGE = eventType<{ pos: number }>('SELECTE_CHANGE');

  cells: MasterArmsItem[];
  selectPos: number;
  private masterId: number;

  setData(generalId: number, pos: number): void {
    // An unknown general leaves the former one and his choice in place.
    if (!MasterManager.getInstance().getMasterVoById(generalId)) return;
    this.masterId = generalId;
    this.select(pos);
    this.updateView();
  }

  updateView(): void {
    for (const [pos, cell] of this.cells.entries()) {
      // A position without a slot is skipped, so its cell keeps what it showed.
      const slot = Slot.find(FORMATIONS, this.masterId, pos);
      if (slot) cell.setData(slot);
    }
  }

  updateBubble(): void {
    for (const cell of this.cells) cell.checkBubble();
  }

  protected override configUI(): void {
    this.selectPos = 0;
    this.cells = Array.from({ length: SLOT_COUNT }, (_, pos) => {
      const cell = this.add(new MasterArmsItem(), { y: CELL_STEP * pos });
      this.onTap(cell, () => this.onTapCell(pos));
      return cell;
    });
  }

  protected override active(): void {
    for (const [i, cell] of this.cells.entries()) {
      // Stops a tween left from an earlier showing, which would work against the new start values.
      stopTweens(cell);
      cell.set({ x: -ENTRANCE.shift, alpha: 0 });
      // The cells slide in one after another: the third waits 30 * 2 = 60 ms and arrives at 360
      // ms.
      this.startTween(cell)
        .wait(ENTRANCE.delayMs * i)
        .to({ x: 0, alpha: 1 }, ENTRANCE.ms);
    }
  }

  private onTapCell(pos: number): void {
    if (pos === this.selectPos) return;
    this.select(pos);
    // Sent after `selectPos` has changed, because the panel reads the position from the list and
    // not from the event.
    this.emit(FormationListView.SELECTE_CHANGE, { pos });
  }

  /**
   * Sends no event, so a choice made through setData doesn't come back to the panel as if the
   * player had tapped.
   */
  private select(pos: number): void {
    this.selectPos = pos;
    for (const [i, cell] of this.cells.entries()) cell.selected = i === pos;
  }
}
