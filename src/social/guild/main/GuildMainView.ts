/*
 * Frames the guild pages: a row of tabs picks one, which is built on demand, kept in a map and
 * added or removed as the choice changes. `gBtnState` records what is shown, and drawTabs paints
 * the tabs from it. Officer rank decides whether the mail tab is visible, so fresh guild details
 * redraw the tabs and may force a change of page.
 */
import { MoneyTopView } from '#city/shared/MoneyTopView';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { GuildManager } from '../../GuildManager';
import { guildWord } from '../guildTexts';
import { GuildShopView } from '../shop/GuildShopView';
import { GuildTaskPanel } from '../tasks/GuildTaskPanel';
import { GuildCard } from './GuildCard';
import { GuildLogPanel } from './GuildLogPanel';
import { GuildMailPanel } from './GuildMailPanel';
import { GuildMemberPanel } from './GuildMemberPanel';

export const GuildPage = { NONE: 0, MEMBERS: 1, LOG: 2, TASKS: 3, MAIL: 4, SHOP: 5 } as const;

const TABS = [
  [GuildPage.MEMBERS, 'tabMembers'],
  [GuildPage.LOG, 'tabLog'],
  [GuildPage.TASKS, 'tabTasks'],
  [GuildPage.MAIL, 'tabMail'],
  [GuildPage.SHOP, 'tabShop'],
] as const;
const FIRST_TAB_X = 360;
const TAB_STEP = 125;
/**
 * Page numbers set the places: page 1 stands at 360, page 4 at 735 and page 5 at 860, so
 * renumbering a page moves its tab.
 */
const tabX = (page: number) => FIRST_TAB_X + TAB_STEP * (page - 1);

/**
 * NONE has no entry, so a page can be built for the numbers 1 to 5 alone.
 */
const PAGES: Record<number, new () => Box> = {
  [GuildPage.MEMBERS]: GuildMemberPanel,
  [GuildPage.LOG]: GuildLogPanel,
  [GuildPage.TASKS]: GuildTaskPanel,
  [GuildPage.MAIL]: GuildMailPanel,
  [GuildPage.SHOP]: GuildShopView,
};

/** The player's guild: its card at the left, and one of five pages. */
export class GuildMainView extends PopPanel {
  /** The page shown; 0 while the panel is off the stage. */
  gBtnState: number;
  private tabs: Map<number, SimpleButton>;
  /** Each is made on its first showing. */
  private pages: Map<number, Box>;

  constructor() {
    super('', false, 1, 1);
    this.setSize(1130, 630);
    this.setImgTitle('guild');
    this.gTopStrip?.content.add(new MoneyTopView(), { x: 960, y: 9 });
  }

  /** Opens the panel on one of its pages. */
  showPage(page: number = GuildPage.MEMBERS): void {
    // setPage needs the maps built by configUI, so the panel is opened first; if it did not come
    // up, no page is set.
    this.open();
    if (this.isPop) this.setPage(page);
  }

  protected override configUI(): void {
    this.gBtnState = GuildPage.NONE;
    this.pages = new Map();
    this.add(new GuildCard(), { x: 15, y: 15 });
    this.add(stretched('well'), { x: 352, y: 64, width: 764, height: 551 });
    this.tabs = new Map(
      TABS.map(([page, title]) => {
        const tab = this.add(new SimpleButton('', guildWord(title)), { x: tabX(page), y: 17, labelSize: 22 });
        this.onTap(tab, () => this.setPage(page));
        return [page, tab];
      }),
    );
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(manager, GuildManager.GUILD_DETAILED_INFO_COMPLETE, this.drawTabs);
    this.listen(manager, GuildManager.FLAG_VALUE_CHANGE, this.drawTaskDot);
    manager.emit(GuildManager.REQ_GUILD_DETAILED_INFO);
    GameDispatcher.getInstance().emit(EventName.REQ_GUILD_DECLARE_DATA);
  }

  /**
   * Were the number kept, setPage would take the same page for already shown at the next opening
   * and leave its place empty.
   */
  protected override deActive(): void {
    this.pages.get(this.gBtnState)?.removeFromParent();
    this.gBtnState = GuildPage.NONE;
  }

  private setPage(wanted: number): void {
    const page = wanted === GuildPage.MAIL && !GuildManager.getInstance().isOfficer ? GuildPage.MEMBERS : wanted;
    // Shown anew, it would lose what the player has typed.
    if (page === this.gBtnState) return;
    const view = this.pages.get(page) ?? new PAGES[page]();
    // The old page is found by the old number, so it must go before `gBtnState` changes.
    this.pages.get(this.gBtnState)?.removeFromParent();
    this.pages.set(page, view);
    this.gBtnState = page;
    this.add(view, { x: 364, y: 76 });
    this.drawTabs();
  }

  private drawTabs(): void {
    const { isOfficer } = GuildManager.getInstance();
    // An officer who lost his post while on the mail page is moved to the members. setPage calls
    // back here with the new number, so this branch is not entered twice.
    if (this.gBtnState === GuildPage.MAIL && !isOfficer) {
      this.setPage(GuildPage.MEMBERS);
      return;
    }
    for (const [page, tab] of this.tabs) {
      const isShown = page === this.gBtnState;
      tab.source = isShown ? 'btnSkin_json.btn_17_png' : 'btnSkin_json.btn_16_png';
      tab.labelColor = isShown ? 0xdcdcdc : 0x8799b4;
    }
    this.tabs.get(GuildPage.MAIL)?.set({ visible: isOfficer });
    // With the mail tab hidden, the shop tab moves from 860 to 735 and closes the gap.
    this.tabs.get(GuildPage.SHOP)?.set({ x: tabX(isOfficer ? GuildPage.SHOP : GuildPage.MAIL) });
    this.drawTaskDot();
  }

  private drawTaskDot(): void {
    const tab = this.tabs.get(GuildPage.TASKS);
    if (tab) ThingTipManager.setTipIcon(tab, GuildManager.getInstance().checkTaskHasGet(), 80, -5);
  }
}
