/*
 * Connects the game's events and the server's messages to the map of the royal battle. Client
 * events become requests on the socket, and the answers go into RoyalBattleManager, from which the
 * map, the icon and the lane battle read. The map's HUD and the lane battle take turns:
 * RoyalBattleFightController hides the HUD when its lanes are shown and calls for it again when
 * they close. The observer seat is kept in the manager, set from the server's message and cleared
 * on leaving the map.
 */
import { MAP_TYPE } from '#city/MapConst';
import type { SceneFiles } from '#city/shared/SceneLoad';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_WAR_PALACE_ENTER,
  C_WAR_PALACE_GENERAL_LIST,
  C_WAR_PALACE_OB,
  C_WAR_PALACE_OB_QUIT,
  C_WAR_PALACE_QUIT,
  M_WAR_PALACE_BASE,
  M_WAR_PALACE_DATA,
  M_WAR_PALACE_OB,
  M_WAR_PALACE_OB_AWARD,
  M_WAR_PALACE_OB_INFO,
  RoyalBattleState,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { type MapBattle, WarSceneBaseController } from '../../../common/WarSceneBaseController';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleAdvanceView } from '../map/RoyalBattleAdvanceView';
import { RoyalBattleScene } from '../map/RoyalBattleScene';
import { RoyalBattleSceneUI } from '../map/RoyalBattleSceneUI';
import { RoyalBattleFightController } from './RoyalBattleFightController';
import { RoyalBattleIcon } from './RoyalBattleIcon';

/** Enters and leaves the map of the royal battle, and keeps its rounds, cities and observer seats. */
export class RoyalBattleController extends WarSceneBaseController<RoyalBattleScene> {
  private readonly manager = RoyalBattleManager.getInstance();
  private readonly icon = new RoyalBattleIcon();
  private gSceneUI: RoyalBattleSceneUI | undefined;
  private advanceView: RoyalBattleAdvanceView | undefined;

  static getInstance(): RoyalBattleController {
    return singleton(RoyalBattleController);
  }

  get mapType(): MAP_TYPE {
    return MAP_TYPE.ROYAL_BATTLE;
  }

  /** Where no lane battle lies over the map. */
  showMapUI(): void {
    // The HUD is built once and then kept. The check on isOnMap matters because the closing of a
    // lane battle also leads here, and off the map the HUD would lie over another scene.
    this.gSceneUI ??= new RoyalBattleSceneUI();
    if (this.isOnMap) LayerManager.mainUILayer.addChild(this.gSceneUI);
  }

  hideMapUI(): void {
    this.gSceneUI?.removeFromParent();
  }

  protected override get battle(): MapBattle {
    return RoyalBattleFightController.getInstance().lanes;
  }

  protected get functionId(): number {
    return FunctionOpenConst.FUNOPEN_COUNTRY_WAR;
  }

  protected get files(): SceneFiles {
    return { urls: [UrlManager.getRoyalBattleMapUrl()], effects: [70002], sheets: ['royalBattleSkin_json'] };
  }

  protected createScene(): RoyalBattleScene {
    return new RoyalBattleScene();
  }

  protected askToEnter(): void {
    this.socket.send(C_WAR_PALACE_ENTER.of({}));
    // A first entry stops here and asks for the generals in onShown. With the map already shown,
    // onShown is not awaited, so what belongs to the visit is asked for again at once.
    if (!this.isOnMap) return;
    this.askForGenerals();
    // A lost connection empties the player's seat.
    const { obId } = this.manager;
    // The manager still remembers the seat: with obId 3 the player claims seat 3 again, while 0
    // means that there was none.
    if (obId > 0) this.socket.send(C_WAR_PALACE_OB.of({ obId }));
  }

  protected sendQuit(): void {
    this.socket.send(C_WAR_PALACE_QUIT.of({}));
  }

  protected override onShown(): void {
    this.showMapUI();
    this.askForGenerals();
  }

  protected override onLeft(): void {
    this.hideMapUI();
    // A seat kept beyond the visit could be claimed again by askToEnter after a lost connection in
    // the next one.
    this.manager.obId = 0;
  }

  protected override listNotification(): void {
    super.listNotification();
    const { socket } = this;
    this.on(EventName.OPEN_ROYAL_BATTLE, this.onIconTap);
    this.on(EventName.ENTER_ROYAL_BATTLE, ({ data }) => this.enterMap(data?.isAutoClose));
    this.on(EventName.REQ_ENTER_ROYAL_BATTLE_OB, ({ data: obId }) => socket.send(C_WAR_PALACE_OB.of({ obId })));
    this.on(EventName.REQ_QUIT_ROYAL_BATTLE_OB, () => socket.send(C_WAR_PALACE_OB_QUIT.of({})));
    this.on(EventName.ROYAL_BATTLE_GENERAL_LIST, this.askForGenerals);
    // A tap on the icon emits OPEN_ROYAL_BATTLE, which comes back to onIconTap through the
    // listener above.
    this.icon.listen();
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_WAR_PALACE_BASE, (message) => {
      manager.parseBase(message);
      // Must follow parseBase, because the icon takes the state, the round and the times from the
      // manager.
      this.icon.update();
    });
    this.onMsgAfterConfig(M_WAR_PALACE_DATA, ({ cityList }) => manager.updateCities(cityList));
    this.onMsg(M_WAR_PALACE_OB, ({ obId }) => {
      manager.obId = obId.value;
    });
    this.onMsg(M_WAR_PALACE_OB_INFO, ({ obList }) => manager.parseSeats(obList));
    this.onMsg(M_WAR_PALACE_OB_AWARD, ({ awardList }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
    });
  }

  private askForGenerals(): void {
    this.socket.send(C_WAR_PALACE_GENERAL_LIST.of({}));
  }

  private onIconTap(): void {
    // Before the opening a tap leads only to the view with the countdown; in the other states it
    // goes straight to the map.
    if (this.manager.state === RoyalBattleState.READY) {
      this.advanceView ??= new RoyalBattleAdvanceView();
      this.advanceView.open();
    } else this.enterMap();
  }
}
