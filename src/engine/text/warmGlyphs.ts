import { Clock, clock } from '../time/Clock';
import { glyphAtlas } from './GlyphAtlas';

const MOST_CHARACTERS = 400;
const GLYPHS_A_FRAME = 12;

/**
 * Draws the most frequent characters of a text ahead of need, a few on each frame, so that the first panels open
 * without a hitch. Call it while loading, with the texts that the game will show.
 */
export function warmGlyphs(text: string, sizes: readonly number[] = [20, 22, 24]): void {
  const counts = new Map<string, number>();
  for (const char of text) counts.set(char, (counts.get(char) ?? 0) + 1);
  const frequent = [...counts].sort((a, b) => b[1] - a[1]).slice(0, MOST_CHARACTERS);
  const waiting = frequent.flatMap(([char]) => sizes.map((size) => ({ char, size })));
  const listener = clock.addEventListener(Clock.FRAME, () => {
    for (const { char, size } of waiting.splice(0, GLYPHS_A_FRAME)) glyphAtlas.glyph(char, size, false, 0);
    if (waiting.length === 0 || glyphAtlas.isHalfFull) listener.cancel();
  });
}
