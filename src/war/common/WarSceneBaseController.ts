import { MainUIManager } from '#city/MainUIManager';
import type { MAP_TYPE } from '#city/MapConst';
import { LoadingCloudView } from '#city/shared/LoadingCloudView';
import { type SceneFiles, SceneLoad } from '#city/shared/SceneLoad';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { SceneBaseController } from '#core/app/SceneBaseController';
import type { Box } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PopPanelManager } from '#ui/base/PopPanelManager';

/** What may lie over a war's map, and is left with it. */
export interface MapBattle {
  /** Fetches it anew after a lost connection. */
  reEnter(): void;
  close(): void;
}

/** The base of a war map's controller: it enters the map behind the clouds, asks for its state, and leaves it. */
export abstract class WarSceneBaseController<Scene extends Box = Box> extends SceneBaseController {
  /** Made at the first showing. */
  protected gScene: Scene | undefined;
  private load: SceneLoad | undefined;

  abstract override get mapType(): MAP_TYPE;

  /** The map shows, or waits under a battle. */
  get isOnMap(): boolean {
    return this.gScene !== undefined && LayerManager.sceneLayerHasContains(this.gScene);
  }

  protected get isLoading(): boolean {
    return this.load !== undefined;
  }

  /** What can lie over the map, if anything can. */
  protected get battle(): MapBattle | undefined {
    return undefined;
  }

  /** The function that opens the map. */
  protected abstract get functionId(): number;
  protected abstract get files(): SceneFiles;
  protected abstract createScene(): Scene;
  /** Sends the enter requests: at each entry, and after each reconnect on the map. */
  protected abstract askToEnter(): void;
  protected abstract sendQuit(): void;

  protected override listNotification(): void {
    super.listNotification();
    hearReconnect(this.onReconnect, this);
  }

  /** An entry to the map that is shown does nothing or, with `isAutoClose`, leaves it. */
  protected enterMap(isAutoClose = false): void {
    if (!FunctionOpenManager.getInstance().isOpen(this.functionId, true)) return;
    if (isAutoClose && this.isOnMap) this.onEnterMainCity(this.mapType);
    else if (!this.load && !this.isOnMap) this.startEntry();
  }

  /** The panels have closed, the clouds have not. */
  protected onEntry(): void {}

  protected onShown(): void {}

  protected onLeft(): void {}

  /** The connection is back, with a battle over the map. */
  protected rejoinBattle(): void {
    this.battle?.reEnter();
  }

  protected override clearMap(): void {
    if (!this.load && !this.isOnMap) return;
    this.endLoad();
    // Before the battle: the map would come back for a moment.
    if (this.gScene) LayerManager.sceneLayerRemoveChild(this.gScene);
    this.battle?.close();
    this.sendQuit();
    this.onLeft();
  }

  private startEntry(): void {
    PopPanelManager.getInstance().closeAll();
    this.onEntry();
    LoadingCloudView.show();
    this.askToEnter();
    this.load = new SceneLoad(this.files, () => this.showScene());
  }

  private showScene(): void {
    this.endLoad();
    this.gScene ??= this.createScene();
    LayerManager.sceneLayerAddChild(this.gScene);
    const oldType = MainUIManager.getInstance().curMapType;
    this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: this.mapType, oldType });
    this.onShown();
  }

  private endLoad(): void {
    if (!this.load) return;
    this.load.cancel();
    this.load = undefined;
    LoadingCloudView.remove();
  }

  private onReconnect(): void {
    if (!this.load && !this.isOnMap) return;
    this.askToEnter();
    this.rejoinBattle();
  }
}
