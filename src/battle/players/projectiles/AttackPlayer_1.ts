import { ProjectilePlayerBase } from './ProjectilePlayerBase';

const ARROW = 40048;
/** From the start of the pose to the shot, in ms. */
const DRAW_TIME = 600;

/** The default attack from afar: one arrow, which strikes the first enemy in its way. */
export class AttackPlayer_1 extends ProjectilePlayerBase {
  static override readonly effectIdList = [ARROW];

  protected override execute(): void {
    this.setTimeout(() => this.showEffect(), DRAW_TIME);
  }

  private showEffect(): void {
    // A soldier that has fled has no body to shoot from.
    if (this.gLivething.vo !== this.caster) {
      this.reset();
      return;
    }
    this.shoot({
      effectId: ARROW,
      speed: 30,
      stopsOnTouch: true,
      onTouch: (unit) => {
        this.strike(unit);
        this.reset();
      },
      onEnd: () => this.reset(),
    });
  }
}
