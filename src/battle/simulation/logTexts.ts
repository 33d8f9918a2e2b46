import { languageTexts } from '#ui/util/languageTexts';

/** The language table's pieces of the battle log's lines. */
export const word = languageTexts({
  battleTime: [100761],
  caster: 100762,
  attacker: 100837,
  defender: 100838,
  general: 100839,
  soldier: 100840,
  unitAndSkill: [100841, 100842],
  targetHp: [100770, 100843],
  targetShield: [100770, 100844],
  critDamage: [100845],
  stun: 100846,
  byDefaultAttack: 100847,
  bySkill: 100848,
  stunRoll: [100849, 100850, 100851, 100852],
});
