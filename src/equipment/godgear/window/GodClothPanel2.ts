import { GodClothListView2 } from './GodClothListView2';
import { GodClothPanel } from './GodClothPanel';
import { GodClothShowView } from './GodClothShowView';

/** The window of god armour that lists the pieces themselves, and so also reaches those in the bag. */
export class GodClothPanel2 extends GodClothPanel {
  constructor() {
    super(new GodClothListView2(), new GodClothShowView().set({ isMasterList: false }));
  }
}
