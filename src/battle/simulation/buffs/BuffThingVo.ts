import type { AttrIntSocketVo } from '#protocol';
import { AttConst } from '../../AttConst';
import type { AttDicVo } from '../../field/AttDicVo';
import { LivethingVo } from '../../field/LivethingVo';
import { attrOf } from '../localMessages';
import type { BaseExecuteBuffVo } from './BaseExecuteBuffVo';
import { BuffConst } from './BuffConst';

/** Where a holder reports to. */
export interface BuffReports {
  update(attr: AttrIntSocketVo): void;
  removed(buff: BaseExecuteBuffVo): void;
}

/** The running buffs of one unit, with the states that they hold and the values from which they take shares. */
export class BuffThingVo {
  /** By buff id. */
  readonly buffs = new Map<number, BaseExecuteBuffVo>();
  /** As they were at the unit's first buff, so that shares do not grow on each other. */
  private readonly ownValues: AttDicVo;
  /** By flag and buff id. */
  private readonly states = new Map<number, Map<number, number>>();

  constructor(
    readonly selfVo: LivethingVo,
    private readonly reports: BuffReports,
  ) {
    this.ownValues = selfVo.snapshot();
    selfVo.addEventListener(LivethingVo.SHIELD_LOSS, this.onShieldLoss, this);
    selfVo.addEventListener(LivethingVo.BEATTACK, this.onStruck, this);
  }

  /** Current hit points and mana have no value but the unit's. */
  getAtt(key: number): number {
    return (BuffConst.isNoResetAtt(key) ? this.selfVo : this.ownValues).getAtt(key);
  }

  updateAtt(key: number, change: number): void {
    this.ownValues.setAtt(key, Math.max(this.ownValues.getAtt(key) + change, 0));
  }

  /** Has the unit's attribute set, before it returns. */
  publish(key: number, value: number): void {
    this.reports.update(attrOf(key, value));
  }

  setState(buffId: number, flag: number, value: number): void {
    this.states.set(flag, (this.states.get(flag) ?? new Map<number, number>()).set(buffId, value));
    this.publishState(flag);
  }

  /** The state lasts while another buff holds it. */
  resetState(buffId: number, flag: number): void {
    if (this.states.get(flag)?.delete(buffId)) this.publishState(flag);
  }

  removeBuff(buff: BaseExecuteBuffVo): void {
    // While it came off, a passive skill may have given the same buff anew.
    if (this.buffs.get(buff.id) !== buff) return;
    this.buffs.delete(buff.id);
    this.reports.removed(buff);
  }

  /** Stops every buff as it is; nothing is undone. */
  drop(): void {
    for (const buff of this.buffs.values()) buff.stop();
    this.buffs.clear();
    this.selfVo.removeEventListener(LivethingVo.SHIELD_LOSS, this.onShieldLoss, this);
    this.selfVo.removeEventListener(LivethingVo.BEATTACK, this.onStruck, this);
  }

  private publishState(flag: number): void {
    this.publish(flag, Math.max(0, ...(this.states.get(flag)?.values() ?? [])));
  }

  /** The shield that would end first is spent first; of lasting ones, the smallest. */
  private onShieldLoss({ data }: { data: number }): void {
    const shields = [...this.buffs.values()].filter((buff) => buff.configVo.effectAttType === AttConst.ATTR_SHIELD_MAX);
    // A buff that takes its own share away costs the others nothing.
    if (shields.some((buff) => buff.isRestIng)) return;
    shields.sort((a, b) =>
      a.configVo.isLasting && b.configVo.isLasting
        ? a.configVo.effectAttValue - b.configVo.effectAttValue
        : a.oddTime - b.oddTime,
    );
    let loss = data;
    for (const buff of shields) {
      const spent = Math.min(Math.max(buff.overAttrValue, 0), loss);
      buff.overAttrValue -= spent;
      loss -= spent;
    }
  }

  private onStruck(): void {
    for (const buff of [...this.buffs.values()]) buff.onStruck();
  }
}
