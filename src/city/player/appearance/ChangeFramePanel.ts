/*
 * Tells the shared appearance page what is particular to head frames: the cell, the records, the
 * frame now worn and the events that ask to wear or activate one.
 */
import { EventName } from '#core/app/EventName';
import { RoleManager } from '#core/role/RoleManager';
import { AppearanceManager } from '../../AppearanceManager';
import { type AppearanceKind, AppearancePageBase } from './AppearancePageBase';
import { ChangeHeadFrameItem } from './ChangeHeadFrameItem';

/** The page of the head frames. */
export class ChangeFramePanel extends AppearancePageBase {
  protected get kind(): AppearanceKind {
    return {
      cell: ChangeHeadFrameItem,
      records: AppearanceManager.getInstance().getHeadFrameDic(),
      wornId: RoleManager.getInstance().roleInfo.headFrame,
      wearEvent: EventName.REQ_CHANGE_HEAD_FRAME,
      activateEvent: EventName.ACTIVE_FRAME,
    };
  }

  protected override active(): void {
    super.active();
    // Redraws the choice when the frame data changes while the page is in use.
    this.listen(AppearanceManager.getInstance(), AppearanceManager.HEAD_FRAME_DATA_UPDATE, this.drawChoice);
  }
}
