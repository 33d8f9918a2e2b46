import { activitiesParams } from './sysParams/activities';
import { campaignParams } from './sysParams/campaign';
import { dungeonsParams } from './sysParams/dungeons';
import { equipmentParams } from './sysParams/equipment';
import { generalsParams } from './sysParams/generals';
import { interiorParams } from './sysParams/interior';
import { itemsParams } from './sysParams/items';
import { playerParams } from './sysParams/player';
import { pvpParams } from './sysParams/pvp';
import { socialParams } from './sysParams/social';
import { subgeneralsParams } from './sysParams/subgenerals';
import { warParams } from './sysParams/war';
import { welfareParams } from './sysParams/welfare';

/**
 * The ids of the system parameters. Each feature has its file in `sysParams`; ids of our own choosing count from 5001,
 * a hundred for each feature.
 */
export const SysParamConst = {
  ...welfareParams,
  ...itemsParams,
  ...generalsParams,
  ...interiorParams,
  ...equipmentParams,
  ...subgeneralsParams,
  ...campaignParams,
  ...dungeonsParams,
  ...playerParams,
  ...pvpParams,
  ...socialParams,
  ...activitiesParams,
  ...warParams,
} as const;
