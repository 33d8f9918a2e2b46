import { raw } from '../config/raw';
import { log } from './log';
import { SoundConfigVo } from './SoundConfigVo';
import { singleton } from './singleton';

const readSounds = raw.byName(raw.record({ files: raw.list(raw.text) }));

/** The sound table: which files a music id or an effect name plays. */
export class SoundManager {
  private sounds: Map<string, SoundConfigVo> | undefined;

  static getInstance(): SoundManager {
    return singleton(SoundManager);
  }

  parseConfigData(table: unknown): void {
    const rows = [...readSounds(table)].filter(([, { files }]) => files.length > 0);
    this.sounds = new Map(rows.map(([id, { files }]) => [id, new SoundConfigVo(files)]));
  }

  /** Until the table is in, as in the loader, an id is its own file name. The empty id is no sound. */
  getSoundConfigVo(id: string): SoundConfigVo | undefined {
    if (!id) return undefined;
    const vo = this.sounds ? this.sounds.get(id) : new SoundConfigVo([id]);
    if (!vo) log.warn(`The sound table has no file for ${id}`);
    return vo;
  }
}
