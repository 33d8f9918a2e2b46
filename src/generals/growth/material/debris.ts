// An item that awakening or quality-up lacks may be made up by its debris, one for one.

import { PriceUtil } from '#ui/util/PriceUtil';
import { MasterManager } from '../../data/MasterManager';
import type { StepItemVo } from '../../data/tables';

const debrisOf = (tid: number) => MasterManager.getInstance().getAwakenDebrisTid(tid);

/** The debris counts only towards an item that is short. */
export function heldWithDebris({ tid, count }: StepItemVo): number {
  const held = PriceUtil.amountOf(tid);
  return held < count && debrisOf(tid) > 0 ? held + PriceUtil.amountOf(debrisOf(tid)) : held;
}

/** Each short item is measured against its debris alone; of several, the debris of the last is named. */
export function checkDebris(price: readonly StepItemVo[]): 'enough' | 'short' | StepItemVo {
  if (price.some((item) => heldWithDebris(item) < item.count)) return 'short';
  const last = price.findLast(({ tid, count }) => PriceUtil.amountOf(tid) < count);
  return last ? { tid: debrisOf(last.tid), count: last.count - PriceUtil.amountOf(last.tid) } : 'enough';
}
