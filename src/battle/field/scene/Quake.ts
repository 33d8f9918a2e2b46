import type { Point } from '#engine';
import { pictureRandom } from '../../pictureRandom';

/** The shaking of the field: as strong as the strongest of those who ask for it. */
export class Quake {
  private readonly strengths = new Map<object, number>();

  /** `strength` is in pixels. */
  start(source: object, strength: number): void {
    this.strengths.set(source, strength);
  }

  stop(source: object): void {
    this.strengths.delete(source);
  }

  reset(): void {
    this.strengths.clear();
  }

  /** How far the field is off its place in this frame. */
  nextOffset(): Point {
    const strength = Math.max(0, ...this.strengths.values());
    const jolt = () => (strength > 0 ? Math.round((2 * pictureRandom() - 1) * strength) : 0);
    return { x: jolt(), y: jolt() };
  }
}
