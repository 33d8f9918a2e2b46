import { Image } from '#core/lib/Image';
import { Ease, stopTweens, type Timeout, type Tween } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { TravelActRollAwardVo } from './TravelActRollAwardVo';
import { TravelActRollItem } from './TravelActRollItem';

const CENTRE = { x: 515, y: 260 };
const RADIUS = 152;
const PRIZES = 8;
/** Between one prize and the next, clockwise from the top. */
const STEP = 360 / PRIZES;
const TURNS = 5 * 360;
const SPIN_MS = 4000;
const SKIPPED_MS = 10;
/** The won prize is looked at before its award comes. */
const PAUSE_MS = 400;

const angleOf = (index: number) => STEP * (index - 1);

function placeOf(place: number) {
  const angle = (STEP * place * Math.PI) / 180;
  return { x: CENTRE.x + RADIUS * Math.sin(angle), y: CENTRE.y - RADIUS * Math.cos(angle) };
}

/** Eight prizes around an arrow, which spins to the one that was drawn. */
export class TravelWheel extends BaseContainer {
  private gItemList: TravelActRollItem[];
  private gImgRoll: Image;
  private spinning: Tween | undefined;
  private pause: Timeout | undefined;

  /** Until the won prize has been looked at. */
  get isTurning(): boolean {
    return Boolean(this.spinning?.live || this.pause?.live);
  }

  /** By their numbers. */
  setPrizes(prizes: readonly TravelActRollAwardVo[]): void {
    for (const [place, item] of this.gItemList.entries()) item.setData(prizes[place]);
  }

  /** The prizes come out of the middle, one after the other. */
  playTweenAward(): void {
    for (const [place, item] of this.gItemList.entries()) {
      stopTweens(item);
      this.startTween(item)
        .set({ ...CENTRE, scale: 0.2 })
        .wait(50 * place)
        .to({ ...placeOf(place), scale: 1 }, 300, Ease.backOut);
    }
  }

  /** Turns the arrow to a prize, and calls back a moment after that has been won. A later draw takes the place of one. */
  turnTo(index: number, isSkipped: boolean, done: () => void): void {
    this.spinning?.cancel();
    this.pause?.cancel();
    const end = TURNS + angleOf(index);
    const turn = (share: number) => {
      this.gImgRoll.rotation = share * end;
      this.onChange();
    };
    turn(0);
    this.spinning = this.startTween(this.gImgRoll)
      .run(turn, isSkipped ? SKIPPED_MS : SPIN_MS, isSkipped ? Ease.linear : Ease.circOut)
      .call(() => {
        this.gItemList[index - 1]?.playTween();
        this.pause = this.startTimeout(PAUSE_MS, done);
      });
  }

  /** Leaves the arrow on a prize. */
  pointTo(index: number): void {
    this.gImgRoll.rotation = angleOf(index);
  }

  protected override configUI(): void {
    this.gItemList = Array.from({ length: PRIZES }, (_, place) => this.add(new TravelActRollItem(), placeOf(place)));
    this.gImgRoll = this.add(new Image('travelActivity_json.arrow_png'), { ...CENTRE, touchable: false });
    this.gImgRoll.set({ anchorOffsetX: 45, anchorOffsetY: 110 });
  }

  /** Lights the prize under the arrow. */
  private onChange(): void {
    const under = Math.floor((this.gImgRoll.rotation + STEP / 2) / STEP) % PRIZES;
    for (const [place, item] of this.gItemList.entries()) item.showLight(place === under);
  }
}
