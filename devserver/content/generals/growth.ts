/*
 * Turns the roster's templates into the table rows that price a general's growth, from steps and
 * awakening to quality and break-through. The rows per general come from `byTid` over a filtered
 * template list, so a row's key is the template's tid, and evolved forms take part unless the
 * filter compares `tid` with `baseTid`. It is all computed once, as the module loads.
 */
import { UpdateAttrConst } from '#protocol';
import { debrisTid } from '../items/debris';
import { evolvedTid, templates } from './roster';
import { byTid, type GeneralCost, green, levels, MATERIAL, type Rows } from './rows';
import { awakenSkillOf, STEP_SKILLS } from './skills';

const VIOLET = 4;
/**
 * Must stay the colour for which the roster makes evolved templates, since `qualityRows` points
 * orange generals at `evolvedTid`.
 */
const ORANGE = 5;
/**
 * Both the number of quality steps and the one that evolves: steps 1 and 2 keep 1056, step 3
 * yields 2056.
 */
const QUALITY_STEPS = 3;

export const fromColor = (color: number) => templates.filter((template) => template.color >= color);

/** What all attributes rise by, in hundredths of a per cent, as a line of a description. */
const riseOf = (attr_persent: number) => ({ attr_persent, dex: [`全屬性提升${green(`${attr_persent / 100}%`)}`] });

/** The one general who cannot step up at all. */
const PEASANT = 1046;

/**
 * Two steps for each point of colour: colour 4 gets 8, colour 6 gets 12. A skill comes with every
 * fourth step: step 8 reads index 1, while step 5 reads index 0.25, finds nothing and falls back
 * to 0.
 */
export const stepRows: Rows<'generals_upgrade'> = byTid(
  templates.filter(({ tid }) => tid !== PEASANT),
  ({ color }) => ({
    generals_upgrade: levels(1, 2 * color).map((step) => ({
      step,
      items: [[MATERIAL.step, 2 * step]],
      limit_awake: color >= VIOLET ? Math.floor(step / 4) : 0,
      skill_id: STEP_SKILLS[step / 4 - 1] ?? 0,
    })),
  }),
);

/** From the second star a general of the same colour is consumed as well, from the fourth a copy too. */
export const awakenRows: Rows<'general_awake'> = byTid(fromColor(VIOLET), (template) => ({
  general_awake: levels(1, 6).map((awake) => ({
    awake,
    skill_id: awake === 3 ? awakenSkillOf(template) : 0,
    ...riseOf(800),
    awake_cost1: [[debrisTid(template.baseTid), 10 * awake]],
    awake_cost2: [
      ...(awake >= 2 ? [oneGeneral(0)] : []),
      ...(awake >= 4 && template.tid === template.baseTid ? [oneGeneral(template.tid)] : []),
    ],
  })),
}));

/**
 * A declaration rather than a constant, because `awakenRows` above calls it while the module is
 * still loading.
 */
function oneGeneral(tid: number): GeneralCost {
  return [tid, 0, 0, 1];
}

/**
 * Keyed by the debris, not by the general; evolved forms are dropped because they have none.
 */
export const standInRows: Rows<'awake_debris'> = Object.fromEntries(
  fromColor(ORANGE)
    .filter(({ tid, baseTid }) => tid === baseTid)
    .map(({ tid, color }) => [
      debrisTid(tid),
      { debris: color === ORANGE ? MATERIAL.anyOrangeDebris : MATERIAL.anyRedDebris },
    ]),
);

/** The last step turns an orange general red. */
export const qualityRows: Rows<'general_evolution'> = byTid(
  fromColor(ORANGE).filter(({ tid, baseTid }) => tid === baseTid),
  ({ tid, color }) => ({
    general_evolution: levels(1, QUALITY_STEPS).map((evolution) => ({
      evolution,
      evolution_id: color === ORANGE && evolution === QUALITY_STEPS ? evolvedTid(tid) : tid,
      ...riseOf(1000),
      skill_id: [],
      evolution_cost1: [[MATERIAL.quality, 5 * evolution]],
      evolution_cost2: [oneGeneral(0)],
    })),
  }),
);

/**
 * `level` feeds both tables below, so they agree on when a skill opens. Keep the levels distinct
 * and within 1 to 12, or `find` never reaches the skill. The ids also name icons in `growthArt`.
 */
const BREAK_THROUGH_SKILLS = [
  { id: 2701, level: 1, name: '強身', of: '生命', key: UpdateAttrConst.HP_MAX, value: 200 },
  { id: 2702, level: 3, name: '神力', of: '武力', key: UpdateAttrConst.FORCE, value: 20 },
  { id: 2703, level: 6, name: '明悟', of: '智力', key: UpdateAttrConst.INTELLECT, value: 20 },
  { id: 2704, level: 9, name: '將略', of: '統帥', key: UpdateAttrConst.COMMANDER, value: 20 },
];

export const breakThroughRows: Rows<'generals_tupo'> = byTid(fromColor(VIOLET), () => ({
  generals_tupo: levels(1, 12).map((lv) => ({
    lv,
    materials: [[MATERIAL.breakThrough, 3 * lv]],
    skill: BREAK_THROUGH_SKILLS.find(({ level }) => level === lv)?.id ?? 0,
  })),
}));

/**
 * `show_num` and `lvl_attr` share one `value`, so the number shown is the number in the attribute.
 */
export const breakThroughSkillRows: Rows<'tupo_skill'> = Object.fromEntries(
  BREAK_THROUGH_SKILLS.map(({ id, level, name, of, key, value }) => [
    id,
    {
      name,
      tupo_lvl: level,
      item: MATERIAL.silver,
      num: 20_000,
      dec: `${of}提升{0}`,
      num_type: 0,
      base_num: 0,
      show_num: value,
      lvl_attr: [{ key, value }],
    },
  ]),
);
