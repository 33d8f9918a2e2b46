import { MasterType } from '#protocol';

/** The kinds of general by which their brains differ. */
export const LivethingConst = {
  MASTER_TYPE_MARTIAL: MasterType.FORCE,
  MASTER_TYPE_INTELLECT: MasterType.INTELLECT,
  MASTER_TYPE_MARSHAL: MasterType.COMMANDER,
} as const;
