/*
 * Lays out one row, with the text of the rank band at the left and a strip of item cells at the
 * right, and refills both whenever the row is given other data.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import type { DupGossipAwardBaseVo } from '../DupGossipAwardBaseVo';
import { DupGossipGrid } from './DupGossipGrid';

/** One band of ranks and its items. */
export class DupGossipAwardItem extends BaseItemRenderer<DupGossipAwardBaseVo> {
  private band: Label;
  private awards: ZorScroller<DupGossipGrid>;

  protected override configUI(): void {
    this.set({ width: 699, height: 117 });
    this.band = this.add(new Label(), { y: 46, width: 240, size: 24, textAlign: 'center' });
    this.awards = this.add(new ZorScroller(DupGossipGrid, 405, 105, 9, 0, 'columns'), { x: 270, y: 7 });
    // The strip moves sideways only; moving up and down is left to the list that holds the rows.
    this.awards.scrollPolicyV = 'off';
    this.add(new Image('lineSkin_json.line_1_png'), { y: 115, width: 695 });
  }

  protected override dataChanged(): void {
    this.band.htmlText = this.data.rankDes;
    // The scroller gets an array of its own, so nothing done to its list can reorder or shorten
    // `awardList` in the shared data.
    this.awards.dataProvider = [...this.data.awardList];
  }
}
