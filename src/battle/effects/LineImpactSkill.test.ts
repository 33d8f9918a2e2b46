/*
 * Checks what line boxes and plain boxes report, and in what order, on a still field with units at
 * known tiles. `record` gathers touches, the stop signal and the end in one list, so each
 * expectation fixes their order as well as their number. `tick` moves the battle on by hand.
 */
import { beforeEach, expect, test } from 'vitest';
import { bodyOf, place, stillField, tick, tickUntil } from '#testing/battle';
import { CameraManager } from '../field/CameraManager';
import { MapConst } from '../MapConst';
import { SceneManager } from '../SceneManager';
import { BaseImpactSkill } from './BaseImpactSkill';
import { ImpactSkill } from './ImpactSkill';
import { LineImpactSkill } from './LineImpactSkill';

const [A, B, C, D] = [100001, 100002, 100003, 100004];

// The caster and an ally; two enemies on their row, one above and one far below; behind them all the enemy general.
beforeEach(async () => {
  await stillField({ attack: { soldiers: 1 }, defense: { soldiers: 4 } });
  const places = [
    [1, 18, 6],
    [1001, 19, 6],
    [A, 22, 6],
    [B, 22, 5],
    [C, 24, 6],
    [D, 23, 12],
    [2, 26, 6],
  ];
  for (const [id, column, row] of places) place(id, column, row);
  // At speed 60 a box now covers 600 pixels a tick, or twelve columns. From column 18 the first
  // tick sweeps columns 18 to 30 and so passes all the units, which shows that none is skipped by
  // a long step.
  SceneManager.getInstance().rate = 10;
});

function record(box: BaseImpactSkill): unknown[] {
  const heard: unknown[] = [];
  box.addEventListener(BaseImpactSkill.TOUCH, ({ data }) => heard.push(data.id), box);
  box.addEventListener(LineImpactSkill.TOUCH_STOP_TARGET, () => heard.push('stop'), box);
  box.addEventListener(BaseImpactSkill.END, () => heard.push('end'), box);
  return heard;
}

interface Shot {
  only?: number;
  stops?: boolean;
  rows?: number;
  target?: number;
  isPicture?: boolean;
  canFocus?: boolean;
}

function shoot({ only, stops = false, rows, target, isPicture, canFocus }: Shot): LineImpactSkill {
  const caster = bodyOf(1);
  // An id left out becomes null, which the box takes as no stop body or no stop target.
  const [stopBody, stopTarget] = [only, target].map((id) => (id ? bodyOf(id) : null));
  return LineImpactSkill.create(
    caster,
    0,
    1,
    caster,
    60,
    stopBody,
    null,
    stops,
    canFocus,
    null,
    rows,
    stopTarget,
    isPicture,
  );
}

// Reports run by column, and within a column from the top row down. Three rows around row 6 are 5
// to 7, so B in row 5 comes before A in row 6, and D in row 12 is missed. The ally in column 19 is
// never reported. D is touched before its stop, because a column's touches come first.
test.each<[Shot, unknown[]]>([
  [{}, [A, C, 2, 'end']],
  [{ stops: true }, [A, 'end']],
  [{ only: C }, [C, 'end']],
  [{ rows: 3 }, [B, A, C, 2, 'end']],
  [{ rows: MapConst.ROW_COUNT, target: D }, [B, A, D, 'stop', C, 2, 'end']],
  [{ isPicture: true, target: D }, ['stop', 'end']],
])('a line box of %j, twelve columns a tick, reports %j', (shot, expected) => {
  const box = shoot(shot);
  const heard = record(box);
  tick(5);
  // Ends a box that is still running and does nothing to one that has ended, so exactly one end is
  // expected either way.
  box.reset();
  expect(heard).toEqual(expected);
});

test('the camera follows a line box and is free at its end', () => {
  const heard = record(shoot({ canFocus: true }));
  tick();
  // One tick carries the box from 925 to 925 + 600 = 1525, and the camera must have gone with it.
  expect(CameraManager.getInstance()).toMatchObject({ realFocus: { x: 1525 }, lockerKey: expect.anything() });
  tickUntil(() => heard.includes('end'));
  expect(CameraManager.getInstance().lockerKey).toBeUndefined();
});

test('a plain box may be reset at its end, and reset and reused inside a touch', () => {
  const caster = bodyOf(1);
  const box = ImpactSkill.create(caster, 0, 1, { x: 0, y: 0 }, 60, null, false);
  const heard = record(box);
  // `reset` clears the run before it raises `END`, so this nested call returns at once. Otherwise
  // the box would go back to the pool twice.
  box.addEventListener(ImpactSkill.END, box.reset, box);
  // The reset returns the box to the pool and `create` takes the same one out again, now running
  // left. The sweep that raised the touch must notice that its run is over, or it would go on to
  // report C and the enemy general.
  const turnBack = () => {
    box.reset();
    expect(ImpactSkill.create(caster, 0, -1, caster, 60)).toBe(box);
  };
  box.once(ImpactSkill.TOUCH, turnBack, box);
  tick(5);
  // The first end belongs to the run to the right, the second to the run to the left, which meets
  // no enemy and leaves the grid.
  expect(heard).toEqual([A, 'end', 'end']);
  expect(ImpactSkill.CACHE.length).toBe(1);
});
