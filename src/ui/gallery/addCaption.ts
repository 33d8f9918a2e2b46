import type { Box } from '#engine';
import { Label } from '../widgets/Label';

/** Names the widget that a gallery page shows below this point. */
export function addCaption(page: Box, text: string, x: number, y: number): void {
  page.add(new Label(text), { x, y, size: 18, textColor: 0x8799b4 });
}
