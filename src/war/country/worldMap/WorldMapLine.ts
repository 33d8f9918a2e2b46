import { Pool } from '#core/lib/Pool';
import { Shape } from '#engine';

const WIDTH = 3;

/** A road between two cities. It is drawn straight down from its origin, and turned towards its end. */
export class WorldMapLine extends Shape {
  private static readonly pool = new Pool(() => new WorldMapLine());

  static getLine(): WorldMapLine {
    return WorldMapLine.pool.take();
  }

  drawLine(length: number, color: number): void {
    this.clear().rect(-WIDTH / 2, 0, WIDTH, length, { fill: color });
  }

  /** Takes the line off its parent, free for its next user. */
  reset(): void {
    this.removeFromParent();
    this.resetLook();
    WorldMapLine.pool.release(this);
  }
}
