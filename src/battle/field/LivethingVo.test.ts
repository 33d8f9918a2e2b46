/*
 * Exercises a unit record without a running battle: how blows and plain writes to the hit points
 * meet the shield, how death sticks, when bars may redraw, how skills are sorted for casting, and
 * which attribute leads a general. The cases build fresh units, act on them through their public
 * members and compare the resulting state or the order of the recorded events.
 */
import { expect, it } from 'vitest';
import { MasterManager } from '#generals/data/MasterManager';
import { SkillVo } from '#generals/data/skills/SkillVo';
import { MasterType } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { recordEvents } from '#testing/watch';
import { AttConst } from '../AttConst';
import { BuffVo } from '../simulation/buffs/BuffVo';
import { LivethingVo } from './LivethingVo';

const { UPDATE_ATTR, HP_CHANGE, SHOW_HP_CHANGE, DEAD, BUFF_ADD } = LivethingVo;

/**
 * `Object.assign` writes through the setters, in the order of the keys, so the starting values
 * pass the same rules and raise the same events as later changes.
 */
const unitWith = (fields: Partial<LivethingVo>) => Object.assign(new LivethingVo(), fields);

// Writing 50 over 100 is a loss of 50, of which the shield covers 30, so 80 remain and the shield
// stays 30. `takeDamage(50)` also ends at 80 but spends the shield.
it.each<[string, (unit: LivethingVo) => void, hp: number, shield: number]>([
  ['a loss within it', (unit) => unit.setAtt(AttConst.ATTR_HP_NOW, 80), 100, 30],
  ['a loss beyond it', (unit) => unit.setAtt(AttConst.ATTR_HP_NOW, 50), 80, 30],
  ['a heal', (unit) => unit.setAtt(AttConst.ATTR_HP_NOW, 120), 120, 30],
  ['a value stored as it is', (unit) => unit.setAtt(AttConst.ATTR_HP_NOW, 80, false), 80, 30],
  ['a light blow', (unit) => unit.takeDamage(20), 100, 10],
  ['a heavy blow', (unit) => unit.takeDamage(50), 80, 0],
  ['a killing blow', (unit) => unit.takeDamage(130), 0, 0],
])('meets a shield of 30 with %s', (_, act, hp, shield) => {
  const unit = unitWith({ hp: 100, shield: 30 });
  act(unit);
  expect([unit.hp, unit.shield, unit.isDead]).toEqual([hp, shield, hp === 0]);
});

it('dies once and for good, also when a listener heals it as it falls', () => {
  const unit = unitWith({ hp: 100 });
  const events = recordEvents([UPDATE_ATTR, HP_CHANGE, SHOW_HP_CHANGE, DEAD, BUFF_ADD], unit);
  // Runs inside the store of the 0, when the unit already counts as dead, so the 50 is refused.
  unit.once(UPDATE_ATTR, () => unit.setAtt(AttConst.ATTR_HP_NOW, 50), unit);
  unit.hp = -5;
  unit.hp = 70;
  unit.hp = Number.NaN;
  unit.addBuff(new BuffVo());
  // A unit that has already fallen cannot flee as well, so no second `DEAD` follows.
  unit.backComplete();
  expect([unit.hp, unit.isDead, events]).toEqual([0, true, [UPDATE_ATTR, HP_CHANGE, SHOW_HP_CHANGE, DEAD]]);
});

it('lets the bars wait until the last hurt has been shown', () => {
  const unit = unitWith({ hp: 100 });
  const events = recordEvents([SHOW_HP_CHANGE], unit);
  const hurts = [{}, {}];
  for (const hurt of hurts) unit.addDelayHurtHP(hurt);
  // The hit points drop at once; only the redraw is held back.
  unit.hp = 40;
  unit.removeDelayHurtHP(hurts[0]);
  expect(events).toEqual([]);
  unit.removeDelayHurtHP(hurts[1]);
  expect(events).toEqual([SHOW_HP_CHANGE]);
});

it('casts only learned skills by itself, by cost and then by id, and never its default attack', async () => {
  await loadSampleContent();
  const skill = (id: number, costValue: number, hasStudyLv = 1) =>
    Object.assign(new SkillVo(), { id, costValue, hasStudyLv });
  // The `tid` must be there before `setSkillList`, which looks up the default attack by it.
  const general = unitWith({ tid: 1001 });
  general.setSkillList([skill(4, 20), skill(1, 90, 0), skill(3, 50), skill(2, 20)]);
  const lists = [general.skillList, general.autoFightSkillList, general.autoFightSkillList2];
  expect(lists.map((list) => list.map(({ id }) => id))).toEqual([
    [4, 1, 3, 2, MasterManager.getInstance().getMasterConfigVo(1001)?.defaultSkill],
    [3, 2, 4],
    [2, 4, 3],
  ]);
});

// The increases tell the three apart: force counts twice, intellect three times, command four times.
it.each([
  [MasterType.INTELLECT, [100, 10, 50], 30],
  [MasterType.LORD, [100, 100, 99], 200],
  [MasterType.LORD, [100, 100, 100], 400],
  [MasterType.LORD, [99, 100, 100], 300],
])('gives a general of type %i with %j the main value %i', (masterType, values, main) => {
  const general = unitWith({ isMaster: true, masterType });
  values.forEach((value, index) => {
    general.setAtt(AttConst.ATTR_FORCE + index, value);
    general.setAtt(AttConst.ATTR_FORCE_INC + index, 10_000 * (index + 1));
  });
  // A lord has no fixed attribute, so the highest plain value leads. On a tie command beats force,
  // but intellect beats command: 99, 100, 100 gives intellect, 100 times three.
  expect(general.mainAttValue).toBe(main);
});
