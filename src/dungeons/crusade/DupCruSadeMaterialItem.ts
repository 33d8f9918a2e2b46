/*
 * Gives the shared source row its crusade parts: the manager, the background that belongs to
 * `pagePic`, and the city's plain name.
 */
import { UrlManager } from '#core/app/UrlManager';
import type { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';
import { DupSourceItemBase } from '../map/DupSourceItemBase';
import { DupCruSadeManager } from './DupCruSadeManager';

/** A city of the crusade that features an item. */
export class DupCruSadeMaterialItem extends DupSourceItemBase {
  protected get manager(): DupCruSadeManager {
    return DupCruSadeManager.getInstance();
  }

  protected groundOf(pagePic: number): string {
    return UrlManager.getDupCruSadeMaterialBg(pagePic);
  }

  protected nameOf({ name }: DupMapStageBaseVo): string {
    return name;
  }
}
