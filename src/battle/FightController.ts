/*
 * Runs a battle as a chain of rounds. A start message clears the last round, writes the new one
 * into the shared `FightManager` and begins the opening, whose callback starts the fight; the
 * ending then hands a winner to the report. The server answers with another round or with the
 * result, whose closing calls `endBattle`. Reviews, the tutorial's scripted battle and the world
 * boss reach `endBattle` by shorter ways. `reset` clears one round and may run several times in a
 * battle, while `endBattle` also drops the listeners and tells the rest of the game.
 */
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { SoundConst } from '#core/lib/SoundConst';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import type { Listener } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { SkillTips } from '#items/shared/SkillTips';
import { M_BATTLE_CALC, M_BATTLE_READY, M_BATTLE_ROUND_START, PrepFightBattleConst } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CDManager } from './control/CDManager';
import { FightCasts } from './control/FightCasts';
import { FightEnding } from './control/FightEnding';
import { FightGuide } from './control/FightGuide';
import { FightOpening } from './control/FightOpening';
import { FightOrders } from './control/FightOrders';
import { FightRenderTimer } from './control/FightRenderTimer';
import { FightReport } from './control/FightReport';
import { FightResults } from './control/FightResults';
import { FightTimeOut } from './control/FightTimeOut';
import { LocalBattleServer } from './control/LocalBattleServer';
import { logRoundStart } from './control/log/fightLog';
import { reviewEnd } from './control/reviewEnd';
import { showFihgtEndGuide } from './control/showFihgtEndGuide';
import { TimerPlayer } from './control/TimerPlayer';
import { tutorialSteps } from './control/tutorialSteps';
import { DebugView } from './debug/DebugView';
import { FightTween } from './effects/FightTween';
import { FightConst, ReviewSide } from './FightConst';
import { FightManager } from './FightManager';
import { FightState } from './FightState';
import { FightType } from './FightType';
import { CameraDir } from './field/CameraDir';
import { CameraManager } from './field/CameraManager';
import type { Livething } from './field/Livething';
import { FightPlayerUtil } from './players/FightPlayerUtil';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';
import { SeedRandom } from './SeedRandom';
import { BuffTips } from './shared/BuffTips';
import { FlyTextUtil } from './shared/FlyTextUtil';

/** Leads a battle from the start message to the closing of its result. Each stage has its own class in `control`. */
export class FightController extends Controller {
  private readonly manager = FightManager.getInstance();
  private readonly scene = SceneManager.getInstance();
  /**
   * Field initialisers run from top to bottom, so the guide, the server and the casts have to
   * stand above the stages that receive them.
   */
  private readonly guide = new FightGuide();
  private readonly server = new LocalBattleServer();
  private readonly casts = new FightCasts();
  private readonly orders = new FightOrders(this.guide, this.casts);
  private readonly opening = new FightOpening(() => this.startFight());
  private readonly ending = new FightEnding(this.guide, this.server, (winner) => this.sendFightResult(winner));
  private readonly report = new FightReport(() => this.endBattle());
  private readonly results = new FightResults(() => this.endBattle());
  /** From a round's start until the server has closed the battle. */
  private battleEvents: Listener[] = [];
  private debugView: DebugView | undefined;

  static getInstance(): FightController {
    return singleton(FightController);
  }

  get isShowResultOver(): boolean {
    return this.manager.isShowResultOver;
  }

  /**
   * Takes the skill before the caster, the other way round from `playAttack`.
   */
  useSkill(skill: SkillVo, caster: Livething, target?: Livething, cameraKey?: object, force = false): void {
    this.playAttack(caster, skill, target, cameraKey, force);
  }

  /** Starts a cast, with its cost and cooldown. With `force` nobody asks whether the caster may. */
  playAttack(caster: Livething, skill: SkillVo, target?: Livething, cameraKey?: object, force = false): void {
    this.casts.playAttack(caster, skill, target, cameraKey, force);
  }

  /** Starts a round, whatever the last one was doing. */
  onRespPreFightMsgHandler(message: M_BATTLE_ROUND_START, isDebug = false): void {
    // An open result goes without its callback `endBattle`, which would end the battle that is
    // being set up here.
    this.results.dismiss();
    this.reset();
    this.manager.isShowResultOver = false;
    MainUIManager.getInstance().closeAllUI();
    PopPanelManager.getInstance().closeAll();
    // `reset` leaves these listeners alone, so in a later round they are usually still there and
    // the call does nothing.
    this.addEvents();
    if (this.scene.originalRate > RATE.X3) this.scene.rate = RATE.X3;
    // Has to follow `reset`, which also resets the manager that the round's values are written to.
    this.takeInRound(message, isDebug);
    this.ending.watch();
    this.server.switchOn();
    logRoundStart(message);
    // Before the field is built: with every picture at hand, that is done by the end of the event.
    this.opening.begin(message);
    this.dispatcher.emit(EventName.FIGHT_DATA_COMPLETE, message);
  }

  /** Takes the field away with all that runs on it. The battle may go on with another round. */
  reset(): void {
    this.opening.reset();
    BuffTips.close();
    SkillTips.close();
    this.server.switchOff();
    // Sent before `manager.reset()`, while the manager still holds the state of the round that is
    // ending.
    this.dispatcher.emit(EventName.FIGHT_END);
    MainUIManager.getInstance().setUIShow();
    this.manager.reset();
    FlyTextUtil.resetAll();
    // The players end their own time-outs and tweens before the clocks are emptied.
    FightPlayerUtil.resetAll();
    this.ending.reset();
    this.report.stop();
    FightTween.reset();
    FightRenderTimer.removeAll();
    CDManager.getInstance().reset();
    FightTimeOut.reset();
    TimerPlayer.resetAll();
  }

  /** The one way out of a battle, after its last round: all that waited for it goes on from here. */
  endBattle(): void {
    // Read before `dismiss`, so that taking the view away cannot change which guide is shown at
    // the end.
    const { gResultCityType } = this.results;
    this.results.dismiss();
    this.removeEvents();
    this.reset();
    // Set before FIGHT_RESULT_OVER goes out, so that its listeners already find the battle over.
    this.manager.isShowResultOver = true;
    this.manager.isAllFighting = false;
    const isHome = MainUIManager.getInstance().curMapType === MAP_TYPE.MAIN_CITY;
    SoundUtil.playBgMusic(isHome ? SoundConst.MAIN_CITY : SoundConst.FIGHT_MAP);
    tutorialSteps.restartUnwon();
    this.dispatcher.emit(EventName.FIGHT_RESULT_OVER);
    showFihgtEndGuide(gResultCityType);
  }

  onShowDebugViewHandler(): void {
    this.debugView ??= new DebugView();
    this.debugView.open();
  }

  protected override listNotification(): void {
    this.on(EventName.START_DEBUG_FIGHT, ({ data }) => this.onRespPreFightMsgHandler(data, true));
    this.on(EventName.SHOW_FIGHT_DEBUG_VIEW, this.onShowDebugViewHandler);
    this.on(EventName.EXIT_FIGHT_SCENE, this.onRequestExitHandler);
    this.on(EventName.BATTLE_RETREAT, this.endBattle);
    this.on(EventName.FIGHT_RESULT_PANEL_OVER, ({ data }) => this.results.onFightResultOverHandler(data.type));
    this.on(EventName.SOCKET_RECONNECT_FAIL, this.onSessionLost);
    // Takes the listeners up again if they had been removed, but only while the local server is
    // on.
    this.on(EventName.START_FIGHT_RESULT_CALC, () => this.server.isOn && this.addEvents());
    FunctionOpenManager.getInstance().screenHolders.push(() => this.manager.isBattleRunning);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_BATTLE_ROUND_START, this.onRespPreFightMsgHandler);
    this.onMsg(M_BATTLE_CALC, this.onRespFightResultMsgHandler);
    // The server has the report now. Without this stop, a later reconnect would send it again.
    this.onMsg(M_BATTLE_READY, () => this.report.stop());
  }

  private addEvents(): void {
    // Rounds of one battle share one set of listeners. A second set would handle an order twice.
    if (this.battleEvents.length > 0) return;
    const { dispatcher, scene } = this;
    this.battleEvents = [
      ...this.orders.listen(),
      ...this.guide.listen(),
      scene.addEventListener(SceneManager.MASTER_DEAD, this.opening.stop, this.opening),
      dispatcher.addEventListener(EventName.SOCKET_CLOSE, () => scene.suspend(this), this),
      dispatcher.addEventListener(EventName.SOCKET_RECONNECT, this.onReturn, this),
    ];
  }

  private removeEvents(): void {
    // `splice(0)` empties the list as well, which is what lets `addEvents` register again for the
    // next battle.
    for (const listener of this.battleEvents.splice(0)) listener.cancel();
  }

  private onReturn(): void {
    // Ends the hold that SOCKET_CLOSE placed with the same key, `this`. The report is repeated
    // because it, or its answer, may have been lost with the connection.
    this.scene.restore(this);
    this.report.repeat();
  }

  private takeInRound(message: M_BATTLE_ROUND_START, isDebug: boolean): void {
    const { manager } = this;
    manager.attackMasterState = manager.attackSoldierState = FightState.IDLE;
    manager.defenseMasterState = manager.defenseSoldierState = FightState.IDLE;
    manager.round = message.round.value;
    manager.isReview = message.isReview.value !== ReviewSide.NONE;
    const isFromDefender = message.isReview.value === ReviewSide.DEFENDER;
    // Only a review watched from the defender turns the camera to the right; a live fight has
    // `NONE` and gets the left.
    CameraManager.getInstance().cameraDir = isFromDefender ? CameraDir.RIGHT : CameraDir.LEFT;
    SeedRandom.seed = message.randomSeed;
    manager.cityType = message.cityType.value;
    manager.cityId = message.cityId;
    // The report needs a time also when an adviser decides the round before its fight starts.
    manager.startTime = GameManager.getInstance().clientTime;
    // Comes before the city type is looked at: a review of a normal battle is PVP here, though
    // `getFightType` would give PVE. A review or a scripted battle also outranks `isDebug`.
    if (manager.isReview || tutorialSteps.isScripted) manager.fightType = FightType.PVP;
    else manager.fightType = isDebug ? FightType.Debug : FightConst.getFightType(manager.cityType);
  }

  private startFight(): void {
    const { manager, dispatcher } = this;
    const { attackerMaster, defenseMaster } = this.scene;
    // Without both generals the fight does not start, and `isFighting` is not set.
    if (!attackerMaster || !defenseMaster) return;
    SoundUtil.playEffectSound('battle_start');
    manager.isFighting = true;
    // Replaces the time that `takeInRound` had set, so a fight that does start is dated from here
    // and not from its opening.
    manager.startTime = GameManager.getInstance().clientTime;
    // Only in PVE can the attacker lose by walking back to his edge.
    if (manager.fightType === FightType.PVE) this.ending.watchRetreat();
    this.orders.giveFirstOrders();
    FightTimeOut.start();
    dispatcher.emit(EventName.FIGHT_START);
    dispatcher.emit(EventName.PRE_FIGHT_EX_PASSIVE_SKILL);
    const cooldowns = CDManager.getInstance();
    cooldowns.setMasterSkill(attackerMaster, defenseMaster);
    // True stands for the attacking side and false for the defending one. Both begin with their
    // skills cooling down.
    cooldowns.startCd(true, CDManager.ALL_SKILLS);
    cooldowns.startCd(false, CDManager.ALL_SKILLS);
    // A passive skill may have felled a general already.
    if (!manager.isFighting) return;
    this.guide.showGuide();
    this.guide.guideNomal();
    dispatcher.emit(EventName.FIGHT_EX_PASSIVE_SKILL);
  }

  /** Only a battle that the server knows of is reported. */
  private sendFightResult(winner: number): void {
    BuffTips.close();
    if (tutorialSteps.isScripted) {
      // The field goes at once, but the battle is left only when the tutorial calls back.
      this.reset();
      tutorialSteps.finishScripted(() => this.leaveForGood());
    } else if (this.manager.isReview) {
      // The listener for this event is `onRequestExitHandler`, which ends a review. `cityType` is
      // read after that, so `manager.reset()` must not clear it.
      this.dispatcher.emit(EventName.EXIT_FIGHT_SCENE);
      reviewEnd(this.manager.cityType);
    } else this.report.start(winner);
  }

  private onRespFightResultMsgHandler(message: M_BATTLE_CALC): void {
    const cityType = message.cityType.value;
    // From here on a lost connection no longer holds the scene and orders do nothing. The result
    // may come in at any stage, so the report, the opening and the ending are all stopped.
    this.removeEvents();
    this.report.stop();
    this.opening.stop();
    this.ending.abort();
    this.manager.isShowResultOver = false;
    this.dispatcher.emit(EventName.COMPLETE_FIGHT, { type: cityType });
    // Leaves before the boss panel opens, since leaving closes the battle with all its listeners.
    // Other kinds stay until their result is closed.
    if (cityType === PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS) {
      this.leaveForGood();
      OpenLinkUtil.openByEvent(EventName.OPEN_WORLD_BOSS_PANEL);
    } else this.results.show(message);
  }

  /** After any other fight the server has the next word: a new round, or the result. */
  private onRequestExitHandler(): void {
    if (this.manager.isReview) this.endBattle();
    else {
      this.reset();
      // Has to follow `reset`, which stops the report and would end this wait too.
      this.report.awaitNext();
    }
  }

  private leaveForGood(): void {
    // Outside a review the handler of this event resets the field and starts waiting for the
    // server. `endBattle` then resets again, which ends that wait, so `reset` has to bear being
    // run twice.
    this.dispatcher.emit(EventName.EXIT_FIGHT_SCENE);
    this.endBattle();
  }

  /** The server has forgotten the battle. A result that is on the screen already ends it by closing. */
  private onSessionLost(): void {
    // Without a running battle there is nothing to end, and with a result on the screen
    // `endBattle` would come twice.
    if (!this.manager.isBattleRunning || this.results.isShown) return;
    PopPanelManager.getInstance().closeAll();
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
    this.endBattle();
    // Comes last, so that the tutorial goes on only after the field is gone and FIGHT_RESULT_OVER
    // has been sent.
    tutorialSteps.resume();
  }
}
