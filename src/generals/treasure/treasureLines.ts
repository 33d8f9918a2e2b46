/*
 * Turns treasure rows and attribute lists into the texts that the treasure page and its success
 * window share, so both word titles and bonuses alike.
 */
import { AttrConst } from '#core/role/AttrConst';
import type { AttVo } from '#core/role/AttVo';
import { AttConst } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { linkWord, word } from '../link/linkTexts';
import { type ComparedLine, gainText } from '../shared/attrLines';
import type { TreasureConfigVo } from './TreasureConfigVo';

/**
 * Attributes with a wording of their own here; getAttrDes takes the names of others from
 * AttrConst.
 */
const NAMES: Record<number, Parameters<typeof word>[0] | undefined> = {
  [AttConst.ATTR_FORCE]: 'force',
  [AttConst.ATTR_INTELLECT]: 'intellect',
  [AttConst.ATTR_COMMANDER]: 'command',
  [AttConst.ATTR_HP_MAX]: 'health',
};

function getAttrDes(key: number): string {
  const name = NAMES[key];
  return name ? word(name) : AttrConst.getAttNameByType(key);
}

export const titleOf = ({ step, name, color }: TreasureConfigVo) =>
  HtmlUtil.quality(linkWord('stepTitle', step, name), color);

/** The bonuses of one step beside those of a later one, if there is any. */
export function comparedBonuses(before: readonly AttVo[], after: readonly AttVo[] = []): ComparedLine[] {
  // Each attribute gets one line, in order of first appearance: those of `before`, then those
  // found only in `after`.
  const keys = new Set([...before, ...after].map(({ key }) => key));
  return [...keys].map((key) => {
    const [was, is] = [before, after].map((list) => list.find((bonus) => bonus.key === key));
    const line = (bonus: AttVo | undefined) => `${getAttrDes(key)} +${bonus?.valueStr ?? 0}`;
    // With 100 before and 150 after, the lines read +100 and +150, and gainText gets 50. An
    // attribute missing before counts as 0; one missing after has no `next`.
    return { current: line(was), next: is && line(is) + gainText(key, is.value - (was?.value ?? 0)) };
  });
}
