import { at, range } from '../art/svg';
import type { Box, ClipRow } from '../types';
import { type Atlas, type Piece, pack, rectangles } from './atlas';

/** In the space of the frame offsets, the client puts a clip's position at (190, 190). */
const CLIP_ORIGIN = 190;

/** The time stops one step short of 1: there a loop would show its first frame twice, and a burst nothing. */
export function clipFrame(row: ClipRow, index: number): Piece {
  const { x, y, width, height } = boxOf(row, index);
  const draw = () => row.draw(index / row.frames);
  return { name: frameName(row.path, index), width, height, draw: row.crop ? () => at(-x, -y, draw()) : draw };
}

export const clipAtlas = (row: ClipRow): Atlas => pack(range(row.frames).map((index) => clipFrame(row, index)));

export function clipDescription(row: ClipRow) {
  const [originX, originY] = row.origin ?? [row.width / 2, row.height / 2];
  const frames = Array.from({ length: row.frames }, (_, index) => ({
    res: frameName(row.path, index),
    x: CLIP_ORIGIN - Math.round(originX) + boxOf(row, index).x,
    y: CLIP_ORIGIN - Math.round(originY) + boxOf(row, index).y,
  }));
  return { mc: { [fileStem(row.path)]: { frames } }, res: rectangles(clipAtlas(row)) };
}

const boxOf = ({ width, height, frames, crop }: ClipRow, index: number): Box =>
  crop?.(index / frames) ?? { x: 0, y: 0, width, height };

export const fileStem = (path: string) => path.slice(path.lastIndexOf('/') + 1);

const frameName = (path: string, index: number) => `${fileStem(path)}_${index + 1}`;
