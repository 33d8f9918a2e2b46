import { Image } from '#core/lib/Image';
import type { Box, ListCell } from '#engine';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';

const WIDTH = 891;

/** Gives a welfare page its list of rows, between a heading and a line that says what they are for. */
export function addPageList<C extends ListCell>(page: Box, row: new () => C, heading: string, rule: string) {
  const centred = { width: WIDTH, textAlign: 'center', touchable: false } as const;
  page.add(new Image('signIn_json.heading_png'), { x: 245, y: 84 });
  page.add(new Label(heading), { ...centred, y: 88, size: 22, textColor: 0xf3e4c2 });
  page.add(new Label(rule), { ...centred, y: 630, size: 22, textColor: 0xa58d70 });
  return page.add(new ZorScroller(row, WIDTH, 492), { y: 117 });
}
