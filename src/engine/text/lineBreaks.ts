import { FULL_WIDTH } from './font';

const NEVER_FIRST = new Set('，。、．；：？！）］｝〕〉》」』】〗’”…‥·・～％℃°,.;:?!)]}%');
const NEVER_LAST = new Set('（［｛〔〈《「『【〖‘“￥＄([{$');
const EMOJI = /^\p{Emoji_Presentation}/u;

/** What a reader takes for one character: with its accents, or a whole emoji. */
const CHARACTER = /\p{RI}\p{RI}|.(?:[\p{M}\p{Emoji_Modifier}]|\u200d.){0,6}/gsu;

export function charactersOf(text: string): string[] {
  return text.match(CHARACTER) ?? [];
}

/**
 * Whether a line may end between two characters (the empty text is a picture): anywhere in Chinese except where
 * punctuation would be stranded, and elsewhere only after a blank, so that words and numbers stay whole.
 */
export function mayBreak(before: string, after: string): boolean {
  if (after === ' ' || NEVER_FIRST.has(after) || NEVER_LAST.has(before)) return false;
  return before === ' ' || standsAlone(before) || standsAlone(after);
}

function standsAlone(char: string): boolean {
  return char === '' || FULL_WIDTH.test(char) || EMOJI.test(char);
}
