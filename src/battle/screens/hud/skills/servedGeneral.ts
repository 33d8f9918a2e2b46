import { CameraDir } from '../../../field/CameraDir';
import { CameraManager } from '../../../field/CameraManager';
import type { LivethingVo } from '../../../field/LivethingVo';
import { SceneManager } from '../../../SceneManager';

/** The general whose skills the HUD shows: the attacker, but in a review from the defender's side. */
export function servedGeneral(): LivethingVo | undefined {
  const scene = SceneManager.getInstance();
  return CameraManager.getInstance().cameraDir === CameraDir.LEFT ? scene.attackerMaster : scene.defenseMaster;
}
