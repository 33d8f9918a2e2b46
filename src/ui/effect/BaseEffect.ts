import { MovieClip } from '#core/lib/MovieClip';
import type { MovieClipData } from '#core/lib/MovieClipData';
import { Box, eventType, type Listener } from '#engine';

/**
 * A frame animation that is shown, waits for its files if need be, plays, and takes itself off when it ends.
 * A player is never handed to a second owner, so resetting one that has long ended does no harm.
 */
export abstract class BaseEffect extends Box {
  /** The animation is set and playing. */
  static readonly LOAD_ASSETS_COMPLETE = eventType('LOAD_ASSETS_COMPLETE');
  /** It has ended, was dropped, could not be loaded or was reset by its owner. May be raised inside `showEffect`. */
  static readonly EFFECT_PLAY_END = eventType('EFFECT_PLAY_END');

  /** Makes an effect that plays once wait for its files. Otherwise it is dropped and they load for the next time. */
  needPlay = false;
  randomStartFrame = false;
  /** The scale of the animation inside the player, taken on showing. */
  customScaleX = 1;
  customScaleY = 1;
  protected readonly clip = this.add(new MovieClip());
  private waiting: Listener[] = [];
  private isReset = false;

  protected constructor(
    protected loop: boolean,
    frameDelayMs: number,
  ) {
    super();
    this.clip.delay = frameDelayMs;
    this.touchable = false;
    this.inLayout = false;
  }

  get hasResset(): boolean {
    return this.isReset;
  }

  /** False once it has ended. */
  get live(): boolean {
    return !this.isReset;
  }

  /** Whether the animation is set. */
  get hasAsset(): boolean {
    return this.clip.movieClipData !== null;
  }

  get currentFrame(): number {
    return this.clip.currentFrame;
  }

  /** Plays from the start at a point of `parent`, at that child index or on top. A loop runs until `reset`. */
  showEffect(x: number, y: number, parent: Box, index = -1): void {
    this.isReset = false;
    this.stopWaiting();
    this.clip.set({ scaleX: this.customScaleX, scaleY: this.customScaleY });
    this.move(x, y);
    parent.addChildAt(this, index);
    const data = this.loadedData();
    if (data) this.play(data);
    else {
      this.waiting = this.load((isLoaded) => this.onLoadEnd(isLoaded));
      if (this.waiting.length === 0 || !(this.loop || this.needPlay)) this.reset();
    }
  }

  /** Ends the effect and takes it off its parent. A second time it does nothing. */
  reset(): void {
    if (this.isReset) return;
    this.isReset = true;
    this.needPlay = this.randomStartFrame = false;
    this.stopWaiting();
    this.clip.dispose();
    this.removeFromParent();
    this.emit(BaseEffect.EFFECT_PLAY_END);
  }

  /** `reset`, under the name by which a view ends what it has started. */
  cancel(): void {
    this.reset();
  }

  /** The animation, if its files are in. */
  protected abstract loadedData(): MovieClipData | undefined;

  /** Asks for the files and gives the listeners that will report the outcome; none if there is nothing to load. */
  protected abstract load(report: (isLoaded: boolean) => void): Listener[];

  private onLoadEnd(isLoaded: boolean): void {
    // An earlier listener of the same event may have reset this player.
    if (this.waiting.length === 0) return;
    this.stopWaiting();
    const data = isLoaded ? this.loadedData() : undefined;
    if (data) this.play(data);
    else this.reset();
  }

  private play(data: MovieClipData): void {
    const firstFrame = this.randomStartFrame ? 1 + Math.floor(data.length * Math.random()) : 1;
    this.clip.movieClipData = data;
    this.clip.gotoAndPlay(firstFrame, this.loop, 1, -1, this.reset, this);
    this.emit(BaseEffect.LOAD_ASSETS_COMPLETE);
  }

  private stopWaiting(): void {
    for (const listener of this.waiting) listener.cancel();
    this.waiting = [];
  }
}
