import { GameManager } from '../app/GameManager';
import { singleton } from '../lib/singleton';

/**
 * Holds work that needs tables until the configuration is decoded, then does it in order. It is made while the
 * controllers start, so it hears of the decode before the gate into the world does.
 */
export class ConfigBacklog {
  private waiting: (() => void)[] | null = [];

  constructor() {
    GameManager.getInstance().when(GameManager.DECODED_CONFIG, () => this.replay());
  }

  static getInstance(): ConfigBacklog {
    return singleton(ConfigBacklog);
  }

  run(work: () => void): void {
    if (this.waiting) this.waiting.push(work);
    else work();
  }

  private replay(): void {
    for (const work of this.waiting ?? []) {
      try {
        work();
      } catch (error) {
        reportError(error);
      }
    }
    this.waiting = null;
  }
}
