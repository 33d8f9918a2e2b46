import { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';

/** A city of the cut-area. The ids run on without a gap through the chapters of an area. */
export class DupCutAreaListBaseVo extends DupMapStageBaseVo {
  isDropProps(itemTid: number): boolean {
    return this.gShowDropList.some(({ tid }) => tid === itemTid);
  }
}
