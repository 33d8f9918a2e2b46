/*
 * Takes health from each living soldier of the caster at once, requests the calculation for the
 * caster alone, and keeps all of them standing until the time is up. The held list ties the two
 * ends together: whoever is stopped is entered there, and release frees exactly those.
 */
import type { LivethingVo } from '../../field/LivethingVo';
import { DRAIN } from '../drainEffects';
import { bodyOf, living } from '../soldiers';
import { ArmyPlayerBase } from './ArmyPlayerBase';

const STAND_MS = 1500;

/** The caster's soldiers give a share of their health for him, and all stand still meanwhile. */
export class AttackPlayer_4023 extends ArmyPlayerBase {
  static override readonly effectIdList = Object.values(DRAIN);

  private readonly held: LivethingVo[] = [];

  protected override execute(): void {
    // An army maximum of zero is treated like having no soldiers: the cast ends with nobody held
    // or drained.
    const soldiers = this.armyMax > 0 ? living(this.ownSoldiers) : [];
    if (soldiers.length === 0) {
      this.reset();
      return;
    }
    for (const soldier of soldiers) this.drain(soldier);
    this.focusOn(soldiers.at(-1));
    this.holdStill(this.caster);
    this.resetAfter(STAND_MS);
    this.requestCalc([this.caster.id]);
  }

  protected override release(): void {
    for (const unit of this.held) unit.stateCanNotMove = 0;
  }

  private drain(soldier: LivethingVo): void {
    this.holdStill(soldier);
    const body = bodyOf(soldier);
    if (body) {
      const { x, y } = body;
      this.effects.show(DRAIN.ground, 'down', { x, y });
      this.effects.show(DRAIN.body, 'up', { x, y: y + 30 });
      this.effects.show(DRAIN.head, 'up', { x, y: y - 30 });
    }
    // Uses 1 in place of the skill's multiplier. A share below one point rounds down to nothing.
    soldier.hp -= this.shareOf(soldier.hp, 1);
  }

  private holdStill(unit: LivethingVo): void {
    unit.stateCanNotMove = 1;
    bodyOf(unit)?.stopMove();
    this.held.push(unit);
  }
}
