// What the tests of the battle share. Free of the test runner, so that benches can use it too.
import { AIFactory } from '#battle/ai/aiFactory';
import { type SampleFight, sampleFight } from '#battle/debug/sampleFight';
import { FightController } from '#battle/FightController';
import { FightManager } from '#battle/FightManager';
import type { Livething } from '#battle/field/Livething';
import { MapManager } from '#battle/field/MapManager';
import { SceneItemManager } from '#battle/field/SceneItemManager';
import { battle } from '#battle/register';
import { SceneManager } from '#battle/SceneManager';
import { SeedRandom } from '#battle/SeedRandom';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { clock, resources, stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { M_BATTLE_ROUND_START } from '#protocol';
import { loadSampleContent } from './content';

export { type SampleFight, type SampleSide, sampleFight } from '#battle/debug/sampleFight';

const MAIN_STEPS = 21;
/** Spawning 400 soldiers and both advisers' banners take less than half of it. */
const LONGEST_OPENING_TICKS = 900;

export const tick = (ticks = 1) => clock.advanceFrames(ticks);

/** Turns the clock until the condition holds, and gives the ticks that it took. */
export function tickUntil(condition: () => unknown, mostTicks = 4000): number {
  let ticks = 0;
  for (; !condition(); ticks++) {
    if (ticks >= mostTicks) throw new Error(`${mostTicks} ticks in vain for ${condition}`);
    tick();
  }
  return ticks;
}

/** The sample content and the battle's controllers, past the tutorial and without a socket. Nothing after `enterWorld`. */
export async function prepareBattle(): Promise<void> {
  if (GameManager.getInstance().isDecodedConfig) return;
  await loadSampleContent();
  for (let step = 0; step < MAIN_STEPS; step++) GuideManager.getInstance().finishGuide(step);
  for (const controller of battle.controllers ?? []) controller.getInstance().init();
}

/** Starts a round and goes as far as the generals' talk. The clock is then frozen. */
export async function loadFight(fight: SampleFight | M_BATTLE_ROUND_START = {}): Promise<void> {
  await prepareBattle();
  clock.freeze();
  let isLoaded = false;
  GameDispatcher.getInstance().once(EventName.START_FIGHT_TALK, () => (isLoaded = true), {});
  FightController.getInstance().onRespPreFightMsgHandler(
    fight instanceof M_BATTLE_ROUND_START ? fight : sampleFight(fight),
  );
  // All pictures before the first tick, so that the opening takes the same ticks whatever was loaded before.
  await resources.idle();
  tickUntil(() => SceneManager.getInstance().initComplete, LONGEST_OPENING_TICKS);
  if (!isLoaded) await new Promise((done) => GameDispatcher.getInstance().once(EventName.START_FIGHT_TALK, done, {}));
}

/** Taps both speeches away. */
export function skipTalk(): void {
  for (let speech = 0; speech < 2; speech++) {
    stage.fingers.press(640, 360);
    stage.fingers.release(640, 360);
  }
}

/** Starts a round and plays its opening: the next tick is the first of the fight. */
export async function startFight(fight: SampleFight | M_BATTLE_ROUND_START = {}): Promise<void> {
  await loadFight(fight);
  skipTalk();
  tickUntil(() => FightManager.getInstance().isFighting, LONGEST_OPENING_TICKS);
}

/** A running fight in which nobody does anything by himself, for the rest of the test. The seed's stream starts anew. */
export async function stillField(fight: SampleFight | M_BATTLE_ROUND_START = {}): Promise<void> {
  await prepareBattle();
  const idle = () => ({ create() {}, step() {}, reset() {} });
  AIFactory.getInstance().install({ soldierAI: idle, masterAI: idle });
  await startFight(fight);
  const { seed } = SeedRandom;
  SeedRandom.seed = seed;
}

/** The generals are 1 and 2, their soldiers count from 1001 and from 100001. */
export function bodyOf(id: number): Livething {
  const body = SceneItemManager.getInstance().getLivethingById(id);
  if (!body) throw new Error(`No body has the id ${id}`);
  return body;
}

/** Puts a unit on a free tile, with its lock. */
export function place(id: number, column: number, row: number): Livething {
  const body = bodyOf(id);
  const map = MapManager.getInstance();
  body.stopMove();
  map.unLockTile(body.targetTile.x, body.targetTile.y, body.vo);
  map.lockTile(column, row, body.vo);
  body.updatePos(map.convert2PixelPos({ x: column, y: row }));
  return body;
}
