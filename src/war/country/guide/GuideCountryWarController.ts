import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import type { ReplyMessage } from '#core/codec/index';
import { FrameTimer } from '#core/lib/FrameTimer';
import { singleton } from '#core/lib/singleton';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { StoryConst } from '#guide/story/StoryConst';
import {
  ATTACK_WON,
  C_COUNTRY_WAR_BATTLE_FIELD,
  C_COUNTRY_WAR_DETAIL,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_ENTER,
  C_WATCH_COUNTRY_WAR,
  M_COUNTRY_WAR_ARMY_RESULT,
  M_COUNTRY_WAR_FIGHT_RESULT,
} from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { CityMenuBtnType } from '../map/CityMenuBtnType';
import { AfterBattleGuideBase, CLOUDS_MS } from './AfterBattleGuideBase';
import { GuideCountryWarManager } from './GuideCountryWarManager';
import { ATTACK_LINE, FALL_MS, moveArmies, strike } from './laneRules';

const TICK_FRAMES = 15;
const RESULT_MS = 1000;
/** The field shows before the tutorial speaks of it. */
const LOOK_MS = 500;
/** How long the view glides, and how long a frame closes in on what is to be read. */
const TO_CENTRE_MS = 2000;
const TO_GUARDS_MS = 1500;
const FLASH_MS = 2000;

/**
 * The tutorial of the country war, from its first step to its last. Until the battle is won, the client plays the war's
 * server itself.
 */
export class GuideCountryWarController extends AfterBattleGuideBase {
  private readonly gMgr = GuideCountryWarManager.getInstance();
  private hasSeenField = false;
  private hasSeenGuards = false;

  static getInstance(): GuideCountryWarController {
    return singleton(GuideCountryWarController);
  }

  /** At each entry to the country map, before the server is asked for it. */
  override init(): void {
    this.end();
    if (!this.gMgr.needToGuide) return;
    this.gMgr.isGuiding = true;
    this.gMgr.reset();
    this.hasSeenField = this.hasSeenGuards = false;
    this.startServer();
    this.script.when(GuideManager.getInstance(), GuideManager.MASK_GAVE_WAY, this.onMaskLeft);
    this.script.when(
      this.dispatcher,
      EventName.ENTER_NEW_MAP,
      this.leadToCity,
      ({ data }) => data.mapType === MAP_TYPE.COUNTRY_WAR,
    );
  }

  /** The map is left, whatever step the tutorial has come to. What it made up gives way to the server's war. */
  leaveMap(): void {
    const isScripted = this.gMgr.isGuiding;
    this.end();
    if (isScripted) this.socket.send(C_COUNTRY_WAR_ENTER.of({}));
  }

  startServer(): void {
    const { script } = this;
    script.answer(C_COUNTRY_WAR_DISPOSE, this.onDisposeCMDlHandler);
    script.answer(C_COUNTRY_WAR_DETAIL, this.onDetailCMDlHandler);
    script.answer(C_COUNTRY_WAR_BATTLE_FIELD, this.startFight);
    script.answer(C_COUNTRY_WAR_ENTER, this.onEnterCMDlHandler);
  }

  invite(): void {
    this.end();
    this.script.when(GuideManager.getInstance(), GuideManager.MASK_GAVE_WAY, this.end);
    this.script.tell(StoryConst.STORY_INDEX_23, this.guideEnterCountryWar);
  }

  /** Points at the world button, and passes over its menu. */
  guideEnterCountryWar(): void {
    this.pointAt(this.worldButton, () =>
      this.dispatcher.emit(EventName.ENTER_COUNTRY_WAR_SCENE, { isAutoClose: true }),
    );
  }

  /** One tick of the battle. */
  fightStep(): void {
    const { gMgr } = this;
    for (const lane of gMgr.lanes) moveArmies(lane);
    this.checkMiddleLane();
    this.receive(gMgr.armyUpdateData);
    const armyList = gMgr.lanes.flatMap((lane) => {
      const wounds = strike(lane);
      const fallen = [lane.attackers, lane.defenders].filter(([front]) => wounds.length > 0 && front.armyHp === 0);
      for (const armies of fallen) this.script.after(FALL_MS, () => armies.shift());
      return wounds;
    });
    this.receive(M_COUNTRY_WAR_ARMY_RESULT.of({ cityId: gMgr.cityId, armyList }));
  }

  /** The middle lane waits for the city's guard. The battle stands still, or he might fall behind the story. */
  step12(): void {
    const { dispatcher, script } = this;
    if (this.hasSeenGuards) return;
    this.hasSeenGuards = true;
    this.stopTicks();
    dispatcher.emit(EventName.SHOW_COUNTRY_WAR_MAP_MOVE_GUIDE);
    script.after(TO_GUARDS_MS, () => {
      dispatcher.emit(EventName.SHOW_COUNTRY_WAR_NPC_COUNT_GUIDE);
      script.after(FLASH_MS, () => script.tell(StoryConst.STORY_INDEX_32, this.startTicks));
    });
  }

  /** The guard has fallen. */
  step14(): void {
    this.stopTicks();
    this.script.after(RESULT_MS, () => {
      const { cityId } = this.gMgr;
      const losses = { attAlive: 3, attDie: 6, defAlive: 0, defDie: 31 };
      this.receive(M_COUNTRY_WAR_FIGHT_RESULT.of({ cityId, ...losses, result: ATTACK_WON }));
      if (this.hasPanel) this.script.when(this.panels, PopPanelManager.PANEL_CLOSE_EVENT, this.onGuideCompHandler);
      else this.onGuideCompHandler();
    });
  }

  /** Gives the war back to the server. */
  onGuideCompHandler(): void {
    this.handBack();
    this.script.tell(StoryConst.STORY_INDEX_33, this.step15);
  }

  private onEnterCMDlHandler(): void {
    this.receive(this.gMgr.countryWarData);
  }

  private onDetailCMDlHandler(): void {
    this.receive(this.gMgr.detailData);
  }

  /** Also after a lost connection, when the battle runs or is over. */
  private startFight(): void {
    this.receive(this.gMgr.battleFieldData);
    if (this.hasSeenField) return;
    this.hasSeenField = true;
    this.startTicks();
    this.script.after(LOOK_MS, this.leadToArmy);
  }

  private onDisposeCMDlHandler({ generalList }: C_COUNTRY_WAR_DISPOSE): void {
    this.gMgr.disposeMyArmy(generalList);
    this.gMgr.haseDispose = true;
  }

  private leadToCity(): void {
    const { dispatcher, gMgr, script } = this;
    this.panels.closeAll();
    script.lock();
    const pointAtFight = () => dispatcher.emit(EventName.SHOW_COUNTRY_WAR_TOUCH_MENU_GUIDE, CityMenuBtnType.FIGHT);
    const pointAtCity = () => {
      script.when(dispatcher, EventName.SHOW_COUNTRY_WAR_MENU_SHOW, pointAtFight);
      dispatcher.emit(EventName.SHOW_COUNTRY_WAR_TOUCH_CITY_GUIDE, gMgr.cityId);
    };
    const tellOfCity = () => script.tell(StoryConst.STORY_INDEX_25, pointAtCity);
    script.after(CLOUDS_MS, () => script.tell(StoryConst.STORY_INDEX_24, tellOfCity));
  }

  private leadToArmy(): void {
    const { dispatcher, script } = this;
    dispatcher.emit(EventName.SHOW_COUNTRY_WAR_MAP_MOVE_CENTER_GUIDE);
    script.after(TO_CENTRE_MS, () => {
      dispatcher.emit(EventName.SHOW_COUNTRY_WAR_ATT_COUNT_GUIDE);
      script.after(FLASH_MS, () => script.tell(StoryConst.STORY_INDEX_26, this.leadToSelection));
    });
  }

  private leadToSelection(): void {
    this.script.when(this.dispatcher, EventName.OPEN_PREP_FIGHT_SELECT_PANEL, () => {
      this.script.unlock();
      this.script.when(this.panels, PopPanelManager.PANEL_CLOSE_EVENT, this.onSelectionClosed, () => !this.hasPanel);
    });
    this.dispatcher.emit(EventName.SHOW_COUNTRY_WAR_DISPOSE_GUIDE);
  }

  /** Without an army the player has given up: for lack of food or of generals, or because he would not. */
  private onSelectionClosed(): void {
    const { dispatcher, script } = this;
    if (!this.gMgr.haseDispose) {
      this.giveUp();
      return;
    }
    dispatcher.emit(EventName.SHOW_COUNTRY_WAR_DISPOSE_COMP_GUIDE);
    script.after(FLASH_MS, () => {
      dispatcher.emit(EventName.SHOW_COUNTRY_WAR_HELP_BTN_GUIDE);
      script.after(FLASH_MS, () =>
        script.tell(StoryConst.STORY_INDEX_30, () => {
          if (!this.hasSeenGuards) dispatcher.emit(EventName.SHOW_COUNTRY_WAR_MAP_MOVE_CENTER_GUIDE);
        }),
      );
    });
  }

  private onMaskLeft(): void {
    if (this.gMgr.isGuiding) this.giveUp();
    else this.end();
  }

  private giveUp(): void {
    this.end();
    this.panels.closeAll();
    this.dispatcher.emit(EventName.EXIT_COUNTRY_WAR_CITY);
    this.handBack();
  }

  private handBack(): void {
    const { gMgr, script, socket } = this;
    script.stopAnswering();
    socket.send(C_COUNTRY_WAR_ENTER.of({}));
    if (gMgr.myArmy) socket.send(C_WATCH_COUNTRY_WAR.of({ masterId: [...gMgr.myArmy] }));
    gMgr.isGuiding = false;
    if (gMgr.needToGuide) this.dispatcher.emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_19);
  }

  protected override end(): void {
    this.stopTicks();
    this.gMgr.isGuiding = false;
    super.end();
  }

  private startTicks(): void {
    FrameTimer.add(TICK_FRAMES, 0, this, this.fightStep);
  }

  private stopTicks(): void {
    FrameTimer.remove(this, this.fightStep);
  }

  private checkMiddleLane(): void {
    const { gMgr } = this;
    const { attackers, defenders, attackQueue, defenceQueue } = gMgr.middleLane;
    const [front] = attackers;
    const isCleared = defenders.length + defenceQueue.length === 0;
    if (isCleared && !gMgr.canAddNpc) {
      gMgr.npcNum = 0;
      this.step14();
    } else if (!front) {
      // With bad luck all have fallen, and nobody else would ever come.
      if (gMgr.myArmy && attackQueue.length === 0) gMgr.disposeMyArmy(gMgr.myArmy);
    } else if (isCleared && front.armyCell === ATTACK_LINE) gMgr.addNpcArmy();
    else if (isCleared) this.step12();
  }

  private receive(message: ReplyMessage): void {
    this.socket.receiveMsg(message.MSG, message);
  }
}
