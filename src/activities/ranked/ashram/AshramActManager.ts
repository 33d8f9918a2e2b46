import { singleton } from '#core/lib/singleton';
import { AshramActManagerBase } from './AshramActManagerBase';

/** The first copy of the retreat activity. */
export class AshramActManager extends AshramActManagerBase {
  static getInstance(): AshramActManager {
    return singleton(AshramActManager);
  }
}
