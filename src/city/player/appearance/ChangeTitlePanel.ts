/*
 * Tells the shared appearance page what is particular to titles: the cell, the records, the title
 * now worn and the events that ask to wear or activate one.
 */
import { EventName } from '#core/app/EventName';
import { RoleManager } from '#core/role/RoleManager';
import { AppearanceManager } from '../../AppearanceManager';
import { type AppearanceKind, AppearancePageBase } from './AppearancePageBase';
import { ChangeTitleItem } from './ChangeTitleItem';

/** The page of the titles. */
export class ChangeTitlePanel extends AppearancePageBase {
  protected get kind(): AppearanceKind {
    return {
      cell: ChangeTitleItem,
      records: AppearanceManager.getInstance().getTitleDic(),
      wornId: RoleManager.getInstance().roleInfo.title,
      wearEvent: EventName.REQ_CHANGE_TITLE,
      activateEvent: EventName.ACTIVE_TITLE,
    };
  }

  protected override active(): void {
    // The base page is activated first; redrawing on new title data is added to whatever it sets
    // up.
    super.active();
    this.listen(AppearanceManager.getInstance(), AppearanceManager.TITLE_DATA_UPDATE, this.drawChoice);
  }
}
