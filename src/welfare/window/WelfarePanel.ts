/*
 * Fills the shared hub window with the welfare tabs. `WelfareConst` decides which tabs are open
 * and what they are called, `WelfareManager` holds their dots, and the class map names the page
 * behind each kind.
 */
import { HubPanelBase } from '#activities/HubPanelBase';
import type { TabData } from '#ui/widgets/TabData';
import { AchievePanel } from '../achieve/AchievePanel';
import { ActiveCodePanel } from '../activeCode/ActiveCodePanel';
import { LvlGiftPanel } from '../levelGift/LvlGiftPanel';
import { WeiXinPanel } from '../platform/WeiXinPanel';
import { SignInPanel } from '../signIn/SignInPanel';
import { ConquerTargetPanel } from '../targets/ConquerTargetPanel';
import { WELFAREYPE, WelfareConst } from './WelfareConst';
import { WelfareManager } from './WelfareManager';
import { achieveGuide } from './welfareGuides';

/** The window of the free awards, with a tab for each kind that is open. */
export class WelfarePanel extends HubPanelBase<WELFAREYPE> {
  constructor() {
    super(HubPanelBase.WELFARE_LOOK);
  }

  protected override get titleSource(): string {
    return 'signIn_json.title_png';
  }

  protected get flags(): WelfareManager {
    return WelfareManager.getInstance();
  }

  /**
   * Built anew on each read, so a function that has opened since then brings its tab along.
   */
  protected get tabDatas(): TabData<WELFAREYPE>[] {
    return WelfareConst.getOpenTabList().map((kind) => this.tab(kind, WelfareConst.getTabName(kind)));
  }

  /**
   * Closing also ends the achievement guide. `finish` does nothing unless that guide is running,
   * so it can be called on every close.
   */
  override onClickCloseHandler(): void {
    super.onClickCloseHandler();
    achieveGuide.finish();
  }

  protected initClasss(): void {
    // Holds every kind, open or not; `tabDatas` does the filtering. A new kind needs an entry here
    // and in `WelfareConst`.
    this.gClass = {
      [WELFAREYPE.SIGN_IN]: SignInPanel,
      [WELFAREYPE.ACTIVE_CODE]: ActiveCodePanel,
      [WELFAREYPE.LVL_GIFT]: LvlGiftPanel,
      [WELFAREYPE.CONQUER_TARGET]: ConquerTargetPanel,
      [WELFAREYPE.ACHIEVE]: AchievePanel,
      [WELFAREYPE.WEI_XIN]: WeiXinPanel,
    };
  }
}
