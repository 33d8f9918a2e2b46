import { SoundMixer } from './SoundMixer';

/** Plays music and effects by their ids in the sound table. No call waits or fails. */
export class SoundUtil {
  /** The volume that switching a sound on restores. */
  static readonly DEFUALT_VOLUME = 1;

  /** 0 (off) to 1. */
  static get musicSoundVolume(): number {
    return SoundMixer.getInstance().musicVolume;
  }

  static set musicSoundVolume(volume: number) {
    SoundMixer.getInstance().musicVolume = volume;
  }

  /** 0 (off) to 1. */
  static get effectSoundVolume(): number {
    return SoundMixer.getInstance().effectVolume;
  }

  static set effectSoundVolume(volume: number) {
    SoundMixer.getInstance().effectVolume = volume;
  }

  /** Loops this music in place of the last; the one that is playing plays on. */
  static playBgMusic(id: string): void {
    SoundMixer.getInstance().playMusic(id);
  }

  /** Plays a short sound once. */
  static playEffectSound(name: string): void {
    SoundMixer.getInstance().playEffect(name);
  }

  /** Ends every playing of that name, also one that is still loading. */
  static stopEffectSound(name: string): void {
    SoundMixer.getInstance().stopEffects(name);
  }

  /** Silences everything until `startSound`. */
  static stopSound(): void {
    SoundMixer.getInstance().setSuspended(true);
  }

  /** Lets sound play again; the music goes on where it was. */
  static startSound(): void {
    SoundMixer.getInstance().setSuspended(false);
  }
}
