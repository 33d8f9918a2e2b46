import { AttrConst } from '#core/role/AttrConst';
import type { AttVo } from '#core/role/AttVo';
import { plainText } from '#engine';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { word } from '../cardTexts';
import { LATER_COLOR, VALUE_COLOR } from './SectionStyle';

export const valueLine = (name: string, value: string | number) => `${name}：${HtmlUtil.color(value, VALUE_COLOR)}`;

export const slotLine = (slotName: string) => word('slot') + HtmlUtil.color(slotName, VALUE_COLOR);

export const attributeLine = ({ key, valueStr }: AttVo) => valueLine(AttrConst.getAttNameByType(key), valueStr);

export const bonusLines = (attributes: readonly AttVo[], separator = ' +') =>
  attributes.map(({ key, valueStr }) => AttrConst.getAttNameByType(key) + separator + valueStr);

/** The words of a marked-up text, fit to be coloured as a whole. */
export const withoutMarkup = (html: string) => HtmlUtil.escape(plainText(html));

export const greyedOut = (html: string) => HtmlUtil.color(withoutMarkup(html), LATER_COLOR);

/** The descriptions of the steps `from` to `to`, those beyond `reached` in grey. A step without one is left out. */
export function stepLines(
  from: number,
  to: number,
  reached: number,
  rowOf: (step: number) => { des: string } | undefined,
): string[] {
  const lines: string[] = [];
  for (let step = from; step <= to; step++) {
    const des = rowOf(step)?.des;
    if (des) lines.push(step <= reached ? des : greyedOut(des));
  }
  return lines;
}
