import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ImageFront } from '#ui/widgets/ImageFront';

const DIGIT_WIDTH = 14;
/** The middle of the badge's band. */
const MIDDLE = { x: 25, y: 25 };

/** The discount badge across the upper left corner of an item. */
export class MallZheItem extends Box {
  private readonly figure = new ImageFront();

  constructor() {
    super();
    this.touchable = false;
    this.add(new Image('mallSkin_json.zheFlag_png'));
    this.add(new Box(), { ...MIDDLE, rotation: -45 }).add(this.figure);
  }

  /** Without a discount it is hidden. */
  setData(cp: number): void {
    this.visible = cp > 0;
    if (!this.visible) return;
    const digits = this.figure.getNumTextClassList(Math.floor(cp), 'front_zhe');
    this.figure.setTextByClassName([...digits, 'front_zhe_json.zhe_png']);
    this.figure.move(-(digits.length * DIGIT_WIDTH) / 2 - 12, -13);
  }
}
