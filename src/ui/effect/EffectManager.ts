/*
 * Holds the effect table as a map from id to row. `Effect` looks its row up in its constructor, so
 * the table must be parsed before effects are created.
 */
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { EffectConfigVo } from './EffectConfigVo';

/** The effect table. */
export class EffectManager {
  private readonly effects = new Map<number, EffectConfigVo>();

  static getInstance(): EffectManager {
    return singleton(EffectManager);
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { src: raw.text, delay: raw.number, loop: raw.flag, blend: raw.text });
    for (const [id, { src, delay, loop, blend }] of rows) {
      // Parsing again overwrites equal ids and keeps the others. A blend other than exactly `add`
      // becomes `normal`.
      this.effects.set(id, { id, src, delay, isLoop: loop, blendMode: blend === 'add' ? 'add' : 'normal' });
    }
  }

  getEffectConfigVo(id: number): EffectConfigVo | undefined {
    return this.effects.get(id);
  }
}
