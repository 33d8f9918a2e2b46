/** A text and how far into it, in UTF-16 units, the caret stands. */
export interface Typed {
  text: string;
  caret: number;
}

/** "^", or a character or range, in which a backslash takes the next character literally. */
const RULE = /(\^)|\\?(.)(?:-\\?(.))?/gsu;

/** Whether a `restrict` text lets a character through. The last rule that names the character decides. */
export function isAllowed(char: string, restrict: string): boolean {
  const code = (text: string) => text.codePointAt(0) ?? 0;
  let allowed = restrict === '' || restrict.startsWith('^');
  let allowing = true;
  for (const [, toggle, first, last = first] of restrict.matchAll(RULE)) {
    if (toggle) allowing = !allowing;
    else if (code(char) >= code(first) && code(char) <= code(last)) allowed = allowing;
  }
  return allowed;
}

/** Takes out what is barred. What is too long loses the characters just typed, not the end of the text. */
export function applyLimits({ text, caret }: Typed, restrict: string, maxChars: number): Typed {
  const keep = (part: string) => [...part].filter((char) => isAllowed(char, restrict));
  const room = maxChars > 0 ? maxChars : Number.POSITIVE_INFINITY;
  const after = keep(text.slice(caret)).slice(0, room);
  const before = keep(text.slice(0, caret))
    .slice(0, room - after.length)
    .join('');
  return { text: before + after.join(''), caret: before.length };
}
