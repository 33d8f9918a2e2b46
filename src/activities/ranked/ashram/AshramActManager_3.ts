import { singleton } from '#core/lib/singleton';
import { AshramActManagerBase } from './AshramActManagerBase';

/** The third copy of the retreat activity. */
export class AshramActManager_3 extends AshramActManagerBase {
  static getInstance(): AshramActManager_3 {
    return singleton(AshramActManager_3);
  }
}
