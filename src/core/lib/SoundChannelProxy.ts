import { AudioChannel, Emitter, eventType } from '#engine';
import type { Sound } from './Sound';

/** One playing of a sound. */
export class SoundChannelProxy extends Emitter {
  /** Raised once, when it has played to its end or is stopped. */
  static readonly SOUND_COMPLETE = eventType('soundComplete');

  private channel: AudioChannel | undefined;

  constructor(
    channel: AudioChannel,
    readonly sound: Sound,
  ) {
    super();
    this.channel = channel;
    channel.once(AudioChannel.END, this.stop, this);
  }

  /** Seconds into the sound; 0 once it is over. */
  get position(): number {
    return this.channel?.position ?? 0;
  }

  /** 0 to 1; 0 once it is over. */
  get volume(): number {
    return this.channel?.volume ?? 0;
  }

  set volume(value: number) {
    if (this.channel) this.channel.volume = value;
  }

  stop(): void {
    if (!this.channel) return;
    this.channel.removeEventListener(AudioChannel.END, this.stop, this);
    this.channel.stop();
    this.channel = undefined;
    this.emit(SoundChannelProxy.SOUND_COMPLETE);
  }
}
