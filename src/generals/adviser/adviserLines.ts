import { AttConst } from '#battle/AttConst';
import type { AttVo } from '#core/role/AttVo';
import { AlignType } from '#ui/base/AlignType';
import { AdviserManager } from '../data/growth/AdviserManager';
import type { AdviserSkillConfigVo } from '../data/growth/AdviserSkillConfigVo';
import type { AdviserSkillGrid } from '../shared/AdviserSkillGrid';
import { attrLine } from '../shared/attrLines';
import { word } from './adviserTexts';

/** Shown where the general's attributes are not known. */
const UNKNOWN = -999;

/** Draws the skill of an adviser level, named with that level. */
export function showAdviserSkill(grid: AdviserSkillGrid, row: AdviserSkillConfigVo | undefined): void {
  grid.setSkillId(row?.skillId ?? 0, AlignType.Bottom);
  if (row) grid.setTextName(grid.getTextName() + word('skillLevel', row.adviserLvl), 20);
}

/** The attributes that the adviser level raises, at the general's `values` and one level higher. */
export function adviserAttrLines(masterId: number, values: readonly AttVo[] | undefined, valueColor?: string) {
  const advisers = AdviserManager.getInstance();
  const current = advisers.getCurAttrList(masterId);
  const line = (key: number, gain: number) => {
    const type = AttConst.getSwitchAttrType(key);
    const value = values?.length ? (values.find((attr) => attr.key === type)?.value ?? 0) : UNKNOWN;
    return attrLine(type, value + gain, gain, valueColor);
  };
  const gainOf = ({ key, value }: AttVo) => value - (current.find((attr) => attr.key === key)?.value ?? 0);
  return {
    current: current.map(({ key }) => line(key, 0)),
    next: advisers.getNextAttrList(masterId).map((attr) => line(attr.key, gainOf(attr))),
  };
}
