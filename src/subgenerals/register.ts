/*
 * Gathers what the sub-generals add to the game in one `Feature` object: controllers, table
 * readers, links, texts and screens. The readers here pass each configuration table to the manager
 * that works with it, while the forge and the window bring further entries of their own, which are
 * spread in.
 */
import type { Feature } from '#core/app/Feature';
import { SubMasterEquipController } from './equipment/SubMasterEquipController';
import { SubMasterFlagController } from './equipment/SubMasterFlagController';
import { SubBuildController } from './forge/SubBuildController';
import { subForgeScreens, subForgeTables } from './forge/subForgeFeature';
import { SubMasterAwakenController } from './growth/SubMasterAwakenController';
import { SubMasterAwakenManager } from './growth/SubMasterAwakenManager';
import { SubMasterSkillController } from './growth/SubMasterSkillController';
import { SubMasterSkillManager } from './growth/SubMasterSkillManager';
import { SubMasterUpManager } from './growth/SubMasterUpManager';
import { SubMasterController } from './roster/SubMasterController';
import { SubMasterManager } from './roster/SubMasterManager';
import { SubMasterGetPanel } from './shared/SubMasterGetPanel';
import { subTexts } from './subTexts';
import { SubMasterPanelController } from './window/SubMasterPanelController';
import { subGeneralLinks, subGeneralScreens } from './window/subGeneralLinks';

export const subgenerals: Feature = {
  controllers: [
    SubMasterController,
    SubMasterPanelController,
    SubMasterAwakenController,
    SubMasterSkillController,
    SubMasterEquipController,
    SubMasterFlagController,
    SubBuildController,
  ],
  tables: {
    ...subForgeTables,
    // The controller drops sub-generals whose template is missing from this table, so it has to be
    // read before any roster is taken in.
    sub_general: (table) => SubMasterManager.getInstance().parseConfigData(table),
    sub_general_grow: (table) => SubMasterUpManager.getInstance().parseConfigData(table),
    sub_general_awake: (table) => SubMasterAwakenManager.getInstance().parseConfigData(table),
    sub_general_skill: (table) => SubMasterSkillManager.getInstance().parseConfigData(table),
  },
  links: subGeneralLinks,
  texts: subTexts,
  screens: {
    ...subGeneralScreens,
    ...subForgeScreens,
    // Shows the first template of the table, so `sub_general` must have been read and have at
    // least one row.
    subGeneralGet: () => SubMasterGetPanel.showTip(SubMasterManager.getInstance().getAllSubMasterConfigVo()[0].tid),
  },
};
