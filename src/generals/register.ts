/*
 * Joins the parts of the generals feature into one `Feature` object: controllers, table readers,
 * links, texts and screens. The folders below export their own lists, and this module only puts
 * them together, handing the controllers on as imported without calling them. A controller or list
 * added in one of those folders becomes part of this object only when it is entered here as well.
 */
import type { Feature } from '#core/app/Feature';
import { bondScreens, MasterBondsController } from './controllers/MasterBondsController';
import { MasterController } from './controllers/MasterController';
import { MasterGrowthController } from './controllers/MasterGrowthController';
import { MasterGrowthPanelController } from './controllers/MasterGrowthPanelController';
import { MasterSlotController } from './controllers/MasterSlotController';
import { MasterTemplateController } from './controllers/MasterTemplateController';
import { OtherPlayerController } from './controllers/OtherPlayerController';
import { UpQualityController } from './controllers/UpQualityController';
import { XiuLianPointController } from './controllers/XiuLianPointController';
import { tableReaders } from './data/tableReaders';
import { exchangeTexts } from './exchange/exchangeTexts';
import { MasterExchangeController } from './exchange/MasterExchangeController';
import { fetterTexts } from './fetter/fetterTexts';
import { MasterFlagController } from './flags/MasterFlagController';
import { growthLinks, growthScreens } from './growth/entries';
import { growthTexts } from './growth/growthTexts';
import { accountScreens, accountTables } from './link/entries';
import { linkTexts } from './link/linkTexts';
import { MasterLinkController } from './link/MasterLinkController';
import { OtherMasterPanelController, otherScreens } from './other/OtherMasterPanelController';
import { MasterPanelController } from './panel/MasterPanelController';
import { panelLinks, panelScreens } from './panel/panelLinks';
import { panelTexts } from './panel/panelTexts';
import { MasterGuideController } from './panel/tutorial/MasterGuideController';
import { troopLinks, troopScreens } from './troops/entries';
import { FormationPanelController } from './troops/FormationPanelController';
import { troopTexts } from './troops/troopTexts';

/**
 * The spreads merge by key, and where two lists share a key the later one wins without an error. A
 * text key found in both `panelTexts` and `linkTexts`, for example, would end up with the value
 * from `linkTexts`. Keys therefore have to be unique across the folders. The lists are copied when
 * this module loads, so an entry added to one of them afterwards does not appear here.
 */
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
    MasterGrowthPanelController,
    OtherMasterPanelController,
    FormationPanelController,
    MasterExchangeController,
    MasterLinkController,
  ],
  tables: { ...tableReaders, ...accountTables },
  links: { ...panelLinks, ...troopLinks, ...growthLinks },
  texts: { ...panelTexts, ...fetterTexts, ...troopTexts, ...growthTexts, ...exchangeTexts, ...linkTexts },
  screens: { ...panelScreens, ...bondScreens, ...otherScreens, ...troopScreens, ...growthScreens, ...accountScreens },
};
