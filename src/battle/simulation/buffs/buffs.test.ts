/*
 * Runs buffs on a small field and checks what units are left with: attributes, shields, states and
 * the ids of the buffs still on them. A test describes its buff rows and awaits `rulesField`,
 * which must come before any helper reads a unit. Buffs then arrive through the manager or through
 * a skill's hit, and `tick` moves the clock to where they end. Expected numbers rest on the
 * field's defaults, such as 400 force and 1000 hit points, so a changed default shifts many of
 * them.
 */
import { describe, expect, it } from 'vitest';
import { tick } from '#testing/battle';
import { attrBuff, fixDraws, hit, PLAIN_SKILL, rulesField, STRIKE, stateBuff, unit } from '#testing/battleRules';
import { AttConst } from '../../AttConst';
import { SceneManager } from '../../SceneManager';
import { SimulateServerFightController } from '../SimulateServerFightController';
import { BuffEffectParam_STATE as State } from './BuffType';
import { SimulateServerBuffController } from './SimulateServerBuffController';
import { SimulateServerBuffManager } from './SimulateServerBuffManager';

const { ATTR_FORCE, ATTR_HP_MAX, ATTR_HP_NOW, ATTR_MP_NOW, ATTR_SHIELD_MAX } = AttConst;
/**
 * The value counts in parts of 10,000: 1000 on a force of 400 gives 40.
 */
const SHARE = { effect_att_val_type: 1 };
/**
 * Lasts 20 ticks, where a row without it ends after 10.
 */
const LONGER = { effect_time: 660 };
const LASTING = { effect_time: 300_000 };

const buffs = () => SimulateServerBuffManager.getInstance();
const give = (...buffIds: number[]) => {
  for (const id of buffIds) buffs().addBuff(unit(1), undefined, id, 1);
};
const health = () => [unit(1).hp, unit(1).hpMax, unit(1).shield, unit(1).shieldMax];
const force = (id = 1) => unit(id).getAtt(ATTR_FORCE);
const buffsOn = (id: number) => [...unit(id).buffDic.keys()];

it('stacks up to its limit, takes shares of the unbuffed value, and stands still in a pause', async () => {
  await rulesField({ buffs: { 1: attrBuff(ATTR_FORCE, 1000, SHARE), 2: attrBuff(ATTR_FORCE, 600, LONGER) } });
  give(2, 1, 1);
  // 400 + 600 + 2 × 40. Shares of the buffed 1000 would give 100 each.
  expect(force()).toBe(1080);
  tick(6);
  give(1, 1);
  tick(4);
  const scene = SceneManager.getInstance();
  scene.suspend(scene);
  tick(30);
  scene.restore(scene);
  // The fourth application finds the limit of three, so force is 1000 + 3 × 40. The 30 ticks of
  // the pause cost nothing: the restack started the time anew, and only four ticks of 33 ms have
  // gone from its 330.
  expect([force(), unit(1).buffDic.get(1)]).toEqual([1120, expect.objectContaining({ addNum: 3, oddTime: 198 })]);
  tick(6);
  expect([force(), buffsOn(1)]).toEqual([1000, [2]]);
  tick(4);
  expect([force(), buffsOn(1)]).toEqual([400, []]);
});

describe('coming off', () => {
  const table = {
    1: attrBuff(ATTR_HP_MAX, 2000, SHARE),
    2: attrBuff(ATTR_HP_MAX, 50, LONGER),
    3: attrBuff(ATTR_SHIELD_MAX, 30),
    4: attrBuff(ATTR_SHIELD_MAX, 4000, { ...SHARE, ...LONGER }),
    5: attrBuff(ATTR_HP_MAX, -300),
    6: attrBuff(ATTR_HP_NOW, 5000, { effect_time: 0 }),
  };

  // Shares are of the unbuffed maximum of 1000, for shields too: the first case has 1000 + 200 +
  // 50 hit points and a shield of 30 + 400. A full unit gains hit points along with its maximum,
  // but a wounded one keeps its 600, and so loses none when the buff ends.
  it.each([
    ['overlapping maxima and shields', 1000, [1, 3, 2, 4], [1250, 1250, 430, 430], 1000],
    ['restacks under a shield', 1000, [4, 1, 3, 1, 3, 2, 4], [1450, 1450, 860, 860], 1000],
    ['a lowered maximum under a shield', 1000, [4, 5], [700, 700, 400, 400], 1000],
    ['a maximum on a wounded unit', 600, [1, 1], [600, 1400, 0, 0], 600],
    ['a maximum that a heal has filled', 600, [1, 6], [1200, 1200, 0, 0], 1000],
  ])('leaves nothing of %s', async (_, hp, given, during, hpAfter) => {
    await rulesField({ buffs: table, attack: { attrs: { [ATTR_HP_NOW]: hp } } });
    give(...given);
    expect(health()).toEqual(during);
    tick(20);
    expect([...health(), buffsOn(1)]).toEqual([hpAfter, 1000, 0, 0, []]);
  });

  it('never kills', async () => {
    await rulesField({ buffs: table });
    give(1);
    // Less than the 200 that come off with the maximum, so the loss has to stop at 1.
    unit(1).hp = 150;
    tick(10);
    expect(health()).toEqual([1, 1000, 0, 0]);
  });

  it('spends the shield that ends first, and ends it when it is used up', async () => {
    await rulesField({ buffs: table });
    give(4, 3);
    hit(2, STRIKE, [1]);
    tick();
    // The blow takes 200: first the 30 of buff 3, which ends with that, then 170 of the 400 of
    // buff 4.
    expect([...health(), buffsOn(1)]).toEqual([1000, 1000, 230, 400, [4]]);
    give(3);
    tick(10);
    // The new buff 3 ran out unspent and took only its own 30 along.
    expect(health()).toEqual([1000, 1000, 230, 400]);
    tick(10);
    expect(health()).toEqual([1000, 1000, 0, 0]);
  });

  it('spends the smallest of the lasting shields first', async () => {
    await rulesField({
      buffs: { 1: attrBuff(ATTR_SHIELD_MAX, 30, LASTING), 2: attrBuff(ATTR_SHIELD_MAX, 10, LASTING) },
    });
    give(1);
    tick();
    give(2);
    unit(1).takeDamage(15);
    // Buff 2 pays its 10 first although it came later, and buff 1 pays the other 5.
    expect([1, 2].map((id) => buffs().getExecuteBuffVo(1, id)?.overAttrValue)).toEqual([25, 0]);
  });

  it('does not happen at the end of the fight, whose report reads the values', async () => {
    await rulesField({ buffs: table });
    give(1);
    SimulateServerBuffController.getInstance().end();
    tick(20);
    expect([unit(1).hp, SimulateServerFightController.getInstance().isOn]).toEqual([1200, true]);
  });
});

// A turn heals 75: a tenth of 1000, cut by a quarter through row 2. One comes at once, 500 + 75,
// and three more at 99, 198 and 297 ms make 800. The -100 of row 3 shows in neither sum.
it('heals at each turn of its clock, by what the unit can take now', async () => {
  await rulesField({
    buffs: {
      1: attrBuff(ATTR_HP_NOW, 1000, { ...SHARE, cd: 99 }),
      2: attrBuff(AttConst.ATTR_HEAL_INC, 2500, LASTING),
      3: attrBuff(ATTR_HP_NOW, -100),
    },
  });
  give(2);
  unit(1).hp = 500;
  give(1, 3);
  expect(unit(1).hp).toBe(575);
  tick(20);
  expect(unit(1).hp).toBe(800);
  unit(1).hp = 960;
  give(1);
  // Cut to the 40 that are missing, and then lowered.
  expect(unit(1).hp).toBe(990);
});

it('keeps a state while any buff holds it, and lets states block debuffs and mana', async () => {
  await rulesField({
    buffs: {
      1: stateBuff(State.DIZZY),
      2: stateBuff(State.IMMOBILIZED, LONGER),
      3: stateBuff(State.NO_DEBUFF),
      4: stateBuff(State.PALSY),
      5: attrBuff(ATTR_FORCE, -100, { type: 2 }),
      6: attrBuff(ATTR_MP_NOW, 40, { effect_time: 0 }),
    },
    attack: { attrs: { [ATTR_MP_NOW]: 100 } },
  });
  const state = () => [unit(1).canMove, unit(1).canAttack, force(), unit(1).mp];
  give(1, 2, 3, 4, 5, 6);
  // The debuff and the mana are turned away when given and are not made up for later, which is why
  // both are given again below.
  expect(state()).toEqual([false, false, 400, 100]);
  tick(10);
  give(5, 6);
  // Rows 1, 3 and 4 have ended. Row 2 alone still forbids moving, but not attacking.
  expect(state()).toEqual([false, true, 300, 140]);
  tick(10);
  // The debuff gives its 100 back as it ends, while mana once given stays.
  expect(state()).toEqual([true, true, 400, 140]);
});

// At level 3 a row counts its level step twice. The chance is 4000 + 2 × 1000 = 60 %, between the
// draws 0.59 and 0.61, and the force is 10 + 2 × 5 = 20. A resistance of 3000 leaves 70 %, which
// 0.71 misses. A certain buff must not draw at all, as an extra draw would shift those after it.
it.each([
  ['a certain buff', {}, 0.99, 0, true],
  [
    'a chance that grows with the level',
    { effective_probability: 4000, lv_effective_probability: 1000 },
    0.59,
    1,
    true,
  ],
  ['the same, missed', { effective_probability: 4000, lv_effective_probability: 1000 }, 0.61, 1, false],
  ['a certain buff that can be resisted', { resistance: 1 }, 0.71, 1, false],
])('draws as it must for %s', async (_, row, draw, draws, takes) => {
  await rulesField({
    buffs: { 1: attrBuff(ATTR_FORCE, 10, { lv_effect_att_val: 5, ...row }) },
    attack: { attrs: { [AttConst.ATTR_CONTROL_RESIST]: 3000 } },
  });
  const taken = fixDraws(draw);
  buffs().addBuff(unit(1), undefined, 1, 3);
  expect([taken(), force()]).toEqual([draws, takes ? 420 : 400]);
});

it('applies once for each soldier lost, up to its limit, and comes off whole', async () => {
  await rulesField({ buffs: { 1: attrBuff(ATTR_FORCE, 25, { execute_type: 1 }) } });
  // Fell before the buff was given, so it does not count as a loss.
  unit(1001).hp = 0;
  give(1);
  // Of the second round only 1002 counts, because 100_001 fights for the other side. The third
  // brings the losses to three, worth 75.
  const forces = [[], [1002, 100_001], [1003, 1004], []].map((fallen) => {
    for (const id of fallen) unit(id).hp = 0;
    tick();
    return force();
  });
  expect(forces).toEqual([400, 425, 475, 475]);
  // The restack takes the 75 off and applies the same three losses again, so the force stays at
  // 475 instead of doubling the gain.
  give(1);
  expect(force()).toBe(475);
  tick(10);
  expect(force()).toBe(400);
});

it('ends at the next blow, not at the one that gave it', async () => {
  const skills = { [STRIKE]: { ...PLAIN_SKILL, en_master_buff: [1] } };
  await rulesField({ skills, buffs: { 1: stateBuff(State.DIZZY, { execute_type: 2 }) } });
  hit(1, STRIKE, [2]);
  tick();
  expect(buffsOn(2)).toEqual([1]);
  // Any later blow will do, here a soldier's, and the state ends within the hit, before another
  // tick.
  hit(1001, unit(1001).skillList[0].id, [2]);
  expect(buffsOn(2)).toEqual([]);
});

it.each([
  ['that strikes nobody to all whom it names', 0, [5]],
  ['that strikes only to those whom it hurts', 1, []],
])('gives the buffs of a skill %s', async (_, calc_type, onEvader) => {
  const lists = {
    att_start_buff: [1],
    att_mater_buff: [2],
    att_solider_buff: [3],
    en_master_buff: [4],
    en_solider_buff: [5],
  };
  await rulesField({
    skills: { [STRIKE]: { ...PLAIN_SKILL, ...lists, calc_type } },
    buffs: Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, attrBuff(AttConst.ATTR_COMMANDER, 1)])),
  });
  // Evades for certain, so this unit is named by the strike but not hurt.
  unit(100_002).setAtt(AttConst.ATTR_SKILL_EVADE, 10_000);
  hit(1, STRIKE, [1001, 2, 100_001, 100_002]);
  // The caster gets both the start buff and its own side's general buff. Soldiers of either side
  // get theirs only if the strike names them, so 1002 and 100_003 stay bare.
  expect([1, 1001, 1002, 2, 100_001, 100_002, 100_003].map(buffsOn)).toEqual([[1, 2], [3], [], [4], [5], onEvader, []]);
});
