import { Ease, Rect, stopTweens } from '#engine';
import { BaseContainer } from '../base/BaseContainer';
import { AnimationMc } from './AnimationMc';

/** How long a roll takes at speed 1. */
const ROLL_MS = 600;

/** A whole number whose digits roll to each new value. It is as wide as its digits from the moment they are set. */
export class NumberSlotMachine extends BaseContainer {
  private number: number;
  private rollMs: number;
  /** One for each digit, the units first. */
  private strips: AnimationMc[];

  /** The cell is the room of one digit of the glyph sheet. */
  constructor(
    private readonly sheet = 'front_fight',
    private readonly cellWidth = 17,
    private readonly cellHeight = 28,
  ) {
    super();
    this.strips = [];
    this.height = cellHeight;
    this.touchable = false;
    this.setValue(0, 1, false);
  }

  /** The value last set, also while the digits still roll. */
  get value(): number {
    return this.number;
  }

  /** Speed 2 takes half the time. A roll asked for off the stage waits for the stage. */
  setValue(value: number, speed = 1, animate = true): void {
    this.number = Math.max(Math.floor(value) || 0, 0);
    this.rollMs = speed > 0 ? ROLL_MS / speed : 0;
    this.setDigitCount(String(this.number).length);
    if (!animate) this.roll(0);
    else if (this.onStage) this.roll(this.rollMs);
  }

  protected override active(): void {
    this.roll(this.rollMs);
  }

  protected override deActive(): void {
    this.roll(0);
  }

  private setDigitCount(count: number): void {
    const { sheet, cellWidth, cellHeight, strips } = this;
    for (const strip of strips.splice(count)) {
      stopTweens(strip);
      strip.removeFromParent();
    }
    while (strips.length < count) strips.push(this.add(new AnimationMc(sheet, cellWidth, cellHeight)));
    for (const [place, strip] of strips.entries()) strip.x = (count - 1 - place) * cellWidth;
    this.width = count * cellWidth;
  }

  private roll(ms: number): void {
    const digits = [...String(this.number)].reverse().map(Number);
    const rolling = new Set<AnimationMc>();
    for (const [place, strip] of this.strips.entries()) {
      const y = -digits[place] * this.cellHeight;
      const rest = () => {
        strip.y = y;
        strip.showOnly(digits[place]);
        rolling.delete(strip);
        // A mask costs draw calls, and the fighting power is on the screen all the time.
        if (rolling.size === 0) this.mask = null;
      };
      stopTweens(strip);
      if (ms > 0 && strip.y !== y) {
        rolling.add(strip);
        strip.showOnly();
        this.mask = new Rect(0, 0, this.width, this.cellHeight);
        this.startTween(strip).to({ y }, ms, Ease.quadOut).call(rest);
      } else rest();
    }
  }
}
