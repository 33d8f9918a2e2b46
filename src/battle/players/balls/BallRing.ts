import type { Point } from '#engine';
import type { FightEffect } from '../../effects/FightEffect';
import { MapConst } from '../../MapConst';
import type { CastEffects } from '../CastEffects';
import { range } from '../tiles';

/** A frame, at play rate 1. */
const TURN_DEGREES = 6;

/** Balls at even distances on a turning ellipse. */
export class BallRing {
  /** The half-axes of the ring around a general. */
  static readonly ORBIT = { x: 2 * MapConst.TILE_WIDTH, y: 1.5 * MapConst.TILE_HEIGHT };

  private readonly balls: readonly FightEffect[];
  private angle = 0;

  constructor(effects: CastEffects, effectId: number, count: number) {
    this.balls = range(count).map(() => effects.keep(effectId, 'depth', { x: 0, y: 0 }));
  }

  /** Places the balls and turns the ring on for the next time. Returns their places. */
  place(centre: Point, halfAxes: Point, rate: number): Point[] {
    const places = this.balls.map((ball, index) => {
      const radians = ((this.angle + (360 * index) / this.balls.length) * Math.PI) / 180;
      const place = { x: centre.x + halfAxes.x * Math.cos(radians), y: centre.y + halfAxes.y * Math.sin(radians) };
      ball.set(place);
      return place;
    });
    this.angle += TURN_DEGREES * rate;
    return places;
  }
}
