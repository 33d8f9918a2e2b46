/*
 * Builds the start message of a fight from a few optional settings. `sampleFight` fills in the
 * values for the whole battle and calls `lineUp` for each side, which combines the general's
 * template with the attribute tables below. The templates come from `MasterManager`, so their
 * configuration must be loaded before the first call.
 */
import { MasterManager } from '#generals/data/MasterManager';
import { BattlePreDataSocketVo, M_BATTLE_ROUND_START, PrepFightBattleConst } from '#protocol';
import { AttConst } from '../AttConst';

type Attrs = Record<number, number>;

/** One side of a sample fight. What is left out comes from the general's template. */
export interface SampleSide {
  tid?: number;
  troop?: number;
  formation?: number;
  /**
   * Sets both the full and the present number of soldiers, 40 if left out.
   */
  soldiers?: number;
  /** Skill ids, all at level 1. */
  skills?: readonly number[];
  /**
   * Unlike `skills`, these do not fall back on the template: left out, there are none.
   */
  passives?: readonly number[];
  /**
   * Travels in the message itself, beside the two armies and not inside one; 0 if left out.
   */
  adviserSkill?: number;
  /** By key, over the sample's own. */
  attrs?: Attrs;
  soldierAttrs?: Attrs;
}

export interface SampleFight {
  seed?: number;
  round?: number;
  cityType?: number;
  /** A `ReviewSide`. */
  isReview?: number;
  attack?: SampleSide;
  defense?: SampleSide;
}

const ATTACKER_TID = 1001;
const DEFENDER_TID = 1002;
const CITY_ID = 101;
const SOLDIERS = 40;

/**
 * Shared by generals and soldiers. Both tables spread it first, so an entry of their own with the
 * same key would win.
 */
const EVERYONE: Attrs = {
  [AttConst.ATTR_HIT]: 10_000,
  [AttConst.ATTR_SKILL_HIT]: 10_000,
  [AttConst.ATTR_EVADE]: 500,
  [AttConst.ATTR_CRIT]: 1000,
  [AttConst.ATTR_CRIT_DAMAGE]: 5000,
  [AttConst.ATTR_ATT_SPEED]: 10_000,
};

const GENERAL: Attrs = {
  ...EVERYONE,
  [AttConst.ATTR_HP_MAX]: 6000,
  [AttConst.ATTR_HP_NOW]: 6000,
  [AttConst.ATTR_MP_MAX]: 200,
  [AttConst.ATTR_MP_NOW]: 200,
  [AttConst.ATTR_FORCE]: 400,
  [AttConst.ATTR_INTELLECT]: 400,
  [AttConst.ATTR_COMMANDER]: 400,
  [AttConst.ATTR_SPEED]: 60,
};

const SOLDIER: Attrs = {
  ...EVERYONE,
  [AttConst.ATTR_HP_MAX]: 300,
  [AttConst.ATTR_HP_NOW]: 300,
  [AttConst.ATTR_FORCE]: 120,
  [AttConst.ATTR_INTELLECT]: 60,
  [AttConst.ATTR_SPEED]: 72,
};

/**
 * Object keys are strings, hence `Number`. Whole-number keys are listed in ascending order, so the
 * order of the spreads decides which value wins but not the order of the list.
 */
const attrList = (attrs: Attrs) => Object.entries(attrs).map(([key, value]) => ({ key: Number(key), value }));

function lineUp(side: SampleSide, defaultTid: number): BattlePreDataSocketVo {
  const { tid = defaultTid, soldiers = SOLDIERS } = side;
  const template = MasterManager.getInstance().getMasterConfigVo(tid);
  // Without a template there is no formation, troop or skill list to fall back on, so an unknown
  // id fails here by name.
  if (!template) throw new Error(`No general has the template ${tid}`);
  const army = { [AttConst.ATTR_ARMY_MAX]: soldiers, [AttConst.ATTR_ARMY_NOW]: soldiers };
  // Later spreads win, so a side's own attributes override even the soldier count: `soldiers: 4`
  // with `ATTR_ARMY_NOW` at 2 gives 4 at most and 2 present. An empty `skills` list means no
  // skills, since `??` replaces only null and undefined.
  return BattlePreDataSocketVo.of({
    tid,
    formation: { id: side.formation ?? template.curFormationId, level: 1, train: 1 },
    troop: { id: side.troop ?? template.curTroopId, level: 1 },
    skillList: (side.skills ?? template.skillList.map(({ id }) => id)).map((id) => ({ tid: id, lvl: 1 })),
    passiveSkill: (side.passives ?? []).map((skillId) => ({ skillId, level: 1 })),
    attrList: attrList({ ...GENERAL, ...army, ...side.attrs }),
    soldierAttrList: attrList({ ...SOLDIER, ...side.soldierAttrs }),
  });
}

/** The start message of an even fight that no server knows of, for the developers' screens and for tests. */
export function sampleFight(fight: SampleFight = {}): M_BATTLE_ROUND_START {
  const { attack = {}, defense = {} } = fight;
  return M_BATTLE_ROUND_START.of({
    randomSeed: fight.seed ?? 1,
    attack: lineUp(attack, ATTACKER_TID),
    defense: lineUp(defense, DEFENDER_TID),
    cityId: CITY_ID,
    cityType: fight.cityType ?? PrepFightBattleConst.BATTLE_TYPE_NOMAL,
    attCounsellorSkillId: attack.adviserSkill ?? 0,
    defCounsellorSkillId: defense.adviserSkill ?? 0,
    round: fight.round ?? 1,
    isReview: fight.isReview ?? 0,
  });
}
