/*
 * Checks the local battle server through its commands and replies: the rolls of a hit, damage,
 * nested casts, mana, formations, snapshots and the log. Most tests build a field, record the
 * replies, cast with `hit` and compare the recorded entries. Units 1 and 2 are the generals of the
 * attacker and the defender; 1001 and 1002 are soldiers of the first, those from 100_001 on of the
 * second. Fixed draws are used up in the order of the rolls, so the order of the targets is part
 * of what is tested.
 */
import { expect, it, vi } from 'vitest';
import { Debug } from '#core/app/Debug';
import { SocketProxy } from '#core/net/SocketProxy';
import { FormationManager } from '#generals/data/troops/FormationManager';
import { FightHurtType, M_CITY_MAP_DEF_GENERAL, M_SEE_FLY_HURT, M_SEE_SKILL } from '#protocol';
import { stillField, tick } from '#testing/battle';
import {
  attrBuff,
  fixDraws,
  hit,
  JAB,
  PLAIN_SKILL,
  rulesField,
  STRIKE,
  startCast,
  stateBuff,
  unit,
} from '#testing/battleRules';
import { AttConst } from '../AttConst';
import { FightLogManager } from '../control/log/FightLogManager';
import { FightLogType } from '../control/log/FightLogType';
import { FightManager } from '../FightManager';
import { LivethingVo } from '../field/LivethingVo';
import { BuffEffectParam_STATE } from './buffs/BuffType';
import { attrOf } from './localMessages';
import { SimulateServerFightController } from './SimulateServerFightController';

const { HP, BAO_JI, MISS, IMMUNE, ADD_HP } = FightHurtType;
const STUN = 130;

/** The entries of each such message from now on, as [unit, type, value, value before the cut]. */
function recordHurts(type: typeof M_SEE_SKILL | typeof M_SEE_FLY_HURT = M_SEE_SKILL): number[][][] {
  // The array is returned at once and fills as messages arrive, so recording has to begin before
  // the cast.
  const replies: number[][][] = [];
  SocketProxy.getInstance().addMsgListener<M_SEE_SKILL | M_SEE_FLY_HURT>(type, ({ skillHurtList }) => {
    replies.push(skillHurtList.map((hurt) => [hurt.id, hurt.type.value, hurt.value, hurt.relValue]));
  });
  return replies;
}

it.each([
  ['default attack', JAB, ['ATTR_EVADE', 'ATTR_CRIT', 'ATTR_CRIT_DEFENCE', 'ATTR_CRIT_DAMAGE', 'ATTR_FORCE_DIZZY']],
  [
    'skill',
    STRIKE,
    ['ATTR_SKILL_EVADE', 'ATTR_SKILL_CRIT', 'ATTR_CRIT_SKILL_DEFENCE', 'ATTR_SKILL_CRIT_DAMAGE', 'ATTR_SKILL_DIZZY'],
  ],
] as const)('draws evasion, critical hit and stun of a %s target by target', async (_, skill, names) => {
  // The names come in the same order in both rows, so one test body serves the default attack and
  // the skill.
  const [evade, crit, critDefence, critDamage, dizzy] = names.map((name) => AttConst[name]);
  await rulesField({
    buffs: { [STUN]: stateBuff(BuffEffectParam_STATE.DIZZY) },
    attack: { attrs: { [crit]: 5000, [critDamage]: 1000, [dizzy]: 5000 } },
    defense: { soldierAttrs: { [evade]: 2500, [critDefence]: 2500, [AttConst.ATTR_CONTROL_RESIST]: 2500 } },
  });
  unit(100_002).setAtt(AttConst.STATE_INVINCIBLE, 1);
  const replies = recordHurts();
  // Each on its threshold or just beyond it. The own soldier, the unknown id and the invincible one draw nothing.
  const taken = fixDraws(0.76, 0.75, 0.25, 0.26, 0.1, 0.26, 0.25);
  // With evasion at 0.25 the limit is 0.75: 0.76 misses and 0.75 hits. The critical chance is 0.5
  // - 0.25 = 0.25, so 0.25 is critical and 0.26 is not. The critical hit adds a tenth: 200 becomes
  // 220.
  hit(1, skill, [1001, 100_001, 7, 100_002, 100_003, 100_004]);
  expect(replies).toEqual([
    [
      [100_001, MISS, 0, 0],
      [100_002, IMMUNE, 0, 0],
      [100_003, BAO_JI, 220, 220],
      [100_004, HP, 200, 200],
    ],
  ]);
  // One draw for the miss and three for each of the two hits make 7. The stun chance is 0.5 - 0.25
  // = 0.25 too: 0.26 leaves 100_003 free to move, and 0.25 stuns 100_004.
  expect([taken(), unit(100_003).canMove, unit(100_004).canMove]).toEqual([7, true, false]);
});

it('works damage out from the start of the cast and the learned level, and cuts it at hit points and shield', async () => {
  await rulesField({ skills: { [STRIKE]: { ...PLAIN_SKILL, calc_type: 2, lv_damage_percent: 2500 } } });
  Object.assign(unit(1).getSkillVo(STRIKE) ?? {}, { hasStudyLv: 3 });
  unit(1).setAtt(AttConst.ATTR_INTELLECT_INC, 5000);
  Object.assign(unit(100_001), { hp: 120, shield: 30 });
  // So great a defence pushes the exact damage far below 1, which shows the lower bound of 1.
  unit(100_002).setAtt(AttConst.ATTR_INTELLECT, 1e9);
  const replies = recordHurts();
  const request = startCast(1, STRIKE);
  // Changed after the cast began. The damage of 540 below shows that the snapshot is used and not
  // this value.
  unit(1).setAtt(AttConst.ATTR_INTELLECT, 1);
  request([100_001, 100_002]);
  // 600 x 600 / 1000 x 1.5
  expect(replies[0]).toEqual([
    [100_001, HP, 150, 540],
    [100_002, HP, 1, 1],
  ]);
  // The 150 dealt are the 120 hit points and the shield of 30 together, so nothing is left.
  expect(unit(100_001).isDead).toBe(true);
});

it('lets the confused strike their own, and the dead land skills but no default attacks', async () => {
  await rulesField();
  const soldier = unit(1001);
  // Gives the soldier the general's skills. Without them neither of its casts would find a skill.
  soldier.skillList = [...unit(1).skillList];
  soldier.setAtt(AttConst.STATE_CHAOS, 1);
  soldier.hp = 0;
  const replies = recordHurts();
  hit(1001, JAB, [2]);
  hit(1001, STRIKE, [1002]);
  // 1002 was not given the skill, so this cast gets no reply at all, not even an empty one.
  hit(1002, STRIKE, [2]);
  expect(replies).toEqual([[[1002, HP, 200, 200]]]);
});

it('answers a nested cast first and at once, even inside the handler of a message', async () => {
  await rulesField({
    skills: { [STRIKE]: { ...PLAIN_SKILL, att_mater_buff: [1] } },
    buffs: { 1: attrBuff(AttConst.ATTR_MP_NOW, -10, { effect_time: 0 }) },
  });
  const socket = SocketProxy.getInstance();
  const replies = recordHurts();
  let seen: number[] = [];
  // The buff of the strike takes 10 mana from unit 1 in the middle of its cast. That sets off the
  // jab of unit 2, whose reply therefore comes before the strike's own.
  unit(1).once(LivethingVo.MP_CHANGE, () => hit(2, JAB, [1001, 1002]), replies);
  socket.addMsgListener(M_CITY_MAP_DEF_GENERAL, () => {
    hit(1, STRIKE, [2, 100_001]);
    // Read straight after the cast, still inside the handler: both units have already dropped from
    // 1000 to 800.
    seen = [1001, 2].map((id) => unit(id).hp);
  });
  socket.receiveMsg(M_CITY_MAP_DEF_GENERAL.MSG, M_CITY_MAP_DEF_GENERAL.of());
  expect(replies.map((reply) => reply.map(([id]) => id))).toEqual([
    [1001, 1002],
    [2, 100_001],
  ]);
  expect(seen).toEqual([800, 800]);
});

it('takes mana for skills only, and lets only a general’s hit points fly', async () => {
  const skills = { [STRIKE]: { ...PLAIN_SKILL, cost_value: 150 }, [JAB]: { cost_value: 150 } };
  await rulesField({ skills });
  const server = SimulateServerFightController.getInstance();
  const mana = [JAB, STRIKE, STRIKE].map((skill) => {
    server.calcCost(skill, unit(1));
    return unit(1).mp;
  });
  // The default attack is free although its config names a cost of 150. The skill then takes 200
  // to 50, and the second one stops at 0 instead of -100.
  expect(mana).toEqual([200, 50, 0]);
  const numbers = recordHurts(M_SEE_FLY_HURT);
  for (const [id, hp] of [
    [1, 700],
    [1, 700],
    [1001, 700],
    [1, 750],
  ]) {
    server.updateAtt(id, [attrOf(AttConst.ATTR_HP_NOW, hp)]);
  }
  // From 1000 to 700 gives 300, the repeated 700 gives nothing, the soldier gives nothing, and 700
  // to 750 gives a healing of 50.
  expect(numbers).toEqual([[[1, HP, 300, 0]], [[1, ADD_HP, 50, 0]]]);
});

it.each([
  [1, 2, [true, true, false, false]],
  [2, 1, [false, false, true, true]],
  [1, 1, [false, false, false, false]],
])('buffs the side whose formation counters the other: %i against %i', async (own, other, buffed) => {
  await stillField({ attack: { formation: own }, defense: { formation: other } });
  // Formation 1 is the one that counters in both of the first two rows, so its buff is looked for
  // whichever side has it.
  const buffId = FormationManager.getInstance().getFormationLvlUpConfig(1, 1)?.exRestraintBuffId ?? 0;
  expect([1, 1001, 2, 100_001].map((id) => unit(id).buffDic.has(buffId))).toEqual(buffed);
});

it('keeps a snapshot through the tick in which its player ends, and no longer', async () => {
  await rulesField();
  const fight = FightManager.getInstance();
  const key = fight.nextCalcAttKey();
  fight.setUseSkillAtt(key, unit(1));
  fight.releaseUseSkillAtt(key);
  tick();
  // Already released, but still found after one tick, so a hit worked out late in that tick can
  // use it.
  expect(fight.getUseSkillAtt(key)?.caster).toBe(unit(1));
  tick();
  expect(fight.getUseSkillAtt(key)).toBeUndefined();
});

it('logs one round, and nothing in a release build', async () => {
  await rulesField();
  const log = FightLogManager.getInstance();
  hit(1, STRIKE, [2]);
  expect(log.getLogList(FightLogType.SKILL).map(({ content }) => content.split('\n').slice(0, 4))).toEqual([
    [`攻擊者:左方-武將 攻擊者ID:1 使用技能:${STRIKE}`, '目標:2 生命:1000/1000', '目標:2 護盾:0/0', '闪避判断-->否'],
  ]);
  await rulesField();
  // Switched off only after the field was built, so the entry with the starting attributes is
  // still written and is the only one expected.
  vi.spyOn(Debug, 'IS_DEBUG', 'get').mockReturnValue(false);
  hit(1, STRIKE, [2]);
  expect(log.allLogList.map(({ type }) => type)).toEqual([FightLogType.FightInitAttr]);
});
