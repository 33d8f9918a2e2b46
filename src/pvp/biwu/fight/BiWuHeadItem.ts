/*
 * Draws a row of the player's own side unmirrored, with a font image for the row that is still
 * empty, and turns a tap into a request for the selection panel.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { MasterVo } from '#generals/data/MasterVo';
import { PrepFightBattleConst } from '#protocol';
import { RowHeadBase } from './RowHeadBase';

/** One of the player's generals; a tap opens the army selection. */
export class BiWuHeadItem extends RowHeadBase {
  protected override get isMirrored(): boolean {
    return false;
  }

  protected override configUI(): void {
    super.configUI();
    this.emptyHint = this.add(new Image('biWu_json.canSelFont_png'), { horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override nameOf({ fullName }: MasterVo): string {
    return fullName;
  }

  /**
   * RowHeadBase calls this for an unlocked row while the state is START, also when no general
   * stands in it yet.
   */
  protected override onHeadTap(): void {
    const battleType = PrepFightBattleConst.BATTLE_TYPE_BI_WU;
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId: 0, battleType });
  }
}
