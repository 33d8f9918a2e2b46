/*
 * Shows icon, name and unlock condition of the announced function, scaled to three quarters, and
 * darkens while pressed. `configUI` builds the parts that `refresh` fills, so it has to run before
 * `active`. A tap does not open the panel directly but sends an event that the controller answers.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, ColorFilter, captured, GameTouch, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { GuideFunPreManager } from './GuideFunPreManager';
import { lockTextOf, PreviewEmblem } from './PreviewEmblem';

/**
 * Four rows of five factors: red, green and blue are multiplied by 0.8 and alpha is kept, so a
 * channel of 200 becomes 160.
 */
const PRESSED = new ColorFilter([0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 1, 0]);

/** The badge on the campaign map that announces the next function. Its x is its centre line. */
export class GuideFunPreShowView extends BaseContainer {
  private emblem: PreviewEmblem;
  private lockLabel: Label;

  protected override configUI(): void {
    // The touch lands on the badge itself and not on its pictures, which the listeners on `this`
    // rely on.
    this.set({ width: 0, touchChildren: false });
    const content = this.add(new Box(), { scale: 0.75 });
    this.emblem = content.add(new PreviewEmblem());
    content.add(new Image('functionOpenSkin_json.desBg_png'), { x: -90, y: 166, width: 180, height: 48 });
    this.lockLabel = content.add(new Label(), { x: -100, y: 167, width: 200, size: 22, textAlign: 'center' });
    this.lockLabel.textColor = ColorUtil.RED_NUM;
    this.onTap(this, () => GameDispatcher.getInstance().emit(EventName.OPEN_GUIDE_FUN_PRE_PANEL));
  }

  protected override active(): void {
    this.listen(GuideFunPreManager.getInstance(), GuideFunPreManager.UPDATE_DATA, this.refresh);
    this.listen(this, GameTouch.BEGIN, () => this.addFilter(PRESSED));
    // Heard on the stage, because the finger may have left the badge before it lifts.
    for (const lift of [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE]) {
      this.listen(stage, captured(lift), this.release);
    }
    // The id may have changed while the badge was off the stage, so it doesn't wait for the next
    // event.
    this.refresh();
  }

  /**
   * The controller shows the same badge again, and one hidden under a pressing finger would
   * otherwise come back dark.
   */
  protected override deActive(): void {
    this.release();
  }

  private release(): void {
    this.removeFilter(PRESSED);
  }

  private refresh(): void {
    const preview = GuideFunPreManager.getInstance().curConfigVo;
    if (!preview) return;
    this.emblem.show(preview.id);
    this.lockLabel.htmlText = lockTextOf(preview, 'cardNeedsCity', 'cardNeedsLevel');
  }
}
