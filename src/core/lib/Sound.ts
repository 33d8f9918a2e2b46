import { type AudioChannel, AudioClip, clock, Emitter, eventType, type GameEvent } from '#engine';
import { RESProxy, type UrlResult } from './RESProxy';

/** One sound file, loaded or not. */
export class Sound extends Emitter {
  static readonly HAS_RES = eventType('HAS_RES');
  static readonly GET_RES_ERROR = eventType('GET_RES_ERROR');

  private clip: AudioClip | undefined;
  private usedAt = 0;

  constructor(readonly url: string) {
    super();
  }

  get hasRes(): boolean {
    return this.clip !== undefined;
  }

  /** In seconds; 0 while it is not loaded. */
  get length(): number {
    return this.clip?.length ?? 0;
  }

  /** On the engine clock. Arriving counts as a play, so that a preloaded sound is kept until it is needed. */
  get lastPlayTime(): number {
    return this.usedAt;
  }

  load(): void {
    const proxy = RESProxy.getInstance();
    proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.onFile, this);
    proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.onFileError, this);
    proxy.getResByUrl(this.url, 'sound');
  }

  /** Plays from `start` seconds, `loops` times or, with 0, without end. Nothing plays while it is not loaded. */
  play(start: number, loops: number): AudioChannel | undefined {
    this.usedAt = clock.now;
    return this.clip?.play(start, loops);
  }

  unload(): void {
    this.clip = undefined;
    RESProxy.getInstance().destroyRes(this.url);
  }

  private onFile({ data: { url, data } }: GameEvent<UrlResult>): void {
    if (url !== this.url || !(data instanceof AudioClip)) return;
    this.stopListening();
    this.clip = data;
    this.usedAt = clock.now;
    this.emit(Sound.HAS_RES);
  }

  private onFileError({ data: url }: GameEvent<string>): void {
    if (url !== this.url) return;
    this.stopListening();
    this.emit(Sound.GET_RES_ERROR);
  }

  private stopListening(): void {
    RESProxy.getInstance().removeEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.onFile, this);
    RESProxy.getInstance().removeEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.onFileError, this);
  }
}
