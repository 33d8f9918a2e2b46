import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

/** The dark plate with a site's name or countdown. */
export class SitePlate extends Box {
  readonly label: Label;

  constructor(textColor: number) {
    super();
    this.width = 200;
    this.add(new Image('interior_json.name_bg_png'), { horizontalCenter: 0, y: -2 });
    this.label = this.add(new Label(), { horizontalCenter: 0, y: 1, size: 20, textColor });
  }
}
