import { UrlManager } from '#core/app/UrlManager';
import { DropCellBase } from '../stageParts/DropCellBase';

/** An item of a stage card, and of the step dungeon. */
export class DupGeneralPartPropGrid extends DropCellBase {
  protected override get firstMarkSource(): string {
    return UrlManager.getDupUrl('first_pass');
  }
}
