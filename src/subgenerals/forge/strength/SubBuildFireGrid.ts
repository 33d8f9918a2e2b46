import { BuildFireGrid } from '#equipment/shared/forge/BuildFireGrid';

/** The item on the anvil of the sub-generals' forge. */
export class SubBuildFireGrid extends BuildFireGrid {}
