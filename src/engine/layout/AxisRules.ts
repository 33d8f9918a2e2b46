/** How a box is tied to its parent along one axis. NaN means not set. */
export class AxisRules {
  start = Number.NaN;
  end = Number.NaN;
  center = Number.NaN;
  percent = Number.NaN;

  get places(): boolean {
    return isSet(this.start) || isSet(this.end) || isSet(this.center);
  }

  /** The length the rules give in a parent of length `room`; NaN when they leave it to the box. */
  length(room: number): number {
    if (isSet(this.start) && isSet(this.end)) return Math.max(room - this.start - this.end, 0);
    return (room * this.percent) / 100;
  }

  /** Where a box of that length begins; NaN when the rules leave it where it is. */
  position(room: number, length: number): number {
    // Whole pixels keep text and thin lines sharp.
    if (isSet(this.center)) return Math.round((room - length) / 2 + this.center);
    return isSet(this.start) ? this.start : room - this.end - length;
  }

  /** The room a parent needs for a box that now lies at `position`. */
  roomFor(position: number, length: number): number {
    if (isSet(this.center)) return length + 2 * Math.abs(this.center);
    return this.places ? (this.start || 0) + length + (this.end || 0) : position + length;
  }
}

export function isSet(value: number): boolean {
  return !Number.isNaN(value);
}
