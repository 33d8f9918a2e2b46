import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';

/** A centred line in the column of the boss screen that holds the challenge. */
export const COLUMN_LINE = { width: 432, size: 24, textAlign: 'center', lineSpacing: 8 } as const;
export const BAR_HEIGHT = 24;

/** `fill` is a bar picture of the sheet `progress`. */
export function addBar(
  parent: Box,
  fill: 'bar_2' | 'bar_3',
  { width, ...corner }: { x: number; y: number; width: number },
  labelType = ProgressLabelType.NONE,
): UIProgressBar {
  const track = stretched('barTrack').set({ width, height: BAR_HEIGHT });
  const bar = new Image(`progress_json.${fill}_png`, [10, 8, 10, 8]).set({ x: 3, y: 3, height: BAR_HEIGHT - 6 });
  return parent.add(new UIProgressBar(bar, track, labelType), corner);
}
