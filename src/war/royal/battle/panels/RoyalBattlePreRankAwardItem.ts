/*
 * Draws one card of the award list: a title with the range of places and below it a strip of
 * awards that scrolls sideways. configUI builds the parts, and dataChanged refills them for each
 * entry the card is given.
 */
import { Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { word } from '../royalTexts';

const WIDTH = 380;

/** What a range of places of the ready ranking brings. */
export interface RoyalBattleRankAwardVo {
  min_rank: number;
  max_rank: number;
  award_list: readonly PropsVo[];
}

/** A tier of the ready ranking's awards. */
export class RoyalBattlePreRankAwardItem extends BaseItemRenderer<RoyalBattleRankAwardVo> {
  private title: Label;
  private strip: Scroller;
  private awards: AwardGrid;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 150 });
    this.add(stretched('card'), { width: WIDTH, height: 146 });
    this.title = this.add(new Label(), { x: 16, y: 8, size: 20 });
    this.strip = this.add(new Scroller(), { x: 8, y: 34, width: WIDTH - 16, height: 108, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ isSmall: true, hasNames: true }), { x: 16 });
  }

  protected override dataChanged(): void {
    const { min_rank, max_rank, award_list } = this.data;
    // The upper end goes in first: a range of 4 to 10 passes 10 and then 4, so the text has to
    // count on that order.
    this.title.htmlText = min_rank === 1 ? word('firstPlace') : word('places', max_rank, min_rank);
    // A card may be given another entry, which should start at its first award and not where the
    // last one was scrolled to.
    this.strip.scrollH = 0;
    this.awards.show(award_list);
  }
}
