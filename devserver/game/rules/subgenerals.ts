/*
 * Keeps a player's roster of sub-generals, sends it at login and changes it through requests, used
 * items and a command. New members pass through giveSubGenerals, which checks the room and numbers
 * them; moves to or from a general pass through assign, which pushes the new record. Attributes
 * are not stored but worked out from template, level, awakening and equipment whenever a record is
 * built. Loading the module also registers an outfitter, through which a sub-general adds to the
 * attributes of the general who carries him.
 */
import {
  C_ASK_SUB_GENERAL_INFO,
  C_LOAD_SUB_GENERAL,
  C_UNLOAD_SUB_GENERAL,
  ComposeDebrisType,
  M_ASK_SUB_GENERAL_INFO,
  M_ITEM_COMPOSE,
  M_LOAD_SUB_GENERAL,
  M_SUB_GENERAL_CARD_USE,
  M_SUB_GENERAL_DATA,
  M_UNLOAD_SUB_GENERAL,
  M_UPDATE_SUB_GENERAL,
  UseEffectType,
} from '#protocol';
import { MAX_AWAKENING, MAX_SUB_GENERALS, SUB_REFUSAL, subGeneralRows, subRoster } from '../../content/subgenerals';
import { subSkillRows } from '../../content/subgenerals/skills';
import { type ItemUse, on, type Rules, slice } from '../feature';
import type { Item } from '../inventory';
import type { Player } from '../Player';
import { onCompose, onEffect } from './bagUses';
import { outfitAttributes, sum, times } from './equipment/attributes';
import type { Piece } from './equipment/samples';
import { createPieces } from './equipment/worn';
import { withShownKeys } from './generals/attributes';
import { outfitters } from './generals/outfit';
import { changeGeneral, generalById, withGeneral } from './generals/roster';

/** What the server keeps of a sub-general; his attributes follow from it. */
export interface SubGeneral {
  id: number;
  tid: number;
  /** 0: free. */
  generalId: number;
  level: number;
  /**
   * Progress within the present level, not a lifetime total: the first rich member has 900 of the
   * 3200 that level 32 asks for.
   */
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

/**
 * Each state overrides the defaults of recruit, so the second entry, which names no general, is
 * free. The position in the list decides the id.
 */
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
];

const roster = slice((player) => {
  const members = (player.isRich ? RICH : []).map(([tid, state, pieces], index) => {
    const id = FIRST_ID + index;
    // The clone gives each player his own skills object; with a plain spread, all rich players
    // would share the one in RICH. The defaults come first so that the state can override them.
    return { ...recruit(id, tid), ...structuredClone(state), equipList: createPieces(player, id, pieces) };
  });
  // Two members take 7000001 and 7000002, so the next recruit gets 7000003.
  return { members, nextId: FIRST_ID + members.length };
});

function recruit(id: number, tid: number): SubGeneral {
  return { id, tid, generalId: 0, level: 1, exp: 0, awake: 0, skillPoint: 0, skills: {}, equipList: [] };
}

export const subGeneralsOf = (player: Player): readonly SubGeneral[] => roster(player).members;
const byId = (player: Player, id: number) => subGeneralsOf(player).find((it) => it.id === id);
/**
 * Takes the first match, which is enough as long as a general carries no more than one. attach
 * keeps that rule. With 0 it would find a free one.
 */
const carriedBy = (player: Player, generalId: number) => subGeneralsOf(player).find((it) => it.generalId === generalId);

function attributesOf({ tid, level, awake, equipList }: SubGeneral) {
  // Level 1 without awakening gives the plain template. At level 32 with awake 2 the factor is 1 +
  // 0.05 * 31 + 0.1 * 2 = 2.75. Equipment is added afterwards and is not scaled by it.
  const own = times(subGeneralRows[tid].sub_attr, 1 + GAIN.level * (level - 1) + GAIN.awake * awake);
  return sum(own, outfitAttributes(equipList, tid));
}

const skillLevels = ({ skills }: SubGeneral) =>
  Object.entries(skills).map(([id, level]) => ({ skillId: Number(id), level }));

/** For a `SubGeneralInfoSocketVo`. */
function recordOf(subGeneral: SubGeneral) {
  const { tid, level, awake } = subGeneral;
  const { sub_attr } = subGeneralRows[tid];
  const { skills: _, ...plain } = subGeneral;
  return {
    ...plain,
    maxExp: 100 * level,
    subGeneralLevelLimit: 20 + 10 * awake,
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
  // A count that fills the roster exactly still passes.
  const hasRoom = subGeneralsOf(player).length + count <= MAX_SUB_GENERALS;
  if (!hasRoom) player.hint(SUB_REFUSAL.rosterFull);
  return hasRoom;
}

/** Gives one sub-general of each template and tells the client; nobody when the roster has no room for all. */
export function giveSubGenerals(player: Player, tids: readonly number[]): SubGeneral[] {
  // All or nothing: the count is checked as a whole before an id is used up. An empty result means
  // that the player has already been given the hint.
  if (!hasRoomForSubGenerals(player, tids.length)) return [];
  const added = tids.map((tid) => recruit(roster(player).nextId++, tid));
  roster(player).members.push(...added);
  pushChanged(player, ...added);
  return added;
}

/** Puts him beside a general, or sets him free with 0. */
function assign(player: Player, subGeneral: SubGeneral, generalId: number): void {
  // With 0, the general he is leaving is looked up, since that one's attributes change. One who is
  // already free has no general to leave, so nothing is changed or pushed.
  const general = generalById(player, generalId || subGeneral.generalId);
  if (!general) return;
  // The change runs inside changeGeneral, for the general's attributes depend on who stands beside
  // him. A move straight from one general to another would pass over the first, so callers free
  // him before they assign him anew.
  changeGeneral(player, general, () => Object.assign(subGeneral, { generalId }));
  pushChanged(player, subGeneral);
}

function attach(player: Player, { subGeneralId, generalId }: C_LOAD_SUB_GENERAL): void {
  withGeneral(player, generalId, () => {
    const subGeneral = byId(player, subGeneralId);
    if (!subGeneral) return SUB_REFUSAL.noSubGeneral;
    // Both places are emptied first: the one beside the target general, and the one this
    // sub-general may hold elsewhere. If 7000001 stands beside 1001 and 7000002 is loaded there,
    // 7000001 is freed, then 7000002 moves in. If both entries are the same man, the second pass
    // finds him free already.
    for (const leaving of [carriedBy(player, generalId), subGeneral]) if (leaving) assign(player, leaving, 0);
    assign(player, subGeneral, generalId);
    player.send(M_LOAD_SUB_GENERAL.of({ result: 1, subGeneralId, generalId }));
  });
}

function detach(player: Player, { subGeneralId, generalId }: C_UNLOAD_SUB_GENERAL): void {
  withGeneral(player, generalId, () => {
    // Looked up by general, not by id, so a request that names someone who has since been replaced
    // is refused, as is one for a general without a sub-general.
    const subGeneral = carriedBy(player, generalId);
    if (subGeneral?.id !== subGeneralId) return SUB_REFUSAL.noSubGeneral;
    assign(player, subGeneral, 0);
    player.send(M_UNLOAD_SUB_GENERAL.of({ result: 1, subGeneralId, generalId }));
  });
}

function useCard(player: Player, { row, count, consume }: ItemUse): void {
  const [tid] = row.effectList;
  // Must be read before the new one joins, or it would be 1 every time.
  const isHad = Number(subGeneralsOf(player).some((it) => it.tid === tid));
  // Room comes before consume, so a full roster costs no card.
  if (!hasRoomForSubGenerals(player, count) || !consume()) return;
  giveSubGenerals(player, Array(count).fill(tid));
  player.send(M_SUB_GENERAL_CARD_USE.of({ subGeneralTid: tid, isHad }));
}

function compose(player: Player, use: ItemUse, resultTid: number, num: number): void {
  if (!hasRoomForSubGenerals(player, num) || !use.consume()) return;
  // A resultTid of 0 stands for a random template, drawn separately for each of the num results.
  // The answer names just the first of them, so num must be at least 1.
  const draw = () => resultTid || subRoster[player.random.between(0, subRoster.length - 1)].tid;
  const [first] = giveSubGenerals(player, Array.from({ length: num }, draw));
  player.send(M_ITEM_COMPOSE.of({ itemTid: use.tid, num, generalTid: first.tid }));
}

outfitters.push({
  attributesOf(player, general) {
    const subGeneral = carriedBy(player, general.id);
    if (!subGeneral) return [];
    // A skill counts once per level: skill 201 at level 4 adds four times its lvl_attr.
    const fromSkills = skillLevels(subGeneral).map(({ skillId, level }) =>
      times(subSkillRows[skillId].lvl_attr, level),
    );
    return sum(attributesOf(subGeneral), ...fromSkills);
  },
  release(player, generalId) {
    // Frees the companion of the given general, so that he remains in the roster and can be
    // assigned again.
    const subGeneral = carriedBy(player, generalId);
    if (subGeneral) assign(player, subGeneral, 0);
  },
});

export const subGeneralRules: Rules = {
  name: 'subgenerals',
  login: (player) => player.send(M_SUB_GENERAL_DATA.of({ subGeneralInfo: subGeneralsOf(player).map(recordOf) })),
  requests: [
    on(C_ASK_SUB_GENERAL_INFO, (player, { id }) => {
      const subGeneral = byId(player, id);
      if (subGeneral) player.send(M_ASK_SUB_GENERAL_INFO.of({ id, subGeneralInfo: recordOf(subGeneral) }));
      else player.hint(SUB_REFUSAL.noSubGeneral);
    }),
    on(C_LOAD_SUB_GENERAL, attach),
    on(C_UNLOAD_SUB_GENERAL, detach),
  ],
  uses: [
    onEffect(UseEffectType.ADD_SUB_MASTER, useCard),
    onCompose([ComposeDebrisType.SUB_MASTER, ComposeDebrisType.RANDOM_SUB_MASTER], compose),
  ],
  gm: [
    {
      cmd: 'add sub general',
      desc: '增加副將',
      example: [3001],
      run(player, tid) {
        if (!subGeneralRows[tid]) return '沒有這名副將';
        // With a single tid, an empty result can only mean that there was no room.
        if (giveSubGenerals(player, [tid]).length === 0) return '副將數量已達上限';
      },
    },
  ],
};
