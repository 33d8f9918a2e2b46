/*
 * Paints a missing picture's key on a coloured, framed canvas sized to fit the text.
 */
import { Bitmap } from '../picture/Bitmap';

const LINE_HEIGHT = 14;
const PADDING = 4;

/** A loud stand-in for a picture that does not exist, with its key written on it. */
export function drawPlaceholder(key: string): Bitmap {
  // Splits behind `_json` and drops the dot: `flags_json.green_png` gives two lines, `nothing_png`
  // one.
  const lines = key.split(/(?<=_json)\./);
  const width = Math.max(...lines.map((line) => line.length)) * 7.3 + 2 * PADDING;
  const height = lines.length * LINE_HEIGHT + 2 * PADDING;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  if (pen) {
    Object.assign(pen, { fillStyle: 'rgb(200 0 160 / 0.7)', strokeStyle: '#fff' }).fillRect(0, 0, width, height);
    // A canvas cuts its width to whole pixels, 88.3 to 88 for eleven characters, so the frame
    // follows the canvas.
    pen.strokeRect(0, 0, canvas.width, height);
    Object.assign(pen, { fillStyle: '#fff', font: '12px monospace', textBaseline: 'top' });
    for (const [row, line] of lines.entries()) pen.fillText(line, PADDING, PADDING + 1 + row * LINE_HEIGHT);
  }
  return Bitmap.from(canvas);
}
