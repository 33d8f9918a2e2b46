// The rules that troops and formations share.
import type { TroopInfoSocketVo } from '#protocol';
import type { BaseLearnVo } from './BaseLearnVo';

export const SLOT_COUNT = 4;
export const NO_SLOT = -1;

/** Slot 0 is given; the others are learned in order. */
export function nextFreeSlot(slots: readonly { pos: number }[]): number {
  for (let pos = 1; pos < SLOT_COUNT; pos++) {
    if (!slots.some((slot) => slot.pos === pos)) return pos;
  }
  return NO_SLOT;
}

/** Refreshes the slot of that position, or makes it, and moves it to the end of the list. */
export function putSlot<Info extends TroopInfoSocketVo, Slot extends BaseLearnVo<Info>>(
  slots: Slot[],
  info: Info,
  SlotClass: new (info: Info) => Slot,
): Slot {
  const index = slots.findIndex(({ pos }) => pos === info.pos.value);
  const slot = index < 0 ? new SlotClass(info) : slots.splice(index, 1)[0];
  slot.updateBasicData(info);
  slots.push(slot);
  return slot;
}

/** 1 when a counters b, else 2 when b counters a, else 0. */
export function restraintBetween(kinds: ReadonlyMap<number, { restraint: readonly number[] }>, a: number, b: number) {
  if (kinds.get(a)?.restraint.includes(b)) return 1;
  return kinds.get(b)?.restraint.includes(a) ? 2 : 0;
}
