import { MainUIManager } from '#city/MainUIManager';
import { LayerManager } from '#core/app/LayerManager';
import type { ReplyClass, ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Listener, Stage, stage } from '#engine';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import type { MapBattle } from '../WarSceneBaseController';
import type { FieldMessage, FightBaseVo } from './FightBaseVo';
import type { FightSceneBase } from './FightSceneBase';
import { FightSceneUIBase } from './FightSceneUIBase';

type Field<M> = FightBaseVo & { setData(message: M): void };

/** What a war gives to the watch over its lanes. */
export interface LaneWar<M extends FieldMessage & ReplyMessage, F extends Field<M>> {
  reply: ReplyClass<M>;
  /** The war's manager. */
  state: { fightVo: F | undefined };
  createField(): F;
  createScene(): FightSceneBase;
  createUI(): FightSceneUIBase;
  /** Says why not. */
  mayEnter(cityId: number): boolean;
  ask(cityId: number): void;
  quit(cityId: number): void;
  /** The views have come; also after each further message of the whole field. */
  onShown?(): void;
  onClosed?(): void;
  /** The battle is over, and the player still reads how it has ended. */
  hasResult?(): boolean;
}

/** Has the player watch the lanes of one city: it asks for the field, shows it, fetches it again, and closes it. */
export class LaneWatch<M extends FieldMessage & ReplyMessage, F extends Field<M>> implements MapBattle {
  /** From the request on; whatever else tells of a field is late. */
  private isWatching = false;
  private isReEntering = false;
  private gFightScene: FightSceneBase | undefined;
  private gFightSceneUI: FightSceneUIBase | undefined;
  private wakeListener: Listener | undefined;

  constructor(private readonly war: LaneWar<M, F>) {}

  /** The city whose lanes are shown; nothing while the answer is awaited. */
  get shownCity(): number | undefined {
    return this.gFightSceneUI?.parent ? this.war.state.fightVo?.cityId : undefined;
  }

  /** Once, when the messages of the server are registered. */
  listen(): void {
    SocketProxy.getInstance().addMsgListener(this.war.reply, this.onField, this);
  }

  enter(cityId: number): void {
    if (!this.war.mayEnter(cityId)) return;
    this.isWatching = true;
    this.war.ask(cityId);
  }

  /** Armies may have died unseen. A city that has become forbidden meanwhile is left. */
  reEnter(): void {
    const cityId = this.shownCity;
    if (cityId === undefined || this.war.hasResult?.()) return;
    if (this.war.mayEnter(cityId)) {
      this.isReEntering = true;
      this.war.ask(cityId);
    } else {
      PopPanelManager.getInstance().closeAll();
      this.close();
    }
  }

  close(): void {
    if (!this.isWatching) return;
    const cityId = this.shownCity;
    this.isWatching = this.isReEntering = false;
    this.wakeListener?.cancel();
    this.hide();
    this.war.state.fightVo = undefined;
    if (cityId === undefined) return;
    this.war.quit(cityId);
    MainUIManager.getInstance().setUIShow();
    this.war.onClosed?.();
  }

  private onField(message: M): void {
    if (!this.isWatching) return;
    const { state } = this.war;
    const known = state.fightVo;
    const field = known?.cityId === message.cityId.value ? known : this.war.createField();
    if (field !== known) this.hide();
    if (this.isReEntering) field.forgetArmies();
    state.fightVo = field;
    field.setData(message);
    this.show();
  }

  private show(): void {
    this.gFightScene ??= this.war.createScene();
    if (this.isReEntering) this.gFightScene.reload();
    this.isReEntering = false;
    LayerManager.sceneLayerAddChild(this.gFightScene);
    this.gFightSceneUI ??= this.createUI();
    if (!this.gFightSceneUI.parent) {
      LayerManager.mainUILayer.addChild(this.gFightSceneUI);
      MainUIManager.getInstance().closeAllUI();
      this.wakeListener?.cancel();
      this.wakeListener = stage.addEventListener(Stage.ACTIVATE, this.reEnter, this);
    }
    this.war.onShown?.();
  }

  private createUI(): FightSceneUIBase {
    const view = this.war.createUI();
    view.addEventListener(FightSceneUIBase.CLOSE, this.close, this);
    return view;
  }

  private hide(): void {
    if (this.gFightScene) LayerManager.sceneLayerRemoveChild(this.gFightScene);
    this.gFightSceneUI?.removeFromParent();
  }
}
