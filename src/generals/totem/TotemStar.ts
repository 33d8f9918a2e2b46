import { Image } from '#core/lib/Image';
import { Box } from '#engine';

/** One star of the totem: an empty socket, and over it the star once it is reached. */
export class TotemStar extends Box {
  private readonly star: Image;

  constructor(isLit = false) {
    super();
    this.add(new Image('masterLink_json.totem_2_png'));
    this.star = this.add(new Image('masterLink_json.totem_3_png'), { visible: isLit });
  }

  set isLit(value: boolean) {
    this.star.visible = value;
  }
}
