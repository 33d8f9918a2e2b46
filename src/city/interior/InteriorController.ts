/*
 * Connects the game's events, the server's messages and the interior's scene, while the state
 * itself lives in InteriorManager. An entry notes the current map, raises the clouds and loads the
 * files; showScene then puts the scene on its layer and announces the new map. Events from the
 * panels and the map become requests, some only after a BuildAlert. The answers are stored in the
 * manager, and the red dot is worked out again from the produce found there.
 */
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { SceneBaseController } from '#core/app/SceneBaseController';
import { setIconDot } from '#core/app/setIconDot';
import { UrlManager } from '#core/app/UrlManager';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import type { Emitter } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_BUILD_LIST,
  C_BUILD_QUEUE,
  C_BUILD_REMOVE,
  C_BUILD_SPEED_UP,
  C_CHOICE_BUILD,
  C_GET_AWARD,
  C_TERRITORY,
  M_BUILD_LIST,
  M_RETURN_AWARD,
  M_TOP_BUILD,
  M_TOP_BUILD_ADD,
  MoneyType,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { DefenseManager } from '#war/defense/DefenseManager';
import { ActivityIconConst } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { LoadingCloudView } from '../shared/LoadingCloudView';
import { type SceneFiles, SceneLoad } from '../shared/SceneLoad';
import { InteriorConst } from './InteriorConst';
import { InteriorManager } from './InteriorManager';
import { InteriorUtil } from './InteriorUtil';
import { interiorWord, word } from './interiorTexts';
import { InteriorScene } from './map/InteriorScene';
import { BuildAlert } from './panels/BuildAlert';
import { BuildingDetailsPanel } from './panels/BuildingDetailsPanel';
import { SelectBuildPanel } from './panels/SelectBuildPanel';
import { UpgradePanel } from './panels/UpgradePanel';

/** After a collection the red dot stays dark for 15 minutes. */
const QUIET_TICKS = 1800;

/** Of the effects only those that announce a change. Those of a building site load on first use. */
const sceneFiles = (): SceneFiles => ({
  urls: [UrlManager.getInteriorMapUrl()],
  effects: [10080, 10081, 10082, 10083, 10087],
  sheets: ['interior_json'],
});

/** What leads back to a map. From one that is not listed the way back ends in the main city. */
const MAP_OPENERS: Partial<Record<MAP_TYPE, (bus: Emitter) => void>> = {
  // An opener only emits the event by which its map is entered; taking down the interior is left
  // to clearMap.
  [MAP_TYPE.CITY_MAP]: (bus) => bus.emit(EventName.OPEN_CITY_MAP),
  [MAP_TYPE.COUNTRY_WAR]: (bus) => bus.emit(EventName.ENTER_COUNTRY_WAR_SCENE),
  [MAP_TYPE.ROYAL_BATTLE]: (bus) => bus.emit(EventName.ENTER_ROYAL_BATTLE),
  [MAP_TYPE.MELEE]: (bus) => bus.emit(EventName.ENTER_MELEE_SCENE),
  [MAP_TYPE.DEFENSE]: (bus) => bus.emit(EventName.ENTER_DEFENSE_SCENE),
};

/** Enters and leaves the interior, sends its requests, and keeps its red dot. */
export class InteriorController extends SceneBaseController {
  private readonly manager = InteriorManager.getInstance();
  /**
   * Made on the first entry and kept after leaving, so later visits show the same object again.
   */
  private gScene: InteriorScene | undefined;
  /**
   * The map from which the interior was last entered; onEnterLastMap leads back to it.
   */
  private gLastScene = MAP_TYPE.MAIN_CITY;
  /**
   * False during the quiet time after a collection.
   */
  private gCanCheckFlag = true;
  /**
   * Set only while an entry is loading, which is also the time in which the clouds are this
   * controller's to remove.
   */
  private load: SceneLoad | undefined;

  static getInstance(): InteriorController {
    return singleton(InteriorController);
  }

  override get mapType(): MAP_TYPE {
    return MAP_TYPE.INTERIOR;
  }

  /**
   * Turning the dot off is allowed at any time, turning it on only outside the quiet time. If
   * produce is found during the quiet time, the dot stays as it is.
   */
  checkHasRes(): void {
    const hasOutput = this.manager.tiles.some((tile) => tile.output > 0);
    if (!hasOutput || this.gCanCheckFlag) setIconDot({ downId: ActivityIconConst.ICON_INTERIOR }, hasOutput);
  }

  /**
   * Ends the quiet time and looks at once, so produce that has grown meanwhile shows without
   * waiting for the next building list.
   */
  setCanCheckHasRes(): void {
    this.gCanCheckFlag = true;
    this.checkHasRes();
  }

  /** Takes the price anew: time has passed while the player was asked. */
  sendSpeed(id: number): void {
    if (this.canPayGold(this.speedCostOf(id))) this.socket.send(C_BUILD_SPEED_UP.of({ id }));
  }

  sendRemove(id: number): void {
    this.socket.send(C_BUILD_REMOVE.of({ id }));
  }

  onEnterLastMap(): void {
    // The city defense may have ended meanwhile, and would refuse.
    const isOver = this.gLastScene === MAP_TYPE.DEFENSE && !DefenseManager.getInstance().isOpen;
    const opener = isOver ? undefined : MAP_OPENERS[this.gLastScene];
    if (opener) opener(this.dispatcher);
    else this.onEnterMainCity(MAP_TYPE.INTERIOR);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { socket } = this;
    this.on(EventName.ENTER_INTERIOR_SCENE, ({ data }) => this.onEnterSceneHandler(data?.isAutoClose));
    this.on(EventName.OPEN_SELECT_INTERIOR_BUILD_PANEL, ({ data }) => singleton(SelectBuildPanel).show(data));
    this.on(EventName.OPEN_INTERIOR_BUILDING_DETAILS_PANEL, () => singleton(BuildingDetailsPanel).open());
    this.on(EventName.OPEN_UPGRADE_INTERIOR_BUILDING, ({ data }) => singleton(UpgradePanel).show(data));
    this.on(EventName.SELECT_INTERIOR_BUILD, ({ data }) => socket.send(C_CHOICE_BUILD.of(data)));
    this.on(EventName.UPGRADE_INTERIOR_BUILDING, ({ data }) => socket.send(C_BUILD_LIST.of({ idList: data })));
    this.on(EventName.ACTIVE_INTERIOR_TILE, ({ data }) => socket.send(C_TERRITORY.of({ id: data })));
    this.on(EventName.DELECT_INTERIOR_BUILDING, ({ data }) => this.onDelectHandler(data));
    this.on(EventName.SPEED_INTERIOR_BUILDING, ({ data }) => this.onSpeedHandler(data));
    this.on(EventName.ADD_INTERIOR_BUILD_QUEUE, this.onAddQueueHandler);
    // The flag travels as a number: true becomes 1, a collection of everything, and false becomes
    // 0.
    this.on(EventName.GET_INTERIOR_AWARD, ({ data }) => {
      socket.send(C_GET_AWARD.of({ isGetAll: Number(data.auto), idList: data.list }));
    });
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.onFunctionsKnown);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_TOP_BUILD, (message) => this.manager.setPraetorium(message));
    this.onMsgAfterConfig(M_TOP_BUILD_ADD, (message) => this.manager.setIncrease(message));
    // The list has to be stored first, because the check reads the produce from the manager.
    this.onMsgAfterConfig(M_BUILD_LIST, (message) => {
      this.manager.setBuildList(message);
      this.checkHasRes();
    });
    this.onMsgAfterConfig(M_RETURN_AWARD, this.onReturnAwardMsgHandler);
  }

  protected override clearMap(): void {
    // Another map has overtaken the load, which must neither cover that map later nor keep its clouds up.
    this.endLoad();
    // Only takes the scene off its layer; gScene keeps it for the next visit.
    if (this.gScene) LayerManager.sceneLayerRemoveChild(this.gScene);
  }

  /**
   * Runs once: it removes itself with the same function and owner it was registered with, then
   * sets the dot for produce that was already known.
   */
  private onFunctionsKnown(): void {
    this.dispatcher.removeEventListener(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.onFunctionsKnown, this);
    this.checkHasRes();
  }

  /**
   * With isAutoClose the event works as a toggle: it leaves if the scene is on its layer and
   * enters otherwise. Without it, an event that comes inside the interior does nothing.
   */
  private onEnterSceneHandler(isAutoClose = false): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_INTERIOR, true)) return;
    const { curMapType } = MainUIManager.getInstance();
    if (isAutoClose && this.gScene && LayerManager.sceneLayerHasContains(this.gScene)) this.onEnterLastMap();
    else if (curMapType !== MAP_TYPE.INTERIOR) {
      this.gLastScene = curMapType;
      LoadingCloudView.show();
      // A second request during the load keeps the one that is running instead of starting
      // another.
      this.load ??= new SceneLoad(sceneFiles(), () => this.showScene());
    }
  }

  private showScene(): void {
    // Frees the load field first; as long as it is set, no later entry would start a load.
    this.endLoad();
    this.gScene ??= new InteriorScene();
    LayerManager.sceneLayerAddChild(this.gScene);
    this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.INTERIOR, oldType: this.gLastScene });
  }

  private endLoad(): void {
    // clearMap also comes here when nothing is loading. The clouds may then belong to another
    // map's load and must stay.
    if (!this.load) return;
    this.load.cancel();
    this.load = undefined;
    LoadingCloudView.remove();
  }

  /**
   * The headquarters is not among the tiles, so its time comes from its own field. An unknown id
   * counts as 0 seconds and so costs nothing. With 3400 seconds left and a free limit below that,
   * the price is 57, as 56.67 is rounded up.
   */
  private speedCostOf(id: number): number {
    const isPraetorium = id === InteriorConst.PRAETORIUM_ID;
    const secondsLeft = isPraetorium ? this.manager.oddPraetoriumTime : this.manager.getTileVo(id)?.oddBuildTime;
    return InteriorConst.getSpeedCost(secondsLeft ?? 0);
  }

  /**
   * A price of 0 skips the look at the purse, so a free finish also works without any gold.
   */
  private canPayGold(price: number): boolean {
    return price === 0 || MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, price, true);
  }

  private onSpeedHandler(id: number): void {
    const price = this.speedCostOf(id);
    // Nothing is asked when it is free. Otherwise the alert gets sendSpeed with the id alone, not
    // the price, since the price falls while the question is open.
    if (price === 0) this.sendSpeed(id);
    else
      BuildAlert.show(
        MoneyType.GOLD_COIN,
        price,
        word('askSpeedUp', price),
        word('speedUpNote'),
        this.sendSpeed,
        this,
        [id],
      );
  }

  private onDelectHandler(id: number): void {
    const tile = this.manager.getTileVo(id);
    if (!tile) return;
    // A text means that the building cannot be removed now, for example while its produce is
    // uncollected; undefined lets the question appear, with the silver invested as the refund.
    const refusal = InteriorUtil.removeRefusal(tile);
    const refund = InteriorUtil.getInvested(tile);
    if (refusal !== undefined) Message.show(refusal);
    else
      BuildAlert.show(MoneyType.SILVER_COIN, refund, word('askRemove'), word('removeNote'), this.sendRemove, this, [
        id,
      ]);
  }

  /**
   * Asks for the queue after those already owned: with two, the third. Unlike a speed-up, its
   * price does not depend on the time, so it is handed on to sendAddQueue as it was shown.
   */
  private onAddQueueHandler(): void {
    const queueNumber = this.manager.queueNum + 1;
    const price = InteriorConst.getBuildingListCost(queueNumber);
    const question = interiorWord('askAddQueue', queueNumber);
    BuildAlert.show(MoneyType.GOLD_COIN, price, question, null, this.sendAddQueue, this, [price]);
  }

  private sendAddQueue(price: number): void {
    if (this.canPayGold(price)) this.socket.send(C_BUILD_QUEUE.of({}));
  }

  private onReturnAwardMsgHandler({ isGetAll, awardList }: M_RETURN_AWARD): void {
    const items = PropsVo.fromAwards(awardList);
    // Collecting everything opens one reward panel; a single collection gives a message for each
    // item.
    if (isGetAll.value !== 0) ShowRewardPropPanel.showByPropsList(items);
    else {
      for (const [index, { name, count }] of items.entries()) {
        // The colour is read from the award at the same index, so items and awardList must keep
        // the same order and length.
        const color = ColorUtil.getPropsColorStr(awardList[index].color.value);
        Message.show(word('obtained', HtmlUtil.color(name, color), count));
      }
    }
    // Set for both kinds of collection. The 1800 ticks make 15 minutes, so a tick is half a
    // second.
    this.gCanCheckFlag = false;
    Timer.add(QUIET_TICKS, 1, this, this.setCanCheckHasRes);
  }
}
