/*
 * Lists the pieces of god armour themselves and keeps the selection in GodClothManager valid.
 * Records are built afresh from the awakening manager on each request, sorted and turned into
 * entries, while the selection lives outside the view.
 */
import { MasterConst } from '#generals/data/MasterConst';
import { PropsEquipSubType } from '#protocol';
import { GearListViewBase } from '../../window/GearListViewBase';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodClothManager } from '../GodClothManager';
import { entryOf, GodClothListItem2, type PieceEntry } from './GodClothListItem2';

/** Every piece of god armour, the worn ones first. */
export class GodClothListView2 extends GearListViewBase<PieceEntry> {
  constructor() {
    super(GodClothListItem2);
  }

  protected get selectedId(): number {
    return GodClothManager.getInstance().selecteId;
  }

  /** When the selected piece has left its place, the first takes over. */
  override updateDataProvider(reset = false): void {
    const selection = GodClothManager.getInstance();
    // The replacement is selected before the base class refreshes, so that the refresh already
    // reads the new selectedId. With an empty list nothing is selected.
    const first = selection.selecteEquip ? undefined : this.getRecords().at(0);
    if (first) selection.select(first.piece);
    super.updateDataProvider(reset);
    // The list's index may point past its end after pieces have gone.
    if (!this.list.getItemByIndex(this.list.itemIndex)) this.scrollToSelected();
  }

  protected getRecords(): PieceEntry[] {
    const pieces = GodClothAwakenManager.getInstance().getAllGodCloth(PropsEquipSubType.GOD_CLOTH);
    return pieces.sort(MasterConst.sortEquipOther).map(entryOf);
  }

  protected select(id: number): void {
    // An id that is no longer listed leaves the selection as it was.
    const entry = this.getRecords().find((it) => it.id === id);
    if (entry) GodClothManager.getInstance().select(entry.piece);
  }
}
