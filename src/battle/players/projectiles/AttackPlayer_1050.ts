import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const BOLT = 30006;

/** One bolt through all enemies of the caster's row. */
export class AttackPlayer_1050 extends ProjectilePlayerBase {
  static override readonly effectIdList = [BOLT];

  protected override execute(): void {
    this.shoot({
      effectId: BOLT,
      speed: 30,
      focus: true,
      onTouch: (unit) => this.strike(unit),
      onEnd: () => this.reset(),
    });
  }
}
