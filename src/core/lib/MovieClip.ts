import { type Bitmap, Box, clock, eventType, Picture } from '#engine';
import { FrameTimer } from './FrameTimer';
import type { MovieClipData } from './MovieClipData';
import { MovieClipFrameData } from './MovieClipFrameData';

const DEFAULT_DELAY = 17;

/** Sets the pace of clips, as the battle does for its figures. */
export interface RateManager {
  /** The play rate now; 0 freezes. */
  readonly rate: number;
  /** The rate that `markRate` fixes a clip at. */
  readonly originalRate: number;
}

/** Plays the frames of a clip sheet, numbered from 1. Whoever gives it a sheet ends it with `dispose`. */
export class MovieClip extends Box {
  /** A run that does not loop has ended; raised after its end function. */
  static readonly END = eventType('end');

  /** The milliseconds that one frame of the engine counts for. */
  readonly frametime: number;
  /** The picture that shows the frames. */
  readonly bitmap = this.add(new Picture());
  /** Whether a frame number beyond the sheet shows the last frame rather than nothing. */
  isAutoPlayEndFrame = true;
  private sheet: MovieClipData | null = null;
  private pendingSheet: MovieClipData | null = null;
  private frame = 1;
  private first = 1;
  private last = 0;
  private loops = true;
  private onEnd: (() => void) | undefined;
  private frameDelay = DEFAULT_DELAY;
  private elapsed = 0;
  private markedRate = 0;
  private playing = false;
  private locked = false;
  private bitmapScaleX = 1;
  private bitmapScaleY = 1;

  constructor(
    frameRate: number = clock.frameRate,
    public rateManager: RateManager | null = null,
  ) {
    super();
    this.frametime = Math.ceil(1000 / frameRate);
    this.touchable = false;
    this.addEventListener(Box.ADDED_TO_STAGE, this.showFrame, this);
  }

  /** The sheet shown. A locked clip keeps its picture and takes the new sheet when it is unlocked. */
  get movieClipData(): MovieClipData | null {
    return this.sheet;
  }

  set movieClipData(sheet: MovieClipData | null | undefined) {
    if (!sheet || sheet === this.sheet) return;
    this.releaseSheets();
    sheet.useTime++;
    if (this.locked) this.pendingSheet = sheet;
    else this.takeSheet(sheet);
  }

  /** Milliseconds for each frame of the clip; 17 unless it is above 0. */
  get delay(): number {
    return this.frameDelay;
  }

  set delay(ms: number) {
    if (ms === this.frameDelay) return;
    this.frameDelay = ms > 0 ? ms : DEFAULT_DELAY;
    this.elapsed = 0;
    if (this.playing) this.play();
  }

  get totalFrames(): number {
    return (this.sheet ?? this.pendingSheet)?.length ?? 0;
  }

  get currentFrame(): number {
    return this.frame;
  }

  get startFrame(): number {
    return this.first;
  }

  get endFrame(): number {
    return this.last;
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  /** The pixels of the frame shown. */
  get texture(): Bitmap | null {
    return this.bitmap.bitmap;
  }

  get bitmapY(): number {
    return this.bitmap.y;
  }

  /** Plays from `frame` to `end` (-1: the last), and then from `start` again or, without `loop`, calls `onEnd`. */
  gotoAndPlay(frame: number, loop = true, start = 1, end = -1, onEnd?: (() => void) | null, owner?: unknown): void {
    if (this.locked) return;
    this.loops = loop;
    this.frame = frame;
    this.first = start;
    this.last = end === -1 ? this.totalFrames : end;
    this.onEnd = onEnd?.bind(owner);
    this.elapsed = 0;
    this.showFrame();
    this.play();
  }

  play(): void {
    if (this.locked) return;
    this.playing = true;
    FrameTimer.add(1, 0, this, this.step);
  }

  stop(): void {
    if (this.playing) FrameTimer.remove(this, this.step);
    this.playing = false;
  }

  gotoAndStop(frame: number): void {
    if (this.locked) return;
    this.frame = frame;
    this.showFrame();
    this.stop();
  }

  nextFrame(): void {
    this.gotoAndStop(Math.min(this.frame + 1, this.totalFrames));
  }

  prevFrame(): void {
    this.gotoAndStop(Math.max(this.frame - 1, 1));
  }

  /** Freezes the picture: until it is unlocked the clip neither plays nor changes its frame. */
  stopAndLoack(): void {
    this.locked = true;
    this.stop();
  }

  unlock(): void {
    this.locked = false;
    this.movieClipData = this.pendingSheet;
  }

  playAndUnlock(): void {
    this.unlock();
    this.play();
  }

  /** Scales the frames from the next one shown. Unlike `scale` it leaves the origin's offset of 190 unscaled. */
  setScale(scale: number): void {
    this.bitmapScaleX = this.bitmapScaleY = scale;
  }

  setScaleX(scale: number): void {
    this.bitmapScaleX = scale;
  }

  setScaleY(scale: number): void {
    this.bitmapScaleY = scale;
  }

  /** Keeps playing at the manager's `originalRate`, whatever becomes of its `rate`. */
  markRate(): void {
    this.markedRate = this.rateManager?.originalRate ?? 0;
  }

  clearRate(): void {
    this.markedRate = 0;
  }

  /** Stops and lets go of its sheets. The clip can be given a new one. */
  dispose(): void {
    this.stop();
    this.releaseSheets();
    this.clearRate();
    this.setScale(1);
    this.onEnd = undefined;
    this.locked = false;
    this.isAutoPlayEndFrame = true;
    this.bitmap.bitmap = null;
    this.scale = this.bitmap.scale = 1;
  }

  private releaseSheets(): void {
    if (this.sheet) this.sheet.useTime--;
    if (this.pendingSheet) this.pendingSheet.useTime--;
    this.sheet = this.pendingSheet = null;
  }

  private takeSheet(sheet: MovieClipData): void {
    this.bitmap.bitmap = null;
    this.sheet = sheet;
    // A run that was started before any sheet had come has no last frame yet.
    if (!this.playing || this.last < 1) this.last = sheet.length;
    if (!this.playing) this.frame = this.first = 1;
    this.showFrame();
  }

  private step(): void {
    this.elapsed += this.frametime * (this.markedRate || (this.rateManager?.rate ?? 1));
    if (this.elapsed < this.frameDelay) return;
    this.frame += Math.floor(this.elapsed / this.frameDelay);
    this.elapsed %= this.frameDelay;
    const isOver = this.frame > this.last;
    if (isOver) this.frame = this.loops ? this.first : this.last;
    this.showFrame();
    if (!isOver || this.loops) return;
    this.stop();
    this.onEnd?.();
    this.emit(MovieClip.END);
  }

  private showFrame(): void {
    const { bitmap, sheet, bitmapScaleX, bitmapScaleY } = this;
    if (!this.onStage) bitmap.bitmap = null;
    if (!this.onStage || !sheet) return;
    const frame = sheet.getFrameData(this.isAutoPlayEndFrame ? Math.min(this.frame, sheet.length) : this.frame);
    bitmap.bitmap = frame?.texture ?? null;
    if (!frame) return;
    bitmap.scaleX = bitmapScaleX;
    bitmap.scaleY = bitmapScaleY;
    const { ORIGIN } = MovieClipFrameData;
    bitmap.move(frame.offX * bitmapScaleX - ORIGIN, frame.offY * bitmapScaleY - ORIGIN);
  }
}
