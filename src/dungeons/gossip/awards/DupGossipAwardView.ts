/*
 * Fills the shared table layout with the bands of ranks and writes the player's own rank on a
 * second band beneath. Both are read from the manager each time the page becomes active, and no
 * update is listened for in between.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { CAPTION } from '../../stageParts/looks';
import { DupGossipManager } from '../DupGossipManager';
import { word } from '../gossipTexts';
import { DupGossipAwardItem } from './DupGossipAwardItem';
import { GossipTablePageBase, TABLE_WIDTH } from './GossipTablePageBase';

/** What each band of ranks earns, with the player's own rank below. */
export class DupGossipAwardView extends GossipTablePageBase<DupGossipAwardItem> {
  private ownRank: Label;

  protected override configUI(): void {
    // The list starts at 34, below the heads, and ends at 394, just above the lower band at 397.
    this.addTable(DupGossipAwardItem, 360, 240, [word('rank'), word('award')]);
    this.addBand(397);
    this.ownRank = this.add(new Label(), { y: 403, width: TABLE_WIDTH, textAlign: 'center', ...CAPTION });
  }

  protected override active(): void {
    const { awardCfgList, myRankVo } = DupGossipManager.getInstance();
    this.gList.dataProvider = awardCfgList;
    // A player without a rank has no `myRankVo`, and the word for none stands in its place.
    this.ownRank.htmlText = word('myRank') + HtmlUtil.color(myRankVo?.rank ?? word('none'), '#dbdbdb');
  }
}
