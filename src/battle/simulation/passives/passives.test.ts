/*
 * Checks passive skills through whole hits, casts and ticks on a small battlefield, not by calling
 * executors directly. A field is built with one passive on the attacking general, the random draws
 * are fixed where they matter, and then hit points, buff stacks and the number of draws are
 * compared. The draw counts are part of the contract: a passive that draws once too often would
 * shift the outcomes that follow in the seeded sequence.
 */
import { describe, expect, it } from 'vitest';
import { bodyOf, place, prepareBattle, tick } from '#testing/battle';
import {
  attrBuff,
  fixDraws,
  hit,
  JAB,
  PLAIN_SKILL,
  type RulesField,
  rulesField,
  type SkillRow,
  STRIKE,
  startCast,
  stateBuff,
  unit,
} from '#testing/battleRules';
import { AttConst } from '../../AttConst';
import { SceneManager } from '../../SceneManager';
import { BuffEffectParam_STATE } from '../buffs/BuffType';
import { PassiveSkillManager } from './PassiveSkillManager';
import { PassiveSkillUtil } from './PassiveSkillUtil';

const { ATTR_COMMANDER, ATTR_FORCE, ATTR_HP_NOW, ATTR_MP_NOW } = AttConst;
const PASSIVE = 90_100;
const OTHER = 90_101;
/** Buffs that only mark their unit, by a point of command for each stack. */
const [LASTING, SHORT] = [1, 2];
/**
 * A high stack limit lets LASTING count how often it was given, and its long time keeps it from
 * running out during a test.
 */
const MARKS = {
  [LASTING]: attrBuff(ATTR_COMMANDER, 1, { effect_time: 300_000, max_add_num: 99 }),
  [SHORT]: attrBuff(ATTR_COMMANDER, 1),
};

/**
 * Values that are left out stay undefined in the row. `more` is spread last and can override the
 * rest.
 */
const passive = (expression_id: number, values: readonly number[] = [], more: SkillRow = {}): SkillRow => {
  const [damage_percent, damage_percent_2, damage_percent_3] = values;
  return { skill_type: 2, expression_id, damage_percent, damage_percent_2, damage_percent_3, ...more };
};

/** The attacking general has the passive skill. */
const fieldWith = (row: SkillRow, more: RulesField = {}) =>
  rulesField({
    ...more,
    buffs: { ...MARKS, ...more.buffs },
    skills: { [PASSIVE]: row, ...more.skills },
    attack: { passives: [PASSIVE], ...more.attack },
  });

/**
 * Holds for units that begin with 1000 hit points; what a shield absorbs is not in it.
 */
const lossOf = (id: number) => 1000 - unit(id).hp;
const stacksOn = (id: number, buffId = LASTING) => unit(id).buffDic.get(buffId)?.addNum ?? 0;
/**
 * Lets ticks pass while the scene is suspended, to show that watchers neither draw nor count time
 * then.
 */
const pause = (ticks: number) => {
  const scene = SceneManager.getInstance();
  scene.suspend(scene);
  tick(ticks);
  scene.restore(scene);
};

it('has an executor for every kind of passive skill', async () => {
  await prepareBattle();
  // The default sort compares as text, which agrees with the numeric order because all these ids
  // have five digits.
  const kinds = [15_000, ...Array.from({ length: 57 }, (_, index) => 20_001 + index)];
  expect([...PassiveSkillManager.getInstance().classes.keys()].sort()).toEqual(kinds);
});

// A plain hit does 200 and takes three draws: evasion, critical hit, stun. The passive's own comes before the last.
describe('at a hit', () => {
  // Uneven values that bring out the rounding: 20002 adds 51 where 20001 adds 40, and a critical
  // second hit of 301 gives half of it as 151.
  const owner = { attrs: { [AttConst.ATTR_INTELLECT_INC]: 2550, [AttConst.ATTR_SKILL_CRIT_DAMAGE]: 5050 } };

  // Neighbouring rows test both sides of a limit: a chance of 0.3 still counts and the next one
  // above does not. 20025 takes its fourth draw only when it strikes, for the critical hit, while
  // 20036 draws for itself whether it succeeds or not.
  it.each([
    // Kind, values, the request's chance, the passive's draw, damage, draws.
    [20_001, [], 0.3, 0.5, 240, 3],
    [20_001, [], 0.300_000_01, 0.5, 200, 3],
    [20_002, [], 0.3, 0.5, 251, 3],
    [20_021, [7, STRIKE, 1234], 0.5, 0.5, 224, 3],
    [20_021, [7, 8, 1234], 0.5, 0.5, 200, 3],
    [20_023, [1234], 0.5, 0.5, 225, 3],
    [20_025, [4000, 5000], 0.4, 0.5, 300, 4],
    [20_025, [4000, 5000], 0.4, 0, 351, 4],
    [20_025, [4000, 5000], 0.41, 0.5, 200, 3],
    [20_036, [2000, 1000], 0.5, 0.2, 220, 4],
    [20_036, [2000, 1000], 0.5, 0.21, 200, 4],
  ])('%i with %j, chance %f and draw %f deals %i in %i draws', async (kind, values, chance, draw, damage, draws) => {
    await fieldWith(passive(kind, values), { attack: owner });
    // Where the passive takes no draw, the third value goes to the stun check instead.
    const taken = fixDraws(0.5, 0.5, draw);
    hit(1, STRIKE, [2], chance);
    expect([lossOf(2), taken(), PassiveSkillManager.getInstance().living.size]).toEqual([damage, draws, 0]);
  });

  // The cap is 7% of 1000, so 70. For 20055 a fifth of 200 is 40, shared by four; without soldiers
  // half the blow is simply lost.
  it.each([
    // Kind, values, soldiers, the passive's draw, damage, that of a soldier.
    [20_052, [2000, 700], 4, 0.2, 70, 0],
    [20_052, [2000, 700], 4, 0.21, 200, 0],
    [20_055, [2000, 5000], 4, 0.5, 160, 10],
    [20_055, [2000, 5000], 0, 0.5, 100, 0],
  ])('%i with %j, %i soldiers and draw %f takes %i', async (kind, values, soldiers, draw, damage, shared) => {
    await fieldWith(passive(kind, values), { attack: { soldiers } });
    // The dead soldier still counts as one of four, so the living lose 10 each and not 14.
    if (soldiers > 0) unit(1002).hp = 0;
    fixDraws(0.5, 0.5, draw);
    hit(2, STRIKE, [1]);
    expect([lossOf(1), soldiers > 0 ? lossOf(1001) : 0]).toEqual([damage, shared]);
  });

  // With 300 hit points the first blow of 200 leaves 100 and asks for no draw. The second would
  // kill, and a draw of exactly 0.1 still turns it aside. The third kills without a fourth draw,
  // as the skill is used up.
  it('20004 turns one killing blow of a battle aside, and draws for no other', async () => {
    const more = {
      buffs: { 124: stateBuff(BuffEffectParam_STATE.NO_DEBUFF) },
      attack: { attrs: { [ATTR_HP_NOW]: 300 } },
    };
    // The second round shows that the use is forgotten when a new battle begins.
    for (let battle = 0; battle < 2; battle++) {
      await fieldWith(passive(20_004), more);
      const outcomes = [1, 2, 3].map(() => {
        const taken = fixDraws(0.5, 0.5, 0.1);
        hit(2, STRIKE, [1]);
        return [unit(1).hp, stacksOn(1, 124), taken()];
      });
      expect(outcomes).toEqual([
        [100, 0, 3],
        [100, 1, 4],
        [0, 1, 3],
      ]);
    }
  });

  it('20023 strengthens all of the first cast that hits, and no other', async () => {
    await fieldWith(passive(20_023, [5000]));
    const first = startCast(1, STRIKE, 0.1);
    first([100_001, 100_002]);
    hit(1, STRIKE, [100_003], 0.2);
    // The first cast strikes again after another cast has hit. Its chance of 0.1 still matches the
    // stored one, so it is raised once more.
    first([100_004]);
    expect([100_001, 100_002, 100_003, 100_004].map(lossOf)).toEqual([300, 300, 200, 300]);
  });

  it('lets the struck unit’s passives and shield meet the extra damage too', async () => {
    // Both passives are certain to act: a chance of 10000 is the whole, and 20000 doubles the hit
    // of 200 to 400.
    await fieldWith(passive(20_025, [10_000, 20_000]), {
      skills: { [OTHER]: passive(20_052, [10_000, 3000]) },
      defense: { passives: [OTHER], attrs: { [AttConst.ATTR_SHIELD]: 100 } },
    });
    hit(1, STRIKE, [2]);
    // 400 capped at 300, less the shield, and then the hit itself.
    expect([lossOf(2), unit(2).shield]).toEqual([400, 0]);
  });

  it('stops the list of passives when one of them has killed the target', async () => {
    // Nine times 200 is more than the soldier's 1000 hit points. The second passive would draw for
    // itself, so a fifth draw would betray that the list went on.
    await fieldWith(passive(20_025, [10_000, 90_000]), {
      skills: { [OTHER]: passive(20_036, [10_000, 1000]) },
      attack: { passives: [PASSIVE, OTHER] },
    });
    const taken = fixDraws();
    hit(1, STRIKE, [100_001]);
    // The soldier is struck again by the hit itself after its death, yet the side's count goes
    // down by only one.
    expect([unit(100_001).isDead, taken(), SceneManager.getInstance().defenseSoldierNum]).toEqual([true, 4, 3]);
  });

  it('20037 splashes the first three of the target’s allies, column by column', async () => {
    await fieldWith(passive(20_037), { defense: { soldiers: 6 } });
    // Around the target at 20,5 the order is 100004, 100005, 100003, and then 100002, which is one
    // too many. 1001 stands first of all but belongs to the owner's side.
    const tiles = {
      100001: [20, 5],
      100002: [21, 4],
      100003: [20, 6],
      100004: [19, 6],
      100005: [20, 4],
      1001: [19, 4],
    };
    for (const [id, [column, row]] of Object.entries(tiles)) place(Number(id), column, row);
    // The splash has to get through a shield like other damage: 200 less 50 leaves 150.
    unit(100_005).shield = 50;
    hit(1, JAB, [100_001]);
    expect([100_001, 100_002, 100_003, 100_004, 100_005, 1001].map(lossOf)).toEqual([200, 0, 200, 200, 150, 0]);
  });
});

describe('at a cast', () => {
  it('20021 gives its buffs at the start, at the request and at the hit', async () => {
    // A different unit shows each moment: the caster at the start, its soldiers at the request,
    // and the struck soldier at the hit. The last mark stays 0 because that soldier is not a
    // target.
    const lists = { att_start_buff: [SHORT], att_solider_buff: [LASTING], en_solider_buff: [LASTING] };
    await fieldWith(passive(20_021, [STRIKE], lists));
    const marks = () => [stacksOn(1, SHORT), stacksOn(1004), stacksOn(100_001), stacksOn(100_002)];
    const request = startCast(1, STRIKE);
    expect(marks()).toEqual([1, 0, 0, 0]);
    request([100_001]);
    expect(marks()).toEqual([1, 1, 1, 0]);
  });

  it('20036 strengthens a buff by the change on its target, and all of it comes off', async () => {
    // The chance is certain and the bonus is half, so a buff of 20 changes its target by 30.
    await fieldWith(passive(20_036, [10_000, 5000]), {
      skills: { [STRIKE]: { ...PLAIN_SKILL, att_solider_buff: [3, 4] } },
      buffs: { 3: attrBuff(ATTR_FORCE, 20), 4: attrBuff(AttConst.ATTR_SHIELD_MAX, 20) },
      attack: { soldierAttrs: { [ATTR_FORCE]: 100 } },
    });
    const values = () => [unit(1001).getAtt(ATTR_FORCE), unit(1001).shield];
    hit(1, STRIKE, [1001]);
    expect([values(), PassiveSkillUtil.getMultipe(unit(1))]).toEqual([[130, 30], 0.5]);
    tick(10);
    // Back to 100 and not 110: what is taken off is the strengthened change, not the 20 of the
    // buff's row.
    expect(values()).toEqual([100, 0]);
  });

  /** A ball that flies to its target: it strikes after its snapshot has been scaled. */
  const BALL = { ...PLAIN_SKILL, expression_id: 1 };

  // Of the four casts JAB is a default attack and sets nothing off. That leaves three, of which a
  // limit of 2 allows two and a limit of 0 all.
  it.each([
    [20_042, 1, 2, 2],
    [20_033, 2, 0, 3],
  ])('%i casts an extra skill at half strength', async (kind, calc_type, limit, casts) => {
    await fieldWith(passive(kind, [5000, limit, OTHER]), { skills: { [OTHER]: { ...BALL, calc_type } } });
    place(1, 20, 6);
    place(2, 24, 6);
    // The casts are only started and make no hit request, so the loss measured below comes from
    // the extra skills alone.
    for (const skill of [STRIKE, JAB, STRIKE, STRIKE]) startCast(1, skill);
    tick(60);
    // 200 x 200 / 600, rounded up
    expect([lossOf(2), unit(1).mp]).toEqual([67 * casts, 200]);
  });

  it("casts an extra skill once, though it is one of the general's own", async () => {
    // The extra skill is STRIKE itself. Its own start finds it already listed among the temporary
    // skills and ends the chain there.
    await fieldWith(passive(20_042, [10_000, 0, STRIKE]));
    startCast(1, STRIKE);
    expect(lossOf(2)).toBe(200);
  });

  it('skips an extra skill that has no player', async () => {
    // No player is found for this kind of skill, and the hit that set it off must still do its
    // full 200.
    await fieldWith(passive(20_033, [5000, 0, OTHER]), { skills: { [OTHER]: { ...BALL, expression_id: 77 } } });
    hit(1, STRIKE, [2]);
    expect(lossOf(2)).toBe(200);
  });
});

describe('from the start of the fight', () => {
  const ALL = { att_mater_buff: [LASTING], att_solider_buff: [LASTING], en_master_buff: [LASTING] };

  it('gives the buffs of a kind without a rule of its own, once', async () => {
    // The lists name no buff for enemy soldiers, so the last mark stays 0. The hit and the ticks
    // afterwards must not give the buffs a second time.
    await fieldWith(passive(20_057, [], ALL));
    hit(1, STRIKE, [2]);
    tick(5);
    expect([1, 1001, 2, 100_001].map((id) => stacksOn(id))).toEqual([1, 1, 1, 0]);
  });

  // The limit is 30% of 1000. 20005 marks below it and 20008 above it, and at exactly 300 neither
  // does. The last row watches another attribute, which gives no marks at all.
  it.each([
    [20_005, [ATTR_HP_NOW, 3000], [0, 0, 1, 0, 1]],
    [20_008, [ATTR_HP_NOW, 3000], [1, 0, 0, 1, 0]],
    [20_008, [ATTR_FORCE, 3000], [0, 0, 0, 0, 0]],
  ])('%i with %j switches one stack with the hit points', async (kind, values, expected) => {
    await fieldWith(passive(kind, values, ALL));
    const seen = [1000, 300, 299, 301, 1].map((hp) => {
      unit(1).hp = hp;
      // Several ticks on the same side of the limit must still leave a single stack.
      tick(3);
      return [stacksOn(1), stacksOn(1001)];
    });
    expect(seen).toEqual(expected.map((stacks) => [stacks, stacks]));
  });

  it('20047 buffs at its first falls only, and takes nothing away', async () => {
    await fieldWith(passive(20_047, [ATTR_MP_NOW, 2, 5000], ALL));
    // Only a step from 100 or more to below it counts as a fall: 50 after 99 is none, and going
    // back to 100 makes the next one possible. The third fall is past the count of 2.
    const seen = [99, 50, 100, 99, 100, 99].map((mp) => {
      unit(1).mp = mp;
      return stacksOn(1);
    });
    expect(seen).toEqual([1, 1, 1, 2, 2, 2]);
  });

  // With 100 the mana rises to 110, above the limit of 50, so the next setting to 10 is a new dip,
  // up to three. With 5 it stays at 15, below the limit, and no new dip can begin.
  it.each([
    ['each dip', 100, [110, 110, 110, 10]],
    ['one dip that it does not end, which uses up its count', 5, [15, 10, 10, 10]],
  ])('20043 gives mana for %s', async (_, mana, expected) => {
    await fieldWith(passive(20_043, [mana, 3, 50]));
    const seen = expected.map(() => {
      unit(1).mp = 10;
      return unit(1).mp;
    });
    expect(seen).toEqual(expected);
  });

  it('20022 draws in each tick that moves, stacks for all who fell meanwhile, and stops at its cap', async () => {
    await fieldWith(passive(20_022, [1, 2], { att_mater_buff: [LASTING] }));
    const taken = fixDraws(0.5, 0.5, 0, 0);
    // The first two rounds draw 0.5 and fail. The third succeeds and gives two stacks for the two
    // who fell before, the fourth gives one, and the fifth takes no draw. The paused ticks take
    // none either.
    const seen = [100_001, 100_002, 0, 100_003, 100_004].map((fallen) => {
      if (fallen) unit(fallen).hp = 0;
      pause(3);
      tick();
      return stacksOn(1);
    });
    expect([seen, taken()]).toEqual([[0, 0, 2, 3, 3], 4]);
  });

  it('20019 calls a soldier at each interval while the side is short, and the newcomer gets lasting buffs', async () => {
    await fieldWith(passive(20_019, [4, 330], { att_mater_buff: [LASTING] }), {
      skills: { [OTHER]: passive(20_008, [ATTR_HP_NOW, 1], { att_solider_buff: [LASTING] }) },
      attack: { passives: [PASSIVE, OTHER] },
    });
    const scene = SceneManager.getInstance();
    place(1, 20, 6);
    // The side is still full here. These 15 ticks must not count towards the interval, which
    // begins with the loss below.
    tick(15);
    unit(1001).hp = unit(1002).hp = 0;
    // The interval of 330 comes to ten running ticks: nine are too few and the tenth brings a
    // soldier. The twenty paused ticks before each step do not count. Once the side is full again
    // nobody more is called, and the general's mark goes.
    const seen = [9, 1, 9, 1, 30].map((ticks) => {
      pause(20);
      tick(ticks);
      return [scene.attackerSoldierNum, stacksOn(1)];
    });
    expect(seen).toEqual([
      [2, 1],
      [3, 1],
      [3, 1],
      [4, 1],
      [4, 0],
    ]);
    expect([1005, 1006].map((id) => ({ ...bodyOf(id).tilePos }))).toEqual([
      { x: 21, y: 7 },
      { x: 21, y: 6 },
    ]);
    // The called soldiers raise the first count only, so this one stays at the two who are left of
    // the first four. 1006 has the mark although it came long after the fight began.
    expect([scene.realAttackerSoldierNum, stacksOn(1003), stacksOn(1006)]).toEqual([2, 1, 1]);
  });

  it('leaves no watcher to the next round', async () => {
    await fieldWith(passive(20_022, [1, 2]));
    // A second field without passives takes the place of the first; a watcher left over from
    // before would draw in the ticks that follow.
    await rulesField();
    const taken = fixDraws();
    tick(5);
    expect([taken(), PassiveSkillManager.getInstance().living.size]).toEqual([0, 0]);
  });
});
