import { LayerManager } from '#core/app/LayerManager';

/** How far the landscape moves in a frame, in pixels. */
export const basePace = () => Math.floor((60 / LayerManager.frameRate) * 3);

/** How long a way takes at so many pixels a frame. */
export const walkMs = (distance: number, pace: number) => Math.floor((distance * LayerManager.frameTime) / pace);
