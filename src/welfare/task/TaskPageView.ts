/*
 * Shows the tasks of one kind as a list with a detail card, redrawn from TaskManager at each flag
 * update. draw matches the pooled cells to the tasks and then selects; select alone fills the
 * card, whether it is called by a redraw or by a tap. The selected task is remembered between
 * redraws and found again by its id. Claims and jumps leave as bus events, and the page changes
 * when the manager next reports.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box, GameTouch, Scroller } from '#engine';
import { SectionHeading } from '#generals/shared/SectionHeading';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '../shared/AwardGrid';
import { AwardUtil } from '../shared/AwardUtil';
import { TaskConst, type TaskKind } from './TaskConst';
import { TaskItem } from './TaskItem';
import { TaskManager } from './TaskManager';
import type { TaskVo } from './TaskVo';
import { taskWord } from './taskTexts';

/**
 * Less than the 136 of a cell's selection frame, so neighbouring frames overlap by 6, while the
 * cards, 124 high, keep a gap of 6.
 */
const CELL_STEP = 130;
const DETAIL_WIDTH = 304;
const DIM = 0xa58d70;

/** The page of one kind of task: its cells on the left, and on the right what the selected one asks and gives. */
export class TaskPageView extends BaseContainer {
  private list: Scroller;
  private cells: TaskItem[];
  private detail: Box;
  private nameLabel: Label;
  private desLabel: Label;
  private stateLabel: Label;
  private awards: AwardGrid;
  private button: SimpleButton;
  private emptyLabel: Label;
  /**
   * The selection, kept across redraws while the page is open.
   */
  private task: TaskVo | undefined;

  /** `closeWindow` uncovers the screen that a go button opens. */
  constructor(
    private readonly kind: TaskKind,
    private readonly closeWindow: () => void,
  ) {
    // configUI has already run when super returns, but kind is assigned only after it. Texts that
    // name the kind are therefore set here and not in configUI.
    super();
    this.detail.add(new SectionHeading(taskWord('goal', taskWord(kind.name)), DETAIL_WIDTH - 24), { x: 12, y: 14 });
    this.emptyLabel.text = taskWord('noTasks', taskWord(kind.name));
  }

  protected override configUI(): void {
    // Made here and not at the field: an initialiser there would run after super and replace what
    // configUI has built.
    this.cells = [];
    this.list = this.add(new Scroller(), { x: 2, width: 642, height: 526, scrollPolicyH: 'off' });
    this.emptyLabel = this.add(new Label(), { y: 245, width: 966, size: 26, textAlign: 'center', textColor: DIM });
    const detail = this.add(new Box(), { x: 650, y: 8 });
    this.detail = detail;
    detail.add(stretched('card'), { width: DETAIL_WIDTH, height: 510, alpha: 0.6 });
    const text = { x: 20, width: DETAIL_WIDTH - 40 };
    this.nameLabel = detail.add(new Label(), { ...text, y: 60, size: 24, textColor: ColorUtil.ORANGE_NUM });
    this.desLabel = detail.add(new Label(), { ...text, y: 96, size: 22, lineSpacing: 6 });
    this.stateLabel = detail.add(new Label(), { ...text, y: 190, size: 22, textColor: DIM });
    detail.add(new SectionHeading(taskWord('awards'), DETAIL_WIDTH - 24), { x: 12, y: 234 });
    const awardArea = detail.add(new Scroller(), { x: 22, y: 276, width: 264, height: 150, scrollPolicyH: 'off' });
    this.awards = awardArea.content.add(new AwardGrid({ perRow: 3, pitch: 88, isSmall: true }));
    this.button = detail.add(new SimpleButton(), { x: 82, y: 436, width: 140 });
    this.onTap(this.button, this.onButton);
  }

  protected override active(): void {
    this.listen(TaskManager.getInstance(), TaskManager.EVENT_TASK_FLAG_UPDATE, this.draw);
    this.list.scrollV = 0;
    // Forgetting the selection makes each opening start with the first task.
    this.task = undefined;
    this.draw();
  }

  protected override deActive(): void {
    // Gives every cell back to the pool; the next opening takes cells anew.
    this.keepCells(0);
  }

  private draw(): void {
    const tasks = TaskManager.getInstance().getTaskListByType(this.kind.type);
    this.keepCells(tasks.length);
    for (const [index, task] of tasks.entries()) {
      // A cell keeps its index for as long as the page holds it, so its place is set just once:
      // index 2 stands at 260.
      this.cells[index] ??= this.list.content.add(TaskItem.getTaskItem(), { y: index * CELL_STEP });
      this.cells[index].addEventListener(GameTouch.TAP, this.onCellTap, this);
      this.cells[index].data = task;
    }
    // Matched by id because a new task list brings new objects. If the selected task was claimed
    // and is gone, the first one takes over; with no tasks at all, select gets undefined.
    this.select(tasks.find(({ id }) => id === this.task?.id) ?? tasks.at(0));
  }

  private keepCells(count: number): void {
    // Removes from the end: five cells with a count of 3 give back the last two, and a count at or
    // above the length gives back none.
    for (const cell of this.cells.splice(count)) {
      // Has to go before the cell returns to the pool, or taps on it in its next place would still
      // reach this page.
      cell.removeEventListener(GameTouch.TAP, this.onCellTap, this);
      cell.reset();
    }
  }

  private onCellTap({ currentTarget }: GameTouch): void {
    if (currentTarget instanceof TaskItem) this.select(currentTarget.data);
  }

  private select(task: TaskVo | undefined): void {
    this.task = task;
    // Comparing objects is enough here, since the cells and the selection come from the same
    // fetched list.
    for (const cell of this.cells) cell.selected = cell.data === task;
    this.detail.visible = task !== undefined;
    this.emptyLabel.visible = !task;
    // The card is hidden by now, so its old contents may stay.
    if (!task) return;
    const progress = task.isInProgress ? taskWord('progress', task.currCount, task.amount) : '';
    this.nameLabel.htmlText = task.name;
    this.desLabel.htmlText = task.des;
    this.stateLabel.htmlText = `${TaskConst.getTaskStateStr(task.state, true)} ${progress}`;
    this.awards.show(AwardUtil.toItems(task.award));
    // Claimable offers the claim, in progress offers the way there, and any other state hides the
    // button.
    this.button.set({
      source: task.isClaimable ? 'btnSkin_json.btn_3_png' : 'btnSkin_json.btn_2_png',
      label: taskWord(task.isClaimable ? 'claim' : 'go'),
      visible: task.isClaimable || task.isInProgress,
    });
    this.button.setBubble(task.isClaimable);
  }

  private onButton(): void {
    if (!this.task) return;
    const { id: taskId, isClaimable } = this.task;
    // A claim leaves the window open, to be redrawn by the server's answer. For a jump the window
    // closes before the event is sent, so that it is not closed over the screen just opened.
    if (!isClaimable) this.closeWindow();
    GameDispatcher.getInstance().emit(isClaimable ? EventName.SEND_GET_TASK_AWARD : EventName.DO_TASK_EVENT, {
      taskId,
    });
  }
}
