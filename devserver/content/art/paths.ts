import { round1 } from './svg';

// Silhouettes: each function returns path data.

export type Point = [x: number, y: number];

export const rect = (x: number, y: number, w: number, h: number, r = 0) =>
  r
    ? `M${x + r},${y}H${x + w - r}A${r},${r} 0 0 1 ${x + w},${y + r}V${y + h - r}A${r},${r} 0 0 1 ${x + w - r},${y + h}H${x + r}A${r},${r} 0 0 1 ${x},${y + h - r}V${y + r}A${r},${r} 0 0 1 ${x + r},${y}Z`
    : `M${x},${y}h${w}v${h}h${-w}Z`;

export const oval = (x: number, y: number, a: number, b = a) =>
  `M${x - a},${y}a${a},${b} 0 1 1 ${2 * a},0a${a},${b} 0 1 1 ${-2 * a},0Z`;

export const polyline = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${round1(x)},${round1(y)}`).join('L')}`;

export const poly = (points: readonly Point[]) => `${polyline(points)}Z`;

export const diamond = (x: number, y: number, a: number, b = a) =>
  poly([
    [x, y - b],
    [x + a, y],
    [x, y + b],
    [x - a, y],
  ]);

/** The signature of the interface: a rectangle whose corners are bitten inwards, like a lacquer tray. */
export const tray = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r},${y}H${x + w - r}A${r},${r} 0 0 0 ${x + w},${y + r}V${y + h - r}A${r},${r} 0 0 0 ${x + w - r},${y + h}H${x + r}A${r},${r} 0 0 0 ${x},${y + h - r}V${y + r}A${r},${r} 0 0 0 ${x + r},${y}Z`;

/** The edges of a tray that face the lamp. */
export const trayLit = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x},${y + h - r}V${y + r}A${r},${r} 0 0 0 ${x + r},${y}H${x + w - r}`;

export const trayDark = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + w},${y + r}V${y + h - r}A${r},${r} 0 0 0 ${x + w - r},${y + h}H${x + r}`;
