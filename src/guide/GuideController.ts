import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { C_FUNCTION_AWARD, C_MARK_GUIDE_STEP, M_GUIDE_STEP_LIST, M_MARK_GUIDE_INT } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GuideConst } from './GuideConst';
import { GuideManager } from './GuideManager';
import { GuideMaskView } from './mask/GuideMaskView';
import { StoryManager } from './story/StoryManager';
import { loadGuideResources } from './tutorial/loadGuideResources';
import { ViewLockManager } from './ViewLockManager';

/** Runs the tutorial for the features that own its steps: shows the mask, reports steps, starts and ends guides. */
export class GuideController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly manager = GuideManager.getInstance();
  private hasStartedLoading = false;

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
      if (guide) this.runNomalGuide(guide.id);
    });
    this.on(EventName.SHOW_STORY, () => LayerManager.guideLayer.set({ visible: false }));
    this.on(EventName.SHOW_STORY_END, () => LayerManager.guideLayer.set({ visible: true }));
    this.on(EventName.LOCK_VIEW, ({ data }) => ViewLockManager.getInstance().lock(data));
    this.on(EventName.UNLOCK_VIEW, ({ data }) => ViewLockManager.getInstance().unlock(data));
    this.on(EventName.SOCKET_RECONNECT, this.resumeTutorial);
    this.on(EventName.SOCKET_RECONNECT_FAIL, this.resumeTutorial);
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
