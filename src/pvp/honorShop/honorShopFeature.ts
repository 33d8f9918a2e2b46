/*
 * Declares what the honour shop adds to the program: its controller, its own texts, and the ways
 * to open its two pages.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { HonorShopConst } from './HonorShopConst';
import { HonorShopController } from './HonorShopController';
import { texts } from './honorShopTexts';

const open = (index: number) => () => OpenLinkUtil.openByEvent(EventName.OPEN_HONOR_SHOP_PANEL, { index });
/**
 * Link codes and screen names share these two functions, so both ways lead to the same page with
 * the same index.
 */
const openCommon = open(HonorShopConst.VIEW_INDEX_COMMON);
const openArena = open(HonorShopConst.VIEW_INDEX_ARENA);

/** The honour shop, where the arena's currency is spent. */
export const honorShop: Feature = {
  controllers: [HonorShopController],
  links: { [OpenLinkUtil.CODE_HONOR_COMMON]: openCommon, [OpenLinkUtil.CODE_HONOR_ARENA]: openArena },
  texts,
  screens: { honorShop: openCommon, honorShopArena: openArena },
};
