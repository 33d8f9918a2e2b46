// What the server keeps of every kind: the stages passed, their stars, and the day's fights.
import { DupConst, M_DUP_DATA, M_DUP_UPDATE } from '#protocol';
import { FIGHT_PRICE } from '../../../content/dungeons/hubs/limits';
import { daily, slice } from '../../feature';
import type { Player } from '../../Player';
import { isFunctionOpen } from '../functions';
import { type Dungeon, dungeons } from './Dungeon';

const DAILY_FIGHTS = 5;

interface DayCount {
  used: number;
  bought: number;
  resets: number;
}

const progress = slice(() => new Map<number, Map<number, number>>());
/** By kind: the stages passed before its last reset. */
const earlier = slice(() => new Map<number, ReadonlySet<number>>());
const today = daily(() => new Map<number, DayCount>());

/** These stages, each with all its stars. */
export function cleared({ stages }: Dungeon, ids: readonly number[]): Map<number, number> {
  return new Map(stages.filter(({ id }) => ids.includes(id)).map(({ id, conditions = 0 }) => [id, conditions]));
}

/** The ids of the stages passed, each with the most stars that it has given. */
export function passedOf(player: Player, dungeon: Dungeon): Map<number, number> {
  const { type, stages, richPassed = [stages[0].id] } = dungeon;
  const passed = progress(player).get(type) ?? cleared(dungeon, player.isRich ? richPassed : []);
  progress(player).set(type, passed);
  return passed;
}

export function setPassed(player: Player, dungeon: Dungeon, ids: readonly number[]): void {
  progress(player).set(dungeon.type, cleared(dungeon, ids));
  earlier(player).delete(dungeon.type);
}

/** Whether the stage was ever passed, resets or not. */
export const wasPassed = (player: Player, dungeon: Dungeon, id: number) =>
  passedOf(player, dungeon).has(id) || !!earlier(player).get(dungeon.type)?.has(id);

/** The first stage not passed; 0 at the end. */
export const currentOf = (player: Player, dungeon: Dungeon) =>
  dungeon.stages.find(({ id }) => !passedOf(player, dungeon).has(id))?.id ?? 0;

/** The furthest stage ever passed; 0 for none. */
export const furthestOf = (player: Player, dungeon: Dungeon) =>
  dungeon.stages.findLast(({ id }) => wasPassed(player, dungeon, id))?.id ?? 0;

export function fightsToday(player: Player, { type }: Dungeon): DayCount {
  const fights = today(player).get(type) ?? { used: 0, bought: 0, resets: 0 };
  today(player).set(type, fights);
  return fights;
}

export function fightsLeft(player: Player, dungeon: Dungeon): number {
  const { used, bought } = fightsToday(player, dungeon);
  return dungeon.isBarred?.(player) ? 0 : Math.max(DAILY_FIGHTS + bought - used, 0);
}

const resetsLeft = (player: Player, dungeon: Dungeon) =>
  Math.max((dungeon.resets ?? 0) - fightsToday(player, dungeon).resets, 0);

/** False when no reset is left. */
export function reset(player: Player, dungeon: Dungeon): boolean {
  if (resetsLeft(player, dungeon) === 0) return false;
  const passed = dungeon.stages.map(({ id }) => id).filter((id) => wasPassed(player, dungeon, id));
  setPassed(player, dungeon, []);
  earlier(player).set(dungeon.type, new Set(passed));
  fightsToday(player, dungeon).resets++;
  return true;
}

export const isOpen = (player: Player, { gate }: Dungeon) => isFunctionOpen(player, gate);

/** The experience dungeon first: the city's arrow for its guide names no page. */
export function openDungeons(player: Player): Dungeon[] {
  const place = ({ type }: Dungeon) => (type === DupConst.TYPE_EXP ? 0 : type);
  return [...dungeons.values()].filter((dungeon) => isOpen(player, dungeon)).sort((a, b) => place(a) - place(b));
}

const recordOf = (player: Player, dungeon: Dungeon) => ({
  type: dungeon.type,
  curlDup: currentOf(player, dungeon),
  maxDup: furthestOf(player, dungeon),
  resetTimes: resetsLeft(player, dungeon),
  passTimes: fightsLeft(player, dungeon),
  buyTimes: fightsToday(player, dungeon).bought,
  buyGold: FIGHT_PRICE,
  passDup: [...passedOf(player, dungeon).keys()],
});

export function pushRecord(player: Player, dungeon: Dungeon): void {
  if (!dungeon.hasNoRecord) player.send(M_DUP_UPDATE.of({ dupInfo: recordOf(player, dungeon) }));
}

export function pushRecords(player: Player): void {
  const listed = openDungeons(player).filter(({ hasNoRecord }) => !hasNoRecord);
  player.send(M_DUP_DATA.of({ dupInfo: listed.map((dungeon) => recordOf(player, dungeon)) }));
}
