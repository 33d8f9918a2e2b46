/*
 * Runs the player's stay on the sand table, from entry to exit. An entry goes in steps: ask the
 * server, load the map once accepted, ask for the records when the map is ready, and show the
 * scene when they arrive. An `Entry` exists just during these steps, so its presence tells an
 * entry from a reconnect, which uses the same messages. Incoming records go to `SandTableManager`,
 * awards and guards to `SandFightManager`, and attack replies to `SandFightOrders`.
 */
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { LoadingCloudView } from '#city/shared/LoadingCloudView';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { SceneBaseController } from '#core/app/SceneBaseController';
import { singleton } from '#core/lib/singleton';
import { ConnectionWaits } from '#core/net/ConnectionWaits';
import { clock, type Timeout } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_BUILD_DETAIL,
  C_ENTER_SANDTABLE,
  C_ENTER_SANDTABLE_SUCC,
  C_QUIT_SANDTABLE,
  M_BUILD_AWARD,
  M_BUILD_AWARD_NOTICE,
  M_BUILD_DETAIL,
  M_BUILD_FIGHT,
  M_BUILD_UPDATE,
  M_DEF_GENERAL_LIST,
  M_ENTER_SANDTABLE,
  M_SAND_TABLE_DATA,
  M_SANDTABLE_ID,
  M_SANDTABLE_MON_ADD,
  M_SANDTABLE_MON_DEL,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GoCityConst } from '../gocity/GoCityConst';
import { GoCityMainManager } from '../gocity/GoCityMainManager';
import { SandTableMap } from './map/SandTableMap';
import { SandFightBuildDetailVo } from './model/SandFightBuildDetailVo';
import { SandFightCityPanel } from './panels/SandFightCityPanel';
import { SandFightInfoPanel } from './panels/SandFightInfoPanel';
import { SandFightManager } from './SandFightManager';
import { SandFightOrders } from './SandFightOrders';
import { SandTableManager } from './SandTableManager';
import { sandWord } from './sandTableTexts';

const SUCCESS = 1;

/** An entry under way, under the clouds. */
interface Entry {
  isAccepted: boolean;
  isMapReady: boolean;
  /** Runs while a reply is awaited, which can get lost. */
  patience?: Timeout;
}

/** Enters and leaves the sand table, keeps its state as the server tells it, and opens its panels. */
export class SandFightController extends SceneBaseController {
  private readonly map = SandTableManager.getInstance();
  private readonly fights = SandFightManager.getInstance();
  private readonly orders = new SandFightOrders(this);
  private gScene: SandTableMap | undefined;
  // Made at the first opening.
  private cityPanel: SandFightCityPanel | undefined;
  private infoPanel: SandFightInfoPanel | undefined;
  /**
   * Unset both before an entry and once the scene is shown; `endEntry` is the one place that
   * clears it.
   */
  private entry: Entry | undefined;
  private sceneId = 0;
  /** The building that the camera first looks at. */
  private homeId = 0;
  /** The building whose panel is to open when its details come. */
  private askedId = 0;

  static getInstance(): SandFightController {
    return singleton(SandFightController);
  }

  override get mapType(): MAP_TYPE {
    return MAP_TYPE.SAND_TABLE;
  }

  /** The scene while the player is on the sand table, also during a battle there. */
  get shownScene(): SandTableMap | undefined {
    // `gScene` is kept for the next visit after the player leaves, so its place in the layer
    // decides, not its existence.
    return this.gScene && LayerManager.sceneLayerHasContains(this.gScene) ? this.gScene : undefined;
  }

  override gameStartCallBack(): void {
    this.updateMenuEntry();
  }

  openDetails(buildId: number): void {
    // A later request replaces an earlier one: after asking for 5 and then 7, a reply for 5 no
    // longer opens the panel.
    this.askedId = buildId;
    this.socket.send(C_BUILD_DETAIL.of({ buildId }));
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.ENTER_SAND_TABLE, this.enter);
    this.on(EventName.MOVE_TO_BUILD, ({ data }) => {
      this.infoPanel?.close();
      this.shownScene?.moveToTile(data.tileX, data.tileY, true);
    });
    // No reason is passed, so the entry ends without a message.
    this.on(EventName.SOCKET_CLOSE, () => this.entry && this.giveUpEntry());
    // The scene stays up; the new entry request leads through `onEnterReply` to a fresh set of
    // records.
    hearReconnect(() => this.shownScene && this.askToEnter(), this);
    this.fights.addEventListener(SandFightManager.OPEN_INFO_PANEL, this.openOverview, this);
    this.fights.addEventListener(SandFightManager.EVENT_BUILD_AWARD_NOTICE, this.updateMenuEntry, this);
    this.map.addEventListener(SandTableManager.BUILD_UPDATE, ({ data }) => this.refreshDetails(data), this);
    this.orders.listen();
  }

  protected override registerMsgHandler(): void {
    const { map, fights } = this;
    this.onMsg(M_SANDTABLE_ID, ({ sandtableId, buildId }) => {
      this.sceneId = sandtableId;
      this.homeId = buildId;
    });
    this.onMsg(M_ENTER_SANDTABLE, this.onEnterReply);
    this.onMsgAfterConfig(M_SAND_TABLE_DATA, (message) => {
      // The records go in before the scene is shown, because `showScene` looks up the home
      // building among them. After a reconnect there is no entry, and the data is just replaced.
      map.setSceneData(message);
      if (this.entry?.isMapReady) this.showScene();
    });
    this.onMsgAfterConfig(M_BUILD_UPDATE, ({ buildInfo }) => map.updateBuilding(buildInfo));
    this.onMsgAfterConfig(M_SANDTABLE_MON_ADD, ({ monList }) => map.addMonsters(monList));
    this.onMsg(M_SANDTABLE_MON_DEL, ({ monId }) => map.removeMonsters(monId));
    this.onMsg(M_BUILD_DETAIL, this.onDetails);
    this.onMsg(M_BUILD_FIGHT, (message) => this.orders.onAttackReply(message));
    this.onMsg(M_BUILD_AWARD, ({ awardList }) => ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList)));
    this.onMsg(M_BUILD_AWARD_NOTICE, (message) => fights.parseAwardNoticMsg(message));
    this.onMsg(M_DEF_GENERAL_LIST, (message) => fights.parseDefMasterMsg(message));
  }

  protected override clearMap(): void {
    // An entry under way has no shown scene yet, so `giveUpEntry` does all the work here and the
    // method returns below.
    if (this.entry) this.giveUpEntry();
    // Held in a constant because the getter gives undefined once the scene is off its layer.
    const { shownScene } = this;
    if (!shownScene) return;
    LayerManager.sceneLayerRemoveChild(shownScene);
    // Replies still on their way must not start a march or open a panel after the player has left.
    this.orders.forget();
    this.askedId = 0;
    this.cityPanel?.close();
    this.infoPanel?.close();
    this.socket.send(C_QUIT_SANDTABLE.of({}));
  }

  private enter(): void {
    // A repeated request during an entry or on the map itself does nothing.
    if (this.entry || this.shownScene) return;
    PopPanelManager.getInstance().closeAll();
    LoadingCloudView.show();
    this.entry = { isAccepted: false, isMapReady: false };
    // The timer starts before the request goes out; if sending fails, `giveUpEntry` cancels it
    // again.
    this.startPatience(this.entry);
    if (!this.askToEnter()) this.giveUpEntry('entryRefused');
  }

  private startPatience(entry: Entry): void {
    // One timer per entry: it runs while the entry reply is awaited, and anew while the records
    // are. Loading the map in between is not timed; it ends in `MAP_READY` or `MAP_FAILED`.
    entry.patience?.cancel();
    entry.patience = clock.setTimeout(() => this.giveUpEntry('entryRefused'), ConnectionWaits.getInstance().reply);
  }

  private askToEnter(): boolean {
    return this.socket.send(C_ENTER_SANDTABLE.of({ sceneId: this.sceneId }));
  }

  /** Also after a reconnect, when the map stands already. */
  private onEnterReply({ result, sceneId, sandtableTid }: M_ENTER_SANDTABLE): void {
    const { entry } = this;
    // A refusal during an entry also has to lift the clouds and drop the entry; after a reconnect
    // there is nothing to undo, and the message is enough.
    if (result.value !== SUCCESS) {
      if (entry) this.giveUpEntry('entryRefused');
      else Message.show(sandWord('entryRefused'));
      return;
    }
    this.sceneId = sceneId;
    // Must be set before the records come, since `updateBuilding` finds a building's base data
    // through this template and skips those it does not find.
    this.map.currSceneTid = sandtableTid.value;
    if (entry) {
      // Both steps come before `setData`: a map that fails must find the entry accepted so that
      // the server is told to quit, and a map that is ready at once starts a new timer, which a
      // later cancel would stop.
      entry.isAccepted = true;
      entry.patience?.cancel();
      this.scene.setData();
    } else if (this.shownScene) this.askForRecords();
  }

  private get scene(): SandTableMap {
    // Made once and reused, so its two listeners are added a single time.
    if (!this.gScene) {
      this.gScene = new SandTableMap();
      this.gScene.addEventListener(SandTableMap.MAP_READY, this.onMapReady, this);
      this.gScene.addEventListener(SandTableMap.MAP_FAILED, () => this.giveUpEntry('mapFailed'), this);
    }
    return this.gScene;
  }

  private onMapReady(): void {
    // The map can become ready after the entry was given up; then no records are asked for.
    if (!this.entry) return;
    this.entry.isMapReady = true;
    this.startPatience(this.entry);
    this.askForRecords();
  }

  private askForRecords(): void {
    this.socket.send(C_ENTER_SANDTABLE_SUCC.of({ sceneId: this.sceneId }));
  }

  private showScene(): void {
    // Stops the timer first, which would otherwise give up an entry that has succeeded.
    this.endEntry();
    LayerManager.sceneLayerAddChild(this.scene);
    const oldType = MainUIManager.getInstance().curMapType;
    this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: this.mapType, oldType });
    // The camera is left alone when the records hold no building with the home id.
    const home = this.map.getTileDataById(this.homeId);
    if (home) this.shownScene?.moveToTile(home.tileX, home.tileY);
  }

  /** Back to the map that the player has not left. */
  private giveUpEntry(reason?: 'entryRefused' | 'mapFailed'): void {
    // The server needs to hear of it just when it had let the player in. This is read before
    // `endEntry` drops the entry.
    if (this.entry?.isAccepted) this.socket.send(C_QUIT_SANDTABLE.of({}));
    this.gScene?.abandon();
    this.endEntry();
    if (reason) Message.show(sandWord(reason));
  }

  private endEntry(): void {
    this.entry?.patience?.cancel();
    this.entry = undefined;
    LoadingCloudView.remove();
  }

  private onDetails(message: M_BUILD_DETAIL): void {
    if (!this.shownScene) return;
    const isAsked = message.buildId === this.askedId;
    // Two kinds of reply pass: the one the player asked for, which opens the panel, and one for
    // the building the panel already holds, which just refills it. Others are dropped.
    if (!isAsked && this.cityPanel?.buildId !== message.buildId) return;
    this.askedId = 0;
    this.cityPanel ??= new SandFightCityPanel();
    this.cityPanel.setData(new SandFightBuildDetailVo().setData(message));
    if (isAsked) this.cityPanel.open();
  }

  private refreshDetails(buildId: number): void {
    // The update event carries an id and no details, so they are requested again, and `onDetails`
    // fills the panel.
    if (this.cityPanel?.buildId === buildId) this.socket.send(C_BUILD_DETAIL.of({ buildId }));
  }

  private openOverview(): void {
    this.infoPanel ??= new SandFightInfoPanel();
    this.infoPanel.open();
  }

  private updateMenuEntry(): void {
    const menu = GoCityMainManager.getInstance();
    // Runs at game start and on each award notice: a list such as [3, 8] sets both menu values to
    // 1, an empty one sets them to 0.
    const hasAward = this.fights.buildAwardList.length > 0;
    menu.setGoCityVo(GoCityConst.TYPE_SAND, Number(hasAward));
    menu.setFlagValue(GoCityConst.TYPE_SAND, Number(hasAward));
  }
}
