/*
 * Shows one login day as a card, working out its receive state from the manager and leaving the
 * drawing to the base class. The state is read only in `setData`, so the owner has to call it
 * again after each change.
 */
import { ReceiveState } from '#protocol';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { DayCardBase, type DayCardLook } from '../shared/DayCardBase';
import { SevenDayManager } from './SevenDayManager';
import type { SevenDayVo } from './SevenDayVo';

const LOOK: DayCardLook = {
  picture: (day) => `sevenDay_json.item_${day}_png`,
  frame: 'sevenDay_json.item_select_png',
  shade: 'sevenDay_json.item_mask_png',
  seal: { rotation: -15 },
  dot: { x: 120, y: 25 },
};

/** The card of one login day. */
export class SevenDayItem extends DayCardBase {
  static getItem(): SevenDayItem {
    return CellPools.of(SevenDayItem).take();
  }

  protected override get look(): DayCardLook {
    return LOOK;
  }

  setData({ day }: SevenDayVo): void {
    const manager = SevenDayManager.getInstance();
    // On day 3 with day 1 claimed, day 1 is `HasReceive`, days 2 and 3 are `CanReceive`, and day 4
    // is `UnReceive`.
    const open = manager.getFlagValue(day) === 1 ? ReceiveState.CanReceive : ReceiveState.UnReceive;
    this.show(day, manager.getHasGetByDay(day) ? ReceiveState.HasReceive : open);
  }
}
