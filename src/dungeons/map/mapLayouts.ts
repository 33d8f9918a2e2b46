import type { Point } from '#engine';

/** The places of a chapter's stages, by `sort` from 1, written as `'x,y x,y ...'`. */
export function layoutOf(places: string): Point[] {
  return places.split(' ').map((place) => {
    const [x, y] = place.split(',').map(Number);
    return { x, y };
  });
}

/** The layouts take turns, the first serving number 1. A stage beyond its layout lies on the last place. */
export function placeIn(layouts: readonly Point[][], number: number, sort: number): Point {
  const layout = layouts[(number + layouts.length - 1) % layouts.length];
  return layout[sort - 1] ?? layout[layout.length - 1];
}
