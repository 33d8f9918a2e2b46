/*
 * Supplies what sets the window of god equipment apart: its list of generals, its show view, the
 * sub type of its first slot, its awakening manager and its one tab. The base class reads these
 * through the getters.
 */
import { PropsEquipSubType } from '#protocol';
import { GodEquipAwakenView } from '../awaken/GodEquipAwakenView';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { GodEquipConst } from '../GodEquipConst';
import { GodEquipListView } from './GodEquipListView';
import { GodEquipShowView } from './GodEquipShowView';
import { type AwakenTab, GodGearPanelBase } from './GodGearPanelBase';

/** The window of god equipment: one slot, of whichever general is chosen. */
export class GodEquipPanel extends GodGearPanelBase {
  constructor() {
    super('godEquip', new GodEquipListView(), new GodEquipShowView());
  }

  protected get subType(): number {
    return PropsEquipSubType.GOD_WEAPON;
  }

  protected get awakening(): GodEquipAwakenManager {
    return GodEquipAwakenManager.getInstance();
  }

  /**
   * View is the class itself, which the base files under this page number.
   */
  protected get tab(): AwakenTab {
    return { page: GodEquipConst.VIEW_INDEX_AWAKEN, label: 'equipmentTab', View: GodEquipAwakenView };
  }
}
