import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

const SIZE = { width: 92, height: 24 };

/** A word across the middle of an icon of the main screen: how its event stands. */
export class IconLabel extends Box {
  private readonly label = new Label().set({
    ...Label.OUTLINED,
    y: 3,
    width: SIZE.width,
    size: 18,
    textAlign: 'center',
  });

  constructor() {
    super();
    this.set({ ...SIZE, y: 26, touchable: false });
    this.add(new Image('bgSkin_json.bg_11_png', [5, 5, 2, 2]), SIZE);
    this.addChild(this.label);
  }

  set text(html: string) {
    this.label.htmlText = html;
  }
}
