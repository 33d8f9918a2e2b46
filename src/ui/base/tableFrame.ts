// The strips above and below the lists of ranking and award panels.
import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { Label } from '../widgets/Label';

/** Where the panels' inner background begins. */
const LEFT = 25;

interface Strip {
  x?: number;
  y: number;
  width: number;
}

const addStrip = (panel: Box, place: Strip) =>
  panel.add(new Image('bgSkin_json.bg_15_png'), { x: LEFT, height: 34, ...place });

/** `dividers` and the keys of `headings` are x positions. */
export function addHeader(panel: Box, strip: Strip, dividers: number[], headings: Record<number, string>): void {
  addStrip(panel, strip);
  for (const x of dividers) panel.add(new Image('lineSkin_json.line_3_png'), { x, y: strip.y, height: 34 });
  for (const [x, text] of Object.entries(headings)) {
    panel.add(new Label(text), { x: Number(x), y: strip.y + 6, size: 22, textColor: 0xffffff });
  }
}

export function addFooter(panel: Box, strip: Strip, shadeY: number): void {
  const { x = LEFT, y, width } = strip;
  panel.add(new Image('bgSkin_json.bg_shade_png'), { x, y: shadeY, width, height: y - shadeY, touchable: false });
  addStrip(panel, strip);
}
