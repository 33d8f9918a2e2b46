import { HudFade } from '#city/shared/HudFade';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { log } from '#core/lib/log';
import { RESProxy } from '#core/lib/RESProxy';
import { eventType, type Listener, Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SandFightSceneView } from '../hud/SandFightSceneView';
import type { TilePath } from '../model/FindPathUtils';
import { SandTableManager } from '../SandTableManager';
import { TileMap } from './TileMap';

/** There is one map file. */
const MAP_ID = 1;
const THROW_SPEED = 0.5;

/** The scene of the sand table: it loads the map file, and shows the map with its own part of the HUD. */
export class SandTableMap extends BaseContainer {
  /** The map file is read. */
  static readonly MAP_READY = eventType('MAP_READY');
  /** It did not come, or is no map. */
  static readonly MAP_FAILED = eventType('MAP_FAILED');

  private scroller: Scroller;
  private tileMap: TileMap;
  private sceneView: SandFightSceneView;
  private isLoaded: boolean;
  private fileListeners: Listener[];

  setData(_data?: unknown): void {
    const url = UrlManager.getSandTableMapDataURL(MAP_ID);
    const proxy = RESProxy.getInstance();
    this.stopWaiting();
    this.fileListeners = [
      proxy.addEventListener(
        RESProxy.GET_RES_BY_URL_COMPLETE,
        ({ data }) => data.url === url && this.read(data.data),
        this,
      ),
      proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, ({ data }) => data === url && this.fail(), this),
    ];
    proxy.getResByUrl(url, 'xml');
    this.showSceneView();
  }

  /** Gives up a scene that has not come onto the stage. */
  abandon(): void {
    this.stopWaiting();
    this.sceneView.removeFromParent();
  }

  moveToTile(x: number, y: number, tween = false): boolean {
    return this.tileMap.moveTo(x, y, tween);
  }

  showMoveBody<P>(
    path: TilePath,
    callback?: ((param: P) => void) | null,
    thisObj?: unknown,
    param?: P,
    leaderId?: number,
  ): void {
    this.tileMap.showMoveBody(path, callback, thisObj, param, leaderId);
  }

  protected override configUI(): void {
    this.isLoaded = false;
    this.fileListeners = [];
    this.scroller = this.add(new Scroller(), { throwSpeed: THROW_SPEED });
    this.tileMap = this.scroller.content.add(new TileMap(this.scroller));
    this.sceneView = HudFade.getInstance().add(new SandFightSceneView(this.tileMap));
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
    this.showSceneView();
  }

  protected override deActive(): void {
    this.abandon();
  }

  /** Not by per cent: the scroller would lose its place whenever a battle takes the scene off the stage. */
  private fitStage(): void {
    this.scroller.set({ width: stage.width, height: stage.height });
    if (this.isLoaded) this.tileMap.update();
  }

  private showSceneView(): void {
    if (!this.sceneView.parent) LayerManager.mainUILayer.addChild(this.sceneView);
  }

  private read(root: unknown): void {
    this.stopWaiting();
    try {
      if (!(root instanceof Element)) throw new Error('The map file is not XML');
      SandTableManager.getInstance().parseTMXData(root);
    } catch (error) {
      log.warn(`Could not read the sand table's map: ${error}`);
      this.fail();
      return;
    }
    this.isLoaded = true;
    this.emit(SandTableMap.MAP_READY);
  }

  private fail(): void {
    this.stopWaiting();
    this.emit(SandTableMap.MAP_FAILED);
  }

  private stopWaiting(): void {
    for (const listener of this.fileListeners.splice(0)) listener.cancel();
  }
}
