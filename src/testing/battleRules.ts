// For the tests of the battle's rules: a still field with round numbers, and table rows of the test's own.
import { vi } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { FightManager } from '#battle/FightManager';
import type { LivethingVo } from '#battle/field/LivethingVo';
import { SceneManager } from '#battle/SceneManager';
import { SeedRandom } from '#battle/SeedRandom';
import { raw } from '#core/config/raw';
import { SocketProxy } from '#core/net/SocketProxy';
import { SkillConfigVo } from '#generals/data/skills/SkillConfigVo';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { masterTables, type TableRow } from '#generals/data/tables';
import { C_CAL_SKILL, C_USE_SKILL } from '#protocol';
import { prepareBattle, type SampleSide, stillField } from './battle';

export type SkillRow = Partial<TableRow<'skill'>>;

/** A default attack and a skill that both generals have. Either does 200 damage to anyone. */
export const JAB = 90_001;
export const STRIKE = 90_002;
/** Strikes its target at once. */
export const PLAIN_SKILL: SkillRow = { skill_type: 1, expression_id: 1000, calc_type: 1, damage_percent: 10_000 };

/** Nobody evades, strikes critically or stuns. */
const EVEN = {
  [AttConst.ATTR_HP_MAX]: 1000,
  [AttConst.ATTR_HP_NOW]: 1000,
  [AttConst.ATTR_FORCE]: 400,
  [AttConst.ATTR_INTELLECT]: 400,
  [AttConst.ATTR_EVADE]: 0,
  [AttConst.ATTR_CRIT]: 0,
};

export interface RulesField {
  /** By id, beside the sample's. */
  skills?: Record<number, SkillRow>;
  /** The whole buff table. */
  buffs?: Record<number, object>;
  attack?: SampleSide;
  defense?: SampleSide;
}

/** A running fight of two generals with 200 mana and four soldiers each; everyone has 1000 hit points. */
export async function rulesField({ skills, buffs = {}, attack = {}, defense = {} }: RulesField = {}): Promise<void> {
  await prepareBattle();
  FightManager.configDataProxy.parseBuffConfigData(buffs);
  const rows = { [JAB]: { ...PLAIN_SKILL, skill_type: 0 }, [STRIKE]: PLAIN_SKILL, ...skills };
  const own = new Map(
    [...raw.byId(raw.record(masterTables.skill))(rows)].map(([id, row]) => [
      id,
      new SkillConfigVo().parseConfigData(id, row),
    ]),
  );
  const table = SkillManager.getInstance();
  table.getSkillConfigVo = (id) => own.get(id) ?? SkillManager.prototype.getSkillConfigVo.call(table, id);
  const sideOf = (side: SampleSide): SampleSide => ({
    soldiers: 4,
    formation: 1,
    skills: [JAB, STRIKE],
    ...side,
    attrs: { ...EVEN, ...side.attrs },
    soldierAttrs: { ...EVEN, ...side.soldierAttrs },
  });
  await stillField({ attack: sideOf(attack), defense: sideOf(defense) });
}

/** A row of the buff table that adds to an attribute for ten ticks, and stacks three times. */
export function attrBuff(key: number, value: number, more: object = {}): object {
  const effect = { effect_type: value < 0 ? 2 : 1, effect_att_type: key, effect_att_val: Math.abs(value) };
  return { type: 1, effect_time: 330, max_add_num: 3, reset: 1, ...effect, ...more };
}

export function stateBuff(state: number, more: object = {}): object {
  return attrBuff(state, 1, { effect_type: 3, ...more });
}

export function unit(id: number): LivethingVo {
  const record = SceneManager.getInstance().getLivethingVo(id);
  if (!record) throw new Error(`No unit has the id ${id}`);
  return record;
}

/** Starts a cast as an attack player would, and gives the way to send its hit requests. */
export function startCast(id: number, skill: number, chance = 0.5) {
  const fight = FightManager.getInstance();
  const socket = SocketProxy.getInstance();
  const calcAttKey = fight.nextCalcAttKey();
  fight.setUseSkillAtt(calcAttKey, unit(id));
  socket.send(C_USE_SKILL.of({ id, skill, calcAttKey }));
  const probability = Math.round(chance * 1e8);
  return (targetIdList: number[], castBuff = 1) => {
    socket.send(C_CAL_SKILL.of({ id, skill, posX: 0, posY: 0, probability, castBuff, calcAttKey, targetIdList }));
  };
}

/** A cast with one hit request. */
export function hit(id: number, skill: number, targetIds: number[], chance?: number): void {
  startCast(id, skill, chance)(targetIds);
}

/** The next draws, and 0.5 after them. The function that it gives tells how many were taken. */
export function fixDraws(...draws: number[]): () => number {
  const { mock } = vi
    .spyOn(SeedRandom, 'random')
    .mockClear()
    .mockImplementation(() => draws.shift() ?? 0.5);
  return () => mock.calls.length;
}
