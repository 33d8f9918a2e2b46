import { Howl } from 'howler';
import { TIME_OUT_SECONDS } from '../resources/Downloads';
import { AudioChannel } from './AudioChannel';

/** Some 16 s of MP3. Longer files are decoded while they play: three minutes decoded ahead would take 60 MB. */
const STREAM_FROM_BYTES = 256 * 1024;

/** A loaded sound, from `resources.load(url, 'sound')`. It can play several times at once. */
export class AudioClip {
  /** In seconds. */
  readonly length: number;
  readonly _channels = new Set<AudioChannel>();
  _disposed = false;

  private constructor(
    readonly _howl: Howl,
    readonly _streamed: boolean,
    private readonly url: string,
  ) {
    this.length = _howl.duration();
  }

  /** Makes a clip of the bytes of a sound file. */
  static async decode(file: Blob): Promise<AudioClip> {
    const url = URL.createObjectURL(file);
    const html5 = file.size >= STREAM_FROM_BYTES;
    // Howler wants a format to be named, though the browser goes by the bytes. Each channel sets its own volume.
    // A stream that is told to loop only after its start can make Howler throw at its end, so streams start as loops.
    const howl = new Howl({ src: [url], format: ['mp3'], html5, loop: html5, volume: 0, preload: false });
    const isLoaded = await new Promise<boolean>((resolve) => {
      // The browser decodes in real time, whatever a test does to the engine's clock.
      const timeout = setTimeout(() => resolve(false), TIME_OUT_SECONDS * 1000);
      const finish = (result: boolean) => () => {
        clearTimeout(timeout);
        resolve(result);
      };
      howl.once('load', finish(true)).once('loaderror', finish(false)).load();
    });
    const clip = new AudioClip(howl, html5, url);
    if (isLoaded) return clip;
    clip.dispose();
    throw new Error('The file is not a sound that this browser plays');
  }

  /**
   * Plays from `start` seconds, `loops` times or, with 0, without end. Before the player's first touch an endless
   * sound waits for it and any other ends unheard.
   */
  play(start = 0, loops = 1): AudioChannel {
    return new AudioChannel(this, start, loops);
  }

  /** Ends its channels and frees its memory for good. */
  dispose(): void {
    if (this._disposed) return;
    this._disposed = true;
    for (const channel of this._channels) channel._end();
    this._howl.unload();
    URL.revokeObjectURL(this.url);
  }
}
