/*
 * Draws a list cell for a frame or a title, leaving the preview and the worn id to the subclasses.
 * The list can give a cell another record at any time, so dataChanged moves the time listener over
 * and redraws the whole cell. It does nothing off the stage, and active calls it again on showing.
 * The time label runs on a timer of its own, and the marks follow the role's events and the
 * selection.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box, type Listener } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { AppearanceVo } from '../../AppearanceVo';
import { word } from '../playerTexts';

/**
 * The middle of the preview, and also the middle of the centred text under it.
 */
const PREVIEW_X = 96;

/** The list cell of one frame or title: its look, how long it is owned, and whether it is worn or chosen. */
export abstract class AppearanceItemBase extends BaseItemRenderer<AppearanceVo> {
  /** Its origin is the middle of the preview. */
  protected preview: Box;
  private timeLabel: Label;
  private description: Label;
  private selectedMark: Image;
  private wornMark: Image;
  private timeListener: Listener | undefined;

  get dataVo(): AppearanceVo | undefined {
    return this.data;
  }

  get id(): number {
    return this.dataVo?.id ?? 0;
  }

  protected abstract get wornId(): number;

  /** Nothing clears it. */
  protected abstract drawPreview(record?: AppearanceVo): void;

  protected override configUI(): void {
    this.width = 390;
    this.height = 124;
    this.add(new Image('appearance_json.3_png'));
    this.preview = this.add(new Box(), { x: PREVIEW_X, y: 54 });
    this.timeLabel = this.add(new Label(), { y: 90, size: 20, textColor: ColorUtil.RED_NUM });
    this.description = this.add(new Label(), { x: 184, verticalCenter: 0, width: 186, size: 20, lineSpacing: 6 });
    this.selectedMark = this.add(new Image('appearance_json.1_png'), { x: 312, y: 48, visible: false });
    this.wornMark = this.add(new Image('appearance_json.4_png'), { visible: false });
  }

  protected override active(): void {
    const { roleInfo } = RoleManager.getInstance();
    // The base does not know which of the two it shows, so it listens for both.
    for (const change of [RoleVo.CHANGE_HEAD_FRAME, RoleVo.CHANGE_TITLE]) this.listen(roleInfo, change, this.drawMarks);
    this.dataChanged();
  }

  /**
   * Leaves a clean cell for its next showing, with no selection and no preview.
   */
  protected override deActive(): void {
    this.selected = false;
    this.drawPreview();
  }

  protected override dataChanged(): void {
    if (!this.onStage) return;
    const record = this.dataVo;
    // Without this, a cell that was given another record would still react to the old one's end
    // time.
    this.timeListener?.cancel();
    this.timeListener = record && this.listen(record, AppearanceVo.END_TIME_CHANGE, this.watchTime);
    this.description.htmlText = record?.des2 ?? '';
    this.drawPreview(record);
    this.watchTime();
    this.drawMarks();
  }

  protected override selectedChanged(): void {
    this.drawMarks();
  }

  /**
   * A new end time has to start the timer again, as drawTime stops it when there is nothing to
   * count down.
   */
  private watchTime(): void {
    this.startTimer(1, this.drawTime);
    this.drawTime();
  }

  private drawTime(): void {
    // An empty cell counts as active without an end time, so its label stays blank instead of
    // reading as inactive.
    const { isActive = true, endTime } = this.dataVo ?? {};
    if (isActive && endTime) {
      const left = TimeUtil.getActEndTimeBySeconds(endTime - GameManager.getInstance().clientTime);
      this.timeLabel.set({ text: word('timeLeft') + left, x: 8 });
      return;
    }
    this.stopTimer(this.drawTime);
    this.timeLabel.text = isActive ? '' : word('inactive');
    // Set after the text, because the width depends on it: a text 60 wide starts at 96 - 30 = 66.
    this.timeLabel.x = PREVIEW_X - this.timeLabel.width / 2;
  }

  private drawMarks(): void {
    this.wornMark.visible = this.dataVo?.id === this.wornId;
    // Worn wins over chosen, so the two marks are not shown together. It reads the line above, so
    // the order matters.
    this.selectedMark.visible = this.selected && !this.wornMark.visible;
  }
}
