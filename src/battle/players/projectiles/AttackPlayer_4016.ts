import { FanPlayerBase } from './FanPlayerBase';

const WHIRLWIND = { effectId: 40015, speed: 10 };

/** Five slow whirlwinds abreast, from the caster's column. */
export class AttackPlayer_4016 extends FanPlayerBase {
  static override readonly effectIdList = [WHIRLWIND.effectId];

  protected override execute(): void {
    this.shootRows(FanPlayerBase.ROWS.flat(), this.gLivething.tilePos.x, WHIRLWIND);
  }
}
