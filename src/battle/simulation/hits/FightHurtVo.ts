import { type BattleHurtSocketVo, FightHurtType } from '#protocol';

/** What one hit did to one unit. */
export class FightHurtVo {
  /** Negative for a loss of hit points. */
  readonly hurtValue: number;

  constructor(
    readonly targetId: number,
    readonly hurtType: number,
    amount: number,
  ) {
    this.hurtValue = this.isDeductHPType ? -amount : amount;
  }

  static of({ id, type, value }: BattleHurtSocketVo): FightHurtVo {
    return new FightHurtVo(id, type.value, value);
  }

  get isDeductHPType(): boolean {
    return this.hurtType === FightHurtType.HP || this.hurtType === FightHurtType.BAO_JI;
  }

  get isHpType(): boolean {
    return this.isDeductHPType || this.hurtType === FightHurtType.ADD_HP;
  }
}
