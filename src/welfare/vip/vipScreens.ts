/*
 * Maps screen names to functions that open the VIP windows. Two go through an open event, like a
 * link in the game; the other two choose the page of the shared two-tab window before opening it.
 */
import { EventName } from '#core/app/EventName';
import type { Screen } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SvipPage, SvipTabPanel } from '../platform/SvipTabPanel';

function openTwoTabs(page: SvipPage): void {
  singleton(SvipTabPanel).setPage(page);
  singleton(SvipTabPanel).open();
}

export const vipScreens: Record<string, Screen> = {
  vip: () => OpenLinkUtil.openByEvent(EventName.OPEN_VIP_PANEL),
  recharge: () => OpenLinkUtil.openByEvent(EventName.OPEN_RECHARGE_PANEL),
  svip: () => openTwoTabs(SvipPage.VIP),
  svipService: () => openTwoTabs(SvipPage.SERVICE),
};
