import { TweenLiteUtils } from '#core/lib/TweenLiteUtils';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { word } from './bossTexts';

/** The count takes at most so many frames. */
const FRAMES = 30;
const FLASH_MS = 400;

/** A centred line of words whose damage counts up from 0. */
export class HarmLine extends BaseContainer {
  private label: Label;
  private total: number;

  constructor(
    width: number,
    private readonly textSize: number,
    private readonly wording: 'totalHarm' | 'harm',
  ) {
    super();
    this.width = width;
  }

  setTotal(total: number): void {
    this.total = total;
    // A long number would run into the next general's. The line keeps the last one's size while it counts.
    this.label.size = this.textSize;
    this.draw(total);
    this.label.size = Math.min(this.textSize, Math.floor((this.textSize * this.width) / this.label.textWidth));
    this.draw(0);
  }

  countUp(done = () => {}): void {
    const step = Math.floor(this.total / FRAMES) + 1;
    const frames = Math.floor(this.total / step);
    let counted = 0;
    const finish = () => {
      this.draw(this.total);
      TweenLiteUtils.lighting(this.label, FLASH_MS);
      done();
    };
    const count = () => {
      counted += step;
      this.draw(counted);
      if (counted === frames * step) finish();
    };
    if (frames > 0) this.startFrameTimer(1, count, frames);
    else finish();
  }

  protected override configUI(): void {
    this.label = this.add(new Label(), { horizontalCenter: 0 });
  }

  protected override deActive(): void {
    TweenLiteUtils.removeBrightTween(this.label);
  }

  private draw(value: number): void {
    this.label.htmlText = word(this.wording, value);
  }
}
