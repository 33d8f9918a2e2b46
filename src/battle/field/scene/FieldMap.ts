import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, Picture } from '#engine';
import { MapConst } from '../../MapConst';

const { MAP_WIDTH: width, MAP_HEIGHT: height } = MapConst;

/** The picture of the battlefield. For a taller stage and for a quake, sky and ground go on above and below it. */
export class FieldMap extends Box {
  /** The picture's top row, stretched. */
  private readonly sky = this.add(new Picture(), { y: -height, width, height });
  /** Its bottom row. */
  private readonly foreground = this.add(new Picture(), { y: height, width, height });
  private readonly picture = this.add(new Image(), { width, height });

  constructor() {
    super();
    this.picture.addEventListener(Picture.READY, this.extend, this);
  }

  show(pictureId: number): void {
    this.picture.source = UrlManager.getFightSceneFrontMapURL(pictureId);
  }

  reset(): void {
    this.picture.source = '';
    this.extend();
  }

  private extend(): void {
    const { bitmap } = this.picture;
    this.sky.bitmap = bitmap?.cut(0, 0, bitmap.width, 1) ?? null;
    this.foreground.bitmap = bitmap?.cut(0, bitmap.height - 1, bitmap.width, 1) ?? null;
  }
}
