import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

/** The strip above a ranking, with a heading centred over each of its columns; gives the headings. */
export function addColumnHeads(
  panel: Box,
  { x, y, width }: { x: number; y: number; width: number },
  columns: readonly { x: number; width: number }[],
  headings: readonly string[],
): Label[] {
  panel.add(new Image('bgSkin_json.bg_15_png'), { x, y, width, height: 34 });
  return columns.map((column, index) => {
    const place = { x: x + column.x, y: y + 7, width: column.width };
    return panel.add(new Label(headings[index]), { ...place, size: 20, textAlign: 'center' });
  });
}
