import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';

const CARD_COUNT = 8;
/** Degrees from card to card: a little less than their share, which leaves the ring a gap. */
const CARD_ANGLE = 360 / CARD_COUNT - 1;
const CARD = { width: 120, height: 184, anchorOffsetX: 60, anchorOffsetY: 92 };
const AREA = { width: 700, height: 240 };
const SPIN = { speed: 30, ms: 2000, framesAtTop: 5 };

/** A ring of card backs that spins up and collapses. */
export class PubAnimateSubView extends BaseContainer {
  private cards: Image[];
  private drive: number;
  /** The ring's angle in degrees, kept from one play to the next, and what a frame adds to it. */
  private path_angel: number;
  private angel_increase: number;
  private ending: Cancellable | undefined;

  /** The faster the ring turns, the narrower it gets. */
  get speed(): number {
    return this.drive;
  }

  set speed(value: number) {
    this.drive = this.angel_increase = value;
  }

  play<O>(owner: O, callback: (this: O) => void): void {
    this.reset();
    this.playEffect();
    const finish = () => {
      callback.call(owner);
      this.resetEffect();
    };
    this.startTween<PubAnimateSubView>(this)
      .to({ speed: SPIN.speed }, SPIN.ms)
      .call(() => {
        this.ending = this.startFrameTimer(SPIN.framesAtTop, finish, 1);
      });
  }

  reset(): void {
    this.drive = 0;
    this.angel_increase = 1;
    stopTweens(this);
    this.ending?.cancel();
    this.resetEffect();
  }

  playEffect(): void {
    this.resetEffect();
    const back = () => this.add(new Image('pubSkin_json.cardBg_png', [60, 30, 4, 4]), CARD);
    this.cards = Array.from({ length: CARD_COUNT }, back);
    this.update();
  }

  resetEffect(): void {
    for (const card of this.cards.splice(0)) card.removeFromParent();
  }

  protected override configUI(): void {
    this.set({ ...AREA, touchable: false });
    this.cards = [];
    this.path_angel = 0;
    this.reset();
  }

  protected override active(): void {
    this.startFrameTimer(1, this.update);
  }

  protected override deActive(): void {
    this.reset();
  }

  private update(): void {
    const [x, y] = [AREA.width / 2, AREA.height / 2];
    const [halfWidth, halfHeight] = [x - 10 * this.drive, y - 4 * this.drive];
    for (const [index, card] of this.cards.entries()) {
      const angle = ((CARD_ANGLE * index + this.path_angel) * Math.PI) / 180;
      if (index === 0) this.path_angel = (this.path_angel + this.angel_increase) % 360;
      const nearness = (1 + Math.sin(angle)) / 2;
      card.move(x + halfWidth * Math.cos(angle), y + halfHeight * Math.sin(angle));
      card.set({ alpha: Math.min(0.5 + 0.7 * nearness, 1), scale: 0.5 + 0.5 * nearness });
    }
  }
}
