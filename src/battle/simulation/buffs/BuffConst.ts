import { AttConst } from '../../AttConst';
import type { LivethingVo } from '../../field/LivethingVo';
import { raisedBy } from '../../rates';
import type { BuffThingVo } from './BuffThingVo';
import { BuffEffectType, BuffEffectParam_STATE as State } from './BuffType';

const STATE_FLAGS = new Map<number, readonly number[]>([
  [State.DIZZY, [AttConst.STATE_CAN_NOT_MOVE, AttConst.STATE_CAN_NOT_ATTACK]],
  [State.IMMOBILIZED, [AttConst.STATE_CAN_NOT_MOVE]],
  [State.CHAOS, [AttConst.STATE_CHAOS]],
  [State.FEAR, [AttConst.STATE_FEAR, AttConst.STATE_CAN_NOT_ATTACK]],
  [State.INVINCIBLE, [AttConst.STATE_INVINCIBLE]],
  [State.NO_DEBUFF, [AttConst.STATE_NO_DEBUFF]],
  [State.NO_USE_SKILL, [AttConst.STATE_CAN_NOT_USE_SKILL]],
  [State.PALSY, [AttConst.STATE_CAN_NOT_ADD_MP]],
]);

const MAX_KEYS = new Map<number, number>([
  [AttConst.ATTR_HP_NOW, AttConst.ATTR_HP_MAX],
  [AttConst.ATTR_MP_NOW, AttConst.ATTR_MP_MAX],
]);
const CURRENT_KEYS = new Map([...MAX_KEYS].map(([current, max]) => [max, current]));

/** What buffs do to the single attributes. */
export class BuffConst {
  /** The flags of `AttConst` that a state sets. */
  static getBuffStateAtts(state: number): readonly number[] {
    return STATE_FLAGS.get(state) ?? [];
  }

  /** The key of the maximum, for current hit points and mana. */
  static getMaxKey(key: number): number | undefined {
    return MAX_KEYS.get(key);
  }

  /** The key of the current value, for maximum hit points and mana. */
  static getCurrentKey(key: number): number | undefined {
    return CURRENT_KEYS.get(key);
  }

  /** Changes of current hit points and mana are never undone. */
  static isNoResetAtt(key: number): boolean {
    return MAX_KEYS.has(key);
  }

  /** What a share is taken of: a heal, a shield and a gain of mana go by the maximum. */
  static getProportionBaseValue(holder: BuffThingVo, key: number, effectType: number): number {
    if (effectType !== BuffEffectType.ADD_ATT) return holder.getAtt(key);
    return holder.getAtt(key === AttConst.ATTR_SHIELD_MAX ? AttConst.ATTR_HP_MAX : (MAX_KEYS.get(key) ?? key));
  }

  /** The change, cut to the room below the maximum. */
  static getMaxValue(unit: LivethingVo, key: number, change: number): number {
    const maxKey = MAX_KEYS.get(key);
    return maxKey === undefined ? change : Math.min(change, unit.getAtt(maxKey) - unit.getAtt(key));
  }

  /** The change, as far as the unit's debuffs let it through. No buff lowers current hit points. */
  static getDebuffEffectValue(unit: LivethingVo, key: number, change: number): number {
    if (key === AttConst.ATTR_HP_NOW) {
      return Math.max(0, Math.ceil(raisedBy(Math.max(change, 0), -unit.getAtt(AttConst.ATTR_HEAL_INC))));
    }
    return key === AttConst.ATTR_MP_NOW && unit.getAtt(AttConst.STATE_CAN_NOT_ADD_MP) !== 0 ? 0 : change;
  }
}
