/*
 * Turns a table row into the typed fields of a card and works out the level its lock shows. That
 * level is looked up on each read, not stored, so it follows FunctionOpenManager.
 */
import { raw } from '#core/config/raw';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DupConst } from '#protocol';
import { dupKindOf } from '../dupKinds';

const readRow = raw.record({
  type: raw.number,
  dup_name: raw.text,
  dup_pic: raw.number,
  sort: raw.number,
  show: raw.text,
});

/** The kinds whose lock names the level of their function. */
const LEVELLED: readonly number[] = [
  DupConst.TYPE_EXPEDITION,
  DupConst.TYPE_GENERAL,
  DupConst.TYPE_HERO,
  DupConst.TYPE_STEP,
  DupConst.TYPE_COMPETITION,
];
/**
 * Shown when no opening level can be found.
 */
const UNKNOWN_LEVEL = 99;

/** A card of the challenge hub. */
export class DupChallengeBaseVo {
  type = 0;
  name = '';
  pic = 0;
  sort = 0;
  /** Marked-up text. */
  awardDec = '';

  /**
   * A kind outside LEVELLED skips the lookup and gives 99, as does one whose gate has no entry.
   * The `??` lets an opening level of 0 through as 0.
   */
  get needLv(): number {
    const kind = LEVELLED.includes(this.type) ? dupKindOf(this.type) : undefined;
    return (kind && FunctionOpenManager.getInstance().getFunctionOpenVo(kind.gate)?.openLv) ?? UNKNOWN_LEVEL;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.type = row.type;
    this.name = row.dup_name;
    this.pic = row.dup_pic;
    this.sort = row.sort;
    this.awardDec = row.show;
    return this;
  }
}
