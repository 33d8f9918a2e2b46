import { fill, line, rect, text } from '../art';
import type { Piece } from './atlas';

const SIZE = 100;
const LINE_LENGTH = 14;
const LINE_HEIGHT = 15;
const MAX_LINES = 6;

/** Stands in for a picture that has no row: loud on purpose, with the end of its key written on it. */
export function placeholder(key: string): Piece {
  const lines = key.slice(-LINE_LENGTH * MAX_LINES).match(new RegExp(`.{1,${LINE_LENGTH}}`, 'g')) ?? [];
  const top = (SIZE - (lines.length - 1) * LINE_HEIGHT) / 2;
  const style = { size: 12, color: '#ffffff', align: 'middle', outline: 2 } as const;
  const draw = () =>
    fill(rect(0, 0, SIZE, SIZE), '#6b1457', 'opacity="0.85"') +
    line(rect(1, 1, SIZE - 2, SIZE - 2), '#ff4fd8', 2) +
    lines.map((words, index) => text(SIZE / 2, top + index * LINE_HEIGHT, words, style)).join('');
  return { name: key, width: SIZE, height: SIZE, draw };
}
