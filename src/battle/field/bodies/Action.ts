import type { ModelFrameConfigVo } from '../../ModelManager';

/** For a model that the tables lack: the fight must go on, so its actions take some time too. */
export const STILL: ModelFrameConfigVo = { startFrame: 1, endFrame: 1, delay: 500 };

export const frameCount = ({ startFrame, endFrame }: ModelFrameConfigVo) => Math.max(endFrame - startFrame + 1, 1);

/** In ms. */
export const durationOf = (frames: ModelFrameConfigVo) => frameCount(frames) * frames.delay;

/** One run of a figure's frames. */
export class Action {
  private elapsed = 0;

  constructor(
    private readonly frames: ModelFrameConfigVo,
    private readonly loops: boolean,
    /** Milliseconds for each frame. */
    readonly delay = frames.delay,
  ) {}

  /** The frame to show after that many more ms. A run that does not loop stays on its last. */
  advance(ms: number): number {
    this.elapsed += ms;
    const count = frameCount(this.frames);
    const index = Math.floor(this.elapsed / Math.max(this.delay, 1));
    return this.frames.startFrame + (this.loops ? index % count : Math.min(index, count - 1));
  }
}
