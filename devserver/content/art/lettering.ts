/*
 * Turns strings into SVG path outlines, so the picture does not depend on fonts installed where it
 * is shown. `text` measures the words to find their left edge, lays the glyphs out from there and
 * paints the result, over a wider stroke if asked. Measuring and laying out must get the same
 * size, typeface and spacing, or aligned text drifts. `digits` adds a two-coloured fill on top of
 * `text`.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { UI } from './colour';
import { each, fade, fill, round2 } from './svg';
import { type Contour, type ContourPoint, TrueTypeFont } from './TrueTypeFont';

const FILES = {
  carved: '@expo-google-fonts/noto-serif-sc/700Bold/NotoSerifSC_700Bold.ttf',
  label: '@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf',
  bold: '@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf',
};
export type Typeface = keyof typeof FILES;

/**
 * Filled on first use, so each font file is read and parsed once at most, and a missing package
 * fails at the first text drawn, not on import.
 */
const fonts: Partial<Record<Typeface, TrueTypeFont>> = {};

function fontOf(typeface: Typeface): TrueTypeFont {
  fonts[typeface] ??= new TrueTypeFont(readFileSync(createRequire(import.meta.url).resolve(FILES[typeface])));
  return fonts[typeface];
}

export function textWidth(words: string, size: number, typeface: Typeface = 'label', spacing = 0): number {
  const font = fontOf(typeface);
  // Starting at minus `spacing` cancels the gap after the last character: three advances of 10 px
  // with spacing 2 give 34. Spreading the string keeps surrogate pairs whole.
  return [...words].reduce(
    (width, character) => width + (font.glyph(character).advance / font.unitsPerEm) * size + spacing,
    -spacing,
  );
}

/**
 * TrueType leaves out an on-curve point that lies midway between two control points, so it is put
 * back here. On A, off B, off C, on D becomes a curve by B to the middle of B and C, then one by C
 * to D. The contour needs at least one point.
 */
function contourPath(contour: Contour, place: (point: ContourPoint) => string): string {
  const between = (a: ContourPoint, b: ContourPoint): ContourPoint => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2, true];
  // The path has to begin on the curve: the points are rotated to an on-curve one, or a midpoint
  // is made if there is none.
  const start = contour.findIndex(([, , onCurve]) => onCurve);
  const points =
    start < 0
      ? [between(contour[0], contour[contour.length - 1]), ...contour]
      : [...contour.slice(start), ...contour.slice(0, start)];
  let path = `M${place(points[0])}`;
  for (let i = 1; i < points.length; i++) {
    const point = points[i];
    const next = points[(i + 1) % points.length];
    if (point[2]) path += `L${place(point)}`;
    else {
      path += `Q${place(point)} ${place(next[2] ? next : between(point, next))}`;
      // That point was already used as the end of this curve.
      if (next[2]) i++;
    }
  }
  return `${path}Z`;
}

function textPath(
  left: number,
  baseline: number,
  words: string,
  size: number,
  typeface: Typeface,
  spacing: number,
): string {
  const font = fontOf(typeface);
  const scale = size / font.unitsPerEm;
  let pen = left;
  return each([...words], (character) => {
    const { contours, advance } = font.glyph(character);
    const path = each(contours, (contour) =>
      contourPath(contour, ([x, y]) => `${round2(pen + x * scale)},${round2(baseline - y * scale)}`),
    );
    // Must stay the same step as in `textWidth`.
    pen += (advance / font.unitsPerEm) * size + spacing;
    return path;
  });
}

export interface TextOptions {
  size?: number;
  color?: string;
  align?: 'start' | 'middle' | 'end';
  /** Serif lettering, for titles, buttons and captions. */
  carved?: boolean;
  /**
   * Ignored when `carved` is set.
   */
  bold?: boolean;
  /** Width of the dark stroke behind the glyphs; half of it shows. */
  outline?: number;
  outlineColor?: string;
  spacing?: number;
  attributes?: string;
}

/** One line of text as outlines; y is the middle of the glyphs. */
export function text(x: number, y: number, words: string | number, options: TextOptions = {}): string {
  const {
    size = 22,
    color = UI.text,
    align = 'start',
    outline = 3,
    outlineColor = UI.ink,
    spacing = 0,
    attributes = '',
  } = options;
  const typeface = options.carved ? 'carved' : options.bold ? 'bold' : 'label';
  // With x 100 and a width of 60, `middle` starts at 70 and `end` at 40.
  const left = x - textWidth(String(words), size, typeface, spacing) * { start: 0, middle: 0.5, end: 1 }[align];
  // Font outlines stand on a baseline, so it is set 0.37 of the size below the wanted middle.
  const path = textPath(left, y + size * 0.37, String(words), size, typeface, spacing);
  const stroke = `stroke="${outlineColor}" stroke-width="${round2(outline)}" stroke-linejoin="round" ${attributes}`;
  return (outline ? fill(path, outlineColor, stroke) : '') + fill(path, color, attributes);
}

/** A word as on a plate: brush strokes around the middle, with a dark edge. */
export const carved = (x: number, y: number, words: string, size: number, color: string = UI.cream) =>
  text(x, y, words, { size, carved: true, align: 'middle', color, outline: 4 });

/** Upper half, lower half, outline. */
const DIGIT = {
  gold: ['#fff3c4', '#e0a53c', '#3a1c05'],
  white: ['#ffffff', '#d8cbb4', '#1a0f0a'],
  green: ['#e0ffd6', '#4cc66a', '#06240f'],
  red: ['#ffd9b8', '#e14a30', '#2c0604'],
  black: ['#fff6dd', '#ffd88a', '#1c0d05'],
};
export type DigitLook = keyof typeof DIGIT;

export interface DigitOptions extends Pick<TextOptions, 'size' | 'align' | 'spacing'> {
  look?: DigitLook;
}

/** Carved lettering in two flat halves, for numbers and titles on pictures. */
export function digits(x: number, y: number, words: string | number, options: DigitOptions = {}): string {
  const { size = 24, look = 'gold', align, spacing = -0.5 } = options;
  const [upper, lower, outlineColor] = DIGIT[look];
  // The stops almost touch, which gives a hard edge halfway down instead of a blend. `definition`
  // has to be output along with the text that uses `color`.
  const [definition, color] = fade([
    [0.5, upper],
    [0.51, lower],
  ]);
  return (
    definition +
    text(x, y, words, { size, color, align, carved: true, outlineColor, outline: Math.max(3, size * 0.17), spacing })
  );
}
