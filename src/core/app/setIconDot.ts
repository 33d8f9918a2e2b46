import { EventName } from './EventName';
import type { ThingTipTarget } from './events/ui';
import { GameDispatcher } from './GameDispatcher';

/** Puts a red dot on an icon of the main screen, with `count` written in it, or takes it off. */
export function setIconDot(target: ThingTipTarget & { count?: number }, isOn: boolean): void {
  GameDispatcher.getInstance().emit(isOn ? EventName.THING_TIP_ADD : EventName.THING_TIP_REMOVE, target);
}
