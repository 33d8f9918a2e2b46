// What awakening and quality-up take: items, for which debris may stand in one for one, and other generals.

import { PriceUtil } from '#ui/util/PriceUtil';
import { MasterManager } from '../MasterManager';
import type { MasterVo } from '../MasterVo';
import type { StepItemVo } from '../tables';
import type { MasterAwakenConfigVo } from './MasterAwakenConfigVo';
import type { MaterialSelection } from './MaterialSelections';
import type { UpQualityConfigVo } from './UpQualityConfigVo';
import { UpQualityManager } from './UpQualityManager';

export interface MaterialPrice {
  nextRow(general: MasterVo): MasterAwakenConfigVo | UpQualityConfigVo | undefined;
  selectionOf(masterId: number): MaterialSelection;
}

const roster = () => MasterManager.getInstance();
const qualities = () => UpQualityManager.getInstance();
const debrisOf = (tid: number) => roster().getAwakenDebrisTid(tid);

export const AWAKEN_PRICE = {
  nextRow: ({ tid, awakenLv }) => roster().getMasterAwakenConfigVo(tid, awakenLv + 1),
  selectionOf: (masterId) => roster().getAwakenMaterialDic(masterId),
} satisfies MaterialPrice;
export const QUALITY_PRICE = {
  nextRow: ({ tid, colorLvl }) => qualities().getQualityVoByTid(tid, colorLvl + 1),
  selectionOf: (masterId) => qualities().getUpQualityMaterialDic(masterId),
} satisfies MaterialPrice;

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
