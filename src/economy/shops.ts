/*
 * Registers the shops with the game: their controllers, the link codes that lead to them, their
 * texts and their screens. Links and screens share the same small openers, and each of these only
 * sends an event through openByEvent, so this code opens no shop window by itself.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DnfMallController } from './dnfMall/DnfMallController';
import { MallConst } from './mall/MallConst';
import { ShopController } from './shop/ShopController';
import { shopTexts } from './shopTexts';
import { StoreListBtnView } from './store/categories/StoreListBtnView';
import { StoreConst } from './store/StoreConst';
import { TrialShopController } from './trial/TrialShopController';

/**
 * Used below as a plain function, so it must work without being called on its object.
 */
const { openByEvent } = OpenLinkUtil;

/**
 * Returns an opener instead of opening, because the tables below are filled while the module
 * loads. The index is fixed here, and whatever a link passes along is ignored.
 */
const mall = (index: number) => () => openByEvent(EventName.OPEN_MALL_PANEL, { index });
const store = (index: number) => () => openByEvent(EventName.OPEN_STORE_PANEL, { index });
/**
 * Unlike the others, it hands on what the link brings, so a tid reaches the tower page.
 */
const towerMall = (params?: { tid?: number }) => openByEvent(EventName.OPEN_TOWER_MALL_PANEL, params);
const equipMall = () => openByEvent(EventName.OPEN_EQUIP_MALL_PANEL);

/** What the shops add to the game. */
export const shops = {
  controllers: [ShopController, DnfMallController, TrialShopController],
  links: {
    [OpenLinkUtil.CODE_MALL]: mall(MallConst.VIEW_PAGE_GOLD),
    [OpenLinkUtil.CODE_MALL_COIN]: mall(MallConst.VIEW_PAGE_COIN),
    // No window has the food page.
    [OpenLinkUtil.CODE_MALL_FOOD]: mall(MallConst.VIEW_PAGE_GOLD),
    [OpenLinkUtil.CODE_MALL_WAR]: mall(MallConst.VIEW_PAGE_WAR),
    [OpenLinkUtil.CODE_1606]: towerMall,
    [OpenLinkUtil.CODE_MALL_EQUIP]: equipMall,
    [OpenLinkUtil.CODE_STORE]: store(StoreConst.VIEW_INDEX_SOUL),
    [OpenLinkUtil.CODE_STORE_HORSE]: store(StoreConst.VIEW_INDEX_HORSE),
    [OpenLinkUtil.CODE_STORE_SUB_MASTER]: store(StoreConst.VIEW_INDEX_SUB_MASTER),
  },
  texts: shopTexts,
  screens: {
    mall: mall(MallConst.VIEW_PAGE_GOLD),
    store: store(StoreConst.VIEW_INDEX_SOUL),
    godEquipStore: store(StoreConst.VIEW_INDEX_GOD_EQUIP),
    towerMall,
    equipMall,
    dnfMall: () => openByEvent(EventName.OPEN_DNF_SHOP_PANEL),
    trialShop: () => openByEvent(EventName.OPEN_TRIAL_SHOP_PANEL),
    storeCategories: {
      // The view is a singleton, so leave removes exactly the one that was added here.
      open: () => LayerManager.subPopLayer.add(singleton(StoreListBtnView), { x: 565, y: 160 }),
      leave: () => singleton(StoreListBtnView).removeFromParent(),
    },
  },
} satisfies Feature;
