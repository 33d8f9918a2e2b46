/*
 * Takes the player onto the melee's map and off it again, and routes the server's pushes into the
 * shared MeleeManager. An ENTER_MELEE_SCENE event must pass two checks before the base class's
 * enterMap is called, and the hooks overridden here supply the scene, its files and the messages
 * to send. The icon's dots are computed from the manager's state, so they are drawn again after
 * the pushes that can change them.
 */
import { MAP_TYPE } from '#city/MapConst';
import type { SceneFiles } from '#city/shared/SceneLoad';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import {
  C_ENTER_MELEE_TABLE,
  C_QUIT_MELEE_CITY,
  C_QUIT_MELEE_TABLE,
  M_MELEE_ACTIVE_INFO,
  M_MELEE_ACTIVITY_INFO,
  M_MELEE_PLAYER_INFO,
  M_MELEE_TABLE_INFO,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { WarSceneBaseController } from '../../common/WarSceneBaseController';
import { GuideMeleeController } from '../guide/GuideMeleeController';
import { MeleeManager } from '../MeleeManager';
import { MeleeMap } from '../map/MeleeMap';
import { MeleeMiniMapPanel } from '../map/MeleeMiniMapPanel';
import { MeleeScene } from '../map/MeleeScene';
import { controlWord } from './controlTexts';
import { MeleeIcons } from './MeleeIcons';

const BATTLE_EFFECT = 70001;

/** Enters and leaves the melee's map, leads the view over it, and keeps the melee as the server tells it. */
export class MeleeController extends WarSceneBaseController<MeleeScene> {
  private readonly gMgr = MeleeManager.getInstance();
  private readonly icons = new MeleeIcons();

  static getInstance(): MeleeController {
    return singleton(MeleeController);
  }

  get mapType(): MAP_TYPE {
    return MAP_TYPE.MELEE;
  }

  updateIcon(): void {
    this.icons.update();
  }

  protected get functionId(): number {
    return FunctionOpenConst.FUNOPEN_MELEE;
  }

  protected get files(): SceneFiles {
    const sheets = ['meleeFightSkin_json', 'meleeGeneralSkin_json'];
    return { urls: MeleeMap.TILES, effects: [BATTLE_EFFECT], sheets };
  }

  protected createScene(): MeleeScene {
    return new MeleeScene();
  }

  protected askToEnter(): void {
    this.socket.send(C_ENTER_MELEE_TABLE.of({}));
  }

  /**
   * Leaving the map quits both the table and the city; MeleeFightController sends the second
   * message alone when its panel closes and the player stays on the map.
   */
  protected sendQuit(): void {
    this.socket.send(C_QUIT_MELEE_TABLE.of({}));
    this.socket.send(C_QUIT_MELEE_CITY.of({}));
  }

  protected override onEntry(): void {
    GuideMeleeController.getInstance().start();
  }

  protected override onShown(): void {
    this.gScene?.moveToCenterCity();
  }

  protected override clearMap(): void {
    // First, or it would go on with the panels that close now.
    GuideMeleeController.getInstance().handBack();
    super.clearMap();
  }

  protected override listNotification(): void {
    super.listNotification();
    // The icon's tap emits this event without data, and isAutoClose is then undefined.
    this.on(EventName.ENTER_MELEE_SCENE, ({ data }) => this.onEnterScene(data?.isAutoClose));
    // A request to focus a city is dropped, not kept for later, while isOnMap is false.
    this.on(EventName.MELEE_FOCUS_TO_CITY, ({ data }) => this.isOnMap && this.gScene?.moveToCity(data));
    this.on(EventName.OPEN_MELEE_MINI_MAP, () => singleton(MeleeMiniMapPanel).open());
    this.on(GameManager.CROSS_NEXT_DAY, () => {
      this.gMgr.reliveTodayNoTips = false;
    });
    // A function is pushed, not a value, so isGuideIng is read at the time of asking.
    GuideManager.getInstance().scriptedTutorials.push(() => this.gMgr.isGuideIng);
    this.icons.listen();
  }

  /**
   * Parsing comes before updateIcon in each handler, because MeleeIcons reads its flags from the
   * manager; the other way round the dots would show the state before the message.
   */
  protected override registerMsgHandler(): void {
    const { gMgr } = this;
    this.onMsgAfterConfig(M_MELEE_TABLE_INFO, (message) => gMgr.parseMeleeTableInfoMsg(message));
    this.onMsgAfterConfig(M_MELEE_PLAYER_INFO, (message) => {
      gMgr.parseMeleePlayerInfoMsg(message);
      this.updateIcon();
    });
    this.onMsgAfterConfig(M_MELEE_ACTIVE_INFO, (message) => {
      gMgr.parseMeleeActiveInfoMsg(message);
      this.updateIcon();
    });
    this.onMsg(M_MELEE_ACTIVITY_INFO, (message) => {
      gMgr.parseMeleeActivityInfoMsg(message);
      this.updateIcon();
    });
  }

  /**
   * The function is checked before the guild, so a player who fails both is not told about the
   * guild. Panels close only after both checks, and a refused player keeps those that are open.
   */
  private onEnterScene(isAutoClose?: boolean): void {
    if (!FunctionOpenManager.getInstance().isOpen(this.functionId, true)) return;
    if (GuildManager.getInstance().hasGuild) {
      PopPanelManager.getInstance().closeAll();
      this.enterMap(isAutoClose);
    } else Message.show(controlWord('needsGuild'));
  }
}
