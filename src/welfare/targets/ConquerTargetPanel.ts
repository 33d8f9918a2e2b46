/*
 * Builds the conquest list once and refills it whole from ConquerTargetManager's infoList, both on
 * opening and whenever the manager reports a change.
 */
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { ZorScroller } from '#ui/base/ZorScroller';
import { addPageList } from '../window/addPageList';
import { ownWord, word } from '../window/welfareTexts';
import { ConquerTargetItem } from './ConquerTargetItem';

/** The page of the campaign's targets. */
export class ConquerTargetPanel extends PopTabView {
  private list: ZorScroller<ConquerTargetItem>;

  protected override configUI(): void {
    this.list = addPageList(this, ConquerTargetItem, word('targetTab'), ownWord('targetRule'));
  }

  protected override active(): void {
    this.listen(ConquerTargetManager.getInstance(), ConquerTargetManager.CONQUER_TARGET_INFO_UPDATE, this.fill);
    // The event tells only of later changes, so what the manager already holds has to be drawn at
    // once.
    this.fill();
  }

  private fill(): void {
    this.list.replaceAllDataProvider(ConquerTargetManager.getInstance().infoList);
  }
}
