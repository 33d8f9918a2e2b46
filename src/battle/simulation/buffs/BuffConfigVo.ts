import { raw } from '#core/config/raw';
import { WHOLE } from '../../rates';

const ids = raw.list(raw.number);
const readRow = raw.record({
  name: raw.text,
  dec: raw.text,
  type: raw.number,
  effect_time: raw.number,
  cd: raw.number,
  icon: raw.number,
  effect_id: ids,
  effect_id_down: ids,
  effect_id_head: ids,
  max_add_num: raw.number,
  effect_type: raw.number,
  effect_att_type: raw.number,
  effect_att_val_type: raw.number,
  effect_att_val: raw.number,
  lv_effect_att_val: raw.number,
  lv_effective_probability: raw.number,
  execute_type: raw.number,
  effective_probability: raw.number,
  reset: raw.number,
  resistance: raw.number,
});

/** Five minutes, in ms: longer than any fight. */
const LASTING_TIME = 300_000;

/** One row of the buff table. */
export class BuffConfigVo {
  id = 0;
  name = '';
  /** With markup. */
  desc = '';
  /** A `BuffType`. */
  type = 0;
  /** Ms of battle time. */
  time = 0;
  /** The period, in ms, at which a buff on current hit points or mana applies again; 0 for never. */
  damageCd = 0;
  icon = 0;
  upEffect: readonly number[] = [];
  downEffect: readonly number[] = [];
  headEffect: readonly number[] = [];
  maxAddNum = 0;
  /** A `BuffEffectType`. */
  effectType = 0;
  /** An attribute key, or the `BuffEffectParam_STATE` of a state buff. */
  effectAttType = 0;
  /** A `BuffEffectValue_TYPE`. */
  effectAttValueType = 0;
  effectAttValue = 0;
  lv_effectAttValue = 0;
  effectiveProbability = 0;
  lv_effectiveProbability = 0;
  /** A `BuffExecuteType`. */
  executeType = 0;
  /** When false, the change also moves the base from which later shares are taken. */
  needRevert = false;
  /** When not 0, the target's control resistance lowers the chance. */
  resistance = 0;

  get isLasting(): boolean {
    return this.time >= LASTING_TIME;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.name = row.name;
    this.desc = row.dec;
    this.type = row.type;
    this.time = row.effect_time;
    this.damageCd = row.cd;
    this.icon = row.icon;
    this.upEffect = row.effect_id;
    this.downEffect = row.effect_id_down;
    this.headEffect = row.effect_id_head;
    this.maxAddNum = row.max_add_num;
    this.effectType = row.effect_type;
    this.effectAttType = row.effect_att_type;
    this.effectAttValueType = row.effect_att_val_type;
    this.effectAttValue = row.effect_att_val;
    this.lv_effectAttValue = row.lv_effect_att_val;
    this.effectiveProbability = row.effective_probability || WHOLE;
    this.lv_effectiveProbability = row.lv_effective_probability;
    this.executeType = row.execute_type;
    this.needRevert = row.reset === 1;
    this.resistance = row.resistance;
    return this;
  }

  getEffectiveProbability(level: number): number {
    return this.effectiveProbability + (level - 1) * this.lv_effectiveProbability;
  }

  getEffectAttValue(level: number): number {
    return this.effectAttValue + (level - 1) * this.lv_effectAttValue;
  }
}
