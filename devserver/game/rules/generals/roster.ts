import type { RequestMessage } from '#core/codec/index';
import {
  M_ADD_GENERAL,
  M_DEL_GENERAL,
  M_DETAILED_GENERAL,
  M_GENERAL_DATA,
  M_GENERAL_POWER_UPDATE,
  M_GENERAL_PRE_DATA,
  M_GENERAL_UPDATE_ATTR_INT,
} from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import type { Cost } from '../../../content/generals/rows';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { type Handler, on, slice } from '../../feature';
import { BAG_HINTS, take } from '../../inventory';
import type { Player } from '../../Player';
import { finishedSteps } from '../guide';
import { powerSources, profile, pushPower } from '../player';
import { attributesOf, powerOf, withShownKeys } from './attributes';
import { baseTidOf, createGeneral, type General } from './General';
import { outfitters } from './outfit';
import { fullRecord } from './records';
import { beginners, SPARE_COPIES, type Start, VETERANS } from './samples';

/** Above every template's id. */
const FIRST_COPY_ID = 5_000_001;

interface Roster {
  generals: Map<number, General>;
  nextCopyId: number;
}

const roster = slice((player) => {
  const state: Roster = { generals: new Map(), nextCopyId: FIRST_COPY_ID };
  const starts = player.isRich ? [...VETERANS, ...SPARE_COPIES] : beginners(finishedSteps(player));
  for (const start of starts) enlist(player, state, start);
  return state;
});

/** The first copy of a template has the template's id: the tutorial and the fetters look for it there. */
function enlist(player: Player, state: Roster, [tid, progress]: Start): General {
  const id = state.generals.has(tid) ? state.nextCopyId++ : tid;
  const general = createGeneral(id, tid, structuredClone(progress));
  state.generals.set(id, general);
  profile(player).ownedAvatars.add(tid);
  return general;
}

export const generalsOf = (player: Player): General[] => [...roster(player).generals.values()];
export const generalById = (player: Player, id: number) => roster(player).generals.get(id);
export const ownsTemplate = (player: Player, tid: number) => generalsOf(player).some((it) => baseTidOf(it) === tid);

const outfitOf = (player: Player, general: General) => outfitters.flatMap((it) => it.attributesOf(player, general));
export const totalsOf = (player: Player, general: General) => attributesOf(general, outfitOf(player, general));

powerSources.push((player) => generalsOf(player).reduce((sum, it) => sum + powerOf(totalsOf(player, it)), 0));

export const wornBy = (player: Player, { id }: General) => outfitters.flatMap((it) => it.wornBy?.(player, id) ?? []);

/** For a `GeneralInfoSocketVo`. */
export function recordOf(player: Player, general: General) {
  return fullRecord(general, { outfit: outfitOf(player, general), worn: wornBy(player, general) });
}

export function pushRoster(player: Player): void {
  const records = generalsOf(player).map((general) => recordOf(player, general));
  if (player.account.hasLightLogin) player.send(M_GENERAL_PRE_DATA.of({ generalPreInfo: records }));
  else player.send(M_GENERAL_DATA.of({ generalInfo: records }));
}

export function pushGeneral(player: Player, general: General): void {
  player.send(M_DETAILED_GENERAL.of({ id: general.id, generalInfo: recordOf(player, general) }));
}

/** Makes a change to a general or to what he wears, then pushes his attributes, his power and the player's. */
export function changeGeneral(player: Player, general: General, change: () => void): void {
  const before = powerOf(totalsOf(player, general));
  change();
  const attributes = totalsOf(player, general);
  const power = powerOf(attributes);
  player.send(M_GENERAL_UPDATE_ATTR_INT.of({ id: general.id, attrList: withShownKeys(attributes) }));
  player.send(M_GENERAL_POWER_UPDATE.of({ id: general.id, power }));
  if (power !== before) pushPower(player);
}

/** Says so when there is none. */
export function hasRoomForGenerals(player: Player, count: number): boolean {
  const hasRoom = roster(player).generals.size + count <= LIMITS.rosterSize;
  if (!hasRoom) player.hint(REFUSAL.rosterFull);
  return hasRoom;
}

/** Gives one general of each template, and his head as an avatar; nobody when the roster has no room for all. */
export function giveGenerals(player: Player, tids: readonly number[]): General[] {
  if (!hasRoomForGenerals(player, tids.length)) return [];
  const added = tids.map((tid) => enlist(player, roster(player), [tid]));
  player.send(M_ADD_GENERAL.of({ addGeneralInfo: added.map((general) => recordOf(player, general)) }));
  pushPower(player);
  return added;
}

export function removeGenerals(player: Player, generals: readonly General[]): void {
  if (generals.length === 0) return;
  for (const { id } of generals) for (const outfitter of outfitters) outfitter.release?.(player, id);
  for (const { id } of generals) roster(player).generals.delete(id);
  player.send(M_DEL_GENERAL.of({ generalList: generals.map(({ id }) => id) }));
  pushPower(player);
}

/** Takes a cost of the tables; the refusal when it cannot be paid. */
export function charge(player: Player, ...cost: Cost[]): Refusal {
  const amounts = cost.map(([tid, num]) => ({ tid, num }));
  return take(player, amounts) ? undefined : BAG_HINTS.notEnough;
}

/** The language id that says why not; nothing when it is done. */
export type Refusal = number | undefined;

/** Runs a rule for an owned general, and floats its refusal. */
export function withGeneral(player: Player, id: number, rule: (general: General) => Refusal): void {
  const general = generalById(player, id);
  const refusal = general ? rule(general) : REFUSAL.noGeneral;
  if (refusal) player.hint(refusal);
}

/** The same for a request whose `id` is the general's. */
export function onGeneral<T extends RequestMessage & { id: number }>(
  type: (new () => T) & { readonly CMD: number },
  rule: (player: Player, general: General, request: T) => Refusal,
): Handler {
  return on(type, (player, request) => withGeneral(player, request.id, (general) => rule(player, general, request)));
}
