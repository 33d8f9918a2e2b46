import { AttConst } from '../AttConst';
import { raisedBy } from '../rates';
import type { LivethingVo } from './LivethingVo';

const INCREASE_KEYS = new Map<number, number>([
  [AttConst.ATTR_FORCE, AttConst.ATTR_FORCE_INC],
  [AttConst.ATTR_INTELLECT, AttConst.ATTR_INTELLECT_INC],
  [AttConst.ATTR_COMMANDER, AttConst.ATTR_COMMANDER_INC],
]);

/** Attribute values by their key of `AttConst`: a unit's own, or a copy of them taken for a cast. */
export class AttDicVo {
  constructor(
    private readonly values = new Map<number, number>(),
    /** Of a copy: the unit that it was taken from. */
    readonly caster?: LivethingVo,
  ) {}

  getAtt(key: number): number {
    return this.values.get(key) ?? 0;
  }

  setAtt(key: number, value: number): void {
    this.values.set(key, value);
  }

  /** Force, intellect or command with its increase. */
  getTotal(key: number): number {
    return raisedBy(this.getAtt(key), this.getAtt(INCREASE_KEYS.get(key) ?? 0));
  }

  copyFor(caster: LivethingVo): AttDicVo {
    return new AttDicVo(new Map(this.values), caster);
  }
}
