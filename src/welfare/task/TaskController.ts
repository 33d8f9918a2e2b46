/*
 * Connects the task messages and bus events with TaskManager, the windows and the guide. Server
 * messages go into the manager, whose own events redraw the views; taps in the views come back
 * here as bus events and become a claim or a jump. The tracker exists only once its function is
 * open, so what touches it has to allow for its absence. The guide is started again after the
 * moments that can change or cover what it points at.
 */
import { MainUIManager } from '#city/MainUIManager';
import { UI_TYPE } from '#city/MapConst';
import { HudFade } from '#city/shared/HudFade';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst } from '#guide/GuideConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_GAIN_AWARD, M_GAIN_AWARD, M_TASK_INFO_UPDATE, M_TASK_LIST, M_TASK_STATE_UPDATE } from '#protocol';
import { Message } from '#ui/base/Message';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { AwardUtil } from '../shared/AwardUtil';
import { TaskMainPanel } from './TaskMainPanel';
import { TaskManager } from './TaskManager';
import { TaskPanel } from './TaskPanel';
import { TrackerGuide } from './TrackerGuide';
import { taskWord } from './taskTexts';

/** Follows the server's tasks, claims them, leads to where they are done, and keeps the tracker on the HUD. */
export class TaskController extends Controller {
  /** Made when the task function is open. */
  tracker: TaskMainPanel | undefined;
  private readonly manager = TaskManager.getInstance();
  private readonly guide = new TrackerGuide(this);

  static getInstance(): TaskController {
    return singleton(TaskController);
  }

  /** For the jump codes: by itself the window opens on the main page. */
  openPage(page: number): void {
    // Opened first, since TaskPanel selects the main page when it becomes active and would
    // override a page set before.
    const panel = singleton(TaskPanel);
    panel.open();
    panel.setPage(page);
  }

  protected override listNotification(): void {
    const { guide } = this;
    this.on(EventName.OPEN_TASK_PANEL, ({ data }) => this.onOpenPanelHandler(data?.page || undefined));
    // Only asks. The task leaves the manager when a state update reports it claimed, and the
    // awards come with M_GAIN_AWARD.
    this.on(EventName.SEND_GET_TASK_AWARD, ({ data }) => this.socket.send(C_GAIN_AWARD.of({ taskId: data.taskId })));
    this.on(EventName.DO_TASK_EVENT, ({ data }) => this.onDoTaskHandler(data.taskId));
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.onOpenMainPanelHandler);
    this.on(EventName.FUNCTION_ADD, this.onOpenMainPanelHandler);
    MainUIManager.getInstance().addEventListener(MainUIManager.UI_SHOW_CHANGE, this.onUIShowChangeHandler, this);
    this.on(EventName.SHOW_MAIN_UI, () => guide.nomalGuide());
    this.on(EventName.RESUME_GUIDE, this.onResumeGuideHandler);
    this.on(EventName.FIGHT_RESULT_OVER, () => guide.onBattleOver());
    this.on(EventName.CLOSE_GUIDE, ({ data }) => {
      if (data === GuideConst.GUIDE_INDEX_13 || data === GuideConst.GUIDE_INDEX_16) guide.showGuide();
    });
  }

  protected override registerMsgHandler(): void {
    // These wait for the configuration because the manager drops listed tasks that have no row:
    // with the table still empty, the whole list would be lost.
    this.onMsgAfterConfig(M_TASK_LIST, this.onTaskListHandler);
    this.onMsgAfterConfig(M_TASK_STATE_UPDATE, (message) => this.manager.parseTaskStateUpdateMsg(message));
    this.onMsgAfterConfig(M_TASK_INFO_UPDATE, (message) => this.manager.parseTaskInfoUpdateMsg(message));
    this.onMsgAfterConfig(M_GAIN_AWARD, this.onTaskGetAwardBackHandler);
  }

  private onTaskListHandler(message: M_TASK_LIST): void {
    // Read before parsing, which clears the old tasks.
    const before = this.manager.firstMainTask;
    this.manager.parseTaskListMsg(message);
    // Not only from none to one: a claim whose reply was lost shows as the next task in the login's list.
    const isNews = !before || before.id !== this.manager.firstMainTask?.id;
    // While awards are on show the guide is not started over them. The same first task as before,
    // as after a reconnection, starts nothing either.
    if (isNews && !ShowRewardPropPanel.getInstance().isShowPop) this.guide.showGuide();
  }

  private onTaskGetAwardBackHandler({ awardList }: M_GAIN_AWARD): void {
    // Asked before the awards are shown, because the answer decides whether their window is given
    // showGuide to call or null.
    const leadsOn = this.guide.onClaimed();
    ShowRewardPropPanel.showByPropsList(
      AwardUtil.fromMessage(awardList),
      leadsOn ? this.guide.showGuide : null,
      this.guide,
    );
  }

  /** The awards of the last claim are not among the panels that a lost connection closes. */
  private onResumeGuideHandler(): void {
    const rewards = ShowRewardPropPanel.getInstance();
    // Waits for the awards to be closed, once, so that a later closing does not start the guide
    // again.
    if (rewards.isShowPop) rewards.once(ShowRewardPropPanel.CLOSE, this.guide.showGuide, this.guide);
    else this.guide.showGuide();
  }

  private onDoTaskHandler(taskId: number): void {
    // A task no longer in the manager, for instance one just claimed, is passed over in silence;
    // one without a jump code gets a message instead.
    const task = this.manager.getTaskVoById(taskId);
    if (task?.ui_code) OpenLinkUtil.open(task.ui_code);
    else if (task) Message.show(taskWord('noJumpCode'));
  }

  private onOpenPanelHandler(page: number | undefined): void {
    const panel = singleton(TaskPanel);
    if (panel.isPop) panel.setPage(page);
    panel.open();
  }

  private onOpenMainPanelHandler(): void {
    // Runs when the functions are first known and again for each one added. It returns until the
    // task function is open and again once the tracker exists, so the tracker is made at most
    // once.
    if (this.tracker || !FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_TASK)) return;
    this.tracker = HudFade.getInstance().add(new TaskMainPanel());
    // UI_SHOW_CHANGE tells only of later changes, so the present state is applied here, before the
    // guide is started.
    this.onUIShowChangeHandler();
    this.guide.showGuide();
    this.guide.nomalGuide();
  }

  private onUIShowChangeHandler(): void {
    // The HUD can change before the task function is open.
    if (!this.tracker) return;
    if (MainUIManager.getInstance().getUIIsShow(UI_TYPE.TASK)) {
      LayerManager.mainUILayer.addChild(this.tracker);
      // Taking the tracker off the layer keeps the object, so the next change can add the same one
      // again.
      this.guide.onTrackerShown();
    } else this.tracker.removeFromParent();
  }
}
