/*
 * Supplies `train` as the refine level, so that a changed value clears BaseLearnVo's attribute
 * lists.
 */
import type { FormationInfoSocketVo } from '#protocol';
import { BaseLearnVo } from './BaseLearnVo';

/** A learned formation slot. */
export class FormationLearnVo extends BaseLearnVo<FormationInfoSocketVo> {
  /**
   * The base constructor calls this through updateBasicData, before fields declared in this class
   * would be set, so it must read only `info`.
   */
  protected override refineLevelOf(info: FormationInfoSocketVo): number {
    return info.train.value;
  }
}
