/*
 * Lists the award tiers of the area on show in a pop-up. active starts the listening, puts the
 * list back to its top and fills it, and updateView fills it again on each UPDATE_INFO or change
 * of the records.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { hearRecords } from '../main/hearRecords';
import { word } from './cutAreaTexts';
import { DupCutAreaAwardItem } from './DupCutAreaAwardItem';
import { DupCutAreaManager } from './DupCutAreaManager';

/** The award tiers of the area on show. */
export class DupCutAreaAwardPanel extends PopPanel {
  private list: ZorScroller<DupCutAreaAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('dupCutAreaAward');
    this.setInnerBg(700, 479);
  }

  updateView(): void {
    const manager = DupCutAreaManager.getInstance();
    // The area is read at each refresh, so the list follows the chapter on show.
    this.list.replaceAllDataProvider(manager.getAwardByAreaId(manager.currAreaId));
  }

  protected override configUI(): void {
    addHeader(this, { y: 78, width: 696 }, [215], { 99: word('goalHeading'), 330: word('awardHeading') });
    this.list = this.add(new ZorScroller(DupCutAreaAwardItem, 696, 438), { x: 25, y: 114 });
  }

  protected override active(): void {
    this.listen(DupCutAreaManager.getInstance(), DupCutAreaManager.UPDATE_INFO, this.updateView);
    // Whether a tier is earned depends on the highest city passed, which stands in the dungeon's
    // record, so UPDATE_INFO alone is not enough.
    this.whileActive(hearRecords(this.updateView, this));
    this.list.stopAnimation();
    this.list.scrollV = 0;
    this.updateView();
  }
}
