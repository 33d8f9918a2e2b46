/*
 * Draws the tracker from TaskManager: the leading main task on the strip, and below it a button
 * for each kind that has tasks. A redraw follows EVENT_TASK_FLAG_UPDATE, by which time tasks and
 * flags agree. Taps change nothing here: the strip emits a claim or a jump on the bus, and the
 * kind buttons open their jump codes.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TASK_KINDS, TaskConst } from './TaskConst';
import { TaskManager } from './TaskManager';
import { taskWord } from './taskTexts';

const WIDTH = 316;
const NAME_WIDTH = 222;
const KIND_STEP = 106;

/** The task tracker of the main screen: the first main-line task on a strip, and a way to each kind's page. */
export class TaskMainPanel extends BaseContainer {
  /** A tap claims the task, or leads to where it is done. */
  strip: SimpleButton;
  private nameLabel: Label;
  private stateLabel: Label;
  private kindButtons: SimpleButton[];

  protected override configUI(): void {
    // The tutorial's bubble needs the room to its left.
    this.set({ width: WIDTH, height: 105, right: 110, bottom: 105 });
    this.strip = this.add(new SimpleButton('taskSkin_json.tracker_png'), { width: WIDTH, height: 65 });
    this.nameLabel = this.strip.addChildInBtn(new Label(), { x: 70, y: 10, size: 22, textColor: ColorUtil.ORANGE_NUM });
    this.stateLabel = this.strip.addChildInBtn(new Label(), { x: 70, y: 37, size: 18 });
    this.onTap(this.strip, this.onStripTap);
    // Kept in the order of TASK_KINDS, since draw finds each button's kind by its index.
    this.kindButtons = TASK_KINDS.map(({ name, code }) => {
      const button = this.add(new SimpleButton('taskSkin_json.kind_png', taskWord(name)), { y: 67, labelSize: 20 });
      this.onTap(button, () => OpenLinkUtil.open(code));
      return button;
    });
  }

  protected override active(): void {
    this.listen(TaskManager.getInstance(), TaskManager.EVENT_TASK_FLAG_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    const { firstMainTask: task, taskFlagDic } = TaskManager.getInstance();
    let shown = 0;
    for (const [index, button] of this.kindButtons.entries()) {
      // Three cases: undefined means no tasks of the kind and hides the button, 0 shows it plain,
      // and 1 shows it with a bubble.
      const flag = taskFlagDic[TASK_KINDS[index].type];
      button.visible = flag !== undefined;
      button.setBubble(flag === 1, 2, -4);
      // Counts only the visible buttons, so a hidden one leaves no hole: with main and daily alone
      // they stand at 0 and 106.
      if (button.visible) button.x = KIND_STEP * shown++;
    }
    this.strip.visible = task !== undefined;
    if (!task) return;
    const progress = task.isInProgress ? taskWord('progress', task.currCount, task.amount) : '';
    this.nameLabel.htmlText = task.name;
    // Squeezes a long name into its room and never widens a short one: a width of 296 gives 0.75,
    // a width of 200 stays at 1. It needs the new text's width, so it follows the assignment.
    this.nameLabel.scaleX = Math.min(1, NAME_WIDTH / this.nameLabel.width);
    this.stateLabel.htmlText = `${TaskConst.getTaskStateStr(task.state, true)} ${progress}`;
  }

  private onStripTap(): void {
    // Fetched at the tap, so the id and state are the manager's present ones and not those last
    // drawn. A task neither claimable nor in progress emits nothing.
    const task = TaskManager.getInstance().firstMainTask;
    const bus = GameDispatcher.getInstance();
    if (task?.isClaimable) bus.emit(EventName.SEND_GET_TASK_AWARD, { taskId: task.id });
    else if (task?.isInProgress) bus.emit(EventName.DO_TASK_EVENT, { taskId: task.id });
  }
}
