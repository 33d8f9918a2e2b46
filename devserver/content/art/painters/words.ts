import type { Painter, PictureRow } from '../../types';
import * as kit from '..';
import {
  at,
  type DigitLook,
  digits,
  type EmblemName,
  fill,
  line,
  MAT,
  type Material,
  type TextOptions,
  textWidth,
  UI,
} from '..';
import { sheet } from './rows';

/** The largest size, up to `most`, at which carved words fit a width. */
const sizeToFit = (words: string, width: number, most: number, spacing = 0) =>
  Math.min(most, width / textWidth(words, 1, 'carved', spacing));

/** Carved words in two flat halves, as large as the picture allows. */
export const title =
  (words: string, look: DigitLook = 'gold'): Painter =>
  (w, h) => {
    const size = sizeToFit(words, w - h * 0.2, h * 0.84, 0.1);
    return digits(w / 2, h / 2, words, { size, look, align: 'middle', spacing: size * 0.1 });
  };

/** The row of the title picture of a panel, as wide as its words. */
export const panelTitle = (name: string, words: string): PictureRow => [
  `image/panelTitle/panelTitle_${name}.png`,
  words.length * 32 + 8,
  34,
  title(words),
];

/** Quiet words in the middle of the picture. */
export const caption =
  (words: string, options: TextOptions = {}): Painter =>
  (w, h) =>
    kit.text(w / 2, h / 2, words, { size: 20, color: UI.dim, align: 'middle', ...options });

/** One glyph of a picture font, centred whatever the picture's width. */
export const glyph =
  (characters: string, look: DigitLook, size?: number): Painter =>
  (w, h) =>
    digits(w / 2, h / 2 - 0.5, characters, { size: size ?? h * 0.9, look, align: 'middle' });

const SIGN_GLYPHS = { add: '+', sub: '-', percent: '%', dot: '.', slash: '/', x: 'x', colon: ':' };
const DIGIT_GLYPHS = Object.fromEntries([...'0123456789'].map((digit) => [digit, digit]));
/** In ems, so that rows can be listed without reading a font; a Chinese character takes 1. */
const DIGIT_ADVANCE = 0.58;
const ADVANCES: Record<string, number> = { '+': 0.62, '-': 0.42, '%': 0.98, '.': 0.34, '/': 0.42, x: 0.6, ':': 0.34 };

export interface GlyphFont {
  look: DigitLook;
  size: number;
  /** Of a digit: its advance less the gap that the screens use with this font. Other glyphs keep the same margin. */
  width: number;
  height: number;
  /** Further glyphs by name. */
  words?: Record<string, string>;
}

/** The sheet of a picture font: `0` to `9`, `add`, `sub`, `percent`, `dot`, `slash`, `x`, `colon` and its words. */
export function glyphSheet(name: string, { look, size, width, height, words }: GlyphFont): PictureRow[] {
  const advance = (characters: string) =>
    ADVANCES[characters] ?? (characters in DIGIT_GLYPHS ? DIGIT_ADVANCE : characters.length);
  return sheet(
    name,
    Object.entries({ ...DIGIT_GLYPHS, ...SIGN_GLYPHS, ...words }).map(([glyphName, characters]) => [
      glyphName,
      Math.round(width + (advance(characters) - DIGIT_ADVANCE) * size),
      height,
      glyph(characters, look, size),
    ]),
  );
}

/** A small tablet with a word. */
export const tablet =
  (word: string, material: Material = 'vermilion'): Painter =>
  (w, h) =>
    kit.tablet(w, h, word, material);

/** A band across the upper left corner; its middle lies at (0.35, 0.35) of the width. */
export const cornerRibbon =
  (word = '', material: Material = 'vermilion'): Painter =>
  (w) => {
    const [near, far] = [w * 0.42, w - 2];
    const ramp = MAT[material];
    const edges = `M1,${near}L${near},1M1,${far}L${far},1`;
    const words = kit.text(0, 0, word, {
      size: w * 0.26,
      carved: true,
      align: 'middle',
      color: '#fff0cf',
      outlineColor: ramp.line,
    });
    return (
      kit.form(
        kit.poly([
          [1, near],
          [near, 1],
          [far, 1],
          [1, far],
        ]),
        material,
        { shade: 3, edge: 1, rim: 0 },
      ) +
      line(edges, MAT.gold.light, 1.2) +
      kit.transformed(`translate(${w * 0.35} ${w * 0.35}) rotate(-45)`, words)
    );
  };

/** The slanted print of a seal, on what is claimed, bought or over. */
export const stamp =
  (words: string, material: Material = 'vermilion'): Painter =>
  (w, h) => {
    const { light, line: ink } = MAT[material];
    // Slanted, the print is 0.58 as high as the room is wide.
    const room = Math.min(w, (h - 4) / 0.58);
    const [a, b] = [room * 0.44, room * 0.19];
    const border = kit.tray(-a, -b, 2 * a, 2 * b, 6);
    const print =
      fill(border, ink, 'opacity=".7"') +
      line(border, light, 3.4) +
      line(kit.tray(5 - a, 5 - b, 2 * a - 10, 2 * b - 10, 4), light, 1.2) +
      kit.text(0, 0, words, {
        size: sizeToFit(words, 2 * a - 24, b * 1.3),
        carved: true,
        align: 'middle',
        color: light,
        outline: 0,
      });
    return at(w / 2, h / 2, kit.transformed('rotate(-14)', print));
  };

/** What stands in place of an empty list: a faint emblem over the words. */
export const nothing =
  (name: EmblemName, words: string, emblemY = 20, wordsY = 196): Painter =>
  (w) =>
    kit.translucent(0.5, at(w / 2 - 70, emblemY, kit.emblem(name, 'ash'), 1.4)) +
    kit.text(w / 2, wordsY, words, { size: 26, carved: true, align: 'middle', color: UI.dim, spacing: 4 });
