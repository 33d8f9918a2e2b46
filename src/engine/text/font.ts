import fontUrl from './font/game-sans.woff2?url';

const FAMILY = 'GameSans';
const LOAD_ATTEMPTS = 3;
/** Large enough that the browser's rounding of widths does not count. */
const MEASURE_SIZE = 1000;

/** The baseline, in sizes below the top of a line: there a Chinese character fills a square of its size. */
export const BASELINE = 0.88;

/** Chinese, Japanese and Korean characters and their punctuation, all exactly one size wide. */
export const FULL_WIDTH = /^[\u2e80-\u9fff\uac00-\ud7af\uf900-\ufaff\ufe30-\ufe4f\uff01-\uff60\u{20000}-\u{3ffff}]/u;

/** The screens leave half a size for a digit; the font's digits are a tenth wider and are drawn narrowed. */
const DIGIT = /^\d$/;
const DIGIT_WIDTH = 0.5;

const widths = new Map<string, number>();
let ruler: CanvasRenderingContext2D | undefined;

export function cssFont(size: number, bold = false): string {
  return `${bold ? 'bold ' : ''}${size}px ${FAMILY}, sans-serif`;
}

/** A canvas kept in main memory, where it outlives a lost GL context and is quick to read. */
export function createPen(side: number): CanvasRenderingContext2D {
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const pen = canvas.getContext('2d', { willReadFrequently: true });
  if (!pen) throw new Error('No 2D canvas');
  return pen;
}

/** Loads the one font. If it will not come, the game goes on in a font of the device. */
export async function loadFont(attempts = LOAD_ATTEMPTS): Promise<void> {
  try {
    document.fonts.add(await new FontFace(FAMILY, `url("${fontUrl}")`).load());
    widths.clear();
    ruler = undefined;
  } catch (error) {
    if (attempts > 1) return loadFont(attempts - 1);
    reportError(error);
  }
}

/** How far a character moves the pen, in sizes. Bold takes no more room. */
export function advanceOf(char: string): number {
  let width = widths.get(char);
  if (width === undefined) {
    width = FULL_WIDTH.test(char) ? 1 : DIGIT.test(char) ? DIGIT_WIDTH : measure(char);
    widths.set(char, width);
  }
  return width;
}

/** The horizontal scale at which a character is drawn. */
export function squeezeOf(char: string): number {
  return DIGIT.test(char) ? DIGIT_WIDTH / measure(char) : 1;
}

function measure(char: string): number {
  ruler ??= Object.assign(createPen(1), { font: cssFont(MEASURE_SIZE) });
  return ruler.measureText(char).width / MEASURE_SIZE;
}
