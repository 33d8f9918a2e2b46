import { Resvg } from '@resvg/resvg-js';
import { svg } from './svg';

// All lettering is outlined by the kit, so the renderer needs no fonts.
const render = (width: number, height: number, body: string) =>
  new Resvg(svg(width, height, body), { font: { loadSystemFonts: false } }).render();

/** Draw nothing more than twice the picture's size outside it: the renderer then aborts the whole process. */
export const renderPng = (width: number, height: number, body: string): Buffer => render(width, height, body).asPng();

/** Premultiplied red, green, blue and alpha, row by row. */
export const renderPixels = (width: number, height: number, body: string): Buffer => render(width, height, body).pixels;
