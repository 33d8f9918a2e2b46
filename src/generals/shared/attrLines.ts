import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';

/** The name of an attribute in the label's own colour, its value, and what it gains. */
export function attrLine(key: number, value: number, gain = 0, valueColor = ColorUtil.WHITE_STR): string {
  const shown = HtmlUtil.color(new AttVo(key, value).valueStr, valueColor);
  return `${AttrConst.getAttNameByType(key)}：${shown}${gainText(key, gain)}`;
}

/** Empty unless the attribute rises. */
export function gainText(key: number, gain: number): string {
  return gain > 0 ? HtmlUtil.color(` ↑${new AttVo(key, gain).valueStr}`, ColorUtil.GREEN_STR) : '';
}
