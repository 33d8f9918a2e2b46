/*
 * Plays strikes on a still field and checks both halves of the result: the units' shield and hit
 * points, and the numbers and effects shown. Numbers are caught by spying on `FlyTextUtil.fly`,
 * the one place where they pass, so the spy must be set before the hit.
 */
import { expect, it, vi } from 'vitest';
import { resources } from '#engine';
import { FightHurtType } from '#protocol';
import { bodyOf, stillField } from '#testing/battle';
import { SceneItemManager } from '../../field/SceneItemManager';
import { FightPlayerUtil } from '../../players/FightPlayerUtil';
import { FlyTextUtil } from '../../shared/FlyTextUtil';
import { flyHurt } from '../localMessages';
import { FightHurtVo } from './FightHurtVo';
import { FightSkillVo } from './FightSkillVo';

const { HP, ADD_HP, MISS } = FightHurtType;

function hit(...hurts: [id: number, type: number, amount: number][]): void {
  const hurtList = hurts.map((hurt) => new FightHurtVo(...hurt));
  FightPlayerUtil.getHitPlayer(1).play(new FightSkillVo(1, 1, { x: 0, y: 0 }, hurtList));
}

/** The values and delays of the numbers that fly from now on. */
function watchNumbers() {
  const fly = vi.spyOn(FlyTextUtil, 'fly');
  return () => fly.mock.calls.map(([, , , value, , delay]) => [value, delay]);
}

it('spends the shield first, heals, and shows numbers over generals only', async () => {
  await stillField();
  const numbers = watchNumbers();
  const { vo } = bodyOf(2);
  Object.assign(vo, { hp: 100, shieldMax: 30, shield: 30 });
  hit([2, HP, 50], [100_001, HP, 5], [77, HP, 5]);
  // The shield pays 30 of the 50, and hit points the other 20. The unknown id 77 is passed over.
  expect([vo.shield, vo.hp]).toEqual([0, 80]);
  hit([2, ADD_HP, 7], [2, MISS, 0]);
  // A miss flies as 0, the soldier's loss not at all, and no player is left running.
  expect([vo.hp, numbers().map(([value]) => value), FightPlayerUtil.runningCount]).toEqual([87, [-50, 7, 0], 0]);
});

it('shows what a buff takes as it shows a blow', async () => {
  await stillField();
  const fly = vi.spyOn(FlyTextUtil, 'fly');
  hit([2, HP, 50]);
  flyHurt(2, HP, 50);
  const [blow, loss] = fly.mock.calls.map(([, point, type, value]) => [point, type, value]);
  expect(loss).toEqual(blow);
});

it('handles a kill once, and shows eleven hurt effects on soldiers at most', async () => {
  await stillField();
  await resources.idle();
  const kills = vi.spyOn(FightPlayerUtil, 'executeAttackDead');
  // The second hurt meets a unit that is already dead.
  hit([100_001, HP, 9999], [100_001, HP, 9999]);
  expect(kills).toHaveBeenCalledOnce();
  hit(...Array.from({ length: 20 }, (_, index): [number, number, number] => [100_002 + index, HP, 1]));
  expect(SceneItemManager.hurtEffCount).toBe(11);
});

it('splits a hurt over several strikes, unless it is too small', async () => {
  await stillField();
  const numbers = watchNumbers();
  const player = FightPlayerUtil.getHitPlayer(1);
  for (const amount of [3, 1000]) player.updateOnceHurt(new FightHurtVo(2, HP, amount), [100, 100, 100, 100]);
  const [small, ...pieces] = numbers();
  // 3 is below the four strikes and stays whole.
  expect([small, pieces.map(([, delay]) => delay)]).toEqual([
    [-3, 0],
    [100, 200, 300, 400],
  ]);
  expect(pieces.reduce((sum, [value = 0]) => sum + value, 0)).toBe(-1000);
  // Pieces start at 95 % of the mean of 250, rounded down to 237, and only grow from there.
  expect(pieces.every(([value = 0]) => value <= -237)).toBe(true);
});
