import { generalsParams } from './sysParams/generals';
import { itemsParams } from './sysParams/items';
import { welfareParams } from './sysParams/welfare';

/**
 * The ids of the system parameters. Each feature has its file in `sysParams`; ids of our own choosing count from 5001,
 * a hundred for each feature.
 */
export const SysParamConst = {
  ...welfareParams,
  ...itemsParams,
  ...generalsParams,
} as const;
