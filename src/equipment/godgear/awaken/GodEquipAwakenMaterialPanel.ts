/*
 * Joins the shared sacrifice panel with the manager that holds the equipment choices and the grid
 * class that draws a candidate.
 */
import type { PropsVo } from '#items/PropsVo';
import { SacrificeMaterialPanelBase } from '../../sacrifice/SacrificeMaterialPanelBase';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { GodEquipAwakenSelGrid } from './GodEquipAwakenSelGrid';

/** Offers the god equipment for one sacrifice slot. */
export class GodEquipAwakenMaterialPanel extends SacrificeMaterialPanelBase<PropsVo> {
  constructor() {
    super(GodEquipAwakenManager.getInstance(), GodEquipAwakenSelGrid);
  }
}
