import { EventName } from '#core/app/EventName';
import type { MasterPanelTarget } from '#core/app/events/generals';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { type Box, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterPanel } from '#generals/panel/MasterPanel';
import { shownIn } from './find';

/** One of the player's generals; it throws if there is none. */
export function general(masterId: number): MasterVo {
  const found = MasterManager.getInstance().getMasterVoById(masterId);
  if (!found) throw new Error(`The player has no general ${masterId}`);
  return found;
}

/** Asks for the general panel as any feature would. */
export function openGeneralPanel(target?: MasterPanelTarget): MasterPanel {
  GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_DETAIL_PANEL, target);
  return singleton(MasterPanel);
}

/** The first visible box of a class; it throws if there is none. */
export function firstShown<T extends Box>(type: abstract new (...args: never[]) => T, root: Box = stage): T {
  const [found] = shownIn(root, type);
  if (!found) throw new Error(`No ${type.name} is shown`);
  return found;
}
