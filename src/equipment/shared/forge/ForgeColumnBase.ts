/*
 * Shows four neighbouring equipment slots of the selected wearer and slides them in on activation.
 * Each refresh reads the items anew from the forge's store, so the column holds no item data of
 * its own. Red dots follow the forge's rules, and an empty slot gets none.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import type { ForgeManagerBase } from './ForgeManagerBase';
import type { ForgeSlotBase } from './ForgeSlotBase';

const SLOTS = [1, 2, 3, 4];
const PITCH = 131;
const DOT = { x: 105, y: -9 };
const ENTRANCE = { x: -73, ms: 300, lagMs: 30 };

/** The four slots of the wearer whose item lies on a forge's anvil. The window keeps it current. */
export abstract class ForgeColumnBase extends BaseContainer {
  cells: ForgeSlotBase[];

  protected abstract get forge(): ForgeManagerBase;

  updateData(): void {
    const { forge } = this;
    for (const [offset, cell] of this.cells.entries()) {
      // Offsets run from 0 to 3, so a first slot of 5 would read positions 5 to 8.
      const item = forge.store.getEquipByPos(forge.roleSelId, forge.firstSlot + offset);
      cell.setData(item);
      ThingTipManager.setTipIcon(cell, forge.checkEquipFlag(item), DOT.x, DOT.y);
    }
  }

  updateSelState(): void {
    for (const cell of this.cells) cell.updateSelState();
  }

  protected abstract createCell(index: number): ForgeSlotBase;

  protected override configUI(): void {
    this.cells = SLOTS.map((index, row) => this.add(this.createCell(index), { y: PITCH * row }));
  }

  protected override active(): void {
    this.updateData();
    for (const [row, cell] of this.cells.entries()) {
      // Each cell is moved and made transparent at once, so the later ones stay unseen while they
      // wait. The fourth waits 90 ms and arrives after 390 ms.
      this.startTween(cell.set({ x: ENTRANCE.x, alpha: 0 }))
        .wait(ENTRANCE.lagMs * row)
        .to({ x: 0, alpha: 1 }, ENTRANCE.ms);
    }
  }
}
