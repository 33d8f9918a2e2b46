import type { PropsVo } from '#items/PropsVo';
import { SacrificeMaterialPanelBase } from '../../sacrifice/SacrificeMaterialPanelBase';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { HorseFlyUpSelGrid } from './HorseFlyUpSelGrid';

/** The mounts that could fill one requirement of a fly-up. */
export class HorseFlyUpMaterialPanel extends SacrificeMaterialPanelBase<PropsVo> {
  constructor() {
    super(HorseFlyUpManager.getInstance(), HorseFlyUpSelGrid);
  }
}
