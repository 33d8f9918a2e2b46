// Who is sent into each kind of battle: the team that the selection offers, and the adviser.
import {
  C_BATTLE_DEFUAL_GENERAL,
  C_SELECT_COUNSELLOR_SKILL,
  M_BATTLE_DEFUAL_GENERAL,
  M_SELECT_COUNSELLOR_SKILL,
  MasterType,
  PrepFightBattleConst,
} from '#protocol';
import { BATTLE_HINTS } from '../../../content/battle';
import { adviserRows } from '../../../content/generals/bonds';
import { generalRows } from '../../../content/generals/templates';
import { on, slice } from '../../feature';
import type { Player } from '../../Player';
import { powerOf } from '../generals/attributes';
import { baseTidOf, type General } from '../generals/General';
import { generalById, generalsOf, totalsOf } from '../generals/roster';
import { FIRST_GENERAL } from '../generals/samples';
import { kindOf } from './kinds';

const MAX_TEAM = 5;
const ORANGE = 5;
const NOBODY = 0;
/** The step of the tutorial that takes the first city. */
const FIRST_ATTACK_STEP = 2;

/** General ids by kind of battle. */
export const lastWinners = slice(({ isRich, account }) => {
  const hasFought = !isRich && account.startSteps?.includes(FIRST_ATTACK_STEP);
  return new Map<number, number[]>(hasFought ? [[PrepFightBattleConst.BATTLE_TYPE_NOMAL, [FIRST_GENERAL]]] : []);
});

const advisers = slice(() => new Map<number, number>());

/** Nothing once he has left the roster. */
export const adviserOf = (player: Player, kind: number) => generalById(player, advisers(player).get(kind) ?? NOBODY);

/** 0 without an adviser. */
export const adviserSkillOf = (adviser: General | undefined) =>
  (adviser && adviserRows[adviser.tid].counsellor_skill.find(({ level }) => level === adviser.adviser)?.skill) ?? 0;

/** The generals of these ids, if they may go into battle together. */
export function teamOf(player: Player, ids: readonly number[]): General[] | undefined {
  const team = ids.flatMap((id) => generalById(player, id) ?? []);
  const isValid = ids.length > 0 && ids.length <= MAX_TEAM && new Set(team.map(baseTidOf)).size === ids.length;
  return isValid ? team : undefined;
}

export function canAdvise(general: General | undefined): boolean {
  const row = general && generalRows[general.tid];
  return !!row && row.color >= ORANGE && row.masterType !== MasterType.LORD;
}

function chooseAdviser(player: Player, { cityType, generalId }: C_SELECT_COUNSELLOR_SKILL): void {
  if (generalId === NOBODY || canAdvise(generalById(player, generalId))) {
    advisers(player).set(cityType.value, generalId);
    player.send(M_SELECT_COUNSELLOR_SKILL.of({ cityType, generalId }));
  } else {
    player.hint(BATTLE_HINTS.noAdviser);
  }
}

/** The ids of the most powerful generals who may go together, the best first. */
export function strongestOf(player: Player, count: number): number[] {
  const power = (general: General) => powerOf(totalsOf(player, general));
  const byPower = generalsOf(player).sort((a, b) => power(b) - power(a));
  const isFirstOfKind = (general: General, place: number) =>
    byPower.findIndex((other) => baseTidOf(other) === baseTidOf(general)) === place;
  return byPower
    .filter(isFirstOfKind)
    .slice(0, count)
    .map(({ id }) => id);
}

function defaultTeamOf(player: Player, kind: number): number[] {
  const winners = lastWinners(player).get(kind);
  if (winners || !kindOf(kind).offersStrongest) return (winners ?? []).filter((id) => generalById(player, id));
  return strongestOf(player, 1);
}

export const teamRequests = [
  on(C_BATTLE_DEFUAL_GENERAL, (player, { cityType, cityId }) => {
    const masterId = defaultTeamOf(player, cityType.value);
    const generalId = adviserOf(player, cityType.value)?.id ?? NOBODY;
    player.send(M_BATTLE_DEFUAL_GENERAL.of({ cityType, cityId, masterId, generalId }));
  }),
  on(C_SELECT_COUNSELLOR_SKILL, chooseAdviser),
];
