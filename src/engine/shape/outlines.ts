import type { Point } from '../geometry/Point';

const RADIANS = Math.PI / 180;
/** How far, in pixels, a chord may lie from the arc it stands for. */
const TOLERANCE = 0.08;

/** How many chords make a whole circle look round; a multiple of four, so that it reaches its radius on both axes. */
function chordsOfCircle(radius: number): number {
  return 4 * Math.max(Math.ceil((Math.PI / 4) * Math.sqrt(radius / (2 * TOLERANCE))), 2);
}

function arc(center: Point, radiusX: number, radiusY: number, from: number, sweep: number, chords: number): Point[] {
  const points: Point[] = [];
  for (let i = 0; i <= chords; i++) {
    const angle = (from + (sweep * i) / chords) * RADIANS;
    points.push({ x: center.x + Math.cos(angle) * radiusX, y: center.y + Math.sin(angle) * radiusY });
  }
  return points;
}

export function ellipseOutline(center: Point, radiusX: number, radiusY: number): Point[] {
  if (!(radiusX > 0 && radiusY > 0)) return [];
  return arc(center, radiusX, radiusY, 0, 360, chordsOfCircle(Math.max(radiusX, radiusY)));
}

/** The centre comes first. All but narrow sectors have the same number of points, so a sweeping pie keeps its batch. */
export function sectorOutline(center: Point, radius: number, from: number, to: number): Point[] {
  if (Math.abs(to - from) >= 360) return ellipseOutline(center, radius, radius);
  if (!(radius > 0) || from === to) return [];
  // Chords shorter than the softened edge would fold over at the corners, and show as bright dots along the sides.
  const arcPixels = Math.ceil(Math.abs(to - from) * RADIANS * radius);
  return [center, ...arc(center, radius, radius, from, to - from, Math.min(chordsOfCircle(radius), arcPixels))];
}

export function roundRectOutline(x: number, y: number, width: number, height: number, radius: number): Point[] {
  const [left, top, right, bottom] = [x + radius, y + radius, x + width - radius, y + height - radius];
  const centers = [
    { x: right, y: bottom },
    { x: left, y: bottom },
    { x: left, y: top },
    { x: right, y: top },
  ];
  return centers.flatMap((center, i) => arc(center, radius, radius, i * 90, 90, chordsOfCircle(radius) / 4));
}

/** The four corners of a straight line with square ends. */
export function lineOutline(from: Point, to: Point, width: number): Point[] {
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  if (!(length > 0 && width > 0)) return [];
  const dx = ((from.y - to.y) / length) * (width / 2);
  const dy = ((to.x - from.x) / length) * (width / 2);
  return [
    { x: from.x - dx, y: from.y - dy },
    { x: to.x - dx, y: to.y - dy },
    { x: to.x + dx, y: to.y + dy },
    { x: from.x + dx, y: from.y + dy },
  ];
}
