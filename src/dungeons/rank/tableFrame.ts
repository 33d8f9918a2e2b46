// The strips above and below the lists of the rank panels.
import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

/**
 * The strips and the shade share this left edge.
 */
const LEFT = 25;

interface Strip {
  y: number;
  width: number;
}

/**
 * `place` supplies the y and the width; the height of 34 is the one the dividers repeat.
 */
const addStrip = (panel: Box, place: Strip) =>
  panel.add(new Image('bgSkin_json.bg_15_png'), { x: LEFT, height: 34, ...place });

/** `dividers` and the keys of `headings` are x positions. */
export function addHeader(panel: Box, strip: Strip, dividers: number[], headings: Record<number, string>): void {
  // Goes in first, so that the dividers and the texts lie on top of it.
  addStrip(panel, strip);
  for (const x of dividers) panel.add(new Image('lineSkin_json.line_3_png'), { x, y: strip.y, height: 34 });
  // Object keys come back as strings, hence the `Number` below.
  for (const [x, text] of Object.entries(headings)) {
    panel.add(new Label(text), { x: Number(x), y: strip.y + 6, size: 22, textColor: 0xffffff });
  }
}

export function addFooter(panel: Box, strip: Strip, shadeY: number): void {
  // The shade fills the gap down to the strip: for a strip at 580 and a `shadeY` of 545 it is 35
  // high. It ignores touches, so the list under it still receives them.
  const shade = { x: LEFT, y: shadeY, width: strip.width, height: strip.y - shadeY, touchable: false };
  panel.add(new Image('bgSkin_json.bg_shade_png'), shade);
  addStrip(panel, strip);
}
