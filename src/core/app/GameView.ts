import { Box } from '#engine';
import { LayerManager } from './LayerManager';

const LAYERS = [
  'sceneLayer',
  'mainUILayer',
  'mapLoadingLayer',
  'popLayer',
  'subPopLayer',
  'topPopLayer',
  'guideLayer',
  'storyLayer',
  'loadingLayer',
  'gmLayer',
  'alertLayer',
  'msgLayer',
  'topLayer',
  'socketCloseLayer',
] as const;

/** The stack of display layers. It and they are as large as the stage, so views can tie themselves to its edges. */
export class GameView extends Box {
  constructor() {
    super();
    const backing = { percentWidth: 100, percentHeight: 100, touchEnabled: false };
    Object.assign(this, backing);
    for (const name of LAYERS) LayerManager[name] = this.add(new Box(), { ...backing, name });
    LayerManager.msgLayer.touchChildren = false;
    // What changes all the time in a scene must not rebuild the batch of the panels above it.
    LayerManager.sceneLayer.ownBatch = true;
  }
}
