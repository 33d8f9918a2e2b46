import { MasterTabType } from './MasterTabType';

const { ALL, FORCE, INTELLECT, COMMANDER } = MasterTabType;

/** The filters of a list of sub-generals, among whom there are no lords. */
export const SubMasterTabType = { ALL, FORCE, INTELLECT, COMMANDER } as const;
