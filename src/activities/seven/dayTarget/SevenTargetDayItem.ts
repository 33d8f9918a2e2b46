/*
 * Draws one day in the row of days and keeps its dot up to date. New data sets the picture, the
 * item and the lock, while the manager's update event redraws the dot alone. The manager is found
 * through the bound copy, so the cell must be made from a class bound to one.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { DayTargetBaseManager } from './DayTargetBaseManager';
import type { DayTargetCopy } from './DayTargetRow';

const DOT = { x: 75, y: 20 };

/** The cell of a day: its showcase item, locked until the day has come, and a dot while a target can be claimed. */
export class SevenTargetDayItem extends BaseItemRenderer<{ day: number; showTid: number }> {
  static readonly SIZE = { width: 110, height: 130 };

  declare readonly copy: DayTargetCopy;
  private gImgDay: Image;
  private gGrid: PropsNameGrid;
  private gImgMask: Image;
  private gSelectImg: Image;

  private get manager(): DayTargetBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    this.set(SevenTargetDayItem.SIZE);
    this.add(new Image('sevenTarget_1_json.bg_png'));
    this.gImgDay = this.add(new Image(), { horizontalCenter: 0, y: 7 });
    this.gGrid = this.add(new PropsNameGrid(), { x: 13, y: 38, touchable: false });
    this.gGrid.hideNameLabel();
    this.gGrid.hideBg();
    this.gGrid.setOrangeEffect();
    this.gImgMask = this.add(new Image('sevenTarget_1_json.mask_png'), { x: 13, y: 38, alpha: 0.5, touchable: false });
    this.gSelectImg = this.add(new Image('sevenTarget_1_json.select_png'), { visible: false, touchable: false });
  }

  protected override active(): void {
    this.listen(this.manager, DayTargetBaseManager.UPDATE_BUBBLE, this.onUpdateBubbleHandler);
    // The cell can become active before it has data, and the handler reads the day from the data.
    if (this.data) this.onUpdateBubbleHandler();
  }

  protected override dataChanged(): void {
    const { day, showTid } = this.data;
    this.gGrid.setData(showTid, 1);
    this.gImgDay.source = `sevenTarget_1_json.${day}_png`;
    // The current day itself counts as reached: on day 3 the cells 1 to 3 are open and 4 is
    // locked.
    this.gImgMask.visible = !this.manager.isDayReached(day);
    this.onUpdateBubbleHandler();
  }

  protected override selectedChanged(): void {
    this.gSelectImg.visible = this.selected;
  }

  private onUpdateBubbleHandler(): void {
    // The dot also goes through here when nothing is claimable any more, with false, so that it is
    // taken away after the last claim.
    ThingTipManager.setTipIcon(this, this.manager.checkBubble(this.data.day), DOT.x, DOT.y);
  }
}
