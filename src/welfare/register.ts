/*
 * Gathers everything the welfare area contributes to the game into one `Feature` object. Recharge
 * and VIP are wired up by name, while the offers, daily rewards and free awards bring bundles of
 * their own that are spread in. Where two spreads share a key, the later one wins, so their order
 * matters.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { dailyRewards } from './dailyRewards';
import { freeAwards } from './freeAwards';
import { offers } from './offers/offers';
import { texts as platformTexts } from './platform/platformTexts';
import { RechargeController } from './recharge/RechargeController';
import { texts as sharedTexts } from './shared/sharedTexts';
import { VipController } from './vip/VipController';
import { VipManager } from './vip/VipManager';
import { vipScreens } from './vip/vipScreens';

export const welfare: Feature = {
  controllers: [
    // Paying comes first.
    RechargeController,
    VipController,
    ...offers.controllers,
    ...dailyRewards.controllers,
    ...freeAwards.controllers,
  ],
  tables: {
    ...offers.tables,
    ...dailyRewards.tables,
    ...freeAwards.tables,
    // Wrapped in a function, so the manager is fetched when the table is parsed and not when this
    // module loads.
    vip: (table) => VipManager.getInstance().parseConfigData(table),
  },
  links: {
    [OpenLinkUtil.CODE_VIP_PANEL]: () => OpenLinkUtil.openByEvent(EventName.OPEN_VIP_PANEL),
    [OpenLinkUtil.CODE_RECHARGE]: () => OpenLinkUtil.openByEvent(EventName.OPEN_RECHARGE_PANEL),
    ...dailyRewards.links,
    ...freeAwards.links,
  },
  texts: {
    ...offers.texts,
    ...dailyRewards.texts,
    ...freeAwards.texts,
    ...sharedTexts,
    ...platformTexts,
  },
  screens: {
    ...vipScreens,
    ...offers.screens,
    ...dailyRewards.screens,
    ...freeAwards.screens,
  },
  install: offers.install,
};
