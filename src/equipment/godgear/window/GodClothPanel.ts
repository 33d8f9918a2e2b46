/*
 * Supplies what sets the window of god armour apart: its list, its show view, its sub type, its
 * awakening manager and its one tab. The base class reads these through the getters.
 */
import { PropsEquipSubType } from '#protocol';
import type { GearListViewBase } from '../../window/GearListViewBase';
import { GodClothAwakenView } from '../awaken/GodClothAwakenView';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodClothConst } from '../GodClothConst';
import { GodClothListView } from './GodClothListView';
import { GodClothShowView } from './GodClothShowView';
import { type AwakenTab, GodGearPanelBase } from './GodGearPanelBase';

/** The window of god armour: one slot, of whichever general is chosen. */
export class GodClothPanel extends GodGearPanelBase {
  /**
   * A subclass may pass other views and keep the rest. A list of pieces needs a show view with
   * isMasterList off, as in GodClothPanel2.
   */
  constructor(listView: GearListViewBase = new GodClothListView(), showView = new GodClothShowView()) {
    super('godCloth', listView, showView);
  }

  protected get subType(): number {
    return PropsEquipSubType.GOD_CLOTH;
  }

  protected get awakening(): GodClothAwakenManager {
    return GodClothAwakenManager.getInstance();
  }

  protected get tab(): AwakenTab {
    return { page: GodClothConst.VIEW_INDEX_AWAKEN, label: 'armourTab', View: GodClothAwakenView };
  }
}
