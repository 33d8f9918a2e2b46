import type { Feature } from '#core/app/Feature';
import { SubMasterAwakenManager } from './growth/SubMasterAwakenManager';
import { SubMasterSkillManager } from './growth/SubMasterSkillManager';
import { SubMasterController } from './roster/SubMasterController';
import { SubMasterManager } from './roster/SubMasterManager';
import { SubMasterGetPanel } from './shared/SubMasterGetPanel';

export const subgenerals: Feature = {
  controllers: [SubMasterController],
  tables: {
    sub_general: (table) => SubMasterManager.getInstance().parseConfigData(table),
    sub_general_awake: (table) => SubMasterAwakenManager.getInstance().parseConfigData(table),
    sub_general_skill: (table) => SubMasterSkillManager.getInstance().parseConfigData(table),
  },
  screens: {
    subGeneralGet: () => SubMasterGetPanel.showTip(SubMasterManager.getInstance().getAllSubMasterConfigVo()[0].tid),
  },
};
