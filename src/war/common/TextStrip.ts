import { Image } from '#core/lib/Image';
import { Box, type Grid } from '#engine';
import { Label } from '#ui/widgets/Label';

const TEXT_WIDTH = 320;

export interface StripLook {
  source?: string;
  grid: Grid;
  /** How much longer the strip is than its text. */
  margin: number;
  minLength?: number;
  size?: number;
  textY?: number;
}

/** A line of text on a strip that is as long as the text. Its origin is the middle of the upper edge. */
export class TextStrip extends Box {
  private readonly ground: Image;
  private readonly label: Label;

  constructor(private readonly look: StripLook) {
    super();
    const { source = '', grid, size = 20, textY = 4 } = look;
    this.ground = this.add(new Image(source, grid), { pivot: { x: 0.5, y: 0 } });
    this.label = this.add(new Label(), { x: -TEXT_WIDTH / 2, y: textY, width: TEXT_WIDTH, size, textAlign: 'center' });
    this.label.textColor = 0xdcdcdc;
  }

  get length(): number {
    return this.ground.width;
  }

  set source(value: string) {
    this.ground.source = value;
  }

  write(text: string): void {
    this.label.text = text;
    this.ground.width = Math.max(this.label.textWidth + this.look.margin, this.look.minLength ?? 0);
  }
}
