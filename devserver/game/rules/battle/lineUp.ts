// Turns fighters into the records of the selection (20001) and of a round's start (20003).
import type { PlainFields } from '#core/codec/index';
import { AttConst, type BattleMasterDataSocketVo, type BattlePreDataSocketVo, M_BATTLE_ROUND_START } from '#protocol';
import { officerRows } from '../../../content/generals/bonds';
import { awakenRows, stepRows } from '../../../content/generals/growth';
import { LIMITS } from '../../../content/generals/params';
import { skillRows } from '../../../content/generals/skills';
import { generalRows } from '../../../content/generals/templates';
import { troopKinds, troopRows } from '../../../content/generals/troops';
import { type Attribute, valueIn, withShownKeys } from '../generals/attributes';
import type { General, SlotKind } from '../generals/General';
import { slotRecords } from '../generals/records';
import { type Fighter, strengthOf } from './Fighter';

/**
 * The number one as a ratio in ten-thousandths: a `damage_percent` of 1000 divided by it adds 0.1.
 */
const WHOLE = 10_000;
/** Pixels a second. */
const SPEED = { general: 70, foot: 72, horse: 100 };
/** A soldier's values as shares of his general's command. */
const SOLDIER = { hp: 1.3, force: 0.48, intellect: 0.5 };
/** What soldiers gain against the troop that theirs counters. */
const COUNTER_BONUS = 0.2;

/** What no growth changes. */
const COMMON = {
  [AttConst.ATTR_CRIT_DAMAGE]: 5000,
  [AttConst.ATTR_SKILL_HIT]: WHOLE,
  [AttConst.ATTR_SKILL_CRIT_DAMAGE]: 5000,
  [AttConst.ATTR_ATT_SPEED]: WHOLE,
};

/**
 * `Object.entries` turns the numeric keys into strings, so they are turned back. Values are
 * rounded here because shares of a command are seldom whole.
 */
const listOf = (values: Record<number, number>): Attribute[] =>
  Object.entries(values).map(([key, value]) => ({ key: Number(key), value: Math.round(value) }));

/**
 * `general.inUse` holds a place among the records of that kind, not an id; the id is read from the
 * record found there.
 */
const inUse = (general: General, kind: SlotKind) => slotRecords(general, kind)[general.inUse[kind]];

/**
 * `reached` counts rows, not skills. A row without a skill has the id 0 and is dropped: ids 0, 7,
 * 9 with `reached` 2 give only 7. A general without rows gets an empty list.
 */
const skillsUpTo = (rows: readonly { skill_id: number }[] = [], reached: number) =>
  rows.slice(0, reached).flatMap(({ skill_id }) => skill_id || []);

/**
 * The current values come from `strengthOf`, so a general who has fought enters his next round
 * with what the last report left him.
 */
function generalAttributes(fighter: Fighter): Attribute[] {
  const { hp, mp, soldiers } = strengthOf(fighter);
  const now = { [AttConst.ATTR_HP_NOW]: hp, [AttConst.ATTR_MP_NOW]: mp, [AttConst.ATTR_ARMY_NOW]: soldiers };
  return withShownKeys([
    ...fighter.attributes(),
    ...listOf({ ...COMMON, ...now, [AttConst.ATTR_SPEED]: SPEED.general }),
  ]);
}

function soldierAttributes(fighter: Fighter, opponent: Fighter): Attribute[] {
  const { general } = fighter;
  // The id serves two tables: `troopRows` by id, and `troopKinds` by place, where id 1 is the
  // first entry.
  const troopId = inUse(general, 'troops').id;
  const command = valueIn(fighter.attributes(), AttConst.ATTR_COMMANDER);
  const counters = troopRows[troopId].restraint.includes(inUse(opponent.general, 'troops').id);
  // The counter bonus is the starting sum, and each officer skill up to the general's rank adds
  // its share. With the counter and one skill of 1000 the bonus is 0.3, so a command of 100 gives
  // a force of 62. Hit points and intellect get none of it.
  const bonus = skillsUpTo(officerRows[general.tid]?.general_officer, general.rank).reduce(
    (sum, id) => sum + skillRows[id].damage_percent / WHOLE,
    counters ? COUNTER_BONUS : 0,
  );
  // Rounded up once and used for both maximum and current value, so soldiers start unhurt: a
  // command of 125 gives 163.
  const hp = Math.ceil(command * SOLDIER.hp);
  return withShownKeys(
    listOf({
      ...COMMON,
      [AttConst.ATTR_HP_MAX]: hp,
      [AttConst.ATTR_FORCE]: command * SOLDIER.force * (1 + bonus),
      [AttConst.ATTR_INTELLECT]: command * SOLDIER.intellect,
      [AttConst.ATTR_COMMANDER]: 0,
      [AttConst.ATTR_MP_MAX]: 0,
      [AttConst.ATTR_ARMY_MAX]: 0,
      [AttConst.ATTR_HP_NOW]: hp,
      [AttConst.ATTR_ARMY_NOW]: 0,
      [AttConst.ATTR_MP_NOW]: 0,
      [AttConst.ATTR_CRIT]: 500,
      [AttConst.ATTR_HIT]: WHOLE,
      [AttConst.ATTR_EVADE]: 200,
      [AttConst.ATTR_SPEED]: troopKinds[troopId - 1].isMounted ? SPEED.horse : SPEED.foot,
    }),
  );
}

function recordOf(fighter: Fighter) {
  const { general, tid } = fighter;
  const slots = { formation: inUse(general, 'formations'), troop: inUse(general, 'troops') };
  return { generalId: general.id, tid, ...slots, attrList: generalAttributes(fighter) };
}

/**
 * The fallen stay in the selection, marked with 0.
 */
export const selectionRecordOf = (fighter: Fighter): PlainFields<BattleMasterDataSocketVo> => ({
  ...recordOf(fighter),
  isAlive: Number(fighter.isAlive),
});

/**
 * The opponent matters only to the soldiers, whose force depends on the troop they face.
 */
function lineUpOf(fighter: Fighter, opponent: Fighter): PlainFields<BattlePreDataSocketVo> {
  const { tid, level, step, awaken, quality } = fighter.general;
  const passives = [
    ...skillsUpTo(stepRows[tid]?.generals_upgrade, step),
    ...skillsUpTo(awakenRows[tid]?.general_awake, awaken),
  ];
  // Each skill is listed even before it is open: its `lvl` is 1 once the general's level reaches
  // the limit for that slot, otherwise 0.
  return {
    ...recordOf(fighter),
    skillList: generalRows[tid].skills.map((id, slot) => ({ tid: id, lvl: Number(level >= LIMITS.skillLevels[slot]) })),
    passiveSkill: passives.map((skillId) => ({ skillId, level: 1 })),
    soldierAttrList: soldierAttributes(fighter, opponent),
    equipList: fighter.worn,
    upgrade: step,
    awake: awaken,
    upQuality: quality,
  };
}

type StartFields = PlainFields<M_BATTLE_ROUND_START>;
/**
 * Callers must name the battle and the seed; the rest may be left out.
 */
type RoundFields = Pick<StartFields, 'cityType' | 'cityId' | 'randomSeed'> & Partial<StartFields>;

/** The start of a fight between two generals. For a replay, `fields` has `isReview`. */
export function roundStartOf(attacker: Fighter, defender: Fighter, fields: RoundFields): M_BATTLE_ROUND_START {
  // Each side is built against the other, since a counter may hold in one direction only.
  const sides = { attack: lineUpOf(attacker, defender), defense: lineUpOf(defender, attacker) };
  // The order of the spreads counts: `fields` may replace the default round, but never the two
  // line-ups.
  return M_BATTLE_ROUND_START.of({ round: 1, ...fields, ...sides });
}
