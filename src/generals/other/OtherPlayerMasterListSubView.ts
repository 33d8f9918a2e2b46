import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { MasterListSubView } from '../panel/MasterListSubView';

/** The column of the generals of the player who is being looked at. */
export class OtherPlayerMasterListSubView extends MasterListSubView {
  override updateView(masterTabType: number): void {
    this.list.dataProvider = OtherPlayerManager.getInstance().getMasterListByType(masterTabType);
  }

  /** Redraws from the store's present records, in the same order. */
  updateData(): void {
    const store = OtherPlayerManager.getInstance();
    this.list.replaceAllDataProvider(this.list.items.map((general) => store.getMasterVoById(general.id) ?? general));
  }

  protected override configUI(): void {
    super.configUI();
    this.list.height = 520;
  }
}
