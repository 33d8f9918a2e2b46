/*
 * Derives a general's attributes and fighting power from his stored state and the content tables.
 * Talents grow with level and per cents, the flat parts are listed after them, and everything is
 * summed by key; `powerOf` then weighs the sums. `gainsOf` runs the same formula on two states, so
 * announced gains cannot drift from real ones. Nothing here alters the general or sends a message.
 */
import { AttConst } from '#protocol';
import { FETTER_PERCENT, fetters } from '../../../content/generals/bonds';
import { awakenRows, breakThroughSkillRows, qualityRows } from '../../../content/generals/growth';
import { generalRows } from '../../../content/generals/templates';
import { refineRows } from '../../../content/generals/troops';
import { baseTidOf, type General, type Slot, type SlotKind } from './General';

export interface Attribute {
  key: number;
  value: number;
}

const { ATTR_HP_MAX: HP, ATTR_FORCE: FORCE, ATTR_INTELLECT: INTELLECT, ATTR_COMMANDER: COMMAND } = AttConst;

/** The last three are in hundredths of a per cent. */
export const KEY = {
  hp: HP,
  force: FORCE,
  intellect: INTELLECT,
  marshal: COMMAND,
  mp: AttConst.ATTR_MP_MAX,
  soldierNum: AttConst.ATTR_ARMY_MAX,
  hit: AttConst.ATTR_HIT,
  evade: AttConst.ATTR_EVADE,
  crit: AttConst.ATTR_CRIT,
} as const;

/** Those that growth raises, and that have a shown key as well. */
export const MAIN_KEYS: readonly number[] = [HP, FORCE, INTELLECT, COMMAND];
/**
 * Measured on life alone but added to all four main keys, so their shown keys must lie at the same
 * distance.
 */
const SHOWN = AttConst.ATTR_SHOW_HP_MAX - HP;

/** In hundredths of a per cent, as the tables' `attr_persent`. */
const RISE = { level: 600, step: 400, breakThrough: 300 };
/**
 * One whole in hundredths of a per cent: a rise of 400 divided by this is 0.04.
 */
const WHOLE = 10_000;

/** The fighting power of one point; 1 for a key without an entry. */
const POWER: Record<number, number> = { [HP]: 2, [FORCE]: 16, [INTELLECT]: 16, [COMMAND]: 16, [KEY.hit]: 0 };

/** So many points of an attribute; a point of life is worth less. */
export const points = (key: number, count: number): Attribute => ({ key, value: count * (key === HP ? 10 : 1) });
export const pointsInAll = (count: number) => MAIN_KEYS.map((key) => points(key, count));
/**
 * A key that is not in the list counts as 0, so `gainsOf` can subtract without checking.
 */
export const valueIn = (list: readonly Attribute[], key: number) => list.find((it) => it.key === key)?.value ?? 0;

/**
 * Level 1 already gives 2 points; level 3 gives 12 * 2 + 2 = 26, which is 260 for life.
 */
export const adviserAttributes = (level: number) => pointsInAll(12 * (level - 1) + 2);
export const pillAttributes = (count: number) => pointsInAll(3 * count);

/** Life and one talent, which depends on the troop or formation. */
export function slotAttributes(kind: SlotKind, { id, level, refine }: Slot): Attribute[] {
  // Only formations are refined. `refine` is an index into the costs of that formation, so it has
  // to point at an existing row.
  const rise = kind === 'formations' ? refineRows[id].formation_cost[refine].formation_attr : 0;
  const count = (perLevel: number) => Math.round(perLevel * level * (1 + rise / WHOLE));
  // The remainder of the id picks force, intellect or command, never life: id 7 leaves 1, which is
  // intellect. A troop at level 5 gives 10 points of life, worth 100, and 20 of the talent.
  return [points(HP, count(2)), points(MAIN_KEYS[1 + (id % 3)], count(4))];
}

/**
 * Awakening rows are read by the present template but quality rows by the base one, because
 * quality-up replaces `tid` and the steps already taken must go on counting.
 */
function riseOf(general: General, key: number): number {
  const rows = [
    ...(awakenRows[general.tid]?.general_awake.slice(0, general.awaken) ?? []),
    ...(qualityRows[baseTidOf(general)]?.general_evolution.slice(0, general.quality) ?? []),
  ];
  // The rises are added, not compounded: 2 steps and 1 break-through make 800 + 300 = 1100, or 11
  // per cent. A missing fetter becomes -1 + 1 = 0 and gives nothing, while one at level 0 already
  // counts once.
  const rises = [
    general.step * RISE.step,
    general.breakThrough * RISE.breakThrough,
    ...rows.map((row) => row.attr_persent),
    ...fetters.filter((it) => it.key === key).map(({ id }) => ((general.fetters[id] ?? -1) + 1) * FETTER_PERCENT * 100),
  ];
  return rises.reduce((sum, rise) => sum + rise);
}

function talentsOf(general: General): Attribute[] {
  const row = generalRows[general.tid];
  // Rounded only once, at the end. A talent of 100 at level 11 becomes 160, and a rise of 1500
  // then makes it 184.
  const grown = (key: number, atFirst: number) => {
    const atLevel = atFirst * (1 + ((general.level - 1) * RISE.level) / WHOLE);
    return { key, value: Math.round(atLevel * (1 + riseOf(general, key) / WHOLE)) };
  };
  // Only the four main talents grow by per cents. Soldiers gain one for every five full levels, so
  // level 14 adds 2; hit, evade and crit depend on colour alone.
  return [
    grown(HP, row.hp),
    grown(FORCE, row.force),
    grown(INTELLECT, row.intellect),
    grown(COMMAND, row.marshal),
    { key: KEY.mp, value: row.mp },
    { key: KEY.soldierNum, value: row.soldier_num + Math.floor(general.level / 5) },
    { key: KEY.hit, value: 9000 + 100 * row.color },
    { key: KEY.evade, value: 50 * row.color },
    { key: KEY.crit, value: 100 * row.color },
  ];
}

/** The one formula: talents grown by per cents, then everything flat. `outfit` is what he wears. */
export function attributesOf(general: General, outfit: readonly Attribute[] = []): Attribute[] {
  const parts = [
    ...talentsOf(general),
    ...pointsInAll(15 * general.rank),
    ...adviserAttributes(general.adviser),
    ...pillAttributes(general.pills),
    ...slotAttributes('troops', general.troops[general.inUse.troops]),
    ...slotAttributes('formations', general.formations[general.inUse.formations]),
    ...Object.entries(general.training).map(([key, progress]) => points(Number(key), progress)),
    ...Object.entries(general.skills).flatMap(([id, level]) =>
      breakThroughSkillRows[Number(id)].lvl_attr.map(({ key, value }) => ({ key, value: value * level })),
    ),
    ...outfit,
  ];
  // Several parts bring the same key, so they are merged here and the result has one entry per
  // key.
  const sums = new Map<number, number>();
  for (const { key, value } of parts) sums.set(key, (sums.get(key) ?? 0) + value);
  return Array.from(sums, ([key, value]) => ({ key, value }));
}

/**
 * 100 life and 10 force make 100 * 2 + 10 * 16 = 360. Hit has weight 0 and adds nothing.
 */
export const powerOf = (attributes: readonly Attribute[]) =>
  Math.round(attributes.reduce((sum, { key, value }) => sum + value * (POWER[key] ?? 1), 0));

/** What the main attributes would rise by. */
export function gainsOf(general: General, change: Partial<General>): Attribute[] {
  // The change is merged at the top level only, so a new `troops` or `fetters` must be passed
  // whole. The outfit can be left out, since it is added flat and would cancel in the difference.
  const [now, then] = [general, { ...general, ...change }].map((state) => attributesOf(state));
  return MAIN_KEYS.map((key) => ({ key, value: valueIn(then, key) - valueIn(now, key) }));
}

/**
 * Take the power before this step, because `powerOf` would count the appended copies as well.
 */
export const withShownKeys = (attributes: readonly Attribute[]): Attribute[] => [
  ...attributes,
  ...attributes.filter(({ key }) => MAIN_KEYS.includes(key)).map(({ key, value }) => ({ key: key + SHOWN, value })),
];
