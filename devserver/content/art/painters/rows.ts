import type { Painter, PictureRow } from '../../types';
import { at } from '../svg';

/** The rows of one sheet from bare names: `btn_2` becomes `<name>_json.btn_2_png`; a name that ends in `_jpg` keeps it. */
export const sheet = (name: string, rows: readonly PictureRow[]): PictureRow[] =>
  rows.map(([picture, ...rest]) => [`${name}_json.${picture}${picture.endsWith('_jpg') ? '' : '_png'}`, ...rest]);

/** Scales a drawing of a known size to fit the picture, and centres it. */
export const fitted =
  (drawnWidth: number, drawnHeight: number, draw: () => string): Painter =>
  (w, h) => {
    const scale = Math.min(w / drawnWidth, h / drawnHeight);
    return at((w - drawnWidth * scale) / 2, (h - drawnHeight * scale) / 2, draw(), scale);
  };

/** Paints one over the other. */
export const layered =
  (...painters: Painter[]): Painter =>
  (w, h) =>
    painters.map((paint) => paint(w, h)).join('');

/** Keeps a margin free around a painter. */
export const inset =
  (margin: number, paint: Painter): Painter =>
  (w, h) =>
    at(margin, margin, paint(w - 2 * margin, h - 2 * margin));
