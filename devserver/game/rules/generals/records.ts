/*
 * Turns a general's state into the records that the client gets, and works out the limits and next
 * steps shown in them. Growth rows are looked up by his current progress; where a next row exists,
 * the gain is asked for with that one field raised by one. Nothing here assigns to the general, so
 * the same code serves owned generals, previews and other players' samples. What he wears has to
 * be passed in by the caller.
 */
import type { PlainFields } from '#core/codec/index';
import type { GeneralInfoSocketVo, GeneralPreInfoSocketVo } from '#protocol';
import { fetters, officerRows } from '../../../content/generals/bonds';
import { awakenRows, breakThroughRows, stepRows } from '../../../content/generals/growth';
import { generalRows } from '../../../content/generals/templates';
import { type Attribute, attributesOf, gainsOf, MAIN_KEYS, powerOf, withShownKeys } from './attributes';
import { baseTidOf, type General, type SlotKind } from './General';
import type { Worn } from './outfit';

/** What other features hang on a general. */
interface Trappings {
  outfit?: readonly Attribute[];
  worn?: Worn;
}

/** What it takes to leave that level. */
export const expToLeave = (level: number) => 80 + 20 * level ** 2;

/**
 * A template of color 4 may reach level 30 + 40 = 70.
 */
export const levelCapOf = ({ tid }: General) => 30 + 10 * generalRows[tid].color;

/** From level 60 every twenty levels ask for one more star, of those who can gain any. */
export const awakenNeeded = ({ tid, level }: General) =>
  awakenRows[tid] ? Math.max(Math.floor(level / 20) - 2, 0) : 0;

// The row that is to be reached next; nothing at the top.
export const nextStep = ({ tid, step }: General) => stepRows[tid]?.generals_upgrade.at(step);
/**
 * Progress doubles as the index: at `awaken` 2 the third row is next. Past the last row, or for a
 * template without rows, the result is undefined.
 */
export const nextAwakening = ({ tid, awaken }: General) => awakenRows[tid]?.general_awake.at(awaken);
export const nextRank = ({ tid, rank }: General) => officerRows[tid]?.general_officer.at(rank);
export const nextBreakThrough = (general: General) =>
  breakThroughRows[general.tid]?.generals_tupo.at(general.breakThrough);

/** At the top the client still lists the attributes, and knows by negative gains that nothing follows. */
const NO_GAINS = MAIN_KEYS.map((key) => ({ key, value: -1 }));

/**
 * The check comes first because a step beyond the last row has no gains to compute.
 */
export const stepGains = (general: General) =>
  nextStep(general) ? gainsOf(general, { step: general.step + 1 }) : NO_GAINS;
export const awakenGains = (general: General) =>
  nextAwakening(general) ? gainsOf(general, { awaken: general.awaken + 1 }) : NO_GAINS;
/**
 * Unlike its neighbours it gives an empty list at the top, not the negative gains.
 */
export const rankGains = (general: General) => (nextRank(general) ? gainsOf(general, { rank: general.rank + 1 }) : []);
export const breakThroughGains = (general: General) =>
  nextBreakThrough(general) ? gainsOf(general, { breakThrough: general.breakThrough + 1 }) : NO_GAINS;

/**
 * Matched by the base template, so a second copy with an id of its own belongs to the same fetters
 * as the first.
 */
export const fettersOf = (general: General) => fetters.filter(({ generals }) => generals.includes(baseTidOf(general)));

/**
 * The array index is the slot's position on the wire. With three slots and `inUse` at 1, `flagUse`
 * comes out as 0, 1, 0.
 */
export const slotRecords = (general: General, kind: SlotKind) =>
  general[kind].map(({ id, level, refine }, pos) => {
    return { pos, id, level, train: refine, flagUse: Number(pos === general.inUse[kind]) };
  });

export function fullRecord(general: General, { outfit, worn = [] }: Trappings = {}) {
  const { id, tid, level, exp } = general;
  // Without an `outfit` the power is that of the bare general, so pass it wherever the player's
  // real numbers are meant.
  const attributes = attributesOf(general, outfit);
  // The record's names do not match the general's: `step` carries his rank, `upgrade` his step and
  // `stepExp` his merit. Pairing fields by name would mix up two kinds of progress.
  return {
    id,
    tid,
    level,
    exp,
    expMax: expToLeave(level),
    power: powerOf(attributes),
    loyalty: 100,
    position: 0,
    step: general.rank,
    stepExp: general.merit,
    upgrade: general.step,
    awake: general.awaken,
    upQualityStep: general.quality,
    tupoLv: general.breakThrough,
    counsellorLv: general.adviser,
    useNum: general.pills,
    generalLevelLimit: levelCapOf(general),
    generalLevelUpLimit: awakenNeeded(general),
    equipList: worn,
    attrList: withShownKeys(attributes),
    // Also those not reached yet, which the client shows locked.
    skillList: generalRows[tid].skills,
    troopList: slotRecords(general, 'troops'),
    formationList: slotRecords(general, 'formations'),
    upgradeList: stepGains(general),
    awakeAttrList: awakenGains(general),
    officerAttrList: rankGains(general),
    tupoAttrList: breakThroughGains(general),
    jbInfo: fettersOf(general).map(({ id }) => ({ jbId: id, level: general.fetters[id] ?? -1 })),
    tuopSkillList: Object.entries(general.skills).map(([id, level]) => ({ skillId: Number(id), level })),
  } satisfies PlainFields<GeneralInfoSocketVo>;
}

/**
 * The power here leaves out whatever is worn, since no outfit can be passed in.
 */
export function lightRecord(general: General): PlainFields<GeneralPreInfoSocketVo> {
  const { id, tid, level, step, awaken, quality } = general;
  return { id, tid, level, upgrade: step, awake: awaken, upQuality: quality, power: powerOf(attributesOf(general)) };
}
