/*
 * Collects the ids that the generals' tables mention and checks that each is a key of the table it
 * points to.
 */
import { expect, test } from 'vitest';
import { itemRows } from '../items';
import { adviserRows, fetters, officerRows } from './bonds';
import { awakenRows, qualityRows, stepRows } from './growth';
import { MATERIAL } from './rows';
import { skillRows } from './skills';
import { generalRows } from './templates';

/**
 * Returns the missing ids themselves, so a failed comparison with `[]` names them. 0 stands for
 * none, as in ranks without a skill, and is passed over.
 */
const missingIn = (table: object, ids: number[]) => ids.filter((id) => id !== 0 && !(id in table));

test('the tables of generals name skills, items and generals that exist', () => {
  const awakenings = Object.values(awakenRows).flatMap((it) => it.general_awake);
  // Three tables with different lists, joined because their rows all have a `skill_id`.
  const rowsWithSkill = [
    ...awakenings,
    ...Object.values(stepRows).flatMap((it) => it.generals_upgrade),
    ...Object.values(officerRows).flatMap((it) => it.general_officer),
  ];
  const skills = [
    ...rowsWithSkill.map((row) => row.skill_id),
    ...Object.values(generalRows).flatMap((row) => [...row.skills, row.awake_skill, row.default_skill]),
    ...Object.values(adviserRows).flatMap((it) => it.counsellor_skill.map((row) => row.skill)),
  ];
  expect(missingIn(skillRows, skills)).toEqual([]);
  // The cost is a list of item and count; only the item is looked up.
  const items = [...Object.values(MATERIAL), ...awakenings.flatMap((row) => row.awake_cost1.map(([tid]) => tid))];
  expect(missingIn(itemRows, items)).toEqual([]);
  const evolved = Object.values(qualityRows).flatMap((it) => it.general_evolution.map((row) => row.evolution_id));
  // Covers both the templates that generals evolve into and the members of fetters.
  expect(missingIn(generalRows, [...evolved, ...fetters.flatMap((it) => it.generals)])).toEqual([]);
});
