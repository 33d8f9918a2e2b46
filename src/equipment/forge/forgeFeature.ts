/*
 * Connects the forge to the rest of the game through three maps: config tables to the managers
 * that parse them, jump codes to pages, and screen names to pages or panels. Most entries go
 * through `jumpTo`, which yields a function and does nothing until that function is called.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { ColorType } from '#protocol';
import { JumpCodes } from '#ui/util/JumpCodes';
import { BuildAdvanceManager } from './advance/BuildAdvanceManager';
import { BuildConst } from './BuildConst';
import { BuildController } from './BuildController';
import { BuildGemsynManager } from './gems/BuildGemsynManager';
import { BuildStrengthManager } from './strength/BuildStrengthManager';
import { BuildWashManager } from './wash/BuildWashManager';
import { BuildWashPrePanel } from './wash/BuildWashPrePanel';

/**
 * The controller is looked up when the link or screen is opened, not while this module loads.
 */
const jumpTo = (page: number) => () => BuildController.getInstance().jumpTo(page);

export const forgeTables: Feature['tables'] = {
  equip_strength: (table) => BuildStrengthManager.getInstance().parseConfigData(table),
  equip_upgrade: (table) => BuildAdvanceManager.getInstance().parseConfigData(table),
  equip_washing: (table) => BuildWashManager.getInstance().parseConfigData(table),
  stone_compose: (table) => BuildGemsynManager.getInstance().parseConfigData(table),
};

/**
 * Two of the codes lead to the same strength page.
 */
export const forgeLinks: Feature['links'] = {
  [JumpCodes.CODE_BUILD]: jumpTo(BuildConst.VIEW_INDEX_STRENGTH),
  [JumpCodes.CODE_TASK_STRENG_TEN]: jumpTo(BuildConst.VIEW_INDEX_STRENGTH),
  [JumpCodes.CODE_BUILD_WASH]: jumpTo(BuildConst.VIEW_INDEX_WASH),
  [JumpCodes.CODE_BUILD_ADVANCE]: jumpTo(BuildConst.VIEW_INDEX_ADVANCE),
  [JumpCodes.CODE_BUILD_MOSIA]: jumpTo(BuildConst.VIEW_INDEX_MOSIA),
  [JumpCodes.CODE_BUILD_GEMSYN]: jumpTo(BuildConst.VIEW_INDEX_GEMSYN),
};

export const forgeScreens: Feature['screens'] = {
  forge: jumpTo(BuildConst.VIEW_INDEX_STRENGTH),
  forgeWash: jumpTo(BuildConst.VIEW_INDEX_WASH),
  // Shows the preview panel directly, without a jump to the wash page.
  forgeWashPreview: () => singleton(BuildWashPrePanel).showPage(ColorType.VIOLET),
  forgeAdvance: jumpTo(BuildConst.VIEW_INDEX_ADVANCE),
  forgeCopies() {
    BuildController.getInstance().jumpTo(BuildConst.VIEW_INDEX_ADVANCE);
    // The jump goes first, because the chooser belongs to the advance page and is asked for by an
    // event of that page.
    GameDispatcher.getInstance().emit(EventName.OPEN_BUILD_ADVANCE_MATERIAL);
  },
  forgeInlay: jumpTo(BuildConst.VIEW_INDEX_MOSIA),
  forgeSynthesis: jumpTo(BuildConst.VIEW_INDEX_GEMSYN),
};
