// Cuts the client's font out of Noto Sans SC. Run it after adding to EXTRA, and commit the result:
//   node tools/subset-font.mjs
import { copyFile, readFile, writeFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

const SOURCE = new URL('../node_modules/@expo-google-fonts/noto-sans-sc/', import.meta.url);
const TARGET = new URL('../src/engine/text/font/', import.meta.url);

/** What the game's texts use beyond the sets below. Any other character is drawn in a font of the device. */
const EXTRA = '⇄−✓饋裏着綫€™鎧騅';

/** Latin 1, general punctuation, Chinese punctuation, full-width forms. */
const UNICODE_RANGES = [
  [0x20, 0x7e],
  [0xa0, 0xff],
  [0x2010, 0x203b],
  [0x3000, 0x301f],
  [0xff01, 0xff5e],
];

const range = (first, last) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** The characters of a two-byte encoding between two codes. */
function decodeAll(encoding, first, last, lowestTrail) {
  const decoder = new TextDecoder(encoding);
  return range(first, last)
    .filter((code) => (code & 0xff) >= lowestTrail)
    .map((code) => decoder.decode(Uint8Array.of(code >> 8, code & 0xff)))
    .filter((text) => text.length === 1 && !/[\ufffd\p{Co}]/u.test(text));
}

const characters = new Set([
  ...UNICODE_RANGES.flatMap(([first, last]) => range(first, last).map((code) => String.fromCodePoint(code))),
  // All of GB2312; the symbols and level 1 of Big5.
  ...decodeAll('gbk', 0xa1a1, 0xf7fe, 0xa1),
  ...decodeAll('big5', 0xa140, 0xc67e, 0x40),
  ...EXTRA,
]);

const whole = await readFile(new URL('400Regular/NotoSansSC_400Regular.ttf', SOURCE));
const subset = await subsetFont(whole, [...characters].join(''), { targetFormat: 'woff2' });
await writeFile(new URL('game-sans.woff2', TARGET), subset);
await copyFile(new URL('LICENSE_FONT', SOURCE), new URL('LICENSE_FONT', TARGET));
console.log(`${characters.size} characters, ${(subset.length / 1e6).toFixed(2)} MB`);
