import { GameDispatcher } from '#core/app/GameDispatcher';
import { SysParamManager } from '#core/role/SysParamManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { troopWord } from '../troopTexts';
import type { SlotKind, SlotRequest } from './slotKinds';

const NAME_COLOR = 0xf0c868;
const LOCKED_COLOR = 0xa58d70;

/** One troop or formation slot of a general as it is now, learned or empty. Look it up anew after every change. */
export class Slot {
  readonly learnVo: BaseLearnVo | undefined;

  constructor(
    readonly kind: SlotKind,
    readonly general: MasterVo,
    readonly pos: number,
  ) {
    this.learnVo = kind.slotsOf(general).find((it) => it.pos === pos);
  }

  /** Nothing for a general who is not in the roster. */
  static find(kind: SlotKind, masterId: number, pos: number): Slot | undefined {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    return general && new Slot(kind, general, pos);
  }

  /** The general's level from which it can be learned. */
  get openLevel(): number {
    return SysParamManager.numberOf(this.kind.params.firstLevel + this.pos);
  }

  /** Slots are learned in order. */
  get isCanLearn(): boolean {
    return this.pos === this.kind.nextLearnPos(this.general) && this.general.level >= this.openLevel;
  }

  get learnCost(): number {
    return SysParamManager.numberOf(this.kind.params.learnGold);
  }

  get resetCost(): number {
    return SysParamManager.numberOf(this.kind.params.resetGold);
  }

  get hasDot(): boolean {
    return this.learnVo ? this.kind.canGrow(this.general, this.pos) : this.kind.canLearn(this.general, this.pos);
  }

  /** What it holds, or else how far it is from being learned. */
  get name(): string {
    if (this.learnVo) return this.kind.rows().get(this.learnVo.id)?.name ?? '';
    if (this.general.level < this.openLevel) return troopWord('opensAt', this.openLevel);
    return troopWord(this.isCanLearn ? 'learnable' : 'notLearned');
  }

  get nameColor(): number {
    if (this.learnVo) return NAME_COLOR;
    return this.isCanLearn ? ColorUtil.GREEN_NUM : LOCKED_COLOR;
  }

  request(action: SlotRequest): void {
    GameDispatcher.getInstance().emit(this.kind.requests[action], { masterId: this.general.id, pos: this.pos });
  }
}
