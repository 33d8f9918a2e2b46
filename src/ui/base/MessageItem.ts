import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { Box, stopTweens } from '#engine';
import { Label } from '../widgets/Label';

const WIDTH = 706;
const HEIGHT = 44;

/** One line of `Message`. */
export class MessageItem extends Box {
  static readonly WIDTH = WIDTH;
  static readonly HEIGHT = HEIGHT;
  static readonly CACHE_POOL = new Pool(() => new MessageItem());

  /** Where it rests while it is the newest line. */
  firstRestY = 0;
  private readonly bg = this.add(new Image(), { width: WIDTH, height: HEIGHT, alpha: 2.5 });
  private readonly rules = [-2, 37].map((y) => this.add(new Image(), { y, width: WIDTH, alpha: 1.7 }));
  private readonly label = this.add(new Label(), { y: 8, width: WIDTH, size: 24, textAlign: 'center' });

  /** A line whose pictures come from one sheet, or else from the game's own. */
  static getMessageItem(sheet?: string): MessageItem {
    const item = MessageItem.CACHE_POOL.take();
    item.touchable = false;
    item.bg.source = `${sheet ?? 'bgSkin_json'}.bg_11_png`;
    for (const rule of item.rules) rule.source = `${sheet ?? 'lineSkin_json'}.line_1_png`;
    return item;
  }

  /** What it says, without the markup. */
  get text(): string {
    return this.label.text;
  }

  setText(html: string, color: number, showBg: boolean): void {
    this.label.set({ textColor: color, htmlText: html });
    this.bg.visible = showBg;
  }

  /** Takes the line off its parent and puts it into the pool. */
  reset(): void {
    stopTweens(this);
    this.removeFromParent();
    MessageItem.CACHE_POOL.release(this);
  }
}
