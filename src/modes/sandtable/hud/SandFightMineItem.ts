/*
 * Shows a building's name as an underlined link and answers a tap by emitting MOVE_TO_BUILD with
 * its tile.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { BuildingVo } from '../model/BuildingVo';

/** The name of one of the player's buildings; a tap brings the camera there. */
export class SandFightMineItem extends BaseItemRenderer<BuildingVo> {
  private nameLabel: Label;

  protected override configUI(): void {
    this.set({ width: 170, height: 38 });
    this.nameLabel = this.add(new Label(), { verticalCenter: 0, size: 22 });
    this.onTap(this, () => {
      // Read at tap time, so the event fits whichever building the row holds then.
      const { tileX, tileY } = this.data;
      GameDispatcher.getInstance().emit(EventName.MOVE_TO_BUILD, { tileX, tileY });
    });
  }

  protected override dataChanged(): void {
    // htmlText parses markup, so a name containing < must be escaped first.
    this.nameLabel.htmlText = `<u>${HtmlUtil.escape(this.data.baseVo.name)}</u>`;
  }
}
