/*
 * Links the server's messages, the scene and the course of the fight. A challenge answer fills the
 * shared fight record and puts the scene up; the drum's request starts the course and sends the
 * chosen generals; the verdict goes to the course, which moves the fight state on until END opens
 * a result panel. Every way out goes through FIGHT_OVER, whose handler stops the timers, removes
 * both views and opens the contest panel again. The record and the fight state live in the
 * manager, where the views read them.
 */
import { PreFightBiWuManager } from '#battle/prebattle/kinds/pvp/PreFightBiWuManager';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { clock, type Timeout } from '#engine';
import { C_WUDAO_CHALLENGE_START, M_WUDAO_CHALLENGE_PRE, M_WUDAO_CHALLENGE_START } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { BiWuConst } from '../BiWuConst';
import { BiWuManager } from '../BiWuManager';
import { ownWord, word } from '../biWuTexts';
import { BiWuFailPanel } from './BiWuFailPanel';
import { BiWuFightCourse } from './BiWuFightCourse';
import { BiWuFightScene } from './BiWuFightScene';
import { BiWuFightSceneUI } from './BiWuFightSceneUI';
import { BiWuFightState } from './BiWuFightState';
import { BiWuWinPanel } from './BiWuWinPanel';

/** After so long without a verdict the player may leave. */
const PATIENCE_MS = 10_000;

/** Puts up the scene of a contest fight, sends the player's army into it, shows the result, and takes all down again. */
export class BiWuFightController extends Controller {
  private readonly manager = BiWuManager.getInstance();
  private readonly course = new BiWuFightCourse();
  /**
   * Runs from the request to the verdict or to the player's leaving, whichever comes first.
   */
  private patience: Timeout | undefined;

  static getInstance(): BiWuFightController {
    return singleton(BiWuFightController);
  }

  protected override listNotification(): void {
    const { manager } = this;
    manager.addEventListener(BiWuManager.REQ_CHALLENG_START, this.onReqChallengeStartHandler, this);
    manager.addEventListener(BiWuManager.FIGHT_OVER, this.onFightSceneCloseHandler, this);
    manager.addEventListener(BiWuManager.UPDATE_FIGHT_STATE, this.showResult, this);
    // The verdict is lost, and asking again would spend another challenge. The log has it.
    hearReconnect(() => this.course.awaitsVerdict && manager.emit(BiWuManager.FIGHT_OVER), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_WUDAO_CHALLENGE_PRE, this.msgChallengePre);
    this.onMsg(M_WUDAO_CHALLENGE_START, this.onVerdict);
  }

  private get scene(): BiWuFightScene {
    return singleton(BiWuFightScene);
  }

  private get sceneUI(): BiWuFightSceneUI {
    return singleton(BiWuFightSceneUI);
  }

  private msgChallengePre(message: M_WUDAO_CHALLENGE_PRE): void {
    const { manager, scene, sceneUI } = this;
    // Tested before anything is touched, so a short list leaves the present record and scene as
    // they were.
    if (message.defGeneralList.length < BiWuConst.ROW) {
      Message.show(word('tooFewRivals'));
      return;
    }
    // The answer to a double tap must not take the record from under a running fight.
    if (this.course.isStruck) return;
    manager.fightState = BiWuFightState.START;
    manager.fightVo.setData(message, manager.getChallengeVoById(message.playerId.toString()));
    // Views already on the stage get no new active() call, so they are refreshed by hand.
    // Otherwise adding them is enough, because their active() reads the record.
    if (scene.onStage) {
      scene.reload();
      sceneUI.setData();
    } else {
      LayerManager.sceneLayerAddChild(scene);
      LayerManager.mainUILayer.add(sceneUI);
    }
    PopPanelManager.getInstance().closeAll();
    MainUIManager.getInstance().closeAllUI();
  }

  private onReqChallengeStartHandler(): void {
    const selection = PreFightBiWuManager.getInstance();
    // Must come before the request is sent: onVerdict() drops a message unless the course awaits
    // one.
    this.course.begin();
    this.patience = clock.setTimeout(() => this.sceneUI.showCloseBtn(), PATIENCE_MS);
    this.socket.send(
      C_WUDAO_CHALLENGE_START.of({
        playerId: this.manager.fightVo.defChallengeVo.playerId,
        attGeneralCounselor: selection.adviserId,
        attGeneralList: [...selection.getSeletedList()],
      }),
    );
  }

  private onVerdict(message: M_WUDAO_CHALLENGE_START): void {
    // Drops a verdict that arrives after the player has left, since cancel() has cleared the
    // course, and likewise a second one for the same fight.
    if (!this.course.awaitsVerdict) return;
    this.patience?.cancel();
    // An empty result list means there is nothing to play out: the player gets a message and the
    // scene is closed, with no result panel.
    if (message.resultList.length > 0) {
      this.course.takeVerdict(message);
      return;
    }
    Message.show(ownWord('fightFailed'));
    this.manager.emit(BiWuManager.FIGHT_OVER);
  }

  private showResult(): void {
    const { fightState, fightVo } = this.manager;
    // The event also comes for the earlier states, so a panel may open at END alone.
    if (fightState !== BiWuFightState.END) return;
    if (fightVo.isWin) singleton(BiWuWinPanel).show(fightVo);
    else singleton(BiWuFailPanel).show(fightVo);
  }

  private onFightSceneCloseHandler(): void {
    // Without these two calls a timer could reach into the next fight: patience would bring up its
    // close button early, and a wait left in the course could set END and show a result.
    this.patience?.cancel();
    this.course.cancel();
    LayerManager.sceneLayerRemoveChild(this.scene);
    this.sceneUI.removeFromParent();
    // The scene UI reads this state when it is next shown, and START gives it the drum and the
    // line-up again.
    this.manager.fightState = BiWuFightState.START;
    MainUIManager.getInstance().setUIShow();
    this.dispatcher.emit(EventName.OPEN_BI_WU_PANEL);
  }
}
