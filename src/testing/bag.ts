import { BagManager } from '#items/BagManager';
import { BagType, M_BAG_INIT, M_BAG_UPDATE } from '#protocol';

/** A stack as the server would send it; its place is its id unless it says otherwise. */
export interface TestStack {
  id: number;
  tid: number;
  count?: number;
  pos?: number;
  expiredTime?: number;
}

const complete = (stacks: readonly TestStack[]) => stacks.map((stack) => ({ count: 1, pos: stack.id, ...stack }));

/** `count` stacks of one template, on the places from `firstId` on. */
export const stacksOf = (tid: number, count: number, firstId = 1): TestStack[] =>
  Array.from({ length: count }, (_, index) => ({ id: firstId + index, tid }));

/** Gives the bag a full list, without a server. */
export function fillBag(stacks: readonly TestStack[], capacity = 100): void {
  BagManager.getInstance().parseBagInitMsg(M_BAG_INIT.of({ type: BagType.BAG, capacity, list: complete(stacks) }));
}

/** Gives the bag a change list, without a server. */
export function changeBag(stacks: readonly TestStack[], delList: number[] = []): void {
  const message = M_BAG_UPDATE.of({ type: BagType.BAG, updateList: complete(stacks), delList });
  BagManager.getInstance().parseBagUpdateMsg(message);
}
