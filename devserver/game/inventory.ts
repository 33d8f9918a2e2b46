import { BagType, ColorType, M_BAG_INIT, M_BAG_UPDATE, PRIVILEGE_TYPE, PropsEquipSubType, PropsType } from '#protocol';
import { itemRows } from '../content/items';
import { startingBag } from '../content/items/startingBags';
import { slice } from './feature';
import { grantExp } from './level';
import type { Player } from './Player';
import { hasPrivilege } from './privileges';
import { areRunning } from './rules/activities/running';
import { balance, currencyOfTid, grant, type Money, pay } from './wallet';

/** So many of one template: an item, or money under its item id. */
export interface Amount {
  tid: number;
  num: number;
}

interface Attribute {
  key: number;
  value: number;
}

/** One stack or piece, in the bag or worn. It goes into a message as it is, for a `PropBagSocketVo`. */
export interface Item {
  id: number;
  tid: number;
  pos: number;
  count: number;
  color: number;
  /** 0: never. */
  expiredTime: number;
  generalId: number;
  strength: number;
  upgrade: number;
  upQualityStep: number;
  rideExp: number;
  stoneInfo: { holeId: number; stoneTid: number }[];
  washingAttr: Attribute[];
  danAttr: Attribute[];
}

/** Language ids. */
export const BAG_HINTS = { full: 325, notEnough: 105101 };

const PLAYER_EXP = 100008;
const MAX_STACK = 2 ** 31 - 1;

const ids = slice(() => ({ last: 0 }));

const bag = slice((player) => {
  const { capacity, items } = startingBag(player.isRich, player.clock.now, player.account.startSteps);
  return { capacity, items: items.map((item, index) => createItem(player, item.tid, { ...item, pos: index + 1 })) };
});

/** A new instance that lies nowhere yet: for `putIn`, or to be worn from the start. */
export function createItem(player: Player, tid: number, state: Partial<Item> = {}): Item {
  const plain = { pos: 0, count: 1, expiredTime: 0, generalId: 0, strength: 0, upgrade: 0, upQualityStep: 0 };
  const lists = { stoneInfo: emptyHoles(tid), washingAttr: [], danAttr: [] };
  return { ...plain, ...lists, rideExp: 0, color: itemRows[tid].color, ...state, tid, id: ++ids(player).last };
}

/** The equipment of generals has a gem hole for each quality above green. */
function emptyHoles(tid: number): Item['stoneInfo'] {
  const { type, subType, color } = itemRows[tid];
  const hasHoles = type === PropsType.EQUIP && Number(subType) <= PropsEquipSubType.BOOK;
  return Array.from({ length: hasHoles ? color - ColorType.GREEN : 0 }, (_, at) => ({ holeId: at + 1, stoneTid: 0 }));
}

export const itemsOf = (player: Player): readonly Item[] => bag(player).items;
export const itemById = (player: Player, id: number) => itemsOf(player).find((item) => item.id === id);
export const freePlaces = (player: Player) => bag(player).capacity - itemsOf(player).length;
export const isExpired = (player: Player, item: Item) => item.expiredTime > 0 && item.expiredTime <= player.clock.now;

const usableStacks = (player: Player, tid: number) =>
  itemsOf(player).filter((item) => item.tid === tid && !isExpired(player, item));

/** What the player can spend of an item or of money. */
export function countOf(player: Player, tid: number): number {
  const currency = currencyOfTid(tid);
  return currency ? balance(player, currency) : usableStacks(player, tid).reduce((sum, { count }) => sum + count, 0);
}

/** A negative amount cannot be paid: it comes from a count that the client made up. */
export function canAfford(player: Player, cost: readonly Amount[]): boolean {
  const isWellFormed = cost.every(({ num }) => Number.isSafeInteger(num) && num >= 0);
  return isWellFormed && totals(cost).every(({ tid, num }) => num <= countOf(player, tid));
}

/** Takes the whole cost and tells the client, or takes nothing and returns false. */
export function take(player: Player, cost: readonly Amount[]): boolean {
  if (!canAfford(player, cost)) return false;
  pay(player, moneyIn(cost));
  const changed = new Set<Item>();
  for (let { tid, num } of totals(cost)) {
    for (const stack of usableStacks(player, tid)) {
      const part = Math.min(num, stack.count);
      stack.count -= part;
      num -= part;
      if (part > 0) changed.add(stack);
    }
  }
  pushItems(player, ...changed);
  return true;
}

/** Whether `give` would succeed, with `freed` more places. */
export function hasRoomFor(player: Player, award: readonly Amount[], freed = 0): boolean {
  const placesFor = ({ tid, num }: Amount) => (isPiece(tid) ? num : openStack(player, tid) ? 0 : 1);
  return itemsIn(award).reduce((sum, amount) => sum + placesFor(amount), 0) <= freePlaces(player) + freed;
}

/**
 * Gives items, money and the player's experience, and tells the client. Without room for all of it, it gives
 * nothing, says that the bag is full and returns false. `source` is a stack that pays for it in the same push.
 */
export function give(player: Player, award: readonly Amount[], source?: { item: Item; count: number }): boolean {
  if (!hasRoomFor(player, award, source && source.count === source.item.count ? 1 : 0)) {
    player.hint(BAG_HINTS.full);
    return false;
  }
  if (source) source.item.count -= source.count;
  const changed = itemsIn(award).flatMap((amount) => add(player, amount));
  pushItems(player, ...new Set(source ? [source.item, ...changed] : changed));
  grant(player, moneyIn(award));
  // As the client's cells show it, with the privilege and during the holidays' exchanges.
  const expFactor = (hasPrivilege(player, PRIVILEGE_TYPE.PLAYER) ? 2 : 1) * (areRunning(player) ? 2 : 1);
  for (const { tid, num } of award) if (tid === PLAYER_EXP) grantExp(player, num * expFactor);
  return true;
}

/** An award as the `PropAwardSocketVo` list of a reply. */
export const awardList = (award: readonly Amount[]) =>
  award.map(({ tid, num }) => ({ tid, count: num, color: itemRows[tid].color }));

/** Takes an instance out of the bag with its state, as to wear it. */
export function takeOut(player: Player, id: number): Item | undefined {
  const item = itemById(player, id);
  if (!item) return undefined;
  bag(player).items = itemsOf(player).filter((other) => other !== item);
  player.send(M_BAG_UPDATE.of({ type: BagType.BAG, delList: [id] }));
  return item;
}

/** Lays an instance into the first free place; says that the bag is full and returns false without one. */
export function putIn(player: Player, item: Item): boolean {
  if (freePlaces(player) <= 0) {
    player.hint(BAG_HINTS.full);
    return false;
  }
  pushItems(player, place(player, Object.assign(item, { generalId: 0 })));
  return true;
}

/** Tells the client of bag items that were changed in place. Those with a count of 0 leave the bag. */
export function pushItems(player: Player, ...items: Item[]): void {
  if (items.length === 0) return;
  bag(player).items = itemsOf(player).filter(({ count }) => count > 0);
  const delList = items.filter(({ count }) => count === 0).map(({ id }) => id);
  player.send(M_BAG_UPDATE.of({ type: BagType.BAG, updateList: items.filter(({ count }) => count > 0), delList }));
}

export function pushBag(player: Player): void {
  player.send(M_BAG_INIT.of({ type: BagType.BAG, capacity: bag(player).capacity, list: [...itemsOf(player)] }));
}

/** Sorts and closes the gaps. Stacks never need merging: what is given joins the one that is there. */
export function tidy(player: Player, dropExpired: boolean): void {
  const kept = itemsOf(player).filter((item) => !(dropExpired && isExpired(player, item)));
  kept.sort((a, b) => itemRows[a.tid].sort - itemRows[b.tid].sort || a.id - b.id);
  bag(player).items = kept.map((item, index) => Object.assign(item, { pos: index + 1 }));
  pushBag(player);
}

const isPiece = (tid: number) => itemRows[tid].type === PropsType.EQUIP;
const openStack = (player: Player, tid: number) => usableStacks(player, tid).find((item) => item.expiredTime === 0);

function totals(amounts: readonly Amount[]): Amount[] {
  const sums = new Map<number, number>();
  for (const { tid, num } of amounts) sums.set(tid, (sums.get(tid) ?? 0) + num);
  return [...sums].map(([tid, num]) => ({ tid, num })).filter(({ num }) => num > 0);
}

/** The part that takes places in the bag. */
const itemsIn = (amounts: readonly Amount[]) =>
  totals(amounts).filter(({ tid }) => itemRows[tid].type !== PropsType.VIRTUAL);

function moneyIn(amounts: readonly Amount[]): Money {
  const money: Money = {};
  for (const { tid, num } of totals(amounts)) {
    const currency = currencyOfTid(tid);
    if (currency) money[currency] = num;
  }
  return money;
}

function add(player: Player, { tid, num }: Amount): Item[] {
  if (isPiece(tid)) return Array.from({ length: num }, () => place(player, createItem(player, tid)));
  const stack = openStack(player, tid) ?? place(player, createItem(player, tid, { count: 0 }));
  stack.count = Math.min(stack.count + num, MAX_STACK);
  return [stack];
}

function place(player: Player, item: Item): Item {
  const taken = new Set(itemsOf(player).map(({ pos, count }) => (count > 0 ? pos : 0)));
  for (item.pos = 1; taken.has(item.pos); ) item.pos++;
  bag(player).items.push(item);
  return item;
}
