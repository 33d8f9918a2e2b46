import { PrepFightBaseController } from '../../PrepFightBaseController';
import type { FormationsManager } from './FormationsManager';
import type { FormationsPanel } from './FormationsPanel';

/** Opens a selection for several armies on the one that the opener names as its city. */
export class FormationsController<Manager extends FormationsManager> extends PrepFightBaseController<
  Manager,
  FormationsPanel<Manager>
> {
  protected override openPanel(): void {
    super.openPanel();
    this.gPanel?.showIndex(this.gMgr.currCity);
  }
}
