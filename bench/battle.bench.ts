import { AttConst } from '#battle/AttConst';
import { FightManager } from '#battle/FightManager';
import { Livething } from '#battle/field/Livething';
import { SceneItemManager } from '#battle/field/SceneItemManager';
import { MapConst } from '#battle/MapConst';
import { RATE } from '#battle/RATE';
import { battle } from '#battle/register';
import { SceneManager } from '#battle/SceneManager';
import { GameView } from '#core/app/GameView';
import { stage } from '#engine';
import { type SampleSide, startFight, stillField, tick } from '#testing/battle';
import { type BenchResult, median, timeOf } from './harness';

const SOLDIERS = 200;
const ROUNDS = 3;
/** Twenty seconds, after which the armies stand locked along the whole front. */
const MARCH_TICKS = 600;
const TICKS = 100;

/** Nobody falls, so that all 400 fight through the whole measurement. */
const UNKILLABLE = { [AttConst.ATTR_HP_MAX]: 1e8, [AttConst.ATTR_HP_NOW]: 1e8 };
const ARMY: SampleSide = { soldiers: SOLDIERS, attrs: UNKILLABLE, soldierAttrs: UNKILLABLE };
const FIGHT = { attack: ARMY, defense: ARMY };

/** Neighbours pace to and fro in different directions, so that the depth order changes as it does in a fight. */
function pace(body: Livething): void {
  const home = body.pixelPos;
  const { id } = body.vo;
  const away = {
    x: home.x + (id % 2 ? 1 : -1) * MapConst.TILE_WIDTH,
    y: home.y + ((id % 3) - 1) * MapConst.TILE_HEIGHT,
  };
  const turn = () => body.moveTo(body.x === home.x ? away : home);
  const listener = body.addEventListener(Livething.MOVE_COMPLETE, turn, body);
  // The body goes back into its pool.
  body.once(Livething.REMOVED_FROM_STAGE, () => listener.cancel(), body);
  turn();
}

async function startWalk(): Promise<void> {
  await stillField(FIGHT);
  for (const body of SceneItemManager.getInstance().stepElementList) pace(body);
}

async function startFullFight(): Promise<void> {
  // Gives back the brains that the still field took.
  battle.install?.();
  await startFight(FIGHT);
  FightManager.getInstance().isAutoFight = true;
}

async function timeTicks(start: () => Promise<void>, rate: number): Promise<number[]> {
  const scene = SceneManager.getInstance();
  await start();
  scene.takeSavedRate(RATE.X1);
  tick(MARCH_TICKS);
  scene.takeSavedRate(rate);
  const times: number[] = [];
  for (let i = 0; i < TICKS; i++) times.push(await timeOf(drawnTick));
  const standing = scene.attackerSoldierNum + scene.defenseSoldierNum;
  if (!FightManager.getInstance().isFighting || standing < 2 * SOLDIERS) throw new Error('The fight has thinned out.');
  return times;
}

function drawnTick(): void {
  tick();
  stage.draw();
}

export default async function benchBattle(): Promise<BenchResult[]> {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.style.cssText = 'width: 1280px; height: 720px';
  await stage.start(frame, { autoDraw: false });
  stage.addChild(new GameView());
  const times: number[][] = [[], [], []];
  // The three take turns, so that a busy machine slows all alike.
  for (let round = 0; round < ROUNDS; round++) {
    times[0].push(...(await timeTicks(startWalk, RATE.X1)));
    times[1].push(...(await timeTicks(startFullFight, RATE.X1)));
    times[2].push(...(await timeTicks(startFullFight, RATE.X10)));
  }
  const [walk, fight, skipped] = times.map(median);
  return [
    { name: '400 soldiers walking, a tick', value: walk, unit: 'ms' },
    { name: '400 soldiers in full fight, a tick', value: fight, unit: 'ms' },
    { name: 'the same at X10', value: skipped, unit: 'ms' },
    { name: 'full fight against walking', value: fight / walk, unit: 'x', limit: 2.5 },
    { name: 'full fight at X10 against walking', value: skipped / walk, unit: 'x', limit: 8 },
  ];
}
