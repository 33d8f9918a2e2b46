/*
 * Shows one of two pages under a tab bar, beside a button that opens the panel of strikes.
 * Choosing a tab swaps the page in showPage, which builds each page at its first visit and keeps
 * it for later ones. The numbers on the first tab and on the button come from
 * CountryWarHelperManager and follow its list while the panel is active.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { BaseContainer } from '#ui/base/BaseContainer';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { ArmyHelperView } from './ArmyHelperView';
import { CityHelperView } from './CityHelperView';
import { CountryWarHelperManager } from './CountryWarHelperManager';
import { HelperTab } from './HelperTab';
import { helperWord } from './helperTexts';

const word = languageTexts({ cities: 100383, armies: 100384 });

/** The country war at a glance: the cities that concern the player's guild, and his own armies. */
export class HelperPanel extends PopPanel {
  tabs: TabBar<HelperTab>;
  private pages: Partial<Record<HelperTab, BaseContainer>>;
  private page: BaseContainer | undefined;
  private strikes: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(926, 675);
    this.setImgTitle('countryWarFightInfo');
    this.setInnerBg(880, 525, 23, 126);
  }

  protected override configUI(): void {
    // showPage looks its pages up in this object, so it has to exist before a tab can be chosen.
    this.pages = {};
    this.tabs = this.add(new TabBar<HelperTab>(5), { x: 30, y: 79 });
    this.tabs.setTabs([topTab(HelperTab.CITY, word('cities')), topTab(HelperTab.ARMY, word('armies'))]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showPage, this);
    this.strikes = this.add(new SimpleButton('btnSkin_json.btn_12_png', helperWord('strikes')), { x: 760, y: 79 });
    this.strikes.set({ width: 130, height: 44, labelSize: 20 });
    this.onTap(this.strikes, () => GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_NPC_ATTACK_PANEL));
  }

  protected override active(): void {
    this.tabs.setIndexByPage(HelperTab.CITY);
    // The event tells only of later changes, so the present numbers are written once by hand.
    this.showCounts();
    this.listen(CountryWarHelperManager.getInstance(), CountryWarHelperManager.HELPER_LIST_CHANGE, this.showCounts);
  }

  private showPage(): void {
    const tabPage = this.tabs.page ?? HelperTab.CITY;
    // Only taken off the panel; the page stays in pages and comes back as it was left.
    this.page?.removeFromParent();
    this.pages[tabPage] ??= tabPage === HelperTab.CITY ? new CityHelperView() : new ArmyHelperView();
    this.page = this.add(this.pages[tabPage], { x: 23, y: 128 });
  }

  private showCounts(): void {
    const { helperCount, npcAttackCount } = CountryWarHelperManager.getInstance();
    // Button 0 is the city tab because setTabs names it first. A city that is only attacked by the
    // game's own forces counts on the button alone, while one that is also fought over for another
    // reason counts in both places.
    this.tabs.getTabBtns()[0].label = `${word('cities')} ${helperCount}`;
    if (npcAttackCount > 0) this.strikes.addBubble(8, -4, npcAttackCount);
    else this.strikes.removeBubble();
  }
}
