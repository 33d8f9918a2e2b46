import { FightRenderTimer } from '#battle/control/FightRenderTimer';
import { FightController } from '#battle/FightController';
import { FightManager } from '#battle/FightManager';
import { RATE } from '#battle/RATE';
import { SceneManager } from '#battle/SceneManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { openScreen, worldAtRest } from '#core/app/openScreen';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Timer } from '#core/lib/Timer';
import { clock, Listener, resources, stage, tweens } from '#engine';
import { getRenderer } from '#engine/render/renderer';
import { startFight, tickUntil } from '#testing/battle';
import { Dice, randomSide } from '#testing/randomFights';
import { allScreens, type NamedScreen } from '#testing/screenList';
import { leave, passTime, watchChanges } from '#testing/screenTests';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { enterCity } from '../city/enterCity';

const FIGHTS = 10;
const SOLDIERS = 40;
/** The longest-kept resources, short sounds, go after five idle minutes. */
const RELEASE_STEPS = 33;
const RELEASE_STEP_MS = 10_000;

/** The renderer frees idle textures by the browser's clock, which must run on with the game's. */
const browserNow = performance.now.bind(performance);
let skippedMs = 0;
performance.now = () => browserNow() + skippedMs;

/** By it the driver finds all listeners that are still held. */
export const listenerType = Listener.prototype;

export async function enter(): Promise<void> {
  await enterCity();
  await worldAtRest();
  PopPanelManager.getInstance().closeAll();
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
  await passTime();
}

async function visit({ name, screen }: NamedScreen): Promise<void> {
  const changes = watchChanges();
  await openScreen(name);
  await passTime();
  stage.draw();
  await leave(screen, changes);
}

async function fight(seed: number): Promise<void> {
  const changes = watchChanges();
  const dice = new Dice(seed);
  await startFight({ seed, attack: randomSide(dice, SOLDIERS), defense: randomSide(dice, SOLDIERS) });
  FightManager.getInstance().isAutoFight = true;
  SceneManager.getInstance().takeSavedRate(RATE.X10);
  stage.draw();
  tickUntil(() => !FightManager.getInstance().isFighting);
  stage.draw();
  await leave({ open() {}, leave: () => FightController.getInstance().endBattle() }, changes);
}

const countTimers = () =>
  [Timer, FrameTimer, FightRenderTimer].reduce((sum, type) => sum + type.getInstance().entries.length, 0) +
  clock.timeouts.length +
  tweens.running.length;

/** Lets idle resources go. Gives the fewest timers that ever ran meanwhile, since the city's effects come and go. */
async function rest(): Promise<number> {
  let timers = Number.POSITIVE_INFINITY;
  for (let step = 0; step < RELEASE_STEPS; step++) {
    clock.advance(RELEASE_STEP_MS);
    skippedMs += RELEASE_STEP_MS;
    await resources.idle();
    stage.draw();
    timers = Math.min(timers, countTimers());
  }
  return timers;
}

function textureBytes(): number {
  // The renderer leaves a gap where it has freed one.
  const textures = getRenderer().texture.managedTextures.filter((it) => it !== null);
  return textures.reduce((sum, { pixelWidth, pixelHeight }) => sum + 4 * pixelWidth * pixelHeight, 0);
}

/** Every screen, ten battles, and the idle time after which resources are released. */
export async function tour(): Promise<{ textures: number; timers: number }> {
  for (const entry of allScreens) await visit(entry);
  for (let seed = 1; seed <= FIGHTS; seed++) await fight(seed);
  const timers = await rest();
  return { textures: textureBytes(), timers };
}
