/*
 * Subclasses call startSpiral from their execute. It strikes the general, waits briefly, then lets
 * a ring of balls widen each frame until it reaches its full radius and fades. Placing comes
 * before checking in each frame, and both share the radius and the fading flag.
 */
import type { Point } from '#engine';
import { MapConst } from '../../MapConst';
import { SceneManager } from '../../SceneManager';
import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { tileAt } from '../tiles';
import { BallRing } from './BallRing';

const BURST = 40056;
const BALL = 40057;
const BALL_COUNT = 5;
/** Pixels a frame, at play rate 1. */
const GROWTH = 5;
const MAX_RADIUS = 7 * MapConst.TILE_WIDTH;
/**
 * Flattens the ring: at a radius of 100 pixels it reaches 100 sideways and 75 up and down.
 */
const SQUASH = 0.75;
const BALLS_AFTER_MS = 100;
const FADE_MS = 600;

/** Strikes the enemy general; balls then spiral out from him and strike each enemy that they cross once. */
export class SpiralPlayerBase extends BaseAttackPlayer {
  static override readonly effectIdList = [BURST, BALL, 40058];

  private radius = 0;
  private isFading = false;

  protected startSpiral(): void {
    this.aimAtEnemyGeneral();
    const { x, y, pixelPos } = this.gTarget;
    // Worked out once, so the spiral stays where it began even if the general moves.
    const centre = { x: pixelPos.x + this.bodyOffset, y: pixelPos.y };
    // This also enters him as struck, so the balls pass over him later.
    this.requestCalc(this.notYetStruck([this.target.id]));
    this.effects.show(BURST, 'depth', { x, y: y + 1 });
    this.setTimeout(() => {
      const ring = new BallRing(this.effects, BALL, BALL_COUNT);
      this.place(ring, centre, SceneManager.getInstance().rate);
      this.everyFrame((rate) => this.check(this.place(ring, centre, rate)));
    }, BALLS_AFTER_MS);
  }

  private place(ring: BallRing, centre: Point, rate: number): Point[] {
    const places = ring.place(centre, { x: this.radius, y: SQUASH * this.radius }, rate);
    this.radius += GROWTH * rate;
    // Placing goes on during the fade, so the flag keeps the fade from being started again each
    // frame.
    if (this.radius >= MAX_RADIUS && !this.isFading) {
      this.isFading = true;
      this.fadeOut(FADE_MS);
    }
    return places;
  }

  private check(places: readonly Point[]): void {
    if (this.isFading) return;
    for (const place of places) {
      // Asked ball by ball: a unit under two balls in one frame is entered by the first and left
      // out for the second.
      const ids = this.notYetStruck(this.enemiesOn([tileAt(place)]));
      if (ids.length > 0) this.requestCalc(ids);
    }
  }
}
