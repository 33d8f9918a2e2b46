/** What the queue needs of a box. */
export interface Arranger {
  _queued: boolean;
  readonly _depth: number;
  _arrangeNow(): void;
}

/** Sizes that depend on each other settle in two or three rounds; a layout that never does must not hang the page. */
const MOST_ROUNDS = 20;

let queue: Arranger[] = [];
let settling = false;

export function queueLayout(box: Arranger): void {
  if (box._queued) return;
  box._queued = true;
  queue.push(box);
}

/** Lays out everything that changed, parents before their children. */
export function settleLayout(): void {
  if (queue.length === 0 || settling) return;
  settling = true;
  for (let round = 0; round < MOST_ROUNDS && queue.length > 0; round++) {
    const boxes = queue.map((box) => ({ box, depth: box._depth })).sort((a, b) => a.depth - b.depth);
    queue = [];
    for (const { box } of boxes) {
      box._queued = false;
      try {
        box._arrangeNow();
      } catch (error) {
        reportError(error);
      }
    }
  }
  settling = false;
}
