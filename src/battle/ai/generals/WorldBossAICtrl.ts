import { FightManager } from '../../FightManager';
import type { Livething } from '../../field/Livething';
import type { ILivethingAICtrl } from '../ILivethingAICtrl';
import { cast, chooseSkill, SkillOrder } from './skillChoice';

/** The world boss: it casts whenever it can, and neither walks nor strikes. */
export class WorldBossAICtrl implements ILivethingAICtrl {
  private gLivething: Livething;

  create(body: Livething): void {
    this.gLivething = body;
  }

  step(ms: number): void {
    if (ms <= 0 || !FightManager.getInstance().isFighting) return;
    cast(this.gLivething, chooseSkill(this.gLivething, SkillOrder.DEAREST_FIRST));
  }

  reset(): void {}
}
