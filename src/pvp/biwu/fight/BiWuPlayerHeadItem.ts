/*
 * Draws a row of the defending side mirrored, with the name marked up by its quality colour, and
 * asks for the details of a tapped general.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { MasterVo } from '#generals/data/MasterVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { BiWuFightArmyVo } from './BiWuFightArmyVo';
import { RowHeadBase } from './RowHeadBase';

/** One of the defender's generals; a tap shows him in detail. */
export class BiWuPlayerHeadItem extends RowHeadBase {
  protected override get isMirrored(): boolean {
    return true;
  }

  protected override nameOf({ name, color }: MasterVo): string {
    return HtmlUtil.quality(name, color);
  }

  /**
   * A masterId of 0 means a row without a general, and its tap emits nothing.
   */
  protected override onHeadTap({ playerId, masterId: generalId }: BiWuFightArmyVo): void {
    if (generalId) GameDispatcher.getInstance().emit(EventName.SEND_OTHER_MASTER_INFO, { playerId, generalId });
  }
}
