/*
 * Puts a soldier's brain on a hand-laid field and checks whom it picks, which way it steps and how
 * it falls back, then lets two whole armies fight. `brainAmong` starts a still battle, places the
 * units and returns a fresh brain, whose decisions the cases trigger by hand. Draws are scripted
 * or counted, because their number is part of the result: an extra one would shift the seeded
 * stream for the rest of a fight.
 */
import { describe, expect, it, vi } from 'vitest';
import { PrepFightBattleConst } from '#protocol';
import { bodyOf, place, type SampleFight, startFight, stillField, tick, tickUntil } from '#testing/battle';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import { FightState } from '../FightState';
import { MapManager } from '../field/MapManager';
import { SceneItemManager } from '../field/SceneItemManager';
import { SceneManager } from '../SceneManager';
import { SeedRandom } from '../SeedRandom';
import { SoldierAICtrl } from './SoldierAICtrl';
import { stepOrder } from './stepOrder';
import { StepDir } from './tiles';

type Tile = [column: number, row: number];

const SPEARS = 1;
const ARCHERS = 3;
const ME = 1001;
const FOE = 100_001;
const { UP, RIGHT, DOWN, LEFT } = StepDir;

/** The brain of the first ally; the generals stand in the corners of the field unless they are placed. */
async function brainAmong(allies: Tile[], foes: Tile[], troop = SPEARS, more: SampleFight = {}) {
  await stillField({
    ...more,
    attack: { ...more.attack, troop, soldiers: allies.length },
    defense: { troop: SPEARS, soldiers: foes.length },
  });
  const tiles = new Map<number, Tile>([
    [1, [1, 12]],
    [2, [46, 12]],
    ...allies.map((tile, index) => [ME + index, tile] as const),
    ...foes.map((tile, index) => [FOE + index, tile] as const),
  ]);
  // Clears the locks left by the deployment before the units get their tiles.
  MapManager.getInstance().reset();
  for (const [id, tile] of tiles) place(id, ...tile);
  const brain = new SoldierAICtrl();
  brain.create(bodyOf(ME));
  return brain;
}

const headingOf = (id: number) => [bodyOf(id).targetTile.x, bodyOf(id).targetTile.y];
const drawNext = (...values: number[]) => vi.spyOn(SeedRandom, 'random').mockImplementation(() => values.shift() ?? 0);

// In the first case three rows weigh 4.5 columns, so the enemy four columns off wins. An enemy's
// flanks are the tiles left and right of it: at column 23 allies hold both, so the enemy at 28,
// eight columns off, is preferred, but one at 31, eleven off, is not.
describe('the target', () => {
  // biome-ignore format: a table
  it.each<[string, Tile[], Tile[], number]>([
    ['a row counts as a column and a half', [[20, 3]], [[20, 6], [24, 3]], FOE + 1],
    ['the lower id of two as near', [[20, 3]], [[23, 3], [17, 3]], FOE],
    ['one with a free flank before a nearer one', [[20, 3], [22, 3], [24, 3]], [[23, 3], [28, 3]], FOE + 1],
    ['but not from further than ten tiles', [[20, 3], [22, 3], [24, 3]], [[23, 3], [31, 3]], FOE],
    ['its own place counts as a flank', [[22, 3], [24, 3]], [[23, 3], [19, 3]], FOE],
  ])('in close combat: %s', async (_, allies, foes, id) => {
    const brain = await brainAmong(allies, foes);
    brain.setTarget();
    expect([brain.target?.vo.id, SeedRandom.drawCount]).toEqual([id, 0]);
  });

  // biome-ignore format: a table
  it.each<[string, Tile[], Tile[], number, number]>([
    ['the farthest in reach in its own row', [[20, 3]], [[22, 3], [26, 3], [27, 3]], FOE + 1, 0],
    ['behind, when an ally stands in the line', [[20, 3], [21, 3]], [[22, 3], [18, 3]], FOE + 1, 0],
    ['the nearest row, for a draw each; the upper first below 0.5', [[20, 3]], [[21, 5], [25, 1]], FOE + 1, 2],
    ['else the nearest of all', [[20, 3]], [[35, 3], [30, 4]], FOE + 1, 5],
  ])('at range: %s', async (_, allies, foes, id, draws) => {
    // The archer at column 20 reaches six columns: 26 is chosen, 27 is not. Searching the other
    // rows costs one draw for each distance: two when the enemies stand two rows off, five when no
    // row has one in reach.
    const brain = await brainAmong(allies, foes, ARCHERS);
    const random = drawNext();
    brain.setTarget();
    expect([brain.target?.vo.id, random.mock.calls.length]).toEqual([id, draws]);
  });

  // biome-ignore format: tiles
  it('may be forced, and is then struck only along a clear line; fear overrides it and spares no ally', async () => {
    const brain = await brainAmong([[20, 3], [10, 3]], [[22, 3], [24, 3]], ARCHERS);
    const { vo } = bodyOf(ME);
    vo.aiTarget = bodyOf(FOE + 1);
    brain.setTarget();
    expect([brain.target?.vo.id, brain.getCanAttackNearEnemy()]).toEqual([FOE + 1, undefined]);
    // The enemy at column 22 stood between the two; one row down, it leaves the line open.
    place(FOE, 22, 4);
    expect(brain.getCanAttackNearEnemy()?.vo.id).toBe(FOE + 1);

    vo.setAtt(AttConst.STATE_FEAR, 1);
    // The third of 1, 2, 1002, 100001 and 100002; the second call keeps it.
    drawNext(0.5, 0.9);
    // `0.5 * 5` leads to index 2. A fresh draw of 0.9 would lead to index 4, which is 100002.
    brain.setTarget();
    brain.setTarget();
    expect(brain.target?.vo.id).toBe(ME + 1);
  });
});

describe('an advance', () => {
  it.each([
    ['far off, along the row first', { x: 20, y: 2 }, false, [RIGHT, DOWN, UP, LEFT], 1],
    ['near, into the row first', { x: 12, y: 2 }, false, [UP, RIGHT, DOWN, LEFT], 0],
    ['in the same row', { x: -3, y: 3 }, false, [LEFT, DOWN, UP, RIGHT], 1],
    ['past the enemy general, off his row first', { x: 12, y: 2 }, true, [DOWN, UP, RIGHT, LEFT], 1],
  ])('tries its steps %s', (_, aim, mustLeaveRow, order, draws) => {
    // 0.4 puts DOWN before UP wherever that is left to chance. In the near case the aim's row
    // settles it, so nothing is drawn.
    const random = drawNext(0.4);
    expect([stepOrder({ x: 0, y: 3 }, aim, 1, mustLeaveRow), random.mock.calls.length]).toEqual([order, draws]);
  });

  // biome-ignore format: tiles
  it('moves its lock ahead, and neither steps back at once nor away without a step before', async () => {
    const brain = await brainAmong([[20, 3], [22, 3], [21, 2], [21, 4]], [[30, 3]]);
    const map = MapManager.getInstance();
    expect(brain.tryMove()).toBe(true);
    // The new tile is held and the old one free as soon as the step begins, while the body is
    // still on its way.
    expect([20, 21].map((column) => map.getMapTileVo(column, 3)?.locker?.id)).toEqual([undefined, ME]);
    tickUntil(() => !bodyOf(ME).isMoving);
    // Allies hold the other three sides, so the only way out is the tile just left.
    expect(brain.tryMove()).toBe(false);
    brain.step(1000);
    expect(brain.tryMove()).toBe(false);
    expect(headingOf(ME)).toEqual([21, 3]);
  });

  it('keeps the lane between a martial general and the world boss free', async () => {
    const more = { cityType: PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS, attack: { tid: 1004 } };
    const brain = await brainAmong([[20, 6]], [], SPEARS, more);
    // Row 6 is the middle row: the soldier may leave it but not walk along it. The four calls move
    // one body in turn, so DOWN is asked after UP has been taken.
    expect([RIGHT, LEFT, UP, DOWN].map((dir) => brain.tryToMove(dir))).toEqual([false, false, true, false]);
  });
});

describe('a retreat', () => {
  // biome-ignore format: tiles
  it('makes a neighbour at the edge give way to one who must leave the row of the general', async () => {
    const brain = await brainAmong([[0, 6], [0, 5], [0, 7]], []);
    const upper = new SoldierAICtrl();
    upper.create(bodyOf(ME + 1));
    FightManager.getInstance().attackSoldierState = FightState.BACK;
    upper.tryRunAIAction();
    expect(headingOf(ME + 1)).toEqual([0, 5]);
    drawNext(0.9);
    // The first turn finds row 5 held and makes its holder yield, the second sends that one to row
    // 4, and the third takes the freed tile.
    brain.tryRunAIAction();
    upper.tryRunAIAction();
    brain.tryRunAIAction();
    expect([headingOf(ME), headingOf(ME + 1)]).toEqual([[0, 5], [0, 4]]);
  });

  it('strikes the enemy in its way; a fleeing unit needs no order, and is gone at its edge', async () => {
    const brain = await brainAmong([[3, 3]], [[2, 3]]);
    const { vo } = bodyOf(ME);
    vo.forceBack = true;
    const strike = vi.spyOn(brain, 'tryAttack').mockImplementation(() => {});
    brain.tryRunAIAction();
    expect(strike.mock.calls.map(([enemy]) => enemy.vo.id)).toEqual([FOE]);
    place(FOE, 30, 3);
    brain.tryRunAIAction();
    tickUntil(() => vo.isDead, 120);
    expect(SceneManager.getInstance().attackerSoldierNum).toBe(0);
  });
});

it('two full armies meet and fight, and no two living soldiers ever share a destination', async () => {
  const army = { soldiers: 200, skills: [] };
  await startFight({ attack: { ...army, troop: SPEARS }, defense: { ...army, troop: ARCHERS } });
  FightManager.getInstance().isAutoFight = true;
  const scene = SceneManager.getInstance();
  scene.takeSavedRate(3);
  for (let ticks = 0; ticks < 250; ticks++) {
    tick();
    const living = SceneItemManager.getInstance().stepElementList.filter(({ vo }) => !vo.isDead);
    // A `Set` compares objects by identity, so each tile becomes a string; two bodies with one
    // destination would make the set smaller than the list.
    expect(new Set(living.map(({ targetTile }) => `${targetTile.x} ${targetTile.y}`)).size).toBe(living.length);
  }
  // Even the larger count must be under 200, so both sides have lost somebody.
  expect(Math.max(scene.attackerSoldierNum, scene.defenseSoldierNum)).toBeLessThan(200);
});
