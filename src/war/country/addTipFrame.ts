import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';

/** The ground of a tip, which follows its height, and the title on a ribbon. */
export function addTipFrame(tip: Box, width: number, title: string): void {
  tip.add(stretched('panel'), { percentWidth: 100, percentHeight: 100, inLayout: false });
  tip.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { x: 18, y: 11, width: width - 36 });
  tip.add(new Label(title), { y: 22, width, size: 24, textAlign: 'center', touchable: false });
}
