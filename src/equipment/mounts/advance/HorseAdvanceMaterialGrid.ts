import { CopyCellBase } from '../../shared/CopyCellBase';

/** The place of one copy that a mount's step consumes. */
export class HorseAdvanceMaterialGrid extends CopyCellBase {}
