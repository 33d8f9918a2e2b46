/*
 * Declares what the shop adds to the program: its controller and two named screens, which open the
 * same window at different pages.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { BiWuShopConst } from './BiWuShopConst';
import { BiWuShopController } from './BiWuShopController';

/**
 * Returns a function, so nothing opens until the screen is called for.
 */
const open = (index: number) => () => OpenLinkUtil.openByEvent(EventName.OPEN_BI_WU_SHOP_PANEL, { index });

/** The shop of the martial contest. */
export const biWuShop: Feature = {
  controllers: [BiWuShopController],
  screens: {
    biWuShop: open(BiWuShopConst.VIEW_INDEX_COMMON),
    biWuShopScore: open(BiWuShopConst.VIEW_INDEX_SCORE),
  },
};
