import { singleton } from '#core/lib/singleton';
import { AshramActManagerBase } from './AshramActManagerBase';

/** The second copy of the retreat activity. */
export class AshramActManager_2 extends AshramActManagerBase {
  static getInstance(): AshramActManager_2 {
    return singleton(AshramActManager_2);
  }
}
