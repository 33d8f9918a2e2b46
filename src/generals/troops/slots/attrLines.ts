// The marked-up lines that tell what a slot gives.
import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { ComparedLine } from '../../shared/attrLines';

/** From hundredths of a per cent. */
export const percent = (value: number) => `${value / 100}%`;

const rise = (gain: string) => HtmlUtil.green(` ↑${gain}`);

export const attrLine = ({ key, valueStr }: AttVo) => `${AttrConst.getAttNameByType(key)}：${valueStr}`;

/** A share such as a formation's extra effect, with its gain over `before` if it has one. */
export function shareLine(caption: string, value: number, before = value): string {
  return caption + percent(value) + (value > before ? rise(percent(value - before)) : '');
}

/** The header and the attributes of one level beside those of the next, which the top level lacks. */
export function levelLines(name: string, level: number, now: readonly AttVo[], next: readonly AttVo[]): ComparedLine[] {
  const header = { current: `${name}：Lv${level}`, next: next.length > 0 ? `${name}：Lv${level + 1}` : undefined };
  const rows = now.map((attr) => {
    const raised = next.find(({ key }) => key === attr.key);
    return {
      current: attrLine(attr),
      next: raised && attrLine(raised) + rise(new AttVo(attr.key, raised.value - attr.value).valueStr),
    };
  });
  return [header, ...rows];
}

interface ExtraEffect {
  effectDes: string;
  effectValue: number;
}

/** The extra effect of a formation's level or refine step, on each side that has one. */
export function effectLine(now: ExtraEffect | undefined, next: ExtraEffect | undefined): ComparedLine {
  const line = (row: ExtraEffect | undefined) =>
    row && row.effectValue > 0 ? shareLine(`${row.effectDes}:`, row.effectValue, now?.effectValue ?? 0) : undefined;
  return { current: line(now), next: line(next) };
}
