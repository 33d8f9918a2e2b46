import { Emitter, eventType } from '#engine';
import { raw } from '../config/raw';
import { singleton } from '../lib/singleton';

/** Reads the `data` of a bulletin reply: `readEnvelope(text, readBulletin)`. */
export const readBulletin = raw.record({ title: raw.text, content: raw.text });

/** The operator's login bulletin, both parts marked-up text. */
export class BulletinManager extends Emitter {
  static readonly UPDATE_NOTICE = eventType('UPDATE_NOTICE');

  gGetTitle = '';
  gGetText = '';

  static getInstance(): BulletinManager {
    return singleton(BulletinManager);
  }

  setData(title: string, text: string): void {
    this.gGetTitle = title;
    this.gGetText = text;
    this.emit(BulletinManager.UPDATE_NOTICE);
  }
}
