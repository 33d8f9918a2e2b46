import { UrlManager } from '#core/app/UrlManager';
import { log } from '#core/lib/log';
import type { MovieClipData } from '#core/lib/MovieClipData';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import type { Listener } from '#engine';
import { BaseEffect } from './BaseEffect';
import type { EffectConfigVo } from './EffectConfigVo';
import { EffectManager } from './EffectManager';

/** Plays an effect of the effect table: `Effect.createEffect(10005).showEffect(x, y, this)`. */
export class Effect extends BaseEffect {
  /** None for an id that the table lacks; such an effect ends as soon as it is shown. */
  readonly vo: EffectConfigVo | undefined;

  protected constructor(readonly effectId: number) {
    const vo = EffectManager.getInstance().getEffectConfigVo(effectId);
    super(vo?.isLoop ?? false, vo?.delay ?? 0);
    this.vo = vo;
    if (vo) this.blendMode = vo.blendMode;
    else log.warn(`The effect table lacks ${effectId}`);
  }

  static createEffect(effectId: number): Effect {
    return new Effect(effectId);
  }

  protected loadedData(): MovieClipData | undefined {
    const data = this.vo && MovieClipDataManager.getInstance().getMovieClipData(UrlManager.getEffectURL(this.vo.src));
    return data?.hasInit ? data : undefined;
  }

  protected load(report: (isLoaded: boolean) => void): Listener[] {
    if (!this.vo) return [];
    const name = UrlManager.getEffectURL(this.vo.src);
    const sheets = MovieClipDataManager.getInstance();
    sheets.loadMovieClipData(name);
    // The sheet of a dropped effect would count as never used, and be gone again before the next showing.
    sheets.getMovieClipData(name)?.markUsed();
    return [
      sheets.addEventListener(MovieClipDataManager.MOVIECLIP_DATA_READY, ({ data }) => data === name && report(true)),
      sheets.addEventListener(MovieClipDataManager.MOVIECLIP_DATA_ERROR, ({ data }) => data === name && report(false)),
    ];
  }
}
