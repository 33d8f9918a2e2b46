import { type Box, clock, Stage, stage } from '#engine';

/** The display layers, listed from the bottom up, and the history of map scenes. `GameView` makes the layers. */
export class LayerManager {
  static readonly stage = stage;
  static readonly uiMaxWidth = Stage.DESIGN_WIDTH;
  static readonly uiMaxHeight = Stage.DESIGN_HEIGHT;

  /** The head-up display. */
  static mainUILayer: Box;
  /** The clouds that cover a change of map. */
  static mapLoadingLayer: Box;
  /** Full-screen panels. */
  static popLayer: Box;
  /** Dialog-sized panels. */
  static subPopLayer: Box;
  /** Tips, award and success panels. */
  static topPopLayer: Box;
  static guideLayer: Box;
  static storyLayer: Box;
  static loadingLayer: Box;
  static gmLayer: Box;
  static alertLayer: Box;
  /** Floating messages; nothing on it takes touches. */
  static msgLayer: Box;
  static topLayer: Box;
  /** The reconnect overlay and the alerts that end the run. */
  static socketCloseLayer: Box;

  private static scenes: Box;
  /** The shown scene is the last. */
  private static history: Box[] = [];

  /** The lowest layer; it holds one map scene at a time. */
  static get sceneLayer(): Box {
    return LayerManager.scenes;
  }

  static set sceneLayer(layer: Box) {
    LayerManager.scenes = layer;
    LayerManager.history = [];
  }

  static get frameRate(): number {
    return clock.frameRate;
  }

  /** Whole milliseconds of one frame. */
  static get frameTime(): number {
    return Math.floor(1000 / clock.frameRate);
  }

  /** Shows a scene; the one it replaces waits under it in the history. */
  static sceneLayerAddChild(scene: Box): void {
    if (scene.parent === LayerManager.scenes) return;
    LayerManager.history = [...LayerManager.history.filter((it) => it !== scene), scene];
    LayerManager.showLastScene();
  }

  /** Forgets a scene; if it was shown, the one under it comes back. */
  static sceneLayerRemoveChild(scene: Box): void {
    LayerManager.history = LayerManager.history.filter((it) => it !== scene);
    if (scene.parent === LayerManager.scenes) LayerManager.showLastScene();
  }

  /** Whether the scene is shown or waits under another. */
  static sceneLayerHasContains(scene: Box): boolean {
    return LayerManager.history.includes(scene);
  }

  private static showLastScene(): void {
    LayerManager.scenes.removeChildren();
    const scene = LayerManager.history.at(-1);
    if (scene) LayerManager.scenes.addChild(scene);
  }
}
