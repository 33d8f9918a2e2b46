import { DupTierBaseVo } from '../map/DupTierBaseVo';

/** An award for passing a city of the crusade. */
export class DupCruSadeAwardBaseVo extends DupTierBaseVo {
  /** The id of that city. */
  get level(): number {
    return this.dupNum;
  }
}
