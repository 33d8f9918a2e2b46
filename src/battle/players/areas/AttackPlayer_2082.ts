import { AttackPlayer_2001 } from './AttackPlayer_2001';

const BURST = 40009;

/** Four areas that burst at each of the three checks. */
export class AttackPlayer_2082 extends AttackPlayer_2001 {
  static override readonly effectIdList = [BURST];

  protected override readonly centreCount = 5;

  protected override showEffect(): void {
    this.showAtCentres(BURST, 'down', { scale: 2 });
  }

  protected override check(): void {
    this.showEffect();
    super.check();
  }

  protected override finish(): void {
    this.reset();
  }
}
