import { UrlManager } from '../app/UrlManager';

/** One row of the sound table: the files that a sound id may play. */
export class SoundConfigVo {
  /** What `resUrl` gave last. */
  lastUrl = '';

  constructor(readonly files: readonly string[]) {}

  /** One of its files, drawn anew each time; the first and the last are half as likely as the others. */
  get resUrl(): string {
    this.lastUrl = UrlManager.getSoundUrl(this.files[Math.round(Math.random() * (this.files.length - 1))]);
    return this.lastUrl;
  }
}
