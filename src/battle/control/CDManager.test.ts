/*
 * Checks the cooldowns in a field where both generals have the same three skills, two sharing
 * their cooldown and one with its own. `start` sets all of them running at 1000 ms, and each test
 * then moves battle time by ticks.
 */
import { expect, it } from 'vitest';
import { tick } from '#testing/battle';
import { PLAIN_SKILL, rulesField } from '#testing/battleRules';
import { AttConst } from '../AttConst';
import { SceneManager } from '../SceneManager';
import { CDManager } from './CDManager';

const [SHARED_A, SHARED_B, OWN] = [90_011, 90_012, 90_013];
/**
 * Falling ids, so the rising order of the events must come from the manager's sorting.
 */
const SKILLS = [OWN, SHARED_B, SHARED_A];

async function start(attrs = {}): Promise<CDManager> {
  const row = { ...PLAIN_SKILL, cd: 1000 };
  await rulesField({
    skills: { [SHARED_A]: row, [SHARED_B]: row, [OWN]: { ...row, is_singe_cd: 1 } },
    attack: { skills: SKILLS, attrs },
    defense: { skills: SKILLS },
  });
  const cds = CDManager.getInstance();
  for (const side of [true, false]) cds.startCd(side, CDManager.ALL_SKILLS);
  return cds;
}

// Rates are in ten-thousandths: 3000 leaves 700 ms, 9000 is capped at 7000 and leaves 300, and
// 1000 - 3000 = -2000 lengthens to 1200.
it.each([
  [3000, 0, 700],
  [9000, 0, 300],
  [1000, 3000, 1200],
])('with a reduction of %i against %i starts a second at %i ms', async (less, more, ms) => {
  const cds = await start({ [AttConst.ATTR_CD_DEC]: less, [AttConst.ATTR_CD_ADD_DEC]: more });
  expect([cds.getOddCdTime(OWN, true), cds.getOddCdTime(OWN, false)]).toEqual([ms, 1000]);
  expect(cds.getFullCdTime(OWN, true)).toBe(ms);
});

it('counts battle time, and restarts the shared cooldowns with any cast of the side', async () => {
  const cds = await start();
  const scene = SceneManager.getInstance();
  cds.startSingleSkillCD(1001, OWN, 400);
  scene.rate = 2;
  tick(5);
  scene.suspend(scene);
  tick(5);
  cds.startCd(true, SHARED_A);
  // Five ticks at double rate take 330 ms; the five suspended ones take none.
  expect(SKILLS.map((id) => cds.getOddCdTime(id))).toEqual([670, 1000, 1000]);
  expect([cds.getOddCdTime(SHARED_B, false), cds.getSingleOddCdTime(1001, OWN)]).toEqual([670, 70]);
});

it('announces the ends of one tick by side and id, but not one that was cut short', async () => {
  const cds = await start();
  const ends: unknown[] = [];
  cds.addEventListener(CDManager.CD_FINISH, ({ data }) => ends.push([data.isAttacker, data.id]), ends);
  // Leaves -4000, which the next tick lifts to 0 without an event.
  cds.cutCD(false, SHARED_B, 5000);
  cds.clearCD(false, OWN);
  tick(40);
  expect(ends).toEqual([
    [true, SHARED_A],
    [true, SHARED_B],
    [true, OWN],
    [false, SHARED_A],
  ]);
  expect(cds.getOddCdTime(SHARED_B, false)).toBe(0);
});
