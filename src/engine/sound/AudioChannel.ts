import { Emitter } from '../events/Emitter';
import { eventType } from '../events/GameEvent';
import { clock, type Timeout } from '../time/Clock';
import { soon } from '../time/soon';
import type { AudioClip } from './AudioClip';
import { audioGate } from './audioGate';

/** How long after its due end a sound that the browser holds back is given up. */
const OVERDUE_MS = 1000;

/** One playing of an `AudioClip`. */
export class AudioChannel extends Emitter {
  /** It has played to its end or cannot be played. Never raised inside `play`, and not after `stop`. */
  static readonly END = eventType('end');

  private level = 1;
  private isOver = false;
  /** Howler's number for this playing, once the browser has really begun it. */
  private id: number | undefined;
  private overdue: Timeout | undefined;

  constructor(
    private readonly clip: AudioClip,
    private readonly start: number,
    private loopsLeft: number,
  ) {
    super();
    clip._channels.add(this);
    if (!(start > 0 && start < clip.length)) this.start = 0;
    if (!(loopsLeft > 0)) this.loopsLeft = Number.POSITIVE_INFINITY;
    if (clip._disposed) soon(() => this._end());
    else if (audioGate.isOpen) this.begin();
    else this.onRefused();
  }

  /** Seconds into the sound; 0 once it is over. */
  get position(): number {
    if (this.isOver) return 0;
    return this.id === undefined ? this.start : this.clip._howl.seek(this.id);
  }

  /** 0 to 1. */
  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    this.level = Math.min(Math.max(value, 0), 1) || 0;
    if (this.id !== undefined) this.clip._howl.volume(this.level, this.id);
  }

  stop(): void {
    this.isOver = true;
    this.overdue?.cancel();
    this.clip._channels.delete(this);
    audioGate.waiting.delete(this.begin);
    if (this.id !== undefined) this.clip._howl.off('end', undefined, this.id).stop(this.id);
    this.id = undefined;
  }

  _end(): void {
    if (this.isOver) return;
    this.stop();
    this.emit(AudioChannel.END);
  }

  private readonly begin = (): void => {
    const { _howl: howl, _streamed: streamed, length } = this.clip;
    const id = howl.play();
    if (Number.isFinite(this.loopsLeft)) {
      this.overdue = clock.setTimeout(() => this._end(), (length * this.loopsLeft - this.start) * 1000 + OVERDUE_MS);
    }
    // Howler loses orders given while a start is pending, a stop among them; so they wait here until it has begun.
    if (!streamed && howl.playing(id)) this.onBegun(id);
    else howl.once('play', () => this.onBegun(id), id).once('playerror', () => this.onRefused(), id);
  };

  private onBegun(id: number): void {
    const howl = this.clip._howl.off('playerror', undefined, id);
    if (this.isOver) {
      howl.stop(id);
      return;
    }
    this.id = id;
    howl.volume(this.level, id);
    howl.loop(this.loopsLeft > 1, id);
    if (this.start > 0) howl.seek(this.start, id);
    howl.on('end', () => --this.loopsLeft <= 0 && this._end(), id);
  }

  private onRefused(): void {
    if (this.isOver) return;
    if (Number.isFinite(this.loopsLeft)) soon(() => this._end());
    else audioGate.waiting.add(this.begin);
  }
}
