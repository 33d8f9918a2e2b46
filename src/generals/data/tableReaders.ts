/*
 * Maps each table name in masterTables to a function that passes the raw table to the manager that
 * keeps it. The Record type ties the two together: a table added to masterTables without a reader
 * here fails to compile, as does a reader for an unknown name. Each manager is fetched inside its
 * function, so loading this module fetches none of them. The raw value goes through untouched, and
 * its shape is the manager's concern.
 */
import { AdviserManager } from './growth/AdviserManager';
import { MasterFetterManager } from './growth/MasterFetterManager';
import { MasterTuPoManager } from './growth/MasterTuPoManager';
import { UpQualityManager } from './growth/UpQualityManager';
import { MasterManager } from './MasterManager';
import { SkillManager } from './skills/SkillManager';
import type { masterTables } from './tables';
import { FormationManager } from './troops/FormationManager';
import { TroopManager } from './troops/TroopManager';

/** Who reads which of the generals' tables; they may come in any order. */
export const tableReaders: Record<keyof typeof masterTables, (table: unknown) => void> = {
  generals_list: (table) => MasterManager.getInstance().templates.parseGenerals(table),
  generals_derived: (table) => MasterManager.getInstance().templates.parseDerived(table),
  // This table and the next three all go to the one `growth` object of MasterManager, through a
  // separate parser for each.
  generals_upgrade: (table) => MasterManager.getInstance().growth.parseStepUpConfigData(table),
  general_awake: (table) => MasterManager.getInstance().growth.parseMasterAwakenConfigData(table),
  awake_debris: (table) => MasterManager.getInstance().growth.parseDebrisConfigData(table),
  general_officer: (table) => MasterManager.getInstance().growth.parseOfficerConfigData(table),
  general_evolution: (table) => UpQualityManager.getInstance().parseCOnfig(table),
  generals_tupo: (table) => MasterTuPoManager.getInstance().parseMasterTuPoConfigData(table),
  tupo_skill: (table) => MasterTuPoManager.getInstance().parseTuPoSkillConfigData(table),
  counsellor_skill: (table) => AdviserManager.getInstance().parseConfigData(table),
  general_fetter: (table) => MasterFetterManager.getInstance().parseConfigData(table),
  troop: (table) => TroopManager.getInstance().parseTroopConfigData(table),
  formation: (table) => FormationManager.getInstance().parseConfigData(table),
  // The four formation tables fill four separate stores in FormationManager, so none waits for
  // another.
  formation_preview: (table) => FormationManager.getInstance().parsePreViewConfigData(table),
  formation_lvlup: (table) => FormationManager.getInstance().parseLvlUpConfigData(table),
  formation_refine: (table) => FormationManager.getInstance().parseRefineConfigData(table),
  skill: (table) => SkillManager.getInstance().parseConfigData(table),
};
