import { at, borderRun, burstQuarter, gleam, rays, ripple, sweep, twinkle } from '../art';
import type { ClipRow } from '../types';

/** A clip whose drawing lies around the middle of its frames. */
function centred(id: number, width: number, height: number, frames: number, draw: (time: number) => string): ClipRow {
  return { path: `effect/ui/${id}`, width, height, frames, draw: (time) => at(width / 2, height / 2, draw(time)) };
}

/** The side of an item cell's quality frame, measured along its middle. */
const CELL_BORDER = 94;

export const uiClips: ClipRow[] = [
  // The light behind the title of a success panel, and the stars over it.
  centred(10005, 380, 380, 16, (time) => rays(time, 190)),
  centred(10006, 520, 180, 16, (time) => twinkle(time, 520, 180)),
  // The end of a progress bar.
  centred(10018, 32, 32, 8, gleam),
  // Around an item cell: red quality, an orange award, and the items that shine.
  centred(10023, 124, 124, 16, (time) => borderRun(time, CELL_BORDER, 'vermilion')),
  centred(10092, 124, 124, 16, (time) => borderRun(time, CELL_BORDER, 'gold')),
  centred(10091, 132, 132, 14, (time) => ripple(time, CELL_BORDER)),
  // Over a changed number or attribute; the screens scale it from a width of 203.
  centred(10024, 203, 80, 8, (time) => sweep(time, 203, 80)),
  // One quarter of the success burst.
  {
    path: 'effect/ui/5032',
    width: 180,
    height: 180,
    frames: 10,
    origin: [0, 180],
    draw: (time) => at(0, 180, burstQuarter(time, 180)),
  },
];
