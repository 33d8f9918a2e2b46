import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, clock, resources } from '#engine';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { enterWorld, type TestPlayer, until } from './game';

/** Enters the world and waits until the main screen stands with nothing over it. The clock is then frozen. */
export async function enterHud(who = 'rich'): Promise<TestPlayer> {
  const player = await enterWorld(who);
  await until(() => ActivityIconManager.getInstance().activityIconInitComplete);
  PopPanelManager.getInstance().closeAll();
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
  await settle();
  return player;
}

/** Lets pictures load and slides end. */
export async function settle(ms = 1000): Promise<void> {
  clock.advance(50);
  await resources.idle();
  clock.advance(ms);
  await resources.idle();
}

/** The button, building or group icon of this id; it throws if there is none. */
export function hudIcon(iconId: number): Box {
  const icon = MainUIManager.getInstance().getIcon(iconId);
  if (!icon) throw new Error(`No icon has the id ${iconId}`);
  return icon;
}
