import { PrepFightBaseController } from '../../PrepFightBaseController';
import type { DeploymentManager } from './DeploymentManager';

/** Runs the army selection of one war, for both of its sides. */
export class DeploymentController extends PrepFightBaseController<DeploymentManager> {
  protected override servesKind(battleType: number): boolean {
    return battleType === this.gMgr.attackKind || battleType === this.gMgr.defenceKind;
  }
}
