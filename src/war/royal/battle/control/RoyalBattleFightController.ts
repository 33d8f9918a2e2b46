/*
 * Runs the battle for a single city, from entering its lanes to the result. The LaneWatch is told
 * how to ask for the field, how to quit and what to build, and gets the manager as its state; the
 * manager's fightVo is the field that the scene, the HUD and the handlers here read. Events from
 * the panels become requests to the server, and pushes about armies reach the field only if they
 * concern the watched city. The result of the fight clears the screen and leads on to the ranking.
 */
import { PrepFightRoyalBattleManager } from '#battle/prebattle/kinds/deployment/PrepFightRoyalBattleManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_WAR_PALACE_ARMY_INFO,
  C_WAR_PALACE_BATTLE_FIELD,
  C_WAR_PALACE_DISPOSE,
  C_WAR_PALACE_QUIT_CITY,
  C_WAR_PALACE_RELIVE,
  C_WAR_PALACE_RETREAT,
  M_WAR_PALACE_ARMY_INFO,
  M_WAR_PALACE_ARMY_RESULT,
  M_WAR_PALACE_ARMY_UPDATE,
  M_WAR_PALACE_BATTLE_FIELD,
  M_WAR_PALACE_FIGHT_RESULT,
  M_WAR_PALACE_GENERAL_LIST,
} from '#protocol';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { LaneWatch } from '../../../common/lanes/LaneWatch';
import { WarArmyInfoPanel } from '../../../common/panels/WarArmyInfoPanel';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleFightScene } from '../field/RoyalBattleFightScene';
import { RoyalBattleFightSceneUI } from '../field/RoyalBattleFightSceneUI';
import { RoyalBattleChoseAdviserPanel } from '../panels/RoyalBattleChoseAdviserPanel';
import { RoyalBattleRelivePanel } from '../panels/RoyalBattleRelivePanel';
import { RoyalBattleResultPanel } from '../panels/RoyalBattleResultPanel';
import { royalLink } from '../panels/royalLink';
import { RoyalBattleFightVo } from '../RoyalBattleFightVo';
import { RoyalBattleController } from './RoyalBattleController';

/** The battle for a city of the royal battle: the player watches it, sends armies into it and revives the fallen. */
export class RoyalBattleFightController extends Controller {
  private readonly manager = RoyalBattleManager.getInstance();
  /**
   * Has to stand below manager: fields are initialised in order, and state reads this.manager
   * immediately, whereas the arrow functions read it only when they are called.
   */
  readonly lanes = new LaneWatch<M_WAR_PALACE_BATTLE_FIELD, RoyalBattleFightVo>({
    reply: M_WAR_PALACE_BATTLE_FIELD,
    state: this.manager,
    createField: () => new RoyalBattleFightVo(),
    createScene: () => new RoyalBattleFightScene(),
    createUI: () => new RoyalBattleFightSceneUI(),
    // An id for which the manager has no city is turned down; the HUD looks its city up by the
    // same id.
    mayEnter: (cityId) => this.manager.getCityVo(cityId) !== undefined,
    ask: (cityId) => this.socket.send(C_WAR_PALACE_BATTLE_FIELD.of({ cityId })),
    quit: (cityId) => this.socket.send(C_WAR_PALACE_QUIT_CITY.of({ cityId })),
    // The two controllers refer to each other, so the other one is fetched when the lanes are
    // shown or closed, not while this one is being built.
    onShown: () => RoyalBattleController.getInstance().hideMapUI(),
    onClosed: () => RoyalBattleController.getInstance().showMapUI(),
  });
  private adviserPanel: RoyalBattleChoseAdviserPanel | undefined;
  private resultPanel: RoyalBattleResultPanel | undefined;
  private armyPanel: WarArmyInfoPanel | undefined;

  static getInstance(): RoyalBattleFightController {
    return singleton(RoyalBattleFightController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.ENTER_ROYAL_BATTLE_FIGHT, ({ data }) => this.lanes.enter(data));
    this.on(EventName.ROYAL_BATTLE_DISPOSE, ({ data: { cityId, side, list: generalList } }) => {
      // The event carries the city, the side and the generals but not the adviser, who is read
      // from the deployment's manager at the moment of sending.
      const counsellor = PrepFightRoyalBattleManager.getInstance().adviserId;
      socket.send(C_WAR_PALACE_DISPOSE.of({ cityId, side, generalList, counsellor }));
    });
    this.on(EventName.ROYAL_BATTLE_RETREAT, ({ data }) => socket.send(C_WAR_PALACE_RETREAT.of(data)));
    this.on(EventName.REQ_ROYAL_BATTLE_RELIVE, ({ data: { cityId, list: generalId } }) =>
      socket.send(C_WAR_PALACE_RELIVE.of({ cityId, generalId })),
    );
    this.on(EventName.REQ_ROYAL_BATTLE_ARMY_INFO, ({ data: cityId }) =>
      socket.send(C_WAR_PALACE_ARMY_INFO.of({ cityId })),
    );
    this.on(EventName.OPEN_ROYAL_BATTLE_RELIVE_PANEL, () => singleton(RoyalBattleRelivePanel).open());
    this.on(EventName.OPEN_ROYAL_BATTLE_FIGHT_INFO_PANEL, () => {
      this.armyPanel ??= new WarArmyInfoPanel(royalLink);
      this.armyPanel.open();
    });
    this.on(EventName.OPEN_ROYAL_BATTLE_ADVISER_SELECT_PANEL, ({ data }) => {
      // The panel is kept for both kinds of battle, so the type has to be set at each opening or
      // it would still show the previous one.
      this.adviserPanel ??= new RoyalBattleChoseAdviserPanel();
      this.adviserPanel.open();
      this.adviserPanel.setBattleType(data.battleType);
    });
    this.on(EventName.CLOSE_ROYAL_BATTLE_ADVISER_SELECT_PANEL, () => this.adviserPanel?.close());
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    // Finds the field that a push is meant for. With city 3 watched, a push for city 5 yields
    // undefined and the optional call after it does nothing. The field is read from the manager
    // for each message, because the player may have gone to another battle since the handlers were
    // registered.
    const watched = (cityId: { value: number }) =>
      manager.fightVo?.cityId === cityId.value ? manager.fightVo : undefined;
    this.lanes.listen();
    this.onMsg(M_WAR_PALACE_ARMY_UPDATE, (message) => watched(message.cityId)?.armyUpdate(message));
    this.onMsg(M_WAR_PALACE_ARMY_RESULT, (message) => watched(message.cityId)?.resultUpdate(message));
    this.onMsg(M_WAR_PALACE_GENERAL_LIST, ({ countryWarGeneral }) => manager.parseGeneralStates(countryWarGeneral));
    // The panel exists only after its first opening; a reply that comes earlier is dropped.
    this.onMsg(M_WAR_PALACE_ARMY_INFO, ({ cityId, armyList }) => this.armyPanel?.setData(cityId.value, armyList));
    this.onMsg(M_WAR_PALACE_FIGHT_RESULT, this.onFightResult);
  }

  /** Ends every battle of the round. Off the map it concerns nobody. */
  private onFightResult(message: M_WAR_PALACE_FIGHT_RESULT): void {
    if (!RoyalBattleController.getInstance().isOnMap) return;
    // Panels, question and lanes are closed before the result is shown, so that nothing of the
    // finished battle stays in its way.
    PopPanelManager.getInstance().closeAll();
    // The player may be asked whether to withdraw from a battle.
    Alert.close();
    this.lanes.close();
    // The listener is added together with the panel, once. Added at each result, a new arrow
    // function would count as another listener, and after three results a single close would ask
    // for the ranking three times.
    if (!this.resultPanel) {
      this.resultPanel = new RoyalBattleResultPanel();
      this.resultPanel.addEventListener(
        RoyalBattleResultPanel.EVENT_CLOSE,
        () => this.dispatcher.emit(EventName.OPEN_ROYAL_BATTLE_RANK_PANEL),
        this,
      );
    }
    this.resultPanel.show(message);
  }
}
