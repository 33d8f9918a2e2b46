import type { TextArgument } from './fillPlaceholders';
import { LanguageUtil } from './LanguageUtil';

/**
 * Gives names to the language ids that a folder uses: `const word = languageTexts({ bagFull: 100601 })`, read as
 * `word('bagFull')`. A sentence that the table holds in pieces is the list of their ids, and its arguments go after
 * each piece: with `needsAwakening: [101191, 101192]`, `word('needsAwakening', 3)` has the 3 between the two.
 */
export function languageTexts<Name extends string>(ids: Record<Name, number | readonly number[]>) {
  return (name: Name, ...args: TextArgument[]): string => {
    const id: number | readonly number[] = ids[name];
    if (typeof id === 'number') return LanguageUtil.getLanguage(id, ...args);
    return id.map((piece, index) => `${LanguageUtil.getLanguage(piece)}${args[index] ?? ''}`).join('');
  };
}
