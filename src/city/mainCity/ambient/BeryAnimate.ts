import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { type Box, distance, type Point, type Size, stopTweens, tween } from '#engine';
import { Effect } from '#ui/effect/Effect';
import { BerZerUtils, type PathPoint } from '#ui/util/BerZerUtils';
import { MainCityEffectConst } from './MainCityEffectConst';

const MS_PER_PIXEL = 9;
const PATH_POINTS = 20;
/** How far outside the area a bird is out of sight. */
const BIRD_SIZE = 48;

/** `from` plus a whole number, up to `to`. */
const random = (from: number, to: number) => Math.floor(Math.random() * (to - from + 1)) + from;
const around = (middle: number, spread: number) => middle + random(-spread, spread);

type Curve = (area: Size) => [start: Point, control: Point, end: Point];

const swoopFromAbove: Curve = ({ width: w, height: h }) => [
  { x: around(w / 5, w / 15), y: -BIRD_SIZE - random(0, h / 15) },
  { x: around((4 * w) / 5, w / 15), y: around((4 * h) / 5, h / 15) },
  { x: around(2 * w, w / 16), y: h / 2 - random(0, h / 15) },
];

const crossFromLeft: Curve = ({ width: w, height: h }) => [
  { x: -BIRD_SIZE + random(-w / 15, 0), y: h / 5 - random(0, h / 15) },
  { x: around(w / 2, w / 15), y: around(h / 2, h / 15) },
  { x: BIRD_SIZE + w + random(0, w / 16), y: h / 2 - random(0, h / 15) },
];

/** Cheaper for a whole flock than a tween of three properties by their names. */
function placeBetween(bird: Effect, from: PathPoint, to: PathPoint, share: number): void {
  bird.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
  bird.rotation = from.rotation + (to.rotation - from.rotation) * share;
}

/** Sends flocks of birds over a layer now and then. */
export class BeryAnimate {
  private readonly flying = new Set<Effect>();
  private layer: Box | undefined;
  private area: Size = { width: 0, height: 0 };

  static getInstance(): BeryAnimate {
    return singleton(BeryAnimate);
  }

  startBeryFly(layer = this.layer, width = this.area.width, height = this.area.height): void {
    this.layer = layer;
    this.area = { width, height };
    if (!layer) return;
    // Showing one for an instant fetches the clip before the first flock needs it.
    this.land(this.newBird(layer));
    this.armTimer();
  }

  /** Also drops a second flock that is still to come. */
  stopFly(): void {
    Timer.remove(this, this.checkBeryFlys);
    Timer.remove(this, this.takeOff);
    for (const bird of this.flying) this.land(bird);
    this.layer = undefined;
  }

  private armTimer(): void {
    const seconds = 5 * around(2, 1);
    Timer.add(seconds * Timer.SECOND, 0, this, this.checkBeryFlys);
  }

  private checkBeryFlys(): void {
    this.takeOff();
    if (Math.random() < 0.5) Timer.add(random(2, 4) * Timer.SECOND, 1, this, this.takeOff);
    this.armTimer();
  }

  /** Birds that are still in the air count towards the flock, so the sky never fills up. */
  private takeOff(): void {
    if (!this.layer) return;
    const size = around(9, 2);
    const curve = random(1, 2) === 1 ? swoopFromAbove : crossFromLeft;
    while (this.flying.size < size) {
      const [start, control, end] = curve(this.area);
      this.fly(this.newBird(this.layer), BerZerUtils.getBerZerPoints(PATH_POINTS, start, end, [control], true));
    }
  }

  private newBird(layer: Box): Effect {
    const bird = Effect.createEffect(MainCityEffectConst.BIRD);
    bird.randomStartFrame = true;
    bird.showEffect(0, 0, layer);
    return bird;
  }

  private fly(bird: Effect, path: readonly PathPoint[]): void {
    this.flying.add(bird);
    const flight = tween(bird).set(path[0]);
    for (let leg = 1; leg < path.length; leg++) {
      const [from, to] = [path[leg - 1], path[leg]];
      flight.run((share) => placeBetween(bird, from, to, share), MS_PER_PIXEL * distance(from, to));
    }
    flight.call(() => this.land(bird));
  }

  private land(bird: Effect): void {
    this.flying.delete(bird);
    stopTweens(bird);
    bird.reset();
  }
}
