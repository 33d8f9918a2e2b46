/*
 * Shows one task in the list and follows its count while it is shown. Cells come from a pool and
 * go back through reset, so one cell serves many tasks in turn. Giving it data moves its count
 * listener to the new TaskVo and redraws everything; between such changes, COUNT_UPDATE redraws
 * just the progress.
 */
import { Image } from '#core/lib/Image';
import type { Listener } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { TaskVo } from './TaskVo';
import { taskWord } from './taskTexts';

const TEXT = { size: 24, touchable: false };

/** The list cell of one task, with its progress or its done mark. */
export class TaskItem extends BaseItemRenderer<TaskVo> {
  private icon: Image;
  private nameLabel: Label;
  private desLabel: Label;
  private progressLabel: Label;
  private doneMark: Image;
  private frame: Image;
  /**
   * Belongs to the task now shown; kept so that it can be cancelled when the cell changes task or
   * goes to the pool.
   */
  private countListener: Listener | undefined;

  static getTaskItem(): TaskItem {
    return CellPools.of(TaskItem).take();
  }

  /** Back to the pool. */
  reset(): void {
    // Hides the frame through selectedChanged, so the next user does not receive a cell that looks
    // selected. Cancelling the listener keeps a pooled cell from redrawing for its old task, and
    // release comes last, once nothing holds the cell.
    this.selected = false;
    this.countListener?.cancel();
    this.removeFromParent();
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.add(stretched('card'), { x: 8, y: 8, width: 625, height: 124, alpha: 0.6 });
    this.icon = this.add(new Image(), { x: 18, y: 22 });
    this.add(new Image('arenaSkin_json.arena_5_png'), { x: 100, y: 27 });
    this.nameLabel = this.add(new Label(), { ...TEXT, x: 112, y: 31, textColor: ColorUtil.ORANGE_NUM });
    this.desLabel = this.add(new Label(), { ...TEXT, x: 112, y: 65, width: 380, lineSpacing: 2, textColor: 0xc3c3c4 });
    this.progressLabel = this.add(new Label(), { ...TEXT, y: 31, textColor: ColorUtil.RED_NUM });
    this.doneMark = this.add(new Image('taskSkin_json.task_1_png'), { x: 485, y: 20, visible: false });
    this.frame = this.add(stretched('selection'));
    this.frame.set({ width: 638, height: 136, visible: false });
  }

  protected override dataChanged(): void {
    const { data } = this;
    // Without this a reused cell would also redraw at the counts of its former task.
    this.countListener?.cancel();
    this.countListener = data.addEventListener(TaskVo.COUNT_UPDATE, this.drawProgress, this);
    this.nameLabel.htmlText = data.name;
    this.desLabel.htmlText = data.des;
    this.icon.source = `taskSkin_json.task_type_${data.showType}_png`;
    // Cleared because drawProgress writes no text for a finished task, which would leave the
    // former task's count standing. The place depends on the name's width, so the name must be set
    // first: a name 100 wide puts it at 112 + 100 + 5 = 217.
    this.progressLabel.set({ text: '', x: this.nameLabel.x + this.nameLabel.width + 5 });
    this.drawProgress();
  }

  protected override selectedChanged(): void {
    this.frame.visible = this.selected;
  }

  private drawProgress(): void {
    const { isInProgress, currCount, amount } = this.data;
    this.doneMark.visible = !isInProgress;
    if (isInProgress) this.progressLabel.text = taskWord('progress', currCount, amount);
  }
}
