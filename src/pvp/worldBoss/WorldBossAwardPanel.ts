/*
 * Shows one of two award pages under a tab bar, with the player's own damage and rank in a footer
 * common to both. A tap on a tab and a call of `setTabIndex` both end in `showPage`, which swaps
 * the pages. The footer is read from the manager on activation and on each new ranking, while the
 * pages look after their own contents.
 */
import { EventName } from '#core/app/EventName';
import type { Box } from '#engine';
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { BossAwardTab } from './BossAwardTab';
import { BossAwardTabView } from './BossAwardTabView';
import { word } from './bossTexts';
import { HarmRankAwardTabView } from './HarmRankAwardTabView';
import { WorldBossManager } from './WorldBossManager';

const PAGE = { x: 25, y: 123 };

/** What the world boss gives, by damage rank and by feat, with the player's own damage and rank below. */
export class WorldBossAwardPanel extends PopPanel {
  private tabs: TabBar;
  /**
   * A page's position here is the tab index that shows it, so the order must match that of the
   * tabs.
   */
  private pages: readonly Box[];
  private ownHarm: Label;
  private ownRank: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('bossAward');
    this.setInnerBg(700, 435, 23, 121);
  }

  /** Shows a `BossAwardTab`. */
  setTabIndex(index: number): void {
    this.tabs.changeIndexOnly(index);
    this.showPage(index);
  }

  protected override configUI(): void {
    this.tabs = this.add(new TabBar(10, true), { x: 37, y: 74 });
    this.tabs.setTabs([
      topTab(BossAwardTab.HarmRank, word('harmRankTab'), 140, 50, 26),
      topTab(BossAwardTab.BossAward, word('bossAwardTab'), 140, 50, 26),
    ]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.showPage(this.tabs.index), this);
    this.pages = [new HarmRankAwardTabView(), new BossAwardTabView()];
    const footer = { y: PAGE.y + AwardBandTable.FOOTER_Y + 6, size: 22 };
    this.ownHarm = this.add(new Label(), { x: 60, ...footer });
    this.ownRank = this.add(new Label(), { x: 430, ...footer });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_BOSS_RANK, this.drawFooter);
    this.drawFooter();
  }

  private showPage(index: number): void {
    for (const [at, page] of this.pages.entries()) if (at !== index) page.removeFromParent();
    // A page already shown is left in place, so showing the same index twice does no harm.
    if (!this.pages[index].parent) this.add(this.pages[index], PAGE);
    // Adding the labels again brings them to the front; otherwise a page added after them would
    // lie on top.
    this.addChild(this.ownHarm);
    this.addChild(this.ownRank);
  }

  private drawFooter(): void {
    const { myRank, myRankAttackNum } = WorldBossManager.getInstance();
    // A negative damage is shown as 0.
    this.ownHarm.htmlText = HtmlUtil.captioned(word('myHarm'), Math.max(myRankAttackNum, 0));
    // Rank 0 stands for a player outside the ranking and is put in words.
    this.ownRank.htmlText = HtmlUtil.captioned(word('myRank'), myRank > 0 ? myRank : word('unranked'));
  }
}
