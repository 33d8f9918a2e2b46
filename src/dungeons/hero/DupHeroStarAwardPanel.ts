/*
 * Lists the star awards of one difficulty at a time, with tabs to switch between them. Choosing a
 * page scrolls to the top and lets the rows slide in, while news from the manager refills the same
 * rows in place. Both ways end in fill, which reads the current tab and reuses pooled rows.
 */
import { Scroller, stopTweens } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { TabBar } from '#ui/widgets/TabBar';
import { PooledRow } from '../stageParts/PooledRow';
import { DupHeroAwardItem } from './DupHeroAwardItem';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroManager } from './DupHeroManager';
import { difficultyTabs } from './difficulties';

const LIST = { x: 30, y: 134, width: 540, height: 515 };
/**
 * Each row starts 30 ms after the one above: the row at index 3 waits 90 ms and arrives after 290
 * ms.
 */
const ENTRY = { staggerMs: 30, ms: 200 };

/** The star awards of both difficulties. */
export class DupHeroStarAwardPanel extends PopPanel {
  tabs: TabBar;
  private scroller: Scroller;
  private rows: PooledRow<DupHeroAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(600, 674);
    this.setImgTitle('dupHero_star');
    this.setInnerBg(554, 525, 23, 129);
  }

  setPage(type: number): void {
    this.tabs.changePageOnly(type);
    this.showPage();
  }

  protected override configUI(): void {
    this.tabs = this.add(difficultyTabs(true), { x: 34, y: 83 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showPage, this);
    this.scroller = this.add(new Scroller(), { ...LIST, scrollPolicyH: 'off' });
    this.rows = this.scroller.content.add(new PooledRow(() => new DupHeroAwardItem(), { y: 128 }));
  }

  protected override active(): void {
    // After a lost connection only the whole data tells that a claim was granted.
    for (const type of [DupHeroManager.EVENT_DUP_HERO_AWARD, DupHeroManager.EVENT_DUP_HERO_UPDATE]) {
      // No slide here, so a claim doesn't make the list move or jump back to the top.
      this.listen(DupHeroManager.getInstance(), type, () => this.fill(false));
    }
    this.setPage(DupHeroConst.TYPE_EASY);
  }

  private showPage(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.fill(true);
  }

  private fill(slidesIn: boolean): void {
    const awards = DupHeroManager.getInstance().getStarAwardListByType(this.tabs.page ?? DupHeroConst.TYPE_EASY);
    this.rows.fill(awards, (row, award, index) => {
      // Rows are reused, so a slide from the last fill may still be running and would go on
      // changing this row. Stopped halfway, it would leave the row half transparent, hence the
      // alpha of 1.
      stopTweens(row);
      row.set({ alpha: 1 }).setData(award);
      if (!slidesIn) return;
      // Starts just beyond the list's right edge, at x 540, and fades in on the way to 0.
      this.startTween(row.set({ x: LIST.width, alpha: 0 }))
        .wait(ENTRY.staggerMs * index)
        .to({ x: 0, alpha: 1 }, ENTRY.ms);
    });
  }
}
