/*
 * Lists a dungeon's ranking under a row of headings and writes the player's own rank in the
 * footer. `setData` replaces both and may be called repeatedly on an open panel: the controller
 * fills it at opening and again when the reply arrives.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { addFooter, addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { DupGossipRankVo } from './DupGossipRankVo';
import { DupTuPoRankItem } from './DupTuPoRankItem';
import { word } from './rankTexts';

/** The ranking of a dungeon, with the player's own rank below it. */
export class DupRankPanel extends PopPanel {
  private list: ZorScroller<DupTuPoRankItem>;
  private ownRank: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(853, 640);
    this.setImgTitle('dupRank');
    this.setInnerBg(807, 539, 23, 77);
  }

  setData(list: readonly DupGossipRankVo[], myRank = 0): void {
    this.list.dataProvider = list;
    this.list.stopAnimation();
    // A rank of 0 is falsy and gives way to the word for unranked; rank 12 is written as it is.
    const rank = HtmlUtil.white(myRank || word('unranked'));
    this.ownRank.htmlText = HtmlUtil.color(word('myRankIs'), '#798aa4') + rank;
  }

  protected override configUI(): void {
    this.addHeadings();
    // The list ends at 121 + 447 = 568, 12 above the footer's strip.
    this.list = this.add(new ZorScroller(DupTuPoRankItem, 807, 447), { x: 25, y: 121 });
    addFooter(this, { y: 580, width: 803 }, 545);
    this.ownRank = this.add(new Label(), { x: 350, y: 585, size: 22 });
  }

  /**
   * A method of its own, so that a subclass can put other headings over the same list.
   */
  protected addHeadings(): void {
    const headings = { 90: word('rank'), 260: word('name'), 460: word('furthestStage'), 688: word('power') };
    addHeader(this, { y: 78, width: 805 }, [200, 400, 600], headings);
  }
}
