import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { toAttList, toSortedAttList } from '#core/role/attributes';
import type { AttrSocketVo } from '#protocol';

/** The half of `MasterVo` that holds a general's attributes and what each kind of growth would add to them. */
export class MasterAttributesBase {
  /** In wire order. */
  attList: AttVo[] = [];
  attDic = new Map<number, number>();
  /** Empty at the last step. */
  nextStepAttAddList: AttVo[] = [];
  /** The present values of the attributes that a step-up raises. */
  curStepAttList: AttVo[] = [];
  nextAwakenAttAddList: AttVo[] = [];
  nextOfficerAttAddList: AttVo[] = [];
  nextTuPoAttAddList: AttVo[] = [];

  /** 0 when the general lacks the attribute. */
  getAttValue(key: number): number {
    return this.attDic.get(key) ?? 0;
  }

  setAttList(attrs: readonly AttrSocketVo[]): void {
    this.setAttVoList(toAttList(attrs));
  }

  /** As `setAttList`, for a list that is already decoded, such as a template's. */
  setAttVoList(list: AttVo[]): void {
    this.attList = list;
    this.attDic = new Map(list.map(({ key, value }) => [key, value]));
    if (this.nextStepAttAddList.length > 0) this.curStepAttList = this.presentValuesOf(this.nextStepAttAddList);
  }

  /** Needs the attributes first: only those that the general has can rise. A negative gain marks the last step. */
  setNextStepAtt(attrs: readonly AttrSocketVo[]): void {
    const gains = toSortedAttList(attrs).filter(({ key }) => this.getAttValue(key) !== 0);
    this.nextStepAttAddList = gains.some(({ value }) => value < 0) ? [] : gains;
    if (attrs.length > 0) this.curStepAttList = this.presentValuesOf(gains).sort(AttrConst.sortAtt);
  }

  setNextAwakenAddAtt(attrs: readonly AttrSocketVo[]): void {
    this.nextAwakenAttAddList = toSortedAttList(attrs);
  }

  setNextOfficerAddAtt(attrs: readonly AttrSocketVo[]): void {
    this.nextOfficerAttAddList = toSortedAttList(attrs);
  }

  setNextTuPoAddAtt(attrs: readonly AttrSocketVo[]): void {
    this.nextTuPoAttAddList = toSortedAttList(attrs);
  }

  private presentValuesOf(gains: readonly AttVo[]): AttVo[] {
    return gains.map(({ key }) => new AttVo(key, this.getAttValue(key))).filter(({ value }) => value !== 0);
  }
}
