import { plainText } from '#engine';
import { HtmlUtil } from '#ui/util/HtmlUtil';

const UNREACHED = '#616b7a';

/** The marked-up effect of a level; nothing where it has none. */
export type DesOf = (level: number) => string | undefined;

export const greyed = (des: string) => HtmlUtil.color(HtmlUtil.escape(plainText(des)), UNREACHED);

/** The effects of the levels `first` to `last` that have one. */
export function effectsOf(desOf: DesOf, first: number, last: number): string[] {
  return Array.from({ length: last - first + 1 }, (_, index) => desOf(first + index) ?? '').filter(Boolean);
}

/** For a success panel: what the level has brought, without its heading; else, in grey, the next effect to come. */
export function gainedEffect(desOf: DesOf, level: number, top: number): string {
  const des = desOf(level);
  if (des) return des.slice(des.indexOf('：') + 1);
  const [coming] = effectsOf(desOf, level + 1, top);
  return coming ? greyed(coming) : '';
}
