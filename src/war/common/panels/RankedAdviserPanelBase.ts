/*
 * Lays out an adviser list with a heading and orders its candidates before they reach the
 * scroller. The subclass decides the row class, the heading and the rank of each candidate;
 * assigning `dataProvider` sorts by that rank, and the general order of masters settles ties.
 */
import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import type { ChoseAdviserItem } from '#battle/shared/ChoseAdviserItem';
import { ChoseAdviserPanel } from '#battle/shared/ChoseAdviserPanel';
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';

/** An adviser list with a line over it, in which those who are free come first. */
export abstract class RankedAdviserPanelBase extends ChoseAdviserPanel {
  protected abstract get itemClass(): new () => ChoseAdviserItem;
  /** The line over the list. */
  protected abstract get heading(): string;

  protected override initPanel(): void {
    this.setSize(786, 573);
    this.setImgTitle('adviser');
    this.setInnerBg(739, 474, 23, 77);
  }

  /**
   * Takes the place of the base layout without calling it, so it has to create `gScroller` itself;
   * the setter below writes to it.
   */
  protected override configUI(): void {
    this.add(new Image('countryWarFight_json.js_1_png'), { x: 23, y: 78 });
    const heading = { x: 23, y: 84, width: 739, size: 20, textAlign: 'center' } as const;
    this.add(new Label(this.heading), { ...heading, textColor: ColorUtil.ORANGE_NUM });
    this.gScroller = this.add(new ZorScroller(this.itemClass, 737, 429, 0, 4), { x: 25, y: 116 });
  }

  protected override set dataProvider(candidates: readonly ChoseAdviserVo[]) {
    const order = MasterManager.getInstance().sortTabListFunc;
    // Sorts a copy, so the caller's array keeps its order. A rank difference of 0 falls through to
    // `order`: ranks 2, 0, 1, 0 become 0, 0, 1, 2, with the two free ones in the usual order.
    this.gScroller.dataProvider = candidates.toSorted(
      (a, b) => this.rankOf(a) - this.rankOf(b) || order(a.masterVo, b.masterVo),
    );
    this.updateTip();
  }

  /** 0 for the free; the others follow by theirs. */
  protected abstract rankOf(candidate: ChoseAdviserVo): number;
}
