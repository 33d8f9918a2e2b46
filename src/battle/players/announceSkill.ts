import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CameraManager } from '../field/CameraManager';
import type { Livething } from '../field/Livething';
import { SkillName } from '../screens/SkillName';

/** Names a general's skill: on a banner, or in a close-up while the general stands outside the view. */
export function announceSkill(livething: Livething, skillId: number): void {
  if (CameraManager.getInstance().isInView(livething.x)) SkillName.show(livething, skillId);
  else GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_DRAW_LITTLE_SCENE, { livething, skillId });
}
