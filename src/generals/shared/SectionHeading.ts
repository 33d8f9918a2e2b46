import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

/** A gold word, and a line from it to the end of its section. */
export class SectionHeading extends Box {
  constructor(text: string, width: number) {
    super();
    this.touchable = false;
    const label = this.add(new Label(text), { size: 22, bold: true, textColor: 0xf0c868 });
    const x = label.width + 8;
    this.add(new Image('lineSkin_json.line_2_png', [40, 0, 51, 0]), { x, y: 11, width: width - x });
  }
}
