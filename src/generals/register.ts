import type { Feature } from '#core/app/Feature';
import { bondScreens, MasterBondsController } from './controllers/MasterBondsController';
import { MasterController } from './controllers/MasterController';
import { MasterGrowthController } from './controllers/MasterGrowthController';
import { MasterSlotController } from './controllers/MasterSlotController';
import { MasterTemplateController } from './controllers/MasterTemplateController';
import { OtherPlayerController } from './controllers/OtherPlayerController';
import { UpQualityController } from './controllers/UpQualityController';
import { XiuLianPointController } from './controllers/XiuLianPointController';
import { tableReaders } from './data/tableReaders';
import { fetterTexts } from './fetter/fetterTexts';
import { MasterFlagController } from './flags/MasterFlagController';
import { OtherMasterPanelController, otherScreens } from './other/OtherMasterPanelController';
import { MasterPanelController } from './panel/MasterPanelController';
import { panelLinks, panelScreens } from './panel/panelLinks';
import { panelTexts } from './panel/panelTexts';
import { MasterGuideController } from './panel/tutorial/MasterGuideController';
import { troopLinks, troopScreens } from './troops/entries';
import { FormationPanelController } from './troops/FormationPanelController';
import { troopTexts } from './troops/troopTexts';

export const generals: Feature = {
  controllers: [
    MasterController,
    MasterTemplateController,
    MasterGrowthController,
    MasterSlotController,
    UpQualityController,
    XiuLianPointController,
    OtherPlayerController,
    MasterFlagController,
    MasterPanelController,
    MasterGuideController,
    MasterBondsController,
    OtherMasterPanelController,
    FormationPanelController,
  ],
  tables: tableReaders,
  links: { ...panelLinks, ...troopLinks },
  texts: { ...panelTexts, ...fetterTexts, ...troopTexts },
  screens: { ...panelScreens, ...bondScreens, ...otherScreens, ...troopScreens },
};
