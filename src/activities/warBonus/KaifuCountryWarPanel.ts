/*
 * Shows the two pages of a copy under tabs. The numbers of `WAR_BONUS_PAGE` key the tabs, the page
 * classes and the manager's flags alike, so the flag for a claimable task belongs to the task tab.
 * The pages are bound to the window's own copy and therefore read the same manager as the window.
 */
import { forCopy } from '#core/lib/forCopy';
import { stretched } from '#ui/widgets/stretched';
import type { TabData } from '#ui/widgets/TabData';
import { HubPanelBase } from '../HubPanelBase';
import { KaifuCountryWarAddView } from './KaifuCountryWarAddView';
import { type KaifuCountryWarBaseManager, WAR_BONUS_PAGE } from './KaifuCountryWarBaseManager';
import type { WarBonusCopy } from './KaifuCountryWarRow';
import { KaifuCountryWarTaskView } from './KaifuCountryWarTaskView';

/** The window of the country war's bonus activity: what the bonus is, and the kill tasks. */
export class KaifuCountryWarPanel extends HubPanelBase {
  declare readonly copy: WarBonusCopy;

  constructor() {
    super({ ...HubPanelBase.WELFARE_LOOK, height: 722 });
    this.setImgTitle('kaifuCountryWar');
    this.setInnerBg(1141, 622);
  }

  protected get flags(): KaifuCountryWarBaseManager {
    // The manager also keeps the flags of the tabs; it sets the one for the tasks at each state
    // message.
    return this.copy.Manager.getInstance();
  }

  protected get tabDatas(): TabData[] {
    const { word } = this.copy;
    return [this.tab(WAR_BONUS_PAGE.BONUS, word('bonusTab')), this.tab(WAR_BONUS_PAGE.TASKS, word('taskTab'))];
  }

  protected initClasss(): void {
    // The keys must match those in `tabDatas`, as a tab finds its page by its number.
    this.gClass = {
      [WAR_BONUS_PAGE.BONUS]: forCopy(KaifuCountryWarAddView, this.copy),
      [WAR_BONUS_PAGE.TASKS]: forCopy(KaifuCountryWarTaskView, this.copy),
    };
  }

  protected override drawFrame(): void {
    this.add(stretched('well'), { x: 261, y: 80, width: 900, height: 616 });
  }

  /** It always opens on the tab that was left. */
  protected override openComp(): void {
    this.showPanel(this.gCurType);
  }
}
