import { singleton } from '#core/lib/singleton';
import type { LivethingVo } from '../field/LivethingVo';
import type { ILivethingAICtrl } from './ILivethingAICtrl';

interface AIMakers {
  soldierAI(): ILivethingAICtrl;
  masterAI(vo: LivethingVo): ILivethingAICtrl;
}

/** Makes the brains of bodies. It is filled at start-up, since bodies and brains would else import each other. */
export class AIFactory {
  private makers: AIMakers | undefined;

  static getInstance(): AIFactory {
    return singleton(AIFactory);
  }

  install(makers: AIMakers): void {
    this.makers = makers;
  }

  soldierAI(): ILivethingAICtrl {
    return this.installed.soldierAI();
  }

  /** For a general or a sub-general. */
  masterAI(vo: LivethingVo): ILivethingAICtrl {
    return this.installed.masterAI(vo);
  }

  private get installed(): AIMakers {
    if (!this.makers) throw new Error('The battle feature is not installed');
    return this.makers;
  }
}
