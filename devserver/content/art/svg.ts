/*
 * Small builders that turn numbers and path data into SVG text; pictures are made by joining their
 * results. Clips and gradients are written right beside the shape that uses them, under ids
 * derived from their content, so no list of definitions has to be passed around. Text goes in
 * unescaped, so arguments must already be valid attribute values or markup.
 */
import { UI } from './colour';

/**
 * Halves go up, also below zero: -0.25 becomes -0.2.
 */
export const round1 = (value: number) => Math.round(value * 10) / 10;
export const round2 = (value: number) => Math.round(value * 100) / 100;
export const range = (count: number) => [...Array(count).keys()];

/** Ids come from the content, so that parts drawn apart can be joined without clashes. */
export function idOf(content: string): string {
  // A 32-bit FNV-1a hash. `Math.imul` keeps the product within 32 bits, and `>>> 0` makes it
  // unsigned, or some ids would hold a minus sign.
  let hash = 2166136261;
  for (let i = 0; i < content.length; i++) hash = Math.imul(hash ^ content.charCodeAt(i), 16777619);
  return (hash >>> 0).toString(36);
}

/** Chance from 0 to 1 that draws the same picture on every run. */
export function seeded(seed: number): () => number {
  // Seeds must be whole numbers from 1 to 2147483646; 0 would stay 0 for ever. The product stays
  // below 2^53 and is thus exact. Small seeds start near 0: 7 gives 117649 / 2147483647, about
  // 0.00005.
  let state = seed;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}

export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

export const transformed = (transform: string, body: string) => `<g transform="${transform}">${body}</g>`;

/**
 * The scale applies to the body only, not to the shift: with (946, 178) and 0.96, the point (100,
 * 100) lands at (1042, 274).
 */
export const at = (x: number, y: number, body: string, scale = 1) =>
  transformed(`translate(${round1(x)} ${round1(y)})${scale === 1 ? '' : ` scale(${scale})`}`, body);

export const translucent = (opacity: number, body: string) => `<g opacity="${round2(opacity)}">${body}</g>`;

/** A transform; it turns about the middle of an emblem unless told otherwise. */
export const turn = (degrees: number, x = 50, y = 50) => `rotate(${degrees} ${x} ${y})`;

export const fill = (path: string, color: string, attributes = '') =>
  `<path d="${path}" fill="${color}" ${attributes}/>`;

/**
 * The round cap is left out when the caller sets one, since XML forbids the same attribute twice.
 */
export const line = (path: string, color: string, width = 1, attributes = '') =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round"${attributes.includes('linecap') ? '' : ' stroke-linecap="round"'} ${attributes}/>`;

export const each = <T>(list: readonly T[], draw: (item: T, index: number) => string) => list.map(draw).join('');

export function clip(path: string, body: string): string {
  // The same path used twice repeats the id, but with an identical definition, so either one
  // serves.
  const id = `c${idOf(path)}`;
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${body}</g>`;
}

export type Stop = readonly [offset: number, color: string, opacity?: number];

/** A linear gradient towards (x, y) of the shape it paints: downwards unless told otherwise. */
export function fade(stops: readonly Stop[], x = 0, y = 1): [definition: string, paint: string] {
  // Every stop and the direction enter the id; anything else that changes the gradient must be
  // added here too.
  const id = `g${idOf(`${stops}${x}_${y}`)}`;
  const steps = each(
    stops,
    ([offset, color, opacity = 1]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`,
  );
  return [`<linearGradient id="${id}" x1="0" y1="0" x2="${x}" y2="${y}">${steps}</linearGradient>`, `url(#${id})`];
}

/** Fills a path with a `fade`. */
export function wash(path: string, stops: readonly Stop[], x = 0, y = 1): string {
  const [definition, paint] = fade(stops, x, y);
  return definition + fill(path, paint);
}

export function glow(x: number, y: number, radius: number, color = UI.lamp, opacity = 0.5, radiusY = radius): string {
  // Size and place belong to the ellipse, so glows of one colour and opacity share an id. With
  // opacity 0.5 the light falls to 0.16 at 0.45 of the radius. Screen blending only lightens what
  // is already painted, so a glow must follow what it lights.
  const id = `o${idOf(color + opacity)}`;
  const stop = (offset: number, share: number) =>
    `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity * share}"/>`;
  return (
    `<radialGradient id="${id}">${stop(0, 1)}${stop(0.45, 0.32)}${stop(1, 0)}</radialGradient>` +
    `<ellipse cx="${round1(x)}" cy="${round1(y)}" rx="${radius}" ry="${radiusY}" fill="url(#${id})" style="mix-blend-mode:screen"/>`
  );
}
