/*
 * Leads the player through a scripted melee as a chain of steps. Most steps first tell the
 * `GuideScript` which event brings the next step, then point at the control that sets that event
 * off. `start()` puts the `GuideMeleeServer` in place and waits for the map; from there the path
 * runs over the guild, the choice of generals and two marches to a watched fight.
 * `MeleeManager.isGuideIng` is up from `start()` until `endGuide()`, which a lost connection
 * reaches directly and the other ways out reach through `handBack()`.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { type Box, GameTouch, Rect } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { C_ENTER_MELEE_TABLE, MeleeGeneralState } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Backdrop } from '#ui/base/Backdrop';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GuideScript } from '../../common/guide/GuideScript';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityMenu } from '../map/MeleeCityMenu';
import { MeleeMovePanel } from '../map/MeleeMovePanel';
import { MeleeDisposePanel } from '../placing/MeleeDisposePanel';
import { GuideMeleeServer } from './GuideMeleeServer';
import { type GuideRoute, guideRoute } from './guideRoute';
import { ownWord } from './guideTexts';

/**
 * All but `end` go through `script.tell()`, which takes the next step as its callback. Nothing
 * follows `end`, so `finish()` emits it as a plain event.
 */
const STORY = {
  welcome: 70,
  toGuild: 71,
  toArmy: 72,
  toGate: 73,
  toEnemy: 74,
  toFight: 75,
  won: 76,
  end: 77,
};
/** The map shows behind its clouds before the tutorial speaks of it. */
const CLOUDS_MS = 1000;
/**
 * Must outlast the server's fight: three duels of 3 s, and the last beaten general gone at 10.5 s.
 */
const FIGHT_MS = 11_000;
/** Of the hole over a city. */
const CITY = { width: 144, height: 140 };

/** The tutorial of the melee, from its first step to its last. Until it ends, the client plays the melee's server. */
export class GuideMeleeController extends Controller {
  private readonly gMgr = MeleeManager.getInstance();
  private readonly panels = PopPanelManager.getInstance();
  /**
   * Shared with the `GuideMeleeServer`, so one `end()` stops the steps, the timers and the
   * scripted answers together.
   */
  private readonly script = new GuideScript(this);
  /** Keeps the player from the fight that he watches. */
  private readonly shield = new Backdrop(0);
  private route: GuideRoute;
  private server: GuideMeleeServer;

  constructor() {
    super();
    this.shield.addEventListener(GameTouch.TAP, () => Message.show(ownWord('isFighting')));
  }

  static getInstance(): GuideMeleeController {
    return singleton(GuideMeleeController);
  }

  /** At an entry to the map, before the server is asked for it. */
  start(): void {
    const { dispatcher, script } = this;
    const { country } = GuildManager.getInstance();
    const route = guideRoute(country);
    const guides = GuideManager.getInstance();
    // Leaves before anything is set up, so a player without a tutorial goes on with the real
    // server.
    if (!route || !guides.checkNeedGuide(GuideConst.GUIDE_INDEX_20)) return;
    this.gMgr.isGuideIng = true;
    this.route = route;
    this.server = new GuideMeleeServer(script, country, route);
    this.server.startServer();
    script.when(dispatcher, EventName.SOCKET_CLOSE, this.endGuide);
    script.when(guides, GuideManager.MASK_GAVE_WAY, this.handBack);
    // The event comes for other maps too; the condition lets only the melee's bring the first
    // story.
    script.when(dispatcher, EventName.ENTER_NEW_MAP, this.welcome, ({ data }) => data.mapType === MAP_TYPE.MELEE);
  }

  /** Whatever step it has come to: the server's melee takes the place of the scripted one. */
  handBack(): void {
    // Both the mask's event and `finish()` lead here, so the guard keeps a second call from asking
    // the server again.
    if (!this.gMgr.isGuideIng) return;
    // Has to come before the request, which the scripted server would otherwise answer itself.
    this.endGuide();
    this.socket.send(C_ENTER_MELEE_TABLE.of({}));
  }

  /** Takes away all that the tutorial has put up. After a lost connection the map asks for its state by itself. */
  private endGuide(): void {
    this.gMgr.isGuideIng = false;
    // Ended before the panels close, since `PANEL_CLOSE_EVENT` is what some steps wait for and
    // would push the tutorial on.
    this.script.end();
    this.shield.removeFromParent();
    this.panels.closeAll();
    this.gMgr.fightCityId = 0;
  }

  private welcome(): void {
    const { script } = this;
    // Stays locked until `leadToGuild()` points at its icon, because `pointAt()` unlocks.
    script.lock();
    script.after(CLOUDS_MS, () => script.tell(STORY.welcome, () => script.tell(STORY.toGuild, this.leadToGuild)));
  }

  private leadToGuild(): void {
    const { dispatcher, script } = this;
    // The watch is set before the pointer, so the event cannot come while nobody waits for it.
    script.when(dispatcher, EventName.OPEN_GUILD_PANEL, () => script.tell(STORY.toArmy, this.leaveGuild));
    this.pointAtIcon(ActivityIconConst.ICON_MELEE_GUILD, () => dispatcher.emit(EventName.OPEN_GUILD_PANEL));
  }

  private leaveGuild(): void {
    // The last open panel counts as the guild's. With no panel, or one without a close button, the
    // step is skipped and the tutorial does not get stuck.
    const closeButton = this.panels.openPanels.at(-1)?.gBtnClose;
    if (!closeButton) {
      this.leadToArmy();
      return;
    }
    this.script.when(this.panels, PopPanelManager.PANEL_CLOSE_EVENT, this.leadToArmy);
    this.pointAt(closeButton);
  }

  private leadToArmy(): void {
    const { dispatcher } = this;
    this.script.when(dispatcher, EventName.OPEN_MELEE_DISPOSE, this.leadToSelection);
    this.pointAtIcon(ActivityIconConst.ICON_MELEE_DISPOSE, () => dispatcher.emit(EventName.OPEN_MELEE_DISPOSE));
  }

  private leadToSelection(): void {
    const { dispatcher, panels, script } = this;
    const armyPanel = singleton(MeleeDisposePanel);
    // Also true when no panel is left at all, so closing the army panel along with the selection
    // counts as well.
    const isSelectionClosed = () => panels.openPanels.every((panel) => panel === armyPanel);
    script.when(dispatcher, EventName.OPEN_PREP_FIGHT_SELECT_PANEL, () => {
      dispatcher.emit(EventName.CLOSE_GUIDE);
      script.when(panels, PopPanelManager.PANEL_CLOSE_EVENT, this.onSelectionClosed, isSelectionClosed);
    });
    this.pointAt(armyPanel.changeButton, { arrowDir: ArrowDir.LEFT });
  }

  private onSelectionClosed(): void {
    // The list is filled by the answer to `C_MELEE_DISPOSE`. If the player closed the selection
    // without confirming, it is empty and he is led back, to the change button or, if the army
    // panel has gone too, to its icon.
    if (this.server.guideGeneralList.length > 0) this.leadToGate();
    else if (singleton(MeleeDisposePanel).isPop) this.leadToSelection();
    else this.leadToArmy();
  }

  private leadToGate(): void {
    const { enemyGate, gate } = this.route;
    this.panels.closeAll();
    // Handed to the first march as its continuation. For country 2 the generals walk from 1 to 11
    // and then from 11 to 27.
    const marchOn = () => this.leadMarch(enemyGate, STORY.toFight, this.leadToFight);
    this.script.tell(STORY.toGate, () => this.leadMarch(gate, STORY.toEnemy, marchOn));
  }

  /** Has the player send his generals to the city, and tells a story when they are there. */
  private leadMarch(cityId: number, story: number, then: () => void): void {
    // The callbacks are written last to first. They run as: glide to the city, tap it, march
    // button, OK button, wait for the arrival, story, `then`.
    const { dispatcher, script } = this;
    const pointAtOk = () => {
      script.when(dispatcher, EventName.SEND_GENERAL_MOVE, () => this.awaitArrival(() => script.tell(story, then)));
      this.pointAt(singleton(MeleeMovePanel).okButton, { arrowDir: ArrowDir.LEFT });
    };
    const pointAtMarch = () => {
      script.when(dispatcher, EventName.OPEN_MELEE_MOVE, pointAtOk);
      this.pointAt(MeleeCityMenu.getInstance().marchButton);
    };
    this.glideTo(cityId, () => this.pointAtCity(cityId, pointAtMarch));
  }

  private awaitArrival(then: () => void): void {
    const { dispatcher, gMgr, script } = this;
    // The update sent at the start of a march still says `MOVE` and is passed over; the one from
    // the server's `arrive()` ends the wait.
    const haveArrived = () => gMgr.generalList.every(({ state }) => state !== MeleeGeneralState.MOVE);
    dispatcher.emit(EventName.CLOSE_GUIDE);
    script.lock();
    script.when(gMgr, MeleeManager.EVENT_PLAYER_INFO_UPDATE, then, haveArrived);
  }

  private leadToFight(): void {
    this.pointAtCity(this.route.enemyGate, () => {
      this.script.when(this.dispatcher, EventName.OPEN_MELEE_CITY_INFO, this.watchFight);
      this.pointAt(MeleeCityMenu.getInstance().fightButton);
    });
  }

  private watchFight(): void {
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
    this.script.lock();
    LayerManager.guideLayer.addChild(this.shield);
    // Starts the duels' timers in the same moment as the wait below, so `FIGHT_MS` can be measured
    // against them.
    this.server.fight();
    this.script.after(FIGHT_MS, () => {
      this.shield.removeFromParent();
      this.panels.closeAll();
      this.script.tell(STORY.won, this.finish);
    });
  }

  private finish(): void {
    this.dispatcher.emit(EventName.SHOW_STORY, { index: STORY.end });
    this.dispatcher.emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_20);
    this.handBack();
  }

  /** Without the city's menu, which the player is to open himself. */
  private glideTo(cityId: number, then: () => void): void {
    const { dispatcher, gMgr, script } = this;
    script.lock();
    script.when(dispatcher, EventName.MELEE_MOVE_COMPLETE, then);
    // Down only during the emit, which relies on the listeners running at once. It must be up
    // again before the player taps the city, or no menu would open.
    gMgr.isOpenMenu = false;
    dispatcher.emit(EventName.MELEE_FOCUS_TO_CITY, cityId);
    gMgr.isOpenMenu = true;
  }

  /** Goes on when the city's menu has opened. */
  private pointAtCity(cityId: number, then: () => void): void {
    const { dispatcher, gMgr } = this;
    // The menu is placed in `menuLayer` at the city's own x and y, so the same numbers serve for
    // the hole. A city at 500, 300 gets a hole from 428, 230, 144 wide and 140 high.
    const { x = 0, y = 0 } = gMgr.getCityVo(cityId) ?? {};
    const area = new Rect(x - CITY.width / 2, y - CITY.height / 2, CITY.width, CITY.height);
    this.script.when(dispatcher, EventName.SHOW_MELEE_MENU_SHOW, then);
    this.pointAt(gMgr.menuLayer, { area, touchCB: () => dispatcher.emit(EventName.MELEE_FOCUS_TO_CITY, cityId) });
  }

  private pointAtIcon(iconId: number, touchCB: () => void): void {
    this.pointAt(MainUIManager.getInstance().getIcon(iconId), { touchCB });
  }

  /** Shows nothing for a control that is not there. */
  private pointAt(control: Box | undefined, options?: GuideOptions): void {
    // Unlocks even if the control is missing, so the player is not left before a dead screen.
    this.script.unlock();
    if (control?.onStage) GuideUtil.pointAt(control, { arrowDir: ArrowDir.UP, ...options });
  }
}
