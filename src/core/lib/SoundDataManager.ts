import { clock, Emitter, eventType } from '#engine';
import { log } from './log';
import { Sound } from './Sound';
import { SoundChannelProxy } from './SoundChannelProxy';
import { singleton } from './singleton';
import { Timer } from './Timer';

const CHECK_TICKS = 30;
const MUSIC_FROM_SECONDS = 10;

/** Loads and plays sounds by URL, and releases those that have been silent for long. */
export class SoundDataManager extends Emitter {
  /** Carries the URL, as does the error. */
  static readonly SOUND_DATA_READY = eventType<string>('SOUND_DATA_READY');
  static readonly SOUND_DATA_ERROR = eventType<string>('SOUND_DATA_ERROR');
  /** The idle milliseconds after which music is released. */
  static readonly SOUND_FAILURE_TIME = 120_000;
  /** The same for short sounds, which cost little to keep. */
  static readonly EFFECT_FAILURE_TIME = 300_000;

  private readonly sounds = new Map<string, Sound>();
  private readonly playing = new Set<SoundChannelProxy>();

  constructor() {
    super();
    Timer.add(CHECK_TICKS, 0, this, this.releaseIdle);
  }

  static getInstance(): SoundDataManager {
    return singleton(SoundDataManager);
  }

  /** For a sound that is in, the ready event is raised before this returns. */
  loadSound(url: string): void {
    const sound = this.sounds.get(url) ?? this.addSound(url);
    if (sound.hasRes) this.emit(SoundDataManager.SOUND_DATA_READY, url);
    else sound.load();
  }

  isSoundReady(url: string): boolean {
    return this.sounds.get(url)?.hasRes ?? false;
  }

  /** Plays from `start` seconds, `loops` times or, with 0, without end. A sound that is not loaded gives nothing. */
  play(url: string, start = 0, loops = 1): SoundChannelProxy | undefined {
    const sound = this.sounds.get(url);
    const channel = sound?.play(start, loops);
    if (!sound || !channel) return undefined;
    const proxy = new SoundChannelProxy(channel, sound);
    this.playing.add(proxy);
    proxy.once(SoundChannelProxy.SOUND_COMPLETE, () => this.playing.delete(proxy), this);
    return proxy;
  }

  private addSound(url: string): Sound {
    const sound = new Sound(url);
    sound.addEventListener(Sound.HAS_RES, () => this.emit(SoundDataManager.SOUND_DATA_READY, url), this);
    sound.addEventListener(Sound.GET_RES_ERROR, () => this.emit(SoundDataManager.SOUND_DATA_ERROR, url), this);
    this.sounds.set(url, sound);
    return sound;
  }

  private releaseIdle(): void {
    const { SOUND_FAILURE_TIME, EFFECT_FAILURE_TIME } = SoundDataManager;
    const heard = new Set([...this.playing].map((proxy) => proxy.sound));
    for (const sound of this.sounds.values()) {
      const limit = sound.length >= MUSIC_FROM_SECONDS ? SOUND_FAILURE_TIME : EFFECT_FAILURE_TIME;
      if (!sound.hasRes || heard.has(sound) || clock.now - sound.lastPlayTime < limit) continue;
      sound.unload();
      log.info(`GC sound -->${sound.url}`);
    }
  }
}
