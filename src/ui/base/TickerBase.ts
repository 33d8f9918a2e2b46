import { Image } from '#core/lib/Image';
import { Box, Rect } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { RichLabel } from '../widgets/RichLabel';
import { BaseContainer } from './BaseContainer';

/** What differs from ticker to ticker. */
export interface TickerLook {
  width: number;
  height: number;
  /** Through which the texts run. */
  window: { x: number; width: number };
  textY: number;
  /** The time that a text takes, whatever its length. */
  ms: number;
}

/** A bar through which texts run one after the other. It leaves when none is left. */
export abstract class TickerBase extends BaseContainer {
  private label: RichLabel;
  private isRunning: boolean;

  protected abstract get look(): TickerLook;
  /** The first that waits, as marked-up text. */
  protected abstract get nextText(): string | undefined;
  /** That text has run. */
  protected abstract dropText(): void;

  /** Does nothing while a text runs. */
  showNotice(): void {
    if (this.isRunning) return;
    const text = this.nextText;
    if (text === undefined) {
      this.removeFromParent();
      return;
    }
    this.isRunning = true;
    this.label.set({ htmlText: text, x: this.look.window.width });
    this.startTween(this.label).to({ x: -this.label.textWidth }, this.look.ms).call(this.showNextNotice, this);
  }

  protected override configUI(): void {
    const { width, height, window, textY } = this.look;
    this.isRunning = false;
    this.set({ width, height });
    this.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), { width, height, alpha: 2 });
    const view = this.add(new Box(), { ...window, height, mask: new Rect(0, 0, window.width, height) });
    this.label = view.add(new RichLabel(), { y: textY });
    this.label.setLabeLStyle(0, 0, 20, ColorUtil.WHITE_NUM);
  }

  private showNextNotice(): void {
    this.isRunning = false;
    this.dropText();
    this.showNotice();
  }
}
