/** Whether a finger may scroll along an axis; `auto` while the content is longer than the view. */
export type ScrollPolicy = 'on' | 'off' | 'auto';

/** Beyond an end the content follows the finger by this share. */
const RESISTANCE = 0.5;
/** A throw goes as far as it would in this time at its first speed. */
const GLIDE_MS = 400;
/** Stiffness of the spring at the ends, per millisecond. */
const SPRING = 0.014;
/** Speeds in pixels per millisecond. */
const REST_SPEED = 0.02;
const TOP_SPEED = 6;

/** The position along one axis of a scroller, and how a finger, a throw and the spring at the ends move it. */
export class ScrollAxis {
  position = 0;
  /** The position that shows the end of the content. */
  max = 0;
  /** Pixels per millisecond. */
  speed = 0;
  /** Whether a throw or the spring is at work. */
  moving = false;
  /** What the owner of the scroller chose; it goes before `usualPolicy`. */
  chosenPolicy: ScrollPolicy | undefined;
  usualPolicy: ScrollPolicy = 'auto';

  get policy(): ScrollPolicy {
    return this.chosenPolicy ?? this.usualPolicy;
  }

  get scrolls(): boolean {
    return this.policy === 'on' || (this.policy === 'auto' && this.max > 0);
  }

  clamp(position: number): number {
    return Math.min(Math.max(position, 0), this.max);
  }

  /** Content that shrinks takes the position along, unless that was put outside on purpose. */
  setMax(max: number): void {
    const wasInside = this.position <= this.max;
    this.max = Math.max(max, 0);
    if (wasInside) this.position = Math.min(this.position, this.max);
  }

  drag(by: number, bounces: boolean): void {
    const edge = this.clamp(this.position);
    const wanted = edge + (this.position - edge) / RESISTANCE + by;
    const inside = this.clamp(wanted);
    this.position = bounces ? inside + (wanted - inside) * RESISTANCE : inside;
  }

  /** Lets it glide on at a speed, or spring back from beyond an end. */
  release(speed: number): void {
    const outside = this.position !== this.clamp(this.position);
    this.speed = outside ? 0 : Math.min(Math.max(speed, -TOP_SPEED), TOP_SPEED);
    this.moving = outside || Math.abs(this.speed) > REST_SPEED;
  }

  halt(): void {
    this.speed = 0;
    this.moving = false;
  }

  step(ms: number, bounces: boolean): void {
    if (!this.moving) return;
    const edge = this.clamp(this.position);
    if (this.position === edge) this.glide(ms);
    else this.spring(edge, ms);
    const inside = this.clamp(this.position);
    const beyond = Math.abs(this.position - inside);
    if ((beyond > 0 && !bounces) || (beyond < 0.5 && Math.abs(this.speed) < REST_SPEED)) {
      this.position = inside;
      this.halt();
    }
  }

  private glide(ms: number): void {
    const left = Math.exp(-ms / GLIDE_MS);
    this.position += this.speed * GLIDE_MS * (1 - left);
    this.speed *= left;
  }

  /** A critically damped spring, solved exactly so that a long step cannot make it swing. */
  private spring(edge: number, ms: number): void {
    const offset = this.position - edge;
    const push = this.speed + SPRING * offset;
    const left = Math.exp(-SPRING * ms);
    this.position = edge + (offset + push * ms) * left;
    this.speed = (this.speed - SPRING * push * ms) * left;
  }
}
