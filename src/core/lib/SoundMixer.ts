import { clock, type GameEvent } from '#engine';
import { SoundChannelProxy } from './SoundChannelProxy';
import { SoundDataManager } from './SoundDataManager';
import { SoundManager } from './SoundManager';
import { singleton } from './singleton';

/** An effect whose file takes longer than this would no longer fit what is on the screen. */
const LATEST_EFFECT_MS = 1000;
/** An army that strikes in one frame would otherwise be deafening. */
const MAX_OVERLAP = 3;

/** What is to be heard, behind `SoundUtil`: one looping music and any effects, each kind with its volume. */
export class SoundMixer {
  private readonly data = SoundDataManager.getInstance();
  private readonly volumes = { music: 1, effect: 1 };
  private isSuspended = false;
  private music: { id: string; url: string; position: number } | undefined;
  private musicChannel: SoundChannelProxy | undefined;
  /** The name of each effect that is playing. */
  private readonly effects = new Map<SoundChannelProxy, string>();
  /** By URL, so that a file that was asked for many times plays once when it comes. */
  private readonly comingEffects = new Map<string, { name: string; askedAt: number }>();

  constructor() {
    this.data.addEventListener(SoundDataManager.SOUND_DATA_READY, this.onSoundReady, this);
  }

  static getInstance(): SoundMixer {
    return singleton(SoundMixer);
  }

  get musicVolume(): number {
    return this.volumes.music;
  }

  set musicVolume(volume: number) {
    this.volumes.music = clampVolume(volume);
    this.updateMusic();
  }

  get effectVolume(): number {
    return this.volumes.effect;
  }

  set effectVolume(volume: number) {
    this.volumes.effect = clampVolume(volume);
    if (this.volumes.effect === 0) this.stopEffects();
    for (const channel of this.effects.keys()) channel.volume = this.volumes.effect;
  }

  playMusic(id: string): void {
    if (id !== this.music?.id) {
      this.pauseMusic();
      const url = SoundManager.getInstance().getSoundConfigVo(id)?.resUrl;
      this.music = url ? { id, url, position: 0 } : undefined;
    }
    this.updateMusic();
  }

  playEffect(name: string): void {
    if (this.isSuspended || this.effectVolume === 0) return;
    const url = SoundManager.getInstance().getSoundConfigVo(name)?.resUrl;
    if (!url) return;
    this.comingEffects.set(url, { name, askedAt: clock.now });
    this.data.loadSound(url);
  }

  /** Ends the effects of one name, or all. */
  stopEffects(name?: string): void {
    const isMeant = (other: string) => name === undefined || other === name;
    for (const [url, effect] of this.comingEffects) if (isMeant(effect.name)) this.comingEffects.delete(url);
    for (const [channel, playing] of this.effects) if (isMeant(playing)) channel.stop();
  }

  setSuspended(isSuspended: boolean): void {
    this.isSuspended = isSuspended;
    if (isSuspended) this.stopEffects();
    this.updateMusic();
  }

  /** Music that is off is paused rather than turned down: iOS ignores the volume of a streamed sound. */
  private updateMusic(): void {
    if (!this.music || this.isSuspended || this.musicVolume === 0) this.pauseMusic();
    else if (this.data.isSoundReady(this.music.url)) {
      this.musicChannel ??= this.data.play(this.music.url, this.music.position, 0);
      if (this.musicChannel) this.musicChannel.volume = this.musicVolume;
    } else this.data.loadSound(this.music.url);
  }

  private pauseMusic(): void {
    if (this.music && this.musicChannel) this.music.position = this.musicChannel.position;
    this.musicChannel?.stop();
    this.musicChannel = undefined;
  }

  private onSoundReady({ data: url }: GameEvent<string>): void {
    if (url === this.music?.url) this.updateMusic();
    const effect = this.comingEffects.get(url);
    this.comingEffects.delete(url);
    if (effect && clock.now - effect.askedAt <= LATEST_EFFECT_MS) this.startEffect(effect.name, url);
  }

  private startEffect(name: string, url: string): void {
    const same = [...this.effects.keys()].filter((channel) => this.effects.get(channel) === name);
    if (same.length >= MAX_OVERLAP) same[0].stop();
    const channel = this.data.play(url, 0, 1);
    if (!channel) return;
    channel.volume = this.effectVolume;
    this.effects.set(channel, name);
    channel.once(SoundChannelProxy.SOUND_COMPLETE, () => this.effects.delete(channel), this);
  }
}

function clampVolume(volume: number): number {
  return Math.min(Math.max(volume, 0), 1) || 0;
}
