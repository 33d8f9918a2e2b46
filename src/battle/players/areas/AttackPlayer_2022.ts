import { BaseAttackPlayer } from '../BaseAttackPlayer';
import { range, squareAround, tileOf } from '../tiles';
import { AREA_SIZE } from './centres';

const BLAST = 30012;
const COUNT = 3;
const GAP_MS = 500;

/** Three blasts at the target. Each strikes, half a second later, those who stood there when it began. */
export class AttackPlayer_2022 extends BaseAttackPlayer {
  static override readonly effectIdList = [BLAST];

  protected override execute(): void {
    for (const index of range(COUNT)) this.setTimeout(() => this.blast(index), GAP_MS * index);
  }

  private blast(index: number): void {
    const { x, y, pixelPos } = this.gTarget;
    if (index === 0) this.focusToPoint(pixelPos);
    this.effects.show(BLAST, 'depth', { x, y: y + 1 }, { scale: 2 });
    const ids = this.targetSideOn(squareAround(tileOf(this.gTarget), AREA_SIZE));
    this.setTimeout(() => {
      this.requestCalc(ids);
      if (index === COUNT - 1) this.reset();
    }, GAP_MS);
  }
}
