import type { ClipRow } from '../types';
import { type Atlas, pack, rectangles } from './atlas';

/** In the space of the frame offsets, the client puts a clip's position at (190, 190). */
const CLIP_ORIGIN = 190;

/** The time stops one step short of 1: there a loop would show its first frame twice, and a burst nothing. */
export function clipAtlas({ path, width, height, frames, draw }: ClipRow): Atlas {
  const frame = (index: number) => ({ name: frameName(path, index), width, height, draw: () => draw(index / frames) });
  return pack(Array.from({ length: frames }, (_, index) => frame(index)));
}

export function clipDescription(row: ClipRow) {
  const [originX, originY] = row.origin ?? [row.width / 2, row.height / 2];
  const frames = Array.from({ length: row.frames }, (_, index) => ({
    res: frameName(row.path, index),
    x: CLIP_ORIGIN - Math.round(originX),
    y: CLIP_ORIGIN - Math.round(originY),
  }));
  return { mc: { [fileStem(row.path)]: { frames } }, res: rectangles(clipAtlas(row)) };
}

export const fileStem = (path: string) => path.slice(path.lastIndexOf('/') + 1);

const frameName = (path: string, index: number) => `${fileStem(path)}_${index + 1}`;
