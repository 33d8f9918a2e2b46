import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { PropsNormalSubType, PropsType } from '#protocol';

/** The templates of the generals' experience items that the bag holds, in table order. */
export function heldExpItemTids(): number[] {
  return PropsManager.getInstance()
    .getPropsListByTypeAndSubType(PropsType.NORMAL, PropsNormalSubType.MASTER_EXP)
    .map(({ tid }) => tid)
    .filter((tid) => BagManager.getInstance().getPropsCountByTid(tid) > 0);
}
