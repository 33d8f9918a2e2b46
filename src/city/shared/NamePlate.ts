import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

const HEIGHT = 44;
const END = 22;
const TEXT_COLORS = { plain: 0xf3e4c2, jade: 0xfff0cf, vermilion: 0xfff0cf, closed: 0xb0a69a };

export type NamePlateLook = keyof typeof TEXT_COLORS;

/** The board with the name of a place on a map, as wide as the name and centred on its `x` and `y`. */
export class NamePlate extends Box {
  private readonly board = this.add(new Image('', [END, 0, 4, HEIGHT]), { percentWidth: 100, height: HEIGHT });
  private readonly caption = this.add(new Label(), { x: END + 8, y: 8, size: 24, bold: true, stroke: 2 });

  show(name: string, look: NamePlateLook): void {
    this.board.source = `mainCity_json.plate_${look}_png`;
    this.caption.set({ text: name, textColor: TEXT_COLORS[look] });
    const width = this.caption.width + 2 * this.caption.x;
    this.set({ width, height: HEIGHT, anchorOffsetX: width / 2, anchorOffsetY: HEIGHT / 2 });
  }
}
