import { MasterType } from '#protocol';

/** The filters of a list of generals; a general matches the one that equals its `masterType`. */
export const MasterTabType = { ALL: 0, ...MasterType } as const;
