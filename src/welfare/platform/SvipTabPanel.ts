/*
 * Shows one of two pages under a tab bar and marks the first tab while VIP has something waiting.
 * A tap on a tab and a call from outside both go through `setPage`, which swaps the child of
 * `content`. Both pages are built once and kept in fields, so a swap only removes one and adds the
 * other. `page` remembers what is shown and is forgotten on closing.
 */
import { EventName } from '#core/app/EventName';
import { Box } from '#engine';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { VipManager } from '../vip/VipManager';
import { VipPanel } from '../vip/VipPanel';
import { VipWindowBase } from '../vip/VipWindowBase';
import { ownWord } from './platformTexts';
import { SvipPanel } from './SvipPanel';

export enum SvipPage {
  VIP = 1,
  SERVICE = 2,
}

const tab = (page: SvipPage, title: string) =>
  new TabData(159, 70, title, 'firstPay_json.btn_2_png', 'firstPay_json.btn_1_png', false, 26, false, page);

/** The VIP window of the highest levels: the usual one and the customer service, as two tabs. */
export class SvipTabPanel extends VipWindowBase {
  private page: SvipPage | undefined;
  private tabs: TabBar<SvipPage>;
  private content: Box;
  private vipPage: VipPanel;
  private servicePage: SvipPanel;

  /** `isShowVip` false asks the first tab for its gold packs. The page that is shown already is left as it is. */
  setPage(page: SvipPage, isShowVip = true): void {
    this.tabs.changePageOnly(page);
    // Nothing below runs for the page already on show, so its `isShowVip` stays as it was set.
    if (page === this.page) return;
    this.page = page;
    this.content.removeChildren();
    this.content.addChild(page === SvipPage.VIP ? this.vipPage : this.servicePage);
    if (page === SvipPage.VIP) this.vipPage.isShowVip = isShowVip;
  }

  protected override configUI(): void {
    this.content = this.add(new Box(), { touchEnabled: false });
    this.vipPage = new VipPanel();
    this.servicePage = new SvipPanel();
    // The pages are windows themselves, but here they sit inside this one, so their own masks are
    // turned off.
    this.vipPage.isShowMask(false);
    this.servicePage.isShowMask(false);
    this.tabs = this.add(new TabBar<SvipPage>(10, false, 0xedac00, 0xdcdcdc), { x: 1116, y: 150 });
    this.tabs.setTabs([tab(SvipPage.VIP, ownWord('vipTab')), tab(SvipPage.SERVICE, ownWord('serviceTab'))]);
    // A tap passes no second argument, so `isShowVip` is true for the VIP page it opens.
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.tabs.page ?? SvipPage.VIP), this);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_VIP_BUBBLE, this.drawDot);
    // The event tells only of later changes, so the dot is also drawn once for the count as it
    // stands.
    this.drawDot();
  }

  protected override deActive(): void {
    // Without this, opening again on the same page would return early in `setPage` and ignore the
    // new `isShowVip`.
    this.page = undefined;
  }

  private drawDot(): void {
    this.tabs.setTipIconByPage(SvipPage.VIP, VipManager.getInstance().redNum > 0);
  }
}
