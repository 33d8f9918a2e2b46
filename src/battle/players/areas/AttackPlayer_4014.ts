import { AttackPlayer_2102 } from './AttackPlayer_2102';

/** The storm whose buffs come with its first strike only. */
export class AttackPlayer_4014 extends AttackPlayer_2102 {
  protected override castsBuffsAt(checkIndex: number): boolean {
    return checkIndex === 0;
  }
}
