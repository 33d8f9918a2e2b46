import { type Box, stage } from '#engine';

/** Moves a child of a layer to a point, or as near to it as it fits. Too large, it shows its lower right part. */
export function keepOnStage(box: Box, x: number, y: number): void {
  const within = (at: number, room: number) => Math.floor(Math.min(Math.max(at, 0), room));
  box.move(within(x, stage.width - box.width), within(y, stage.height - box.height));
}
