/*
 * Lets a sub-general grow in three ways: experience pills raise his level, awakening consumes
 * other sub-generals, and skill points from awakenings or books are spent on skills. Each rule
 * runs its checks first and returns a refusal before anything is paid; withSubGeneral shows that
 * refusal to the player. The change itself then runs in changeSubGeneral, which pushes his record
 * and, if he is carried, updates his general too.
 */
import {
  C_SUB_GENERAL_AWAKE,
  C_UPLEVEL_SUB_GENERAL_SKILL,
  C_USE_SKILL_POINT_BOOK,
  M_SUB_GENERAL_AWAKE,
  M_UPLEVEL_SUB_GENERAL_SKILL,
  M_USE_SKILL_POINT_BOOK,
  PropsNormalSubType,
  PropsType,
} from '#protocol';
import { itemRows } from '../../../content/items';
import { SUB_REFUSAL, subGeneralRows } from '../../../content/subgenerals';
import { EXP_PILL, subAwakeRows } from '../../../content/subgenerals/growth';
import { subSkillRows } from '../../../content/subgenerals/skills';
import type { ItemUse, UseRule } from '../../feature';
import { BAG_HINTS, canAfford, freePlaces, take } from '../../inventory';
import type { Player } from '../../Player';
import { fillsNeeds } from '../equipment/sacrifice';
import { charge, type Refusal } from '../generals/roster';
import {
  changeSubGeneral,
  expFor,
  levelLimitOf,
  onSubGeneral,
  removeSubGenerals,
  type SubGeneral,
  subGeneralById,
  withSubGeneral,
} from './roster';

const TOP_SKILL_LEVEL = 10;

/** What goes beyond the level limit is lost. */
function feed(player: Player, subGeneral: SubGeneral, { row, count, consume }: ItemUse): Refusal {
  const limit = levelLimitOf(subGeneral);
  // Tested before consume, so that no pill is spent on one who cannot rise.
  if (subGeneral.level >= limit) return SUB_REFUSAL.topLevel;
  if (!consume()) return;
  changeSubGeneral(player, subGeneral, () => {
    subGeneral.exp += row.effectList[0] * count;
    while (subGeneral.level < limit && subGeneral.exp >= expFor(subGeneral.level)) {
      // Subtracts the price of the old level, then raises it. From level 1 with 350 experience,
      // 100 leads to level 2 and 200 to level 3, with 50 left over.
      subGeneral.exp -= expFor(subGeneral.level++);
    }
    if (subGeneral.level >= limit) subGeneral.exp = 0;
  });
}

/** Only of one who is free. */
function traitsOf(subGeneral: SubGeneral | undefined) {
  // An unknown id gives undefined as well, since undefined is not 0.
  if (subGeneral?.generalId !== 0) return undefined;
  const { color, type } = subGeneralRows[subGeneral.tid];
  return { tid: subGeneral.tid, color, kind: type, step: subGeneral.awake };
}

function awaken(player: Player, subGeneral: SubGeneral, { id, costGeneralList }: C_SUB_GENERAL_AWAKE): Refusal {
  // Entry 0 belongs to the state before any awakening, so the step to awake 1 is entry 1. Past the
  // end, at gives undefined, which means the top is reached.
  const row = subAwakeRows[subGeneral.tid].awake_list.at(subGeneral.awake + 1);
  if (!row) return SUB_REFUSAL.topAwakening;
  const { color } = subGeneralRows[subGeneral.tid];
  const needs = row.awake_cost2.map(([tid, kind, step, count]) => ({ tid, kind, step, count, color }));
  const find = (victimId: number) => subGeneralById(player, victimId);
  if (!fillsNeeds(costGeneralList, needs, id, (it) => traitsOf(find(it)))) return SUB_REFUSAL.wrongSacrifice;
  const victims = costGeneralList.flatMap((it) => find(it) ?? []);
  const [tid, num] = row.awake_cost1;
  // A tid of 0 means that this step costs no item.
  const cost = tid ? [{ tid, num }] : [];
  if (!canAfford(player, cost)) return BAG_HINTS.notEnough;
  // Counted before anything is taken, because removeSubGenerals puts the victims' equipment into
  // the bag and relies on there being room.
  if (victims.flatMap(({ equipList }) => equipList).length > freePlaces(player)) return BAG_HINTS.full;
  // First, for the client takes the record that it holds then as the state before.
  player.send(M_SUB_GENERAL_AWAKE.of({ id, result: 1 }));
  take(player, cost);
  removeSubGenerals(player, victims);
  changeSubGeneral(player, subGeneral, () => {
    subGeneral.awake++;
    subGeneral.skillPoint += row.sp;
  });
}

function raiseSkill(player: Player, subGeneral: SubGeneral, { id, skillId }: C_UPLEVEL_SUB_GENERAL_SKILL): Refusal {
  // The name active_require has two meanings: in the sub-general's row it lists the skills open to
  // him, in the skill's row it names the one skill that must come first.
  if (!subGeneralRows[subGeneral.tid].active_require.includes(skillId)) return SUB_REFUSAL.skillClosed;
  const { active_require, require_lv, num } = subSkillRows[skillId];
  // A skill not yet learned has no entry and counts as level 0, so a require_lv of 0 lets it pass.
  const levelIn = (skill: number) => subGeneral.skills[skill] ?? 0;
  if (levelIn(active_require) < require_lv) return SUB_REFUSAL.skillClosed;
  if (levelIn(skillId) >= TOP_SKILL_LEVEL) return SUB_REFUSAL.skillAtTop;
  if (subGeneral.skillPoint < num) return SUB_REFUSAL.noPoints;
  changeSubGeneral(player, subGeneral, () => {
    subGeneral.skillPoint -= num;
    subGeneral.skills[skillId] = levelIn(skillId) + 1;
  });
  player.send(M_UPLEVEL_SUB_GENERAL_SKILL.of({ id, result: 1 }));
}

function roomForPoints({ tid, awake, skillPoint, skills }: SubGeneral): number {
  // Matches the price in raiseSkill, where each level of a skill costs the same num: level 4 has
  // cost four times num.
  const spent = Object.entries(skills).map(([id, level]) => subSkillRows[Number(id)].num * level);
  const granted = subAwakeRows[tid].awake_list.slice(0, awake + 1).map(({ sp }) => sp);
  return [skillPoint, ...spent, ...granted].reduce((room, points) => room - points, subGeneralRows[tid].sp_limit);
}

function readBooks(player: Player, subGeneral: SubGeneral, { id, bookId, bookNum }: C_USE_SKILL_POINT_BOOK): Refusal {
  const book = itemRows[bookId];
  const isBook = book?.type === PropsType.NORMAL && book.subType === PropsNormalSubType.SUB_MASTER_BOOK;
  if (!isBook || bookNum <= 0) return BAG_HINTS.notEnough;
  const [points] = book.effectList;
  // Rounding up lets the last book go beyond the room: with room for 5 and 2 points a book, 3
  // books pass. With no room left, even one book is refused.
  if (bookNum > Math.ceil(roomForPoints(subGeneral) / points)) return SUB_REFUSAL.noRoomForBooks;
  // The last check and the payment in one, hence it stands directly before the change.
  const refusal = charge(player, [bookId, bookNum]);
  if (refusal) return refusal;
  changeSubGeneral(player, subGeneral, () => {
    subGeneral.skillPoint += points * bookNum;
  });
  player.send(M_USE_SKILL_POINT_BOOK.of({ id, bookId, bookNum, result: 1 }));
}

export const expPillUse: UseRule = {
  fits: (_row, tid) => tid === EXP_PILL,
  // The target of the use is the id of the sub-general who is fed.
  run: (player, use) => withSubGeneral(player, use.target, (it) => feed(player, it, use)),
};

export const growthRequests = [
  onSubGeneral(C_SUB_GENERAL_AWAKE, 'id', awaken),
  onSubGeneral(C_UPLEVEL_SUB_GENERAL_SKILL, 'id', raiseSkill),
  onSubGeneral(C_USE_SKILL_POINT_BOOK, 'id', readBooks),
];
