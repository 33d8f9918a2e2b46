import { FightManager } from '#battle/FightManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { HudFade } from '#city/shared/HudFade';
import type { SceneFiles } from '#city/shared/SceneLoad';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import type { Listener } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  C_ENTER_DEFENSE_TABLE,
  C_QUIT_DEFENSE_TABLE,
  DefenseStateType,
  M_DEFENSE_END,
  M_DEFENSE_START,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { languageTexts } from '#ui/util/languageTexts';
import { TiledMapBase } from '../../common/map/TiledMapBase';
import { WarSceneBaseController } from '../../common/WarSceneBaseController';
import { DefenseManager } from '../DefenseManager';
import { DefenseSceneUI } from '../hud/DefenseSceneUI';
import { DefenseMiniMapPanel } from '../map/DefenseMiniMapPanel';
import { DefenseScene } from '../map/DefenseScene';
import { DefenseFightResultView } from '../results/DefenseFightResultView';
import { DefenseIcon } from './DefenseIcon';

const word = languageTexts({ notOpen: 100080, notQualified: 100410 });
const QUALIFIED = 1;

/** Leads the city defense: its state and icons, the way onto its map and off it, and its end. */
export class DefenseController extends WarSceneBaseController<DefenseScene> {
  private readonly manager = DefenseManager.getInstance();
  private readonly icon = new DefenseIcon();
  private sceneUI: DefenseSceneUI | undefined;
  /** While the event's end waits for a battle's. */
  private battleEnds: Listener[] = [];

  static getInstance(): DefenseController {
    return singleton(DefenseController);
  }

  get mapType(): MAP_TYPE {
    return MAP_TYPE.DEFENSE;
  }

  /** The map is in view, with no battle over it. */
  get isMapShown(): boolean {
    return this.sceneUI?.onStage === true && !FightManager.getInstance().isBattleRunning;
  }

  /** The HUD of the map, once that has been entered. */
  get hud(): DefenseSceneUI | undefined {
    return this.sceneUI;
  }

  /** Floats a bubble over the map; `DefenseTipPaopao` has the types. */
  showPaopao(html: string, type: number, teamId: number): void {
    this.sceneUI?.showPaopao(html, type, [teamId]);
  }

  protected get functionId(): number {
    return FunctionOpenConst.FUNOPEN_DEFENSE;
  }

  protected get files(): SceneFiles {
    return { urls: TiledMapBase.TILES, effects: [70001], sheets: ['defenseSkin_json', 'defenseEnterIcon_json'] };
  }

  protected createScene(): DefenseScene {
    return new DefenseScene();
  }

  protected askToEnter(): void {
    this.socket.send(C_ENTER_DEFENSE_TABLE.of({}));
    this.dispatcher.emit(EventName.REQ_DEFENSE_RANK_DATA);
  }

  protected sendQuit(): void {
    this.socket.send(C_QUIT_DEFENSE_TABLE.of({}));
  }

  protected override onShown(): void {
    this.gScene?.moveToCenterCity();
    this.updateSceneUI();
  }

  protected override onLeft(): void {
    this.manager.showCityInfoVo = undefined;
    this.manager.showCdFormationId = 0;
    this.manager.clearLogList();
    this.updateSceneUI();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.ENTER_DEFENSE_SCENE, ({ data }) => this.enter(data?.isAutoClose));
    this.on(EventName.DEFENSE_FOCUS_TO_CITY, ({ data: cityId }) => this.gScene?.moveToCity(cityId));
    this.on(EventName.OPEN_DEFENSE_MINI_MAP, () => singleton(DefenseMiniMapPanel).open());
    // A battle takes the main screen away for each round, and nothing else tells when its result has closed.
    const hud = MainUIManager.getInstance();
    hud.addEventListener(MainUIManager.UI_SHOW_CHANGE, this.updateSceneUI, this);
    this.icon.listen();
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DEFENSE_START, (message) => {
      this.manager.parseDefenseStartMsg(message);
      this.icon.update();
    });
    this.onMsgAfterConfig(M_DEFENSE_END, this.onEventEnd);
  }

  private get refusal(): string | undefined {
    const { actState, isHadQualifications } = this.manager;
    if (actState === DefenseStateType.UnOpen) return word('notOpen');
    return isHadQualifications === QUALIFIED ? undefined : word('notQualified');
  }

  /** Whoever is on the map already may also leave it once the event is over. */
  private enter(isAutoClose = false): void {
    if (!FunctionOpenManager.getInstance().isOpen(this.functionId, true)) return;
    const { refusal } = this;
    if (refusal && !this.isOnMap) Message.show(refusal);
    else {
      PopPanelManager.getInstance().closeAll();
      this.enterMap(isAutoClose);
    }
  }

  private updateSceneUI(): void {
    // Also between the rounds of a battle.
    if (this.isOnMap && MainUIManager.getInstance().hasMainUIShow) {
      this.sceneUI ??= HudFade.getInstance().add(new DefenseSceneUI());
      // The chat opens over its panel.
      if (!this.sceneUI.parent) LayerManager.mainUILayer.addChildAt(this.sceneUI, 0);
    } else this.sceneUI?.removeFromParent();
  }

  /** A battle's result has the screen first. Closing it raises both events; a battle can also end without one. */
  private onEventEnd(message: M_DEFENSE_END): void {
    const show = () => {
      this.stopWaiting();
      singleton(DefenseFightResultView).show(message);
    };
    this.stopWaiting();
    if (FightManager.getInstance().isBattleRunning) {
      this.battleEnds = [
        this.dispatcher.once(EventName.FIGHT_RESULT_PANEL_OVER, show),
        this.dispatcher.once(EventName.FIGHT_RESULT_OVER, show),
      ];
    } else show();
  }

  private stopWaiting(): void {
    for (const listener of this.battleEnds.splice(0)) listener.cancel();
  }
}
