import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';

/** One row of a comparison; either side may be missing. */
export interface ComparedLine {
  current?: string;
  next?: string;
}

const NAME_COLOR = '#85a7d1';
const VALUE_COLOR = '#efeff1';

/** The name of an attribute in the label's own colour, its value, and what it gains. */
export function attrLine(key: number, value: number, gain = 0, valueColor = ColorUtil.WHITE_STR): string {
  const shown = HtmlUtil.color(new AttVo(key, value).valueStr, valueColor);
  return `${AttrConst.getAttNameByType(key)}：${shown}${gainText(key, gain)}`;
}

/** Empty unless the attribute rises. */
export function gainText(key: number, gain: number): string {
  return gain > 0 ? HtmlUtil.green(` ↑${new AttVo(key, gain).valueStr}`) : '';
}

/** An attribute now and after its gain, for a `LevelComparison`. A negative gain has no next value. */
export function comparedAttr(key: number, value: number, gain: number): ComparedLine {
  const line = (shown: number, rise: number) => HtmlUtil.color(attrLine(key, shown, rise, VALUE_COLOR), NAME_COLOR);
  return { current: line(value, 0), next: gain >= 0 ? line(value + gain, gain) : undefined };
}
