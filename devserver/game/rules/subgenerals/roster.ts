import type { RequestMessage } from '#core/codec/index';
import { M_SUB_GENERAL_EQUIP_UPDATE, M_UPDATE_SUB_GENERAL } from '#protocol';
import { MAX_AWAKENING, MAX_SUB_GENERALS, SUB_REFUSAL, subGeneralRows } from '../../../content/subgenerals';
import { subSkillRows } from '../../../content/subgenerals/skills';
import { type Handler, on, slice } from '../../feature';
import { type Item, putIn } from '../../inventory';
import type { Player } from '../../Player';
import { outfitAttributes, sum, times } from '../equipment/attributes';
import type { Piece } from '../equipment/samples';
import { createPieces } from '../equipment/worn';
import { withShownKeys } from '../generals/attributes';
import { outfitters } from '../generals/outfit';
import { changeGeneral, generalById, type Refusal } from '../generals/roster';

/** What the server keeps of a sub-general; his attributes follow from it. */
export interface SubGeneral {
  id: number;
  tid: number;
  /** 0: free. */
  generalId: number;
  level: number;
  exp: number;
  awake: number;
  skillPoint: number;
  /** Levels by skill id. */
  skills: Record<number, number>;
  equipList: Item[];
}

/** Apart from the generals' ids: an item names its wearer by id alone. */
const FIRST_ID = 7_000_001;
/** Shares of the template's attributes. */
const GAIN = { level: 0.05, awake: 0.1 };

const RICH: [tid: number, Partial<SubGeneral>, Piece[]][] = [
  [
    3002,
    { generalId: 1001, level: 32, exp: 900, awake: 2, skillPoint: 6, skills: { 201: 4, 202: 3, 203: 1 } },
    [
      [11, 190001, { strength: 18 }],
      [12, 190002, { strength: 15, upgrade: 1 }],
      [13, 190003, { strength: 12 }],
    ],
  ],
  [3001, { level: 12, skillPoint: 2, skills: { 101: 1 } }, []],
  [3003, { level: 15, exp: 200 }, []],
  // To be sacrificed.
  [3002, {}, []],
  [3003, {}, []],
  [3002, { level: 8, awake: 1, skillPoint: 5 }, []],
];

const roster = slice((player) => {
  const members = (player.isRich ? RICH : []).map(([tid, state, pieces], index) => {
    const id = FIRST_ID + index;
    return { ...recruit(id, tid), ...structuredClone(state), equipList: createPieces(player, id, pieces) };
  });
  return { members, nextId: FIRST_ID + members.length };
});

function recruit(id: number, tid: number): SubGeneral {
  return { id, tid, generalId: 0, level: 1, exp: 0, awake: 0, skillPoint: 0, skills: {}, equipList: [] };
}

export const subGeneralsOf = (player: Player): readonly SubGeneral[] => roster(player).members;
export const subGeneralById = (player: Player, id: number) => subGeneralsOf(player).find((it) => it.id === id);
export const carriedBy = (player: Player, generalId: number) =>
  subGeneralsOf(player).find((it) => it.generalId === generalId);

/** The experience that completes a level. */
export const expFor = (level: number) => 100 * level;
export const levelLimitOf = ({ awake }: SubGeneral) => 20 + 10 * awake;

function attributesOf({ tid, level, awake, equipList }: SubGeneral) {
  const own = times(subGeneralRows[tid].sub_attr, 1 + GAIN.level * (level - 1) + GAIN.awake * awake);
  return sum(own, outfitAttributes(equipList, tid));
}

const skillLevels = ({ skills }: SubGeneral) =>
  Object.entries(skills).map(([id, level]) => ({ skillId: Number(id), level }));

/** For a `SubGeneralInfoSocketVo`. */
export function recordOf(subGeneral: SubGeneral) {
  const { tid, level, awake } = subGeneral;
  const { sub_attr } = subGeneralRows[tid];
  const { skills: _, ...plain } = subGeneral;
  return {
    ...plain,
    maxExp: expFor(level),
    subGeneralLevelLimit: levelLimitOf(subGeneral),
    attrList: withShownKeys(attributesOf(subGeneral)),
    skillList: skillLevels(subGeneral),
    levelAttrList: times(sub_attr, GAIN.level),
    awakeAttrList: times(sub_attr, awake < MAX_AWAKENING ? GAIN.awake : 0),
  };
}

function pushChanged(player: Player, ...changed: SubGeneral[]): void {
  player.send(M_UPDATE_SUB_GENERAL.of({ updateList: changed.map(recordOf) }));
}

/** Says so when there is none. */
export function hasRoomForSubGenerals(player: Player, count: number): boolean {
  const hasRoom = subGeneralsOf(player).length + count <= MAX_SUB_GENERALS;
  if (!hasRoom) player.hint(SUB_REFUSAL.rosterFull);
  return hasRoom;
}

/** Gives one sub-general of each template and tells the client; nobody when the roster has no room for all. */
export function giveSubGenerals(player: Player, tids: readonly number[]): SubGeneral[] {
  if (!hasRoomForSubGenerals(player, tids.length)) return [];
  const added = tids.map((tid) => recruit(roster(player).nextId++, tid));
  roster(player).members.push(...added);
  pushChanged(player, ...added);
  return added;
}

/** For free ones. What they wear goes into the bag, which must have room for it. */
export function removeSubGenerals(player: Player, leaving: readonly SubGeneral[]): void {
  for (const item of leaving.flatMap(({ equipList }) => equipList)) putIn(player, item);
  roster(player).members = subGeneralsOf(player).filter((it) => !leaving.includes(it));
  player.send(M_UPDATE_SUB_GENERAL.of({ delList: leaving.map(({ id }) => id) }));
}

/** Puts him beside a general, or sets him free with 0. */
export function assign(player: Player, subGeneral: SubGeneral, generalId: number): void {
  const general = generalById(player, generalId || subGeneral.generalId);
  if (!general) return;
  changeGeneral(player, general, () => Object.assign(subGeneral, { generalId }));
  pushChanged(player, subGeneral);
}

/** Makes a change to him or to what he wears, then pushes his record and the attributes of his general. */
export function changeSubGeneral(player: Player, subGeneral: SubGeneral, change: () => void): void {
  const general = generalById(player, subGeneral.generalId);
  const changeAndPush = () => {
    change();
    pushChanged(player, subGeneral);
  };
  if (general) changeGeneral(player, general, changeAndPush);
  else changeAndPush();
}

/** Tells the client what he has put on or had changed, and what he no longer wears. */
export function pushSubWorn(player: Player, { id }: SubGeneral, changed: Item[], removed: readonly Item[] = []): void {
  const delList = removed.map((item) => item.id);
  player.send(M_SUB_GENERAL_EQUIP_UPDATE.of({ subGeneralId: id, updateList: changed, delList }));
}

/** Runs a rule for an owned sub-general, and floats its refusal. */
export function withSubGeneral(player: Player, id: number, rule: (subGeneral: SubGeneral) => Refusal): void {
  const subGeneral = subGeneralById(player, id);
  const refusal = subGeneral ? rule(subGeneral) : SUB_REFUSAL.noSubGeneral;
  if (refusal) player.hint(refusal);
}

/** The same for a request that names him in the field `idField`. */
export function onSubGeneral<Field extends string, T extends RequestMessage & Record<Field, number>>(
  type: (new () => T) & { readonly CMD: number },
  idField: Field,
  rule: (player: Player, subGeneral: SubGeneral, request: T) => Refusal,
): Handler {
  return on(type, (player, request) => withSubGeneral(player, request[idField], (it) => rule(player, it, request)));
}

outfitters.push({
  attributesOf(player, general) {
    const subGeneral = carriedBy(player, general.id);
    if (!subGeneral) return [];
    const fromSkills = skillLevels(subGeneral).map(({ skillId, level }) =>
      times(subSkillRows[skillId].lvl_attr, level),
    );
    return sum(attributesOf(subGeneral), ...fromSkills);
  },
  release(player, generalId) {
    const subGeneral = carriedBy(player, generalId);
    if (subGeneral) assign(player, subGeneral, 0);
  },
});
