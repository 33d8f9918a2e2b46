import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '../SceneManager';

/** The ms of battle time that this tick lasts: 0 in a pause. */
export function battleStep(): number {
  return LayerManager.frameTime * SceneManager.getInstance().rate;
}
