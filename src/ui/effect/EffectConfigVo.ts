import type { BlendMode } from '#engine';

/** One row of the effect table. */
export interface EffectConfigVo {
  readonly id: number;
  /** Names its clip sheet through `UrlManager.getEffectURL`. */
  readonly src: string;
  /** Milliseconds for each frame. */
  readonly delay: number;
  /** Whether it repeats until it is reset. */
  readonly isLoop: boolean;
  readonly blendMode: BlendMode;
}
