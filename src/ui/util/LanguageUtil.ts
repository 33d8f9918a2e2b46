import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { fillPlaceholders, type TextArgument } from './fillPlaceholders';
import { LanguageType, StaticTxt_SampleChinese } from './StaticTxt_SampleChinese';

class Texts {
  table = new Map<number, string>();
  builtIn = new StaticTxt_SampleChinese();
  readonly missing = new Set<string>();
}

function noteMissing(what: string): string {
  if (import.meta.env.DEV) singleton(Texts).missing.add(what);
  return '';
}

/** Visible texts by id, with `{0}`-style arguments. An unknown id gives the empty text. */
export class LanguageUtil {
  /** The ids that were asked for and unknown; in development only. */
  static get missingTexts(): ReadonlySet<string> {
    return singleton(Texts).missing;
  }

  /** The whole language table as one text. */
  static get allTexts(): string {
    return [...singleton(Texts).table.values()].join('');
  }

  static putLanguage(table: unknown): void {
    singleton(Texts).table = raw.byId(raw.text)(table);
  }

  /** Each program calls it when it starts; the loader passes its own wording. */
  static initStaticLanguage(_language = LanguageType.SAMPLE_CHINESE, ownTexts?: Record<number, string>): void {
    singleton(Texts).builtIn = new StaticTxt_SampleChinese(ownTexts);
  }

  /** A text of the configuration pack. It may hold markup: escape arguments that a player wrote. */
  static getLanguage(id: number, ...args: TextArgument[]): string {
    return fillPlaceholders(singleton(Texts).table.get(id) ?? noteMissing(`language ${id}`), args);
  }

  static getLanguageArr(ids: readonly number[]): string[] {
    return ids.map((id) => LanguageUtil.getLanguage(id));
  }

  /** A text that ships with the client: those of the start-up, and from 1000 the features' own words. */
  static getStaticLanguage(id: number, ...args: TextArgument[]): string {
    const text = singleton(Texts).builtIn.getTxt(id) || FeatureRegistry.getInstance().text(id);
    return fillPlaceholders(text ?? noteMissing(`built-in ${id}`), args);
  }
}
