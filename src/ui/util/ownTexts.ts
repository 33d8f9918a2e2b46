import type { TextArgument } from './fillPlaceholders';
import { LanguageUtil } from './LanguageUtil';

/**
 * Gives names to a feature's built-in texts: `ownTexts({ opensAt: [1667, '{0}級開啟'] })`. Spread `texts` into the
 * feature's own, and read them as `word('opensAt', level)`.
 */
export function ownTexts<Name extends string>(words: Record<Name, readonly [id: number, text: string]>) {
  const texts: Record<number, string> = Object.fromEntries(Object.values<readonly [number, string]>(words));
  const word = (name: Name, ...args: TextArgument[]) => LanguageUtil.getStaticLanguage(words[name][0], ...args);
  return { texts, word };
}
