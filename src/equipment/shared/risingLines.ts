import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import type { ComparedLine } from '#generals/shared/attrLines';
import { HtmlUtil } from '#ui/util/HtmlUtil';

const NAME_COLOR = '#8799b4';
const RISE_COLOR = '#05df3b';

/** An attribute; a rise is written as the value is. */
export function risingLine({ key, valueStr }: AttVo, rise?: number): string {
  const mark = rise === undefined ? '' : HtmlUtil.color(` ↑${new AttVo(key, rise).valueStr}`, RISE_COLOR);
  return HtmlUtil.color(`${AttrConst.getAttNameByType(key)}：`, NAME_COLOR) + valueStr + mark;
}

/**
 * Two states of one item side by side, paired by position; a list that has not arrived is empty.
 * @param onlyGains leaves out a rise of 0 or less
 */
export function risingLines(
  now: readonly AttVo[] = [],
  next: readonly AttVo[] = [],
  onlyGains = false,
): ComparedLine[] {
  return Array.from({ length: Math.max(now.length, next.length) }, (_, row) => {
    const [before, after] = [now.at(row), next.at(row)];
    const rise = before && after && after.value - before.value;
    const isShown = rise !== undefined && (rise > 0 || !onlyGains);
    return { current: before && risingLine(before), next: after && risingLine(after, isShown ? rise : undefined) };
  });
}
