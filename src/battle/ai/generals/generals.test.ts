/*
 * Checks which skill each general's brain casts, which brain a general is given, and when generals
 * and the world boss act in a running fight. The skill tests set up a still field through
 * defender, change one circumstance, call tryToUseSkill directly and compare the recorded ids. The
 * later tests let real ticks pass and look at position, mana and orders instead.
 */
import { describe, expect, it, vi } from 'vitest';
import { PrepFightBattleConst } from '#protocol';
import { bodyOf, place, type SampleSide, startFight, stillField, tick, tickUntil } from '#testing/battle';
import { AttConst } from '../../AttConst';
import { CDManager } from '../../control/CDManager';
import { FightController } from '../../FightController';
import { FightManager } from '../../FightManager';
import { FightState } from '../../FightState';
import { SceneManager } from '../../SceneManager';
import { SkillUtil } from '../../SkillUtil';
import { AttackMasterAI } from './AttackMasterAI';
import { DengaiMasterAI } from './DengaiMasterAI';
import { DongzhuoMasterAI } from './DongzhuoMasterAI';
import { GuideAttackMasterAI } from './GuideAttackMasterAI';
import { HanxiandiMasterAI } from './HanxiandiMasterAI';
import { IntellectMasterAI } from './IntellectMasterAI';
import { MarshalMasterAI } from './MarshalMasterAI';
import { MasterAI } from './MasterAI';
import type { MasterAICtrl } from './MasterAICtrl';
import { SubMasterAICtrl } from './SubMasterAICtrl';
import { SunquanMasterAI } from './SunquanMasterAI';

const [COMMANDER, SCHOLAR, WARRIOR, LORD] = [1001, 1002, 1004, 1007];
/** They cost 30, 25 and 18; only the first has a reach, of 12 columns. */
const [DEAR, MIDDLE, CHEAP] = [2120, 2131, 2141];

/** A brain for the defending general, ten columns from the attacker, and the ids that it casts. */
async function defender<Brain extends MasterAICtrl | SubMasterAICtrl>(brain: Brain, side: SampleSide = {}) {
  // The side is spread last, so a test can replace the single soldier or the skill list.
  await stillField({ attack: { soldiers: 0 }, defense: { soldiers: 1, skills: [MIDDLE, CHEAP, DEAR], ...side } });
  place(1, 20, 6);
  brain.create(place(2, 30, 6));
  CDManager.getInstance().clearCD(false);
  const casts: number[] = [];
  // The spy only notes the id, so a cast in these tests spends no mana and starts no cooldown; a
  // test that needs either sets it itself.
  vi.spyOn(FightController.getInstance(), 'useSkill').mockImplementation(({ id }) => void casts.push(id));
  return { brain, casts, vo: bodyOf(2).vo };
}

/**
 * Replaces the cooldown check for every body: only the given skill counts as cooling.
 */
const cool = (id: number) =>
  vi.spyOn(CDManager.getInstance(), 'isCDing').mockImplementation((_, skillId) => skillId === id);
/**
 * Relies on the list being sorted with the dearest skill first, whatever order the side was given.
 */
const dearSkill = () => bodyOf(2).vo.autoFightSkillList[0];

describe('the choice of a skill', () => {
  // Marks the cooldown as the skill's own, which some brains pass over; cool alone stands for the
  // shared one, which they wait for.
  const ownCooldown = () => {
    dearSkill().isSingeCD = true;
    cool(DEAR);
  };
  // Returns a function, because the bodies it changes exist only once defender has run. The
  // passive 50008 belongs to expression 4028 and not to 4027, so it holds back only the former.
  // For the mana skill, 1.3 * 154 = 200.2 reaches the enemy's 200 and the skill is kept, while 1.3
  // * 153 = 198.9 does not and it is cast.
  const withExpression = (expression: number, mana: number) => () => {
    dearSkill().expression_id = expression;
    bodyOf(2).vo.mp = mana;
    bodyOf(2).vo.passiveSkillList = [Object.assign(SkillUtil.makeSkill(CHEAP), { id: 50008 })];
  };
  const loseArmy = () => bodyOf(100_001).vo.takeDamage(1e6);
  const lockSkills = () => bodyOf(2).vo.setAtt(AttConst.STATE_CAN_NOT_USE_SKILL, 1);
  const lockAllButCheap = () => {
    lockSkills();
    vi.spyOn(SkillUtil, 'isCanIgnoreControl').mockImplementation((id) => id === CHEAP);
  };

  // Each row gives a brain, a change to the field and the ids expected, where an empty list also
  // means that tryToUseSkill returns false. Mana of 24 rules out the costs 30 and 25 and leaves
  // 18. Moving the attacker to column 17 puts him 13 columns off, beyond the 12 of the dearest
  // skill, so the next one is cast.
  it.each<[string, new () => MasterAICtrl, () => unknown, number[]]>([
    ['the dearest', AttackMasterAI, () => {}, [DEAR]],
    ['that can be paid', AttackMasterAI, () => bodyOf(2).vo.setAtt(AttConst.ATTR_MP_NOW, 24), [CHEAP]],
    ['and that reaches', AttackMasterAI, () => place(1, 17, 6), [MIDDLE]],
    ['one that cools is waited for', AttackMasterAI, ownCooldown, []],
    ['none under a skill lock', AttackMasterAI, lockAllButCheap, []],
    ['a commander: the cheapest', MarshalMasterAI, () => {}, [CHEAP]],
    ['without his army the dearest', MarshalMasterAI, loseArmy, [DEAR]],
    ['Dengai: the cheapest even then', DengaiMasterAI, loseArmy, [CHEAP]],
    ['Sunquan passes a cooldown of its own', SunquanMasterAI, ownCooldown, [MIDDLE]],
    ['but waits for the shared one', SunquanMasterAI, () => cool(DEAR), []],
    ['and keeps his mana skill', SunquanMasterAI, withExpression(4031, 154), [MIDDLE]],
    ['until the enemy has clearly more', SunquanMasterAI, withExpression(4031, 153), [DEAR]],
    ['Hanxiandi does not renew a lent passive', HanxiandiMasterAI, withExpression(4028, 200), [MIDDLE]],
    ['but casts for another', HanxiandiMasterAI, withExpression(4027, 200), [DEAR]],
    ['Dongzhuo breaks out of a lock', DongzhuoMasterAI, lockAllButCheap, [CHEAP]],
    ['if he has the skill for it', DongzhuoMasterAI, lockSkills, []],
  ])('%s', async (_, Brain, arrange, expected) => {
    const { brain, casts } = await defender(new Brain());
    arrange();
    expect([brain.tryToUseSkill(), casts]).toEqual([expected.length > 0, expected]);
  });

  it('of the scripted battle goes round from the last, in reach or not', async () => {
    const { brain, casts } = await defender(new GuideAttackMasterAI());
    place(1, 2, 6);
    // The index starts at 3 and falls to 2, 1 and 0, which casts the list from its end; the fourth
    // call finds 0, sets it back to 3 and begins again. The 28 columns between the generals do not
    // matter.
    for (let turn = 0; turn < 4; turn++) brain.tryToUseSkill();
    expect(casts).toEqual([CHEAP, MIDDLE, DEAR, CHEAP]);
  });

  it('of a sub-general is his first, without mana, by his own cooldown', async () => {
    const { brain, casts, vo } = await defender(new SubMasterAICtrl());
    vo.mp = 0;
    brain.tryToUseSkill();
    // The replaced useSkill starts no cooldown, so it is started by hand; the second call must
    // then add nothing.
    CDManager.getInstance().startSingleSkillCD(vo.id, MIDDLE, 1000);
    brain.tryToUseSkill();
    expect(casts).toEqual([MIDDLE]);
  });
});

// The last id, 1008, has a brain named in its row, which wins over the one for its kind. A lord
// has no entry of his own and falls back to the commander's.
it('a general gets the brain that his row names, else that of his kind', async () => {
  const brains = [];
  for (const tid of [WARRIOR, SCHOLAR, COMMANDER, LORD, 1008]) {
    await stillField({ attack: { tid, soldiers: 0 }, defense: { soldiers: 0 } });
    brains.push(MasterAI.getMasterAI(bodyOf(1).vo).constructor);
  }
  expect(brains).toEqual([AttackMasterAI, IntellectMasterAI, MarshalMasterAI, MarshalMasterAI, DongzhuoMasterAI]);
});

// The third column is what gives the general a reason to leave his place; the martial general
// needs none. Mana of 29 is one short of the scholar's only skill, which costs 30.
it.each<[string, number, (() => unknown) | undefined]>([
  ['a martial general advances at once', WARRIOR, undefined],
  ['a scholar once he cannot pay for every skill', SCHOLAR, () => bodyOf(1).vo.setAtt(AttConst.ATTR_MP_NOW, 29)],
  ['a commander once his army is gone', COMMANDER, () => bodyOf(1001).vo.takeDamage(1e6)],
])('in auto-fight %s', async (_, tid, giveReason) => {
  await startFight({ attack: { tid, soldiers: 1, skills: [DEAR] }, defense: { soldiers: 0 } });
  const start = bodyOf(1).x;
  tick(20);
  // Without auto-fight the attacker waits for an order, whatever his kind.
  expect(bodyOf(1).x).toBe(start);
  FightManager.getInstance().isAutoFight = true;
  tick(20);
  // With auto-fight on, only the general without a reason in the table has moved by now; the
  // others move after it is given.
  expect(bodyOf(1).x > start).toBe(!giveReason);
  giveReason?.();
  tick(20);
  expect([bodyOf(1).x > start, FightManager.getInstance().attackMasterState]).toEqual([true, FightState.ATTACK]);
});

it('the world boss casts but never walks, and does nothing in a pause', async () => {
  const cityType = PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS;
  await startFight({ cityType, attack: { soldiers: 0 }, defense: { tid: WARRIOR, soldiers: 0, skills: [MIDDLE] } });
  const { x, vo } = bodyOf(2);
  SceneManager.getInstance().suspend(vo);
  // With cooldowns cleared, the pause alone has to keep the mana at 200.
  CDManager.getInstance().clearCD(false);
  tick(10);
  expect(vo.mp).toBe(200);
  SceneManager.getInstance().restore(vo);
  // The first tick after the pause casts the skill that costs 25, and 200 - 25 = 175.
  expect(tickUntil(() => vo.mp === 175)).toBe(1);
  tick(60);
  expect(bodyOf(2).x).toBe(x);
});
