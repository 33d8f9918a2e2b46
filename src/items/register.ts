/*
 * Bundles what the item code offers to the application into one `Feature`: controllers, table
 * parsers, jump links, texts and screens. The four tables all end up in the single `PropsManager`,
 * and the jump codes each lead to one tab of the bag. `install` holds the set-up that needs a call
 * rather than an entry.
 */
import type { Feature } from '#core/app/Feature';
import { ItemTips } from '#ui/util/ItemTips';
import { JumpCodes } from '#ui/util/JumpCodes';
import { BagTabType } from './BagTabType';
import { BagController } from './bag/BagController';
import { BagGuideController } from './bag/BagGuideController';
import { bagScreens, openBag } from './bag/bagScreens';
import { bagTexts } from './bag/bagTexts';
import { EquipDetailController } from './EquipDetailController';
import { PropsController } from './PropsController';
import { PropsManager } from './PropsManager';
import { ShowRewardPropPanel } from './shared/ShowRewardPropPanel';
import { installTips } from './tips/installTips';
import { tipScreens } from './tips/tipScreens';

export const items: Feature = {
  controllers: [PropsController, EquipDetailController, BagController, BagGuideController],
  tables: {
    // The manager is fetched inside each parser, so building this object does not yet create it.
    item: (table) => PropsManager.getInstance().parseConfigData(table),
    item_get: (table) => PropsManager.getInstance().parseItemGetData(table),
    gift_pre: (table) => PropsManager.getInstance().parseGiftPreConfigData(table),
    item_compose: (table) => PropsManager.getInstance().parseComposeConfigData(table),
  },
  links: {
    [JumpCodes.CODE_BAG_PROPS]: openBag(BagTabType.PROPS),
    [JumpCodes.CODE_BAG_EQUIP]: openBag(BagTabType.EQUIP),
    [JumpCodes.CODE_BAG_JEWEL]: openBag(BagTabType.JEWEL),
    [JumpCodes.CODE_BAG_DEBRIS]: openBag(BagTabType.DEBRIS),
    [JumpCodes.CODE_BAG_HORSE]: openBag(BagTabType.HORSE),
  },
  texts: { ...bagTexts },
  screens: { ...bagScreens, ...tipScreens },
  install() {
    installTips();
    // Passes a function instead of a value, so the panel's state is read at the moment of asking.
    ItemTips.registerRewardPanel(() => ShowRewardPropPanel.getInstance().isShowPop);
  },
};
