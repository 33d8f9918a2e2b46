/*
 * Builds the showcase list once and fills it whenever the page becomes active.
 */
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { RankedPageBase } from '../RankedPageBase';
import { word } from '../rankedTexts';
import { RankedAwardGrid } from './RankedAwardGrid';

/** The showcase of a ranked activity. Without one, the page's picture says it all. */
export class RankedAwardView extends RankedPageBase {
  /**
   * Stays undefined without a showcase, which `active` has to check.
   */
  private list: ZorScroller<RankedAwardGrid> | undefined;

  protected override configUI(): void {
    super.configUI();
    const { showcase } = this.copy;
    if (!showcase) return;
    const { x, y, width, caption } = showcase;
    if (caption) this.add(new Label(word(caption.text)), { x: caption.x, y: caption.y, size: 20 });
    // One row that scrolls sideways; the 140 matches the height of `RankedAwardGrid`.
    this.list = this.add(new ZorScroller(RankedAwardGrid, width, 140, 24, 0, 'columns'), { x, y });
    this.list.setOrientation('columns', 1);
    this.list.scrollPolicyV = 'off';
  }

  protected override active(): void {
    super.active();
    // Read at each activation, because the manager's list stays empty until the tables name a
    // package.
    if (this.list) this.list.dataProvider = this.copy.Manager.getInstance().showAwardList;
  }
}
