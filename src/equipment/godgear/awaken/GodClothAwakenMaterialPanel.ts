/*
 * Joins the shared sacrifice panel with the manager that holds the armour choices and the grid
 * class that draws a candidate.
 */
import type { PropsVo } from '#items/PropsVo';
import { SacrificeMaterialPanelBase } from '../../sacrifice/SacrificeMaterialPanelBase';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodClothAwakenSelGrid } from './GodClothAwakenSelGrid';

/** Offers the god armour for one sacrifice slot. */
export class GodClothAwakenMaterialPanel extends SacrificeMaterialPanelBase<PropsVo> {
  constructor() {
    super(GodClothAwakenManager.getInstance(), GodClothAwakenSelGrid);
  }
}
