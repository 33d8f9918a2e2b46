import type { DataEventType } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { log } from '../lib/log';
import { ServerClockController } from '../net/ServerClockController';
import { EventName } from './EventName';
import type { Screen } from './Feature';
import { FeatureRegistry } from './FeatureRegistry';
import { GameDispatcher } from './GameDispatcher';

/** Goes on after the event has reached all its listeners. */
const next = (type: DataEventType) => new Promise((resolve) => GameDispatcher.getInstance().once(type, resolve));

/** The server answers in order: once a ping is back, so is all that was asked before it. */
export const allAnswered = () => ServerClockController.getInstance().roundTrip();

/** In the entered world: waits for the list of open functions, the main screen built on it and the replies so far. */
export async function worldAtRest(): Promise<void> {
  if (!FunctionOpenManager.getInstance().openListDataInitComplete) await next(EventName.FUNCTION_OPEN_INIT_COMPLETE);
  await allAnswered();
}

export const showScreen = (screen: Screen) => (typeof screen === 'function' ? screen() : screen.open());

/** Opens one of the features' `screens` as late as a player could, and ends when what it asked for has come. */
export async function openScreen(name: string): Promise<void> {
  const screen = FeatureRegistry.getInstance().screen(name);
  if (!screen) return log.error(`No feature has a screen named "${name}"`);
  await worldAtRest();
  showScreen(screen);
  await allAnswered();
}
