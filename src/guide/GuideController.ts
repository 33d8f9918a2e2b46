import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { C_FUNCTION_AWARD, C_MARK_GUIDE_STEP, M_GUIDE_STEP_LIST, M_MARK_GUIDE_INT } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GuideConst } from './GuideConst';
import { GuideManager } from './GuideManager';
import { GuideUtil } from './GuideUtil';
import { GuideMaskView } from './mask/GuideMaskView';
import { StoryManager } from './story/StoryManager';
import { loadGuideResources } from './tutorial/loadGuideResources';
import { ViewLockManager } from './ViewLockManager';

/** Between two steps of a guide the screen may be free for a moment. */
const LEFT_AFTER_SECONDS = 2;

/** Runs the tutorial for the features that own its steps: shows the mask, reports steps, starts and ends guides. */
export class GuideController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly manager = GuideManager.getInstance();
  private hasStartedLoading = false;
  /** The guides of functions that have opened while another one ran. */
  private readonly waitingGuides: number[] = [];
  private freeSeconds = 0;

  static getInstance(): GuideController {
    return singleton(GuideController);
  }

  protected override listNotification(): void {
    this.on(EventName.FINISH_GUIDE, ({ data }) => this.finishStep(data));
    this.on(EventName.SHOW_GUIDE, ({ data }) => (data ? GuideMaskView.show(data) : GuideMaskView.close()));
    this.on(EventName.CLOSE_GUIDE, GuideMaskView.close);
    this.on(EventName.SEND_NOMAL_GUIDE_ID, ({ data }) => this.endNomalGuide(data?.id, data?.finishId));
    this.on(EventName.FUNCTION_ADD_ICON, ({ data }) => {
      const guide = this.manager.getGuideNoamlVoByFunId(data.id);
      if (guide) this.beginNomalGuide(guide.id);
    });
    this.on(EventName.SHOW_STORY, () => LayerManager.guideLayer.set({ visible: false }));
    this.on(EventName.SHOW_STORY_END, () => LayerManager.guideLayer.set({ visible: true }));
    this.on(EventName.LOCK_VIEW, ({ data }) => ViewLockManager.getInstance().lock(data));
    this.on(EventName.UNLOCK_VIEW, ({ data }) => ViewLockManager.getInstance().unlock(data));
    hearReconnect(this.resumeTutorial, this);
    this.manager.addEventListener(GuideManager.REQ_GUIDE_NEED_AWARD, this.askForAward, this);
    this.game.once(GameManager.LOADED_THEME_CONFIG, this.checkToLoad, this);
    // Not once: a connection lost before the theme is in takes the player data along.
    this.game.addEventListener(GameManager.GOT_PLAYER_DATA, this.onPlayerData, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_GUIDE_STEP_LIST, (message) => this.manager.parseGuideStepListMsg(message));
    this.onMsg(M_MARK_GUIDE_INT, () => {});
  }

  private get isInOpeningTutorial(): boolean {
    return this.manager.needToGuide(GuideConst.GUIDE_INDEX_18);
  }

  private finishStep(step: number): void {
    this.manager.finishGuide(step);
    this.socket.send(C_MARK_GUIDE_STEP.of({ step }));
    this.manager.nomalGuideId = 0;
    this.manager.guideIndex = 0;
  }

  private endNomalGuide(nextId = 0, finishedId = this.manager.nomalGuideId): void {
    if (nextId === 0) {
      GuideMaskView.close();
      this.manager.finishNomalGuideId = finishedId;
    }
    this.runNomalGuide(nextId);
  }

  /** A level that is won in the midst of a guide may open the next function. */
  private beginNomalGuide(id: number): void {
    if (this.manager.nomalGuideId === 0) {
      this.runNomalGuide(id);
      return;
    }
    this.waitingGuides.push(id);
    Timer.add(Timer.SECOND, 0, this, this.beginWaitingGuide);
  }

  /** A guide that shows nothing on a free screen has ended, or the player has left it. */
  private beginWaitingGuide(): void {
    this.freeSeconds = GuideUtil.isScreenFree ? this.freeSeconds + 1 : 0;
    if (this.freeSeconds < LEFT_AFTER_SECONDS) return;
    this.freeSeconds = 0;
    this.runNomalGuide(this.waitingGuides.shift() ?? 0);
    if (this.waitingGuides.length === 0) Timer.remove(this, this.beginWaitingGuide);
  }

  private runNomalGuide(id: number): void {
    this.manager.guideIndex = 0;
    this.manager.nomalGuideId = id;
  }

  private askForAward({ data }: { data: { id: number } }): void {
    this.socket.send(C_FUNCTION_AWARD.of({ id: data.id }));
  }

  private onPlayerData(): void {
    for (const step of this.manager.unconfirmedSteps) this.socket.send(C_MARK_GUIDE_STEP.of({ step }));
    this.checkToLoad();
  }

  private checkToLoad(): void {
    if (this.hasStartedLoading || !this.game.isLoadedThemeConfig || !this.game.isGotPlayerData) return;
    this.hasStartedLoading = true;
    const onLoaded = () => {
      this.game.isLoadedGuideRes = true;
    };
    if (this.isInOpeningTutorial) loadGuideResources(onLoaded);
    else onLoaded();
  }

  /** The step may wait for a reply that was lost, under a mask that never times out: it starts anew. */
  private resumeTutorial(): void {
    if (!this.isInOpeningTutorial || this.manager.isBattleRunning()) return;
    // A story waits for no reply and leads on by itself; starting anew would play it twice.
    if (StoryManager.getInstance().isStoryIng) return;
    // Panels first, since one that closes may show its next sub-step.
    PopPanelManager.getInstance().closeAll();
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
    this.manager.guideIndex = 0;
    this.dispatcher.emit(EventName.RESUME_GUIDE);
  }
}
