/*
 * Presents the selected guild task at its present stage. draw reads the task and the shared row of
 * its colour from the manager, then shows the preparation box while generals can still be chosen,
 * and the claim button once the award is ready. A timer keeps the progress text current. Starting
 * and claiming are raised as events on the manager; a new state appears here when draw is called
 * again.
 */
import { Box } from '#engine';
import { GuildTaskState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GuildManager } from '../../GuildManager';
import { GuildTaskInfoStartItem } from './GuildTaskInfoStartItem';
import { GuildTaskSelectItem } from './GuildTaskSelectItem';
import { taskProgress } from './taskProgress';
import { taskWord } from './taskTexts';

const SIZE = { width: 456, height: 527 };
const MUTED = 0x8799b4;
const BUTTON = { horizontalCenter: 0, y: 464, width: 160, height: 56 };
/** More than three stand closer together. */
const SLOT = { y: 302, width: 111, step: 132, margin: 8 };

/** The selected task: what it brings and asks for, and the generals chosen for it, or how far they have come. */
export class GuildTaskDetail extends BaseContainer {
  private nameLabel: Label;
  private durationLabel: Label;
  private description: Label;
  private awards: AwardGrid;
  /** Shown until the task begins. */
  private preparation: Box;
  private demands: GuildTaskInfoStartItem[];
  /**
   * Grows to the largest number of generals asked for so far; slots beyond the present task's
   * number are hidden, not removed.
   */
  private slots: GuildTaskSelectItem[];
  private startsLabel: Label;
  private progressLabel: Label;
  private claimButton: SimpleButton;

  /** Draws the selected task as it is now. */
  draw(): void {
    const manager = GuildManager.getInstance();
    const { selectedTaskVo: task } = manager;
    const row = manager.getTaskBaseVo(task?.taskColor.value ?? 0);
    this.visible = task !== undefined;
    if (!task || !row) return;
    // The colour's row holds names by number and the task picks one; an unknown number leaves name
    // and description blank.
    const text = row.taskNameDic.get(task.taskName.value);
    this.nameLabel.htmlText = HtmlUtil.quality(text?.name ?? '', row.color);
    this.description.text = text?.des ?? '';
    this.durationLabel.text = taskWord('duration', TimeUtil.getTimeStrBySeconds7(row.time));
    this.awards.show(AwardUtil.fromMessage(task.awardList));
    this.preparation.visible = manager.canChoose;
    this.claimButton.visible = task.state.value === GuildTaskState.CLAIMABLE;
    this.drawProgress();
    if (manager.canChoose) this.drawPreparation();
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('card'), SIZE);
    this.nameLabel = this.add(new Label(), { x: 20, y: 14, size: 26 });
    this.durationLabel = this.add(new Label(), { right: 20, y: 18, size: 20, textColor: MUTED });
    this.description = this.add(new Label(), { x: 20, y: 52, width: 416, size: 20, wordWrap: true, textColor: MUTED });
    this.add(new Label(taskWord('award')), { x: 20, y: 128, size: 22 });
    this.awards = this.add(new AwardGrid({ pitch: 92, isSmall: true }), { x: 92, y: 96 });
    this.progressLabel = this.add(new Label(), { horizontalCenter: 0, y: 320, size: 30 });
    this.claimButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', taskWord('claim')), BUTTON);
    this.onTap(this.claimButton, () => {
      // Asked at the tap, since the selection may have changed after the button was built.
      const { selectedTaskVo } = GuildManager.getInstance();
      if (selectedTaskVo) GuildManager.getInstance().emit(GuildManager.TASK_GET, selectedTaskVo);
    });
    // The box has the panel's own size and origin, so its children use the same coordinates. The
    // start button in it has the same place as the claim button outside.
    this.preparation = this.add(new Box(), SIZE);
    this.buildPreparation(this.preparation);
  }

  protected override active(): void {
    // Progress is redrawn at each tick, even when the manager announces nothing.
    this.startTimer(1, this.drawProgress);
  }

  private buildPreparation(box: Box): void {
    // The number of generals is known once a task is drawn, so drawPreparation adds the slots as
    // needed.
    this.slots = [];
    // Three rows, at 192, 226 and 260, bound what a task may demand: drawPreparation has no place
    // for a fourth.
    this.demands = [0, 1, 2].map((place) => box.add(new GuildTaskInfoStartItem(), { x: 20, y: 192 + 34 * place }));
    this.startsLabel = box.add(new Label(), { right: 20, y: 480, size: 20, textColor: MUTED });
    const start = box.add(new SimpleButton('btnSkin_json.btn_3_png', taskWord('start')), BUTTON);
    this.onTap(start, () => {
      const manager = GuildManager.getInstance();
      if (manager.checkTaskCanFight()) manager.emit(GuildManager.TASK_FIGHT);
    });
  }

  private drawPreparation(): void {
    const manager = GuildManager.getInstance();
    const { selectedTaskVo, selectedTaskMasterList, taskLimit, taskFightNum } = manager;
    const demands = selectedTaskVo ? manager.getDemands(selectedTaskVo) : [];
    for (const [place, { condition, kind, value }] of demands.entries())
      this.demands[place].setData(condition, kind, value);
    // Going from a task with 3 generals to one with 5 adds two slots; going back hides them.
    while (this.slots.length < taskLimit)
      this.slots.push(this.preparation.add(new GuildTaskSelectItem(), { y: SLOT.y }));
    // Up to three slots stand 132 apart; three of them start at 40.5. With four, the room of 329
    // is split by 3, so the step is about 109.7 and the first slot stands at 8, the margin. A lone
    // slot divides by 0, which gives Infinity, so 132 is taken and the slot stands centred at
    // 172.5.
    const step = Math.min(SLOT.step, (SIZE.width - SLOT.width - 2 * SLOT.margin) / (taskLimit - 1));
    const firstX = (SIZE.width - step * (taskLimit - 1) - SLOT.width) / 2;
    for (const [place, slot] of this.slots.entries()) {
      slot.set({ visible: place < taskLimit, x: firstX + step * place });
      slot.setData(selectedTaskMasterList[place] ?? null);
    }
    this.startsLabel.text = taskWord('startsLeft', taskFightNum);
  }

  private drawProgress(): void {
    // The timer also runs with no task selected, and the text is then blank.
    const { selectedTaskVo } = GuildManager.getInstance();
    this.progressLabel.htmlText = selectedTaskVo ? taskProgress(selectedTaskVo) : '';
  }
}
