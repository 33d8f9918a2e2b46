import { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';

/** A city of the crusade. */
export class DupCruSadeListBaseVo extends DupMapStageBaseVo {}
