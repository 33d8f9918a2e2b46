/*
 * Lists the sections of a sub-general's card in their order: attribute values, awakening text,
 * skill tree. The first two sections receive a function that turns the record into text, so the
 * wording stays here and the layout in the section classes. Both functions accept a plain config
 * record as well as a `SubMasterVo`.
 */
import { AttConst } from '#battle/AttConst';
import { AttrConst } from '#core/role/AttrConst';
import { SubMasterAwakenManager } from '#subgenerals/growth/SubMasterAwakenManager';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { word } from '../cardTexts';
import type { SectionStyle } from '../sections/SectionStyle';
import { TextSection } from '../sections/TextSection';
import type { TipSection } from '../sections/TipSection';
import { stepLines, valueLine } from '../sections/tipTexts';
import { ValuesSection } from '../sections/ValuesSection';
import { SkillTreeSection } from './SkillTreeSection';

const MAIN_KEYS = [AttConst.ATTR_FORCE, AttConst.ATTR_INTELLECT, AttConst.ATTR_COMMANDER, AttConst.ATTR_HP_MAX];

export function subGeneralSections(style: SectionStyle): TipSection<SubMasterConfigVo>[] {
  return [
    new ValuesSection(style, 'attributeBonus', attributeLines),
    new TextSection(style, 'starEffects', awakeningText),
    new SkillTreeSection(style),
  ];
}

function attributeLines({ attDic }: SubMasterConfigVo): string[] {
  return MAIN_KEYS.flatMap((key) => {
    // The label comes from the switched key in either case. The value is looked up under the
    // switched key first and under the original one if that is missing; a value of 0 still gets
    // its line.
    const shownKey = AttConst.getSwitchAttrType(key);
    const value = attDic.get(shownKey) ?? attDic.get(key);
    return value === undefined ? [] : [valueLine(AttrConst.getAttNameByType(shownKey), value)];
  });
}

/** The level he has, or the next in grey while his own has nothing to say. */
function awakeningText(subGeneral: SubMasterConfigVo): string | undefined {
  const { tid } = subGeneral;
  const levels = SubMasterAwakenManager.getInstance();
  if (levels.getMaxStepByTid(tid) <= 0) return undefined;
  // A plain config record has no level of its own and counts as level 0, so the text is sought at
  // levels 0 and 1.
  const level = subGeneral instanceof SubMasterVo ? subGeneral.awakenLv : 0;
  // At level 2 the range is 2 to 3. Taking the first line alone means level 3 shows just when
  // level 2 gives none, and an empty list falls back to the word for "none".
  const [text = word('none')] = stepLines(level, level + 1, level, (at) => levels.getAwakenBaseVo(tid, at));
  return text;
}
