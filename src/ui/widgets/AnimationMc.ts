import { Image } from '#core/lib/Image';
import { Box } from '#engine';

const FRAMES = 10;

/** A vertical strip of the pictures 0 to 9 of a sheet, each centred in its cell. It shows once all ten are in. */
export class AnimationMc extends Box {
  private readonly group = this.add(new Box(), { touchable: false, visible: false });
  private readonly pictures: Image[];

  constructor(
    sheet: string,
    private readonly cellWidth: number,
    private readonly cellHeight: number,
  ) {
    super();
    this.width = cellWidth;
    this.height = FRAMES * cellHeight;
    this.touchEnabled = false;
    this.pictures = Array.from({ length: FRAMES }, (_, digit) => new Image(`${sheet}_json.${digit}_png`));
    for (const picture of this.pictures) this.group.add(picture).once(Image.RES_READY, this.showIfLoaded, this);
    this.showIfLoaded();
  }

  /** Without a digit, all ten show. */
  showOnly(shown?: number): void {
    for (const [digit, picture] of this.pictures.entries()) picture.visible = shown === undefined || digit === shown;
  }

  private showIfLoaded(): void {
    if (this.group.visible || !this.pictures.every((picture) => picture.hasRes)) return;
    const { cellWidth, cellHeight } = this;
    for (const [digit, picture] of this.pictures.entries()) {
      picture.move((cellWidth - picture.width) / 2, cellHeight * digit + Math.floor((cellHeight - picture.height) / 2));
    }
    this.group.visible = true;
  }
}
