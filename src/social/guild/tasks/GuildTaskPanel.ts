/*
 * Shows the board, passes the player's selection to the guild manager and asks for a refresh of
 * the tasks. The selection lives in the manager: a tap on the list or a new board calls its select
 * method, and the event that follows redraws the detail. A new board runs through the whole fill,
 * a new choice through the detail alone. The refresh is only announced as an event here, and the
 * list changes once the manager reports new task information.
 */
import { MoneyType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { GuildTaskDetail } from './GuildTaskDetail';
import { GuildTaskItem } from './GuildTaskItem';
import { secondsUntil } from './taskProgress';
import { taskWord, word } from './taskTexts';

/** The page of the guild's tasks: the board at the left, the selected task at the right. */
export class GuildTaskPanel extends BaseContainer {
  private list: ZorScroller<GuildTaskItem>;
  private emptyLabel: Label;
  private detail: GuildTaskDetail;
  private renewalLabel: Label;
  private refreshButton: SimpleButton;

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(GuildTaskItem, 276, 412, 0, 6), { scrollPolicyH: 'off' });
    this.list.setClickItemCall(this, (index) => GuildManager.getInstance().selectTask(this.list.items[index]));
    this.emptyLabel = this.add(new Label(taskWord('noTasks')), { x: 80, y: 180, size: 22 });
    this.renewalLabel = this.add(new Label(), { x: 8, y: 426, width: 260, size: 20, textAlign: 'center' });
    this.refreshButton = this.add(new SimpleButton('btnSkin_json.btn_2_png'), {
      x: 38,
      y: 464,
      width: 200,
      height: 56,
    });
    this.refreshButton.labelSize = 22;
    this.onSpendingTap(this.refreshButton, this.refresh);
    this.detail = this.add(new GuildTaskDetail(), { x: 284 });
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(manager, GuildManager.TASK_INFO_COMPLETE, this.fill);
    // This must not call fill: fill ends by selecting a task, which emits this same event, and the
    // two would call each other without end.
    this.listen(manager, GuildManager.TASK_CHOICE_CHANGE, () => this.detail.draw());
    this.startTimer(1, this.drawRenewal);
    // Comes after the listeners, because the selection at the end of fill emits the event that
    // draws the detail.
    this.fill();
  }

  private fill(): void {
    const manager = GuildManager.getInstance();
    const { taskList, selectedTaskVo, taskFreshNum, buyGold } = manager;
    const known = taskList.findIndex(({ taskId }) => taskId.value === selectedTaskVo?.taskId.value);
    // If the selected task has left the board, the search gives -1 and the first task is taken
    // instead. Without this step, the call of at(-1) below would pick the last one.
    const index = Math.max(known, 0);
    this.list.replaceAllDataProvider(taskList);
    this.list.itemIndex = taskList.length > 0 ? index : -1;
    this.emptyLabel.visible = taskList.length === 0;
    this.refreshButton.label =
      taskFreshNum > 0 ? taskWord('freeRefresh', taskFreshNum) : taskWord('paidRefresh', buyGold);
    this.drawRenewal();
    // Needed even when the same task stays, since the message brought a new object that may have
    // another state. On an empty board at(0) gives undefined, which clears the selection.
    manager.selectTask(taskList.at(index));
  }

  private drawRenewal(): void {
    const { taskFreshTime } = GuildManager.getInstance();
    this.renewalLabel.text = taskWord('renewal', TimeUtil.seconds2Common(secondsUntil(taskFreshTime)));
  }

  private refresh(): void {
    const manager = GuildManager.getInstance();
    const { taskFreshNum, buyGold } = manager;
    const send = () => manager.emit(GuildManager.TASK_REFRESH_CLICK);
    // A free refresh goes out without a question. A paid one first needs enough gold and then the
    // player's consent.
    if (taskFreshNum > 0) send();
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, buyGold, true))
      Alert.ask({
        text: taskWord('askRefresh', buyGold),
        okLabel: word('ok'),
        noLabel: word('cancel'),
        onOk: send,
      });
  }
}
