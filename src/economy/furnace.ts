/*
 * Bundles what smelting, rebirth and alchemy add to the application into one descriptor, checked
 * against Feature. Tables, links and screens hold functions, so a manager or panel is looked up
 * when an entry runs, not when this object is built. The pages of smelting are all reached through
 * one event whose index picks the page; the other screens go through their own events or open a
 * panel directly.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { JumpCodes } from '#ui/util/JumpCodes';
import { AlchemyController } from './alchemy/AlchemyController';
import { AlchemyManager } from './alchemy/AlchemyManager';
import { AlchemySuccPanel } from './alchemy/AlchemySuccPanel';
import { RebirthMainController } from './hub/RebirthMainController';
import { RebirthMainPanel } from './hub/RebirthMainPanel';
import { RebirthController } from './rebirth/RebirthController';
import { RebirthManager } from './rebirth/RebirthManager';
import { RebirthNewController } from './rebirth/RebirthNewController';
import { RebirthNewManager } from './rebirth/RebirthNewManager';
import { RebirthPreview } from './rebirth/RebirthPreview';
import { rebirthTexts } from './rebirth/rebirthTexts';
import { SmeltConst } from './smelt/SmeltConst';
import { SmeltController } from './smelt/SmeltController';
import { SmeltManager } from './smelt/SmeltManager';
import { SmeltPrePanel } from './smelt/SmeltPrePanel';
import { smeltTexts } from './smelt/smeltTexts';

const bus = () => GameDispatcher.getInstance();
/**
 * Returns an opener instead of emitting at once, so that it can stand as an entry in links and
 * screens. To open the page right away the result must be called too, as smeltSettings does.
 */
const openSmelt = (index: number) => () => bus().emit(EventName.OPEN_SMELT_PANEL, { index });

/** Smelting, rebirth and alchemy, with the hub in front of them. */
export const furnace = {
  controllers: [RebirthMainController, RebirthController, RebirthNewController, AlchemyController, SmeltController],
  tables: {
    general_reborn: (table) => RebirthManager.getInstance().parseConfigData(table),
    purple_reborn: (table) => RebirthNewManager.getInstance().parseConfigData(table),
    alchemy: (table) => AlchemyManager.getInstance().parseConfigData(table),
  },
  links: {
    [JumpCodes.CODE_SMELT]: openSmelt(SmeltConst.PAGE_MASTER),
    [JumpCodes.CODE_SMELT_HORSE]: openSmelt(SmeltConst.PAGE_HORSE),
    [JumpCodes.CODE_SMELT_MASTER_DEBRIS]: openSmelt(SmeltConst.PAGE_MASTER_DEBRIS),
    [JumpCodes.CODE_SMELT_EQUIP_DEBRIS]: openSmelt(SmeltConst.PAGE_EQUIP_DEBRIS),
    [JumpCodes.CODE_SMELT_HORSE_DEBRIS]: openSmelt(SmeltConst.PAGE_HORSE_DEBRIS),
  },
  texts: { ...smeltTexts, ...rebirthTexts },
  screens: {
    smelt: openSmelt(SmeltConst.PAGE_MASTER),
    smeltEquip: openSmelt(SmeltConst.PAGE_EQUIP),
    smeltSubGenerals: openSmelt(SmeltConst.PAGE_SUB_MASTER),
    smeltSettings() {
      openSmelt(SmeltConst.PAGE_HORSE)();
      bus().emit(EventName.OPEN_SMELT_CHECK_PANEL);
    },
    smeltCount() {
      openSmelt(SmeltConst.PAGE_MASTER_DEBRIS)();
      // Takes the first stack of the current selection. With an empty selection stack is
      // undefined, and just the page opens.
      const [stack] = SmeltManager.getInstance().getSelSmeltList();
      if (stack) bus().emit(EventName.OPEN_SMELT_SEL_COUNT_PANEL, stack);
    },
    smeltPreview: {
      open: () => LayerManager.subPopLayer.add(singleton(SmeltPrePanel), { x: 481, y: 65 }),
      // The singleton makes this the same panel that open put on the layer.
      leave: () => singleton(SmeltPrePanel).removeFromParent(),
    },
    smeltHub: () => singleton(RebirthMainPanel).open(),
    rebirth: () => bus().emit(EventName.OPEN_MASTER_REBIRTH_PANEL),
    rebirthPreview: () => singleton(RebirthPreview).open(),
    rebirthResult() {
      const panel = singleton(PubGetDebrisPanel);
      panel.open();
      // slice passes one master at most and, unlike indexing, gives an empty list when the preview
      // is empty.
      panel.setPubData(PubGetDebrisPanel.NO_PUB, RebirthManager.getInstance().previewMasterList.slice(0, 1));
    },
    alchemy: () => bus().emit(EventName.OPEN_ALCHEMY_PANEL),
    alchemySelect: () => bus().emit(EventName.OPEN_ALCHEMY_SELECT_PANEL),
    alchemyResult() {
      // Needs the alchemy table parsed with at least one recipe, since the first one supplies both
      // the item and its number.
      const [recipe] = AlchemyManager.getInstance().getAllConfigData().values();
      AlchemySuccPanel.showByPropsList([new PropsVo(recipe.tid, recipe.num)]);
    },
  },
} satisfies Feature;
