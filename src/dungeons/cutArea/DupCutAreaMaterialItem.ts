/*
 * Fills a row of the item source list with a city of the cut-area. The base class asks for the
 * manager, the background and the name.
 */
import { UrlManager } from '#core/app/UrlManager';
import type { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';
import { DupSourceItemBase } from '../map/DupSourceItemBase';
import { word } from './cutAreaTexts';
import { DupCutAreaManager } from './DupCutAreaManager';

/** A city of the cut-area that drops an item. */
export class DupCutAreaMaterialItem extends DupSourceItemBase {
  protected get manager(): DupCutAreaManager {
    return DupCutAreaManager.getInstance();
  }

  protected groundOf(pagePic: number): string {
    return UrlManager.getDupCutAreaMaterialBg(pagePic);
  }

  protected nameOf({ id, sort }: DupMapStageBaseVo): string {
    const chapter = this.manager.getBaseVoById(id);
    // The area's name stands on the chapter, so a city whose chapter is not found gets an empty
    // name.
    return chapter ? chapter.areaName + word('place', chapter.chapter, sort) : '';
  }
}
