import { CopyCellBase } from '../../shared/CopyCellBase';

/** The place for one copy on the advance page of the generals' forge. */
export class BuildAdvanceGrid extends CopyCellBase {}
